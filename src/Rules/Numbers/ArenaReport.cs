/// <summary>What a note on a fight in the arena tells of.</summary>
public static class ArenaReport
{
    public const int Raid = 1;
    public const int Revenge = 2;
}
