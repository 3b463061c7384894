using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>A player's last fights for mines, as attacker and as defender.</summary>
[ProtoContract]
[SavedAs("MineLog")]
sealed class MineLogState : RecordBag<DMineBattleLog>
{
    const int Kept = 30;

    [ProtoMember(1)]
    public override List<DMineBattleLog> Records { get; } = [];

    [ProtoMember(2)]
    public int LastId { get; set; }

    /// <summary>The attacks on the player's mines that they haven't looked at.</summary>
    [ProtoMember(3)]
    public int Unseen { get; set; }

    /// <summary>Notes a fight. A mine that was lost may be avenged once.</summary>
    /// <param name="team">The player's own team.</param>
    /// <param name="won">What the winner got.</param>
    public static void Note(Player player, int team, DMineMatchInfo rival, Mine mine, bool isAttacker, bool isWin, DDropInfo won, long time)
    {
        var log = player.Get<MineLogState>();
        var entry = new DMineBattleLog
        {
            id = ++log.LastId,
            type = MineWar.Attack,
            createTime = time,
            isAttacker = isAttacker,
            isWin = isWin,
            attackTeamId = team,
            mineSn = mine.Kind.sn,
            revengeAmount = isAttacker || isWin ? 0 : 1,
            targetId = rival.id,
            targetName = rival.name,
            imageId = rival.imageId,
            avatarInfo = rival.avatarInfo,
            targetMedal = rival.medal,
            isRobot = rival.isRobort,
        };
        entry.bonus.AddRange(won.Listed());
        log.Records.Add(entry);
        if (log.Records.Count > Kept)
            log.Records.RemoveAt(0);
        if (!isAttacker)
            log.Unseen = Math.Min(Kept, log.Unseen + 1);
    }

    /// <summary>The entry of an id that a client has named.</summary>
    public DMineBattleLog? Entry(long id) => Records.Find(entry => entry.id == id);

    protected override int KeyOf(DMineBattleLog entry) => entry.id;

    protected override msg_base News(List<DMineBattleLog> added, List<DMineBattleLog> changed, List<int> removed) =>
        new SCMineUpdate
        {
            logAdd = added,
            logMod = changed,
            logDel = removed,
            newLogAmount = Unseen,
        };
}
