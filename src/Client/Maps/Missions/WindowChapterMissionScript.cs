/// <summary>The tasks of the story's chapter, and the reward for all of them.</summary>
public class WindowChapterMissionScript : BoundWindow
{
    const int MostRows = 10;

    LoopList<ChapterMissionItemScript, DChapterTaskInfo> _scrollTask = null!;
    GameButton _gameButtonClaim = null!;

    protected override bool IsFullScreen => true;

    static ChapterMissionModel Model => ChapterMissionModel.Instance;

    protected override void bindingData()
    {
        BindButton("Button/GameButton_Close", closeUI);
        _gameButtonClaim = BindButton("Bottom/ClaimBtn", static () => Model.CSChapterAward());
        // Answers a tap on the disabled button: either the reward has been taken, or tasks are
        // still open. Without chapter data the second text is shown.
        _gameButtonClaim.onUnEnableClick.Add(static () =>
            Dialogs.Toast(Model.ChapterInfo is { isAward: true } ? "chapter_story_over" : "chapter_reward_wait")
        );
        _scrollTask = new(
            Bind<ScrollViewLoop>("Scroll_Task"),
            MostRows,
            static list => ChapterMissionItemScript.GetChapterMissionItem(list),
            static (row, task) => row.InitUI(task)
        );
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // A sync redraws the whole list but keeps the scroll position, while the other message
        // redraws only the reward.
        WhileOpen.Add(ApplicationCMD.OnChapterMissionSync, () => RefreshUI(keepPlace: true));
        WhileOpen.Add(ApplicationCMD.OnChapterMission, SetRewardItem);
    }

    protected override void initUI() => RefreshUI(keepPlace: false);

    void RefreshUI(bool keepPlace)
    {
        if (Model.ChapterInfo is not { chapterTaskInfos: var tasks } chapter)
            return;
        Bind<ChapterMissionTop>("RectTop").SetData(chapter.chapterId, Model.CompleteMissionNum);
        // False sorts before true, so claimable tasks come first, then unfinished ones, then
        // claimed ones. A claimable task with order 7 thus stands above an unfinished one with
        // order 1.
        _scrollTask.Show([.. tasks.OrderBy(static task => (task.isAward, !task.canAward, OrderOf(task)))], keepPlace);
        // Counts claimed tasks, not just completed ones: with 5 tasks, 4 of them claimed, the
        // button stays disabled.
        _gameButtonClaim.SetButtonEnable(Model.CompleteMissionClaimedNum >= tasks.Count && !chapter.isAward);
        SetRewardItem();
    }

    /// <summary>
    /// A task without a table row is logged and put last within its group, so the list still shows.
    /// </summary>
    static int OrderOf(DChapterTaskInfo task)
    {
        if (ConfChapterTask.Get(task.sn) is { } row)
            return row.order;
        LogHub.Error($"confChapterTask is null :{task.sn}");
        return int.MaxValue;
    }

    /// <summary>
    /// Also runs on its own for a message, so it checks the chapter again. Without a chapter or a
    /// reward row the old content stays.
    /// </summary>
    void SetRewardItem()
    {
        if (Model.ChapterInfo is not { chapterTaskInfos: var tasks } chapter || ConfChapterReward.Get(chapter.chapterId) is not { } reward)
            return;
        Bind<Text>("RectChapterReward/RewardTitle").SetI18N(reward.text, Model.CompleteMissionNum, tasks.Count);
        AwardForMission.ShowAll(Bind<Transform>("Rect_Rewards"), DropHelper.GetReqBaseDatas(reward.dropId));
    }
}
