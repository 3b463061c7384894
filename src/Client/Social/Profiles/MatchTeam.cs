/// <summary>Another player's team, as the server lists it. A hero at no valid position doesn't count.</summary>
public static class MatchTeam
{
    public static List<DMatchHero> Placed(List<DMatchHero> team) =>
        team.FindAll(static entry => entry.position is >= 1 and <= TeamData.Positions);

    public static int Power(List<DMatchHero> team) => CommonUtil.GetTeamPowerByHeros(Placed(team));

    /// <summary>The heroes by position, with null for an empty slot.</summary>
    public static List<HeroData?> Slots(List<DMatchHero> team)
    {
        var slots = new HeroData?[TeamData.Positions];
        foreach (var entry in Placed(team))
        {
            var hero = slots[entry.position - 1] = new();
            hero.InitData(entry.hero, entry.troopSn, entry.troopLevel, entry.equipmentSn, entry.equipmentLevel, entry.equipmentRank);
        }
        return [.. slots];
    }
}
