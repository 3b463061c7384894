/// <summary>Gathers the tiles of the next clear: the runs, and what the special tiles among them hit.</summary>
public sealed class ClearCollector(BoardGrid grid)
{
    readonly TileSet fired = new();
    readonly Stack<TileSet> spares = new();

    public TileSet Tiles { get; } = new();

    /// <summary>The special tiles that explode, one batch after the other.</summary>
    public List<TileSet> Explosions { get; } = new(BoardGrid.Size);

    public void Clear()
    {
        Tiles.Clear();
        fired.Clear();
        foreach (var batch in Explosions)
            spares.Push(batch);
        Explosions.Clear();
    }

    /// <summary>Adds a run; false when all of it was there already.</summary>
    public bool AddRun(TileSet run)
    {
        var isNew = false;
        for (var i = run.Count - 1; i >= 0; i--)
        {
            isNew |= Tiles.Add(run[i]);
            Fire(run[i]);
        }
        return isNew;
    }

    /// <summary>Sets off a special tile with a batch of its own, ahead of those that it sets off in turn.</summary>
    public void Fire(BoardTile tile)
    {
        if (!Hit(tile))
            return;
        var batch = NewBatch();
        batch.Add(tile);
        Explosions.Insert(0, batch);
    }

    /// <summary>Puts the tiles into reading order.</summary>
    public void Sort()
    {
        var unsorted = NewBatch();
        for (var i = 0; i < Tiles.Count; i++)
            unsorted.Add(Tiles[i]);
        Tiles.Clear();
        for (var row = 0; row < BoardGrid.Rows; row++)
        {
            for (var column = 0; column < BoardGrid.Columns; column++)
            {
                if (unsorted.Contains(grid[column, row]))
                    Tiles.Add(grid[column, row]);
            }
        }
        spares.Push(unsorted);
    }

    // Each special fires once. What it hits joins the clear; specials among that make the next batch and fire in turn.
    bool Hit(BoardTile tile)
    {
        var level = tile.FiringLevel;
        if (level < 2 || !fired.Add(tile))
            return false;
        var chained = NewBatch();
        if (level == 2)
        {
            Take(grid.At(tile.Column - 1, tile.Row), chained);
            Take(grid.At(tile.Column + 1, tile.Row), chained);
            Take(grid.At(tile.Column, tile.Row - 1), chained);
            Take(grid.At(tile.Column, tile.Row + 1), chained);
            Take(tile, chained);
        }
        else
        {
            for (var i = 0; i < BoardGrid.Size; i++)
            {
                if (grid.Cells[i].Type == tile.Type)
                    Take(grid.Cells[i], chained);
            }
        }
        if (chained.Count == 0)
        {
            spares.Push(chained);
            return true;
        }
        Explosions.Add(chained);
        for (var i = 0; i < chained.Count; i++)
            Hit(chained[i]);
        return true;
    }

    void Take(BoardTile? tile, TileSet chained)
    {
        if (tile != null && Tiles.Add(tile) && tile.FiringLevel > 1 && !fired.Contains(tile))
            chained.Add(tile);
    }

    TileSet NewBatch()
    {
        if (!spares.TryPop(out var batch))
            return new TileSet();
        batch.Clear();
        return batch;
    }
}
