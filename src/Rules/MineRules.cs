public static class MineRules
{
    /// <summary>The special time in which nobody may attack a mine.</summary>
    public const int Truce = 201;

    /// <summary>The state of a team that digs.</summary>
    public const int Working = 1;

    const double Minute = 60_000;

    /// <summary>The ore in the cart at a moment, with what is begun of the next piece.</summary>
    public static double InCart(DMineCarInfo cart, int capacity, long now) =>
        Math.Min(cart.storeNum + cart.speed * Math.Max(now - cart.storeNumTime, 0) / Minute, capacity);
}
