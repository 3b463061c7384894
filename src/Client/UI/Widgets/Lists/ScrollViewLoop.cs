/// <summary>
/// A list of any length with a fixed pool of objects. The window puts the pool under the content, where a layout arranges it in rows of
/// <see cref="GroupSize"/>, says how many entries there are, and calls <see cref="InitScrollView"/>. When a row leaves the view its
/// objects move to the other end and <see cref="OnUpdateItem"/> asks for what they show now; the content jumps back by the row, so that
/// the picture stays the same.
/// </summary>
public class ScrollViewLoop : ScrollRect
{
    /// <summary>Between rows.</summary>
    public float Spacing;

    /// <summary>Size of one object. Left at zero, with no spacing, nothing is recycled.</summary>
    public Vector2 ChildSize;

    /// <summary>Objects side by side.</summary>
    public int GroupSize = 1;

    /// <summary>Number of entries.</summary>
    public int MaxCount = 20;
    public bool LoopState = true;

    /// <summary>Show this entry in that object. The last row may ask for entries beyond the end: hide their objects.</summary>
    public Action<int, SceneObject>? OnUpdateItem;

    readonly LinkedList<SceneObject> pool = [];
    int upIndex;
    int botomIndex;

    /// <summary>The first row in the pool.</summary>
    public int UpIndex => upIndex;

    public bool IsAtStart => upIndex == 0 && Position < ItemLength / 2;

    /// <summary>Of a row with the space after it.</summary>
    public float ItemLength => (Horizontal ? ChildSize.X : ChildSize.Y) + Spacing;

    bool IsLooping => LoopState && ItemLength > 0;

    /// <summary>How far the content is scrolled from its start.</summary>
    float Position => Horizontal ? -Content!.AnchoredPosition.X : Content!.AnchoredPosition.Y;

    int Rows => (MaxCount + GroupSize - 1) / GroupSize;

    /// <summary>Binds the objects under the content to the entries from a row on.</summary>
    /// <param name="index">An entry of the first row; the list begins earlier if it would end too soon.</param>
    /// <param name="force">Off: a row that is in the pool already leaves the list where it is.</param>
    /// <param name="isStartTop">Also goes back to the start of the content, if the list begins at its first row.</param>
    public void InitScrollView(int index, bool force, bool isStartTop)
    {
        var row = index / GroupSize;
        var isReset = true;
        if (!force && row > upIndex && row < botomIndex)
        {
            row = upIndex;
            isReset = false;
        }
        var items = Content!.Children.Select(static c => c.SceneObject).ToArray();
        var isLonger = items.Length < MaxCount;
        upIndex = isLonger ? Math.Min(row, (MaxCount - items.Length - 1) / GroupSize + 1) : 0;
        botomIndex = upIndex + (items.Length - 1) / GroupSize;
        pool.Clear();
        foreach (var item in items)
            pool.AddLast(item);
        RefreshList();
        var hasBar = (Horizontal ? HorizontalScrollbar : VerticalScrollbar) != null;
        if ((isLonger && isReset && hasBar) || (upIndex == 0 && isStartTop))
            MoveBack(Position);
    }

    /// <summary>Binds the objects anew where the list stands, also while it is dragged.</summary>
    public void RebindInPlace()
    {
        var place = Position;
        InitScrollView(upIndex * GroupSize, force: true, isStartTop: false);
        MoveBack(Position - place);
    }

    /// <summary>Asks for every object of the pool again.</summary>
    public void RefreshList()
    {
        var index = upIndex * GroupSize;
        foreach (var item in pool.ToArray())
            OnUpdateItem?.Invoke(index++, item);
    }

    /// <summary>Scrolls on by that much.</summary>
    public void ChangePosition(float way) =>
        SetContentPosition(Content!.AnchoredPosition + (Horizontal ? new Vector2(-way, 0) : new(0, way)));

    public void ResetScrollPosition() => Content!.AnchoredPosition = Vector2.Zero;

    public void ClearData()
    {
        upIndex = 0;
        SetContentPosition(Vector2.Zero);
    }

    // A step of the tutorial points at a row, so nobody may move it.

    public override void OnBeginDrag(PointerEvent e)
    {
        if (!Guidance.Instance.HoldsStill)
            base.OnBeginDrag(e);
    }

    public override void OnDrag(PointerEvent e)
    {
        if (!Guidance.Instance.HoldsStill)
            base.OnDrag(e);
    }

    public override void OnScroll(PointerEvent e)
    {
        if (!Guidance.Instance.HoldsStill)
            base.OnScroll(e);
    }

    protected override void OnStart() => OnValueChanged.Add(_ => Recycle());

    protected override void OnDestroy()
    {
        foreach (var item in pool)
            DestroyNow(item);
        pool.Clear();
    }

    /// <summary>The whole list, of which the content holds a few rows.</summary>
    protected override (float Start, float End) ContentRange(int axis)
    {
        var (start, end) = base.ContentRange(axis);
        if (!IsLooping || axis != (Horizontal ? 0 : 1) || pool.Count >= MaxCount)
            return (start, end);
        var padding = Content!.GetComponent<LayoutGroup>()?.Padding ?? default;
        var length = Rows * ItemLength + (Horizontal ? padding.Left + padding.Right : padding.Top + padding.Bottom);
        var before = upIndex * ItemLength;
        return Horizontal ? (start - before, start - before + length) : (end + before - length, end + before);
    }

    /// <summary>Brings the rows that left the view to the other end.</summary>
    void Recycle()
    {
        if (!IsLooping || pool.Count == 0)
            return;
        var way = (int)MathF.Floor(Position / ItemLength);
        way = Math.Clamp(way, -upIndex, Math.Max(Rows - 1 - botomIndex, 0));
        var kept = botomIndex - upIndex + 1;
        if (Math.Abs(way) < kept)
            for (var row = 0; row < Math.Abs(way); row++)
                if (way > 0)
                    ShowNextRow();
                else
                    ShowRowBefore();
        else
            Jump(way);
        MoveBack(way * ItemLength);
    }

    void ShowNextRow()
    {
        upIndex++;
        botomIndex++;
        for (var i = 0; i < GroupSize; i++)
        {
            var item = pool.First!.Value;
            pool.RemoveFirst();
            pool.AddLast(item);
            item.Transform.SetAsLastSibling();
            Show(botomIndex * GroupSize + i, item);
        }
    }

    void ShowRowBefore()
    {
        upIndex--;
        botomIndex--;
        for (var i = GroupSize - 1; i >= 0; i--)
        {
            var item = pool.Last!.Value;
            pool.RemoveLast();
            pool.AddFirst(item);
            item.Transform.SetAsFirstSibling();
            Show(upIndex * GroupSize + i, item);
        }
    }

    /// <summary>Goes so far that none of the rows stays: each object is asked for once, however far it is.</summary>
    void Jump(int way)
    {
        upIndex += way;
        botomIndex += way;
        var index = upIndex * GroupSize;
        foreach (var item in pool.ToArray())
            Show(index++, item);
    }

    void Show(int index, SceneObject item)
    {
        item.SetActive(true);
        OnUpdateItem?.Invoke(index, item);
    }

    void MoveBack(float way) => ShiftContent(Horizontal ? new(way, 0) : new(0, -way));
}
