/// <summary>The hunt of the player's alliance: its present or last titan, and who has struck it.</summary>
public class AllianceTitanData(AllianceData owner)
{
    List<AllianceTitanEvent> attacks = [];

    /// <summary>Null while the hunt isn't open.</summary>
    public AllianceTitanInfo? CurAllianceTitanInfo { get; private set; }

    /// <summary>In milliseconds: when the hunted titan escapes, or else when the next one comes.</summary>
    public long NextTime { get; private set; }

    /// <summary>What the player's last attack has done.</summary>
    public SCBattleResult? BattleResult { get; set; }

    /// <summary>How the last hunt has ended.</summary>
    public SCLeagueBossResultMsg? HuntResult { get; set; }

    public bool IsHunting => CurAllianceTitanInfo?.State == TitanState.Hunted;

    public bool IsIAttack => attacks.Exists(static attack => attack.MemberId == PlayerModel.Instance.ID);

    public int SecondsLeft => Math.Max(0, (int)(NextTime / 1000) - PlayerInfoModel.Instance.CurrentTimestamp);

    /// <summary>The newest first.</summary>
    public List<AllianceTitanEvent> AllianceTitanEventList => [.. attacks.OrderByDescending(static attack => attack.LogTime)];

    IEnumerable<AllianceTitanEvent> Totals =>
        attacks
            .GroupBy(static attack => attack.MemberId)
            .Select(static own => own.Aggregate(static (sum, attack) => attack with { Damage = sum.Damage + attack.Damage, LogTime = 0 }));

    public void SetAllianceTitanData(DLeagueBoss? record)
    {
        CurAllianceTitanInfo =
            record == null
                ? null
                : new(record.sn, record.hp, (TitanState)record.status)
                {
                    HarpoonAttackNum = record.harpoonAttackNum,
                    HarpoonNumConfig = record.harpoonNumConfig,
                };
        NextTime = record?.nextTime ?? 0;
        attacks = [.. record?.events.Select(AllianceTitanEvent.Of) ?? []];
    }

    /// <summary>Those who have hurt it, former members too.</summary>
    public List<AllianceTitanEvent> GetTopAllianceTitanDamageList() => Ranked(Totals.Where(static total => total.Damage > 0));

    /// <summary>The same, and all members who haven't.</summary>
    public List<AllianceTitanEvent> GetAllianceTitanDamageList() =>
        Ranked(
            Totals.UnionBy(
                owner
                    .GetAllianceMemberInfos()
                    .Select(static member => new AllianceTitanEvent(member.Id, member.Look with { Level = 0 }, 0, 0)),
                static total => total.MemberId
            )
        );

    static List<AllianceTitanEvent> Ranked(IEnumerable<AllianceTitanEvent> totals) =>
        [.. totals.OrderByDescending(static total => total.Damage).ThenBy(static total => total.LogTime)];
}
