using Orvex.Net;

/// <summary>Hands the messages about purchases to the shop.</summary>
public class SCRechargeHandler : MessageHandler
{
    public override void Register()
    {
        var shop = ShopModel.Instance;
        Bind(MsgDef.SCRequestOrderId, message => shop.SCRequestOrderId((SCRequestOrderId)message));
        Bind(MsgDef.SCRechargePackageList, message => shop.SCRechargePackageList((SCRechargePackageList)message));
        Bind(MsgDef.SCRechargeSuccess, message => shop.SCRechargeSuccess((SCRechargeSuccess)message));
        Bind(MsgDef.SCRechargeSuccessVipAndGift, message => shop.SCRechargeSuccessVipAndGift((SCRechargeSuccessVipAndGift)message));
    }
}
