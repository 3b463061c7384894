/// <summary>The empty corners of a picture on the map let touches through to what stands behind them.</summary>
public class CutCorners : Component, IHitFilter
{
    /// <summary>1 leaves the diamond between the middles of the sides, 2 the whole rectangle.</summary>
    public float reach = 1;

    public bool IsHit(Vector2 screenPoint)
    {
        if (HitTest.ToLocal(Transform, screenPoint) is not { } point)
            return false;
        var fromMiddle = Vector2.Abs(point - Transform.Rect.Center) / (Transform.Rect.Size / 2);
        return fromMiddle.X + fromMiddle.Y <= reach;
    }
}
