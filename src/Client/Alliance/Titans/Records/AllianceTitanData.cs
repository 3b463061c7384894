/// <summary>The hunt of the player's alliance: its present or last titan, who has struck it, and where it stands on the map.</summary>
public class AllianceTitanData(AllianceData owner)
{
    const string CycleKey = "SetAllianceTitanData";
    const string XKey = "SetAllianceTitanDataX";
    const string YKey = "SetAllianceTitanDataY";

    readonly List<AllianceTitanEvent> attacks = [];

    /// <summary>Each attacker's total.</summary>
    readonly Dictionary<long, AllianceTitanEvent> m_AllianceTitanEventDict = [];

    public TitanState State { get; private set; } = TitanState.Hunted;

    /// <summary>The titan that is hunted, or was last.</summary>
    public AllianceTitanInfo CurAllianceTitanInfo { get; private set; } = NotOpen;

    /// <summary>The empty place of the one to come, once a hunt is over.</summary>
    public AllianceTitanInfo NextAllianceTitanInfo { get; private set; } = NotOpen;

    public Vector2 CurTitanPos { get; private set; }

    public AllianceTitanBattleResult AllianceTitanBattleResult { get; private set; } = new(0, 0, 0, "", 0);

    public AllianceTitanResult AllianceTitanResult { get; private set; } = new();

    public bool IsIAttack => m_AllianceTitanEventDict.ContainsKey(PlayerModel.Instance.ID);

    /// <summary>A living titan waits for blows.</summary>
    public bool IsHunting => GetCurAllianceTitanInfo() is { Id: > 0, CurHp: > 0 };

    /// <summary>The newest first.</summary>
    public List<AllianceTitanEvent> AllianceTitanEventList => [.. attacks.OrderByDescending(static attack => attack.LogTime)];

    static AllianceTitanInfo NotOpen => new() { EndTime = -1 };

    /// <summary>The titan that is hunted, or else the wait for the next.</summary>
    public AllianceTitanInfo GetCurAllianceTitanInfo() => State == TitanState.Hunted ? CurAllianceTitanInfo : NextAllianceTitanInfo;

    public List<AllianceTitanInfo> GetAllianceTitanInfoList() =>
        State == TitanState.Hunted ? [CurAllianceTitanInfo] : [NextAllianceTitanInfo, CurAllianceTitanInfo];

    /// <summary>Null when that titan isn't the alliance's.</summary>
    public AllianceTitanInfo? GetAllianceTitanInfo(int titanId) => CurAllianceTitanInfo.Id == titanId ? CurAllianceTitanInfo : null;

    /// <param name="record">Null while the hunt isn't open.</param>
    public void SetAllianceTitanData(DLeagueBoss? record)
    {
        attacks.Clear();
        m_AllianceTitanEventDict.Clear();
        State = record == null ? TitanState.Hunted : (TitanState)record.status;
        if (record == null)
        {
            CurAllianceTitanInfo = NotOpen;
            return;
        }
        CurAllianceTitanInfo = new()
        {
            Id = record.sn,
            CurHp = record.hp,
            HarpoonAttackNum = record.harpoonAttackNum,
            HarpoonNumConfig = record.harpoonNumConfig,
            EndTime = State == TitanState.Hunted ? record.nextTime : 0,
        };
        if (State != TitanState.Hunted)
            NextAllianceTitanInfo = new() { EndTime = record.nextTime };
        foreach (var blow in record.events)
        {
            var attack = new AllianceTitanEvent();
            attack.SetAllianceTitanEvent(blow);
            SetAllianceTitanEvent(attack);
        }
        // It stands on the first season's map, wherever else the player has come to.
        SetTitanPos(WorldMapModel.Instance.GetCurChapterInfo((int)Season.S1)?.Id ?? 0, (int)(record.nextTime / 1000));
    }

    public void SetAllianceTitanBattleResult(SCBattleResult result) =>
        AllianceTitanBattleResult = new(result.bossId, result.bossHp, result.damge, result.topName ?? "", result.finishTime);

    public void ClearAllianceTitanResult() => AllianceTitanResult = new();

    /// <summary>Those who have hurt it, former members too.</summary>
    public List<AllianceTitanEvent> GetTopAllianceTitanDamageList() =>
        Ranked(m_AllianceTitanEventDict.Values.Where(static total => total.Damage > 0));

    /// <summary>The same, and all members who haven't.</summary>
    public List<AllianceTitanEvent> GetAllianceTitanDamageList() =>
        Ranked(m_AllianceTitanEventDict.Values.UnionBy(owner.GetAllianceMemberInfos().Select(Idle), static total => total.MemberId));

    static AllianceTitanEvent Idle(AllianceMemberInfo member) =>
        new()
        {
            MemberId = member.Id,
            MemberName = member.Name,
            MemberIconId = member.IconId,
            MemberTrophies = member.Trophies,
            AvatarInfo = member.AvatarInfo,
        };

    static List<AllianceTitanEvent> Ranked(IEnumerable<AllianceTitanEvent> totals) =>
        [.. totals.OrderByDescending(static total => total.Damage).ThenBy(static total => total.LogTime)];

    void SetAllianceTitanEvent(AllianceTitanEvent attack)
    {
        attacks.Add(attack);
        m_AllianceTitanEventDict[attack.MemberId] = m_AllianceTitanEventDict.TryGetValue(attack.MemberId, out var sum)
            ? attack with
            {
                Damage = sum.Damage + attack.Damage,
                LogTime = 0,
            }
            : attack;
    }

    /// <summary>Draws a place beside that chapter, once for each titan and device.</summary>
    /// <param name="nextTime">In seconds.</param>
    void SetTitanPos(int chapterId, int nextTime)
    {
        if (SettingsStore.GetInt(CycleKey) < nextTime)
        {
            SettingsStore.SetInt(CycleKey, nextTime);
            if (
                ConfAllianceBossIndex.Get(chapterId)?.posGroup is { Length: > 0 } places
                && ConfAllianceBossPos.Get(places[MathUtil.Chance.Next(places.Length)]) is { } place
            )
            {
                SettingsStore.SetInt(XKey, place.posX);
                SettingsStore.SetInt(YKey, place.posY);
            }
        }
        CurTitanPos = new(SettingsStore.GetInt(XKey), SettingsStore.GetInt(YKey));
    }
}
