public static partial class CommonUtil
{
    /// <summary>The power of another player's team.</summary>
    public static int GetTeamPowerByHeros(List<DMatchHero>? matchHeroes)
    {
        var power = 0;
        foreach (var entry in matchHeroes ?? [])
        {
            var hero = new HeroData();
            hero.InitData(entry.hero, entry.troopSn, entry.troopLevel, entry.equipmentSn, entry.equipmentLevel, entry.equipmentRank);
            power += hero.FightNum + hero.carryArtifact!.Power;
            // The basic troops of the five relations count for nothing.
            if (entry.troopSn > 5)
                power += hero.carryTroop!.TeamPower;
        }
        return power;
    }
}
