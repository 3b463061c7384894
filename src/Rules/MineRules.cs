public static class MineRules
{
    /// <summary>The special time in which nobody may attack a mine.</summary>
    public const int Truce = 201;

    /// <summary>The state of a team that digs.</summary>
    public const int Working = 1;

    const double Minute = 60_000;

    /// <summary>The ore that is dug in so many milliseconds, with what is begun of the next piece.</summary>
    public static double Dug(double perMinute, double time) => perMinute * Math.Max(time, 0) / Minute;

    /// <summary>The ore in the cart at a moment.</summary>
    public static double InCart(DMineCarInfo cart, int capacity, long now) =>
        Math.Min(cart.storeNum + Dug(cart.speed, now - cart.storeNumTime), capacity);
}
