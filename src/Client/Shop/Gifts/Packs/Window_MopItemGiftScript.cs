/// <summary>A gift pack of the tickets that win a level again without a battle.</summary>
public class Window_MopItemGiftScript() : RewardListGiftWindow(GiftType.MopItemGift)
{
    protected override int? PayEntry => null;

    protected override void UpdateUIWidget(ConfSell row)
    {
        base.UpdateUIWidget(row);
        Bind<Image>("Image1").Tint(row.nameBgImageColor);
        Bind<Image>("Image6").SetSprite(IconType.Summon, row.bgImageFrame);
        Bind<Image>("Diamond").ShowSprite(IconType.Shop, row.itemImage.ElementAtOrDefault(0));
        Bind<Text>("Title").ShowTitle(row);
    }
}
