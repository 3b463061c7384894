/// <summary>Colours that windows give to texts and frames.</summary>
public static class UIColor
{
    /// <summary>
    /// Parsed once, when the class is first used, and shared from then on; readonly keeps one
    /// window from changing a colour for the others.
    /// </summary>
    public static readonly Color blue1 = Color.Parse("#A1CAEC");
    public static readonly Color blue2 = Color.Parse("#4ECFFF");
    public static readonly Color gray = Color.Parse("#9B9B9C");
    public static readonly Color org1 = Color.Parse("#FA8303");
    /// <summary>
    /// 240 of 255 in each channel, so a little darker than pure white.
    /// </summary>
    public static readonly Color white1 = Color.Parse("#F0F0F0");
    public static readonly Color red1 = Color.Parse("#B2313D");
    public static readonly Color red2 = Color.Parse("#EEBBBB");
    public static readonly Color red3 = Color.Parse("#F65356");
    public static readonly Color green1 = Color.Parse("#ADFF31");
    public static readonly Color yellow1 = Color.Parse("#FFF1A5");
}
