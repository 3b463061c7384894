/// <summary>What watching a video brings.</summary>
public static class AdvertRules
{
    /// <summary>What the chest holds.</summary>
    public const int ChestDrop = 99;

    /// <summary>Videos a day that open the chest.</summary>
    public static float VideosToBox => ConfConstants.Float("AD_WATCHER_BOX_COUNT", 20);

    /// <summary>What one multiplies the food and iron of a level with that was won for the first time.</summary>
    public static float LootFactor => ConfConstants.Float("LEVEL_FIRST_PASS_AD_BONUS_PARAM", 1);

    public static bool MultipliesLootOf(int level) =>
        level >= ConfConstants.Int("LEVEL_FIRST_PASS_AD_BONUS_START", 10201)
        && level <= ConfConstants.Int("LEVEL_FIRST_PASS_AD_BONUS_END", 99999);

    public static int Multiplied(int loot, float factor) => (int)(loot * factor);

    /// <summary>What one adds to the food that the watchtower holds.</summary>
    public static int TowerFood(int stored) => TowerBonus(stored, ConfConstants.Int("AD_WATCHTOWER_RES_LIMIT_FOOD", 90000));

    public static int TowerIron(int stored) => TowerBonus(stored, ConfConstants.Int("AD_WATCHTOWER_RES_LIMIT_IRON", 45000));

    static int TowerBonus(int stored, int limit) =>
        Math.Min(limit, (int)MathF.Floor(ConfConstants.Float("AD_WATCHTOWER_RES_BONUS", 2) * stored));
}
