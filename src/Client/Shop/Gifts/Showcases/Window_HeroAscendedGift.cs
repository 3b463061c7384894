/// <summary>A gift pack of what lifts a hero to the next rank, listed beside one who has made it.</summary>
public class Window_HeroAscendedGift : ListedGiftWindow
{
    public sealed record Param(int giftId) : GiftParam(giftId);

    protected override void UpdateUIWidget(ConfSell row)
    {
        Bind<Image>("bg1").Tint(row.bgImageColor);
        Bind<Image>("describe_bg").Tint(row.rewardTitleColor);
        Bind<Image>("hero_bg").Tint(row.bgEffectColor);
        Bind<Image>("image_effect").Tint(row.bgEffectColor2);
        Bind<Image>("name_bg").Tint(row.nameBgImageColor);
        Bind<Image>("BgKuangImage").SetSprite(IconType.Gift, row.bgImageFrame);
        Bind<Text>("describe_bg/desc").SetI18N(row.itemDesc.ElementAtOrDefault(0));
        Bind<Text>("off_percent").ShowDiscount(row);
        Bind<Text>("flag/tip").SetI18N(row.ribbonDesc);
        Bind<Text>("name_bg/name").ShowTitle(row);
        ShowHero(Bind<Transform>("HeroBodyMask/GPos/HeroBodyPos"), row);
    }
}
