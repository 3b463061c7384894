/// <summary>Tells a drag up and out of its object from one sideways. It takes the drags of any list that it lies in.</summary>
public class EditModelItemTouch : Component, IPointerDown, IPointerUp, IDrag
{
    /// <summary>
    /// None stands both for a way that is too short on both axes and for a gesture that has not
    /// been chosen yet.
    /// </summary>
    public enum DragDirection
    {
        None,
        Up,
        UpLeft,
        Left,
        LeftDown,
        Down,
        DownRight,
        Right,
        RightUp,
    }

    public event Action<PointerEvent>? OnPointDownEvent;
    public event Action<PointerEvent>? OnPointUpEvent;
    public event Action<PointerEvent>? OnDragEvent;
    public event Action<PointerEvent>? OnStartDragUpOutItem;
    public event Action<PointerEvent>? OnDragUpOutItem;
    /// <summary>
    /// Raised on each drag step while the gesture is sideways, not on the first alone; a step that
    /// slants up goes to OnDragUpOutItem instead.
    /// </summary>
    public event Action<PointerEvent>? OnStartDragHorizontal;

    /// <summary>The gesture, from its first clear step until the pointer is lifted.</summary>
    public DragDirection curDirection { get; private set; }

    bool IsSideways => curDirection is DragDirection.Left or DragDirection.Right;

    /// <summary>A way counts once it is half as long as the object.</summary>
    public static DragDirection checkTouchDirection(PointerEvent e, Vector2 size)
    {
        var way = e.Position - e.PressPosition;
        // Each axis gives -1, 0 or 1 on its own. For an object of 100 by 60, a way of (-50, 10)
        // gives across -1, since 50 reaches 50, and up 0, since 10 is below 30, which makes Left.
        var across = MathF.Abs(way.X) >= size.X / 2 ? MathF.Sign(way.X) : 0;
        var up = MathF.Abs(way.Y) >= size.Y / 2 ? MathF.Sign(way.Y) : 0;
        return (across, up) switch
        {
            (0, 1) => DragDirection.Up,
            (-1, 1) => DragDirection.UpLeft,
            (-1, 0) => DragDirection.Left,
            (-1, -1) => DragDirection.LeftDown,
            (0, -1) => DragDirection.Down,
            (1, -1) => DragDirection.DownRight,
            (1, 0) => DragDirection.Right,
            (1, 1) => DragDirection.RightUp,
            _ => DragDirection.None,
        };
    }

    public void OnPointerDown(PointerEvent e) => OnPointDownEvent?.Invoke(e);

    public void OnPointerUp(PointerEvent e)
    {
        // Cleared before the event goes out, so handlers of OnPointUpEvent already read None.
        curDirection = DragDirection.None;
        OnPointUpEvent?.Invoke(e);
    }

    public void OnDrag(PointerEvent e)
    {
        var step = checkTouchDirection(e, Transform.Size);
        var isSlantingUp = step is DragDirection.UpLeft or DragDirection.RightUp;
        // The gesture is chosen once and then kept until the pointer is lifted. The downward ways
        // choose none, so such a drag goes to OnDragEvent and can still become an upward or
        // sideways gesture later.
        if (curDirection == DragDirection.None && (isSlantingUp || step is DragDirection.Up or DragDirection.Left or DragDirection.Right))
        {
            // Set before the check below, because IsSideways reads it.
            curDirection = step;
            if (!IsSideways)
                OnStartDragUpOutItem?.Invoke(e);
        }
        if (curDirection == DragDirection.Up || isSlantingUp)
            OnDragUpOutItem?.Invoke(e);
        else if (IsSideways)
            OnStartDragHorizontal?.Invoke(e);
        else
            OnDragEvent?.Invoke(e);
    }
}
