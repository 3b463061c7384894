/// <summary>The resolution that the UI is laid out at: on a screen of another shape than the standard one, one side grows.</summary>
public class AspectRatioInfo
{
    /// <param name="maxAspectRatio">The tallest shape; a taller screen counts as this.</param>
    /// <param name="minAspectRatio">The widest shape; a wider screen counts as this.</param>
    /// <param name="standardResolution">What everything is drawn for.</param>
    public AspectRatioInfo(Vector2 maxAspectRatio, Vector2 minAspectRatio, Vector2 standardResolution)
    {
        MaxAspectRatio = maxAspectRatio;
        MinAspectRatio = minAspectRatio;
        StandardResolution = standardResolution;
        MaxAspectRatioValue = ratioValue(maxAspectRatio);
        MinAspectRatioValue = ratioValue(minAspectRatio);
        StandardAspectRatioValue = ratioValue(standardResolution);
    }

    public Vector2 MaxAspectRatio { get; }

    public Vector2 MinAspectRatio { get; }

    public Vector2 StandardResolution { get; }

    public Vector2 NowResolution { get; private set; }

    /// <summary>Width by height, as are the other ratio values.</summary>
    public float MaxAspectRatioValue { get; }

    public float MinAspectRatioValue { get; }

    public float StandardAspectRatioValue { get; }

    public float NowAspectRatioValue { get; private set; }

    /// <summary>How much longer the grown side is than the standard one.</summary>
    public float EnlargeMultiple { get; private set; } = 1;

    /// <summary>The width has grown, not the height.</summary>
    public bool IsEnlargeWidth { get; private set; }

    /// <summary>The screen's height by the standard height.</summary>
    public float RealMultiple { get; private set; }

    /// <summary>Fits the layout to a screen; again when its size changes.</summary>
    public void CalculationNowResolution(Vector2 screenResolution)
    {
        var shape = screenResolution;
        if (ratioValue(shape) < MaxAspectRatioValue)
            shape = MaxAspectRatio;
        else if (ratioValue(shape) > MinAspectRatioValue)
            shape = MinAspectRatio;

        NowAspectRatioValue = ratioValue(shape);
        RealMultiple = Screen.Height / StandardResolution.Y;
        IsEnlargeWidth = NowAspectRatioValue >= StandardAspectRatioValue;
        if (IsEnlargeWidth)
        {
            NowResolution = new Vector2(StandardResolution.Y / shape.Y * shape.X, StandardResolution.Y);
            EnlargeMultiple = NowResolution.X / StandardResolution.X;
        }
        else
        {
            NowResolution = new Vector2(StandardResolution.X, StandardResolution.X / shape.X * shape.Y);
            EnlargeMultiple = NowResolution.Y / StandardResolution.Y;
        }
    }

    static float ratioValue(Vector2 resolution) => resolution.X / resolution.Y;
}
