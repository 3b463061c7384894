/// <summary>A curve of four points.</summary>
public class BezierCurve4 : BezierCurve
{
    public Vector3 p0;
    public Vector3 p1;
    public Vector3 p2;
    public Vector3 p3;

    public BezierCurve4() { }

    public BezierCurve4(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3) => SetPoints(p0, p1, p2, p3);

    public BezierCurve4(Vector3[] ps) => SetPoints(ps);

    public void SetPoints(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3)
    {
        this.p0 = p0;
        this.p1 = p1;
        this.p2 = p2;
        this.p3 = p3;
    }

    /// <summary>Takes the first 4 points.</summary>
    public void SetPoints(Vector3[] ps)
    {
        // An array that is too short is refused before any field changes, so the old points stay.
        if (ps.Length < 4)
            throw new ArgumentException("BezierCurve4 must have 4 points.");
        SetPoints(ps[0], ps[1], ps[2], ps[3]);
    }

    public override Vector3 Evaluate(float t)
    {
        // The weights add up to 1. At t = 0.5 they are 0.125, 0.375, 0.375 and 0.125. At t = 0
        // only p0 counts, at t = 1 only p3.
        var a = 1 - t;
        return a * (a * a) * p0 + t * 3 * (a * a) * p1 + a * (t * t * 3) * p2 + t * t * t * p3;
    }
}
