/// <summary>What a cut-out takes away of the screen. No desktop has one.</summary>
public static class CutOut
{
    public static bool Exists => false;

    /// <summary>The margins of such a screen.</summary>
    public static (float Top, float Bottom) Margins => (110, 64);
}
