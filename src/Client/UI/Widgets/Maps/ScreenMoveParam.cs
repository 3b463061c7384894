/// <summary>How a map moves. Pairs hold a lower and an upper bound.</summary>
public class ScreenMoveParam
{
    const float OuterZoom = 0.1f;

    /// <summary>Share of the map's way that the layers behind it go, the other way round.</summary>
    public float middleMoveRate = 0.05f;
    public float distantMoveRate = 0.22f;

    /// <summary>Zoom for a pixel that two fingers part, from this many pixels a frame on.</summary>
    public float scaleDelta = 0.0015f;
    public float scaleStartParam = 2;

    /// <summary>Speed at which an overstretched zoom comes back.</summary>
    public float scaleSpeed = 12;

    /// <summary>Speed of drags, and of glides to a place that name none.</summary>
    public float operateMoveSpeed = 900;

    /// <summary>Speed at which an overstretched map comes back: a share of the speed it came with, within bounds.</summary>
    public float springbackSpeedRate = 0.32f;
    public float springbackMoveMinSpeed = 3;
    public float springbackMoveSpeed = 10;

    /// <summary>Share of its speed that a flung map loses in a second.</summary>
    public float inertiaAccSpeed = 3.6f;

    /// <summary>Pixels a frame.</summary>
    public Vector2 inertiaStartSpeedRange = new(2, 80);

    /// <summary>The zoom at rest, and as far as it can be stretched.</summary>
    public Vector2 scaleRange;
    public Vector2 scaleOuterRange;

    /// <summary>Where the map may rest; the ranges grow with the zoom.</summary>
    public Vector2 xRange;
    public Vector2 yRange;

    /// <summary>How much further it can be dragged.</summary>
    public float outerRangeRate;

    /// <summary>Factor of the ranges at the lowest and at the highest zoom.</summary>
    public Vector2 rectLimitScaleRateRange = new(1.2f, 1.5f);

    /// <summary>Share of a drag that still moves the map beyond its range.</summary>
    public float exceedRangeMoveRate = 0.3f;

    /// <summary>A glide that is this near jumps to its end.</summary>
    public float lerpMoveStopDistance = 10;

    /// <summary>Upper end of the band of the screen in which a building already shows well.</summary>
    public float SkipMoveTop => Screen.Height - skipMoveBottom;

    public float skipMoveBottom => 500;

    public void SetRange(Vector2 scaleRange, Vector2 xRange, Vector2 yRange)
    {
        this.scaleRange = scaleRange;
        this.xRange = xRange;
        this.yRange = yRange;
        scaleOuterRange = new(scaleRange.X - OuterZoom, scaleRange.Y + OuterZoom);
    }
}
