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
        var analytics = DataCollectionManager.Instance;
        analytics.EnterPayDataCollection(payEntry, package.productId, "");
        analytics.SpecialSellBuyCollection(package.sn);
        analytics.SpecialSellShowCollection(package.sn, 0, 0, 0, 1, 0);
    }
}
