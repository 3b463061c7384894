/// <summary>A day of the winter calendar. Of a gift of several days it shows only the number: the window frames that gift.</summary>
public class ChristmasGiftItem : GiftBoxCell
{
    const string CoolColor = "#7AB6DB";

    public static readonly Boxes WinterBoxes = new("Ui_Sell_frame_48", "Ui_Sell_frame_49", "Ui_Sell_frame_50");

    public static ChristmasGiftItem GetItem(Transform parent) => UITemplate.Add<ChristmasGiftItem>("Window_Gift/ChristmasGiftItem", parent);

    public override void SetData(CalendarDay day)
    {
        base.SetData(day);
        ShowState(day.IsFree, WinterBoxes, CoolColor);
        if (!day.IsShared)
            return;
        Text_Grid.Color = Color.White;
        FrameGo.SetActive(day.IsFree);
        foreach (var part in new[] { BgGo, Image_Icon.SceneObject, todayEffectGo, todayOpenEffectGo })
            part.SetActive(false);
    }
}
