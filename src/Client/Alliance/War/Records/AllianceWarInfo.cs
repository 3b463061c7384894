/*
 * Keeps the present war as the server's messages describe it: stage, times, energy, both sides and
 * the log of attacks. SCLeagueWarInit empties the sides and logs before it fills them,
 * SCLeagueWarUpdate changes what its message specifies, and the grid messages change or remove
 * single members. The properties for views are worked out from this state and the current time at
 * each read, so some change without any message. Each log finds its fighters through Member, and
 * AddLog sums the points by attacker. Apart from all that, two methods keep the map's slots in the
 * settings store.
 */
using System.Globalization;
using static AllianceWarStage;

/// <summary>The present war. It and its sides are changed in place, so views may keep them. Times are the server's milliseconds.</summary>
[Orvex.HotfixAttribute]
public class AllianceWarInfo(AllianceData owner)
{
    const int LatestLogs = 3;

    readonly List<AllianceWarLog> logs = [];
    /// <summary>
    /// The sum of the logged points for each attacker's id. It has to change together with the
    /// logs, which AddLog and ClearLogs see to.
    /// </summary>
    readonly Dictionary<long, float> points = [];

    /// <summary>The player wants to fight in wars.</summary>
    public bool JoinWar { get; private set; }

    /// <summary>The player only watches this one.</summary>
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
    public WarOutcome WinStatus { get; private set; }
    public WarButtleInfo MyWarButtleInfo { get; } = new(CampType.Own);
    public WarButtleInfo EnemyWarButtleInfo { get; } = new(CampType.Enemy);

    /// <summary>The alliance may have changed its name or its banner since the war was declared.</summary>
    public WarParty OwnParty =>
        MyWarButtleInfo.Party with
        {
            Name = owner.AllianceInfo.Name,
            Cloth = owner.AllianceInfo.IconBgSprite,
            Symbol = owner.AllianceInfo.IconSprite,
        };

    /// <summary>
    /// At the very millisecond of EndTime the stage still runs. An EndTime of 0 counts as passed.
    /// </summary>
    public bool IsEndTime => EndTime < Now;

    /// <summary>An enemy has been found.</summary>
    public bool IsDeclared => WarStage is BattleBefore or BattleBegan or BattleEnd;

    /// <summary>
    /// Turns false by the clock alone, even before a message moves the stage on from BattleBegan.
    /// </summary>
    public bool IsRaging => WarStage == BattleBegan && !IsEndTime;

    /// <summary>
    /// Matters only until the battle begins; from then on an incomplete team is no longer reported.
    /// </summary>
    public bool LacksDefence =>
        WarStage == BattleBefore
        && !Spectator
        && !EditTeamNewModel.Instance.GetTeamData((int)TeamType.AllianceBattleDefTeam).TeamHeroIsFull();

    /// <summary>
    /// The most that the war has given so far, not what is left. If MostAttacks were 6, this would
    /// be 3 before NextCoverTime and 6 from then on.
    /// </summary>
    public int MaxEnergy =>
        WarStage != BattleBegan ? 0
        : Now < NextCoverTime ? AllianceRules.MostAttacks / 2
        : AllianceRules.MostAttacks;

    public Sprite? SkillSprite => CommonUtil.LoadIcon(IconType.Alliance, ConfAllianceWarSkill.Get(SkillId)?.skillImage);

    public string SkillDesc => TextOf(ConfAllianceWarSkill.Get(SkillId)?.ruleDesc);

    /// <summary>The newest first.</summary>
    public List<AllianceWarLog> AllianceWarAllLogs => [.. logs.OrderByDescending(static log => log.CreateTime)];

    /// <summary>
    /// Sorts all the logs again at each read, so keep the result rather than read it in a loop.
    /// </summary>
    public List<AllianceWarLog> AllianceWarLatestLogs => [.. AllianceWarAllLogs.Take(LatestLogs)];

    static long Now => PlayerInfoModel.Instance.CurrentTimestampMiSecond;

    /// <summary>
    /// Rounds down to whole seconds and never goes below 0: 1999 ms ahead gives 1, and a time in
    /// the past gives 0.
    /// </summary>
    public static int SecondsUntil(long time) => (int)Math.Max(0, (time - Now) / 1000);

    /// <summary>Of either side.</summary>
    public WarMemberInfo? Member(long id) => MyWarButtleInfo.GetWarMemberInfo(id) ?? EnemyWarButtleInfo.GetWarMemberInfo(id);

    /// <summary>
    /// 0 for a member without a logged attack.
    /// </summary>
    public float GetMemberPoint(long id) => points.GetValueOrDefault(id);

    /// <summary>Of both sides, by their points and then by their power.</summary>
    public List<WarMemberInfo> GetWarAllMemberInfos() =>
        [
            .. MyWarButtleInfo
                .GetWarMemberInfos()
                .Concat(EnemyWarButtleInfo.GetWarMemberInfos())
                .OrderByDescending(member => GetMemberPoint(member.Id))
                .ThenByDescending(static member => member.TeamPower),
        ];

    /// <summary>An empty message leaves no war. Nobody is told: an update follows it.</summary>
    public void SCLeagueWarInit(SCLeagueWarInit message)
    {
        JoinWar = message.joinWar;
        BattleUID = message.battleUIDSpecified ? message.battleUID : BattleUID;
        WarStage = (AllianceWarStage)message.warStatus;
        EndTime = message.nextTime;
        // SetWarButtleInfo keeps what a record leaves out, so without this a new enemy could show
        // the name or banner of the last one.
        ClearSides();
        message.warInfos.ForEach(SetSide);
        // Adding to the old logs would also add to the old points, and GetMemberPoint would count
        // both.
        ClearLogs();
        message.logs.ForEach(AddLog);
        SkillId = message.skillId;
        Spectator = message.spectator;
        CurEnergy = message.energy;
        NextCoverTime = message.nextCoverTime;
        WinStatus = (WarOutcome)message.winStatus;
        // Comes last, as it reads the stage, the spectator flag and the energy set above.
        UpdateWarRedPoint();
    }

    /// <summary>What the message leaves out stays as it is, also a side that it doesn't name.</summary>
    public void SCLeagueWarUpdate(SCLeagueWarUpdate message)
    {
        BattleUID = message.battleUIDSpecified ? message.battleUID : BattleUID;
        JoinWar = message.joinWarSpecified ? message.joinWar : JoinWar;
        WarStage = message.warStatusSpecified ? (AllianceWarStage)message.warStatus : WarStage;
        EndTime = message.nextTimeSpecified ? message.nextTime : EndTime;
        // An announced change with an empty list removes both sides. With entries it touches just
        // the sides named, and without the flag neither.
        if (message is { warInfoChangeSpecified: true, warInfos: [] })
            ClearSides();
        else if (message.warInfoChangeSpecified)
            message.warInfos.ForEach(SetSide);
        SkillId = message.skillIdSpecified ? message.skillId : SkillId;
        Spectator = message.spectatorSpecified ? message.spectator : Spectator;
        CurEnergy = message.energySpecified ? message.energy : CurEnergy;
        NextCoverTime = message.nextCoverTimeSpecified ? message.nextCoverTime : NextCoverTime;
        WinStatus = message.winStatusSpecified ? (WarOutcome)message.winStatus : WinStatus;
        // Takes the points along with the logs; new ones arrive through SCAddWarLog.
        if (message.clearLogs)
            ClearLogs();
        UpdateWarRedPoint();
        // Sent after everything is set, since listeners read this object when they redraw.
        NotificationManager.Instance.Notify(ApplicationCMD.AllianceWarUpdate);
    }

    public void SCAddWarLog(SCAddWarLog message) => message.addLogs.ForEach(AddLog);

    /// <summary>Adds nobody.</summary>
    public void SCUpdateWarGrid(SCUpdateWarGrid message)
    {
        // A grid doesn't say whose it is, so both sides get it, and the one that doesn't know the
        // member ignores it.
        foreach (var grid in message.grids)
        {
            MyWarButtleInfo.UpdateWarMemberInfo(grid);
            EnemyWarButtleInfo.UpdateWarMemberInfo(grid);
        }
        UpdateWarRedPoint();
    }

    public void SCDeleteWarGrid(SCDeleteWarGrid message)
    {
        // Both sides are tried here too; only one that held the member sends a notification.
        foreach (var id in message.humanId)
        {
            MyWarButtleInfo.RemoveWarMemberInfo(id);
            EnemyWarButtleInfo.RemoveWarMemberInfo(id);
        }
        UpdateWarRedPoint();
    }

    public void UpdateWarRedPoint()
    {
        // The && binds tighter than the ||: the dot shows before the battle for a defence with
        // free places, and during it for a fighter with energy left.
        var isNeeded = LacksDefence || WarStage == BattleBegan && !Spectator && CurEnergy > 0;
        RedDotManager.Instance.SetPoint(RedDotType.AllianceWar, isNeeded ? 1 : 0);
    }

    /// <summary>Keeps on the device in which slot of the map each member of a side stands.</summary>
    public void SetAllianceWarPos(string warId, Dictionary<long, int> slots, bool isMySelf)
    {
        // Writes the whole map as one text, replacing the last: member 17 in slot 3 and member 42
        // in slot 0 become "17,3;42,0". GetAllianceWarPos reads this format, so change both
        // together.
        if (warId != "")
            SettingsStore.SetText(SlotsKey(warId, isMySelf), string.Join(';', slots.Select(static slot => $"{slot.Key},{slot.Value}")));
    }

    /// <summary>Leaves out what can't be read.</summary>
    public Dictionary<long, int> GetAllianceWarPos(string warId, bool isMySelf)
    {
        var slots = new Dictionary<long, int>();
        // A text never saved yields no readable entry and so an empty result. Of a repeated id the
        // first slot counts: "17,3;x,4;17,5" gives just 17 in slot 3.
        foreach (var entry in warId == "" ? [] : SettingsStore.GetText(SlotsKey(warId, isMySelf)).Split(';'))
        {
            if (
                entry.Split(',') is [var first, var second, ..]
                && long.TryParse(first, CultureInfo.InvariantCulture, out var id)
                && int.TryParse(second, CultureInfo.InvariantCulture, out var slot)
            )
                slots.TryAdd(id, slot);
        }
        return slots;
    }

    /// <summary>
    /// Part of what is stored on the device: with other prefixes, slots saved earlier are no longer
    /// found.
    /// </summary>
    static string SlotsKey(string warId, bool isMySelf) => (isMySelf ? "AllianceWarPos_MySelf_" : "AllianceWarPos_Enemy_") + warId;

    /// <summary>
    /// Any id but the own alliance's counts as the enemy's.
    /// </summary>
    void SetSide(DLeagueWarInfo record) =>
        (record.leagueId == owner.AllianceInfo.Id ? MyWarButtleInfo : EnemyWarButtleInfo).SetWarButtleInfo(record);

    void ClearSides()
    {
        MyWarButtleInfo.Clear();
        EnemyWarButtleInfo.Clear();
    }

    void AddLog(DWarLog record)
    {
        var log = new AllianceWarLog(this);
        log.SetAllianceWarLog(record);
        logs.Add(log);
        // Needs the log filled first, as it reads the attacker from it. Attacks for 10 and 5
        // points make 15.
        points[log.AttackerId] = GetMemberPoint(log.AttackerId) + log.Point;
    }

    void ClearLogs()
    {
        logs.Clear();
        points.Clear();
    }
}
