/// <summary>Offers that open one after another, each on a tab of its own. The chosen tab is kept for the next opening.</summary>
/// <param name="MaxCount">How many tabs the template has.</param>
public abstract class ChainGiftWindow(int MaxCount) : GiftWindow
{
    protected List<GiftOffer> m_DGiftInfos = [];
    protected StockedButton price = null!;

    readonly List<GiftPage> pageList = [];

    /// <summary>Counted from 1; 0 before the first opening.</summary>
    int currentPage;

    /// <summary>Marks the chosen tab.</summary>
    public Transform selectEffectTf { get; private set; } = null!;

    /// <summary>How many tabs are open.</summary>
    public virtual int GiftCount => m_DGiftInfos.Count;

    protected abstract GiftType giftType { get; }

    protected virtual bool ReopensOnSoldOutPage => false;

    protected override int? PayEntry => null;

    /// <summary>False for a tab that is still locked.</summary>
    public bool SelectPage(int index)
    {
        if (index > GiftCount)
            return false;
        currentPage = index;
        pageList.ForEach(page => page.SelectPage(currentPage, GiftCount));
        return true;
    }

    /// <summary>Shows the offer of the chosen tab.</summary>
    public void UpdateGiftData() => initUI();

    protected abstract GiftPage MakePage(SceneObject tab, int number);

    protected abstract void SetAwardItems(ConfSell row, DDropInfo drop);

    protected override void bindingData()
    {
        selectEffectTf = Bind<Transform>("effect_S2ChallengeGift_2");
        pageList.Clear();
        for (var number = 1; number <= MaxCount; number++)
            pageList.Add(MakePage(Bind<SceneObject>($"Button_Group/Page{number}"), number));
        BindButton("GameButton_Close", HideWindow);
    }

    protected override void OnOpen()
    {
        var kept = UpdateData();
        if (kept == null || kept.IsSoldOut && !ReopensOnSoldOutPage)
        {
            var lastInStock = m_DGiftInfos.Take(GiftCount).ToList().FindLastIndex(static offer => !offer.IsSoldOut) + 1;
            if (lastInStock > 0)
                currentPage = lastInStock;
            else if (kept == null)
                currentPage = GiftCount;
        }
        base.OnOpen();
    }

    protected override GiftOffer? UpdateData()
    {
        m_DGiftInfos = GiftOffer.All(giftType);
        currentPage = Math.Min(currentPage, GiftCount);
        return m_DGiftInfos.ElementAtOrDefault(currentPage - 1);
    }

    protected override void UpdateView(GiftOffer offer)
    {
        SelectPage(currentPage);
        Bind<Text>("Title").ShowTitle(offer.confSell);
        price.SetItemButtons(offer);
        SetAwardItems(offer.confSell, offer.dropInfo);
    }

    protected override void SetEndTime()
    {
        base.SetEndTime();
        if (giftInfo != null)
            Announce(giftInfo.confSell);
    }

    /// <summary>Shows one of the layouts "Group1", "Group2" …, which may have a line for the gems and a list for the things.</summary>
    protected void ShowGroup(int number, ConfSell row, DDropInfo drop, IEnumerable<AwardItemInfo> listed)
    {
        var group = Bind<Transform>($"Rect_Reward/Group{number}");
        foreach (var other in Bind<Transform>("Rect_Reward").Children)
            other.SceneObject.SetActive(other == group);
        if (group.Children.Any(static part => part.Name == "Diamond"))
            group.Bind<Text>("Diamond/Text").ShowGems(row, drop);
        if (group.Find("Items") is { } list)
            list.SetAwardItems(group.Bind<AwardItemScript1>("Item"), listed);
    }

    /// <summary>The locked tabs tell when the rest of the chain opens.</summary>
    void Announce(ConfSell shown)
    {
        var gifts = GiftModel.Instance;
        var willOpenSellSnList = (gifts.GetWillOpenSnList() ?? [])
            .Where(sn => gifts.GetGift(sn) == null && ConfSell.Get(sn) is { } row && row.type == shown.type && row.group == shown.group)
            .Order()
            .ToList();
        foreach (var (index, page) in pageList.Skip(GiftCount).Index())
            page.SetPageText(gifts.GetWillOpenGiftTime(willOpenSellSnList.ElementAtOrDefault(index)));
    }
}
