/// <summary>Chooses a team's heroes among all that the player has. The cards tell why a hero is refused.</summary>
public class Window_ChangeHeroForEditTeam_New : TeamPicker
{
    const int loopNumber = 25;

    LoopList<HeroItem_New, HeroData> list = null!;
    SortMenu sortMenu = null!;
    /// <summary>
    /// Kept so that opening and the arrival of a new hero sort by the order picked last.
    /// </summary>
    HeroListSortType heroListSortType;

    protected override bool IsFullScreen => true;

    protected override int ChosenId => currentTeamData.GetHeroData(Teams.OperatePosition)?.ID ?? 0;

    /// <summary>
    /// The row's par1 counts as a star limit only in teams that limit stars; RaceRules is null for
    /// others.
    /// </summary>
    int heroLimitStar => StarLimit.Of(RaceRules?.par1);

    protected override void bindingData()
    {
        base.bindingData();
        list = new(Bind<ScrollViewLoop>("Bottom/Image_Bg/List"), loopNumber, static parent => HeroItem_New.GetHeroItem(parent), Fill);
        sortMenu = Bind<SortMenu>("Bottom/Image_Bg/Sort");
        sortMenu.Init<HeroListSortType>(Sort);
    }

    protected override void Follow()
    {
        base.Follow();
        WhileOpen.GuideTarget(GuideId.Guide_290005, ok);
        WhileOpen.AtEnd(static () => GuideManager.Instance.Remove(GuideId.Guide_290004));
        HeroModel.Instance.OnAdd += ShowNewHero;
        // The model outlives the window's opening, so the handler must come off again. initUI
        // disposes WhileOpen before it calls Follow, which keeps a second opening from adding the
        // handler twice.
        WhileOpen.AtEnd(() => HeroModel.Instance.OnAdd -= ShowNewHero);
    }

    protected override (string? TitleKey, string Name) Header() =>
        Kind == TeamKind.War ? (null, TextOf("alliance_war_attack_team_btn")) : base.Header();

    protected override void ShowStrip(Transform row) =>
        HeroAndSoldierItem_New.ShowTeam(
            row,
            currentTeamData,
            ShowHeroAndSoldierType.ShowHero,
            SelectPosition,
            specialAttackSn: param.specialAttackSn
        );

    protected override void ShowList(bool isResetList)
    {
        // Sorting happens on opening. Later changes to the team only refresh the cards, so the
        // order stays put while the player taps one hero after another.
        if (isResetList)
            Sort(heroListSortType);
        else
            list.Refresh();
    }

    void Sort(HeroListSortType order)
    {
        heroListSortType = order;
        CommonUtil.SetHeroListSortType(order);
        sortMenu.Show(order);
        var heroes = HeroModel.Instance.GetAllValues().ToList();
        var sorted = order switch
        {
            HeroListSortType.Element => EditTeamSortHeroUtil.sortByElement(heroes),
            HeroListSortType.Name => EditTeamSortHeroUtil.sortByName(heroes),
            HeroListSortType.Class => EditTeamSortHeroUtil.soryByClass(heroes),
            _ => EditTeamSortHeroUtil.sortByPower(heroes),
        };
        // False sorts before true and the sort is stable, so the chosen order survives within each
        // group: heroes who fit, then those with only the wrong class, only the wrong element, and
        // both wrong.
        list.Show([.. sorted.OrderBy(HasWrongElement).ThenBy(HasWrongClass)]);
    }

    void ShowNewHero(HeroData hero) => Sort(heroListSortType);

    /// <summary>
    /// False for all heroes in teams whose row doesn't name classes, which leaves the chosen order
    /// untouched.
    /// </summary>
    bool HasWrongElement(HeroData hero) =>
        TeamRules.NamesClasses(param.TeamID) && !HeroItem_New.isElementColor(param.specialAttackSn, hero);

    bool HasWrongClass(HeroData hero) => TeamRules.NamesClasses(param.TeamID) && !HeroItem_New.isTalentClass(param.specialAttackSn, hero);

    void Fill(HeroItem_New card, HeroData hero)
    {
        card.IniUI(hero, OpenHeroInfoType.FromEditTeam, showteam: true, heroLimitStar, OnClickListHero, param.specialAttackSn);
        if (hero.ConfHero.sn == GuideId.Guide_Hero2)
            GuideManager.Instance.Add(GuideId.Guide_290004, card.Transform);
    }

    void OnClickListHero(HeroData? hero)
    {
        // A hero with exactly the limit's stars may still be taken.
        if (hero == null || hero.ConfHero.star > heroLimitStar)
            return;
        if (Teams.GetTeamCostIsExceed(param.TeamID, hero.TeamCost))
        {
            Dialogs.Toast("player_team_cost_upper_limit_001");
            return;
        }
        // Must be read before the hero is put, as ChosenId looks at the team itself. Replacing a
        // hero keeps the position; only filling an empty one moves on.
        var wasEmpty = ChosenId == 0;
        Teams.SetTeamHeroInfo(param.TeamID, Teams.OperatePosition, hero.ID, troopLimitStar);
        if (wasEmpty)
            GoToNextEmptyPlace();
        AdvanceTutorial();
    }

    /// <summary>So that a team fills with one tap a hero. Stays where it is in a full team.</summary>
    void GoToNextEmptyPlace()
    {
        // Walks once round the team, starting behind the current place and ending with it: from 3
        // the range 3 to 7 gives 4, 5, 1, 2, 3. Places count from 1, so the default 0 means that
        // none is empty.
        var next = Enumerable
            .Range(Teams.OperatePosition, TeamData.Positions)
            .Select(static place => place % TeamData.Positions + 1)
            .FirstOrDefault(place => currentTeamData.GetHeroData(place) == null);
        if (next > 0)
            Teams.OperatePosition = next;
    }
}
