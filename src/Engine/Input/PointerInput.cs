using System.Numerics;

namespace Orvex.Engine;

/// <summary>
/// Turns what the mouse and the fingers do into events for scene objects. An event goes to the topmost hit or the nearest
/// object above it that handles the event, there to every component that does. At release the order is up, click, end of drag.
/// What the player has opened takes a press half a second after the first one, or at once where the pointer has moved away; under a
/// resting pointer only what comes by itself or <see cref="CanvasRaycaster.AsksForCare"/> waits for longer. Nor does the second half of a
/// double tap reach what lay behind the first.
/// All of that goes by the time of the events, so that a long frame makes no tap late.
/// </summary>
public static class PointerInput
{
    /// <summary>Faster than anybody sees something and presses it.</summary>
    const double ReactionSeconds = 0.2;

    /// <summary>From press to press. Whoever takes longer means two taps.</summary>
    const double DoubleTapSeconds = 0.5;

    /// <summary>
    /// The slowest double click of all. It counts only where the second half does harm, as it takes as long to tap twice on purpose.
    /// </summary>
    const double SlowestDoubleTapSeconds = 0.7;

    const float DoubleTapDistance = 50;

    enum Act
    {
        Move,
        Press,
        Release,
        Scroll,
        Cancel,
    }

    readonly record struct RawEvent(
        Act Act,
        int Pointer,
        Vector2 Position,
        PointerButton Button = default,
        Vector2 Scroll = default,
        double Time = 0
    );

    static readonly Queue<RawEvent> pending = new();
    static readonly Dictionary<(int, PointerButton), PointerEvent> pressed = [];
    static readonly List<SceneObject> hovered = [];
    static readonly List<int> touches = [];
    static readonly List<CanvasRaycaster> opened = [];

    /// <summary>With the time of its press.</summary>
    static (SceneObject? Target, SceneObject? View, bool LedBack, Vector2 Position, double Time) lastTap;

    /// <summary>When a view has last opened that is no part of the one tapped before; infinite until it shows.</summary>
    static double lastOpening = double.NegativeInfinity;

    /// <summary>When the player last pressed or let go of something. What opens soon after is their doing.</summary>
    static double lastDeed;

    /// <summary>The last tap that was no second half itself: who goes on tapping is heard again.</summary>
    static (Vector2 Position, double Time) firstHalf;

    /// <summary>Pixels of the window that a pressed pointer moves before a drag begins: 10 on a display that isn't scaled.</summary>
    public static float DragThreshold => MathF.Max(10, (int)(Screen.Dpi / 16));

    /// <summary>Where the mouse is, or the first finger.</summary>
    public static Vector2 Position { get; private set; }

    public static int TouchCount => touches.Count;

    /// <summary>Positions of the fingers in the order in which they came down.</summary>
    public static IEnumerable<Vector2> Touches =>
        touches.Select(static id => pressed.TryGetValue((id, PointerButton.Left), out var e) ? e.Position : Position);

    /// <summary>The object that gets the keyboard.</summary>
    public static SceneObject? Selected { get; private set; }

    /// <summary>What the latest press met, if that reacts to presses or clicks, or what it was handed on to.</summary>
    public static SceneObject? Touched { get; private set; }

    /// <summary>What lies over the screen tells for whom it has taken the press.</summary>
    public static void HandOnTo(SceneObject touched) => Touched = touched;

    /// <summary>The wheel's way in this frame, whoever handled it.</summary>
    public static Vector2 ScrollDelta { get; private set; }

    public static bool IsDown(PointerButton button = PointerButton.Left) => pressed.Keys.Any(k => k.Item2 == button);

    /// <summary>The left button or a finger came down in this frame.</summary>
    public static bool WentDown { get; private set; }

    public static bool WentUp { get; private set; }

    /// <summary>The latest press may be the second half of a double tap. What costs something isn't meant twice.</summary>
    public static bool IsSecondHalf { get; private set; }

    // The desktop and the tests report here; the events are handed out at the beginning of the next frame. A press and a release may have
    // happened before that: their time is what Clock.RealTime would have shown.

    public static void Move(Vector2 position, int pointer = 0) => pending.Enqueue(new(Act.Move, pointer, position));

    public static void Press(Vector2 position, PointerButton button = PointerButton.Left, int pointer = 0, double? time = null) =>
        pending.Enqueue(new(Act.Press, pointer, position, button, Time: time ?? Clock.RealTime));

    public static void Release(Vector2 position, PointerButton button = PointerButton.Left, int pointer = 0, double? time = null) =>
        pending.Enqueue(new(Act.Release, pointer, position, button, Time: time ?? Clock.RealTime));

    public static void Scroll(Vector2 position, Vector2 delta) => pending.Enqueue(new(Act.Scroll, 0, position, Scroll: delta));

    /// <summary>Lets go of everything without clicks, as when the window loses the mouse.</summary>
    public static void Cancel() => pending.Enqueue(new(Act.Cancel, 0, Position));

    public static void Select(SceneObject? obj)
    {
        if (ReferenceEquals(Selected, obj))
            return;
        var before = Selected;
        Selected = obj;
        if (before != null)
            Send<IDeselect>(before, static (h, _) => h.OnDeselect(), null!);
        if (obj != null)
            Send<ISelect>(obj, static (h, _) => h.OnSelect(), null!);
    }

    /// <summary>Hands an event to every component of the object that handles it; false when none does.</summary>
    public static bool Send<T>(SceneObject target, Action<T, PointerEvent> call, PointerEvent e)
        where T : class
    {
        var handled = false;
        for (var i = 0; i < target.Components.Count && !target.IsDestroyed; i++)
        {
            var component = target.Components[i];
            if (component is not T handler || !component.IsLive)
                continue;
            handled = true;
            try
            {
                call(handler, e);
            }
            catch (Exception exception)
            {
                LogHub.Exception(exception);
            }
        }
        return handled;
    }

    /// <summary>Whoever got the press has made way for what lies below: that gets the whole touch.</summary>
    public static void PassOn(PointerEvent press) => Press(press, HitTest.Top(press.Position));

    /// <summary>The object itself or the nearest one above it that handles such events.</summary>
    public static SceneObject? HandlerOf<T>(SceneObject? from)
        where T : class
    {
        for (var at = from == null ? null : from.Transform; at is not null; at = at.Parent)
            foreach (var component in at.SceneObject.Components)
                if (component is T && component.IsLive)
                    return at.SceneObject;
        return null;
    }

    internal static void Dispatch()
    {
        WentDown = false;
        WentUp = false;
        ScrollDelta = default;
        // What the last frame has opened shows only since its end, however long it took.
        foreach (var view in opened)
            (view.ShownAt, view.ShownUnder) = (Clock.RealTime, Position);
        opened.Clear();
        lastOpening = Math.Min(lastOpening, Clock.RealTime);
        // A press and its release never meet in one frame: game code that looks once a frame must see both.
        while (pending.TryPeek(out var next) && !(next.Act == Act.Release && WentDown))
        {
            pending.Dequeue();
            Handle(next);
        }
        if (Selected is { IsDestroyed: true } or { ActiveInScene: false })
            Select(null);
    }

    internal static void Reset()
    {
        pending.Clear();
        pressed.Clear();
        hovered.Clear();
        touches.Clear();
        opened.Clear();
        lastTap = default;
        firstHalf = default;
        lastOpening = double.NegativeInfinity;
        lastDeed = 0;
        Selected = null;
        Touched = null;
        Position = default;
        WentDown = false;
        WentUp = false;
        IsSecondHalf = false;
    }

    static void Handle(RawEvent raw)
    {
        // Other fingers than the first move nothing but what they hold.
        var leads = raw.Pointer == 0 || touches.Count == 0 || touches[0] == raw.Pointer;
        var delta = raw.Position - Position;
        if (leads)
            Position = raw.Position;
        switch (raw.Act)
        {
            case Act.Press:
                Press(raw);
                break;
            case Act.Release:
                Release(raw);
                break;
            case Act.Cancel:
                CancelAll();
                return;
            case Act.Scroll:
                ScrollDelta += raw.Scroll;
                var scroll = new PointerEvent
                {
                    Position = raw.Position,
                    ScrollDelta = raw.Scroll,
                    Hit = HitTest.Top(raw.Position),
                };
                if (HandlerOf<IScroll>(scroll.Hit) is { } target)
                    Send<IScroll>(target, static (h, e) => h.OnScroll(e), scroll);
                return;
            default:
                foreach (var e in pressed.Values.ToArray())
                    if (e.PointerId == raw.Pointer)
                        Drag(e, raw.Position);
                break;
        }
        if (leads)
            Hover(raw, delta);
    }

    /// <summary>
    /// Nobody aims at what has only just opened, nor does the second half of a double tap mean anything once the first has opened a view,
    /// wherever that shows, or closed its own. In the same view, such as a list that fills anew, the next target may well be meant.
    /// </summary>
    internal static bool IsLostTap(Vector2 position, SceneObject? hit, double time)
    {
        var view = ViewOf(hit);
        if (view?.GetComponent<CanvasRaycaster>() is { } surface && time - surface.ShownAt < SecondsToSee(surface, position))
            return true;
        if (lastTap.Target is not { } target || time - lastTap.Time >= DoubleTapSeconds || !IsNear(position, lastTap.Position))
            return false;
        return lastOpening >= lastTap.Time
            || (time - lastDeed < ReactionSeconds || !lastTap.LedBack)
                && !ReferenceEquals(view, lastTap.View)
                && (target.IsDestroyed || !target.ActiveInScene || !ReferenceEquals(ViewOf(HitTest.Top(lastTap.Position)), lastTap.View));
    }

    /// <summary>A view has come that takes taps.</summary>
    internal static void NoteOpening(CanvasRaycaster view)
    {
        view.IsExpected = Clock.RealTime - lastDeed < DoubleTapSeconds;
        opened.Add(view);
        if (lastTap.View == null || view.Transform.Parent?.IsBelow(lastTap.View.Transform) != true)
            lastOpening = double.PositiveInfinity;
    }

    internal static void NoteKey() => lastDeed = Clock.RealTime;

    /// <summary>Whoever moves the pointer has seen where to, and whoever has opened the view looks out for it.</summary>
    static double SecondsToSee(CanvasRaycaster view, Vector2 position) =>
        IsNear(position, view.ShownUnder) && (view.AsksForCare || !view.IsExpected) ? SlowestDoubleTapSeconds : ReactionSeconds;

    static bool IsNear(Vector2 one, Vector2 other) => Vector2.Distance(one, other) < DoubleTapDistance;

    static SceneObject? ViewOf(SceneObject? hit) => HandlerOf<CanvasRaycaster>(hit);

    static void Press(RawEvent raw)
    {
        var hit = HitTest.Top(raw.Position);
        if (raw.Button != PointerButton.Left && (hit = HandlerOf<IAnyButton>(hit)) == null)
            return;
        if (raw.Pointer > 0 && !touches.Contains(raw.Pointer))
            touches.Add(raw.Pointer);
        var e = new PointerEvent
        {
            PointerId = raw.Pointer,
            Button = raw.Button,
            Position = raw.Position,
            PressPosition = raw.Position,
            Time = raw.Time,
            MayClick = true,
        };
        pressed[(raw.Pointer, raw.Button)] = e;
        e.IsLost = IsLostTap(raw.Position, hit, raw.Time);
        if (e.IsLost)
            return;
        lastDeed = raw.Time;
        IsSecondHalf = raw.Time - firstHalf.Time < SlowestDoubleTapSeconds && IsNear(raw.Position, firstHalf.Position);
        if (raw.Button == PointerButton.Left)
            WentDown = true;
        Press(e, hit);
    }

    static void Press(PointerEvent e, SceneObject? hit)
    {
        e.Hit = e.HitAtPress = hit;
        if (Selected != null && !ReferenceEquals(HandlerOf<ISelect>(hit), Selected))
            Select(null);
        e.Pressed = HandlerOf<IPointerDown>(hit) ?? HandlerOf<IPointerClick>(hit);
        Touched = e.Pressed;
        e.Dragged = HandlerOf<IDrag>(hit);
        if (e.Dragged != null)
            Send<IDragPrepared>(e.Dragged, static (h, p) => h.OnDragPrepared(p), e);
        if (e.Pressed != null)
            Send<IPointerDown>(e.Pressed, static (h, p) => h.OnPointerDown(p), e);
    }

    static void Drag(PointerEvent e, Vector2 position)
    {
        var isFar = e.DragsAtOnce || Vector2.Distance(position, e.PressPosition) * Screen.PixelRatio >= DragThreshold;
        // No double tap drags, so the press was meant. It is told now, with the place where it was made.
        if (e.IsLost && isFar && HitTest.Top(e.PressPosition) is { } hit && HandlerOf<IDrag>(hit) != null)
        {
            e.IsLost = e.MayClick = false;
            e.Position = e.PressPosition;
            Press(e, hit);
        }
        (e.Position, e.Delta) = (position, position - e.Position);
        if (e.Dragged == null)
            return;
        if (!e.IsDragging)
        {
            if (!isFar)
                return;
            (e.IsDragging, e.Delta) = (true, position - e.PressPosition);
            Send<IBeginDrag>(e.Dragged, static (h, p) => h.OnBeginDrag(p), e);
            if (!ReferenceEquals(e.Pressed, e.Dragged))
                LetGo(e);
        }
        if (e.Dragged != null)
            Send<IDrag>(e.Dragged, static (h, p) => h.OnDrag(p), e);
    }

    /// <summary>Another object took the drag: the pressed one is released and gets no click.</summary>
    static void LetGo(PointerEvent e)
    {
        e.MayClick = false;
        if (e.Pressed != null)
            Send<IPointerUp>(e.Pressed, static (h, p) => h.OnPointerUp(p), e);
        e.Pressed = null;
    }

    static void Release(RawEvent raw)
    {
        if (raw.Button == PointerButton.Left)
            WentUp = true;
        touches.Remove(raw.Pointer);
        if (!pressed.Remove((raw.Pointer, raw.Button), out var e) || e.IsLost)
            return;
        var clicked = HandlerOf<IPointerClick>(e.HitAtPress);
        lastTap = e.IsDragging
            ? default
            : (e.HitAtPress, ViewOf(e.HitAtPress), clicked?.GetComponent<WayBack>() != null, raw.Position, e.Time);
        (e.Position, e.Time, lastDeed) = (raw.Position, raw.Time, raw.Time);
        if (!IsSecondHalf)
            firstHalf = (lastTap.Position, lastTap.Time);
        e.Hit = HitTest.Top(raw.Position);
        if (e.Pressed != null)
            Send<IPointerUp>(e.Pressed, static (h, p) => h.OnPointerUp(p), e);
        if (e.MayClick && clicked != null && ReferenceEquals(clicked, HandlerOf<IPointerClick>(e.Hit)))
            Send<IPointerClick>(clicked, static (h, p) => h.OnPointerClick(p), e);
        if (e.IsDragging && e.Dragged != null)
            Send<IEndDrag>(e.Dragged, static (h, p) => h.OnEndDrag(p), e);
    }

    static void CancelAll()
    {
        foreach (var e in pressed.Values.ToArray())
        {
            LetGo(e);
            if (e.IsDragging && e.Dragged != null)
                Send<IEndDrag>(e.Dragged, static (h, p) => h.OnEndDrag(p), e);
        }
        pressed.Clear();
        touches.Clear();
        WentUp = true;
    }

    /// <summary>Tells objects that the pointer came over them or something below them, or left.</summary>
    static void Hover(RawEvent raw, Vector2 delta)
    {
        // A finger that was lifted is over nothing.
        var hit = raw is { Act: Act.Release, Pointer: > 0 } ? null : HitTest.Top(raw.Position);
        if (hovered.Count > 0 && ReferenceEquals(hovered[0], hit))
            return;
        var e = new PointerEvent
        {
            PointerId = raw.Pointer,
            Position = raw.Position,
            Delta = delta,
            Hit = hit,
        };
        var under = new List<SceneObject>();
        for (var at = hit == null ? null : hit.Transform; at is not null; at = at.Parent)
            under.Add(at.SceneObject);
        foreach (var left in hovered)
            if (!under.Contains(left) && !left.IsDestroyed)
                Send<IPointerExit>(left, static (h, p) => h.OnPointerExit(p), e);
        foreach (var entered in under)
            if (!hovered.Contains(entered))
                Send<IPointerEnter>(entered, static (h, p) => h.OnPointerEnter(p), e);
        hovered.Clear();
        hovered.AddRange(under);
    }
}
