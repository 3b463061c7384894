/// <summary>The gift packs and avatars that the server offers this player.</summary>
public class GiftModel : Singleton<GiftModel>, IPlayerData
{
    /// <summary>The avatar that stands out has it.</summary>
    public const int FeaturedStall = 1;

    const string PatchClass = "Hot_Project.GiftShowQueue";
    const int Left = 1;
    const int Right = 2;
    const int GroupStall = 2;

    readonly Dictionary<int, DGiftInfo> giftDict = [];
    Dictionary<int, long>? willOpenGiftDict;

    /// <summary>The player has paid once.</summary>
    public bool alreadyFirstPay;

    /// <summary>In the order in which they are shown.</summary>
    public List<DAvatarGiftInfo> AvatarGiftInfos { get; private set; } = [];

    /// <summary>The avatar that stands out.</summary>
    public DAvatarGiftInfo? AvatarGiftInfo1 => AvatarGiftInfos.Find(static offer => offer.stall == FeaturedStall);

    /// <summary>The first of the others.</summary>
    public DAvatarGiftInfo? AvatarGiftInfo2 => AvatarGiftInfos.Find(static offer => offer.stall == GroupStall);

    public DGiftInfo? GetGift(int sn) => giftDict.GetValueOrDefault(sn);

    /// <summary>The first offer of a kind; null when there is none.</summary>
    public DGiftInfo? GetGift(GiftType type) => GetGiftInfoList(type).FirstOrDefault();

    public List<DGiftInfo> GetGiftInfoList(GiftType type) => Gifts(row => row.type == (int)type);

    /// <summary>The offers that have an icon at the left edge of the main screen.</summary>
    public List<DGiftInfo> GetLeftGift() => Gifts(static row => row.position == Left);

    public List<DGiftInfo> GetRightGift() => Gifts(static row => row.position == Right);

    /// <summary>What a pack holds: as the server has told it, or else as the tables do.</summary>
    public DDropInfo? GetGiftDrop(int sn) =>
        GetGift(sn)?.dropInfo ?? (ConfSell.Get(sn) is { } row ? DropHelper.GetDropInfo(row.dropId) : null);

    /// <summary>The packs that open later; null until the server has told them.</summary>
    public List<int>? GetWillOpenSnList() => willOpenGiftDict?.Keys.ToList();

    /// <summary>In milliseconds on the server's clock; 0 for a pack that isn't announced.</summary>
    public long GetWillOpenGiftTime(int sn) => willOpenGiftDict?.GetValueOrDefault(sn) ?? 0;

    public void OnSCGiftInit(SCGiftInit message)
    {
        giftDict.Clear();
        foreach (var gift in message.giftInfos)
        {
            giftDict[gift.sn] = gift;
            CheckAddMessageTip(gift, checkDiffTime: true);
        }
        NotificationManager.Instance.Notify(ApplicationCMD.MAIN_UI_GIFT_UPDATE);
    }

    public void OnSCGiftUpdate(SCGiftUpdate message)
    {
        foreach (var gift in message.adds)
        {
            if (giftDict.TryAdd(gift.sn, gift))
                CheckAddMessageTip(gift, checkDiffTime: false);
        }
        foreach (var gift in message.mods)
            giftDict[gift.sn] = gift;
        foreach (var sn in message.dels)
            giftDict.Remove(sn);
        NotificationManager.Instance.Notify(ApplicationCMD.MAIN_UI_GIFT_UPDATE);
    }

    public void OnSCGiftWillOpenInit(List<DGiftWillOpenInfo> announced)
    {
        willOpenGiftDict = [];
        foreach (var gift in announced)
            willOpenGiftDict[gift.sn] = gift.openTime;
    }

    public void OnSCFirstPayGiftUpdate(SCFirstPayGiftUpdate message)
    {
        var hasJustPaid = message.firstPay && !alreadyFirstPay;
        alreadyFirstPay = message.firstPay;
        if (hasJustPaid || SCCommonHandler.IsSigningIn)
            MessageQueueManager.Instance.AddMessage(MessageQueueType.FirstPayGift);
    }

    public void OnSCObtainFirstPayGift(SCObtainFirstPayGift message)
    {
        if (!message.result)
        {
            ShopDialogs.Refused();
            return;
        }
        DataCollectionManager.Instance.SpecialSellShowCollection(message.sn, 0, 0, 0, 0, 1);
        ShopDialogs.ShowReward(message.dropInfo);
    }

    public void OnSCAvatarGiftUpdate(SCAvatarGiftUpdate message)
    {
        AvatarGiftInfos = [.. message.gifts.OrderBy(static offer => offer.location)];
        NotificationManager.Instance.Notify(ApplicationCMD.SCAvatarGiftUpdate);
    }

    public void OnSCBuyAvatarGift(SCBuyAvatarGift message)
    {
        if (message.ret != 0)
            ShopDialogs.Refused();
        if (message.ret != 0 || AvatarGiftInfos.Find(offer => offer.sn == message.sn) is not { } bought)
            return;
        int? redDot = (AvatarKind?)ConfHeadPhoto.Get(bought.goodsSn)?.type switch
        {
            AvatarKind.Background => RedDotType.HeadBackgrounds,
            AvatarKind.Portrait => RedDotType.HeadAvatars,
            AvatarKind.Pin => RedDotType.HeadPins,
            _ => null,
        };
        if (redDot is { } type)
            RedDotManager.Instance.SetPoint(type, 1, RedDotManager.Raise);
    }

    /// <summary>Forgets the player: the next one who logs in may not have paid yet, and the server wouldn't say so.</summary>
    public void ClearData()
    {
        giftDict.Clear();
        willOpenGiftDict = null;
        AvatarGiftInfos = [];
        alreadyFirstPay = false;
    }

    List<DGiftInfo> Gifts(Func<ConfSell, bool> fits) =>
        [
            .. giftDict
                .Values.Where(gift => ConfSell.Get(gift.sn) is { } row && fits(row))
                .OrderBy(static gift => ConfSell.Get(gift.sn)!.priority),
        ];

    /// <summary>Lets the pack's window pop up when its turn comes.</summary>
    /// <param name="checkDiffTime">Not if a pack of this kind has popped up lately.</param>
    static void CheckAddMessageTip(DGiftInfo gift, bool checkDiffTime)
    {
        if (ConfSell.Get(gift.sn) is not { } row || gift.buyedAmount > row.limitNum)
            return;
        var key = $"GigtMessageTip_{PlayerModel.Instance.ID}_{row.type}";
        var now = PlayerInfoModel.Instance.CurrentTimestamp;
        if (checkDiffTime && now - SettingsStore.GetInt(key) <= row.pushTime)
            return;
        SettingsStore.SetInt(key, now);
        if (MessageQueueManager.PopUpOf((GiftType)row.type) is { } popUp)
            MessageQueueManager.Instance.AddMessage(popUp);
        else
            Orvex.hotMgr.appdomain?.Invoke(PatchClass, "ShowGiftQueue", null, row.type);
    }
}
