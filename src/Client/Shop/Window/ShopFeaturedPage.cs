/// <summary>The shop's first page: the way to the avatars, and the gift bags.</summary>
public class ShopFeaturedPage
{
    readonly ListView list;
    List<DiamondGiftBagInfo> bags = [];
    DAvatarGiftInfo? avatar;

    public ShopFeaturedPage(ListView list)
    {
        this.list = list;
        list.Begin(0, OnGetFeaturedItemByIndex);
    }

    /// <summary>
    /// Both the number of avatar rows and the offset of the first bag, so the row count and the
    /// lookup of rows must both use it.
    /// </summary>
    int FirstBag => avatar == null ? 0 : 1;

    public void Show(bool keepPlace)
    {
        avatar =
            ApplicationModel.Instance.GetSwitch(SwitchConstants.AVATAR_SHOP_FUNC_OPEN) == "1" ? GiftModel.Instance.AvatarGiftInfo1 : null;
        // Bags without a ConfGiftDrop are left out before counting, so each remaining row has one.
        bags = ShopGiftModel.Instance.GetDiamondGiftBagInfos().FindAll(static bag => bag.ConfGiftDrop != null);
        list.SetCount(FirstBag + bags.Count, keepPlace);
    }

    ListItem OnGetFeaturedItemByIndex(ListView view, int index)
    {
        // With an avatar offer, row 0 is the avatar and row 1 is bags[0]. Without one, row 0 is
        // already bags[0].
        var row = view.Take(index < FirstBag ? "Item1" : "Item2");
        if (index < FirstBag)
            row.GetComponent<ShopHeadItemScript>()!.SetData(avatar!);
        else
            row.GetComponent<ShopGiftItemScript>()!.SetData(bags[index - FirstBag], ShopGiftModel.Instance.CSUserShopInfo);
        return row;
    }
}
