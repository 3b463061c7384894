namespace Kettlehelm.Servers.Game;

/// <summary>A warden's team, chosen from the tables as they are: a hero of each element, as far grown as suits their might.</summary>
static class WardenTeams
{
    public const int Places = 5;

    /// <summary>The weakest have no more heroes than a new player; from this might on, all places are filled.</summary>
    const double WithFullTeam = 0.012;
    const int FewestHeroes = 3;

    // from which strength on a warden's heroes have them
    const double WithTroops = 0.2;
    const double WithArtifacts = 0.45;

    /// <param name="rules">The limits of a race, if the team is to run in one.</param>
    public static List<DMatchHero> Of(Warden warden, ConfSpecialAttack? rules = null)
    {
        var mostStars = rules?.par1.FirstOrDefault(int.MaxValue) ?? int.MaxValue;
        var mostTroopStars = rules?.par2.FirstOrDefault(int.MaxValue) ?? int.MaxValue;
        var elements = ConfHero
            .array.Where(kind => kind.exp == 0 && kind.star <= mostStars)
            .GroupBy(kind => kind.relation)
            .OrderBy(element => Fate.Of("place", warden.Id, element.Key))
            .Take(Step(FewestHeroes, Places, warden.Might / WithFullTeam));
        var team = new List<DMatchHero>();
        foreach (var element in elements)
        {
            // Heroes grow fastest in a player's first weeks, and no two of them are alike.
            var strength = Math.Min(1, Math.Pow(warden.Might, 0.7) * (0.85 + 0.3 * Fate.Of("strength", warden.Id, element.Key)));
            var kind = Suiting(warden, [.. element], row => row.star, 0.15 + strength)!;
            var shown = new DMatchHero { position = team.Count + 1, hero = Grown(kind, team.Count + 1, strength) };
            AddTroop(shown, warden, kind, strength, mostTroopStars);
            AddArtifact(shown, warden, kind, strength);
            team.Add(shown);
        }
        return team;
    }

    static DHero Grown(ConfHero kind, int id, double strength)
    {
        var hero = new DHero
        {
            id = id,
            confId = kind.sn,
            rank = Math.Max(1, kind.title),
            level = Step(1, kind.titleLv.Sum(), strength),
            skillLevel = Step(1, kind.skillMaxLv, strength),
        };
        foreach (var cap in kind.titleLv.SkipLast(1).TakeWhile(cap => hero.level > cap))
        {
            hero.level -= cap;
            hero.rank++;
        }
        return hero;
    }

    static void AddTroop(DMatchHero shown, Warden warden, ConfHero hero, double strength, int mostStars)
    {
        var kinds = ConfTroops.array.FindAll(kind => kind.relation == hero.relation && kind.maxLevel > 1 && kind.star <= mostStars);
        if (strength < WithTroops || Suiting(warden, kinds, kind => kind.star, strength) is not { } troop)
            return;
        shown.troopSn = troop.sn;
        shown.troopLevel = Step(Math.Max(1, troop.level), troop.maxLevel, strength - WithTroops);
    }

    static void AddArtifact(DMatchHero shown, Warden warden, ConfHero hero, double strength)
    {
        var kinds = ConfArtifacts.array.FindAll(kind => kind.relation == hero.relation && kind.exp == 0);
        var growth = (strength - WithArtifacts) / (1 - WithArtifacts);
        if (growth < 0 || Suiting(warden, kinds, kind => kind.star, growth) is not { } artifact)
            return;
        shown.equipmentSn = artifact.sn;
        shown.equipmentLevel = Step(Math.Max(1, artifact.level), artifact.maxLevel, growth);
        shown.equipmentRank = Step(0, artifact.maxEvolve, growth * growth);
    }

    /// <summary>One of those whose stars come nearest to so much of the way from the fewest to the most.</summary>
    static T? Suiting<T>(Warden warden, List<T> kinds, Func<T, int> stars, double share)
    {
        if (kinds.Count == 0)
            return default;
        var wanted = Step(kinds.Min(stars), kinds.Max(stars), share);
        var nearest = stars(kinds.MinBy(kind => Math.Abs(stars(kind) - wanted))!);
        return Fate.Pick(kinds.FindAll(kind => stars(kind) == nearest), "kind", warden.Id, (long)(share * int.MaxValue));
    }

    static int Step(int least, int most, double share) => least + (int)Math.Round(Math.Max(0, most - least) * Math.Min(1, share));
}
