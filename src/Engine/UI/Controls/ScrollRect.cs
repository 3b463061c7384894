using System.Numerics;

namespace Orvex.Engine;

/// <summary>What stops the content of a scroll view at its ends.</summary>
public enum ScrollLimit
{
    None,
    Elastic,
    Clamped,
}

/// <summary>
/// Moves a content that is larger than the view. Lists derive from it: dragging, the wheel and the placing of the content can be
/// replaced. The content's speed comes from the pointer alone, so a list may shift the content without giving it a push.
/// </summary>
public class ScrollRect : Component, IDragPrepared, IBeginDrag, IDrag, IEndDrag, IScroll
{
    const float SlowestGlide = 10;

    /// <summary>From here on the eye sees it move, so a press means to stop it.</summary>
    const float VisibleGlide = 100;

    [Stored]
    ScrollBar? horizontalScrollbar;

    [Stored]
    ScrollBar? verticalScrollbar;
    Vector2 pointerStart;
    Vector2 contentStart;
    Vector2 pointer;
    Vector2 pointerBefore;
    Vector2 knownPosition = new(float.NaN);
    Rect knownView;
    Rect knownContent;
    Vector2 velocity;
    Vector2 wheelWay;

    public Transform? Content;

    /// <summary>The visible area; null for the own rectangle. A mask there cuts off the rest.</summary>
    public Transform? Viewport;
    public bool Horizontal = true;
    public bool Vertical = true;
    public ScrollLimit Limit = ScrollLimit.Elastic;

    /// <summary>Seconds in which an overstretched content comes back.</summary>
    public float Elasticity = 0.1f;

    /// <summary>The content glides on when it is let go.</summary>
    public bool Inertia = true;

    /// <summary>Share of its speed that a gliding content still has after a second.</summary>
    public float Deceleration = 0.135f;

    /// <summary>Canvas units of one notch of the wheel.</summary>
    public float WheelStep = 120;

    /// <summary>Called with the new <see cref="NormalizedPosition"/> after each frame in which the content or the view moved.</summary>
    public UIEvent<Vector2> OnValueChanged { get; } = new();

    public bool IsDragging { get; private set; }

    /// <summary>Canvas units a second.</summary>
    public Vector2 Velocity
    {
        get => velocity;
        set => velocity = value;
    }

    /// <summary>Null leaves the old one to whoever takes it over.</summary>
    public ScrollBar? HorizontalScrollbar
    {
        get => horizontalScrollbar;
        set => SetBar(ref horizontalScrollbar, value, SetHorizontal);
    }

    public ScrollBar? VerticalScrollbar
    {
        get => verticalScrollbar;
        set => SetBar(ref verticalScrollbar, value, SetVertical);
    }

    /// <summary>How far the content is scrolled: (0, 0) shows its lower left corner, (1, 1) the upper right one.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(Normalized(0), Normalized(1));
        set
        {
            SetNormalized(0, value.X);
            SetNormalized(1, value.Y);
        }
    }

    public float HorizontalPosition
    {
        get => Normalized(0);
        set => SetNormalized(0, value);
    }

    public float VerticalPosition
    {
        get => Normalized(1);
        set => SetNormalized(1, value);
    }

    /// <summary>The visible area in its own units.</summary>
    protected Transform View => Viewport != null ? Viewport : Transform;

    public void StopMovement()
    {
        velocity = Vector2.Zero;
        wheelWay = Vector2.Zero;
    }

    public virtual void OnDragPrepared(PointerEvent e)
    {
        if (velocity.Length() > VisibleGlide)
            e.MayClick = false;
        StopMovement();
    }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (Content == null || HitTest.ToLocal(View, e.Position) is not { } point)
            return;
        pointerStart = point;
        pointer = point;
        pointerBefore = point;
        contentStart = Content.AnchoredPosition;
        IsDragging = true;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!IsDragging || Content == null || HitTest.ToLocal(View, e.Position) is not { } point)
            return;
        pointer = point;
        var position = contentStart + point - pointerStart;
        var excess = Excess(position - Content.AnchoredPosition);
        position += excess;
        if (Limit == ScrollLimit.Elastic)
            position -= new Vector2(Stretch(excess.X, View.Size.X), Stretch(excess.Y, View.Size.Y));
        SetContentPosition(position);
    }

    public virtual void OnEndDrag(PointerEvent e) => IsDragging = false;

    public virtual void OnScroll(PointerEvent e)
    {
        if (Content == null)
            return;
        var way = -e.ScrollDelta * WheelStep;
        if (Horizontal && !Vertical && way.X == 0)
            way = new(-way.Y, 0);
        velocity = Vector2.Zero;
        wheelWay += way;
        wheelWay += Excess(wheelWay);
    }

    /// <summary>Places the content by its anchored position. Every movement passes here, along the axes that may move.</summary>
    protected virtual void SetContentPosition(Vector2 position)
    {
        if (Content != null)
            Content.AnchoredPosition = new(
                Horizontal ? position.X : Content.AnchoredPosition.X,
                Vertical ? position.Y : Content.AnchoredPosition.Y
            );
    }

    /// <summary>Moves the content aside, as when something before the visible part changed its size. A drag goes on from there.</summary>
    protected void ShiftContent(Vector2 way)
    {
        if (Content != null)
            Content.AnchoredPosition += way;
        contentStart += way;
    }

    protected internal override void OnEnable()
    {
        if (horizontalScrollbar != null)
            horizontalScrollbar.OnValueChanged.Add(SetHorizontal);
        if (verticalScrollbar != null)
            verticalScrollbar.OnValueChanged.Add(SetVertical);
    }

    protected internal override void OnDisable()
    {
        IsDragging = false;
        StopMovement();
        if (horizontalScrollbar != null)
            horizontalScrollbar.OnValueChanged.Remove(SetHorizontal);
        if (verticalScrollbar != null)
            verticalScrollbar.OnValueChanged.Remove(SetVertical);
    }

    protected internal override void OnLateUpdate()
    {
        if (Content == null)
            return;
        var seconds = Clock.UnscaledDelta;
        if (IsDragging)
            Measure(seconds);
        else if (seconds > 0)
            Glide(seconds);
        TellChange();
    }

    void Measure(float seconds)
    {
        if (seconds > 0 && Inertia)
            velocity = Vector2.Lerp(velocity, (pointer - pointerBefore) / seconds, MathF.Min(seconds * 10, 1));
        pointerBefore = pointer;
    }

    void Glide(float seconds)
    {
        if (wheelWay != Vector2.Zero)
            FollowWheel(seconds);
        var excess = Excess(Vector2.Zero);
        if (excess == Vector2.Zero && velocity == Vector2.Zero)
            return;
        var position = Content!.AnchoredPosition;
        for (var axis = 0; axis < 2; axis++)
            if (excess[axis] != 0 && Limit == ScrollLimit.Elastic)
            {
                var (stretch, speed) = SpringBack(-excess[axis], velocity[axis], seconds);
                position[axis] += stretch + excess[axis];
                velocity[axis] = speed;
            }
            else
            {
                velocity[axis] *= Inertia ? MathF.Pow(Deceleration, seconds) : 0;
                if (MathF.Abs(velocity[axis]) < SlowestGlide)
                    velocity[axis] = 0;
                position[axis] += velocity[axis] * seconds;
            }
        if (Limit == ScrollLimit.Clamped)
            position += Excess(position - Content.AnchoredPosition);
        SetContentPosition(position);
    }

    /// <summary>Goes the way of the wheel's notches quickly but not at once, so that the eye can follow.</summary>
    void FollowWheel(float seconds)
    {
        var step = wheelWay.Length() < 0.5f ? wheelWay : wheelWay * (1 - MathF.Exp(-18 * seconds));
        wheelWay -= step;
        SetContentPosition(Content!.AnchoredPosition + step + Excess(step));
    }

    /// <summary>A spring that comes to rest without swinging.</summary>
    (float Stretch, float Speed) SpringBack(float stretch, float speed, float seconds)
    {
        var stiffness = 2 / MathF.Max(Elasticity, 0.001f);
        var pull = speed + stiffness * stretch;
        var fade = MathF.Exp(-stiffness * seconds);
        stretch = (stretch + pull * seconds) * fade;
        speed = (speed - stiffness * pull * seconds) * fade;
        return MathF.Abs(stretch) < 0.5f && MathF.Abs(speed) < SlowestGlide ? (0, 0) : (stretch, speed);
    }

    void TellChange()
    {
        var position = Content!.AnchoredPosition;
        var view = View.Rect;
        var content = Content.Rect;
        if (position == knownPosition && view == knownView && content == knownContent)
            return;
        knownView = view;
        knownContent = content;
        ShowOnBar(horizontalScrollbar, 0);
        ShowOnBar(verticalScrollbar, 1);
        OnValueChanged.Invoke(NormalizedPosition);
        // A listener may have shifted the content; that is no news.
        if (Content != null)
            knownPosition = Content.AnchoredPosition;
    }

    void ShowOnBar(ScrollBar? bar, int axis)
    {
        if (bar == null)
            return;
        var (start, end) = ContentRange(axis);
        bar.Size = end - start <= 0 ? 1 : View.Size[axis] / (end - start);
        bar.SetQuietly(Normalized(axis));
        bar.SceneObject.SetActive(end - start > View.Size[axis] + 0.5f);
    }

    /// <summary>The way back to where the content may be, once it has moved by `way`.</summary>
    Vector2 Excess(Vector2 way)
    {
        if (Limit == ScrollLimit.None)
            return Vector2.Zero;
        var view = View.Rect;
        var result = Vector2.Zero;
        for (var axis = 0; axis < 2; axis++)
        {
            if (!(axis == 0 ? Horizontal : Vertical))
                continue;
            var (start, end) = ContentRange(axis);
            if (start + way[axis] > view.Min[axis])
                result[axis] = view.Min[axis] - start - way[axis];
            else if (end + way[axis] < view.Max[axis])
                result[axis] = view.Max[axis] - end - way[axis];
        }
        return MathF.Abs(result.X) + MathF.Abs(result.Y) < 0.01f ? Vector2.Zero : result;
    }

    /// <summary>
    /// Where the content begins and ends in the view's units, along x (0) or y (1). Limits and scroll bars follow it, so a list that holds
    /// more than it shows answers for all of it. One that is smaller than the view counts as large as it, so that its pivot keeps its
    /// place.</summary>
    protected virtual (float Start, float End) ContentRange(int axis)
    {
        var content = Content!;
        var view = View;
        var place = ReferenceEquals(content.Parent, view) ? content.LocalPosition : view.ToLocal(content.Position);
        var scale = axis == 0 ? content.LocalScale.X : content.LocalScale.Y;
        var rect = content.Rect;
        var at = axis == 0 ? place.X : place.Y;
        var start = at + rect.Min[axis] * scale;
        var end = at + rect.Max[axis] * scale;
        var spare = view.Size[axis] - (end - start);
        return spare > 0 ? (start - spare * content.Pivot[axis], end + spare * (1 - content.Pivot[axis])) : (start, end);
    }

    float Normalized(int axis)
    {
        if (Content == null)
            return 0;
        var (start, end) = ContentRange(axis);
        var hidden = end - start - View.Size[axis];
        return hidden <= 0.01f ? axis : (View.Rect.Min[axis] - start) / hidden;
    }

    void SetNormalized(int axis, float value)
    {
        if (Content == null)
            return;
        var (start, end) = ContentRange(axis);
        var position = Content.AnchoredPosition;
        position[axis] += View.Rect.Min[axis] - value * (end - start - View.Size[axis]) - start;
        velocity[axis] = 0;
        wheelWay[axis] = 0;
        Content.AnchoredPosition = position;
    }

    /// <summary>The part of an excess that the pointer still can pull out: it gets harder the further it goes.</summary>
    static float Stretch(float excess, float view) =>
        view <= 0 ? 0 : (1 - 1 / (MathF.Abs(excess) * 0.55f / view + 1)) * view * MathF.Sign(excess);

    void SetBar(ref ScrollBar? field, ScrollBar? bar, Action<float> listener)
    {
        if (IsLive && field != null)
            field.OnValueChanged.Remove(listener);
        field = bar;
        if (IsLive && bar != null)
            bar.OnValueChanged.Add(listener);
        knownPosition = new(float.NaN);
    }

    void SetHorizontal(float value) => SetNormalized(0, value);

    void SetVertical(float value) => SetNormalized(1, value);
}
