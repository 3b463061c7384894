namespace Kettlehelm.Servers.Game;

static class HeroPower
{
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

    /// <summary>The same with the player's best troops and artifacts.</summary>
    public static int WithGear(Player player) =>
        Of(player)
        + OfBest(player.Get<TroopState>().Records.Select(troop => OfTroop(troop.confId, troop.level)))
        + OfBest(player.Get<ArtifactState>().Records.Select(artifact => OfArtifact(artifact.confId, artifact.level, artifact.rank)));

    /// <summary>How strong a hero is by himself.</summary>
    public static int Of(DHero hero)
    {
        if (ConfHero.Get(hero.confId) is not { } kind)
            return 0;
        var level = HeroRules.TotalLevel(kind, hero.rank, hero.level);
        return HeroRules.Power(kind, hero.rank, level, hero.skillLevel, TalentRules.Power(hero.talents));
    }

    static int OfBest(IEnumerable<int> powers) => powers.OrderDescending().Take(WardenTeams.Places).Sum();

    static int OfTroop(int sn, int level) =>
        sn > TroopRules.LastBasic && ConfTroops.Get(sn) is { } kind ? TroopRules.Power(kind, level) : 0;

    static int OfArtifact(int sn, int level, int rank) => ConfArtifacts.Get(sn) is { } kind ? ArtifactRules.Power(kind, level, rank) : 0;
}
