using Orvex.Net;

/// <summary>The errands that the player's heroes can go on.</summary>
public class DispatchModel : Singleton<DispatchModel>, IPlayerData
{
    /// <summary>The errand for which heroes are being chosen.</summary>
    public class UIModelData
    {
        public DispatchTask? CurrentTask
        {
            get;
            set
            {
                field = value;
                HeroPosData = new int[value?.HeroPosCount ?? 0];
            }
        }

        /// <summary>A hero's id for each place; 0 for an empty one.</summary>
        public int[] HeroPosData { get; set; } = [];

        public IEnumerable<HeroData> Heroes => HeroPosData.Select(HeroModel.Instance.GetDataByKey).OfType<HeroData>();

        public bool IsHeroEnough => !HeroPosData.Contains(0);

        public int ShowForce => Heroes.Sum(static hero => hero.FightNum);

        public string ShowRank => CurrentTask!.Conf.showrank[GetPowerIndex()];

        public int ShowExp => CurrentTask!.Conf.exp[GetPowerIndex()];

        public int GetPowerIndex() => Math.Max(0, CurrentTask!.Conf.power.Count(threshold => ShowForce >= threshold) - 1);

        /// <summary>The place of the hero of this one's kind; -1 without one.</summary>
        public int IndexInPos(HeroData hero) =>
            Array.FindIndex(HeroPosData, id => HeroModel.Instance.GetDataByKey(id)?.ConfHero.sn == hero.ConfHero.sn);

        public bool HasSameHeroDisplay(HeroData hero) => IndexInPos(hero) >= 0;

        public void RequestDispatch() =>
            Net.Send(new CSDispatchHeroForTask { taskId = CurrentTask!.TaskGUID, heroId = [.. HeroPosData] }, true);
    }

    readonly Subscriptions untilReset = new();
    long resetTime;

    public int Level { get; private set; }

    public int Exp { get; private set; }

    /// <summary>Finished ones first, then those under way.</summary>
    public List<DispatchTask> TaskList { get; private set; } = [];

    public UIModelData UIModel { get; } = new();

    /// <summary>Seconds until new errands come.</summary>
    public int LastTime => (int)Math.Max(0, resetTime - PlayerInfoModel.Instance.CurrentTimestamp);

    public bool HasReward => TaskList.Exists(static task => task.CanFetch);

    public bool HasRoomForATask =>
        TaskList.Exists(static task => task.CanDispatch)
        && TaskList.Count(static task => task.TaskState == DispatchTask.State.Doing) < GetShowTaskCount();

    public int GetShowTaskCount() => ConfTaskRefresh.Get(Level) is { } row ? row.higherTask + row.lowerTask : 0;

    public bool IsUseInOtherTask(int heroId) => TaskList.Exists(task => task.Heroes.Contains(heroId));

    public void RequestDispatchInfo() => Net.Send(new CSHeroDispatch(), true);

    public void InitTaskList(SCHeroDispatch board)
    {
        Level = board.currLevel;
        Exp = board.currExp;
        resetTime = board.taskResetTime / 1000;
        List<DispatchTask?> tasks =
        [
            .. board.canTakeTask.Select(static offer =>
                Read(offer.taskSn, offer.taskId, offer.giftType, offer.itemSn.Zip(offer.itemCnt), offer.taskType.Zip(offer.value))
            ),
        ];
        foreach (var info in board.doingTaskInfo)
        {
            tasks.Add(Read(info.taskSn, info.taskId, info.giftType, info.itemSn.Zip(info.itemCnt), info.taskType.Zip(info.value)));
            tasks[^1]?.Begin(info);
        }
        TaskList = [.. tasks.OfType<DispatchTask>().OrderByDescending(static task => (task.TaskState, task.Conf.sn, -task.TaskGUID))];
        NotificationManager.Instance.Notify(ApplicationCMD.OnRefreshDispatchList);
        untilReset.Dispose();
        untilReset.Every(1, AskOnceTheDayIsOver);
    }

    public void OnSCDispatchHeroForTask(long taskId, DDispatchTaskInfo taskInfo)
    {
        var task = TaskList.Find(task => task.TaskGUID == taskId);
        task?.Begin(taskInfo);
        NotificationManager.Instance.Notify(ApplicationCMD.OnRefreshSingleDispatchTask, task);
    }

    public void OnSCTakeDispatchReward(int taskId)
    {
        if (TaskList.RemoveAll(task => task.TaskGUID == taskId) > 0)
            NotificationManager.Instance.Notify(ApplicationCMD.OnTakeDispatchReward, taskId);
        NotificationManager.Instance.Notify(ApplicationCMD.OnRefreshDispatchList);
    }

    public void SCChangeDispatchLevel(SCChangeDispatchLevel news)
    {
        var hasRisen = news.currLevel > Level;
        Level = news.currLevel;
        Exp = news.currExp;
        if (hasRisen)
            WindowManager.ShowWindow(WindowType.Window_HeroDispatchLevelUP);
    }

    /// <summary>Free heroes who together meet every condition of a task, the rarest first; none when there are no such.</summary>
    public List<HeroData> GetHeroGroup(DispatchTask task)
    {
        var candidates = HeroModel
            .Instance.GetAllValues()
            .Where(hero => !hero.IsExpCard && !IsUseInOtherTask(hero.ID))
            .OrderByDescending(static hero => (hero.ConfHero.star, hero.Dhero.rank))
            .DistinctBy(static hero => hero.ConfHero.sn);
        return new HeroGroupSearch(task, candidates).Find();
    }

    public void ClearData()
    {
        untilReset.Dispose();
        TaskList = [];
        UIModel.CurrentTask = null;
        Level = Exp = 0;
    }

    static DispatchTask? Read(
        int sn,
        long id,
        int giftType,
        IEnumerable<(int Id, int Count)> gifts,
        IEnumerable<(int Type, int Value)> asked
    )
    {
        List<Condition> conditions =
        [
            .. asked.Select(static condition => new Condition((DispatchConditionType)condition.Type, condition.Value)),
        ];
        if (
            ConfDispatchTask.Get(sn) is { } row
            && gifts.ToList() is [var gift, ..]
            && conditions.TrueForAll(static condition => condition.IsKnown)
        )
            return new(row, id, new(giftType, gift.Id, gift.Count), conditions);
        LogHub.Warning($"The errand {sn} can't be shown.");
        return null;
    }

    void AskOnceTheDayIsOver()
    {
        if (LastTime > 0)
            return;
        untilReset.Dispose();
        Net.Send(new CSHeroDispatch(), false);
    }
}
