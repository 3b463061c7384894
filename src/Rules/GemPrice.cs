/// <summary>What the player pays in gems when something is missing: food, iron, time or points.</summary>
public static class GemPrice
{
    const int RevivalPrices = 5;

    /// <param name="resource">A <see cref="GameResourceID"/>. All but gems and iron have the price of food.</param>
    public static int Of(int resource, long amount) =>
        resource switch
        {
            GameResourceID.GEM => (int)Math.Max(0, amount),
            GameResourceID.IRON => Of(amount, ConfIronPrice.array.ConvertAll(static row => (row.resource, row.diamond))),
            _ => Of(amount, ConfFoodPrice.array.ConvertAll(static row => (row.resource, row.diamond))),
        };

    /// <param name="points">Amounts and their prices, ascending; prices between two of them lie on a line.</param>
    /// <returns>-1 when they aren't ascending.</returns>
    public static int Of(long amount, List<(int Amount, int Gems)> points)
    {
        if (amount <= 0 || points.Count == 0)
            return 0;
        if (amount <= points[0].Amount)
            return points[0].Gems;
        var (most, mostGems) = points[^1];
        if (amount > most)
            return (int)(amount / most) * mostGems + Of(amount % most, points);
        var next = points.FindIndex(1, point => amount <= point.Amount);
        var ((low, lowGems), (high, highGems)) = (points[next - 1], points[next]);
        return low <= amount ? (int)Math.Ceiling((double)(amount - low) * (highGems - lowGems) / (high - low) + lowGems) : -1;
    }

    /// <summary>To end at once what would take so long.</summary>
    /// <param name="whole">The price of the whole time.</param>
    public static int OfTime(int whole, int secondsLeft, int seconds) =>
        secondsLeft < 1 || seconds < 1 ? 0 : (int)MathF.Ceiling(secondsLeft / (float)seconds * whole);

    /// <summary>To end a builder's job at once, which is never free.</summary>
    /// <inheritdoc cref="OfTime" path="/param"/>
    public static int OfJob(int whole, int secondsLeft, int seconds) => Math.Max(1, OfTime(whole, secondsLeft, seconds));

    /// <summary>To go on in a lost battle; each time costs more. Null when there is no price.</summary>
    public static int? OfRevival(int revivals)
    {
        int[] prices = [.. ConfConstants.Ints("BATTLE_RELIVE_COST").Take(RevivalPrices)];
        return prices.Length > 0 ? prices[Math.Min(revivals, prices.Length - 1)] : null;
    }

    /// <summary>For the points to a pass's next level.</summary>
    public static int OfPoints(float each, int missing) => (int)MathF.Ceiling(each * missing);
}
