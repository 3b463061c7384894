public static class TeamSizes
{
    public const int Heroes = 5;
    public const int Items = 4;

    /// <summary>The normal teams that everybody has. Those that are bought follow them.</summary>
    public const int FreeTeams = 5;
}
