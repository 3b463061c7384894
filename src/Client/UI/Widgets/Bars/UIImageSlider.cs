/// <summary>A bar that shows its value by its width.</summary>
public class UIImageSlider : Component
{
    public float MinWidth;
    public float MaxWidth;

    float height;

    /// <param name="value">0 to 1.</param>
    public void SetData(float value) => Transform.Size = new(MathF.Min(MathF.Max(MaxWidth * value, MinWidth), MaxWidth), height);

    protected override void OnCreate() => height = Transform.Size.Y;
}
