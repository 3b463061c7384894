/// <summary>The kinds of plot.</summary>
public enum eBuildingGrid : byte
{
    Stronghold = 0,
    Resource = 1,
    Storage = 2,
    Watchtower = 3,
    Other = 4,
}
