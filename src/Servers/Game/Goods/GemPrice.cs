namespace Kettlehelm.Servers.Game;

/// <summary>What missing food and iron cost in gems. The game shows the same price before the player agrees.</summary>
static class GemPrice
{
    public static int Of(Resource resource, long amount) =>
        resource switch
        {
            Resource.Gems => (int)Math.Max(0, amount),
            Resource.Iron => Of(amount, ConfIronPrice.array.ConvertAll(row => ((long)row.resource, row.diamond))),
            _ => Of(amount, ConfFoodPrice.array.ConvertAll(row => ((long)row.resource, row.diamond))),
        };

    /// <param name="points">Amounts and their prices, ascending; prices between two of them lie on a line.</param>
    public static int Of(long amount, List<(long Amount, int Gems)> points)
    {
        if (amount <= 0 || points.Count == 0)
            return 0;
        var (most, mostGems) = points[^1];
        if (amount > most)
            return (int)(amount / most) * mostGems + Of(amount % most, points);
        var next = points.FindIndex(point => amount <= point.Amount);
        if (next == 0)
            return points[0].Gems;
        var ((low, lowGems), (high, highGems)) = (points[next - 1], points[next]);
        return (int)Math.Ceiling((double)(amount - low) * (highGems - lowGems) / (high - low) + lowGems);
    }
}
