/// <summary>Covers its area except for a hole over one view; touches may go through the hole.</summary>
public class HollowOutMask : ShapeGraphic, IHitFilter
{
    Transform? _target;
    Rect hole;
    bool isRayPenetration = true;

    /// <summary>Leaves the view uncovered where it stands now; without one everything is covered.</summary>
    public void SetTarget(Transform? target)
    {
        _target = target;
        var measured = target == null ? default : AreaOf(target);
        if (hole == measured)
            return;
        hole = measured;
        Rebuild();
    }

    /// <summary>Whether touches go through the hole.</summary>
    public void SetRayPenetration(bool b) => isRayPenetration = b;

    public bool IsHit(Vector2 screenPoint) =>
        !isRayPenetration || _target == null || HitTest.ToLocal(_target, screenPoint) is not { } point || !_target.Rect.Contains(point);

    protected override void Build(Shape shape)
    {
        shape.Add(Transform.Rect);
        if (hole != default)
            shape.Add(hole);
    }

    /// <summary>The view's bounds in the mask's own units.</summary>
    Rect AreaOf(Transform target)
    {
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        var rect = target.Rect;
        foreach (var corner in new[] { rect.Min, rect.Max, new(rect.Min.X, rect.Max.Y), new(rect.Max.X, rect.Min.Y) })
        {
            var local = Transform.ToLocal(target.ToWorld(new(corner, 0)));
            min = Vector2.Min(min, new(local.X, local.Y));
            max = Vector2.Max(max, new(local.X, local.Y));
        }
        return new(min, max - min);
    }
}
