/// <summary>What is in the mine cart at a moment, counted as the server counts it.</summary>
/// <param name="Wait">The milliseconds until it may be emptied again; 0 or less when it may.</param>
public readonly record struct MineCartLoad(double Stored, int Capacity, long Wait)
{
    const double MillisecondsPerMinute = 60_000;

    /// <summary>The server gives out whole ore only.</summary>
    public bool CanCollect => Stored >= 1 && Wait <= 0;

    public static MineCartLoad Of(DMineCarInfo cart, int capacity, long now)
    {
        var stored = cart.storeNum + cart.speed * Math.Max(now - cart.storeNumTime, 0) / MillisecondsPerMinute;
        return new(Math.Min(stored, capacity), capacity, cart.nextCollectTime - now);
    }
}
