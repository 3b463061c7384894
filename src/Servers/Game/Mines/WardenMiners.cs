namespace Kettlehelm.Servers.Game;

/// <summary>
/// The wardens in the mines. Most of them dig, and their shifts follow from the clock and are saved nowhere. The others raid, and a
/// mine that one has taken from a player is a claim like theirs.
/// </summary>
static class WardenMiners
{
    /// <summary>One mine of so many is held by a warden.</summary>
    const int Share = 6;

    const long Fight = 3 * Time.Minute;
    const double ChanceOfFight = 0.04;

    /// <summary>Who works in a mine has a team that is a little stronger than its guards.</summary>
    const double Edge = 1.1;

    /// <summary>One in so many wardens raids, and so many of them come into question for a mine.</summary>
    const int Raider = 3;
    const int Candidates = 20;

    /// <summary>In percent, how often the power of the team in a mine draws somebody who is its match.</summary>
    const int Ambition = 20;

    /// <summary>As in real battles, who is a fifth stronger seldom loses. docs/balance.md measures it.</summary>
    const double Steepness = 10;

    static readonly Lazy<Dictionary<int, List<Warden>>> Crews = new(Hire);

    /// <summary>
    /// The warden whose shift it is at that time, if no player is in the way. The shifts in the mines of a kind begin one after the
    /// other, and its wardens take turns, so nobody is in two mines at once.
    /// </summary>
    public static MineClaim? ShiftAt(World world, Mine mine, long time)
    {
        var mines = CountOf(mine.Kind);
        if (mine.Number >= mines || Crews.Value.GetValueOrDefault(mine.Kind.sn) is not [_, ..] crew)
            return null;
        var shift = Season.At(time, MineCrewState.Shift, first: MineCrewState.Shift * mine.Number / mines);
        var (turn, place) = Math.DivRem(shift.Number * mines + mine.Number, Share);
        return place == (int)(Share * Fate.Of("is held", mine.Kind.sn, turn))
            ? Claim(Population.Find(world, crew[turn % crew.Count].Id)!, mine, shift.Start)
            : null;
    }

    /// <summary>Whether two of them fight for the mine at that time.</summary>
    public static bool IsContested(World world, Mine mine, long time) =>
        mine.Kind.isAttackable != 0 && Fate.Of("fight", mine.Id, time / Fight) < ChanceOfFight && ShiftAt(world, mine, time) != null;

    /// <summary>When a player's shift will be raided: once in each that can be, or else 0.</summary>
    public static long PlanRaid(Mine mine, long start) =>
        mine.Kind.isAttackable == 0 || Population.All.Count == 0 ? 0 : start + MineCrewState.Shift * Dice.Between(25, 85) / 100;

    /// <summary>A raider who has won stays for a shift of their own.</summary>
    public static void Raid(World world, MineFieldState field, MineClaim claim, long time)
    {
        if (
            Mine.Of(claim.Mine) is not { } mine
            || MineActivity.RunningAt(time) is { IsTruce: true }
            || RaidersOf(Population.Of(world), Dice.Percent(Ambition) ? claim.Power : WorthOf(mine.Kind))
                .Where(warden => !field.Holders.Exists(other => other.Player == warden.Id))
                .Where(warden => !Alliances.AreAllies(world.Player(claim.Player), warden.Id))
                .Shuffled()
                .FirstOrDefault()
                is not { } raider
        )
            return;
        var isWon = Dice.Percent(100 * ChanceAgainst(claim.Power, raider.PowerWithGear));
        MineWar.Defend(world, claim, MineRivals.Show(world.Player(raider.Id), MineCrewState.FirstTeam), isLost: isWon, time);
        if (isWon)
            field.Hand(mine.Id, Claim(raider, mine, time));
    }

    /// <summary>That a raider beats the team in a mine, by their powers.</summary>
    public static double ChanceAgainst(int team, int raider) => 1 / (1 + Math.Pow((double)team / raider, Steepness));

    public static IEnumerable<Warden> RaidersOf(IReadOnlyList<Warden> wardens, double power) =>
        wardens
            .Where(warden => IsRaider(warden) && Presence.IsActive(warden.Id))
            .OrderBy(warden => Math.Abs(warden.PowerWithGear - power))
            .Take(Candidates);

    /// <summary>The power of a team that finds the mines of a kind worth its while.</summary>
    public static double WorthOf(ConfMineTemplate kind) => Edge * MineRivals.PowerOfGuards(kind);

    /// <summary>What some of them, other ones each week, have dug by now.</summary>
    public static IEnumerable<(long Id, int Ore)> Yield(World world, Season week) =>
        from warden in Population.Of(world)
        where Presence.IsActive(warden.Id) && warden.Might > 0.1 && Fate.Of("digs", warden.Id, week.Number) < 0.5
        let perHour = 80 * warden.Might * (0.5 + Fate.Of("luck", warden.Id, week.Number))
        select (warden.Id, (int)(perHour * (1 + (world.Now - week.Start) / Time.Hour)));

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

    /// <summary>The mines of a kind on the pages that are always there.</summary>
    static int CountOf(ConfMineTemplate kind) => MineFieldState.FirstPages(kind.level) * kind.baseCount;

    /// <summary>Each digs in mines of one kind, by the team with which they began. Those that can be attacked come first.</summary>
    static Dictionary<int, List<Warden>> Hire()
    {
        var free = Population.All.Where(warden => !IsRaider(warden) && Presence.IsActive(warden.Id)).ToList();
        var crews = new Dictionary<int, List<Warden>>();
        foreach (var kind in ConfMineTemplate.array.OrderByDescending(kind => kind.isAttackable).ThenBy(MineRivals.PowerOfGuards))
        {
            // More than work at the same time, so that the last shift of each is over before the next one begins.
            var atWork = CountOf(kind) / Share;
            var hired = kind.isAttackable != 0 ? WithOthersTomorrow(kind, atWork) : atWork + 2;
            var crew = free.OrderBy(warden => Math.Abs(warden.Power - WorthOf(kind))).Take(hired).ToList();
            free.RemoveAll(crew.Contains);
            crews[kind.sn] = crew;
        }
        return crews;
    }

    /// <summary>
    /// So many, and more than twice those at work, that a day moves their turns on as far as it can: who comes at the same hour every day
    /// then meets others. An odd number, or every second day would be the same.
    /// </summary>
    static int WithOthersTomorrow(ConfMineTemplate kind, int atWork)
    {
        var turns = (int)(CountOf(kind) * Time.Day / MineCrewState.Shift / Share);
        return Enumerable
            .Range(atWork, atWork / 4 + 2)
            .Select(half => 2 * half + 1)
            .MaxBy(crew => Math.Min(turns % crew, crew - turns % crew));
    }

    static bool IsRaider(Warden warden) => warden.Id % Raider == 0;
}
