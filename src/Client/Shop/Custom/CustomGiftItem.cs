/// <summary>A package in the list: its rewards, and the button that chooses them or buys it.</summary>
public class CustomGiftItem : Component
{
    /// <summary>
    /// The priority whose used-up package reads as "got" instead of "bought".
    /// </summary>
    const int FreePriority = 1;

    Text txtPriceLabel = null!;
    Text txtLimitBuyCount = null!;
    GameButton btnGotoSelect = null!;
    GameButton btnBuy = null!;
    AwardItemScript1 itemFixed = null!;
    /// <summary>
    /// The position in this array is the index of the place in the gift's Choices.
    /// </summary>
    CustomGiftItemPos[] customGiftItemPos = [];
    CustomGift gift = null!;

    /// <summary>
    /// Can be called again with another gift: the button handlers read the field when tapped, so
    /// they needn't be bound anew.
    /// </summary>
    public void SetData(CustomGift gift)
    {
        this.gift = gift;
        var left = gift.LimitBuyCount;
        // Just one of the two buttons shows: the way to the choice while a needed place is 0, the
        // purchase once all are filled. A gift without places can be bought at once.
        btnGotoSelect.SceneObject.SetActive(!gift.AllFilled());
        btnBuy.SceneObject.SetActive(gift.AllFilled());
        btnBuy.SetButtonEnable(left > 0);
        txtPriceLabel.Content =
            gift.CanBuy ? gift.Price
            : gift.conf.priority == FreePriority ? TextOf("custom_gift_got")
            : TextOf("custom_gift_bought");
        txtLimitBuyCount.SetI18N("custom_gift_limit_times", left > 0 ? $"<color=#ADFF31>{left}</color>" : $"{left}");
        FillAward(gift);
        SceneObject.Name = $"gift -- {gift.Sn}";
    }

    protected override void OnCreate()
    {
        txtPriceLabel = Transform.Bind<Text>("GameButton_Buy/txtPrice");
        txtLimitBuyCount = Transform.Bind<Text>("txtStock");
        // This button belongs to no single place, so it passes -1; a tap on a place passes that
        // place's index.
        btnGotoSelect = Transform.BindButton("GameButton_GO", () => Window_CustomGift_Select.Open(new(gift, -1)));
        btnBuy = Transform.BindButton("GameButton_Buy", OnBuyClick);
        itemFixed = Transform.Bind<AwardItemScript1>("ItemGem/MainItem");
        // Hidden places are included, because FillAward shows or hides them for each gift.
        customGiftItemPos = [.. Transform.Bind<SceneObject>("PlaceHolder").GetComponentsBelow<CustomGiftItemPos>(includeInactive: true)];
    }

    void FillAward(CustomGift gift)
    {
        AwardItemHelper.SingleDropToSingleItem(gift.FixedDropId, itemFixed);
        foreach (var (index, place) in customGiftItemPos.Index())
        {
            place.SceneObject.Name = $"{index}";
            place.SceneObject.SetActive(index < gift.Places);
            // Choices has three entries, so the template may hold at most three places. Each turn
            // of the loop has its own index, which the handler keeps.
            place.SetData(ConfCustomPackage.Get(gift.Choices[index])?.dropId ?? 0, () => OnClickPoolItem(index));
        }
    }

    void OnClickPoolItem(int index)
    {
        if (gift.CanBuy)
            Window_CustomGift_Select.Open(new(gift, index));
    }

    void OnBuyClick()
    {
        // Time and count are checked again at the tap, since the round can end while the button is
        // on show. The order needs the store's package, found through the stage's sellSn.
        if (!CustomGiftModel.Instance.IsInTime)
            LogHub.Error("custom gift time out ");
        else if (gift.LimitBuyCount < 1)
            LogHub.Error($"gift limit buy count = {gift.LimitBuyCount}");
        else if (ShopModel.Instance.GetShopGemsItem(gift.conf.sellSn) is { } package)
            ShopNetManager.Instance.RequestRechargeOrder(package.sn);
        else
            LogHub.Error($"shop gems item is null , stage sn = {gift.Sn}");
    }
}
