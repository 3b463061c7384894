using Orvex.Net;

/// <summary>Hands the messages about purchases to the shop.</summary>
public class SCRechargeHandler : IMessageHandler
{
    public void Register()
    {
        var shop = ShopModel.Instance;
        MsgHandler.Reg(MsgDef.SCRequestOrderId, message => shop.SCRequestOrderId((SCRequestOrderId)message));
        MsgHandler.Reg(MsgDef.SCRechargePackageList, message => shop.SCRechargePackageList((SCRechargePackageList)message));
        MsgHandler.Reg(MsgDef.SCRechargeSuccess, message => shop.SCRechargeSuccess((SCRechargeSuccess)message));
        MsgHandler.Reg(MsgDef.SCRechargeSuccessVipAndGift, message => shop.SCRechargeSuccessVipAndGift((SCRechargeSuccessVipAndGift)message));
    }

    public void UnRigester()
    {
        foreach (var id in (int[])[MsgDef.SCRequestOrderId, MsgDef.SCRechargePackageList, MsgDef.SCRechargeSuccess, MsgDef.SCRechargeSuccessVipAndGift])
            MsgHandler.UnReg(id);
    }
}
