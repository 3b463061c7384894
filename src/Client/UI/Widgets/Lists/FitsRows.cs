/// <summary>
/// Makes its panel as high as the rows of a list need that hangs on the panel's edges. The template says how high it gets at most.
/// </summary>
public sealed class FitsRows : Component
{
    const float Lowest = 420;

    /// <summary>In place of the rows stands a sign.</summary>
    const float LowestEmpty = 480;

    [Stored]
    ScrollRect list = null!;

    float highest;

    protected override void OnCreate() => highest = Transform.Size.Y;

    protected override void OnEnable() => list.OnValueChanged.Add(Fit);

    protected override void OnDisable() => list.OnValueChanged.Remove(Fit);

    void Fit(Vector2 _)
    {
        var around = Transform.Size.Y - list.Transform.Size.Y;
        var rows = list.Content!.Size.Y;
        Transform.Size = Transform.Size with { Y = Math.Clamp(around + rows, rows > 0 ? Lowest : LowestEmpty, highest) };
    }
}
