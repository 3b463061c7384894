public static class RacePrize
{
    /// <summary>For a band of ranks.</summary>
    public const int ForRank = 1;
    public const int ForAllLevels = 2;
}
