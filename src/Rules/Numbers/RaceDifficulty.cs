/// <summary>The three difficulties of the race, each with its own team, levels and ranking.</summary>
public static partial class RaceDifficulty
{
    public const int Rare = 1;
    public const int Epic = 2;
    public const int Legendary = 3;
}
