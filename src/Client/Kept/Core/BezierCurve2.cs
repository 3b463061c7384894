/// <summary>A straight segment.</summary>
public class BezierCurve2 : BezierCurve
{
    public Vector3 p0;
    public Vector3 p1;

    public BezierCurve2() { }

    public BezierCurve2(Vector3 p0, Vector3 p1) => SetPoints(p0, p1);

    public BezierCurve2(Vector3[] ps) => SetPoints(ps);

    public void SetPoints(Vector3 p0, Vector3 p1)
    {
        this.p0 = p0;
        this.p1 = p1;
    }

    /// <summary>Takes the first 2 points.</summary>
    public void SetPoints(Vector3[] ps)
    {
        // Longer arrays pass and their further points are ignored; a null array fails at Length.
        if (ps.Length < 2)
            throw new ArgumentException("BezierCurve2 must have 2 points.");
        SetPoints(ps[0], ps[1]);
    }

    public override Vector3 Evaluate(float t)
    {
        // The weights a and t add up to 1: t = 0.25 gives three quarters of p0 and one quarter of
        // p1.
        var a = 1 - t;
        return a * p0 + t * p1;
    }
}
