/*
 * Keeps one number between two bounds and lets presses, drags and wheel notches change it. Presses
 * and drags run from Follow through Share and Value into Set, which rounds, clamps and stores the
 * number. Set then has Place lay out Fill and Handle by the number's share of the range, and only
 * after that tells listeners, who thus find the parts already moved.
 */
using System.Numerics;

namespace Orvex.Engine;

/// <summary>A number that is set by dragging a handle, or a bar that only shows one.</summary>
public class Slider : Control, IBeginDrag, IDrag, IScroll
{
    [Stored]
    float min;

    [Stored]
    float max = 1;

    [Stored]
    float value;

    /// <summary>The part that grows with the value. Its parent is the whole way.</summary>
    public Transform? Fill;

    /// <summary>Stands where the value is. Its parent is the whole way.</summary>
    public Transform? Handle;
    public Direction Direction;

    /// <summary>Only whole numbers.</summary>
    public bool Whole;

    public UIEvent<float> OnValueChanged { get; } = new();

    public float Min
    {
        get => min;
        set
        {
            min = value;
            // Brings the value inside the new bounds and tells listeners if that moves it. Place
            // must run even if it doesn't: with 5 in 0 to 10, a Min of -10 keeps the 5 but lifts
            // its share from 0.5 to 0.75.
            Value = this.value;
            Place();
        }
    }

    public float Max
    {
        get => max;
        set
        {
            max = value;
            Value = this.value;
            Place();
        }
    }

    public float Value
    {
        get => value;
        set => Set(value, tell: true);
    }

    /// <summary>The value as a share of the whole way.</summary>
    public float Share
    {
        get => max == min ? 0 : Math.Clamp((value - min) / (max - min), 0, 1);
        set => Value = min + (max - min) * value;
    }

    public void SetQuietly(float value) => Set(value, tell: false);

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        e.DragsAtOnce = true;
        Follow(e);
    }

    public virtual void OnBeginDrag(PointerEvent e) { }

    public virtual void OnDrag(PointerEvent e) => Follow(e);

    public virtual void OnScroll(PointerEvent e)
    {
        if (IsInteractable)
            Value += MathF.Sign(e.ScrollDelta.Y) * (Whole ? 1 : (max - min) / 20);
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Place();
    }

    void Set(float wanted, bool tell)
    {
        // The bounds may stand in either order, as Math.Clamp throws when the lower one is larger.
        wanted = Math.Clamp(Whole ? MathF.Round(wanted) : wanted, MathF.Min(min, max), MathF.Max(min, max));
        if (value == wanted)
            return;
        value = wanted;
        Place();
        if (tell)
            OnValueChanged.Invoke(value);
    }

    void Follow(PointerEvent e)
    {
        var way =
            Handle != null ? Handle.Parent
            : Fill != null ? Fill.Parent
            : Transform;
        if (!IsInteractable || way is null || HitTest.ToLocal(way, e.Position) is not { } point)
            return;
        var axis = Direction.Axis();
        var rect = way.Rect;
        // On a way from -50 to 50, a pointer at 25 gives 0.75, or 0.25 when reversed.
        var share = rect.Size[axis] == 0 ? 0 : (point[axis] - rect.Min[axis]) / rect.Size[axis];
        Share = Math.Clamp(Direction.IsReversed() ? 1 - share : share, 0, 1);
    }

    void Place()
    {
        if (Fill != null)
            Direction.Span(Fill, 0, Share);
        if (Handle != null)
            Direction.Span(Handle, Share, Share);
    }
}
