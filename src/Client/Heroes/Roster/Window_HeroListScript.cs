/// <summary>All the player's heroes, and an empty card for each free bed.</summary>
public class Window_HeroListScript : BoundWindow
{
    public readonly record struct Param(OnClickHeroType clickHeroType);

    /// <summary>
    /// Handed to the LoopList when bindingData builds it; the number of entries comes from
    /// initHeroList instead.
    /// </summary>
    const int MostCells = 35;
    /// <summary>
    /// The Y of a bar that has slid out of view; a bar in its place stands at Y 0.
    /// </summary>
    const float BarAway = -220;
    const float SlideSeconds = 0.14f;

    SortMenu sortMenu = null!;
    LoopList<HeroItem_New, HeroData?> list = null!;
    Transform Rect_Bottom = null!;
    Transform Rect_Cancel = null!;
    Text text_HeroNums = null!;
    Text cancelText = null!;
    /// <summary>
    /// Comes from the Param when the window opens, and SlideTo changes it later. ClickHero reads it
    /// at the moment of the tap, so a change of mode needs no new cards.
    /// </summary>
    OnClickHeroType clickHeroType;

    protected override bool IsFullScreen => true;

    public static void Open(OnClickHeroType mode = OnClickHeroType.ShowInfo) =>
        WindowManager.ShowWindow(WindowType.WINDOW_HEROLIST, new Param(mode));

    protected override void bindingData()
    {
        BindButton("Rect_Top/gameButton_Close", closeUI);
        sortMenu = Bind<SortMenu>("Sort");
        // An order picked by hand goes through HeroOrders.Sort even during a guide; only
        // SortHeroList puts the guide's order first.
        sortMenu.Init<HeroListSortType>(order => initHeroList(order, HeroOrders.Sort(HeroModel.Instance.GetAllValues(), order)));
        list = new(
            Bind<ScrollViewLoop>("scrollViewLoop_HeroLoopList"),
            MostCells,
            static parent => HeroItem_New.GetHeroItem(parent),
            UpdateHeroItemInfo
        );
        Rect_Bottom = Bind<Transform>("Rect_Bottom");
        text_HeroNums = Bind<Text>("Rect_Bottom/text_HeroNums");
        BindButton("Rect_Bottom/gameButton_LevelUp", startLevelUp);
        BindButton("Rect_Bottom/gameButton_EditTeam", showEditTeam);
        Rect_Cancel = Bind<Transform>("Rect_Cancel");
        cancelText = Bind<Text>("Rect_Cancel/Text");
        BindButton("Rect_Cancel/GameButton_Cancel", startCancelUp);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.AfterUpdates(HeroModel.Instance, SortHeroList);
        // A task opens the list first, and then begins its guide.
        WhileOpen.Add(ApplicationCMD.GuideIdChange, SortForGuide);
    }

    protected override void OnLaterOpen() => DriftScreenBottomHelper.Fit(ViewRoot!);

    /// <summary>
    /// Puts both bars back in place and shows just the one that fits the mode, because an earlier
    /// slide may have left them moved or hidden.
    /// </summary>
    protected override void initUI()
    {
        clickHeroType = DataAs<Param>().clickHeroType;
        var isForTalents = clickHeroType == OnClickHeroType.ShowTalent;
        // Both bars' slides run under Rect_Bottom, so this one call stops either. It comes before
        // the positions are set, or a running slide would overwrite them.
        Tween.StopOf(Rect_Bottom);
        Rect_Bottom.AnchoredPosition = Rect_Cancel.AnchoredPosition = Vector2.Zero;
        Rect_Bottom.SceneObject.SetActive(clickHeroType == OnClickHeroType.ShowInfo);
        Rect_Cancel.SceneObject.SetActive(clickHeroType != OnClickHeroType.ShowInfo);
        cancelText.SetI18N(isForTalents ? "UI_Window_talentgrid_select_hero" : "UI_Window_HeroLevelUp_14");
        text_HeroNums.SetI18N("UI_Window_HeroListScript_05", HeroModel.Instance.Length, PlayerModel.Instance.MaxHeroBagNum);
        SortHeroList();
    }

    /// <summary>
    /// Lists the heroes anew in the remembered order. During a guide the heroes are arranged by
    /// sortGuide, while the remembered order stays as it was.
    /// </summary>
    void SortHeroList()
    {
        var heroDatas = HeroModel.Instance.GetAllValues();
        var order = CommonUtil.GetHeroListSortType();
        initHeroList(
            order,
            GuideManager.Instance.IsGuide ? HeroOrders.sortGuide(heroDatas, [GuideId.Guide_Hero2]) : HeroOrders.Sort(heroDatas, order)
        );
    }

    /// <summary>
    /// Outside a guide a change of the guide's id leaves the list as it is.
    /// </summary>
    void SortForGuide()
    {
        if (GuideManager.Instance.IsGuide)
            SortHeroList();
    }

    /// <summary>
    /// Both the sort menu and SortHeroList end here. Storing the order lets the next SortHeroList,
    /// after an update of the heroes for instance, keep what the player picked.
    /// </summary>
    void initHeroList(HeroListSortType order, List<HeroData> heroDatas)
    {
        CommonUtil.SetHeroListSortType(order);
        sortMenu.Show(order);
        // Each free bed becomes a null entry: 50 beds and 42 heroes give 8. With more heroes than
        // beds the difference is negative, and without Math.Max the array's creation would throw.
        var freeBeds = new HeroData?[Math.Max(PlayerModel.Instance.MaxHeroBagNum - heroDatas.Count, 0)];
        // Whom the guide points at stands at the top.
        list.Show([.. heroDatas, .. freeBeds], keepPlace: !GuideManager.Instance.IsGuide);
    }

    void UpdateHeroItemInfo(HeroItem_New card, HeroData? hero) =>
        card.IniUI(hero, OpenHeroInfoType.FromHeroList, true, action: tapped => ClickHero(tapped!));

    void ClickHero(HeroData hero)
    {
        // The cases are tried from the top, so the refusals of a mode must stand before its plain
        // case. ShowInfo has no case of its own and takes the default.
        switch (clickHeroType)
        {
            case OnClickHeroType.ShowLevelUp when hero.ExpToNextLevel == 0:
                Dialogs.Toast("UI_Window_HeroLevelUp_15");
                break;
            case OnClickHeroType.ShowLevelUp:
                Window_HeroLevelUpScript.Open(hero, OpenHeroInfoType.FromHeroList);
                break;
            case OnClickHeroType.ShowTalent when hero.IsExpCard:
                Dialogs.Toast("UI_Window_talentgrid_select_hero_reason_noclass");
                break;
            // Rank 1 is refused here, and rank 2 goes on to the talent window.
            case OnClickHeroType.ShowTalent when hero.Dhero.rank < TalentModel.HeroOpenTalentRankLevel:
                Dialogs.Toast("UI_Window_talentgrid_select_hero_reason_under2");
                break;
            case OnClickHeroType.ShowTalent:
                // The current mode goes along as this window's own parameter. ShowTalent can only
                // come from the opener, since SlideTo is called with the other two modes alone.
                WindowMemoryManager.ShowWindow(Id, new Param(clickHeroType), WindowType.Window_Talent, new Window_Talent.Param(hero));
                break;
            default:
                Window_HeroInfoScript.Open(hero, OpenHeroInfoType.FromHeroList);
                // The guide moves on only after a tap that opened the hero's info; the refusals
                // and the other modes leave it where it is.
                if (GuideManager.Instance.IsGuide)
                    GuideManager.Instance.Next();
                break;
        }
    }

    void startLevelUp() => SlideTo(OnClickHeroType.ShowLevelUp, Rect_Bottom, Rect_Cancel);

    /// <summary>
    /// The talent choice was asked for by whoever opened the window, so cancelling it closes the
    /// window. Cancelling a level-up leads back to the plain list.
    /// </summary>
    void startCancelUp()
    {
        if (clickHeroType == OnClickHeroType.ShowTalent)
            closeUI();
        else
            SlideTo(OnClickHeroType.ShowInfo, Rect_Cancel, Rect_Bottom);
    }

    /// <summary>The mode changes at once; only the bars take their time.</summary>
    void SlideTo(OnClickHeroType mode, Transform leaving, Transform coming)
    {
        clickHeroType = mode;
        // A second tap during a slide must end the first one, or two tweens would move the bars at
        // once.
        Tween.StopOf(Rect_Bottom);
        // The bars move one after the other: the old one leaves in 0.14 seconds, and only then
        // does the new one start, which makes 0.28 seconds in all.
        Slide(leaving, BarAway)
            .OnComplete(() =>
            {
                leaving.SceneObject.SetActive(false);
                // Set before the bar is switched on, so that it doesn't show for a moment at its
                // old place.
                coming.AnchoredPosition = new(0, BarAway);
                coming.SceneObject.SetActive(true);
                Slide(coming, 0);
            });

        // Rect_Bottom is passed as the owner even when the other bar moves, because that is what
        // StopOf is called with.
        Tween Slide(Transform bar, float to) =>
            Tween.To(() => bar.AnchoredPosition.Y, y => bar.AnchoredPosition = new(0, y), to, SlideSeconds, Rect_Bottom);
    }

    void showEditTeam() =>
        WindowMemoryManager.ShowWindow(
            Id,
            Data,
            WindowType.Window_EditTeam,
            new Window_EditTeam.Param(OpenEditTeamType.FromHeroList, 0, EditTeamNewModel.Instance.LastPveAttackTeamId, isFillItem: true)
        );

    protected override void OnClose()
    {
        base.OnClose();
        GuideManager.Instance.Remove(GuideId.Guide_320001);
        GuideManager.Instance.Remove(GuideId.Guide_360001);
        // Signing out closes the window when the heroes are gone already.
        if (HeroModel.Instance.IsInit)
            clearRedPoint();
    }

    /// <summary>
    /// Closing the list counts as having seen the heroes, so the seen mark, the heroes' new state
    /// and the red dot are cleared together.
    /// </summary>
    static void clearRedPoint()
    {
        CommonUtil.ClearRedPoint(SeenThings.Heroes);
        HeroModel.Instance.ClearNewState();
        RedDotManager.Instance.SetPoint(RedDotType.Hero, 0);
    }
}
