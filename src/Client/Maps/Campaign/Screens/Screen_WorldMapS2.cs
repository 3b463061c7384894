/// <summary>The second season's map.</summary>
public class Screen_WorldMapS2() : WorldMapScreen(Season.S2)
{
    protected override int m_MapListCount => 24;

    /// <summary>
    /// Kept in the model and not in the screen, apart from the other seasons' points.
    /// </summary>
    protected override Vector2? FocusPoint
    {
        get => Model.CurWorldMapS2Point;
        set => Model.SetWorldMapS2Point(value);
    }
}
