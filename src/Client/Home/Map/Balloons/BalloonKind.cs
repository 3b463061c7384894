/// <summary>What a balloon shows and does.</summary>
public sealed record BalloonKind(BalloonType Type, IconType IconType, string Icon, Action? Click)
{
    /// <summary>From what it hovers over, in world units while the map is not zoomed.</summary>
    public Vector2 Offset { get; init; } = new(0, 0.62f);

    /// <summary>The balloon is amber while this holds.</summary>
    public Func<bool>? IsFull { get; init; }
}
