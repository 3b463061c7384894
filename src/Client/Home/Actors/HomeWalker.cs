/// <summary>
/// A figure that walks from point to point on the home map. It stands among the plots, in the order of depth, so that it passes behind
/// what is built before it.
/// </summary>
public abstract class HomeWalker
{
    const float PauseSeconds = 1.5f;

    readonly Vector2[] points;
    Vector2 startPos;
    Vector2 endPos;
    float moveSumTime;
    float alreadyTime;
    float pauseLeft;
    bool reverse;

    protected int currentIndex;
    protected int nextIndex;

    protected HomeWalker(Transform stage, string template, string name, float scale, IEnumerable<Vector2> path, int firstPoint)
    {
        points = [.. path];
        nextIndex = firstPoint;
        Body = UITemplate.Add<HomeFigure>("Home/" + template, stage);
        Body.SceneObject.Name = name;
        Body.Transform.LocalScale = new(scale);
    }

    public HomeFigure Body { get; }

    /// <summary>In units of the map a second.</summary>
    public abstract float MoveSpeed { get; }

    /// <summary>How many directions it tells apart.</summary>
    protected virtual int Sectors => 8;

    protected IReadOnlyList<Vector2> Points => points;

    /// <summary>Degrees from straight up, with the clock.</summary>
    public static float GetAngle(Vector2 direction) => MathF.Atan2(direction.X, direction.Y) * 57.29578f;

    /// <summary>The sector of a direction, from 1 for up over the left side to down; the right side is the left one mirrored.</summary>
    public static (int Dir, bool IsFlip) GetDirection(Vector2 direction, int dirNum)
    {
        var angle = GetAngle(direction);
        var sector = (int)MathF.Round((360 - (angle < 0 ? angle + 360 : angle)) / (360f / dirNum)) + 1;
        return sector > dirNum / 2 + 1 ? (dirNum + 2 - sector, true) : (sector, false);
    }

    /// <summary>What is left of the step at the end of a stretch is dropped.</summary>
    public virtual void OnUpdate(float delta)
    {
        if (pauseLeft > 0)
        {
            if ((pauseLeft -= delta) <= 0)
                StopWave();
            return;
        }
        alreadyTime += delta;
        if (alreadyTime < moveSumTime)
        {
            Body.StandAt(Vector2.Lerp(startPos, endPos, alreadyTime / moveSumTime));
            return;
        }
        Next();
        StartMove();
    }

    public void StopWave()
    {
        pauseLeft = 0;
        Body.Play(HomeFigure.Walk);
    }

    public void Dispose() => EngineObject.DestroyNow(Body.SceneObject);

    /// <summary>To and fro along the path.</summary>
    protected virtual void Next()
    {
        currentIndex = nextIndex;
        if (currentIndex == 0 || currentIndex == points.Length - 1)
            reverse = currentIndex > 0;
        nextIndex = Math.Clamp(currentIndex + (reverse ? -1 : 1), 0, points.Length - 1);
    }

    protected virtual void StartMove()
    {
        startPos = points[currentIndex];
        endPos = points[nextIndex];
        alreadyTime = 0;
        moveSumTime = Vector2.Distance(startPos, endPos) / MoveSpeed;
        SetAnim(endPos - startPos);
    }

    protected void SetAnim(Vector2 direction) => Body.Face(right: GetDirection(direction, Sectors).IsFlip);

    protected void SetOff()
    {
        Next();
        StartMove();
        Body.StandAt(startPos);
        Body.Play(HomeFigure.Walk);
    }

    /// <summary>Stands for a moment with another movement; not again before that is over.</summary>
    protected void Pause(string movement)
    {
        if (pauseLeft > 0)
            return;
        pauseLeft = PauseSeconds;
        Body.Play(movement);
    }
}
