public static class HomeRules
{
    /// <summary>Seconds after a harvest in which its building asks for nothing, and more clicks count for no other one.</summary>
    public const int HarvestPause = 20;

    /// <summary>The value of an offer that fills a store up; any other fills half of what is missing.</summary>
    const int Whole = 100;

    const int SecondsPerHour = 3600;

    /// <summary>What buildings of a kind gather by themselves: the watchtower food and iron, most nothing.</summary>
    public static eHarvestType YieldOf(eBuildingType kind) =>
        kind switch
        {
            eBuildingType.Farm or eBuildingType.AdvancedFarm => eHarvestType.Food,
            eBuildingType.Mine or eBuildingType.AdvancedMine => eHarvestType.Iron,
            eBuildingType.AdvancedHouse => eHarvestType.People,
            eBuildingType.Watchtower => eHarvestType.All,
            _ => eHarvestType.None,
        };

    /// <summary>The resource that a harvest of one kind of thing brings.</summary>
    public static int ResourceOf(eHarvestType harvest) =>
        harvest switch
        {
            eHarvestType.Food => GameResourceID.FOOD,
            eHarvestType.Iron => GameResourceID.IRON,
            eHarvestType.People => GameResourceID.HUMAN,
            _ => throw new ArgumentOutOfRangeException(nameof(harvest), harvest, "No building yields it."),
        };

    public static bool Gathers(eBuildingType kind) => YieldOf(kind) != eHarvestType.None;

    /// <summary>Whether a building can change its place with another.</summary>
    public static bool MayMove(eBuildingType kind) =>
        kind is not (eBuildingType.Stronghold or eBuildingType.Watchtower or eBuildingType.College);

    /// <summary>What a building gathers in an hour, and the room for it. Where recruits live, the first columns say how many.</summary>
    public static (int PerHour, int Room) Output(ConfBuilding row) =>
        row.buildingClass == (int)eBuildingType.AdvancedHouse
            ? (row.resource2PerHour, row.maxStoredResource2)
            : (row.resource1PerHour, row.maxStoredResource1);

    /// <summary>What is gathered in a time, with what is begun of the next unit.</summary>
    public static double Gathered(int perHour, double seconds) => perHour * seconds / SecondsPerHour;

    /// <summary>In seconds. Infinite for what gathers nothing.</summary>
    public static float TimeToGather(int amount, int perHour) => amount / (perHour / (float)SecondsPerHour);

    /// <summary>
    /// What an item brings that holds some hours' work of the player's best farm or mine. A plain one counts only without an advanced one.
    /// </summary>
    public static long WorkIn(ConfItem item, IEnumerable<ConfBuilding> home)
    {
        var (advanced, plain) =
            item.useType == ItemEffect.FoodBoost
                ? (eBuildingType.AdvancedFarm, eBuildingType.Farm)
                : (eBuildingType.AdvancedMine, eBuildingType.Mine);
        var best = BestOf(advanced) ?? BestOf(plain);
        return (long)(best?.resource1PerHour ?? 0) * (item.addNum / SecondsPerHour);

        ConfBuilding? BestOf(eBuildingType kind) =>
            home.Where(row => row.buildingClass == (int)kind).MaxBy(static row => row.resource1PerHour);
    }

    /// <summary>The resource that buildings of a kind make room for; 0 for most.</summary>
    public static int KeptIn(eBuildingType kind) =>
        kind switch
        {
            eBuildingType.FoodStorage or eBuildingType.AdvancedFoodStorage => GameResourceID.FOOD,
            eBuildingType.IronStorage or eBuildingType.AdvancedIronStorage => GameResourceID.IRON,
            eBuildingType.House or eBuildingType.AdvancedHouse => GameResourceID.HUMAN,
            _ => 0,
        };

    /// <summary>How much of a resource a player with these buildings can keep. There is room for any amount of gems and ore.</summary>
    public static long Capacity(int resource, IEnumerable<ConfBuilding> home)
    {
        var everybodys = resource switch
        {
            GameResourceID.FOOD => ConfConstants.Long("INIT_FOOD_LIMIT"),
            GameResourceID.IRON => ConfConstants.Long("INIT_IRON_LIMIT"),
            GameResourceID.HUMAN => ConfConstants.Long("INIT_PEOPLE_LIMIT"),
            _ => int.MaxValue,
        };
        return everybodys + home.Sum(row => KeptIn((eBuildingType)row.buildingClass) == resource ? (long)row.maxStoredResource1 : 0);
    }

    /// <summary>How much of what is missing in a store an offer of the shop brings.</summary>
    public static long Refill(ConfShop offer, long missing) => Math.Max(0, missing) / (offer.value == Whole ? 1 : 2);

    /// <summary>What the watchtower gathers in an hour, of what its row says.</summary>
    public static int TowerOutput(int perHour, int outposts) => (int)(perHour * TowerFactor(outposts));

    /// <summary>What won outposts multiply the watchtower's work with.</summary>
    public static float TowerFactor(int outposts) => TowerBonus(outposts) * 0.01f + 1;

    /// <summary>What they add to it, in per cent.</summary>
    public static int TowerBonus(int outposts) => ConfOutpostsAdd.Get(outposts)?.star1MaxLevel ?? 0;
}
