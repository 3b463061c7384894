/// <summary>A curve of three points.</summary>
public class BezierCurve3 : BezierCurve
{
    public Vector3 p0;
    public Vector3 p1;
    public Vector3 p2;

    public BezierCurve3() { }

    public BezierCurve3(Vector3 p0, Vector3 p1, Vector3 p2) => SetPoints(p0, p1, p2);

    public BezierCurve3(Vector3[] ps) => SetPoints(ps);

    public void SetPoints(Vector3 p0, Vector3 p1, Vector3 p2)
    {
        this.p0 = p0;
        this.p1 = p1;
        this.p2 = p2;
    }

    /// <summary>Takes the first 3 points.</summary>
    public void SetPoints(Vector3[] ps)
    {
        // Only a shortage is refused; from an array of five points the last two are ignored.
        if (ps.Length < 3)
            throw new ArgumentException("BezierCurve3 must have 3 points.");
        SetPoints(ps[0], ps[1], ps[2]);
    }

    public override Vector3 Evaluate(float t)
    {
        // The weights add up to 1. At t = 0.5 they are 0.25, 0.5 and 0.25, so p1 pulls the curve
        // towards itself without lying on it in general.
        var a = 1 - t;
        return a * a * p0 + (t + t) * a * p1 + t * t * p2;
    }
}
