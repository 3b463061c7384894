using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>One war between two sides.</summary>
[ProtoContract]
sealed class War
{
    /// <summary>The side that was looking for a war, then the one it found.</summary>
    [ProtoMember(1)]
    public List<WarSide> Sides { get; } = [];

    [ProtoMember(2)]
    public long Declared { get; set; }

    /// <summary>The last stage whose beginning has been dealt with.</summary>
    [ProtoMember(3)]
    public AllianceWarStage Stage { get; set; }

    /// <summary>What helps the defenders of both sides.</summary>
    [ProtoMember(4)]
    public int Skill { get; set; }

    [ProtoMember(5)]
    public List<DWarLog> Logs { get; } = [];

    /// <summary>When the wardens next let a member who is on line see an attack.</summary>
    [ProtoMember(6)]
    public long NextShow { get; set; }

    /// <summary>While it catches up with what is long past, nobody is told.</summary>
    public bool IsQuiet { get; set; }

    public WarRound Round => WarRound.At(Declared);

    public IEnumerable<WarFighter> Fighters => Sides.SelectMany(side => side.Fighters);

    public WarSide Side(long alliance) => Sides.Find(side => side.Id == alliance)!;

    public WarSide Against(WarSide side) => Sides.Find(other => other != side)!;

    /// <summary>Whom the attacker has locked or fights.</summary>
    public WarFighter? TargetOf(WarFighter attacker) => Fighters.FirstOrDefault(fighter => fighter.Attacker == attacker.Id);

    public int PointsOf(WarFighter fighter) => (int)Logs.Where(log => log.attackerId == fighter.Id).Sum(log => log.point);

    public int PointsOf(WarSide side) => side.Fighters.Sum(PointsOf);

    public WarOutcome OutcomeFor(WarSide side) =>
        (PointsOf(side) - PointsOf(Against(side))) switch
        {
            > 0 => WarOutcome.Victory,
            < 0 => WarOutcome.Defeat,
            _ => WarOutcome.Draw,
        };

    public int EnergyOf(WarFighter fighter, long now) => fighter.HasLeft ? 0 : Math.Max(0, Round.AttacksAt(now) - fighter.Attacks);
}
