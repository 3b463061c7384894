using System.Collections.Concurrent;

namespace Kettlehelm.Servers.Game;

/// <summary>A warden's team, chosen from the tables as they are, and as far grown as suits their might.</summary>
static class WardenTeams
{
    public const int Places = 5;

    /// <summary>The weakest have no more heroes than a new player; from this might on, all places are filled.</summary>
    const double WithFullTeam = 0.012;
    const int FewestHeroes = 3;

    const int MostStars = 5;
    const double ChanceOfDouble = 0.4;

    // from which strength on a warden's heroes have them
    const double WithTroops = 0.2;
    const double WithArtifacts = 0.45;

    /// <summary>The power of each hero on the first day and when fully grown.</summary>
    static readonly ConcurrentDictionary<ConfHero, (int Least, int Most)> Reaches = [];

    /// <param name="rules">The limits of a race, if the team is to run in one.</param>
    public static List<DMatchHero> Of(Warden warden, ConfSpecialAttack? rules = null)
    {
        var mostStars = StarLimit.Of(rules?.par1);
        var mostTroopStars = StarLimit.Of(rules?.par2);
        var heroes = ConfHero.array.FindAll(kind => !kind.IsExpCard && kind.star <= mostStars);
        var reaches = heroes.ConvertAll(ReachOf);
        var (weakest, strongest) = (reaches.Min(reach => reach.Least), reaches.Max(reach => reach.Most));
        var team = new List<DMatchHero>();
        foreach (var element in ElementsOf(warden, heroes).Take(Step(FewestHeroes, Places, warden.Might / WithFullTeam)))
        {
            // Heroes grow fastest in a player's first weeks, and no two of them are alike.
            var luck = 0.85 + 0.3 * Fate.Of("strength", warden.Id, team.Count);
            var strength = Math.Min(1, Math.Pow(warden.Might, 0.7) * luck);
            var power = luck * double.Lerp(weakest, strongest, Math.Pow(warden.Might, 1.25));
            var free = heroes.FindAll(kind => kind.relation == element && !team.Exists(other => other.hero.confId == kind.sn));
            var kind = Favourite(warden, free, strength, power);
            var (least, most) = ReachOf(kind);
            var growth = Math.Max(0, (power - least) / Math.Max(1, most - least));
            var shown = new DMatchHero { position = team.Count + 1, hero = Grown(kind, team.Count + 1, growth) };
            AddTroop(shown, warden, kind, strength, mostTroopStars);
            AddArtifact(shown, warden, kind, strength);
            team.Add(shown);
        }
        return team;
    }

    /// <summary>One of each, but some love an element so much that they take a second hero of it in place of another.</summary>
    static List<int> ElementsOf(Warden warden, List<ConfHero> heroes)
    {
        var elements = heroes.Select(kind => kind.relation).Distinct().OrderBy(element => Fate.Of("place", warden.Id, element)).ToList();
        var hasChoice = elements.Count >= FewestHeroes && heroes.Count(kind => kind.relation == elements[0]) > 1;
        if (hasChoice && Fate.Of("loves an element", warden.Id) < ChanceOfDouble)
            elements[FewestHeroes - 1] = elements[0];
        return elements;
    }

    /// <summary>
    /// Some have luck at the gates, and a hero with more stars than others of their strength; some make do with fewer. A hero stays in
    /// the team until they can't grow any more or their place is due to one with more stars.
    /// </summary>
    static ConfHero Favourite(Warden warden, List<ConfHero> kinds, double strength, double power)
    {
        var able = kinds.FindAll(kind => ReachOf(kind) is var (least, most) && least <= power && power <= most);
        var stars = Step(1, MostStars, 0.15 + strength) + (int)(3 * Fate.Of("stars", warden.Id, kinds[0].relation)) - 1;
        return (able.Count > 0 ? able : kinds)
            .OrderBy(kind => Math.Abs(kind.star - stars))
            .ThenBy(kind => Fate.Of("likes", warden.Id, kind.sn))
            .First();
    }

    static (int Least, int Most) ReachOf(ConfHero kind) =>
        Reaches.GetOrAdd(kind, _ => (HeroPower.Of(Grown(kind, 0, 0)), HeroPower.Of(Grown(kind, 0, 1))));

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
        var kinds = ConfArtifacts.array.FindAll(kind => kind.relation == hero.relation && !kind.IsExpCard);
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
        return Fate.Pick(kinds.FindAll(kind => stars(kind) == nearest), "kind", warden.Id, nearest);
    }

    static int Step(int least, int most, double share) => least + (int)Math.Round(Math.Max(0, most - least) * Math.Min(1, share));
}
