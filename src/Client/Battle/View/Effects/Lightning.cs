/// <summary>A flash that jumps about between its object and a point, and is gone after a moment.</summary>
public class Lightning : LineStrip
{
    const float StepSeconds = 0.04f;
    const float PieceLength = 40;
    const float CoreShare = 0.35f;

    public float Seconds = 0.4f;

    /// <summary>How far it leaves the straight line.</summary>
    public float Spread = 14;

    float age;
    float nextJump;

    /// <summary>The end, in the object's own units.</summary>
    [NotStored]
    public Vector2 End;

    protected override void OnEnable() => age = nextJump = 0;

    protected override void OnUpdate()
    {
        age += Clock.Delta;
        Color = Color.WithAlpha(Math.Clamp(2 - 2 * age / Seconds, 0, 1));
        EndColor = EndColor.WithAlpha(Color.A);
        if (age < nextJump)
            return;
        nextJump = age + StepSeconds;
        Jump();
    }

    protected override void Draw(Painter painter)
    {
        base.Draw(painter);
        var glow = (StartWidth, EndWidth, Color, EndColor);
        var white = Color.White.WithAlpha(Color.A);
        StartWidth *= CoreShare;
        EndWidth *= CoreShare;
        Color = white;
        EndColor = white;
        base.Draw(painter);
        (StartWidth, EndWidth, Color, EndColor) = glow;
    }

    void Jump()
    {
        Points.Clear();
        var pieces = Math.Max((int)(End.Length() / PieceLength), 2);
        var side = End == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(new(-End.Y, End.X)) * Spread;
        for (var i = 0; i <= pieces; i++)
            Points.Add(End * i / pieces + (i == 0 || i == pieces ? Vector2.Zero : side * (MathUtil.Chance.NextSingle() * 2 - 1)));
    }
}
