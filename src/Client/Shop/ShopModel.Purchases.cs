/*
 * Follows a real-money purchase from the server's answer to its confirmation.
 * ShopNetManager.RequestRechargeOrder sends the order, opens the loading window and sets the
 * global purchase id; SCRequestOrderId then closes that window and starts the store's payment.
 * Confirmation arrives separately, as SCRechargeSuccess for gems or SCRechargeSuccessVipAndGift
 * for the rest. Both look the package up in the list that SCRechargePackageList filled, and stop
 * when its sn isn't there.
 */
using System.Globalization;

// The road of a purchase for real money: an order, the store's payment, the server's confirmation.
public partial class ShopModel
{
    const int GemsBought = 100000;
    const int SubscriptionBought = 100001;
    const int OrderAnswered = 330002;

    /// <summary>What analytics call the purchases that they count one by one.</summary>
    static readonly Dictionary<(int Type, int Sn), string> trackedPurchases = new()
    {
        [(1, 1)] = "oil_topup_1",
        [(1, 2)] = "oil_topup_2",
        [(1, 3)] = "oil_topup_3",
        [(1, 4)] = "oil_topup_4",
        [(1, 5)] = "oil_topup_5",
        [(1, 6)] = "oil_topup_6",
        [(2, 201)] = "benefit_vip30",
        [(2, 202)] = "benefit_vip365",
        [(2, 22201)] = "benefit_battlepass",
    };

    /// <summary>The server has taken the order, so the store may ask for the money; or it says why not.</summary>
    public void SCRequestOrderId(SCRequestOrderId message)
    {
        // Closed before the result is looked at, so that a refusal doesn't leave the loading
        // window up.
        WindowManager.HideWindow(WindowType.Window_PurchaseLoading);
        if (message.ret != 0)
        {
            // Refuse also informs the player; the text it returns becomes the reported status.
            ReportOrder(Refuse(message.ret));
            return;
        }
        if (GetShopGemsItem(message.productSn) is { } item)
        {
            var name = NameOf(item);
            LogHub.Info("sdk------------gppay========" + name);
            // The invariant culture reads "4.99" as 4.99 even where the decimal sign is a comma.
            // Text that is no number leaves amount at 0.
            _ = double.TryParse(item.showPrice, NumberStyles.Float, CultureInfo.InvariantCulture, out var amount);
            SDKManager.Instance?.GPPay(
                item.sn.ToString(CultureInfo.InvariantCulture),
                item.productId,
                message.orderId,
                name,
                amount,
                item.currenctCode,
                GlobalConstants.GloablPurchaseGUid
            );
        }
        ReportOrder("success");
    }

    /// <summary>Gems have been paid for and are the player's.</summary>
    public void SCRechargeSuccess(SCRechargeSuccess message)
    {
        if (GetShopGemsItem(message.productSn) is not { } item)
        {
            LogHub.Info("sdk-----------SCRechargeSuccess--failed-");
            return;
        }
        DataCollectionManager.Instance.RechargeCollection(GemsBought, message.diamond);
        SendSdkTrackGameEvent(item);
        var name = NameOf(item);
        ReportPayment(item, name, message.transId);
        if (message.diamond > 0)
            SDKManager.Instance?.CurrencyChange(message.diamond, name);
        // Queued before the player is told by either way below, so the amount is already waiting.
        // With the shop open the window comes at once; otherwise a queued message stands in for
        // it.
        gemQueue.Enqueue(message.diamond);
        if (!WindowManager.IsOpen(WindowType.Window_Shop))
            MessageQueueManager.Instance.AddMessage(MessageQueueType.BuyGemSuccess);
        else
            Window_GetDiamondScript.Open();
        LogHub.Info($"sdk-----------SCRechargeSuccess--success-{message.diamond}-----{message.transId}");
    }

    /// <summary>Something other than gems has been paid for.</summary>
    public void SCRechargeSuccessVipAndGift(SCRechargeSuccessVipAndGift message)
    {
        if (GetShopGemsItem(message.productSn) is not { } item)
            return;
        SendSdkTrackGameEvent(item);
        // A type without a case here gets the tracking event above and nothing more.
        switch (item.type)
        {
            // IsVip is read before the player's update, so it still tells of the time before this
            // purchase.
            case PackageType.Subscription:
                DataCollectionManager.Instance.RechargeVipCollection(SubscriptionBought, item.sn);
                ReportPayment(item, NameOf(item), message.transId);
                // The player's update follows this message.
                if (ConfVIP.Get(item.sn) != null)
                    Window_BuyVipScript.TellBought(PlayerModel.Instance.IsVip);
                break;
            case PackageType.Gift or PackageType.OtherGift or PackageType.LastGift:
                ReportPayment(item, NameOf(item), message.transId);
                DataCollectionManager.Instance.SpecialSellShowCollection(item.sn, 0, 0, 0, 0, 1);
                WindowManager.HideWindow(WindowType.Window_NewbieGift);
                ShopDialogs.ShowReward(message.dropInfo);
                break;
            case PackageType.CustomGift:
                // Reported under one fixed text, not under the package's own name as in the other
                // cases.
                ReportPayment(item, TextOf("custom_gift_name"), message.transId);
                DataCollectionManager.Instance.SpecialSellShowCollection(item.sn, 0, 0, 0, 0, 1);
                ShopDialogs.ShowReward(message.dropInfo);
                break;
        }
    }

    public void SendSdkTrackGameEvent(ShopGemsItem item)
    {
        LogHub.Info($"SendSdkTrackGameEvent------Type:{item.type}-----ShopGemsItem Sn:--{item.sn}-");
        // Type and sn must both match: (1, 3) sends "oil_topup_3", while a pair that isn't listed
        // sends nothing.
        if (trackedPurchases.TryGetValue((item.type, item.sn), out var key))
            SDKManager.Instance?.SendSDKTrackGameEvent("custom_money_change", key, "1");
    }

    /// <summary>Tells the player why there is no order, and answers what analytics hear of it.</summary>
    static string Refuse(int reason)
    {
        var key = reason switch
        {
            OrderRefusal.NotOnOffer => "sell_error_001",
            OrderRefusal.SoldOut => "sell_error_002",
            OrderRefusal.ShopClosed => "shop_recharge_not_open",
            4 or 5 => "sell_error_003",
            _ => null,
        };
        // A reason outside the switch has no text for the player, so it is logged and reported as
        // "failed" without a toast.
        if (key == null)
        {
            LogHub.Info($"sdk-----------SCRequestOrderId--failed---{reason}");
            return "failed";
        }
        Dialogs.Toast(key);
        return TextOf(key);
    }

    /// <summary>
    /// Uses the id that RequestRechargeOrder set, so this report carries the same one as the report
    /// of the purchase's beginning.
    /// </summary>
    static void ReportOrder(string status) =>
        DataCollectionManager.Instance.LoadSdkPayData(OrderAnswered, GlobalConstants.GloablPurchaseGUid, "", status, "", "", null);

    /// <summary>
    /// Sends showPrice as the text it is, unparsed. OnSCBuyNoRechargeGift calls this too, with an
    /// empty transaction.
    /// </summary>
    static void ReportPayment(ShopGemsItem item, string name, string transaction)
    {
        LogHub.Info("sdk--------SCRechargeSuccess---payAmount---" + item.showPrice);
        SDKManager.Instance?.SubmitData(SDKConstants.EVENT_PAY, item.showPrice, item.currenctCode, name, transaction);
    }

    static string NameOf(ShopGemsItem item) => TextOf(item.name, item.coinNumber);
}
