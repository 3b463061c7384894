/*
 * Checks hero and troop cards: which heroes a card refuses in each window, what a tap does, and
 * whether a reused card or display keeps anything of its last hero. It also checks the orders in
 * which lists show heroes. Most tests fill the one card with a hero and a mode and click it, and
 * then read the veil, the heroes passed to the action or the window's static list of chosen ones.
 */
using Orvex.Engine;
using Orvex.UI;
using static OpenHeroInfoType;

public sealed class CardTests : RosterTest
{
    readonly HeroItem_New card;
    /// <summary>
    /// Heroes that the card passed on to its action, in order of the taps.
    /// </summary>
    readonly List<HeroData?> tapped = [];

    public CardTests()
    {
        card = HeroItem_New.GetHeroItem(Layer);
        // These lists and flags are static and would carry choices from one test into the next.
        Window_HeroLevelUpScript.ReturnHeroDatas.Clear();
        Window_HeroLevelUpScript.IsMax = false;
        Window_TroopLevelUpScript.ReturnTroopDatas.Clear();
        Window_TroopLevelUpScript.IsMax = false;
        Window_HeroBreakUp.SelectHeroDatas.Clear();
    }

    /// <summary>
    /// The text on the veil, or null while no veil shows.
    /// </summary>
    string? Veil => card.Image_NoTouch.IsShown ? card.Image_NoTouch.Text_NoTouch.Content : null;

    /// <summary>
    /// The cases fix the order of reasons. For levelling up, team 2 comes before the lock, and the
    /// lock is named for team 301, which is no reason in itself. For breaking up, too few stars
    /// come before the rank. The plain hero list veils nobody, not even a locked hero in a team.
    /// </summary>
    [Theory]
    [InlineData(FromHeroLevelUp, 4, 1, true, 2, "UI_Window_HeroLevelUp_10")]
    [InlineData(FromHeroLevelUp, 4, 1, true, 301, "UI_Window_HeroLevelUp_11")]
    [InlineData(FromHeroLevelUp, 4, 1, false, 201, "alliance_war_hero_in_war_team_txt")]
    [InlineData(FromHeroLevelUp, 4, 1, false, 301, null)]
    [InlineData(FromHeroBreakUp, 3, 2, false, 0, "UI_Window_disenchant_select_reason_under4star")]
    [InlineData(FromHeroBreakUp, 4, 2, false, 0, "UI_Window_disenchant_select_reason_leveled_002")]
    [InlineData(FromHeroBreakUp, 4, 1, false, 0, null)]
    [InlineData(FromHeroList, 4, 1, true, 1, null)]
    public void A_veil_names_the_first_reason_and_takes_the_tap(
        OpenHeroInfoType mode,
        int star,
        int rank,
        bool locked,
        int team,
        string? reason
    )
    {
        // The battle stage is set for all cases, but just team 201 draws the reason about the
        // alliance war.
        AllianceModel.Instance.War.SCLeagueWarInit(new() { warStatus = (int)AllianceWarStage.BattleBegan });
        var hero = Hero(star, rank: rank, locked: locked);
        PutInTeams(hero, team);

        Tap(hero, mode);

        Assert.Equal(reason == null ? null : Translation.TextOf(reason), Veil);
        // The action runs exactly when there is no veil.
        Assert.Equal(reason == null, tapped.Contains(hero));
    }

    [Fact]
    public void The_team_editor_veils_who_stands_in_another_mine_team_or_has_too_many_stars()
    {
        var teams = EditTeamNewModel.Instance;
        // The number on the veil is the place in this list: 302 is second, so it reads as team 2,
        // seen from team 301.
        teams.mineWarTeamList.AddRange([301, 302]);
        teams.OperateTeamId = 301;
        var miner = Hero(3);
        PutInTeams(miner, 302);

        card.IniUI(miner, FromEditTeam, true);
        Assert.Equal("In team 2", Veil);

        // Five stars are over the limit of 4.
        card.IniUI(Hero(5), FromEditTeam, true, limitStar: 4);
        Assert.Equal("Not allowed here", Veil);
    }

    [Fact]
    public void Ten_cards_can_be_chosen_and_each_can_be_put_back()
    {
        var heroes = Enumerable.Range(0, 11).Select(_ => Hero(1)).ToList();
        heroes.ForEach(hero => Tap(hero, FromHeroLevelUp));
        // The eleventh tap comes when ten are chosen and does nothing; the card, which shows that
        // hero last, has no mark of choice.
        Assert.Equal(heroes[..10], Window_HeroLevelUpScript.ReturnHeroDatas);
        Assert.False(card.Rect_Effect.ActiveSelf);

        // With the maximum reached, a chosen hero can still be put back. A new one is refused even
        // though that leaves a free place, so nine remain.
        Window_HeroLevelUpScript.IsMax = true;
        Tap(heroes[0], FromHeroLevelUp);
        Tap(heroes[10], FromHeroLevelUp);
        Assert.Equal(heroes[1..10], Window_HeroLevelUpScript.ReturnHeroDatas);
    }

    /// <summary>
    /// "helpers" and "doubles" close their own kind, and "full" closes both. With "items", doubles
    /// are still taken in either case, but helpers are not.
    /// </summary>
    [Theory]
    [InlineData("", true, true)]
    [InlineData("full", false, false)]
    [InlineData("helpers", true, false)]
    [InlineData("helpers doubles", false, false)]
    [InlineData("items full", true, false)]
    [InlineData("items helpers doubles", true, false)]
    public void An_evolution_takes_only_the_cards_it_still_needs(string enough, bool takesDouble, bool takesHelper)
    {
        var choice = HeroModel.Instance;
        // The hero that evolves is tapped too and must never be taken as its own material.
        choice.m_RemainOldHeroData = Hero();
        choice.IsAllDataFull = enough.Contains("full");
        choice.IsAssistantCardEnough = enough.Contains("helpers");
        choice.IsMainCardEnough = enough.Contains("doubles");
        choice.IsItemUseEnough = enough.Contains("items");
        var twin = Hero();
        var helper = Hero();
        // The helper needs a kind other than the twin's, or the two could not be told apart in the
        // results.
        helper.ConfHero = ConfHero.array.Last(static kind => kind is { star: 4, relation: 1, IsExpCard: false });

        foreach (var hero in new[] { choice.m_RemainOldHeroData, twin, helper })
            Tap(hero, FormEvolution);

        Assert.Equal(
            (false, takesDouble, takesHelper),
            (tapped.Contains(choice.m_RemainOldHeroData), tapped.Contains(twin), tapped.Contains(helper))
        );
    }

    [Fact]
    public void A_used_card_shows_nothing_of_the_hero_before()
    {
        // This hero carries as many marks as possible: rank, lock, new, talent, teams and choice.
        // Whatever the card fails to clear shows up against the plain one.
        var busy = Hero(5, rank: 3, locked: true);
        busy.IsNew = true;
        busy.Dhero.talents.Add(1);
        PutInTeams(busy, 5, 1, 3);
        Window_HeroBreakUp.SelectHeroDatas.Add(busy.ID);
        var plain = Hero(1, isExpCard: true);
        // A card that has never shown another hero gives the standard to compare with.
        var fresh = HeroItem_New.GetHeroItem(Layer);
        fresh.IniUI(plain, None, false);

        foreach (var mode in new[] { FromHeroList, FromHeroBreakUp, FromEditTeam })
        {
            card.IniUI(busy, mode, true);
            // Teams are put in order and only two fit, so 5, 1, 3 reads as 1, 3 and dots.
            Assert.Equal("Team 1 3 ..", card.Image_Team.Text_Team.Content);
            card.IniUI(plain, None, false);
            Assert.Equal(Seen(fresh), Seen(card));
        }

        // Lists the name, text and sprite of each graphic, so a part too many shows up as well as
        // a wrong content.
        static IEnumerable<string> Seen(Component card) =>
            card
                .SceneObject.GetComponentsBelow<Graphic>()
                .Select(static part => $"{part.Name} {(part as Text)?.Content}{(part as Image)?.Sprite?.Name}");
    }

    [Fact]
    public void A_locked_troop_cannot_be_chosen()
    {
        var troopCard = TroopsItem_New.GetTroopsItem(Layer);
        var free = Troop();
        // The locked troop goes first on the same card, so its refusal must not stick to the free
        // one.
        foreach (var troop in new[] { Troop(locked: true), free })
        {
            troopCard.InitUI(troop, OpenTroopItemType.FromTroopLevelUp, true);
            troopCard.GameButton_Bg.ExecuteClickEvent();
        }
        Assert.Equal([free], Window_TroopLevelUpScript.ReturnTroopDatas);
    }

    [Fact]
    public void Teams_come_first_in_every_order_but_the_classless_last_by_class()
    {
        var partner = Hero(1, isExpCard: true);
        var weak = Hero(4, relation: 2);
        var strong = Hero(4, relation: 3, level: 30);
        var miner = Hero(2);
        PutInTeams(partner, 2);
        PutInTeams(miner, 301);
        HeroData[] all = [miner, weak, strong, partner];

        // The partner has one star but stands in a team and so comes first. The miner's team 301
        // gives no such lead.
        Assert.Equal([partner, strong, weak, miner], HeroOrders.Sort(all, HeroListSortType.Power));
        Assert.Equal([partner, miner, weak, strong], HeroOrders.Sort(all, HeroListSortType.Element));
        Assert.Equal(partner, HeroOrders.Sort(all, HeroListSortType.Class)[^1]);
        // Four-star heroes come first here, the weaker ahead, since those below four stars cannot
        // be broken up.
        Assert.Equal([weak, strong, partner, miner], HeroOrders.ForBreakUp(all, HeroListSortType.Power));
        var spare = Hero(4, isExpCard: true);
        // Material comes first: the spare experience card, then the heroes from weak to strong,
        // and the team member last.
        Assert.Equal([spare, miner, weak, strong, partner], HeroOrders.ForLevelUp([.. all, spare], HeroListSortType.Power));
    }

    [Theory]
    [InlineData(typeof(HeroDisplayHandle))]
    [InlineData(typeof(HeroDisplayHandlePool))]
    public void A_display_shows_only_the_figure_asked_for_last_and_none_after_its_end(Type kind)
    {
        var place = new SceneObject("Place", Layer);
        HeroDisplay display =
            kind == typeof(HeroDisplayHandle) ? place.AddComponent<HeroDisplayHandle>() : place.AddComponent<HeroDisplayHandlePool>();
        display.skeletonParentTf = new SceneObject("Figure", place.Transform).Transform;
        display.Image_SmallIcon = new SceneObject("Still", place.Transform).AddComponent<Image>();

        // Both figures are asked for before either can load. A late arrival of the first must not
        // stay beside the second.
        Show(ConfHero.array[0]);
        Show(ConfHero.array[1]);
        Run();
        Assert.StartsWith(ConfHero.array[1].card, Assert.Single(place.GetComponentsBelow<Drawable>()).Name);
        // Only the pooled display holds its figure still.
        Assert.Equal(display is HeroDisplayHandlePool, display.figureGraphic!.Frozen);

        // The display ends while the figure is still on its way, so the loaded figure must not be
        // put into the scene.
        Show(ConfHero.array[2]);
        display.Dispose();
        Run();
        Assert.Empty(place.GetComponentsBelow<Drawable>());

        // Exactly one of the two casts succeeds, and the other call is skipped.
        void Show(ConfHero hero)
        {
            (display as HeroDisplayHandle)?.SetData(hero);
            (display as HeroDisplayHandlePool)?.SetData(hero);
        }
    }

    /// <summary>
    /// Fills the card anew before each click, so the tap meets the state left by the one before.
    /// </summary>
    void Tap(HeroData hero, OpenHeroInfoType mode)
    {
        card.IniUI(hero, mode, true, action: tapped.Add);
        card.GameButton_HeroInfo.ExecuteClickEvent();
    }
}
