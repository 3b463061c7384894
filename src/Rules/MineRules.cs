public static class MineRules
{
    const double Minute = 60_000;

    /// <summary>The ore in the cart at a moment, with what is begun of the next piece.</summary>
    public static double InCart(DMineCarInfo cart, int capacity, long now) =>
        Math.Min(cart.storeNum + cart.speed * Math.Max(now - cart.storeNumTime, 0) / Minute, capacity);
}
