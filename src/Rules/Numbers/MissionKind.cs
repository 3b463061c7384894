/// <summary>The lists that missions stand in.</summary>
public static class MissionKind
{
    /// <summary>They follow the campaign.</summary>
    public const int Main = 1;
    public const int Side = 2;
}
