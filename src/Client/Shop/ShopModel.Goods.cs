// Purchases for gems.
public partial class ShopModel
{
    const float HighToast = 200;

    /// <summary>What was asked for last; the answer only says yes or no.</summary>
    (int ShopSn, IconType IconType, string IconName, int Count, int Gems) asked;

    /// <param name="num">How much the receipt shows.</param>
    /// <param name="count">How often the row is bought.</param>
    public void CSBuyShopItem(int sn, IconType iconType, string iconName, int num, int count, int costGemcount)
    {
        asked = (sn, iconType, iconName, num, costGemcount);
        Orvex.Net.Net.Send(new CSBuyShopItem { sn = sn, count = count }, true);
    }

    /// <summary>Shows what was bought last.</summary>
    public void SCBuyShopItemResult()
    {
        if (ConfShop.Get(asked.ShopSn) is not { } row)
            return;
        SDKManager.Instance?.CurrencyChange(-asked.Gems, row.shopName != "" ? row.shopName : ConfItem.Get(row.value)?.name ?? "");
        if (row.typeId == ShopGoodsType.HeroBag)
            Window_ExtenHeroBagScript.Open();
        else if (row.typeId == ShopGoodsType.Team)
        {
            var teams = EditTeamNewModel.NormalTeamList.Count;
            TipManager.ShowErrorTip(TextOf("shop_extra_team_tips_001", teams - 1, teams), HighToast, false);
        }
        else if (ShopGoodsType.IsItem(row))
        {
            WindowManager.ShowWindow(
                WindowType.Window_GetAward,
                new Window_GetAwardScript.Param(
                    TextOf("putchase_completed_txt"),
                    asked.IconType,
                    asked.IconName,
                    NumHelper.ToNumberString(asked.Count)
                )
            );
        }
    }

    /// <summary>A gift pack has been paid for with gems, or was free.</summary>
    public void OnSCBuyNoRechargeGift(SCBuyNoRechargeGift message)
    {
        if (!message.result)
            ShopDialogs.Refused();
        if (!message.result || GetShopGemsItem(message.sn) is not { type: PackageType.Gift or PackageType.OtherGift } item)
            return;
        ReportPayment(item, NameOf(item), "");
        DataCollectionManager.Instance.SpecialSellShowCollection(item.sn, 0, 0, 0, 0, 1);
        ShopDialogs.ShowReward(message.dropInfo);
    }
}
