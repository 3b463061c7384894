/// <summary>An icon that waits unseen for its turn, and then flies along a curve.</summary>
public abstract class FlyingIcon : Component
{
    const int bezierMaxPoint = 30;
    const float StepSeconds = 0.02f;

    Vector3 bezierOffset;
    double delayTime;
    int bezierIndex;

    public abstract Vector3 StartPos { get; }

    public abstract Vector3 EndPos { get; }

    protected abstract SceneObject Picture { get; }

    /// <summary>
    /// At t = 0 this gives p0 and at t = 1 p2. It only bends towards p1: at 0.5 the weights are
    /// 0.25, 0.5 and 0.25.
    /// </summary>
    public static Vector3 GetBezier2Pos(Vector3 p0, Vector3 p1, Vector3 p2, float t) =>
        (1 - t) * (1 - t) * p0 + 2 * t * (1 - t) * p1 + t * t * p2;

    /// <summary>
    /// Must take the icon out of flight, since the index stays past the end and the next update
    /// would land it again.
    /// </summary>
    protected abstract void Land();

    /// <param name="sway">How far the curve may bend to either side.</param>
    protected void TakeOff(float delay, float sway = 1)
    {
        Transform.Position = StartPos;
        bezierIndex = 0;
        bezierOffset = new((MathUtil.Chance.NextSingle() * 2 - 1) * sway, 1, 0);
        delayTime = Clock.RealTime + delay;
    }

    protected override void OnLateUpdate()
    {
        var flies = Clock.RealTime >= delayTime;
        Picture.SetActive(flies);
        if (!flies)
            Transform.Position = StartPos;
        else if (bezierIndex > bezierMaxPoint)
            Land();
        else
        {
            // Both ends are read anew each frame, so the curve follows a start or target that
            // moves.
            Transform.Position = GetBezier2Pos(StartPos, StartPos + bezierOffset, EndPos, (float)bezierIndex / bezierMaxPoint);
            // A slow frame skips points to keep pace: 0.05 seconds advance the index by 2. Max
            // keeps a fast frame from standing still.
            bezierIndex += Math.Max(1, (int)(Clock.UnscaledDelta / StepSeconds));
        }
    }
}
