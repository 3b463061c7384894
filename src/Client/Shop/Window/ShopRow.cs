/// <summary>A list's row of several cells side by side.</summary>
public static class ShopRow
{
    /// <summary>Gives each cell below the row an entry, and hides the cells that are left over.</summary>
    public static void Fill<TCell, TEntry>(Component row, IReadOnlyList<TEntry> entries, Action<TCell, TEntry> show)
        where TCell : Component => Fill(row.SceneObject.GetComponentsBelow<TCell>(includeInactive: true), entries, show);

    public static void Fill<TCell, TEntry>(IEnumerable<TCell> cells, IReadOnlyList<TEntry> entries, Action<TCell, TEntry> show)
        where TCell : Component
    {
        foreach (var (index, cell) in cells.Index())
        {
            cell.SceneObject.SetActive(index < entries.Count);
            if (index < entries.Count)
                show(cell, entries[index]);
        }
    }
}
