/// <summary>A tile of the simulated board, as its player handles it.</summary>
public class ServerMatchItem(BoardTile tile)
{
    public BoardTile Tile { get; } = tile;

    public int OrderX => Tile.Column;

    public int OrderY => Tile.Row;

    /// <summary>1 plain, 2 cross bomb, 3 colour bomb.</summary>
    public int Level => Tile.Level;
}
