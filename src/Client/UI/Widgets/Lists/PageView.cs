/// <summary>Turns a horizontal scroll view into pages: a drag ends at most one page away.</summary>
public class PageView : Component, IBeginDrag, IDrag, IEndDrag, IScroll
{
    const float QuickDrag = 0.4f;
    const float QuickFactor = 3;
    const float SlowFactor = 2.3f;

    /// <summary>Speed of the way to the page; 1 takes a second.</summary>
    public float smooting = 1;

    /// <summary>The page that shows or, during a drag, the one it would end at.</summary>
    public Action<int>? OnPageChanged;

    float[] posList = [];
    ScrollRect rect = null!;
    int pageViewCount = 5;
    int currentPageIndex;
    float targethorizontal;
    float startDragHorizontal;
    float returnTime;
    double StartDragTime;
    bool isDrag;
    bool stopMove = true;

    public int GetPageViewCount() => pageViewCount;

    /// <summary>Fewer than two pages change nothing.</summary>
    public void SetPageViewNum(int n)
    {
        if (n < 2)
            return;
        pageViewCount = n;
        posList = [.. Enumerable.Range(0, n).Select(i => i / (n - 1f))];
        currentPageIndex = Math.Min(currentPageIndex, n - 1);
    }

    public void SetPageIndex(int index)
    {
        if (currentPageIndex == index)
            return;
        currentPageIndex = index;
        OnPageChanged?.Invoke(index);
    }

    /// <summary>The first page counts as current; nothing moves.</summary>
    public void SetIndex() => currentPageIndex = 0;

    /// <summary>Shows a page at once, without telling anyone.</summary>
    public void SetIndexByOpen(int index)
    {
        if (posList.Length == 0 || index == currentPageIndex)
            return;
        currentPageIndex = index;
        targethorizontal = rect.HorizontalPosition = posList[index];
        returnTime = 0;
        stopMove = false;
    }

    /// <summary>Glides to a page.</summary>
    public void TurnTo(int page)
    {
        SetPageIndex(page);
        targethorizontal = posList[page];
        returnTime = 0;
        stopMove = false;
        rect.StopMovement();
    }

    public void OnBeginDrag(PointerEvent e)
    {
        isDrag = true;
        StartDragTime = Clock.UnscaledTime;
        startDragHorizontal = rect.HorizontalPosition;
    }

    public void OnDrag(PointerEvent e) { }

    public void OnEndDrag(PointerEvent e)
    {
        isDrag = false;
        if (posList.Length == 0)
            return;
        var position = rect.HorizontalPosition;
        var isQuick = Clock.UnscaledTime - StartDragTime < QuickDrag;
        TurnTo(PageToward(position + (position - startDragHorizontal) * (isQuick ? QuickFactor : SlowFactor)));
    }

    /// <summary>The wheel turns page by page.</summary>
    public void OnScroll(PointerEvent e)
    {
        if (posList.Length > 0 && stopMove)
            TurnTo(Math.Clamp(currentPageIndex + Math.Sign(e.ScrollDelta.X - e.ScrollDelta.Y), 0, posList.Length - 1));
        rect.StopMovement();
    }

    protected override void OnCreate() =>
        rect = GetComponent<ScrollRect>() ?? throw new InvalidOperationException($"'{Name}' has no scroll view to page through.");

    /// <summary>A drag that the closing window has cut off comes to rest on its page.</summary>
    protected override void OnDisable()
    {
        if (!isDrag)
            return;
        isDrag = false;
        rect.HorizontalPosition = posList.ElementAtOrDefault(currentPageIndex);
    }

    protected override void OnUpdate()
    {
        if (isDrag)
        {
            if (posList.Length > 0)
                OnPageChanged?.Invoke(PageToward(rect.HorizontalPosition));
            return;
        }
        if (stopMove)
            return;
        returnTime += Clock.Delta;
        var share = MathF.Min(returnTime * smooting, 1);
        rect.HorizontalPosition += (targethorizontal - rect.HorizontalPosition) * share;
        stopMove = share >= 1;
    }

    /// <summary>The page at a place, or the current one's neighbour on the way there.</summary>
    int PageToward(float position)
    {
        position = Math.Clamp(position, 0, 1);
        var nearest = Array.IndexOf(posList, posList.MinBy(p => MathF.Abs(p - position)));
        return currentPageIndex + Math.Sign(nearest - currentPageIndex);
    }
}
