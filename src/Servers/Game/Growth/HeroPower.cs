namespace Kettlehelm.Servers.Game;

static class HeroPower
{
    /// <summary>The troops before it are those that everybody has, and add nothing.</summary>
    const int FirstOwnTroop = 6;

    /// <summary>Of the heroes alone, by which opponents are matched.</summary>
    public static int Of(List<DMatchHero> team) => team.Sum(member => Of(member.hero));

    /// <summary>With troops and artifacts, as the game's windows add it up.</summary>
    public static int WithGear(List<DMatchHero> team) => Of(team) + team.Sum(member => OfTroop(member) + OfArtifact(member));

    /// <summary>The power of the best team that the player could field.</summary>
    public static int Of(Player player) =>
        player.Warden?.Power ?? player.Get<HeroBag>().Records.Select(Of).OrderDescending().Take(WardenTeams.Places).Sum();

    /// <summary>How strong a hero is by himself.</summary>
    public static int Of(DHero hero)
    {
        if (ConfHero.Get(hero.confId) is not { } kind)
            return 0;
        var ranks = hero.rank - Math.Max(1, kind.title);
        var levels = hero.level - 1 + kind.titleLv.Take(ranks).Sum();
        var talents = hero.talents.Sum(cell => ConfTalent.Get(ConfTalentGrid.Get(cell)?.relatedTalentId ?? 0)?.power ?? 0);
        var rate = ConfTalentClassRelation.Get(kind.heroClass * 100 + kind.star) is { powerRate: > 0 } relation ? relation.powerRate : 1;
        return (int)(
            rate * talents + kind.power + levels * kind.powerUpLv + ranks * kind.powerUpgrade + (hero.skillLevel - 1) * kind.powerUpSkill
        );
    }

    static int OfTroop(DMatchHero member) =>
        member.troopSn >= FirstOwnTroop && ConfTroops.Get(member.troopSn) is { } kind ? member.troopLevel + 10 * kind.star : 0;

    static int OfArtifact(DMatchHero member) =>
        ConfArtifacts.Get(member.equipmentSn) is { } kind
            ? kind.power + (int)(kind.powerUpLv * (member.equipmentLevel - 1)) + (int)(kind.powerUpEvolve * member.equipmentRank)
            : 0;
}
