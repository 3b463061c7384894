/// <summary>Looks at the war's map: the player drags and zooms it, and the map itself moves it to a fighter or along a flight.</summary>
public sealed class WarCamera
{
    const float Near = 1.8f;
    const float BackedOff = 1.3f;
    const float LookSeconds = 0.2f;
    const float BackOffSeconds = 0.6f;

    readonly Transform map;

    public WarCamera(Transform map)
    {
        this.map = map;
        Control = new(map, new(1, Near), new(-300, 300), new(-960, 960), 1.3f);
        // Near, every slot can stand in the middle.
        Control.moveParam.rectLimitScaleRateRange = new(1, 1.6f);
    }

    public ScreenMoveCtl Control { get; }

    /// <summary>The place in the middle of the screen, and the zoom as its third number.</summary>
    Vector3 View
    {
        get => new(-Control.Point / Control.CurrentScale, Control.CurrentScale);
        set
        {
            Control.SetScale(value.Z);
            Control.Point = new Vector2(-value.X, -value.Y) * value.Z;
            Control.UpdatePosition(false, false);
        }
    }

    public void Reset()
    {
        Stop();
        View = new(0, 0, 1);
    }

    public void LookAt(Vector3 place, bool isAtOnce) => GlideTo(place with { Z = Near }, isAtOnce ? 0 : LookSeconds);

    public void BackOff(Vector3 place) => GlideTo(place with { Z = BackedOff }, BackOffSeconds);

    public void Follow(Vector3[] path, float seconds)
    {
        Stop();
        Tween.Along(path, place => View = place with { Z = Control.CurrentScale }, seconds, map);
    }

    /// <summary>Leaves the map to the player's finger.</summary>
    public void Stop() => Tween.StopOf(map);

    void GlideTo(Vector3 view, float seconds)
    {
        Stop();
        Control.StopMove(true);
        if (seconds > 0)
            Tween.To(() => View, value => View = value, view, seconds, map);
        else
            View = view;
    }
}
