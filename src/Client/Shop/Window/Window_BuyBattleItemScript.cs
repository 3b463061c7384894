/// <summary>Sells an item by the piece: as many as the player's gems pay for.</summary>
public class Window_BuyBattleItemScript : BuyWithGemsWindow
{
    /// <param name="Sn">The row of the shop's table.</param>
    /// <param name="NeedGem">The price of one piece.</param>
    /// <param name="ShopAc">Leads a player who is short of gems to them.</param>
    public readonly record struct Param(int Sn, int ItemSn, int NeedGem, Action? ShopAc);

    ConfItem item = null!;
    int pitchNum;
    Text owned = null!;
    Text count = null!;
    SceneObject add = null!;
    SceneObject noAdd = null!;
    SceneObject remove = null!;
    SceneObject noRemove = null!;

    int Price => pitchNum * param.NeedGem;

    Param param => DataAs<Param>();

    protected override void bindingData()
    {
        base.bindingData();
        owned = Bind<Text>("Image_Bg/Text_Max");
        count = Bind<Text>("Rect_Choose/Image/Text_PitchOnNum");
        add = BindButton("Rect_Choose/GameButton_AddNum", () => Choose(pitchNum + 1)).SceneObject;
        remove = BindButton("Rect_Choose/GameButton_RemoveNum", () => Choose(pitchNum - 1)).SceneObject;
        noAdd = Bind<SceneObject>("Rect_Choose/GameButton_AddNumUnEnable");
        noRemove = Bind<SceneObject>("Rect_Choose/GameButton_RemoveNumUnEnable");
    }

    protected override void initUI()
    {
        item = ConfItem.Get(param.ItemSn)!;
        owned.SetI18N("shop_buy_item_have_num_001", ItemModel.Instance.GetDataByKey(item.sn)?.Num ?? 0);
        Choose(1);
    }

    protected override void onHandleClickBuy()
    {
        // The window stays until the receipt has loaded, and a double click would pay twice.
        if (PointerInput.IsSecondHalf)
            return;
        Prices.PayGems(
            Price,
            () => ShopModel.Instance.CSBuyShopItem(param.Sn, IconType.Item, item.icon, pitchNum, pitchNum, Price),
            toGems: param.ShopAc,
            whenShort: closeUI
        );
    }

    void Choose(int pieces)
    {
        pitchNum = pieces;
        count.Content = $"{pieces}";
        // Things that aren't used by hand have no line that says how.
        var use = TextOf(item.tips != "" ? item.tips : item.des);
        var effect = ConfSkill.Get(item.skill) is { } skill ? S2SkillSlider.GetSkillTip(skill) : "";
        ShowGoods(IconType.Item, item.icon, item.name, $"{use}\n{effect}".Trim(), Price);
        var canAdd = Prices.CanPay(Price + param.NeedGem);
        add.SetActive(canAdd);
        noAdd.SetActive(!canAdd);
        remove.SetActive(pieces > 1);
        noRemove.SetActive(pieces <= 1);
    }
}
