using static AllianceWarStage;

/// <summary>The war of the player's alliance, and its chest. Times are the server's milliseconds.</summary>
public class AllianceWarData(AllianceInfo own)
{
    const int EnergyOfHalf = 3;
    const int Won = 1;
    const int Lost = 2;

    readonly List<DWarLog> logs = [];

    public int CurChestScore { get; private set; }
    public bool WarChestComplete { get; private set; }

    /// <summary>The player's share of the chest's score.</summary>
    public int JoinPoint { get; private set; }

    /// <summary>The player wants to fight in wars.</summary>
    public bool JoinWar { get; private set; }

    /// <summary>He only watches this one.</summary>
    public bool Spectator { get; private set; }
    public string BattleUID { get; private set; } = "";
    public AllianceWarStage WarStage { get; private set; }

    /// <summary>Of the stage.</summary>
    public long EndTime { get; private set; }

    /// <summary>When the second half of the energy comes.</summary>
    public long NextCoverTime { get; private set; }
    public int CurEnergy { get; private set; }

    /// <summary>What helps all defenders.</summary>
    public int SkillId { get; private set; }
    public int WinStatus { get; private set; }
    public WarButtleInfo MyWarButtleInfo { get; } = new(CampType.Own);
    public WarButtleInfo EnemyWarButtleInfo { get; } = new(CampType.Enemy);

    /// <summary>Of the last war that has ended.</summary>
    public SCLeagueWarReward? Result { get; set; }

    public static int MaxChestScore => ConfConstants.Int("ALLIANCE_WAR_CHEST_MAX_NUMBER");

    public bool IsEndTime => EndTime < Now;

    /// <summary>An enemy has been found.</summary>
    public bool IsDeclared => WarStage is BattleBefore or BattleBegan or BattleEnd;

    public bool IsRaging => WarStage == BattleBegan && !IsEndTime;

    public bool LacksDefence =>
        WarStage == BattleBefore
        && !Spectator
        && !EditTeamNewModel.Instance.GetTeamData((int)TeamType.AllianceBattleDefTeam).TeamHeroIsFull();

    public int MaxEnergy =>
        WarStage != BattleBegan ? 0
        : Now < NextCoverTime ? EnergyOfHalf
        : 2 * EnergyOfHalf;

    public string SkillDesc => TextOf(ConfAllianceWarSkill.Get(SkillId)?.ruleDesc);

    /// <summary>The newest first.</summary>
    public List<DWarLog> AllianceWarAllLogs => [.. logs.OrderByDescending(static log => log.createTime)];

    static long Now => PlayerInfoModel.Instance.CurrentTimestampMiSecond;

    public static int SecondsUntil(long time) => (int)Math.Max(0, (time - Now) / 1000);

    /// <summary>One of three values, for a victory, a defeat and a draw.</summary>
    public static T ByOutcome<T>(int winStatus, T won, T lost, T drawn) =>
        winStatus switch
        {
            Won => won,
            Lost => lost,
            _ => drawn,
        };

    public static string OutcomeOf(int winStatus) =>
        ByOutcome(winStatus, TextOf("alliance_war_victory_txt"), TextOf("alliance_war_defeated_txt"), TextOf("alliance_war_draw_txt"));

    public WarMemberInfo? Member(long id) => MyWarButtleInfo.GetWarMemberInfo(id) ?? EnemyWarButtleInfo.GetWarMemberInfo(id);

    public float GetMemberPoint(long id) => logs.Where(log => log.attackerId == id).Sum(static log => log.point);

    /// <summary>Of both sides, by their points and then by their power.</summary>
    public List<WarMemberInfo> GetWarAllMemberInfos() =>
        [
            .. MyWarButtleInfo
                .GetWarMemberInfos()
                .Concat(EnemyWarButtleInfo.GetWarMemberInfos())
                .OrderByDescending(member => GetMemberPoint(member.Id))
                .ThenByDescending(static member => member.TeamPower),
        ];

    /// <summary>An empty message leaves no war.</summary>
    public void Init(SCLeagueWarInit message)
    {
        CurChestScore = message.warChestAmount;
        WarChestComplete = message.warChestComplete;
        JoinPoint = message.joinPoint;
        JoinWar = message.joinWar;
        Spectator = message.spectator;
        BattleUID = message.battleUID ?? "";
        WarStage = (AllianceWarStage)message.warStatus;
        EndTime = message.nextTime;
        NextCoverTime = message.nextCoverTime;
        CurEnergy = message.energy;
        SkillId = message.skillId;
        WinStatus = message.winStatus;
        SetSides([]);
        SetSides(message.warInfos);
        logs.Clear();
        logs.AddRange(message.logs);
        EditTeamNewModel.Instance.SetAllianceWarAtkTeamUsedHero(message.heroRecord);
        Changed();
    }

    /// <summary>What the message leaves out stays as it is.</summary>
    public void Update(SCLeagueWarUpdate message)
    {
        CurChestScore = message.warChestAmountSpecified ? message.warChestAmount : CurChestScore;
        WarChestComplete = message.warChestCompleteSpecified ? message.warChestComplete : WarChestComplete;
        JoinPoint = message.joinPointSpecified ? message.joinPoint : JoinPoint;
        JoinWar = message.joinWarSpecified ? message.joinWar : JoinWar;
        Spectator = message.spectatorSpecified ? message.spectator : Spectator;
        BattleUID = message.battleUIDSpecified ? message.battleUID : BattleUID;
        WarStage = message.warStatusSpecified ? (AllianceWarStage)message.warStatus : WarStage;
        EndTime = message.nextTimeSpecified ? message.nextTime : EndTime;
        NextCoverTime = message.nextCoverTimeSpecified ? message.nextCoverTime : NextCoverTime;
        CurEnergy = message.energySpecified ? message.energy : CurEnergy;
        SkillId = message.skillIdSpecified ? message.skillId : SkillId;
        WinStatus = message.winStatusSpecified ? message.winStatus : WinStatus;
        if (message.warInfoChangeSpecified)
            SetSides(message.warInfos);
        if (message.clearLogs)
            logs.Clear();
        if (message.heroRecordChange)
            EditTeamNewModel.Instance.SetAllianceWarAtkTeamUsedHero(message.heroRecord);
        Changed();
    }

    public void AddLogs(SCAddWarLog message)
    {
        logs.AddRange(message.addLogs);
        NotificationManager.Instance.Notify(ApplicationCMD.AllianceAddWarLog, message);
    }

    /// <summary>Adds nobody.</summary>
    public void UpdateMembers(SCUpdateWarGrid message)
    {
        foreach (var grid in message.grids)
        {
            if (Member(grid.humanId) is not { } member)
                continue;
            member.Apply(grid);
            NotificationManager.Instance.Notify(ApplicationCMD.AllianceWarGridUpdate, member);
            if (grid.resurgenceMovie)
                NotificationManager.Instance.Notify(ApplicationCMD.AllianceWarGridHeroRevive, member.Id);
        }
        UpdateWarRedPoint();
    }

    public void RemoveMembers(SCDeleteWarGrid message)
    {
        foreach (var id in message.humanId)
            if (Member(id)?.Side is { } side && side.Remove(id))
                NotificationManager.Instance.Notify(ApplicationCMD.AllianceWarDeleteWarGrid, side.CampType);
    }

    public void UpdateWarRedPoint()
    {
        var isNeeded = LacksDefence || WarStage == BattleBegan && !Spectator && CurEnergy > 0;
        RedDotManager.Instance.SetPoint(RedDotType.AllianceWar, isNeeded ? 1 : 0, 0);
    }

    /// <summary>None empties both; a side that isn't named stays.</summary>
    void SetSides(List<DLeagueWarInfo> records)
    {
        if (records.Count == 0)
        {
            MyWarButtleInfo.Clear();
            EnemyWarButtleInfo.Clear();
        }
        foreach (var record in records)
            (record.leagueId == own.Id ? MyWarButtleInfo : EnemyWarButtleInfo).Apply(record);
    }

    void Changed()
    {
        UpdateWarRedPoint();
        NotificationManager.Instance.Notify(ApplicationCMD.AllianceWarUpdate);
    }
}
