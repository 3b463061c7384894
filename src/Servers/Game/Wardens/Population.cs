using System.Collections.Concurrent;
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

    static readonly ConcurrentDictionary<int, Warden[]> ByAge = [];
    static readonly Lazy<Dictionary<long, int>> Places = new(() => All.Index().ToDictionary(entry => entry.Item.Id, entry => entry.Index));

    /// <summary>As the first player of a world meets them, the weakest first.</summary>
    public static IReadOnlyList<Warden> All => ByAge.GetOrAdd(0, _ => Read());

    /// <summary>As they are today, in the same order.</summary>
    public static IReadOnlyList<Warden> Of(World world)
    {
        var census = world.Common.Get<PopulationState>();
        var days = census.FirstDay == 0 ? 0 : (int)(census.Day - census.FirstDay);
        return ByAge.GetOrAdd(days, _ => [.. All.Select(warden => warden.After(days))]);
    }

    /// <summary>Null for a player who isn't made up.</summary>
    public static Warden? Find(World world, long id) => Has(id) ? Of(world)[Places.Value[id]] : null;

    public static bool Has(long id) => Places.Value.ContainsKey(id);

    /// <summary>First those whose teams are the best match for one of that power.</summary>
    public static IEnumerable<Warden> Near(World world, double power) => Of(world).OrderBy(warden => Math.Abs(warden.Power - power));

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
        var isFirst = census.Day == 0;
        census.Day = day;
        if (census.FirstDay == 0)
            census.FirstDay = day;
        foreach (var warden in Of(world))
            warden.Describe(world.Player(warden.Id).Human, day);
        if (isFirst)
            census.Alliances.AddRange(WardenAlliances.Found(world));
        foreach (var alliance in Alliances(world))
            alliance.UpdateMembers();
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

        /// <summary>Since when they grow. An older world, where they didn't, begins with it on the next day.</summary>
        [ProtoMember(3)]
        public long FirstDay { get; set; }
    }
}
