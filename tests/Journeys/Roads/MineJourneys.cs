/*
 * Plays the mine war from its banner to the truce: finding a mine, preparing a team, fighting,
 * digging, calling back and taking revenge. Most steps go through the hub, the list and the
 * preparation window, in that order, and a team has to be mustered before it can attack. Amounts
 * are compared between the counter on screen and the ore booked on the servers, so that a wrong
 * display and a wrong booking both show. Waiting is done by moving the game's time, and one
 * journey runs a second game against the first.
 */
extern alias servers;
using msg;
using Served = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

public sealed class MineJourneys : Journey
{
    const int Lamp = 4004;
    const int Weakling = 3302;
    const int Pupil = 3102;
    const int Champion = 5101;

    // Days of the events' timetable.
    const int HotRockDay = 5;
    const int TruceDay = 27;

    const string Preparation = "Window_MineReadyToBattleScript";
    const string Profile = "Window_RaidPlayerInfo";
    const string Changed = "UI_Windows_Minewar_msghint_defender_changed";

    static MineBattleModel Mines => MineBattleModel.Instance;

    int Ore => ReadNumber("Rect_MineToken");

    /// <summary>
    /// What the servers hold, whereas Ore is what the counter shows. The two may differ while a
    /// payment is on its way, so a check of both shows that they have met.
    /// </summary>
    int BookedOre => (int)Booked(static player => player.Human.ore);

    [Journey]
    public void The_banner_leads_to_the_hub_its_rules_its_ranking_and_the_list()
    {
        // The day is set before the game is installed, so that the first arrival already falls
        // into the event and its banner comes up.
        BeginOnEventDay(HotRockDay);
        Install([Gm.SkipTutorial, .. Miner(furnace: 5)]);
        ArriveAt("Window_MineWarOpenScript");
        Tap("Go there");
        AwaitEventMap();
        TapOnMap(MineGate);
        See("Hot Rock");
        See(TextOf("UI_Windows_Minewar_team_unlock", 3, 10));
        Explain("Rect_Title/Icon");
        Explain("Rect_MineToken");
        Tap("GameButton_Add");
        See("Window_ShopScript");
        Back();

        Tap("GameButton_Rule");
        Tap("Special days");
        Picture("special days");
        Tap("OK");
        Tap("Ranking");
        Tap(Named("ItemPrefab1").Number(2));
        See(Profile);
        Back();
        Back();
        Tap("Reports");
        See("Nothing to report so far.");
        Tap("OK");

        Tap("Find a mine");
        Explain("Sign");
        Tap("GameButton_Right");
        See("2/30");
        Tap("GameButton_PageSpeed");
        Tap("GameButton_Right");
        // While the page slides in, the buttons don't react.
        Wait(1);
        Tap("GameButton_Right");
        See("22/30");
        // Two taps led from page 2 to 22, so this speed turns 10 pages at once. After the next
        // change of speed, one tap from 22 has to end at 30, the last page.
        Tap("GameButton_PageSpeed");
        Tap("GameButton_Right");
        See("30/30");
        // A new order starts again at the first page.
        Tap("By time");
        See("1/30");
        Picture("by time");
        Tap("Toggle_3/Lock");
        See(TextOf("UI_Window_Minewar_msghint_area_lock", 8, 3));
        Tap("Toggle_2");
        See("1/20");
        Picture("the second level");
        Tap("Ranking");
        Back();
        See(MineList);
        Back();
        Back();
        AwaitEventMap();

        Restart();
        EnterMines();
        // The level and the order were chosen before the restart, and both must be remembered.
        Assert.Equal((2, MineInfoSortType.Time), (Mines.curMineLv, Mines.curSortType));
    }

    [Journey]
    public void What_waits_behind_the_banner_comes_when_it_is_closed()
    {
        BeginOnEventDay(HotRockDay);
        Install([Gm.SkipTutorial, .. Miner(furnace: 5)]);
        ArriveAt("Window_MineWarOpenScript");
        Back();
        See("Window_BabylonTowerOpenScript");
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void A_mine_is_taken_from_a_warden_and_its_team_brings_home_what_was_counted()
    {
        BeginOnEventDay(HotRockDay);
        Start(Miner(furnace: 1));
        EnterMines();
        Tap("Find a mine");
        Tap("By time");
        // Mines that end within half an hour are passed over, so that the chosen one doesn't
        // vanish during scouting and preparing.
        var later = Now.AddMinutes(30).ToUnixTimeMilliseconds();
        var mine = FindMine(MineType.Normal, mine => mine is { isNpc: false, isLock: false } && mine.endTime > later);
        TapMine(mine.mineId);
        Tap("Scout");
        See(mine.targetName);
        Tap("Details");
        See(Profile);
        Back();

        PrepareAttackOn(mine.mineId);
        // No team has been picked yet, so the first try must be refused and lead to the editor.
        Tap("gameButton_Attack");
        See("team_empty_panel_title_001");
        Tap("OK");
        Tap("Edit");
        Muster(Champion);
        Tap("Apply");
        See(mine.targetName);
        MusterMiners();
        AttackMine();
        Tap(Target.Of<MineBadge>());
        See("mine_hot_text");
        Picture("the badge of the activity");
        // Read before the fight, so that the difference afterwards is the loot alone. The same
        // number is then expected in the result window and in the report.
        var before = BookedOre;
        PlayForTheMine();
        See(ResultSign("UI_Windows_Minewar_battle_result_win_title"));
        Wait(2);
        var won = BookedOre - before;
        Assert.Equal(won, ReadNumber(Named("Amount").Near("Ore")));
        Tap("Next");
        See(MineHub);
        See(Target.Containing(TextOf("mine_name_normal")));
        // The attack has cost the team one of its ten points of energy.
        See("9/10");

        LetPass(minutes: 40);
        Picture("at work");
        Tap("Find a mine");
        TapMine(FindOwn().mineId);
        Tap("GameButton_Attack");
        See("That's your own mine.");
        Back();
        Tap("Reports");
        See(TextOf("UI_Windows_Minewar_battle_record_attack_won", 1));
        Assert.Equal(won, ReadNumber("Drop_List/dropItem1"));
        Back();
        Back();
        var promised = 0;
        WhileItRuns(() =>
        {
            // Counter and dug ore are read right before the call back, since anything dug later
            // would be missing from the sum.
            promised = Ore + ReadNumber("Dug");
            Tap("Call back");
            Tap("GameButton_Notarize");
        });
        See("Resting");
        // The team digs on until it hears of it.
        Assert.InRange(BookedOre - promised, 0, 1);
        Assert.Equal(BookedOre, Ore);
    }

    [Journey(EndedBy = Interruption.Sleep)]
    public void A_team_at_work_can_only_be_called_back_and_its_heroes_are_missed()
    {
        Start([.. Miner(furnace: 5), Gm.Hero(Weakling)]);
        EnterMines();
        Tap("Find a mine");
        Tap("Teams");
        Muster(Weakling);
        // Dragging to the left leads on to team 2. Its picker must show that the hero just placed
        // in team 1 is taken.
        Drag(TeamPosition(3), new Vector2(-700, 0));
        SeeTeam(2);
        Tap(TeamPosition(1));
        ScrollTo(TextOf("UI_Window_Minewar_hero_in_other_party", 1));
        ClosePicker();
        Tap("Apply");
        See(MineList);
        Back();
        Tap(TextOf("UI_Window_HeroListScript_02", 2));
        // Mine teams are numbered from FirstMineTeam, so the second one is that number plus 1.
        Assert.Equal(FirstMineTeam + 1, Window_MineWarReadyScript.playerSelectTeamId);

        SendIntoMine(MineType.Poor);
        GoHome();
        Command(Gm.Hero(Pupil));
        Tap("Heroes");
        Tap("gameButton_LevelUp");
        ScrollTo(Card(Pupil));
        Tap(Card(Pupil));
        // The hero from the mine team is offered up to raise another. The question about its
        // rarity comes first, and only after "Go on" the refusal because it is in use.
        Tap(Card(Weakling));
        Tap("Window_HeroLevelUpScript/GameButton_LevelUp");
        See(Target.Containing(TextOf("level_up_high_rarity_desc_001")));
        Tap("Go on");
        See("UI_Windows_Minewar_hero_in_use");
        GoHome();

        LetPass(minutes: 30);
        EnterMines();
        Tap(Named("GameButton_EditTeam").Number(1));
        // A poor mine gives one ore a minute, so half an hour shows 30.
        Assert.Equal(30, ReadNumber("Text_Collected"));
        Picture("at work");
        Tap(TeamPosition(1));
        See("This team is at work. Call it back to change it.");
        Tap("Call back");
        Tap("GameButton_Notarize");
        See("team_mine_idle");
    }

    [Journey(EndedBy = Interruption.Sleep)]
    public void The_cart_and_a_shift_pay_what_they_show_also_after_a_night_away()
    {
        Start([.. Miner(furnace: 1), Gm.Ore(0)]);
        MusterMiners();
        EnterMines();
        // Nothing has gathered in the cart yet, so collecting has to fail.
        Tap("Collect");
        See("collect error");
        SendIntoMine(MineType.Poor);
        LetPass(hours: 2);
        // The cart fills by itself beside the team's work: 30 in two hours, so one every four
        // minutes with this furnace.
        See("30/" + MineBattleModel.Furnace!.config!.maxStoredResource1);
        Tap("Collect");
        WaitUntil(() => Ore == 30, "the cart is in the counter");
        See("time_cd");
        Tap("Ranking");
        SeeNo(TextOf("UI_Windows_Minewar_Leaderboard_your_rank", "-"));
        Back();

        // The shift ends while the hub is open.
        LetPass(hours: 2, minutes: 1);
        See("Resting");
        SeeNo("Call back");
        // A shift lasts four hours and digs 240 at one ore a minute. With the 30 from the cart
        // that makes 270. What the cart gathered since then isn't counted until it is collected.
        Assert.Equal(30 + 240, Ore);

        SendIntoMine(MineType.Poor);
        Leave();
        LetPass(hours: 10);
        ComeBack();
        EnterMines();
        // Ten hours away still pay a single shift of 240, so the sum is 30 + 480 = 510.
        Assert.Equal(30 + 2 * 240, Ore);
        Tap("Find a mine");
        // After a short loss of the line the list must turn its pages again without a restart.
        LoseLine();
        Wait(2);
        RegainLine();
        Wait(10);
        Tap("GameButton_Right");
        See("2/30");
        Tap("Mine cart");
        var promised = BookedOre + ReadNumber("Slider_Box");
        Tap("Collect");
        See("time_cd");
        Back();
        // Counter and servers must both hold the old sum plus the cart's content, neither more nor
        // less.
        Assert.Equal((promised, promised), (Ore, BookedOre));
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void A_lost_attack_offers_a_video_and_a_tired_team_lights_a_lamp()
    {
        // Furnace 8 opens the third level, which is still locked at 5. The empty bag makes sure
        // that no lamp is at hand when the team gets tired.
        Start([.. Miner(furnace: 8), Gm.EmptyBag, Gm.Hero(Weakling)]);
        EnterMines();
        Tap(Named("GameButton_EditTeam").Number(2));
        Muster(Weakling);
        Tap("Apply");
        Tap("Find a mine");
        Tap("Toggle_3");
        See("1/12");
        var mine = FindMine(MineType.Rich, static mine => !mine.isLock);
        PrepareAttackOn(mine.mineId);
        // The preparation opens with team 2, the one edited last, so the weak hero goes into the
        // fight and loses.
        SeeTeam(2);
        AttackMine();
        PlayForTheMine();
        See(ResultSign("UI_Windows_Minewar_battle_result_lose_title"));
        Tap("Next");
        Tap("Watch");
        Wait(6);
        Tap("Collect");
        See(MineList);
        // The team is back at its full 10 points after the video, although it has just fought.
        Assert.Equal(10, Mines.GetEnergyByTeamId(FirstMineTeam + 1));

        // Who flees is back in the list at once.
        PrepareAttackOn(FindMine(MineType.Rich, static mine => !mine.isLock).mineId);
        AttackMine();
        Back();
        Tap("battle_exit_button_quit");
        See(MineList);

        // Records count from 0, so index 1 is the second team, the one that fights here.
        OnServers("tire the team", static player => Served.MineCrewState.Of(player).Records[1].energy = 0);
        PrepareAttackOn(FindMine(MineType.Rich, static mine => !mine.isLock).mineId);
        Tap("gameButton_Attack");
        See("This team is tired");
        Tap("OK");
        Back();
        Command(Gm.Item(Lamp, 1));
        // The model still knows the mine tapped last, so the same attack is prepared again, now
        // with one lamp in the bag.
        PrepareAttackOn(Mines.mCurClickMine!.mineId);
        See("warn");
        Picture("a lamp would help");
        Tap("gameButton_Attack");
        Tap("Use one");
        See("0/10");
        Tap("Use");
        See("1/10");
        SeeNo("warn");
        // Dragging to the right leads back to team 1.
        Drag("Rect_Player/ScrollView", new Vector2(700, 0));
        SeeTeam(1);

        GoHome();
        Speak("Français");
        EnterMines();
        Tap("Reports");
        // The reports stem from fights before the change of language, yet must name the defender
        // in French.
        See(ConfKey.Get("UI_Windows_Minewar_defender_npc")!.French);
    }

    [Journey]
    public void A_raid_while_the_player_is_away_is_avenged_once()
    {
        Start(Miner(furnace: 1));
        // A raid on a weak team succeeds.
        MusterMiners(FirstMineTeam, [HeroModel.Instance.GetAllValues().MinBy(static hero => hero.Attack)!]);
        FieldTheStrongest([]);
        // All is true for an empty list, so at least one shift is worked. The loop ends with the
        // first lost defence or after 20 shifts. Single then fails if there is no lost raid, or
        // more than one.
        for (var shifts = 0; shifts < 20 && MineBattleLogModel.Instance.defLogs.Values.All(static log => log.isWin); shifts++)
        {
            SendIntoMine(MineType.Rich);
            Leave();
            LetPass(hours: 4);
            ComeBack();
        }
        var lost = MineBattleLogModel.Instance.defLogs.Values.Single(static log => !log.isWin);
        OpenEvents();
        See("MineWarItem/RedDotItem");
        TapOnMap(MineGate);
        See("GameButton_Log/RedDot");
        Tap("Reports");
        See("Toggle_Def/RedDot");
        Tap("Defence");
        Picture("the defence");
        Tap(TextOf("UI_Windows_Minewar_battle_record_defense_lost", 1));
        See(Profile);
        Back();
        Tap("Revenge");
        See(lost.targetName);
        Back();
        See(MineHub);
        // Looking at the defence page is enough to clear the dot, even though the revenge was left
        // without a fight.
        SeeNo("GameButton_Log/RedDot");

        // The same revenge is now reached from the list instead of the hub, and the way through
        // the team editor must lead back to the same opponent.
        Tap("Find a mine");
        Tap("Reports");
        Tap("Defence");
        Tap("Revenge");
        Tap("Edit");
        See("Window_EditTeam");
        Back();
        See(lost.targetName);
        Picture("a revenge");
        // Read before the attack, since the preparation shows the loot that is to be added to the
        // booked ore.
        var promised = BookedOre + ReadNumber("Drop_List");
        AttackMine();
        // Going back during the fight asks first, and "continue" must keep both the fight and its
        // loot.
        Back();
        See(Target.Containing(TextOf("mine_revenge_flee_desc")));
        Tap("battle_exit_button_continue");
        PlayForTheMine();
        Tap("Next");
        See(MineHub);
        Assert.Equal(promised, Ore);
        Tap("Reports");
        Tap("Defence");
        // One raid can be avenged once, so the second try gets only a message.
        Tap("Revenge");
        See("raid_revenge_used");
    }

    [Journey(EndedBy = Interruption.Sleep | Interruption.Midnight)]
    public void Small_mines_are_safe_caves_close_and_the_truce_stops_all_attacks()
    {
        BeginOnEventDay(HotRockDay + 1);
        Start(Miner(furnace: 1));
        EnterMines();
        Tap("Find a mine");
        Tap("By time");
        // The mine must have an owner who isn't an NPC, and its poor kind is what protects it.
        TapMine(FindMine(MineType.Poor, static mine => !mine.isNpc).mineId);
        Tap("GameButton_Attack");
        See("UI_Windows_Minewar_msghint_protected");
        Back();

        // The cave stays on the page until somebody tries it.
        LetPass(hours: 16);
        SeeNo("Sign");
        TapMine(FindMine(MineType.Active, static _ => true).mineId);
        Tap("Scout");
        See("UI_Windows_Minewar_msghint_mine_deleted");
        Tap("OK");
        SeeNo("mineitem1");
        Back();

        // The start was on day 6 and 16 hours have gone by. With 27 - 5 - 2 = 20 days and 2 hours
        // more it is day 26, 18 hours past the starting hour, when the announcement is up. The
        // next 16 hours lead into day 27, the truce.
        LetPass(days: TruceDay - HotRockDay - 2, hours: 2);
        See("A rich vein is near");
        Picture("announced");
        LetPass(hours: 16);
        Tap("Find a mine");
        See("minewar_special_active_open_desc_002");
    }

    /// <summary>By midnight a warden may have taken the mine.</summary>
    [Journey(EndedBy = Interruption.Midnight)]
    public void Two_real_games_fight_over_one_mine_and_only_one_gets_it()
    {
        Start(Miner(furnace: 1));
        StartFriend();
        MusterMiners();
        EnterMines();
        Tap("Find a mine");
        var id = FindMine(MineType.Rich, static mine => mine.isNpc).mineId;
        // Read outside Friend, because inside it the same model belongs to the other player, as
        // the next line uses.
        var name = PlayerModel.Instance.Name;
        var friendId = Friend(() => PlayerModel.Instance.ID);
        // Both games stand in the preparation for the same mine before either attacks, so the
        // friend's view is out of date once the fight begins.
        PrepareAttackOn(id);
        Friend(() =>
        {
            MusterMiners();
            EnterMines();
            Tap("Find a mine");
            PrepareAttackOn(FindMine(MineType.Rich, mine => mine.mineId == id).mineId);
        });

        AttackMine();
        Friend(() =>
        {
            // The lock must hold on both ways to an attack: from the preparation that is already
            // open, and from the list.
            Tap("gameButton_Attack");
            See("UI_Windows_Minewar_msg_locked");
            Tap("OK");
            See("effect_ui_mineSword_1");
            TapMine(id);
            Tap("GameButton_Attack");
            See("UI_Windows_Minewar_msg_locked");
            Picture("somebody fights there");
        });
        PlayForTheMine();
        Tap("Next");
        Friend(() =>
        {
            // The friend's window closes without a tap, and the list names the winner.
            SeeNo("Window_MineOperate");
            See(MineListItemElem.CheckName(name));
            PrepareAttackOn(id);
        });
        // The winner's team is at work, while the servers have no crew of the friend in this mine.
        Assert.Equal(
            (true, false),
            (EditTeamNewModel.IsBusy(FirstMineTeam), Booked(friendId, player => player.Get<Served.MineCrewState>().In(id) != null))
        );

        // The mine changes hands under the friend's preparation.
        Tap("Call back");
        Tap("GameButton_Notarize");
        Friend(() =>
        {
            See(Changed);
            Tap("OK");
            SeeNo(Preparation);
            TapMine(id);
            See("Scout");
        });
        // Taking the mine again must also close the friend's plain mine window, not only the
        // preparation as before.
        SendIntoMine(id);
        Friend(() =>
        {
            See(Changed);
            SeeNo("Scout");
        });
    }

    /// <summary>
    /// Several cards can show the same hero, so the first one is taken.
    /// </summary>
    static Target Card(int hero) => Target.Of<HeroItem_New>(card => card.Sn == hero).Number(1);

    /// <summary>
    /// Needs the list open at the first level, the one with 30 pages. The change of order leads
    /// back to page 1, so the search starts from the front, and only mines of the normal kind are
    /// looked at.
    /// </summary>
    DMineInfo FindOwn()
    {
        Tap("By power");
        See("1/30");
        return FindMine(MineType.Normal, static mine => mine.targetId == PlayerModel.Instance.ID);
    }
}
