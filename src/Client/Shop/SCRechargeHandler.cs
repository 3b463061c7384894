/*
 * Passes each of four purchase messages on unchanged to the one ShopModel, which Register fetches
 * once and the lambdas keep for as long as they are bound.
 */
using Orvex.Net;

/// <summary>Hands the messages about purchases to the shop.</summary>
public class SCRechargeHandler : MessageHandler
{
    public override void Register()
    {
        var shop = ShopModel.Instance;
        Bind<SCRequestOrderId>(message => shop.SCRequestOrderId(message));
        Bind<SCRechargePackageList>(message => shop.SCRechargePackageList(message));
        Bind<SCRechargeSuccess>(message => shop.SCRechargeSuccess(message));
        Bind<SCRechargeSuccessVipAndGift>(message => shop.SCRechargeSuccessVipAndGift(message));
    }
}
