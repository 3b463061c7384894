using System.Collections.Concurrent;

namespace Kettlehelm.Servers.Game;

/// <summary>
/// The wardens in the mines. Their shifts follow from the clock and are saved nowhere; only a mine that they have taken from a
/// player is a claim like theirs.
/// </summary>
static class WardenMiners
{
    const double ChanceOfShift = 1.0 / 3;

    const long Fight = 3 * Time.Minute;
    const double ChanceOfFight = 0.04;

    /// <summary>So many wardens work in the mines of a kind: those whose teams are a little stronger than its guards.</summary>
    const int Miners = 40;
    const double Edge = 1.1;

    static readonly ConcurrentDictionary<ConfMineTemplate, List<Warden>> ByKind = [];

    /// <summary>The warden whose shift it is at that time, if no player is in the way.</summary>
    public static MineClaim? ShiftAt(Mine mine, long time)
    {
        var shift = Season.At(time, MineCrewState.Shift, first: (long)(MineCrewState.Shift * Fate.Of("shift", mine.Id)));
        return
            Fate.Of("is held", mine.Id, shift.Number) < ChanceOfShift
            && Fate.Pick(MinersOf(mine.Kind), "miner", mine.Id, shift.Number) is { } warden
            ? Claim(warden, mine, shift.Start)
            : null;
    }

    /// <summary>Whether two of them fight for the mine at that time.</summary>
    public static bool IsContested(Mine mine, long time) =>
        mine.Kind.isAttackable != 0 && Fate.Of("fight", mine.Id, time / Fight) < ChanceOfFight && ShiftAt(mine, time) != null;

    /// <summary>When a player's shift will be raided: once in each that can be, or else 0.</summary>
    public static long PlanRaid(Mine mine, long start) =>
        mine.Kind.isAttackable == 0 || Population.All.Count == 0 ? 0 : start + MineCrewState.Shift * Dice.Between(25, 85) / 100;

    /// <summary>Every other raid succeeds, and the raider stays for a shift of their own.</summary>
    public static void Raid(World world, MineFieldState field, MineClaim claim, long time)
    {
        if (
            Mine.Of(claim.Mine) is not { } mine
            || MineActivity.RunningAt(time) is { IsTruce: true }
            || Dice.Pick(MinersOf(mine.Kind), _ => 1) is not { } raider
        )
            return;
        var isWon = Dice.Percent(50);
        MineWar.Defend(world, claim, MineRivals.Show(world.Player(raider.Id), MineCrewState.FirstTeam), isLost: isWon, time);
        if (isWon)
            field.Hand(mine.Id, Claim(raider, mine, time));
    }

    /// <summary>What some of them, other ones each week, have dug by now.</summary>
    public static IEnumerable<(long Id, int Ore)> Yield(Season week, long now) =>
        from warden in Population.All
        where Presence.IsActive(warden.Id) && warden.Might > 0.1 && Fate.Of("digs", warden.Id, week.Number) < 0.5
        let perHour = 80 * warden.Might * (0.5 + Fate.Of("luck", warden.Id, week.Number))
        select (warden.Id, (int)(perHour * (1 + (now - week.Start) / Time.Hour)));

    static MineClaim Claim(Warden warden, Mine mine, long start) =>
        new()
        {
            Mine = mine.Id,
            Player = warden.Id,
            Team = MineCrewState.FirstTeam,
            Start = start,
            End = start + MineCrewState.Shift,
            Name = warden.Name,
            Power = warden.PowerWithGear,
        };

    static List<Warden> MinersOf(ConfMineTemplate kind) =>
        ByKind.GetOrAdd(kind, _ =>
            Population.Near(Edge * MineRivals.PowerOfGuards(kind), Miners).FindAll(warden => Presence.IsActive(warden.Id))
        );
}
