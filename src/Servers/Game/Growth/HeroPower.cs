namespace Kettlehelm.Servers.Game;

static class HeroPower
{
    /// <summary>The troops before it are those that everybody has, and add nothing.</summary>
    const int FirstOwnTroop = 6;

    /// <summary>Of the heroes alone, by which opponents are matched.</summary>
    public static int Of(List<DMatchHero> team) => team.Sum(member => Of(member.hero));

    /// <summary>With troops and artifacts, as the game's windows add it up.</summary>
    public static int WithGear(List<DMatchHero> team) =>
        Of(team)
        + team.Sum(member =>
            OfTroop(member.troopSn, member.troopLevel) + OfArtifact(member.equipmentSn, member.equipmentLevel, member.equipmentRank)
        );

    /// <summary>The power of the best team that the player could field.</summary>
    public static int Of(Player player) => player.Warden?.Power ?? OfBest(player.Get<HeroState>().Records.Select(Of));

    /// <summary>The same with his best troops and artifacts.</summary>
    public static int WithGear(Player player) =>
        Of(player)
        + OfBest(player.Get<TroopState>().Records.Select(troop => OfTroop(troop.confId, troop.level)))
        + OfBest(player.Get<ArtifactState>().Records.Select(artifact => OfArtifact(artifact.confId, artifact.level, artifact.rank)));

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

    static int OfBest(IEnumerable<int> powers) => powers.OrderDescending().Take(WardenTeams.Places).Sum();

    static int OfTroop(int sn, int level) => sn >= FirstOwnTroop && ConfTroops.Get(sn) is { } kind ? level + 10 * kind.star : 0;

    static int OfArtifact(int sn, int level, int rank) =>
        ConfArtifacts.Get(sn) is { } kind ? kind.power + (int)(kind.powerUpLv * (level - 1)) + (int)(kind.powerUpEvolve * rank) : 0;
}
