/// <summary>A scroll view in another one: a drag or a turn of the wheel across its own way goes to the one around it.</summary>
public class CustomNestedScrollRect : ScrollRect
{
    CustomNestedScrollRect? m_Parent;
    /// <summary>
    /// Chosen when a drag begins and kept until its end, so one drag never splits between two views
    /// when the pointer bends.
    /// </summary>
    bool isHandedOn;

    PageView? OuterPages => m_Parent!.GetComponent<PageView>() is { Enabled: true } pages ? pages : null;

    public void SetParentScrollRect(CustomNestedScrollRect? parent)
    {
        if (parent != null)
            m_Parent = parent;
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        isHandedOn = IsAcross(e.Delta);
        if (isHandedOn)
        {
            m_Parent!.OnBeginDrag(e);
            OuterPages?.OnBeginDrag(e);
        }
        else
            base.OnBeginDrag(e);
    }

    public override void OnDrag(PointerEvent e)
    {
        if (isHandedOn)
            m_Parent!.OnDrag(e);
        else
            base.OnDrag(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        if (isHandedOn)
        {
            // The view ends its drag first, since the pages then stop its movement and glide to a
            // page.
            m_Parent!.OnEndDrag(e);
            OuterPages?.OnEndDrag(e);
        }
        else
            base.OnEndDrag(e);
    }

    public override void OnScroll(PointerEvent e)
    {
        if (IsAcross(e.ScrollDelta))
        {
            m_Parent!.OnScroll(e);
            OuterPages?.OnScroll(e);
        }
        else
            base.OnScroll(e);
    }

    protected override void OnCreate()
    {
        // A parent set earlier wins; the search starts one level up so as not to find this view
        // itself.
        if (m_Parent == null && Transform.Parent is { } above)
            m_Parent = above.SceneObject.GetComponentAbove<CustomNestedScrollRect>();
    }

    /// <summary>
    /// In a horizontal view (3, -8) is across, as 3 &gt; 8 is false; a tie counts as vertical.
    /// Without a parent it is false, so callers use m_Parent unchecked.
    /// </summary>
    bool IsAcross(Vector2 way) => m_Parent != null && MathF.Abs(way.X) > MathF.Abs(way.Y) != Horizontal;
}
