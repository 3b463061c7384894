/// <summary>The gift packs for beginners: a hero and three things. It has no cells, so its row's words and pictures tell all.</summary>
public class Window_NewbieGift : ShowcaseGiftWindow
{
    public sealed record Param(int giftId) : GiftParam(giftId);

    const int FirstPack = 10101;
    const int SecondPack = 10102;
    /// <summary>
    /// The lines des1 to des6 take entries 0 to 5 of itemDesc. The entry after them, at index 6, is
    /// the tip of the third gift.
    /// </summary>
    const int Descriptions = 6;
    /// <summary>
    /// Counted in characters. "12:34" has five and is written at size 40, while "1:02:03" has seven
    /// and drops to 30.
    /// </summary>
    const int LongTime = 7;
    const float GlowAlpha = 0.49f;

    protected override CloseReport Reports => CloseReport.OwnClosings;

    protected override void bindingData()
    {
        base.bindingData();
        BindStock("stock_text");
    }

    protected override void UpdateUIWidget(ConfSell row)
    {
        Bind<Image>("bg1").Tint(row.bgImageColor);
        Bind<Image>("describe_bg").Tint(row.rewardTitleColor);
        Bind<Image>("hero_bg").Tint(row.bgEffectColor);
        // The row gives only the hue: whatever alpha its colour carries is replaced by GlowAlpha,
        // so the glow stays translucent.
        Bind<Image>("Image_Bg1").Color = CommonUtil.GetColorFromHtml(row.itemImageEffectColor1) with { A = GlowAlpha };
        Bind<Image>("Image_Bg2").Tint(row.itemImageEffectColor2);
        Bind<Text>("off_percent").ShowDiscount(row);
        Bind<Text>("flag/tip").SetI18N(row.ribbonDesc);
        var title = Bind<Text>("name_bg/name");
        title.SetI18N(row.name);
        title.Shade(row.nameColor1, row.nameColor2);
        // ShowLook knows just two looks and would give any other pack the second one. The check
        // leaves other packs with the floor, frames and outline of the template.
        if (row.sn is FirstPack or SecondPack)
            ShowLook(title, isFirst: row.sn == FirstPack);
        ShowContents(row);
        ShowHero(Bind<Transform>("HeroBodyMask/GPos/HeroBodyPos"), row);
    }

    protected override void UpdateTxt(string timeLeft)
    {
        base.UpdateTxt(timeLeft);
        // The size is chosen again with each new text, so it grows back once the time left gets
        // shorter.
        Text_Time.FontSize = timeLeft.Length < LongTime ? 40 : 30;
    }

    void ShowLook(Text title, bool isFirst)
    {
        Bind<SceneObject>("floor").SetActive(isFirst);
        if (isFirst)
            Bind<Image>("middle_bg").SetSprite(IconType.Public, "Ui_common_frame_190");
        else
            Bind<Image>("middle_bg").SetSprite(IconType.Gift, "Ui_Sell_frame_09");
        Bind<Image>("BgKuangImage").SetSprite(IconType.Gift, isFirst ? "Ui_Sell_frame_11" : "Ui_Sell_frame_12");
        title.Outline(isFirst ? "#6C3A10" : "#331560");
    }

    void ShowContents(ConfSell row)
    {
        // Lines beyond the end of itemDesc get null, so a row may have fewer than six descriptions
        // without an index error.
        for (var i = 0; i < Descriptions; i++)
        {
            var line = Bind<Text>($"des{i + 1}");
            line.SetI18N(row.itemDesc.ElementAtOrDefault(i));
            // The first line keeps the colour of the template; the row's colour applies from des2
            // on.
            if (i > 0)
                line.Tint(row.itemDescColor);
        }
        Bind<Text>("gift3_tip/tip").SetI18N(row.itemDesc.ElementAtOrDefault(Descriptions));
        // The first picture comes from the shop's sprites and the other two from the item icons,
        // so the order of itemImage in the row matters.
        Bind<Image>("gift1").ShowSprite(IconType.Shop, row.itemImage.ElementAtOrDefault(0));
        Bind<Image>("gift2").ShowSprite(IconType.Item, row.itemImage.ElementAtOrDefault(1));
        Bind<Image>("gift3").ShowSprite(IconType.Item, row.itemImage.ElementAtOrDefault(2));
    }
}
