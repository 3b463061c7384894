/// <summary>The score of a battle of the race, which can be fought again at once.</summary>
public class Window_MonthRaceResultScript : ContestResultWindow
{
    protected override string LevelName => m_QuestLevelInfo is { } level ? $"{RaceDifficulty.NameOf(level.Difficult)} - {level.Name}" : "";

    protected override MonthLevelPassScore? Score => m_Param.QuestInfo.GetMonthLevelPassScore(m_Param.LevelId);

    protected override void bindingData()
    {
        base.bindingData();
        BindButton("Buttons/GameButton_Replay", () => LeaveFor(WindowMonthRaceResult));
    }

    protected override void initUI()
    {
        base.initUI();
        var penalty = m_Param.ContinuePenalty;
        // It can't take more than there is, so a revival may have cost no points.
        Bind<Text>("Panel/Rect_Score/Item5/Value").Content =
            penalty > 0 ? $"-{ScoreText.Of(penalty)}"
            : BattleManager.Instance.GemReviveNum > 0 ? ScoreText.Of(0)
            : TextOf("score_no_penalty");
    }

    protected override void WindowMonthRaceInfo()
    {
        WindowManager.ShowWindow(WindowType.Window_MonthRaceInfo, m_Param.QuestInfo);
        ShowPassReward();
    }

    /// <summary>Closing the editor brings this result back.</summary>
    void WindowMonthRaceResult()
    {
        QuestMapModel.Instance.WindowEditTeamByCondition(Id, m_Param with { IsEffect = false }, m_Param.QuestInfo.Id, m_Param.LevelId);
        ShowPassReward();
    }

    static void ShowPassReward() => MessageQueueManager.Instance.CheckMessageQueue(MessageQueueType.MonthRacePassReward);
}
