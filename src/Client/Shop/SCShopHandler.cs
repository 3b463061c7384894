/*
 * Routes each answer or update to the model that keeps the matching state: ShopModel for goods and
 * free or gem-priced packs, ShopGiftModel for gem bags, GiftModel for the other gifts. The lambdas
 * are static and look their model up when a message arrives, not in Register.
 */
using Orvex.Net;

/// <summary>Hands the messages about goods, gift bags and gift packs to their models.</summary>
public class SCShopHandler : MessageHandler
{
    public override void Register()
    {
        Bind<SCBuyShopItemResult>(OnSCBuyShopItemResult);
        Bind<SCBuyNoRechargeGift>(static m => ShopModel.Instance.OnSCBuyNoRechargeGift(m));
        Bind<SCUserShopInfo>(static m => ShopGiftModel.Instance.OnSCUserShopInfo(m));
        Bind<SCUserShopDiamondGiftbagUpdate>(static m =>
            ShopGiftModel.Instance.OnSCUserShopDiamondGiftbagUpdate((SCUserShopDiamondGiftbagUpdate)m)
        );
        Bind<SCBuyDiamondGiftbag>(static m => ShopGiftModel.Instance.OnSCBuyDiamondGiftbag(m));
        Bind<SCGiftInit>(static m => GiftModel.Instance.OnSCGiftInit(m));
        Bind<SCGiftUpdate>(static m => GiftModel.Instance.OnSCGiftUpdate(m));
        // Passes on the list alone, where the neighbouring lines pass the whole message.
        Bind<SCGiftWillOpenInit>(static m => GiftModel.Instance.OnSCGiftWillOpenInit(m.giftInfos));
        Bind<SCFirstPayGiftUpdate>(static m => GiftModel.Instance.OnSCFirstPayGiftUpdate(m));
        Bind<SCObtainFirstPayGift>(static m => GiftModel.Instance.OnSCObtainFirstPayGift(m));
        Bind<SCAvatarGiftUpdate>(static m => GiftModel.Instance.OnSCAvatarGiftUpdate(m));
        Bind<SCBuyAvatarGift>(static m => GiftModel.Instance.OnSCBuyAvatarGift(m));
    }

    /// <summary>
    /// On success the model gets no arguments, because it builds the receipt from what
    /// CSBuyShopItem stored before sending.
    /// </summary>
    static void OnSCBuyShopItemResult(SCBuyShopItemResult message)
    {
        if (message.result)
            ShopModel.Instance.SCBuyShopItemResult();
        else
            ShopDialogs.Refused();
    }
}
