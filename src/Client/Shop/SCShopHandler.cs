using Orvex.Net;

/// <summary>Hands the messages about goods, gift bags and gift packs to their models.</summary>
public class SCShopHandler : MessageHandler
{
    public override void Register()
    {
        Bind(MsgDef.SCBuyShopItemResult, static m => OnSCBuyShopItemResult((SCBuyShopItemResult)m));
        Bind(MsgDef.SCBuyNoRechargeGift, static m => ShopModel.Instance.OnSCBuyNoRechargeGift((SCBuyNoRechargeGift)m));
        Bind(MsgDef.SCUserShopInfo, static m => ShopGiftModel.Instance.OnSCUserShopInfo((SCUserShopInfo)m));
        Bind(MsgDef.SCUserShopDiamondGiftbagUpdate, static m =>
            ShopGiftModel.Instance.OnSCUserShopDiamondGiftbagUpdate((SCUserShopDiamondGiftbagUpdate)m)
        );
        Bind(MsgDef.SCBuyDiamondGiftbag, static m => ShopGiftModel.Instance.OnSCBuyDiamondGiftbag((SCBuyDiamondGiftbag)m));
        Bind(MsgDef.SCGiftInit, static m => GiftModel.Instance.OnSCGiftInit((SCGiftInit)m));
        Bind(MsgDef.SCGiftUpdate, static m => GiftModel.Instance.OnSCGiftUpdate((SCGiftUpdate)m));
        Bind(MsgDef.SCGiftWillOpenInit, static m => GiftModel.Instance.OnSCGiftWillOpenInit(((SCGiftWillOpenInit)m).giftInfos));
        Bind(MsgDef.SCFirstPayGiftUpdate, static m => GiftModel.Instance.OnSCFirstPayGiftUpdate((SCFirstPayGiftUpdate)m));
        Bind(MsgDef.SCObtainFirstPayGift, static m => GiftModel.Instance.OnSCObtainFirstPayGift((SCObtainFirstPayGift)m));
        Bind(MsgDef.SCAvatarGiftUpdate, static m => GiftModel.Instance.OnSCAvatarGiftUpdate((SCAvatarGiftUpdate)m));
        Bind(MsgDef.SCBuyAvatarGift, static m => GiftModel.Instance.OnSCBuyAvatarGift((SCBuyAvatarGift)m));
    }

    static void OnSCBuyShopItemResult(SCBuyShopItemResult message)
    {
        if (message.result)
            ShopModel.Instance.SCBuyShopItemResult();
        else
            ShopDialogs.Refused();
    }
}
