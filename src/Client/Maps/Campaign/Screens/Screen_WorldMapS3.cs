/// <summary>The third season's map.</summary>
public class Screen_WorldMapS3() : WorldMapScreen(Season.S3)
{
    protected override int m_MapListCount => 30;

    /// <summary>
    /// Kept in the model and not in the screen, apart from the other seasons' points.
    /// </summary>
    protected override Vector2? FocusPoint
    {
        get => Model.CurWorldMapS3Point;
        set => Model.SetWorldMapS3Point(value);
    }
}
