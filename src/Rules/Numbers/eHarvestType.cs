/// <summary>What a building yields.</summary>
public enum eHarvestType : byte
{
    None = 0,
    Food = 2,
    Iron = 3,
    Gem = 4,
    MineToken = 5,
    People = 6,
    Gas = 7,
    All = 100,
}
