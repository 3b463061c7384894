/// <summary>A gift pack of gems and five things under the portrait of a legend.</summary>
public class Window_MythologyGift : DescribedGiftWindow
{
    public sealed record Param(int giftId) : GiftParam(giftId);

    protected override void ShowGuest(ConfSell row)
    {
        Bind<Image>("Img_Avatar").ShowSprite(IconType.Shop, row.itemImage.ElementAtOrDefault(1));
        TintIfGiven("bg1", row.bgImageColor);
        TintIfGiven("Rect_Effect/Image_Bg1", row.bgEffectColor);
        TintIfGiven("Rect_Effect/Image_Bg2", row.bgEffectColor2);
    }

    void TintIfGiven(string path, string color)
    {
        if (color != "")
            Bind<Image>(path).Tint(color);
    }
}
