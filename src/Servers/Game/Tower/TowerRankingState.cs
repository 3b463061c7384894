using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>Everybody's climb in the round of the tower that was begun last.</summary>
[ProtoContract]
[SavedAs("TowerBoard")]
sealed class TowerRankingState
{
    const int Difficulty = 1;

    /// <summary>What a floor usually brings, in times of what its enemies are worth.</summary>
    const double UsualScore = 1.5;

    [ProtoMember(1)]
    SavedRound? Saved { get; set; }

    /// <summary>In the order in which the scores were reached, which decides between equal ones.</summary>
    [ProtoMember(2)]
    List<TowerEntry> Climbers { get; } = [];

    /// <summary>Its prizes are still to be handed out.</summary>
    [ProtoMember(3)]
    public bool IsOpen { get; set; }

    public EventRound? Round => Saved?.Round;

    public void Post(EventRound round, TowerEntry entry)
    {
        if (round != Round)
            Climbers.Clear();
        Saved = SavedRound.Of(round);
        IsOpen = true;
        if (Climbers.Contains(entry))
            return;
        Climbers.RemoveAll(old => old.Id == entry.Id);
        Climbers.Add(entry);
    }

    /// <summary>Players and pacemakers, the best first.</summary>
    public List<TowerEntry> Ranking(World world, EventRound round)
    {
        var floors = Tower.Floors(round);
        var pacemakers = Pacemakers
            .Of(round, Difficulty, world.Now)
            .Select(runner => new TowerEntry(runner.Id, FloorFor(runner.Score, floors), runner.Score));
        return
        [
            .. Bans.Ranked(world, round == Round ? Climbers : [], entry => entry.Id)
                .Concat(pacemakers)
                .OrderByDescending(entry => entry.Score),
        ];
    }

    static int FloorFor(double score, List<ConfActiveInfo> floors) =>
        (floors.Find(floor => (score -= UsualScore * floor.levelScore) <= 0) ?? floors[^1]).stage;
}
