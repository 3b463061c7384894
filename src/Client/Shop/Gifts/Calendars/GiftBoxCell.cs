/// <summary>A day with a box that is closed, opened or missed.</summary>
public abstract class GiftBoxCell : DayCell
{
    const string FreeColor = "#FFF1A5";
    const string White = "#FFFFFF";

    // The template sets these.
    public Image Image_Icon = null!;
    public SceneObject todayEffectGo = null!;
    public SceneObject todayOpenEffectGo = null!;
    public SceneObject BgGo = null!;

    /// <summary>Marks a day that costs nothing.</summary>
    public SceneObject FrameGo = null!;

    /// <summary>Sprites of the gift icons.</summary>
    public readonly record struct Boxes(string Closed, string Opened, string Missed)
    {
        public string For(DayState state) =>
            state switch
            {
                DayState.TakenToday or DayState.Taken => Opened,
                DayState.Missed => Missed,
                _ => Closed,
            };
    }

    /// <param name="coolColor">Of the number of a day that is empty or over.</param>
    protected void ShowState(bool isFree, Boxes boxes, string coolColor)
    {
        BgGo.SetActive(state != DayState.Empty);
        FrameGo.SetActive(isFree && state is not (DayState.Empty or DayState.Missed));
        todayEffectGo.SetActive(state == DayState.Today);
        todayOpenEffectGo.SetActive(state == DayState.TakenToday);
        Image_Icon.ShowSprite(IconType.Gift, state == DayState.Empty ? null : boxes.For(state));
        Text_Grid.Tint(
            state switch
            {
                DayState.Coming => isFree ? FreeColor : White,
                DayState.Today or DayState.TakenToday => White,
                _ => coolColor,
            }
        );
    }
}
