namespace Orvex.UI;

/// <summary>The end at which a list begins.</summary>
public enum TopOrDown
{
    Top,
    Down,
}

/// <summary>
/// A grid of item views for a list of data. It makes views for what can be seen and one row more, and binds those that leave the view to
/// the entries that come into it. Keeps which entries are chosen. Stands beside a <see cref="CustomScrollRect"/>.
/// </summary>
public class ScrollList : Component
{
    /// <summary>Size of a cell.</summary>
    public Vector2 ItemSize = new(100, 50);
    public bool Horizontal;

    /// <summary>Copied for each item view that brings no object of its own.</summary>
    public Transform? ItemRenderer;

    /// <summary>Cells across the way the list scrolls.</summary>
    public int Columns = 1;
    public bool AllowMultipleSelect;
    public int MultipleSelectMaxNum = 100;

    /// <summary>Stops at whole pages.</summary>
    public bool Pagable;
    public TopOrDown MyTopOrDown;

    /// <summary>Called after each change of what is chosen.</summary>
    public Action<ScrollList>? OnSelectChange;

    [Stored]
    bool mScrollAble = true;
    readonly List<object?> data = [];
    readonly List<int> selected = [];

    /// <summary>The live views, by their entries' order.</summary>
    readonly List<ScrollListItem> items = [];
    Vector3 lastPosition;
    bool hasData;

    public UIEvent<ScrollList, ScrollListItem> OnItemClick { get; } = new();

    public CustomScrollRect ScrollRect { get; private set; } = null!;

    /// <summary>
    /// A new list takes the place of the old one with its views and choices; <see cref="Initialize{TItem}"/> then shows it.
    /// </summary>
    public IReadOnlyList<object?> DataProvider
    {
        get => data;
        set
        {
            if (hasData)
                Clear();
            data.AddRange(value);
            hasData = true;
        }
    }

    /// <summary>The chosen entries in the order in which they were chosen.</summary>
    public IReadOnlyList<int> SelectedIndices => selected;

    public IEnumerable<object?> SelectedItems => selected.Select(i => data[i]);

    /// <summary>The entry that was chosen first, or -1.</summary>
    public int SelectedIndex
    {
        get => selected.Count > 0 ? selected[0] : -1;
        set => ChangeSelect(value, true);
    }

    public bool scrollAble
    {
        get => mScrollAble;
        set => ScrollRect.Enabled = mScrollAble = value;
    }

    public int CurrentPage
    {
        get => ScrollRect.CurrentPage;
        set => ScrollRect.CurrentPage = value;
    }

    public int CurrentPageFixed
    {
        set => ScrollRect.CurrentPageFixed = value;
    }

    public UIEvent<CustomScrollRect, bool> onPageChange => ScrollRect.onPageChange;

    internal bool MaySelectMore => selected.Count < MultipleSelectMaxNum;

    Transform Content => ScrollRect.Content!;

    int Rows => (data.Count + Columns - 1) / Columns;

    /// <summary>The way from the start of the list.</summary>
    Vector2 Direction => (Horizontal ? Vector2.UnitX : -Vector2.UnitY) * (MyTopOrDown == TopOrDown.Top ? 1 : -1);

    public void PageUp() => ScrollRect.PageUp();

    public void PageDown() => ScrollRect.PageDown();

    /// <summary>Shows a copy of the list in views of the given class.</summary>
    public void SetDataProvider<TData, TItem>(IEnumerable<TData> list)
        where TItem : ScrollListItem, new()
    {
        DataProvider = [.. list.Cast<object?>()];
        Initialize<TItem>();
    }

    public void Initialize<TItem>()
        where TItem : ScrollListItem, new()
    {
        if (hasData)
            Invalidate<TItem>();
    }

    /// <summary>Sizes the content and makes the views.</summary>
    public void Invalidate<TItem>()
        where TItem : ScrollListItem, new()
    {
        var view = Transform.Size;
        var cells = Horizontal ? new Vector2(Rows, Columns) : new Vector2(Columns, Rows);
        var size = Vector2.Max(cells * ItemSize, view);
        if (Pagable)
            size = new(MathF.Ceiling(size.X / view.X) * view.X, MathF.Ceiling(size.Y / view.Y) * view.Y);
        Content.Size = size;
        Content.LocalPosition = lastPosition = new((size - view) / 2 * Direction, 0);
        ScrollRect.OnContentUpdate();
        var length = Horizontal ? view.X / ItemSize.X : view.Y / ItemSize.Y;
        var count = Math.Min(((int)MathF.Ceiling(length) + 1) * Columns, data.Count);
        for (var i = 0; i < count; i++)
        {
            var item = new TItem { Owner = this };
            if (item.ViewRoot == null && ItemRenderer != null)
                item.ViewRoot = ItemRenderer.SceneObject.Copy();
            item.Show(Content);
            items.Add(item);
            Bind(item, MyTopOrDown == TopOrDown.Top ? i : data.Count - count + i);
        }
    }

    public void UpdateItem(int index, object? entry)
    {
        data[index] = entry;
        if (get(index) is { } item)
            item.Data = entry;
    }

    /// <summary>Takes over the entries that have a live view.</summary>
    public void UpdateItems(IReadOnlyList<object?> list)
    {
        foreach (var item in items)
            item.Data = data[item.index] = list[item.index];
    }

    /// <summary>The live view of an entry, if it has one.</summary>
    public ScrollListItem? get(int index) => items.Find(i => i.index == index);

    public bool IsItemSelect(int index) => selected.Contains(index);

    public void ChangeSelect(int index, bool isSelect)
    {
        if (!isSelect)
            selected.Remove(index);
        else if (!AllowMultipleSelect)
            SelectOnly(index);
        else if (!selected.Contains(index))
            selected.Add(index);
        if (get(index) is { } item && item.IsSelected != isSelect)
            item.IsSelected = isSelect;
        OnSelectChange?.Invoke(this);
    }

    /// <summary>Puts a view where an entry belongs.</summary>
    public void SetItemPosition(ScrollListItem item, int index)
    {
        var (along, across) = Math.DivRem(index, Columns);
        var cell = Horizontal ? new Vector2(along, across) : new Vector2(across, along);
        var size = Content.Size;
        var place = (cell + new Vector2(0.5f)) * ItemSize;
        item.LocalPostion = new(place.X - size.X / 2, size.Y / 2 - place.Y, 0);
    }

    protected override void OnCreate()
    {
        ScrollRect = GetComponent<CustomScrollRect>()
            ?? throw new InvalidOperationException($"'{Name}' has a list but no {nameof(CustomScrollRect)}.");
        ScrollRect.Horizontal = Horizontal;
        ScrollRect.Vertical = !Horizontal;
        ScrollRect.Enabled = mScrollAble;
        ScrollRect.Pagable = Pagable;
        ScrollRect.Inertia &= !Pagable;
        if (ScrollRect.Content == null)
            ScrollRect.Content = new SceneObject("Content", Transform).Transform;
        Content.Size = Transform.Size;
    }

    protected override void OnLateUpdate()
    {
        if (items.Count == 0 || Content.LocalPosition == lastPosition)
            return;
        lastPosition = Content.LocalPosition;
        Recycle();
    }

    void SelectOnly(int index)
    {
        if (selected.Count > 0 && selected[0] != index && get(selected[0]) is { } before)
            before.IsSelected = false;
        selected.Clear();
        selected.Add(index);
    }

    void Clear()
    {
        data.Clear();
        items.Clear();
        selected.Clear();
        ScrollRect.ResetPage();
        EngineUtil.ClearChildren(Content);
    }

    /// <summary>Binds the views that left the sight to the entries that came into it.</summary>
    void Recycle()
    {
        var hidden = Horizontal
            ? (Content.Size.X - Transform.Size.X) / 2 - lastPosition.X
            : (Content.Size.Y - Transform.Size.Y) / 2 + lastPosition.Y;
        var row = (int)MathF.Floor(hidden / (Horizontal ? ItemSize.X : ItemSize.Y));
        var first = Math.Clamp(row * Columns, 0, data.Count - items.Count);
        var way = first - items[0].index;
        // After a jump none of them is wanted, and each takes the next entry from the first one on.
        for (; way > 0 && way < items.Count; way--)
            MoveView(0, items.Count - 1, items[^1].index + 1);
        for (; way < 0 && -way < items.Count; way++)
            MoveView(items.Count - 1, 0, items[0].index - 1);
        if (way != 0)
            for (var i = 0; i < items.Count; i++)
                Bind(items[i], first + i);
    }

    void MoveView(int from, int to, int index)
    {
        var item = items[from];
        items.RemoveAt(from);
        items.Insert(to, item);
        Bind(item, index);
    }

    void Bind(ScrollListItem item, int index)
    {
        item.index = index;
        item.IsSelected = IsItemSelect(index);
        item.Data = data[index];
        SetItemPosition(item, index);
    }
}
