/// <summary>The mine war as the client knows it: the player's teams and cart, the activity, and whom they are about to fight.</summary>
public partial class MineBattleModel : Singleton<MineBattleModel>, IPlayerData
{
    /// <summary>Null until the login has brought it.</summary>
    public DMineCarInfo? mMineCarInfo { get; private set; }

    /// <summary>A team without a record isn't open yet.</summary>
    public List<DMineTeamInfo> mMineTeamList { get; set; } = [];

    /// <summary>The activity that is announced or runs; null without one.</summary>
    public DMineActivity? mineActivity { get; set; }

    /// <summary>The highest level of mines that the player may enter.</summary>
    public int activeMineLv { get; private set; } = 1;

    public int maxMineLv { get; private set; } = 1;

    /// <summary>The attacks on the player's mines that they haven't looked at.</summary>
    public int newAddLog { get; private set; }

    /// <summary>The mine that was tapped last.</summary>
    public DMineInfo? mCurClickMine { get; set; }

    /// <summary>The defender of the mine that is looked at.</summary>
    public DMineMatchInfo? mMineViewInfo { get; set; }

    /// <summary>The opponent of the coming battle; kept until its result has been shown.</summary>
    public DMineMatchInfo? mMineMatchInfo { get; set; }

    /// <summary>What beating them may bring: "kind,key,least,most" for each thing, parted by semicolons.</summary>
    public string matchReward { get; set; } = "";

    /// <summary>The lost defence that is avenged.</summary>
    public DMineBattleLog? curClickMineBattleLog { get; set; }

    /// <summary>Why the opponent is attacked.</summary>
    public MineBattleType mineBattleType { get; set; } = MineBattleType.Mine;

    /// <summary>The team that attacked last.</summary>
    public int currentJoinBattleTeamId { get; set; } = (int)TeamType.MineWarFirstTeam;

    public DMineTeamInfo? GetDMineTeamInfo(int teamId) => mMineTeamList.Find(team => team.teamId == teamId);

    public int GetEnergyByTeamId(int teamId) => GetDMineTeamInfo(teamId)?.energy ?? 0;

    public void SCMineInit(SCMineInit message)
    {
        mMineTeamList = message.warInfos;
        curSortType = (MineInfoSortType)message.sortType;
        UpdateMineCarData(message.carInfo);
        activeMineLv = message.activeLevel;
        maxMineLv = message.maxLevel;
        curMineLv = lastSelectLv = Math.Max(message.lastCurLvSpecified ? message.lastCurLv : lastSelectLv, 1);
        if (message.newLogAmountSpecified)
            CountNewLogs(message.newLogAmount);
        if (message.activity != null)
            SetActivity(message.activity);
        // It may come anew while the windows are open. The servers have forgotten then who looks at the mines.
        NotificationManager.Instance.Notify(ApplicationCMD.MINE_UPDATE);
        LookAgain();
    }

    public void SCMineUpdate(SCMineUpdate message)
    {
        var bus = NotificationManager.Instance;
        if (message.maxLevelSpecified)
            maxMineLv = message.maxLevel;
        if (message.activeLevelSpecified)
            activeMineLv = message.activeLevel;
        if (message.carInfo != null)
            UpdateMineCarData(message.carInfo);
        if (message.sortTypeSpecified)
            curSortType = (MineInfoSortType)message.sortType;
        if (message.warInfoAdd.Count + message.warInfoMod.Count > 0)
        {
            mMineTeamList = [.. mMineTeamList.Concat(message.warInfoAdd).Select(Latest)];
            bus.Notify(ApplicationCMD.REFRESH_MINE_ENERGY);
        }
        if (message.newLogAmountSpecified)
            CountNewLogs(message.newLogAmount);
        if (message.activityUpdate)
        {
            SetActivity(message.activity);
            bus.Notify(ApplicationCMD.MINE_ACTIVE_UPDATE);
        }
        bus.Notify(ApplicationCMD.MINE_UPDATE);
        // Now it is known whether there is a truce.
        if (message.activeLevelSpecified)
            CheckMineWar1Accwiz();

        DMineTeamInfo Latest(DMineTeamInfo team) => message.warInfoMod.FindLast(changed => changed.teamId == team.teamId) ?? team;
    }

    public void UpdateMineCarData(DMineCarInfo? cart) => mMineCarInfo = cart;

    public void SetRedDot()
    {
        var dots = RedDotManager.Instance;
        dots.SetPoint(RedDotType.Quests, newAddLog + QuestMapModel.Instance.questRedDot);
        dots.SetPoint(RedDotType.QuestsMineWar, newAddLog);
        dots.SetPoint(RedDotType.QuestsMineLog, newAddLog);
        dots.SetPoint(RedDotType.QuestsMapMineWar, newAddLog);
    }

    /// <summary>What the windows have chosen stays: the line may be lost in the middle of a battle.</summary>
    public void ClearData()
    {
        mMineTeamList = [];
        mineActivity = null;
        matchReward = "";
        activeMineLv = maxMineLv = 1;
        ClearPages();
    }

    void CountNewLogs(int count)
    {
        newAddLog = count;
        SetRedDot();
    }

    void SetActivity(DMineActivity? activity)
    {
        mineActivity = activity;
        if (MineActivity.IsBannerDue)
            MessageQueueManager.Instance.AddMessage(MessageQueueType.MineActive);
    }
}
