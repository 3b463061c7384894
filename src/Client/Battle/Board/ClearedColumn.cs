/// <summary>The cleared tiles of one column.</summary>
public abstract class ClearedColumn<TTile>
{
    public List<TTile> arrList = [];

    /// <summary>The smallest row among them; -1 without any.</summary>
    public int minY { get; private set; } = -1;

    /// <summary>The largest row among them; -1 without any.</summary>
    public int maxY { get; private set; } = -1;

    /// <param name="row">The row that counts for it; the tile may stand elsewhere by now.</param>
    public void pushItem(TTile tile, int row)
    {
        arrList.Add(tile);
        minY = minY < 0 ? row : Math.Min(minY, row);
        maxY = Math.Max(maxY, row);
    }
}
