namespace Orvex.UI;

/// <summary>A scroll view that can stop at whole pages: after a drag at the one its speed or its place tells.</summary>
public class CustomScrollRect : ScrollRect
{
    const float SCROLL_SPEED_THRESHHOLD = 1500;
    const float TurnSeconds = 0.3f;

    public bool Pagable;

    Vector2 dragStart;
    double startTime;
    int m_CurrentPage;

    /// <summary>The last page, counted from 0.</summary>
    int m_TotalPages = 1;

    /// <summary>Another page was turned to; true when a later one.</summary>
    public UIEvent<CustomScrollRect, bool> onPageChange { get; } = new();

    /// <summary>Counted from 0. Setting it turns to the nearest page there is.</summary>
    public int CurrentPage
    {
        get => m_CurrentPage;
        set => TurnTo(value, TurnSeconds);
    }

    /// <summary>The same without a movement.</summary>
    public int CurrentPageFixed
    {
        set => TurnTo(value, 0);
    }

    public void PageUp()
    {
        if (Pagable)
            CurrentPage++;
    }

    public void PageDown()
    {
        if (Pagable)
            CurrentPage--;
    }

    /// <summary>The content got another size.</summary>
    public void OnContentUpdate() => m_TotalPages = Math.Max((int)MathF.Ceiling(Along(Content!.Size) / Along(Transform.Size)) - 1, 0);

    public override void OnBeginDrag(PointerEvent e)
    {
        base.OnBeginDrag(e);
        if (!IsPageDrag)
            return;
        Tween.StopOf(this);
        dragStart = Content!.AnchoredPosition;
        startTime = Clock.FixedTime;
    }

    public override void OnEndDrag(PointerEvent e)
    {
        base.OnEndDrag(e);
        if (!IsPageDrag)
            return;
        var seconds = (float)(Clock.FixedTime - startTime);
        var way = Content!.AnchoredPosition - dragStart;
        var speed = seconds > 0 ? (Horizontal ? -way.X : way.Y) / seconds : 0;
        if (MathF.Abs(speed) > SCROLL_SPEED_THRESHHOLD)
            CurrentPage += MathF.Sign(speed);
        else if (PageInView() is var page && page != m_CurrentPage)
            CurrentPage = page;
        else
            MoveToPage(TurnSeconds);
    }

    /// <summary>The wheel turns page by page.</summary>
    public override void OnScroll(PointerEvent e)
    {
        if (!Pagable)
            base.OnScroll(e);
        else if (!Tween.IsRunningFor(this))
            CurrentPage += MathF.Sign(e.ScrollDelta.X - e.ScrollDelta.Y);
    }

    protected override void OnStart() => OnContentUpdate();

    /// <summary>The first page again, without a word.</summary>
    internal void ResetPage() => m_CurrentPage = 0;

    bool IsPageDrag => Pagable && IsLive && Content != null;

    void TurnTo(int page, float seconds)
    {
        page = Math.Clamp(page, 0, m_TotalPages);
        if (page == m_CurrentPage)
            return;
        var isLater = page > m_CurrentPage;
        m_CurrentPage = page;
        MoveToPage(seconds);
        onPageChange.Invoke(this, isLater);
    }

    void MoveToPage(float seconds)
    {
        var content = Along(Content!.Size);
        var view = Along(Transform.Size);
        var offset = m_CurrentPage * view + (view - content) / 2;
        var place = Horizontal ? Content.LocalPosition with { X = -offset } : Content.LocalPosition with { Y = offset };
        Tween.StopOf(this);
        if (seconds > 0)
            Tween.To(() => Content.LocalPosition, p => Content.LocalPosition = p, place, seconds, this);
        else
            Content.LocalPosition = place;
    }

    int PageInView()
    {
        var content = Along(Content!.Size);
        var view = Along(Transform.Size);
        var offset = Horizontal ? -Content.LocalPosition.X : Content.LocalPosition.Y;
        return (int)MathF.Round((offset + (content - view) / 2) / view);
    }

    float Along(Vector2 size) => Horizontal ? size.X : size.Y;
}
