namespace Kettlehelm.Servers.Game;

/// <summary>The tasks that go with each chapter of the campaign.</summary>
sealed class ChapterTasks : Domain
{
    public ChapterTasks()
    {
        On<CSChapterTaskAward>(ClaimTask);
        On<CSChapterAward>(ClaimChapter);
        On<CSSelectHeroTalent>((player, _) => Progress.Count(player, Deed.TalentsViewed));
    }

    public override void Create(Player player)
    {
        if (ConfChapterTask.array.Count > 0)
            Open(player, ConfChapterTask.array.Min(task => task.chapter));
    }

    public override void Enter(Player player)
    {
        if (player.Get<ChapterTaskState>() is not { Chapter: > 0 } book)
            return;
        // An update may have brought another chapter to a story that was over.
        if (book.IsAwarded)
            OpenNext(player, book);
        book.Tasks.ForEach(task => Advance(player, task));
        player.Send(book.State);
    }

    /// <summary>Brings an open task up to what the player has or, if it counts what they do, adds that.</summary>
    public static void Advance(Player player, DChapterTaskInfo task, int done = 0)
    {
        if (task.canAward || task.isAward || ConfChapterTask.Get(task.sn) is not { } row)
            return;
        task.currentValue = Math.Min(row.objectiveValue, Standing(player, row) ?? task.currentValue + done);
        task.canAward = task.currentValue >= row.objectiveValue;
    }

    /// <summary>How far a task is that asks for what the player has, whenever they got it; null for one that counts what they do.</summary>
    static int? Standing(Player player, ConfChapterTask task) =>
        (Deed)task.objectiveType switch
        {
            Deed.LevelPassed => task.objectiveParam1.Count(player.Get<CampaignState>().Passed.Contains),
            Deed.BuildingFinished when (eTurnToType)task.turnToType is eTurnToType.GridType or eTurnToType.BuildingTypeOrGridType =>
                task.objectiveParam1.Sum(kind =>
                    player.Get<HomeState>().RowsOf((eBuildingType)kind).Count(row => row.level >= task.objectiveParam2.FirstOrDefault(1))
                ),
            Deed.HardLevelPassed => player.Get<CampaignState>().Passed.Count(Campaign.IsHard),
            Deed.AllianceJoined => Alliances.Of(player) == null ? 0 : 1,
            // The lesson has the player ascend one before the chapter that asks for it.
            Deed.HeroAscended => player.Get<HeroState>().Records.Count(static hero => hero.rank > 1),
            _ => null,
        };

    static void OpenNext(Player player, ChapterTaskState book)
    {
        if (ConfChapterTask.array.Where(task => task.chapter > book.Chapter).MinBy(task => task.chapter) is { } next)
            Open(player, next.chapter);
    }

    static void Open(Player player, int chapter)
    {
        var book = player.Get<ChapterTaskState>();

        book.Chapter = chapter;
        book.IsAwarded = false;
        book.Tasks = ConfChapterTask
            .array.FindAll(task => task.chapter == chapter)
            .ConvertAll(task => new DChapterTaskInfo { sn = task.sn });
        book.Tasks.ForEach(task => Advance(player, task));
    }

    void ClaimTask(Player player, CSChapterTaskAward request)
    {
        var book = player.Get<ChapterTaskState>();
        if (book.Tasks.Find(task => task.sn == request.taskSn) is not { canAward: true, isAward: false } task)
        {
            Enter(player);
            return;
        }
        task.isAward = true;
        Give(player, book, ConfChapterTask.Get(task.sn)!.dropId);
    }

    void ClaimChapter(Player player, CSChapterAward request)
    {
        var book = player.Get<ChapterTaskState>();
        if (request.chapterSn != book.Chapter || book.IsAwarded || !book.Tasks.TrueForAll(task => task.isAward))
        {
            Enter(player);
            return;
        }
        book.IsAwarded = true;
        var drop = ConfChapterReward.array.Find(reward => reward.chapter == book.Chapter)?.dropId ?? 0;
        // The client announces the next chapter when it comes with this one's reward.
        OpenNext(player, book);
        Give(player, book, drop);
    }

    /// <summary>The client shows the reward that comes with the chapter's state.</summary>
    static void Give(Player player, ChapterTaskState book, int drop)
    {
        var state = book.State;
        state.reward = Rewards.RollAndGrant(player, drop, RewardSource.Campaign);
        player.Send(state);
        book.Remember();
    }
}
