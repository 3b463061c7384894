using Orvex.Net;

/// <summary>The pools that the server offers, and the pull that is under way.</summary>
public partial class SummonModel : Singleton<SummonModel>, IPlayerData
{
    const int Second = 1000;

    readonly Subscriptions ticking = new();
    long countedUntil;

    /// <summary>Its pools are sorted, highest priority first. Each state brings new records: keep a pool's key, not its record.</summary>
    public SCSummonInfo? SummonInfo { get; private set; }

    public IReadOnlyList<DSummonInfo> Pools => SummonInfo?.summons ?? [];

    /// <summary>The pool that the hub's title card advertises.</summary>
    public DSummonInfo? TopSummonInfo => Pools.FirstOrDefault(static pool => RowOf(pool).atlantisTitleBg != "");

    public DSummonInfo? FreeDSummonInfo => Pools.LastOrDefault(static pool => RowOf(pool).Kind() == SummonTypeEnum.Common);

    public ConfMonthHero? MonthHero => ConfMonthHero.Get(SummonInfo?.monthHeroSn ?? 0);

    public List<DBonus> SummonResultList { get; private set; } = [];

    public List<SummonPrize> Prizes { get; private set; } = [];

    /// <summary>The pool that was last opened from the hub.</summary>
    public ConfSummonGroups? CurSummonGroups { get; private set; }

    public SummonTypeEnum CurSummonType => CurSummonGroups?.Kind() ?? default;

    /// <summary>The row of the analytics that a pull reports.</summary>
    public int CurCollectData { get; private set; }

    public int IsGuid { get; private set; }

    /// <summary>For the analytics: 0 free, 1 gems, 2 token.</summary>
    public int SummonType { get; private set; }

    /// <summary>The secret heroes, of the first pool with any that was opened.</summary>
    public List<int> HideHeroList { get; } = [];

    static long Now => PlayerInfoModel.Instance.CurrentTimestampMiSecond;

    /// <summary>Every pool of the list has one.</summary>
    public static ConfSummonGroups RowOf(DSummonInfo pool) => ConfSummonGroups.Get(pool.summonSn)!;

    public static void RequestInfo() => Net.Send(new CSSummonInfo(), true);

    public DSummonInfo? Find(int sn) => Pools.FirstOrDefault(pool => pool.summonSn == sn);

    public void ClearData()
    {
        ticking.Dispose();
        SummonInfo = null;
        SummonResultList = [];
        Prizes = [];
        CurSummonGroups = null;
        CurCollectData = 0;
        HideHeroList.Clear();
        ForgetShowcases();
    }

    public void InitSummonInfo(SCSummonInfo dataInfo)
    {
        var isFirst = SummonInfo == null;
        dataInfo.summons = [.. dataInfo.summons.Where(HasContents).OrderByDescending(static pool => RowOf(pool).priority)];
        SummonInfo = dataInfo;
        countedUntil = Now;
        if (FreeDSummonInfo is { } free)
        {
            ClientData.Instance.SetSummonFreeTime((int)(free.nextFreeSummonTime / Second));
            ClientData.Instance.SetSummonFreeTime2(PlayerInfoModel.Instance.CurrentTimestamp);
        }
        if (isFirst)
        {
            ticking.Every(1, OnUpdate);
            Advertise();
        }
        NotificationManager.Instance.Notify(ApplicationCMD.UPDATE_SUMMON_DATA);
    }

    /// <summary>A tap on a card of the hub.</summary>
    public void OpenPool(int index)
    {
        var pool = RowOf(Pools[index]);
        CurSummonGroups = pool;
        IsGuid = GuideManager.Instance.IsGuide ? 1 : 0;
        CurCollectData = 80001 + pool.priority;
        ReopenCurrentSummonWindow(index);
        AddToClickCache(pool.sn);
        NotificationManager.Instance.Notify(ApplicationCMD.MAIN_UI_BUTTON_SUMMON_NEW_MARK);
    }

    /// <param name="index">The pool's place in the list; without one the window keeps its pool, unless that has closed.</param>
    public void ReopenCurrentSummonWindow(int? index = null)
    {
        if (index == null && Find(CurSummonGroups?.sn ?? 0) == null)
        {
            Window_Summon.Open(new(NoRequest: true));
            return;
        }
        var hasOwnWindow = CurSummonType is >= SummonTypeEnum.Atlan_Northland and <= SummonTypeEnum.BabylonTower;
        WindowManager.ShowWindow(WindowType.Window_SummonInfo + (hasOwnWindow ? (int)CurSummonType : 0), index);
    }

    public void Pull(int sn, SummonWay way)
    {
        // Before the answer a double click would pay for another one.
        if (PointerInput.IsSecondHalf)
            return;
        SummonType = way switch
        {
            SummonWay.Free => 0,
            SummonWay.Token => 2,
            _ => 1,
        };
        Net.Send(new CSSummonHero { summonSn = sn, summonWay = (int)way }, true);
    }

    public void InitSCSummonHero(SCSummonHero dataInfo)
    {
        if (FreeDSummonInfo is { } free)
            free.nextFreeSummonTime = dataInfo.freeSummonTime;
        SummonResultList = dataInfo.result;
        Prizes = SummonPrize.AllOf(dataInfo.result);
        WindowManager.ShowWindow(
            CurSummonType == SummonTypeEnum.Lemuria_S3 ? WindowType.Window_SummonShowS3 : WindowType.Window_SummonShow
        );
        if (CurSummonGroups is { } pool)
            Report(pool, dataInfo.specWeight);
    }

    /// <summary>The chest is taken off at once; a refusal brings the true count back.</summary>
    public void OpenChest(ConfSummonGroups pool)
    {
        Net.Send(new CSSummonOpenSignBox { sign = pool.sign }, true);
        RefreshSummonBox(pool.dropId, pool.getGiftNum, pool.sign);
    }

    public void RefreshSummonBox(int dropId, int getGiftNum, int sign)
    {
        foreach (var pool in Pools)
        {
            var row = RowOf(pool);
            if (row.dropId == dropId && row.getGiftNum == getGiftNum && row.sign == sign)
                pool.signBoxTimes -= getGiftNum;
        }
    }

    public void InitSCSummonOpenSignBox(SCSummonOpenSignBox dataInfo) =>
        Window_SummonBoxGetReward.Open(new() { FromType = FromType.FROM_STAGE_LEVEL, DDropInfo = dataInfo.dropInfo });

    public bool IsHaveFreeSummon() => Pools.Any(static pool => RowOf(pool).TokenPulls() > 0);

    /// <summary>The pulls that cost no gems. A token opens only one of the pools that take it.</summary>
    public int GetFreeSummonNum()
    {
        // The countdown may be over before the server has said how many have come.
        var free = FreeDSummonInfo is { nextFreeSummonTime: <= 0, leftFreeTimes: var left } ? Math.Max(1, left) : 0;
        return Pools.Select(RowOf).GroupBy(static pool => pool.tokenSn).Sum(static pools => pools.Max(SummonPools.TokenPulls)) + free;
    }

    public void RefreshRedDot() => RedDotManager.Instance.SetPoint(RedDotType.Summon, GetFreeSummonNum());

    /// <summary>Counts the records' times down, by the server's clock.</summary>
    void OnUpdate()
    {
        var passed = Now - countedUntil;
        countedUntil += passed;
        foreach (var pool in Pools)
        {
            pool.nextFreeSummonTime = Lowered(pool.nextFreeSummonTime);
            pool.leftTime = Lowered(pool.leftTime);
            pool.epicBoxCdTime = Lowered(pool.epicBoxCdTime);
        }

        long Lowered(long left) => left > 0 ? Math.Max(0, left - passed) : 0;
    }

    void Report(ConfSummonGroups pool, bool specWeight)
    {
        DataCollectionManager.Instance.SummonDataCollection(
            CurCollectData,
            pool.sn,
            pool.groupId,
            pool.troopGroupId,
            SummonType,
            IsGuid,
            specWeight ? 1 : 0
        );
        var key = pool.sn switch
        {
            PoolKey.Free => "search_daily",
            PoolKey.Troop => "search_epicequip",
            PoolKey.Hero => "search_epicheroes",
            _ => pool.Element() > 0 ? "search_specialized" : null,
        };
        if (key != null)
            SDKManager.Instance?.SendSDKTrackGameEvent("custom_active", key, "1");
    }
}
