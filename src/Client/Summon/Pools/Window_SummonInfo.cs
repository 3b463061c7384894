/*
 * Decides how a single pull from an ordinary pool is paid for: free, with tokens or with gems.
 * bindingData binds the free button, RefreshBtn then picks which of the two buttons shows and with
 * what price, and OnFreeBtn makes the matching pull. RefreshBtn and OnFreeBtn each work out the
 * payment from serverData and the guide, so a change to one has to be carried over to the other.
 */
using static SummonPools;

/// <summary>The window of the ordinary pools. Their free button takes the place of the one for gems while a pull costs none.</summary>
public class Window_SummonInfo : PoolWindow
{
    const int FirstTroopLesson = 1000602;
    const int LastTroopLesson = 1000700;

    PullButton FreeBtn = null!;

    protected override bool HasThirty => false;

    protected virtual bool HasFreeButton =>
        confSummonGroups.priority is FreePriority or TroopPriority or NewTroopPriority or HeroPriority or FeaturedPriority or MonthPriority;

    static GuideManager Guide => GuideManager.Instance;

    protected override KinBadge? BadgeOf(ConfHero hero) => KinBadge.Of(ConfFamily.Get(hero.family));

    protected override bool IsStart(int sn) =>
        confSummonGroups.priority == NewTroopPriority
            ? SummonModel.GetDropTroops(confSummonGroups.troopGroupId, sn)?.newTroop == 1
            : base.IsStart(sn);

    protected override void bindingData()
    {
        base.bindingData();
        FreeBtn = Bind<PullButton>("Rect_Down/Buttons/One/FreeBtn");
        BindButton("Rect_Down/Buttons/One/FreeBtn", OnFreeBtn);
    }

    protected override void RefreshBtn()
    {
        var pool = confSummonGroups;
        // A guide that isn't Accwiz makes the pull look free even when the server has no free ones
        // left.
        var isFree = HasFreeButton && (serverData!.leftFreeTimes > 0 || Guide.IsGuide && !Guide.IsAccwiz);
        var costsNoGems = isFree || HasFreeButton && pool.TokenPulls() > 0;
        FreeBtn.SceneObject.SetActive(costsNoGems);
        OneBtn.SceneObject.SetActive(!costsNoGems && !Guide.IsForceGuide);
        if (isFree)
            FreeBtn.ShowFree(FreeText());
        else if (costsNoGems)
            FreeBtn.ShowTokens(pool);
        // Filled even while hidden. ShowHeld has to follow, since ShowGems hides the held tokens.
        OneBtn.ShowGems(1, pool.diamondCost);
        if (pool.priority == MonthPriority)
            OneBtn.ShowHeld(pool);
        Bind<SceneObject>("Rect_Down/NextFreeTimeObj").SetActive(pool.Kind() == SummonTypeEnum.Common && !costsNoGems);
        Bind<Text>("Rect_Down/NextFreeTimeObj/FreeTimeTxt").Content =
            TextOf("summon_main_panel_desc_003") + Countdown.Text(serverData!.nextFreeSummonTime / 1000);
    }

    protected override void OnOneBtn() => PullForGems(SummonWay.One, confSummonGroups.diamondCost);

    /// <summary>
    /// Under a guide the button can be free with leftFreeTimes at 0, and the text then still says
    /// 1.
    /// </summary>
    string FreeText() =>
        PlayerModel.Instance.IsVip
            ? TextOf("summon_free_txt_002", Math.Max(1, serverData!.leftFreeTimes))
            : TextOf("building_button_free_txt_001");

    /// <summary>
    /// Local guide data comes first and asks for no pull. Next go the free pulls, then tokens.
    /// Between the two troop lessons, ends included, the token pull goes to the troop pool,
    /// whichever pool the window shows.
    /// </summary>
    void OnFreeBtn()
    {
        if (GuideDataManager.IsUseLocalData)
            Model.InitSCSummonHero(GuideOfflineManager.GetSCSummonHero(Guide.Id));
        else if (serverData!.leftFreeTimes > 0)
            Model.Pull(confSummonGroups.sn, SummonWay.Free);
        else
            Model.Pull(Guide.Id is >= FirstTroopLesson and <= LastTroopLesson ? PoolKey.Troop : confSummonGroups.sn, SummonWay.Token);
    }
}
