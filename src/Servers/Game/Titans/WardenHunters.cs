namespace Kettlehelm.Servers.Game;

/// <summary>
/// The wardens' part in a hunt: some strike as soon as the titan has come, the others through the day. They leave to the players
/// what these can do with their own flags, so a titan falls only if the players hunt too.
/// </summary>
static class WardenHunters
{
    const int Flags = 3;
    const int FirstHunters = 5;

    /// <summary>The time in which all wardens would use all their flags.</summary>
    const long Span = 16 * Time.Hour;

    const long ShortestPause = 30 * Time.Second;

    /// <summary>A usual blow and one that any player manages, as parts of the team's power.</summary>
    const double UsualBlow = 0.37;
    const double SureBlow = 0.25;

    /// <summary>At most this part of the titan's health is left to the players.</summary>
    const double MostLeft = 0.6;

    /// <summary>The health of a titan whom the alliance's wardens bring down with flags to spare.</summary>
    public static double HealthFor(Alliance alliance) => 0.8 * Flags * alliance.Wardens.Sum(warden => BlowOf(alliance.World, warden));

    /// <summary>Strikes the blows that are due by then, and answers whether there were any.</summary>
    public static bool CatchUp(Alliance alliance, TitanHuntState hunt, long until)
    {
        var titan = hunt.Titan!;
        var before = titan.events.Count;
        var wardens = alliance.Wardens;
        while (titan.hp > 0 && wardens.MinBy(Turn) is { } hunter && BlowsOf(titan, hunter.humanId) < Flags)
        {
            var blows = titan.events.FindAll(blow => Population.Has(blow.humanId));
            var early = BlowsOf(titan, hunter.humanId) == 0 ? FirstHunters - blows.DistinctBy(blow => blow.humanId).Count() : 0;
            var luck = 0.7 + 0.6 * Fate.Of("blow", hunt.Arrival, blows.Count);
            var planned =
                early > 0 ? 0 : hunt.Arrival + (long)(Span * (Math.Max(0, blows.Count - FirstHunters) + luck) / (Flags * wardens.Count));
            var last = Math.Max(hunter.joinTime, titan.events.LastOrDefault()?.logTime ?? hunt.Arrival);
            var time = Math.Max(planned, last + (long)(luck * ShortestPause));
            if (time > until)
                break;
            // The first ones share what may be taken, so that each of them has a part in it.
            var spare = (titan.hp - LeftToPlayers(alliance, hunt)) / (1 + Math.Max(0, early));
            if (spare <= 0)
                break;
            hunt.Strike(
                alliance.World.Player(hunter.humanId),
                (int)Math.Min(spare, Math.Ceiling(luck * BlowOf(alliance.World, hunter))),
                time
            );
        }
        return titan.events.Count > before;

        double Turn(DLeagueMember warden) => BlowsOf(titan, warden.humanId) + Fate.Of("hunts", hunt.Arrival, warden.humanId);
    }

    /// <summary>What the players who have been here lately can still do with their flags.</summary>
    static int LeftToPlayers(Alliance alliance, TitanHuntState hunt)
    {
        var titan = hunt.Titan!;
        var theirs = alliance
            .Players.Where(player => Presence.LastSeen(alliance.World, player.Id) > hunt.Arrival - Time.Day)
            .Sum(player => Math.Max(0, Flags - BlowsOf(titan, player.Id)) * SureBlow * HeroPower.Of(player));
        return (int)Math.Min(theirs, MostLeft * (titan.hp + hunt.Damage));
    }

    static int BlowsOf(DLeagueBoss titan, long hunter) => titan.events.Count(blow => blow.humanId == hunter);

    static double BlowOf(World world, DLeagueMember warden) => UsualBlow * HeroPower.Of(world.Player(warden.humanId));
}
