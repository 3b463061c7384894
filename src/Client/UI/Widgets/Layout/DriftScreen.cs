/// <summary>
/// Keeps its rectangle clear of what a cut-out screen takes away. Put it only where that is so: it insets on every screen.
/// </summary>
public abstract class SafeAreaInset : Component
{
    /// <summary>Moves the upper and the lower edge; null leaves one alone.</summary>
    protected void Inset(float? top, float? bottom)
    {
        if (top is { } upper)
            Transform.OffsetMax = Transform.OffsetMax with { Y = upper };
        if (bottom is { } lower)
            Transform.OffsetMin = Transform.OffsetMin with { Y = lower };
    }

    protected static (float Top, float Bottom) Margins => CutOut.Margins;
}

/// <summary>At both ends, from the start.</summary>
public class DriftScreenHelper : SafeAreaInset
{
    protected override void OnStart() => Inset(-Margins.Top, Margins.Bottom);
}

/// <summary>At the top, from the start.</summary>
public class DriftScreenTopHelper : SafeAreaInset
{
    protected override void OnStart() => Inset(-Margins.Top, null);
}

/// <summary>At the bottom, when its window has opened.</summary>
public class DriftScreenBottomHelper : SafeAreaInset
{
    /// <summary>Does nothing on a screen without a cut-out.</summary>
    public static void Fit(SceneObject window)
    {
        if (CutOut.Exists)
            EngineUtil.TouchComponent<DriftScreenBottomHelper>(window).UpdateDrift();
    }

    public void UpdateDrift() => Inset(0, Margins.Bottom);
}

/// <summary>Reaches up behind the cut-out again, for pictures that fill the whole screen.</summary>
public class DriftScreenRevertHelper : SafeAreaInset
{
    public void UpdateDrift() => Inset(Margins.Top, 0);
}
