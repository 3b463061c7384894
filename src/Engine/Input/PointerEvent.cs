using System.Numerics;

namespace Orvex.Engine;

public enum PointerButton
{
    Left,
    Right,
    Middle,
}

/// <summary>What a handler learns of the pointer. Positions are layout pixels from the lower left corner of the screen.</summary>
public sealed class PointerEvent
{
    /// <summary>0 for the mouse, else the finger's number.</summary>
    public int PointerId { get; init; }
    public PointerButton Button { get; internal set; }
    public Vector2 Position { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// <summary>Way since the last event of this pointer; when a drag begins, since the press.</summary>
    public Vector2 Delta { get; internal set; }
    public Vector2 ScrollDelta { get; internal set; }

    /// <summary>When the pointer went down, or up, on the clock of real time.</summary>
    public double Time { get; internal set; }

    /// <summary>The topmost thing under the pointer; null over nothing.</summary>
    public SceneObject? Hit { get; internal set; }

    /// <summary>What took the press, so what gets the release and the click.</summary>
    public SceneObject? Pressed { get; internal set; }

    public SceneObject? Dragged { get; set; }
    public bool IsDragging { get; internal set; }

    /// <summary>A handler of the press or the drag clears it to prevent the click.</summary>
    public bool MayClick { get; set; }

    /// <summary>A handler of the press sets it to follow the pointer from its first pixel on, as a slider does.</summary>
    public bool DragsAtOnce { get; set; }

    internal SceneObject? HitAtPress;

    /// <summary>Nobody has heard of the press.</summary>
    internal bool IsLost;
}

/// <summary>Its object also hears of the right and the middle button; all others hear only of the left one, and of fingers.</summary>
public interface IAnyButton;

public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}

public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}

public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}

public interface IPointerExit
{
    void OnPointerExit(PointerEvent e);
}

/// <summary>The pointer went down on something that could be dragged; most often it is then only clicked.</summary>
public interface IDragPrepared
{
    void OnDragPrepared(PointerEvent e);
}

public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent e);
}

public interface IDrag
{
    void OnDrag(PointerEvent e);
}

public interface IEndDrag
{
    void OnEndDrag(PointerEvent e);
}

public interface IScroll
{
    void OnScroll(PointerEvent e);
}

public interface ISelect
{
    void OnSelect();
}

public interface IDeselect
{
    void OnDeselect();
}

/// <summary>An arrow key was pressed while the object had the keyboard.</summary>
public interface IMove
{
    void OnMove(Vector2 way);
}

/// <summary>Decides for its object whether a point that lies in the rectangle is hit.</summary>
public interface IHitFilter
{
    bool IsHit(Vector2 screenPoint);
}

/// <summary>Marks what closes its view. Players close one after the other, so a slow second tap means what comes to light.</summary>
public sealed class WayBack : Component;
