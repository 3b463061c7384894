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
        if (player.Get<ChapterBook>() is { Chapter: > 0 } book)
            player.Send(book.State);
    }

    /// <summary>A level that the player has won before its chapter began needn't be won again.</summary>
    static void Open(Player player, int chapter)
    {
        var book = player.Get<ChapterBook>();
        var passed = player.Get<CampaignState>().Passed;
        book.Chapter = chapter;
        book.IsAwarded = false;
        book.Tasks = ConfChapterTask
            .array.FindAll(task => task.chapter == chapter)
            .ConvertAll(task =>
            {
                var won =
                    task.objectiveType == (int)Deed.LevelPassed
                        ? Math.Min(task.objectiveValue, task.objectiveParam1.Count(passed.Contains))
                        : 0;
                return new DChapterTaskInfo
                {
                    sn = task.sn,
                    currentValue = won,
                    canAward = won > 0 && won == task.objectiveValue,
                };
            });
    }

    void ClaimTask(Player player, CSChapterTaskAward request)
    {
        var book = player.Get<ChapterBook>();
        if (book.Tasks.Find(task => task.sn == request.taskSn) is not { canAward: true, isAward: false } task)
        {
            Enter(player);
            return;
        }
        task.isAward = true;
        Give(player, book, ConfChapterTask.Get(task.sn)!.dropId);
        GoOn(player, book);
    }

    void ClaimChapter(Player player, CSChapterAward request)
    {
        var book = player.Get<ChapterBook>();
        if (request.chapterSn != book.Chapter || book.IsAwarded || !book.Tasks.TrueForAll(task => task.canAward || task.isAward))
        {
            Enter(player);
            return;
        }
        book.IsAwarded = true;
        Give(player, book, ConfChapterReward.array.Find(reward => reward.chapter == book.Chapter)?.dropId ?? 0);
        GoOn(player, book);
    }

    /// <summary>Opens the next chapter once everything of this one is taken.</summary>
    static void GoOn(Player player, ChapterBook book)
    {
        var next = ConfChapterTask.array.Where(task => task.chapter > book.Chapter).Select(task => task.chapter).DefaultIfEmpty().Min();
        if (next > 0 && book.IsAwarded && book.Tasks.TrueForAll(task => task.isAward))
            Open(player, next);
    }

    /// <summary>The client shows the reward that comes with the chapter's state.</summary>
    static void Give(Player player, ChapterBook book, int drop)
    {
        var state = book.State;
        state.reward = Rewards.RollAndGrant(player, drop, RewardSource.Campaign);
        player.Send(state);
        book.Remember();
    }
}
