/// <summary>What a pool may give, in an endless row that moves on by itself.</summary>
public class SummonCarousel : Follower
{
    const int PageCount = 10_000_000;
    const int Middle = PageCount / 2;
    const int StartSearch = 100;
    const float Pause = 5;
    const float FlingSpeed = 60;

    /// <summary>What the tutorial shows in place of the pool's own heroes.</summary>
    static readonly int[] GuideList = [5310, 5105, 5211, 4207, 4505];

    ListView list = null!;
    ConfSummonGroups pool = null!;
    double lastMoved;

    public Action<SummonPrize>? CentreChanged { get; set; }

    /// <summary>While the player reads about the card in the middle.</summary>
    public bool IsStopAutoRun { get; set; }

    /// <summary>Whether the tutorial has put its own heroes into it, who don't come out of this pool.</summary>
    public bool IsGuided { get; private set; }

    public SummonPrize Centred => PrizeAt(list.Nearest);

    static SummonModel Model => SummonModel.Instance;

    /// <param name="isStart">Picks the key to begin at.</param>
    public void Show(ConfSummonGroups shown, Func<int, bool> isStart)
    {
        IsGuided = GuideManager.Instance.IsForceGuide && shown.Kind() <= SummonTypeEnum.ElementHero;
        pool = shown;
        IsStopAutoRun = false;
        list = GetComponent<ListView>()!;
        list.NearestChanged = (_, item) => OnSnapNearestChanged(item.Index);
        list.DragEnded = OnEndDrag;
        list.Begin(PageCount, OnGetItemByIndex, new() { SnapSpeed = 99999 });
        var start = IsGuided
            ? Middle + 1
            : Enumerable.Range(Middle, StartSearch).FirstOrDefault(index => isStart(GetDataByIndex(index)), Middle);
        list.ShowFrom(start);
        list.SnapTo(start);
        list.FinishSnap();
        OnSnapNearestChanged(start);
    }

    protected override void Follow(Subscriptions whileShown) =>
        whileShown.Add(ApplicationCMD.CLOSE_SUMMON_CHECK, () => IsStopAutoRun = false);

    protected override void OnLateUpdate()
    {
        if (list == null)
            return;
        list.UpdateDistances();
        foreach (var item in list.Shown)
            item.GetComponent<CarouselCard>()!.Place(item.Distance);
        if (IsStopAutoRun || list.IsDragging)
            lastMoved = Clock.RealTime;
        if (Clock.RealTime - lastMoved <= Pause)
            return;
        lastMoved = Clock.RealTime;
        list.SnapTo(list.Nearest + 1);
    }

    int GetDataByIndex(int index) =>
        IsGuided ? GuideList[index % GuideList.Length]
        : pool.Kind() == SummonTypeEnum.Common ? Model.GetGroupHeroAndTroopIndex(index, pool.sn, pool.troopGroupId)
        : pool.Kind() == SummonTypeEnum.Soldier ? Model.GetGroupTroopIndex(index, pool.troopGroupId)
        : Model.GetGroupHeroIndex(index, pool.sn);

    SummonPrize PrizeAt(int index) => SummonPrize.In(pool, GetDataByIndex(index))!;

    ListItem OnGetItemByIndex(ListView view, int index)
    {
        var prize = PrizeAt(index);
        var item = view.Take(
            prize.Hero != null ? "ItemHero"
            : prize.Troop != null ? "ItemTroop"
            : "ItemArtifact"
        );
        item.GetComponent<CarouselCard>()!.Init(prize, pool);
        return item;
    }

    /// <summary>Whatever moved it, finger or wheel, the pause begins anew.</summary>
    void OnSnapNearestChanged(int index)
    {
        lastMoved = Clock.RealTime;
        CentreChanged?.Invoke(PrizeAt(index));
    }

    /// <summary>A fling goes at most one card beyond the nearest.</summary>
    void OnEndDrag()
    {
        if (list.Shown.FirstOrDefault(item => item.Index == list.Nearest) is not { } nearest)
            return;
        var speed = list.Velocity.X;
        var isComing = speed * nearest.Distance < 0;
        list.SnapTo(nearest.Index - (MathF.Abs(speed) < FlingSpeed || isComing ? 0 : MathF.Sign(speed)));
    }
}
