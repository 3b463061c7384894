/// <summary>Shows entries in a <see cref="ScrollViewLoop"/>: makes the cells that are needed, fills them and hides the rest.</summary>
public sealed class LoopList<TCell, TEntry>
    where TCell : Component
{
    readonly ScrollViewLoop view;
    readonly int mostCells;
    readonly Action<Transform> addCell;
    readonly Action<TCell, TEntry> fill;

    /// <param name="mostCells">As many as cover the tallest screen, and one row more.</param>
    /// <param name="addCell">Makes a cell under the given parent.</param>
    public LoopList(ScrollViewLoop view, int mostCells, Action<Transform> addCell, Action<TCell, TEntry> fill)
    {
        this.view = view;
        this.mostCells = mostCells;
        this.addCell = addCell;
        this.fill = fill;
        view.OnUpdateItem = Fill;
    }

    public IReadOnlyList<TEntry> Entries { get; private set; } = [];

    /// <param name="keepPlace">The list stays where it is scrolled to.</param>
    public void Show(IReadOnlyList<TEntry> entries, bool keepPlace = false)
    {
        Entries = entries;
        for (var cells = view.Content!.ChildCount; cells < Math.Min(entries.Count, mostCells); cells++)
            addCell(view.Content);
        view.MaxCount = entries.Count;
        if (keepPlace)
            view.RebindInPlace();
        else
            view.InitScrollView(0, force: true, isStartTop: true);
    }

    /// <summary>Scrolls on by so many rows, unless the list is at its start.</summary>
    public void PassRows(int rows)
    {
        if (rows > 0 && !view.IsAtStart)
            view.ChangePosition(rows * view.ItemLength);
    }

    /// <summary>Shows the last row.</summary>
    public void GoToEnd()
    {
        view.InitScrollView(int.MaxValue, force: true, isStartTop: false);
        view.ResetScrollPosition();
        Layout.Rebuild(view.Content!);
        view.ChangePosition(MathF.Max(view.Content!.Size.Y - view.Transform.Size.Y, 0));
    }

    /// <summary>Fills the cells again.</summary>
    public void Refresh() => view.RefreshList();

    void Fill(int index, SceneObject cell)
    {
        cell.SetActive(index < Entries.Count);
        if (index < Entries.Count)
            fill(cell.GetComponent<TCell>()!, Entries[index]);
    }
}
