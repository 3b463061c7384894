/// <summary>A curve through space. The number in a curve's name is the number of its points.</summary>
public abstract class BezierCurve
{
    /// <summary>The point at t, from 0 at the first point to 1 at the last; beyond that the curve goes on.</summary>
    public abstract Vector3 Evaluate(float t);
}
