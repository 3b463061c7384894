using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>An alliance as it went to war.</summary>
[ProtoContract]
sealed class WarSide
{
    const int AverageWorth = 100;

    [ProtoMember(1, IsRequired = true)]
    public DLeagueInfo Info { get; set; } = new();

    [ProtoMember(2)]
    public List<WarFighter> Fighters { get; } = [];

    public long Id => Info.leagueId;

    /// <summary>Null for a spectator.</summary>
    public WarFighter? Find(long player) => Fighters.Find(fighter => fighter.Id == player && !fighter.HasLeft);

    /// <summary>Says what each defender is worth: the tougher ones more, so that it doesn't pay to beat only the weak.</summary>
    public void Weigh()
    {
        var average = Fighters.Average(fighter => fighter.FullHealth);
        foreach (var fighter in Fighters)
            fighter.Worth = (int)Math.Round(AverageWorth * fighter.FullHealth / average);
    }
}
