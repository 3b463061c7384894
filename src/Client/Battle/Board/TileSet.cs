/// <summary>Tiles in the order in which they were added, each at most once.</summary>
public sealed class TileSet
{
    readonly BoardTile[] tiles = new BoardTile[BoardGrid.Size];
    ulong held;

    public int Count { get; set; }

    public BoardTile this[int i] => tiles[i];

    public bool Contains(BoardTile tile) => (held >> tile.Index & 1) != 0;

    /// <summary>False when it was there already.</summary>
    public bool Add(BoardTile tile)
    {
        if (Contains(tile))
            return false;
        held |= 1UL << tile.Index;
        tiles[Count++] = tile;
        return true;
    }

    public void Clear()
    {
        held = 0;
        Count = 0;
    }
}
