/// <summary>A list's row of several cells side by side.</summary>
public static class ShopRow
{
    /// <summary>Gives each cell an entry, and hides the cells that are left over.</summary>
    public static void Fill<TCell, TEntry>(Component row, IReadOnlyList<TEntry> entries, Action<TCell, TEntry> show)
        where TCell : Component
    {
        var index = 0;
        foreach (var cell in row.SceneObject.GetComponentsBelow<TCell>(includeInactive: true))
        {
            cell.SceneObject.SetActive(index < entries.Count);
            if (index < entries.Count)
                show(cell, entries[index]);
            index++;
        }
    }
}
