/// <summary>A bar that shows its value by its width.</summary>
public class UIImageSlider : Component
{
    public float MinWidth;
    public float MaxWidth;

    /// <param name="value">0 to 1.</param>
    public void SetData(float value) =>
        Transform.Size = Transform.Size with { X = MathF.Min(MathF.Max(MaxWidth * value, MinWidth), MaxWidth) };
}
