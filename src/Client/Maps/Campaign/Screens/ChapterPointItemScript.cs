/// <summary>The three dots that lead to a level of a chapter.</summary>
public class ChapterPointItemScript : Component
{
    public Image Image_Point1 = null!;
    public Image Image_Point2 = null!;
    public Image Image_Point3 = null!;

    public static void ShowDot(Image dot, bool isLit) => dot.SetSprite(IconType.WorldMap, isLit ? "UI_mission_005" : "UI_mission_004");

    /// <summary>
    /// All three dots take the state of the level they lead to: unlit while it is locked, lit once
    /// it is open or passed. Window_ChapterInfoScript lays the road through the same positions.
    /// </summary>
    public void SetData(LevelInfo level)
    {
        Place(Image_Point1, level.PointPos1);
        Place(Image_Point2, level.PointPos2);
        Place(Image_Point3, level.PointPos3);

        void Place(Image dot, Vector2 place)
        {
            dot.Transform.AnchoredPosition = place;
            ShowDot(dot, isLit: level.LevelState != LevelState.Lock);
        }
    }
}
