using System.Globalization;

/// <summary>Begins purchases.</summary>
public class ShopNetManager : Singleton<ShopNetManager>
{
    const int Platform = 1;
    const int PurchaseBegun = 330001;

    /// <summary>Orders a package for real money. Everything else follows from the server's answer.</summary>
    /// <param name="productSn">The package's key.</param>
    public void RequestRechargeOrder(int productSn)
    {
        if (BanModel.Instance.IsBan(BanType.CHARGE))
        {
            TipManager.ShowErrorTip(BanModel.Instance.GetBanReason(BanType.CHARGE), 0, true);
            return;
        }
        Orvex.Net.Net.Send(new CSRequestOrderId { platform = Platform, productSn = productSn }, true);
        WindowManager.ShowWindow(WindowType.Window_PurchaseLoading);
        GlobalConstants.GloablPurchaseGUid = CommonUtil.CreateOrderNo();
        DataCollectionManager.Instance.LoadSdkPayData(
            PurchaseBegun,
            GlobalConstants.GloablPurchaseGUid,
            productSn.ToString(CultureInfo.InvariantCulture),
            "",
            "",
            "",
            null
        );
    }

    /// <summary>Orders a gift pack for real money.</summary>
    /// <param name="payEntry">What analytics call the button that was pressed.</param>
    public void BuyGift(ShopGemsItem package, int payEntry)
    {
        RequestRechargeOrder(package.sn);
        ReportGiftBuy(package, payEntry, package.sn);
    }

    /// <summary>Asks for a gift pack that costs gems or nothing.</summary>
    public void BuyNoRechargeGift(int sn) => Orvex.Net.Net.Send(new CSBuyNoRechargeGift { sn = sn }, true);

    /// <param name="payEntry">What analytics call the button that was pressed; null for one that they don't count.</param>
    /// <param name="shownSn">The row of the table of sales that its window stands for.</param>
    public static void ReportGiftBuy(ShopGemsItem package, int? payEntry, int shownSn)
    {
        var analytics = DataCollectionManager.Instance;
        if (payEntry is { } entry)
            analytics.EnterPayDataCollection(entry, package.productId, "");
        analytics.SpecialSellBuyCollection(package.sn);
        analytics.SpecialSellShowCollection(shownSn, 0, 0, 0, 1, 0);
    }
}
