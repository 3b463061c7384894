/// <summary>The cells of the board, and the questions that need nothing else: what lines up, and which swaps make a run.</summary>
public sealed class BoardGrid
{
    public const int Columns = 7;
    public const int Rows = 5;
    public const int Size = Columns * Rows;

    static readonly (int X, int Y)[] Neighbours = [(0, 1), (0, -1), (1, 0), (-1, 0)];

    readonly BoardTile[] tiles = new BoardTile[Size];
    readonly BoardTile[] cells = new BoardTile[Size];

    public BoardGrid()
    {
        for (var i = 0; i < Size; i++)
            tiles[i] = cells[i] = new BoardTile(i) { Column = i / Rows, Row = i % Rows };
    }

    /// <summary>All tiles in the order in which they were made: column by column, from the top. It never changes.</summary>
    public IReadOnlyList<BoardTile> Tiles => tiles;

    /// <summary>The tiles as they stand now: column by column, from the top.</summary>
    public IReadOnlyList<BoardTile> Cells => cells;

    public BoardTile this[int column, int row] => cells[column * Rows + row];

    public BoardTile? At(int column, int row) => column is >= 0 and < Columns && row is >= 0 and < Rows ? this[column, row] : null;

    /// <summary>Takes the tile out of its cell to the end of its column; the tiles below it move up.</summary>
    public void MoveToEnd(BoardTile tile)
    {
        var first = tile.Column * Rows;
        for (var row = tile.Row; row < Rows - 1; row++)
        {
            cells[first + row] = cells[first + row + 1];
            cells[first + row].Row = row;
        }
        cells[first + Rows - 1] = tile;
        tile.Row = Rows - 1;
    }

    /// <summary>
    /// How many tiles would line up if the tile stood in the cell with the type; 1 when that makes no run.
    /// The arms of a crossing count together.
    /// </summary>
    public int RunSize(BoardTile tile, int column, int row, int type)
    {
        var across = Reach(tile, column, row, -1, 0, type) + Reach(tile, column, row, 1, 0, type);
        var down = Reach(tile, column, row, 0, -1, type) + Reach(tile, column, row, 0, 1, type);
        return 1 + (across >= 2 ? across : 0) + (down >= 2 ? down : 0);
    }

    public int RunSize(BoardTile tile) => RunSize(tile, tile.Column, tile.Row, tile.Type);

    /// <summary>Lists the run through the tile's own cell: across, the tile, down.</summary>
    public void ListRun(BoardTile tile, TileSet run)
    {
        run.Clear();
        AddLine(tile, tile, 1, 0, run);
        run.Add(tile);
        AddLine(tile, tile, 0, 1, run);
    }

    /// <summary>Lists the run that the tile's colour would make in the target's cell: down, the target, across.</summary>
    public void ListRunAt(BoardTile tile, BoardTile target, TileSet run)
    {
        run.Clear();
        AddLine(tile, target, 0, 1, run);
        run.Add(target);
        AddLine(tile, target, 1, 0, run);
    }

    /// <summary>The first neighbour in whose cell the tile would make a run.</summary>
    public BoardTile? PartnerOf(BoardTile tile)
    {
        foreach (var (x, y) in Neighbours)
        {
            if (At(tile.Column + x, tile.Row + y) is { } neighbour && RunSize(tile, neighbour.Column, neighbour.Row, tile.Type) > 2)
                return neighbour;
        }
        return null;
    }

    public bool HasMove()
    {
        foreach (var tile in cells)
        {
            if (PartnerOf(tile) != null)
                return true;
        }
        return false;
    }

    // A tile that moves leaves its cell, so a line never reaches across its present column or row.
    int Reach(BoardTile tile, int column, int row, int stepX, int stepY, int type)
    {
        var count = 0;
        while (true)
        {
            column += stepX;
            row += stepY;
            if (
                (uint)column >= Columns
                || (uint)row >= Rows
                || (stepX != 0 ? column == tile.Column : row == tile.Row)
                || cells[column * Rows + row].Type != type
            )
                return count;
            count++;
        }
    }

    void AddLine(BoardTile tile, BoardTile at, int stepX, int stepY, TileSet run)
    {
        var before = Reach(tile, at.Column, at.Row, -stepX, -stepY, tile.Type);
        var after = Reach(tile, at.Column, at.Row, stepX, stepY, tile.Type);
        if (before + after < 2)
            return;
        for (var i = 1; i <= before; i++)
            run.Add(this[at.Column - i * stepX, at.Row - i * stepY]);
        for (var i = 1; i <= after; i++)
            run.Add(this[at.Column + i * stepX, at.Row + i * stepY]);
    }
}
