/// <summary>What is in the mine cart at a moment.</summary>
/// <param name="Wait">The milliseconds until it may be emptied again; 0 or less when it may.</param>
public readonly record struct MineCartLoad(double Stored, int Capacity, long Wait)
{
    /// <summary>The server gives out whole ore only.</summary>
    public bool CanCollect => Stored >= 1 && Wait <= 0;

    public static MineCartLoad Of(DMineCarInfo cart, int capacity, long now) =>
        new(MineRules.InCart(cart, capacity, now), capacity, cart.nextCollectTime - now);
}
