using Orvex.Net;

/// <summary>Hands the messages about goods, gift bags and gift packs to their models.</summary>
public class SCShopHandler : IMessageHandler
{
    static readonly (int Id, Action<object> Handler)[] handlers =
    [
        (MsgDef.SCBuyShopItemResult, static m => OnSCBuyShopItemResult((SCBuyShopItemResult)m)),
        (MsgDef.SCBuyNoRechargeGift, static m => ShopModel.Instance.OnSCBuyNoRechargeGift((SCBuyNoRechargeGift)m)),
        (MsgDef.SCUserShopInfo, static m => ShopGiftModel.Instance.OnSCUserShopInfo((SCUserShopInfo)m)),
        (MsgDef.SCUserShopDiamondGiftbagUpdate, static m => ShopGiftModel.Instance.OnSCUserShopDiamondGiftbagUpdate((SCUserShopDiamondGiftbagUpdate)m)),
        (MsgDef.SCBuyDiamondGiftbag, static m => ShopGiftModel.Instance.OnSCBuyDiamondGiftbag((SCBuyDiamondGiftbag)m)),
        (MsgDef.SCGiftInit, static m => GiftModel.Instance.OnSCGiftInit((SCGiftInit)m)),
        (MsgDef.SCGiftUpdate, static m => GiftModel.Instance.OnSCGiftUpdate((SCGiftUpdate)m)),
        (MsgDef.SCGiftWillOpenInit, static m => GiftModel.Instance.OnSCGiftWillOpenInit(((SCGiftWillOpenInit)m).giftInfos)),
        (MsgDef.SCFirstPayGiftUpdate, static m => GiftModel.Instance.OnSCFirstPayGiftUpdate((SCFirstPayGiftUpdate)m)),
        (MsgDef.SCObtainFirstPayGift, static m => GiftModel.Instance.OnSCObtainFirstPayGift((SCObtainFirstPayGift)m)),
        (MsgDef.SCAvatarGiftUpdate, static m => GiftModel.Instance.OnSCAvatarGiftUpdate((SCAvatarGiftUpdate)m)),
        (MsgDef.SCBuyAvatarGift, static m => GiftModel.Instance.OnSCBuyAvatarGift((SCBuyAvatarGift)m)),
    ];

    public void Register()
    {
        foreach (var (id, handler) in handlers)
            MsgHandler.Reg(id, handler);
    }

    public void UnRigester()
    {
        foreach (var (id, _) in handlers)
            MsgHandler.UnReg(id);
    }

    static void OnSCBuyShopItemResult(SCBuyShopItemResult message)
    {
        if (message.result)
            ShopModel.Instance.SCBuyShopItemResult();
    }
}
