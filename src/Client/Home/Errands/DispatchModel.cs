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

        public string ShowRank => CurrentTask!.conf.showrank[GetPowerIndex()];

        public int ShowExp => CurrentTask!.conf.exp[GetPowerIndex()];

        public int GetPowerIndex() => ErrandRules.Step(CurrentTask!.conf, ShowForce);

        /// <summary>The place of the hero of this one's kind; -1 without one.</summary>
        public int IndexInPos(HeroData hero) =>
            Array.FindIndex(HeroPosData, id => HeroModel.Instance.GetDataByKey(id)?.ConfHero.sn == hero.ConfHero.sn);

        public bool HasSameHeroDisplay(HeroData hero) => IndexInPos(hero) >= 0;

        public void RequestDispatch()
        {
            if (CurrentTask == null)
                return;
            Instance.sent = CurrentTask.TaskGUID;
            Net.Send(new CSDispatchHeroForTask { taskId = CurrentTask.TaskGUID, heroId = [.. HeroPosData] }, true);
        }

        public void ClearUIData() => CurrentTask = null;
    }

    readonly Subscriptions untilReset = new();

    /// <summary>The errand on which heroes were sent. A refusal is a board on which it isn't under way.</summary>
    long? sent;

    /// <summary>An offer for which new ones were asked. A refusal is a board that still has it.</summary>
    long? replaced;

    /// <summary>When new errands come, in seconds of the server's clock.</summary>
    public long ResetTime { get; private set; }

    public int Level { get; private set; }

    public int Exp { get; private set; }

    /// <summary>Finished ones first, then those under way.</summary>
    public List<DispatchTask> TaskList { get; private set; } = [];

    public UIModelData UIModel { get; } = new();

    /// <summary>Seconds until new errands come.</summary>
    public int LastTime => (int)Math.Max(0, ResetTime - PlayerInfoModel.Instance.CurrentTimestamp);

    public string ResetTimeString => TimeHelper.ToTimeText4(LastTime);

    public bool HasReward => TaskList.Exists(static task => task.CanFetch);

    public bool HasRoomForATask =>
        TaskList.Exists(static task => task.CanDispatch)
        && TaskList.Count(static task => task.TaskState == DispatchTask.State.Doing) < GetShowTaskCount();

    public int GetShowTaskCount() => ConfTaskRefresh.Get(Level) is { } row ? row.higherTask + row.lowerTask : 0;

    public bool IsUseInOtherTask(int heroId) => TaskList.Exists(task => task.Heroes.Contains(heroId));

    public void RequestDispatchInfo() => Net.Send(new CSHeroDispatch(), true);

    /// <summary>Pays for new offers in place of this one and the others.</summary>
    public void RequestRefresh(DispatchTask offer)
    {
        replaced = offer.TaskGUID;
        Net.Send(new CSRefreshTask(), true);
    }

    /// <summary>The errand is still offered.</summary>
    public bool IsOffered(DispatchTask errand) => TaskList.Exists(task => task.CanDispatch && task.TaskGUID == errand.TaskGUID);

    public void InitTaskList(SCHeroDispatch board)
    {
        Level = board.currLevel;
        Exp = board.currExp;
        ResetTime = board.taskResetTime / 1000;
        var tasks = board.canTakeTask.Select(Read).Concat(board.doingTaskInfo.Select(Read)).OfType<DispatchTask>();
        TaskList = [.. tasks.OrderByDescending(static task => (task.TaskState, task.Sn, -task.TaskGUID))];
        var hasNotLeft = sent != null && !TaskList.Exists(task => task.TaskGUID == sent && !task.CanDispatch);
        if (hasNotLeft || TaskList.Exists(task => task.TaskGUID == replaced && task.CanDispatch))
            Dialogs.Refused();
        sent = replaced = null;
        NotificationManager.Instance.Notify(ApplicationCMD.OnRefreshDispatchList);
        untilReset.Dispose();
        untilReset.Every(1, OnUpdate);
    }

    public void OnSCDispatchHeroForTask(long taskId, DDispatchTaskInfo taskInfo)
    {
        sent = null;
        var index = TaskList.FindIndex(task => task.TaskGUID == taskId);
        var task = index < 0 ? null : Read(taskInfo);
        if (task != null)
            TaskList[index] = task;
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

    /// <summary>A bit for each condition of the errand for which heroes are being chosen.</summary>
    public int GetFlag() => (1 << (UIModel.CurrentTask?.conditions.Count ?? 0)) - 1;

    /// <summary>Free heroes who together meet every condition of that errand, the rarest first; none when there are no such.</summary>
    public List<HeroData> GetHeroGroup()
    {
        if (UIModel.CurrentTask is not { } task)
        {
            LogHub.Error("Task cannot be null ,if you want to get hero group");
            return [];
        }
        var candidates = HeroModel
            .Instance.GetAllValues()
            .Where(hero => !hero.IsExpCard && !IsUseInOtherTask(hero.ID))
            .OrderByDescending(static hero => (hero.ConfHero.star, hero.Dhero.rank))
            .DistinctBy(static hero => hero.ConfHero.sn);
        return new HeroGroupSearch(task, GetFlag(), candidates).Find();
    }

    public void ClearData()
    {
        untilReset.Dispose();
        TaskList = [];
        sent = replaced = null;
        UIModel.ClearUIData();
        Level = Exp = 0;
    }

    static DispatchTask? Read(int sn, long id, int giftType, List<int> itemSn, List<int> itemCnt, List<int> taskType, List<int> value)
    {
        if (ConfDispatchTask.Get(sn) is { } row && itemSn is [var item, ..] && itemCnt is [var count, ..])
        {
            var task = new DispatchTask(row) { TaskGUID = id, Reward = new(giftType, item, count) };
            if (task.InitCondition(taskType, value))
                return task;
        }
        LogHub.Warning($"The errand {sn} can't be shown.");
        return null;
    }

    static DispatchTask? Read(DTaskConfigInfo offer) =>
        Read(offer.taskSn, offer.taskId, offer.giftType, offer.itemSn, offer.itemCnt, offer.taskType, offer.value);

    static DispatchTask? Read(DDispatchTaskInfo info)
    {
        if (Read(info.taskSn, info.taskId, info.giftType, info.itemSn, info.itemCnt, info.taskType, info.value) is not { } task)
            return null;
        // Rounded up: before it is really over, the servers give no reward.
        task.EndTime = (info.finishTime + 999) / 1000;
        task.Heroes = info.heroId;
        return task;
    }

    /// <summary>Asks for the new errands when their time has come, once.</summary>
    void OnUpdate()
    {
        if (LastTime > 0)
            return;
        untilReset.Dispose();
        Net.Send(new CSHeroDispatch(), false);
    }
}
