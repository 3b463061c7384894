/*
 * Shows the monthly pack on offer and paints its window from the pack's row in the table of sales.
 * UpdateData asks GiftModel for the offer, UpdateUIWidget sets pictures, colours and texts from
 * the row, and SetAward writes the gems as a plain number and gives the other rewards cells. The
 * fields Text_Time, mStock and mPrice come from the base class, and bindingData has to fill them
 * first: UpdateUIWidget tints mStock without a null check.
 */
using System.Globalization;

/// <summary>The gift pack that comes once a month: a heap of gems over a row of things.</summary>
public class Window_MonthlyGift : PackWindow
{
    protected override CloseReport Reports => CloseReport.EveryClosing;

    protected override void bindingData()
    {
        Text_Time = Bind<Text>("Time_bg/time_cd");
        mStock = Bind<Text>("Stock_text");
        mPrice = Bind<Text>("GameButton_Ok/price");
        BindButton("GameButton_Close", HideWindow);
        BindButton("GameButton_Ok", BuyPack);
    }

    protected override void OnOpen()
    {
        // A missing offer is only logged. The base class still runs its own opening afterwards.
        if (UpdateData() == null)
            LogHub.Error("MonthlyGift data is null");
        base.OnOpen();
    }

    protected override GiftOffer? UpdateData() => GiftOffer.Of(GiftModel.Instance.GetGift(GiftType.MonthlyGift));

    protected override void UpdateUIWidget(ConfSell row)
    {
        // This row names the icon set of its picture.
        if (Enum.TryParse<IconType>(row.rewardTitleBg, out var pictures))
            Bind<Image>("Bg1").SetSprite(pictures, row.bgImage);
        Bind<Image>("Bg2").Tint(row.bgImageColor);
        Bind<Image>("Bg3").Tint(row.rewardTitleColor);
        Bind<Image>("BgKuangImage").SetSprite(IconType.Gift, row.bgImageFrame);
        // With an empty list the picture stays as it is.
        if (row.itemImage is [var gems, ..])
            Bind<Image>("Diamond").SetSprite(IconType.Shop, gems);
        Bind<Image>("Rect_Effect/Image_Bg1").Tint(row.bgEffectColor);
        Bind<Image>("Rect_Effect/Image_Bg2").Tint(row.bgEffectColor2);
        Bind<Text>("Title").ShowTitle(row);
        Bind<Text>("GiftDesc").ShowLine(row.desc, row.descColor, row.descColor2);
        Bind<Text>("RewardDesc").ShowLine(row.dalySRewardTitle, row.dalySRewardTitleColor1, row.dalySRewardTitleColor2);
        Bind<Text>("Hot_sale/Text").ShowDiscount(row);
        mStock!.Tint(row.stockColor);
    }

    protected override void SetAward(ConfSell row, DDropInfo drop)
    {
        // The gems get no cell, just this number, without group separators in any culture: 12000
        // stays 12000.
        Bind<Text>("Diamond/num").Content = drop.diamond.ToString(CultureInfo.InvariantCulture);
        Bind<Transform>("Rect_Reward").SetAwardItems(Bind<AwardItemScript1>("Item"), DropAwards.Things(drop, 1));
    }
}
