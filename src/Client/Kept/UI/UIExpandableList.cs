/// <summary>Opens and closes a scroll view towards one side; the opposite edge stays where it is.</summary>
public class UIExpandableList : Component
{
    /// <summary>
    /// Axis compares with Up, so the two horizontal members must stay before the vertical ones.
    /// </summary>
    public enum Direction
    {
        Left,
        Right,
        Up,
        Down,
    }

    /// <summary>How far it opens: to its size in the template, as far as the entries need, or over the container.</summary>
    public enum Constraint
    {
        Fixed,
        Adaptive,
        Contain,
    }

    /// <summary>
    /// Lower bound for the duration, so that OnUpdate does not divide by zero.
    /// </summary>
    const float Shortest = 0.00001f;

    public Direction m_direction;
    public Constraint m_constraint;
    public ScrollRect? m_scrollRect;
    public GridLayout? m_gridLayout;
    public bool m_ignoreTimeScale;
    public float m_duration = 1;

    /// <summary>Bounds the open size, less the margins.</summary>
    public Transform? m_container;
    public Border m_boundary;

    Transform view = null!;
    /// <summary>
    /// The view's size before OnCreate closes it; the Fixed constraint opens to this.
    /// </summary>
    Vector2 m_initSize;
    float m_time;
    float m_sizeFrom;
    float m_sizeTo;
    bool m_bMoving;
    Action? m_onFinish;

    public bool IsExpanding => m_bMoving && m_sizeTo > m_sizeFrom;

    public bool IsContracting => m_bMoving && m_sizeTo < m_sizeFrom;

    public bool IsExpanded => !m_bMoving && MathF.Abs(GetCurSize() - GetMaxSize()) < 0.0001f;

    int Axis => m_direction < Direction.Up ? 0 : 1;

    /// <param name="time">0 keeps the last duration.</param>
    public void Expand(float time, Action? callback) => Move(GetMaxSize(), time, callback);

    public void Contract(float time, Action? callback) => Move(GetMinSize(), time, callback);

    public void ResetToMin() => UpdateSize(GetMinSize());

    public void ResetToMax() => UpdateSize(GetMaxSize());

    public float GetMinSize() => 0;

    public float GetCurSize() => view.Size[Axis];

    public float GetInitSize() => m_initSize[Axis];

    public float GetMaxSize() =>
        m_constraint switch
        {
            Constraint.Contain => GetContainerSize(),
            Constraint.Adaptive when m_container != null => MathF.Min(GetAdaptiveSize(), GetContainerSize()),
            Constraint.Adaptive => GetAdaptiveSize(),
            _ => GetInitSize(),
        };

    public float GetContainerSize() =>
        m_container == null
            ? 0
            : m_container.Size[Axis] - (Axis == 0 ? m_boundary.Left + m_boundary.Right : m_boundary.Top + m_boundary.Bottom);

    /// <summary>What all entries need.</summary>
    public float GetAdaptiveSize()
    {
        // A flexible grid fixes neither rows nor columns, so the initial size stands in.
        if (m_gridLayout.IfAlive() is not { Limit: not GridLimit.Flexible } grid)
            return GetInitSize();
        var children = grid.Transform.ChildCount;
        // Along the axis that the grid fixes, Count is the number of cells; along the other it is
        // the children divided by Count, rounded up. With 3 fixed columns, 7 children and a
        // vertical direction, (7 + 2) / 3 gives 3 rows.
        var cells = grid.Limit == GridLimit.FixedColumns == (Axis == 0) ? grid.Count : (children + grid.Count - 1) / grid.Count;
        var size = grid.CellSize[Axis] * cells + grid.Spacing[Axis] * (cells - 1);
        // Adds the viewport's insets: offsets of 5 and -5 make the view 10 larger than the cells.
        return m_scrollRect!.Viewport.IfAlive() is { } port ? size + port.OffsetMin[Axis] - port.OffsetMax[Axis] : size;
    }

    public void UpdateSize(float size)
    {
        view.Size = Axis == 0 ? view.Size with { X = size } : view.Size with { Y = size };
        var place = view.LocalPosition;
        // Moves the centre by half the size, which holds the edge opposite the opening in place.
        // Opening right with a left margin of 10, a width of 200 puts X at 110 and a width of 0 at
        // 10; with a centred pivot the left edge is at 10 both times.
        view.LocalPosition = m_direction switch
        {
            Direction.Left => place with { X = -size / 2 - m_boundary.Right },
            Direction.Right => place with { X = size / 2 + m_boundary.Left },
            Direction.Up => place with { Y = size / 2 + m_boundary.Bottom },
            _ => place with { Y = -size / 2 - m_boundary.Top },
        };
    }

    public void UpdateSettingByDirection(Direction direction)
    {
        m_direction = direction;
        if (m_gridLayout.IfAlive() is not { } grid)
            return;
        grid.StartAxis = Axis == 0 ? Orvex.Engine.Axis.Horizontal : Orvex.Engine.Axis.Vertical;
        // The alignment is read as row * 3 + column. One that already lies in the column or row
        // tested for the direction is kept: value 5 is column 2, so Right leaves it alone.
        var column = (int)grid.ChildAlign % 3;
        var row = (int)grid.ChildAlign / 3;
        grid.ChildAlign = direction switch
        {
            Direction.Left when column != 0 => TextAlign.Left,
            Direction.Right when column != 2 => TextAlign.Right,
            Direction.Up when row != 0 => TextAlign.Upper,
            Direction.Down when row != 2 => TextAlign.Lower,
            _ => grid.ChildAlign,
        };
    }

    protected override void OnCreate()
    {
        if (m_scrollRect == null)
            m_scrollRect = SceneObject.GetComponentBelow<ScrollRect>(includeInactive: true);
        if (m_gridLayout == null)
            m_gridLayout = SceneObject.GetComponentBelow<GridLayout>(includeInactive: true);
        view = m_scrollRect!.Transform;
        // Must be read before ResetToMin, which shrinks the view to 0.
        m_initSize = view.Size;
        UpdateSettingByDirection(m_direction);
        ResetToMin();
    }

    protected override void OnUpdate()
    {
        if (!m_bMoving)
            return;
        m_time += m_ignoreTimeScale ? Clock.UnscaledDelta : Clock.Delta;
        // The share is capped at 1, so the last frame lands on m_sizeTo however long it was.
        UpdateSize(float.Lerp(m_sizeFrom, m_sizeTo, MathF.Min(m_time / m_duration, 1)));
        if (m_time < m_duration)
            return;
        // Cleared before the callback, which may start the next move and set it again.
        m_bMoving = false;
        m_onFinish?.Invoke();
    }

    void Move(float to, float time, Action? callback)
    {
        m_duration = MathF.Max(time > 0 ? time : m_duration, Shortest);
        // Starts from the present size, so a move begun halfway through another goes on without a
        // jump. The earlier callback is replaced and not called.
        m_sizeFrom = GetCurSize();
        m_sizeTo = to;
        m_time = 0;
        m_onFinish = callback;
        m_bMoving = true;
    }
}
