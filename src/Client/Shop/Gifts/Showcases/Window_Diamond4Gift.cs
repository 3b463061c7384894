/// <summary>A gift pack of gems and a long list of things.</summary>
public class Window_Diamond4Gift : ListedGiftWindow
{
    public sealed record Param(int giftId) : GiftParam(giftId);

    protected override void bindingData()
    {
        base.bindingData();
        // The stock text is bound here because this window descends from ListedGiftWindow, which
        // binds none, and not from GemGiftWindow, which does.
        BindStock("stock_text");
    }

    protected override void UpdateUIWidget(ConfSell row)
    {
        Bind<Image>("bg1").SetSprite(IconType.Gift, row.bgImage);
        Bind<Image>("BgKuangImage").SetSprite(IconType.Gift, row.bgImageFrame);
        Bind<Image>("describe_bg").Tint(row.rewardTitleColor);
        // A row without descriptions yields null here instead of throwing on the index.
        Bind<Text>("describe_bg/desc").Content = TextOf(row.itemDesc.ElementAtOrDefault(0));
        // Both icons take the same sprite, one on each side of the description.
        Bind<Image>("describe_bg/desc_icon1").ShowSprite(IconType.BattleUIMatch, row.rewardTitleBg);
        Bind<Image>("describe_bg/desc_icon2").ShowSprite(IconType.BattleUIMatch, row.rewardTitleBg);
        Bind<Transform>("Title").ShowLayeredTitle(row);
    }
}
