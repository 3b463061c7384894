/// <summary>The keys of the resources in their table.</summary>
public static class GameResourceID
{
    public const int GEM = 1;
    public const int FOOD = 2;
    public const int IRON = 3;
    public const int HUMAN = 4;
    public const int ORE = 6;
    public const int EXP = 101;
    public const int CHEST = 201;

    /// <summary>Those that a player has in numbers: only these can be given and paid.</summary>
    public static readonly int[] Owned = [GEM, FOOD, IRON, HUMAN, ORE];
}
