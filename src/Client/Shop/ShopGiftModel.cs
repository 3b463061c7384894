/// <summary>The gift bags that the shop sells for gems.</summary>
public class ShopGiftModel : Singleton<ShopGiftModel>, IPlayerData
{
    /// <summary>
    /// Keyed by the server's sn, so storing a record under a known key replaces that bag.
    /// </summary>
    readonly Dictionary<int, DiamondGiftBagInfo> m_DiamondGiftBagInfoDict = [];

    /// <summary>The bag that the main screen advertises.</summary>
    public DiamondGiftBagInfo? PushDiamondGiftBagInfo { get; set; }

    /// <summary>In the order in which they are shown.</summary>
    public List<DiamondGiftBagInfo> GetDiamondGiftBagInfos() =>
        [.. m_DiamondGiftBagInfoDict.Values.OrderBy(static bag => bag.Priority).ThenBy(static bag => bag.Id)];

    /// <summary>For a patch: a bag in sight has ended. The servers tell of that, and of the next ones, by themselves.</summary>
    public void CSUserShopInfo() { }

    public void CSBuyDiamondGiftbag(int giftId) => Orvex.Net.Net.Send(new CSBuyDiamondGiftbag { sn = giftId }, true);

    /// <summary>
    /// The message holds the whole list, so everything known before is dropped first. No bag is
    /// picked for advertising here; that happens when an update adds one.
    /// </summary>
    public void OnSCUserShopInfo(SCUserShopInfo message)
    {
        PushDiamondGiftBagInfo = null;
        m_DiamondGiftBagInfoDict.Clear();
        Store(message.diamondGiftbagList);
        NotificationManager.Instance.Notify(ApplicationCMD.SHOP_GIFTBAG_UPDATE, message);
    }

    public void OnSCUserShopDiamondGiftbagUpdate(SCUserShopDiamondGiftbagUpdate message)
    {
        // Store files the new bags and returns them. With none added, the advertised bag stays and
        // the button isn't notified.
        if (Store(message.adds) is { Count: > 0 } added)
        {
            // Priorities 1 and 2 alone qualify, and the lower wins: of 3, 2 and 1 the bag with 1
            // is taken. If just 3 and 5 arrive, MinBy finds nothing and gives null, so the earlier
            // choice stays.
            PushDiamondGiftBagInfo = added.Where(static bag => bag.Priority is 1 or 2).MinBy(static bag => bag.Priority)
                ?? PushDiamondGiftBagInfo;
            NotificationManager.Instance.Notify(ApplicationCMD.SHOP_GIFTBAG_SHOW_BUTTON, PushDiamondGiftBagInfo);
        }
        Store(message.mods);
        // Removal comes after adds and mods, so an id that is also in one of those lists ends up
        // gone.
        message.dels.ForEach(RemoveDiamondGiftBagInfo);
        // The badges get the number added by this message, not the number held; an update without
        // adds passes 0.
        CountNewBags(message.adds.Count);
        NotificationManager.Instance.Notify(ApplicationCMD.SHOP_GIFTBAG_UPDATE, message);
    }

    public void OnSCBuyDiamondGiftbag(SCBuyDiamondGiftbag message)
    {
        // A ret of 0 means bought. Over and SoldOut share one text, and any other code gets the
        // general one.
        if (message.ret != 0)
        {
            LogHub.Error($"购买钻石礼包失败：{message.ret}");
            Dialogs.Tell(
                "shop_main_ui_title_001",
                TextOf(message.ret is GiftBagRefusal.Over or GiftBagRefusal.SoldOut ? "sell_error_001" : "sell_error_003")
            );
            return;
        }
        // The table row supplies the title; without a row no reward is shown, yet the purchase is
        // still counted below.
        if (ConfGiftBag.Get(message.sn) is { } row)
            ShopDialogs.ShowReward(message.dropInfo, FromType.FROM_DIAMOND_GIFT_BAG, TextOf(row.name));
        DataCollectionManager.Instance.GiftBagBuyCollection(message.sn);
    }

    /// <summary>Sets the badges on the way to the bags.</summary>
    public void CountNewBags(int count)
    {
        RedDotManager.Instance.SetPoint(RedDotType.ShopGiftBag, count);
        RedDotManager.Instance.SetPoint(RedDotType.ShopGiftBagButton, count);
    }

    /// <summary>
    /// An assignment yields the value assigned, so ConvertAll both files each new bag and collects
    /// it, in the order of the records.
    /// </summary>
    List<DiamondGiftBagInfo> Store(List<DShopGiftBag> records) =>
        records.ConvertAll(record => m_DiamondGiftBagInfoDict[record.sn] = new(record));

    void RemoveDiamondGiftBagInfo(int id)
    {
        m_DiamondGiftBagInfoDict.Remove(id);
        if (PushDiamondGiftBagInfo?.Id == id)
            PushDiamondGiftBagInfo = null;
    }

    void IPlayerData.ClearData()
    {
        m_DiamondGiftBagInfoDict.Clear();
        PushDiamondGiftBagInfo = null;
    }
}
