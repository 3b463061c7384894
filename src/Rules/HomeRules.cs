public static class HomeRules
{
    /// <summary>The value of an offer that fills a store up; any other fills half of what is missing.</summary>
    const int Whole = 100;

    /// <summary>How much of a resource a player can keep.</summary>
    /// <param name="constant">Names the room that everybody has.</param>
    /// <param name="stores">The buildings for it.</param>
    public static long Capacity(string constant, IEnumerable<ConfBuilding> stores) =>
        ConfConstants.Long(constant) + stores.Sum(static row => (long)row.maxStoredResource1);

    /// <summary>How much of what is missing in a store an offer of the shop brings.</summary>
    public static long Refill(ConfShop offer, long missing) => Math.Max(0, missing) / (offer.value == Whole ? 1 : 2);

    /// <summary>What won outposts multiply the watchtower's work with.</summary>
    public static float TowerFactor(int outposts) => TowerBonus(outposts) * 0.01f + 1;

    /// <summary>What they add to it, in per cent.</summary>
    public static int TowerBonus(int outposts) => ConfOutpostsAdd.Get(outposts)?.star1MaxLevel ?? 0;
}
