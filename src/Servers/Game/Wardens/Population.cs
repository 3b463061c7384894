using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>
/// The made-up wardens who keep a player company: the same people in the arena, the rankings, alliances, wars, mines and races.
/// What they do there stands with each of these, follows from the clock, and catches up when somebody looks.
/// </summary>
sealed class Population : Domain
{
    /// <summary>The ids of players begin above it.</summary>
    public const long LastId = 100_000;

    static readonly Lazy<Warden[]> Roster = new(Read);
    static readonly Lazy<Dictionary<long, Warden>> ById = new(() => All.ToDictionary(warden => warden.Id));

    /// <summary>The weakest first.</summary>
    public static IReadOnlyList<Warden> All => Roster.Value;

    /// <summary>Null for a player who isn't made up.</summary>
    public static Warden? Find(long id) => ById.Value.GetValueOrDefault(id);

    public static bool Has(long id) => Find(id) != null;

    /// <summary>Those whose teams are the best match for one of that power.</summary>
    public static List<Warden> Near(double power, int count) => [.. All.OrderBy(warden => Math.Abs(warden.Power - power)).Take(count)];

    /// <summary>The alliances that wardens have founded and that still exist.</summary>
    public static IEnumerable<Alliance> Alliances(World world) =>
        world.Common.Get<PopulationState>().Alliances.Select(world.Alliance).OfType<Alliance>();

    public override void Create(Player player) => CatchUp(player.World);

    public override void Enter(Player player) => CatchUp(player.World);

    public override void NewDay(Player player) => CatchUp(player.World);

    static void CatchUp(World world)
    {
        var census = world.Common.Get<PopulationState>();
        var day = world.Now / Time.Day;
        if (census.Day == day || All.Count == 0)
            return;
        foreach (var warden in All)
            warden.Describe(world.Player(warden.Id).Human, day);
        if (census.Day == 0)
            census.Alliances.AddRange(WardenAlliances.Found(world));
        foreach (var alliance in Alliances(world))
            alliance.UpdateMembers();
        census.Day = day;
    }

    /// <summary>Most of them are weak, as most players are.</summary>
    static Warden[] Read() =>
        [.. ConfDefaultName.array.Select((row, i) => new Warden(row.sn, row.name, Math.Pow((i + 1.0) / ConfDefaultName.array.Count, 2)))];

    [ProtoContract]
    [SavedAs("Census")]
    sealed class PopulationState
    {
        /// <summary>The day as of which the wardens are saved; 0 before the first.</summary>
        [ProtoMember(1)]
        public long Day { get; set; }

        /// <summary>Those that they have founded.</summary>
        [ProtoMember(2)]
        public List<long> Alliances { get; } = [];
    }
}
