/// <summary>A gift pack that a hero brings to the table: gems and one thing, or two things.</summary>
public class Window_PubGift() : GroupedGiftWindow(GiftType.PubGift)
{
    protected override void UpdateUIWidget(ConfSell row)
    {
        base.UpdateUIWidget(row);
        Bind<Transform>("Model").SetModel(row);
        Bind<Image>("Rect_Effect1/Image_Bg1").Tint(row.bgEffectColor);
        Bind<Image>("Rect_Effect2/Image_Bg1").Tint(row.bgEffectColor);
        Bind<Image>("Rect_Effect1/Image_Bg2").Tint(row.bgEffectColor2);
        Bind<Image>("Rect_Effect2/Image_Bg2").Tint(row.bgEffectColor2);
        Bind<Image>("Bg").Tint(row.bgImageColor);
        mStock!.Tint(row.stockColor);
    }

    protected override void SetAward(ConfSell row, DDropInfo drop)
    {
        ShowPair(drop, drop.diamond > 0);
        ShowRow(DropAwards.Things(drop, RowScale), drop.diamond <= 0);
    }
}
