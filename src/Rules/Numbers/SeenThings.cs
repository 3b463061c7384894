/// <summary>The news in the bag and among the heroes that a player has looked at.</summary>
public static class SeenThings
{
    public const int Items = 1;
    public const int Heroes = 2;
    public const int Troops = 3;
    public const int Artifacts = 4;
}
