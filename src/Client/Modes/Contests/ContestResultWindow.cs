/// <summary>The score of a battle in the race or the tower, won or lost. Every way on leaves the battle's screen below it.</summary>
public abstract class ContestResultWindow : BoundWindow
{
    /// <summary>The back key goes on, and that closes it.</summary>
    public override bool IsAutoClose => false;

    protected ScoreResultData m_Param => DataAs<ScoreResultData>()!;

    protected QuestLevelInfo? m_QuestLevelInfo => QuestMapModel.Instance.GetQuestLevelInfo(m_Param.LevelId);

    protected abstract string LevelName { get; }

    protected abstract MonthLevelPassScore? Score { get; }

    public override void OnBack() => OnNextClick();

    protected override void bindingData() => BindButton("Buttons/GameButton_Next", OnNextClick);

    protected override void initUI()
    {
        Bind<Text>("Panel/Event").Content = m_Param.QuestInfo.Name;
        Bind<Text>("Panel/Name").Content = LevelName;
        Bind<Text>("Panel/Rect_Score/Item1/Value").Content = ScoreText.Of(m_Param.enemyDefeated);
        Bind<Text>("Panel/Rect_Score/Item2/Value").Content = ScoreText.Of(m_Param.timeBonus);
        Bind<Text>("Panel/Rect_Score/Item3/Value").Content = ScoreText.Of(m_Param.matchBonus);
        Bind<Text>("Panel/Rect_Score/Item4/Value").Content = ScoreText.Of(m_Param.healthBonus);
        Bind<Text>("Panel/Total/Value").Content = ScoreText.Of(Math.Max(0, Score?.CurScore ?? 0));
        Bind<SceneObject>("Panel/Total/NewBest").SetActive(Score is { IsNewScore: true });
        Bind<RewardReveal>("Panel/Rect_Rewards").RefreshRewardContent(m_Param.DropInfo, m_Param.IsEffect);
        Bind<DefeatAdvice>("Panel/Advice").ShowAfter(m_Param.IsWin);
        if (m_Param.IsEffect)
            ShowOutcome();
    }

    /// <summary>Opens the mode's own window over the quest map.</summary>
    protected abstract void WindowMonthRaceInfo();

    /// <summary>A new level of the player and the event's last story come first, then the quest map.</summary>
    protected void LeaveFor(Action next)
    {
        Window_PlayerLevelUpScript.GoOnAfter(Leave);

        void Leave() => m_Param.QuestInfo.Latest.PlayEndPlot(m_QuestLevelInfo?.Difficult ?? 0, () =>
            {
                HideWindow();
                next();
            });
    }

    void OnNextClick() => LeaveFor(WindowMonthRaceInfo);

    void HideWindow()
    {
        if (ScreenManager.CurrentScreen != ScreenType.SCREEN_QUEST)
            JumpManager.Instance.EnterQuestScreen(isMask: false, 0, 0, isEffect: false);
        closeUI();
    }

    /// <summary>Whoever has won stands behind the sign.</summary>
    void ShowOutcome()
    {
        var isWin = m_Param.IsWin;
        Bind<BattleBackdrop>("Backdrop").Show(ConfBattleMap.Get(m_QuestLevelInfo?.ConfActiveInfo.battlefield ?? 0));
        Bind<SceneObject>("Rays").SetActive(isWin);
        Bind<OutcomeSign>("Panel/Stage/Title").Show(isWin, TextOf(isWin ? "battle_result_victory" : "battle_result_defeat"));
        Bind<ResultStage>("Panel/Stage").Show("victory", BattleManager.Instance.Standing(isWin), []);
    }
}
