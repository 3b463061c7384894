/*
 * Drives the team editor as a player would, from choosing heroes, troops, artifacts and battle
 * items to saving, defending and fighting. A journey begins with Start, whose Gm commands decide
 * what the player owns, and then goes through the game's own windows by taps and drags. Results
 * are checked on both sides: `Teams`, `PlayerModel` and `BattleServerModel` give the client's
 * view, while `Booked` reads what the servers hold. `OnServers` alters server state behind the
 * client's back, and a Restart after it makes the client load that state anew. Steps within a
 * journey build on one another, so moving one changes what the later ones find.
 */
extern alias servers;
using HeroState = servers::Kettlehelm.Servers.Game.HeroState;
using TeamState = servers::Kettlehelm.Servers.Game.TeamState;

namespace Kettlehelm.Journeys;

public sealed class TeamJourneys : Journey
{
    const string Power = "Image_LeftBg/num";
    const int Level = 10102;

    /// <summary>
    /// Dragging the team by this much to the left turns to the following team, and the negated
    /// vector turns back, as from team 2 to team 1.
    /// </summary>
    static readonly Vector2 NextTeam = new(-700, 0);

    static Target MoreTeams => Target.Containing(TextOf("shop_team"));

    /// <summary>
    /// Asked for at each use and not kept in a field, because a Restart replaces client models such
    /// as `PlayerModel`.
    /// </summary>
    static EditTeamNewModel Teams => EditTeamNewModel.Instance;

    [Journey]
    public void A_team_is_put_together_and_fights_as_it_stands()
    {
        Start(
            Gm.Level(12),
            Gm.Pass(10101),
            Gm.Building((int)eBuildingType.Stronghold, 12),
            Gm.Hero(4101, 30),
            Gm.Hero(3101, 30),
            Gm.Troop(21101),
            Gm.Troop(31101),
            Gm.Artifact(53101),
            Gm.Artifact(54101),
            Gm.Item(602, 7),
            Gm.Item(604, 2)
        );
        OpenLevel(Level);
        Tap("To battle");
        Drag(TeamPosition(3), NextTeam);
        SeeTeam(2);
        Tap("NameButton");
        Type("InputField_Name", "WWWWWWWWWWWW");
        Picture("the longest name");
        Type("InputField_Name", "<b>Owls");
        PressKey(Key.Enter);

        Tap(TeamPosition(1));
        Tap("gameButton_SortSelect");
        Tap("gameButton_SortByElement");
        PickHero(4101);
        Wait(1);
        // The power of one hero is the baseline: a second hero must raise it, so both numbers are
        // read after the same wait.
        var alone = ReadNumber(Power);
        Tap(TeamPosition(2));
        PickHero(3101);
        Wait(1);
        Assert.True(ReadNumber(Power) > alone);
        Picture("two heroes");
        ClosePicker();

        Tap(TroopAt(1));
        // Picks the troop that already stands second in team 2, looked up in the shown team at
        // this moment. Because it is in use, the game asks whether to switch, and the battle later
        // shows 21101 with the first hero and 31101 with the second.
        Tap(Target.Of<TroopsItem_New>(card => card.troopID == Teams.GetShowTeamData(2).troopDict[2]));
        Tap("Switch");
        ClosePicker();
        Tap(ArtifactAt(1));
        Tap(Target.Of<ArtifactItem2Script>().Number(2));
        Tap("Switch");
        See("UI_Window_Artifact_TwiceNotarize_04");
        Tap("Yes");
        ClosePicker();

        // The bag is full when this window opens, so 601 is turned away. Taking one thing out
        // makes room, the next tap packs 601, and a further tap meets the other refusal, that it
        // is packed already.
        Tap(ItemSlot(0));
        Tap(BagItem(601));
        See("Four things are all they can carry.");
        Tap(Named("GameButton_Down").Number(1));
        Tap(BagItem(601));
        SeeNo("Four things are all they can carry.");
        Tap(BagItem(601));
        See("That's already packed.");
        Tap("GameButton_CloseItem");
        // The first tap makes team 2 the defending team; the second must be answered with a
        // message instead of a change.
        Tap("Defence team");
        Tap("Defence team");
        See("team_defends_already");
        Tap("Image_LeftBg");
        Tap("Image_RightBg");
        Picture("ready");
        // Kept for two comparisons: after the battle, when Replay leads back to the team, and
        // after the restart.
        var power = ReadNumber(Power);

        Fight();
        var line = BattleServerModel.Instance.Start!.Team!;
        // Read from the battle's start message, so it proves what was sent to fight and not just
        // what the editor showed. The tuples hold hero, troop and artifact; the 0 says that 3101
        // carries no artifact, since 53101 went to 4101.
        Assert.Equal([(4101, 21101, 53101), (3101, 31101, 0)], line.battleHero.Select(hero => (hero.sn, hero.soldierSn, hero.equipmentSn)));
        Assert.Contains(line.battleItem, item => item.sn == 601);
        PlayToTheEnd();
        Tap("Replay");
        Assert.Equal(power, ReadNumber(Power));
        Tap("Sweep");
        Back();
        Fight();
        PlayToTheEnd();

        // The restart drops what the client remembers, so the power, the name and the defending
        // team checked below must come from what was saved.
        Restart();
        OpenLevel(Level);
        Tap("To battle");
        Assert.Equal(power, ReadNumber(Power));
        See(Target.Containing("Owls"));
        Assert.Equal(2, Booked(player => player.Human.defendTeamId));
    }

    [Journey]
    public void Who_replays_with_full_barracks_finds_the_way_to_the_heroes_and_home()
    {
        Start(Gm.Level(12), Gm.Pass(10101), Gm.Hero(4101, 30), Gm.Hero(3101, 30));
        // The limit is changed on the servers, so the restart has to come before `MaxHeroBagNum`
        // is read below; otherwise the number of heroes to add would rest on the old limit.
        OnServers("sell all beds", player => player.Human.buyHeroBagAmount = 10);
        Restart();
        // With the two heroes from Start, this leaves at most three places: for a limit of 100, 95
        // are added to 2. That is close enough to full for Fight to raise the barracks question.
        Command([.. Enumerable.Repeat(Gm.Hero(1101), PlayerModel.Instance.MaxHeroBagNum - 5)]);
        FieldTheStrongest(items: []);
        OpenLevel(Level);
        Tap("To battle");
        Tap("GameButton_Fight");
        Tap("hero_full_btn_001");
        PlayToTheEnd();
        // The same question comes up again on a replay. This time its other button is taken, and
        // Back from the hero list must end at home and not in the battle's windows.
        Tap("Replay");
        Tap("GameButton_Fight");
        Tap("GameButton_GoHeroList");
        See("Window_HeroListScript");
        Back();
        See("ScreenHome");
    }

    [Journey]
    public void Fight_tells_what_is_lacking()
    {
        Start(Gm.Level(12), Gm.Pass(10101), Gm.Gems(500));
        OnServers("spend the energy", player => player.Human.pveEnergy = 0);
        OpenLevel(Level);
        Tap("To battle");
        Tap("Rect_Tok");
        Tap("GameButton_Fight");
        See("Window_OutOfPveEnergyScript");
        Back();

        // Energy has to be back before the other refusals can be reached, because without it Fight
        // stops at the window seen above.
        Command(Gm.FullEnergy);
        Drag(TeamPosition(3), NextTeam);
        SeeTeam(2);
        Tap("GameButton_Fight");
        See("A team needs at least one hero.");
        Tap("OK");
        // Team 2 is still empty when it becomes the defending team. Fight is then refused even
        // from team 1, and the message names team 2; making team 1 the defender again clears the
        // way.
        Tap("Defence team");
        Drag(TeamPosition(3), -NextTeam);
        SeeTeam(1);
        Tap("GameButton_Fight");
        See(TextOf("team_empty_panel_desc_002", Teams.GetTeamData(2).TeamName));
        Tap("OK");
        Tap("Defence team");

        // Does two jobs: it gives the player heroes to spare, so that an empty place is worth a
        // question, and it brings the barracks within three of the limit for the steps after it.
        Command([.. Enumerable.Repeat(Gm.Hero(1101), PlayerModel.Instance.MaxHeroBagNum - 3)]);
        Tap("GameButton_Fight");
        See("team_room_question");
        Picture("a place is empty");
        Tap("Choose a hero");
        PickHero(1101);
        ClosePicker();
        Tap("GameButton_Fight");
        Tap("GameButton_Notarize");
        See("Window_ExtenHeroBagScript");
        Back();
        // Five more on top of the limit less three put the barracks at least two over the limit,
        // where the player can still choose to fight.
        Command([.. Enumerable.Repeat(Gm.Hero(1101), 5)]);
        Tap("GameButton_Fight");
        Tap("Fight anyway");
        WaitUntil(static () => BattleManager.Instance.IsInBattle, "the battle opens");
    }

    [Journey]
    public void Changes_are_saved_or_dropped_as_the_player_says()
    {
        Start(Gm.Level(1), Gm.Gems(1000), Gm.Hero(5101), Gm.Hero(5105), Gm.Hero(5204));
        Tap("Button_Buy");
        Tap("Supplies");
        ScrollTo(Named("Buy").Near(MoreTeams));
        Tap(Named("Buy").Near(MoreTeams));
        Tap("GameButton_Buy");
        WaitUntil(static () => Teams.BuyTeamCount == 1, "the team is bought");
        // The price is looked up by the number of teams bought, so the wait above must see the
        // count reach 1 first. The servers must then hold 1000 gems less that price.
        Assert.Equal(1000 - ConfAddTeam.Get(Teams.BuyTeamCount)!.addPrice, Booked(player => player.Human.diamond));
        GoHome();

        Tap("Button_Heroes");
        Tap("gameButton_EditTeam");
        Drag("Points/Slider", new Vector2(400, 0));
        SeeTeam(6);
        Tap(TeamPosition(1));
        PickHero(5101);
        Tap(TeamPosition(2));
        PickHero(5105);
        Tap(TeamPosition(3));
        PickHero(5204);
        See("That would cost the team too much. Level up to lead more.");
        Tap(Named("GameButton_Down").Number(1));
        ClosePicker();
        Picture("the sixth team");
        Back();
        Tap("Save");
        Tap("gameButton_EditTeam");
        // Places don't close up: 5101 was taken out of the first place and 5204 was refused for
        // its cost, so 5105 stays second with null around it.
        Assert.Equal([null, 5105, null, null, null], Teams.GetTeamHeroList(6).Select(hero => hero?.ConfHero.sn));

        Drag("Points/Slider", new Vector2(400, 0));
        SeeTeam(6);
        Tap("Defence team");
        Back();
        // Refusing to save must undo the change of defender on the client, which shows the icon
        // again, and leave team 1 booked on the servers.
        Tap("No");
        Tap("gameButton_EditTeam");
        See("Image_DefenceIcon");
        Assert.Equal(1, Booked(player => player.Human.defendTeamId));
    }

    [Journey]
    public void A_team_that_has_outgrown_its_limit_takes_a_cheaper_hero()
    {
        Start(Gm.Level(1), Gm.Hero(5101, 1, 3), Gm.Hero(5105, 1, 3), Gm.Hero(5204), Gm.Hero(4101), Gm.Hero(5305));
        // Writes the team straight into the server's state, because the editor would refuse such a
        // costly one. Places count from 1 while the index counts from 0, so 5101, 5105 and 5204
        // get places 1, 2 and 3.
        OnServers("the heroes have grown in their places", static player =>
        {
            var heroes = player.Get<HeroState>().Records;
            player.Get<TeamState>().Find(1)!.items =
            [
                .. new[] { 5101, 5105, 5204 }.Select(
                    (kind, place) => new msg.DTeamItem { positionId = place + 1, heroId = heroes.Find(hero => hero.confId == kind)!.id }
                ),
            ];
        });
        Restart();
        Tap("Button_Heroes");
        Tap("gameButton_EditTeam");
        // Replacing 5204 by 4101 is accepted although the team stays over its limit; adding 5305
        // in a free place is not.
        Tap(TeamPosition(3));
        PickHero(4101);
        Tap(TeamPosition(4));
        PickHero(5305);
        See("That would cost the team too much. Level up to lead more.");
        ClosePicker();
        Picture("dearer than the limit");
        Back();
        Tap("Save");
        SeeNo("Save");
        // Follows the third entry of the saved team to its hero record and compares the kind,
        // since the entry itself holds the hero's own ID.
        Assert.Equal(4101, Booked(static player => player.Get<HeroState>().Find(player.Get<TeamState>().Find(1)!.items[2].heroId)!.confId));
    }

    [Journey]
    public void What_a_player_has_changed_outlasts_news_and_a_lost_line()
    {
        Start(Gm.Level(12), Gm.Pass(10101), Gm.Hero(5101), Gm.Hero(5105), Gm.Item(602, 7));
        OpenLevel(Level);
        Tap("To battle");
        // Nothing has been changed yet, so Back must lead to the level's window without asking
        // about saving.
        Back();
        See("Window_LevelInfoScript");
        Tap("To battle");
        Tap(TeamPosition(4));
        // Both heroes are picked after a single tap on place 4, so the second pick has to move on
        // to the next place by itself.
        PickHero(5101);
        PickHero(5105);
        ClosePicker();
        Picture("a full team");

        // The update arrives while the team has unsaved changes and speaks of mine teams alone, so
        // it must not put the old heroes back. The lost line then tests the same changes against a
        // Fight that is tapped while offline.
        OnServers("the furnace brings a mine team", static player => player.Send(new msg.SCTeamUpdate { mineTeams = { 301, 302 } }));
        LoseLine();
        Tap("GameButton_Fight");
        RegainLine();
        Wait(10);
        Fight();
        var line = BattleServerModel.Instance.Start!.Team!;
        Assert.Equal([5101, 5105], line.battleHero.Select(static hero => hero.sn).TakeLast(2));
    }

    [Journey]
    public void A_titan_is_fought_for_titan_energy()
    {
        Start(Gm.Veteran, Gm.Item(4003, 1));
        Tap("Button_Alliance");
        OnServers("spend the energy", player => player.Human.bossEnergy = 0);
        Tap("Titans");
        Tap("Attack");
        Tap("Window_AllianceTitanHuntScript/GameButton_Next");
        See("FillTok");
        Tap("GameButton_Fight");
        Tap("Use one");
        See("Window_AddVitScript");
        Back();
        // `FullEnergy` refills titan energy as well, which shows when the mark for the missing
        // energy goes away.
        Command(Gm.FullEnergy);
        SeeNo("FillTok");
        Fight();
        Assert.Equal(BattleType.ALLIANCE_TITAN, BattleServerModel.Instance.Start!.Type);
    }

    [Journey]
    public void The_arena_edits_teams_without_items()
    {
        // No troop and no artifact is granted, so tapping those places leads to the messages for
        // empty hands. The furnace has to stand, because the journey ends by being taken to it.
        Start(
            Gm.Level(30),
            GmBuilding(eBuildingType.Stronghold, 12),
            GmBuilding(eBuildingType.ArtifactFurnace, 1),
            GmBuilding(eBuildingType.Watchtower, 1),
            Gm.Hero(5101)
        );
        Tap("Button_Arena");
        Tap("Find an opponent");
        See("Attack");
        Tap("edit_team_btn");
        See("No battle items here. Wits only.");
        Tap(TroopAt(1));
        See("team_no_troops");
        Tap(TeamPosition(4));
        PickHero(5101);
        ClosePicker();
        Tap("Apply");
        See("edit_team_btn");
        Assert.Equal(5101, Teams.GetTeamData(1).GetHeroData(4)!.ConfHero.sn);

        Tap("edit_team_btn");
        Tap(ArtifactAt(1));
        Tap("Take me there");
        See("Btn_ArtifactFurnace");
    }

    /// <summary>
    /// Finds the cell by its item and not by its position, so the order of the list doesn't matter.
    /// </summary>
    static Target BagItem(int item) => Target.Of<ItemForEditTeamListItem_New>(cell => cell.ID == item);
}
