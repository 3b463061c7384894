/// <summary>What a boost raises while it runs.</summary>
public static class BoostType
{
    public const int Resources = 1;
}
