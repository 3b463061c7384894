/// <summary>The pools that are always open.</summary>
public static class PoolKey
{
    public const int Free = 10001;
    public const int Troop = 20001;
    public const int Hero = 30001;
}
