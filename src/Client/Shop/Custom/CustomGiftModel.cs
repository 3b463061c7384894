/// <summary>The week's packages that the player fills. The choices count once the server has sent them back.</summary>
public class CustomGiftModel : Singleton<CustomGiftModel>, IPlayerData
{
    /// <summary>In milliseconds on the server's clock.</summary>
    public long EndTime { get; private set; }

    /// <summary>Names the round.</summary>
    public int SN { get; private set; }

    /// <summary>One of each type, in the order in which they are shown.</summary>
    public List<CustomGift> Gifts { get; private set; } = [];

    public long RemainTime => Countdown.SecondsUntil(EndTime);

    public string RemainTimeString => TimeHelper.ToTimeText4((int)RemainTime);

    public bool IsInTime => RemainTime > 0;

    public bool IsOpen => IsInTime && Gifts.Count > 0 && ApplicationModel.Instance.IsCustomGiftOpen;

    /// <summary>Null when the tables or the store don't know the package.</summary>
    public static CustomGift? NewGift(DCustomPackageInfo info)
    {
        if (ConfCustomPackageStage.Get(info.sn) is not { } stage)
        {
            LogHub.Error($"custom gift config is null , sn = {info.sn}");
            return null;
        }
        if (ConfCustomPackage.Get(stage.firstDrop) == null || ConfSell.Get(stage.sellSn) is not { } sale)
            return null;
        if (ShopModel.Instance.GetShopGemsItem(sale.sn) is not { } package)
        {
            LogHub.Error($"充值档位为空,sn = {sale.sn}");
            return null;
        }
        var gift = new CustomGift(info.sn)
        {
            LimitBuyCount = stage.limitNum - info.buyAmount,
            sell1 = info.sellSn1,
            sell2 = info.sellSn2,
            sell3 = info.sellSn3,
            dCustomGift = info,
        };
        gift.SetShopGemsItem(package);
        return gift;
    }

    public void OnSCCustomPackageInit(SCCustomPackageInit message)
    {
        SN = message.sn;
        EndTime = message.endTime;
        InitCustomGiftData(message.infos);
    }

    public void InitCustomGiftData(List<DCustomPackageInfo> infos)
    {
        Gifts.Clear();
        Merge(infos);
    }

    public void OnSCCustomPackageUpdate(SCCustomPackageUpdate message)
    {
        Merge(message.mod);
        NotificationManager.Instance.Notify(ApplicationCMD.CUSTOMGIFT_UpdatePackageList);
    }

    public void OnSCChoosePackage(SCChoosePackage message)
    {
        if (message.errorCode != 0)
            LogHub.Error("选择失败;error code = " + message.errorCode);
        if (!message.result)
            ShopDialogs.Refused();
    }

    /// <param name="posDataCache">A row of CustomPackage for each of the three places, or 0.</param>
    public void ConfirmDIY(CustomGift gift, int[] posDataCache) =>
        Orvex.Net.Net.Send(
            new CSChoosePackage
            {
                activitySn = SN,
                packageSn = gift.Sn,
                sellSn1 = posDataCache[0],
                sellSn2 = posDataCache[1],
                sellSn3 = posDataCache[2],
            },
            true
        );

    /// <summary>Lets the choices follow the stronghold and the campaign.</summary>
    public void RefreshGiftConfig() => Gifts.ForEach(static gift => gift.RefreshData());

    public void ClearData()
    {
        Gifts.Clear();
        SN = 0;
        EndTime = 0;
    }

    void Merge(List<DCustomPackageInfo> infos)
    {
        foreach (var gift in infos.Select(NewGift).OfType<CustomGift>())
        {
            var place = Gifts.FindIndex(held => held.conf.type == gift.conf.type);
            if (place < 0)
                Gifts.Add(gift);
            else
                Gifts[place] = gift;
        }
        Gifts = [.. Gifts.OrderBy(static gift => gift.conf.priority)];
    }
}
