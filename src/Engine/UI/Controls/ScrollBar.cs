namespace Orvex.Engine;

/// <summary>Shows which part of something long is in view, and moves it.</summary>
public class ScrollBar : Control, IBeginDrag, IDrag
{
    /// <summary>A shorter handle can't be taken.</summary>
    const float ShortestHandle = 50;

    [Stored]
    float value;

    [Stored]
    float size = 1;
    float grip;

    /// <summary>As long as the visible part. Its parent is the whole way.</summary>
    public Transform? Handle;
    public Direction Direction = Direction.BottomToTop;

    public UIEvent<float> OnValueChanged { get; } = new();

    /// <summary>0 at one end of the way, 1 at the other.</summary>
    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (this.value == value)
                return;
            SetQuietly(value);
            OnValueChanged.Invoke(value);
        }
    }

    /// <summary>The visible share of the whole.</summary>
    public float Size
    {
        get => size;
        set
        {
            size = Math.Clamp(value, 0, 1);
            Place();
        }
    }

    public void SetQuietly(float value)
    {
        this.value = Math.Clamp(value, 0, 1);
        Place();
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        e.DragsAtOnce = true;
        if (!IsInteractable || ShareAt(e) is not { } share)
            return;
        // Beside the handle the way is gone at once; on it the handle is taken where it was touched.
        var start = value * (1 - HandleSize);
        var length = HandleSize;
        var isOnHandle = share >= start && share <= start + length;
        grip = isOnHandle ? share - start : length / 2;
        if (!isOnHandle)
            Follow(share);
    }

    public virtual void OnBeginDrag(PointerEvent e) { }

    public virtual void OnDrag(PointerEvent e)
    {
        if (IsInteractable && ShareAt(e) is { } share)
            Follow(share);
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Place();
    }

    /// <summary>The handle's share of the way.</summary>
    float HandleSize =>
        Handle?.Parent is { } way && way.Size[Direction.Axis()] is > 0 and var length
            ? MathF.Max(size, MathF.Min(ShortestHandle / length, 1))
            : size;

    void Follow(float share)
    {
        if (HandleSize < 1)
            Value = (share - grip) / (1 - HandleSize);
    }

    float? ShareAt(PointerEvent e)
    {
        if (Handle == null || Handle.Parent is not { } way || HitTest.ToLocal(way, e.Position) is not { } point)
            return null;
        var axis = Direction.Axis();
        var rect = way.Rect;
        var share = rect.Size[axis] == 0 ? 0 : (point[axis] - rect.Min[axis]) / rect.Size[axis];
        return Direction.IsReversed() ? 1 - share : share;
    }

    void Place()
    {
        if (Handle != null)
            Direction.Span(Handle, value * (1 - HandleSize), value * (1 - HandleSize) + HandleSize);
    }
}
