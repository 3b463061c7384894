/// <summary>Every kind of battle.</summary>
public static class BattleKinds
{
    static readonly Dictionary<int, BattleKind> byType = new BattleKind[]
    {
        new CampaignBattle(),
        new ArenaBattle(),
        new TitanBattle(),
        new EventLevelBattle(),
        new RaceBattle(),
        new WarBattle(),
        new MineBattle(),
        new TowerBattle(),
        new BeginnerBattle(),
    }.ToDictionary(static kind => kind.Type);

    /// <summary>Each kind's <see cref="BattleType"/>.</summary>
    public static int[] Types => [.. byType.Keys];

    /// <summary>Null for a <see cref="BattleType"/> that the game doesn't know.</summary>
    public static BattleKind? Of(int battleType) => byType.GetValueOrDefault(battleType);
}
