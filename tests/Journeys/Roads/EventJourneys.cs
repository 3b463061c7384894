/*
 * Plays the event map on chosen days: daily events, a class trial, champions, the season, a
 * newcomer's first week and the gate of the mine. A journey that depends on the day sets it before
 * the player starts, then opens the map, taps a mark and picks a level by its name. WinLevel and
 * Win carry a fight from the list to its result and back to the list, where the passed mark must
 * show. Days that pass in between show how open windows react when an event ends or another level
 * opens.
 */
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Journeys;

/// <summary>The map of the events, and the events that are rows of levels.</summary>
public sealed class EventJourneys : Journey
{
    /// <summary>
    /// The daily events that follow have the next numbers: Pantry + 1 is tapped after one day has
    /// passed, Pantry + 2 after two more.
    /// </summary>
    const int Pantry = 1;
    const int ClassTrial = 5;
    const int Champions = 7;
    const int Season = 8;
    const int FirstWeek = 201;

    static readonly string[] strongTeam = [Gm.Veteran, Gm.Level(45)];

    [Journey(EndedBy = Interruption.Midnight)]
    public void A_new_player_fights_the_first_week_day_by_day()
    {
        BeginOnEventDay(5);
        Start(Gm.Hero(3101, 40), Gm.Hero(3301, 40));
        FieldTheStrongest([]);
        OpenEvents();
        Assert.False(Sees(MarkOf(3)) || Sees(MineGate));
        Tap(MarkOf(FirstWeek));
        See("Normal");
        Back();
        SeeNo("Normal");
        Tap(MarkOf(FirstWeek));
        Tap("Normal");
        Tap(Named("Power").Near(EventLevel(510011)));
        See("quest_team_power_tips_desc_001");
        Tap("Fire watch");
        See(Target.Containing(TextOf("new_quest_UI_2", "").Trim()));

        WinLevel("Weeding", BattleType.NEWBIE_BATTLE, price: "Rect_NoUt_Free");
        LetPass(days: 1);
        Picture("the second day has come");
        Tap("Fire watch");
        // Quitting this free fight must leave the level open, so that it can be won right after.
        Fight();
        Back();
        See(Target.Containing(TextOf("battle_exit_free")));
        Tap("battle_exit_button_quit");
        WinLevel("Fire watch", BattleType.NEWBIE_BATTLE, price: "Rect_NoUt_Free");
        Tap("GameButton_BackMap");
        AwaitEventMap();

        Restart();
        // The levels of both days are won, so nothing waits. The day that passes next opens one
        // more, which makes the count 1.
        Assert.Equal(0, RedDotManager.Instance.GetPoint(RedDotType.Quests));
        LetPass(days: 1);
        Restart();
        Assert.Equal(1, RedDotManager.Instance.GetPoint(RedDotType.Quests));
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_daily_event_is_won_level_by_level()
    {
        BeginOnEventDay(1);
        Start(strongTeam);
        FieldTheStrongest([]);
        OpenEvents();
        See("NEW");
        TapOnMap(MarkOf(Pantry));
        var food = Booked(static player => player.Human.food);
        WinLevel("The scouts", BattleType.QUEST_ACTIVITY_LEVEL, price: "GameButton_Fight/Price");
        Assert.True(Booked(static player => player.Human.food) > food);
        Back();
        AwaitEventMap();
        SeeNo("NEW");
        Picture("nothing is new");
        Back();
        WaitUntil(static () => IsHome, "the map is left");
    }

    [Journey]
    public void A_class_trial_admits_its_classes_and_waits_for_the_players_level()
    {
        BeginOnEventDay(8);
        Start(Gm.Level(5), Gm.Hero(1201));
        Command(Gm.Level(6));
        OpenEvents();
        See("NEW");
        TapOnMap(MarkOf(ClassTrial + 1));
        Tap("The wrong spoon");
        See(TextOf("quest_classquest_unlock", 10));
        Tap("Bubbles and smoke");
        See("Mender");
        Tap(TeamPosition(3));
        See("Not allowed here");
        PickHero(1201);
        ClosePicker();
        Tap("Rect_Condition");
        See("Only the classes shown may fight here.");
        Fight();
        // Single also proves that no second hero came along.
        Assert.Equal(1201, BattleServerModel.Instance.Start!.Team!.battleHero.Single().sn);
        Flee();
        See("Bubbles and smoke");
    }

    [Journey]
    public void A_defeat_leads_back_to_the_list_and_the_map_stays_where_it_was_left()
    {
        BeginOnEventDay(22);
        Start(Gm.Level(6));
        OpenEvents();
        Drag("Image_Map", new Vector2(400, 0));
        ScrollTo(MarkOf(Season));
        // Taken after dragging and scrolling. The map must be at the same place, within one unit,
        // when the season has been opened and left.
        var place = SceneObject.Find("Rect_MapRoot")!.Transform.AnchoredPosition;
        OpenSeason("Hard");
        Back();
        AwaitEventMap();
        Assert.Equal(place.X, SceneObject.Find("Rect_MapRoot")!.Transform.AnchoredPosition.X, tolerance: 1);

        OpenSeason("Hard");
        Tap("First light");
        Fight();
        PlayToTheEnd();
        Tap("Give up");
        See(EventLevel(500821));
        Assert.False(Sees("event_level_passed"));
    }

    [Journey]
    public void A_champion_fights_once()
    {
        BeginOnEventDay(12);
        Start(strongTeam);
        OpenEvents();
        TapOnMap(MarkOf(Champions));
        Tap("info_btn");
        See("Every hero may fight only once here, win or lose. Keep your best for the last level.");
        Tap("First shift");
        See(TextOf("team_func_summon_rank_txt", ConfActiveInfo.Get(500701)!.enemyPower));
        Tap("Rect_Condition");
        See("quest_mission_summon_func_desc");
        Muster(5101);
        Win();
        Tap("Second shift");
        // The hero who won is taken out of the saved team as well as noted in the record.
        Assert.True(EditTeamNewModel.Instance.GetShowTeamData(401).TeamHeroIsEmpty());
        Assert.Single(QuestMapModel.Instance.GetQuestInfo(Champions)!.GetQuestEventHeroRecord());

        // Nor again after a flight.
        Muster(5204);
        Fight();
        Back();
        See(Target.Containing(TextOf("champions_flee_desc")));
        Tap("battle_exit_button_quit");
        Tap("Second shift");
        // 5101 is used up by winning and 5204 by fleeing.
        Assert.Equal(2, QuestMapModel.Instance.GetQuestInfo(Champions)!.GetQuestEventHeroRecord().Count);
    }

    [Journey]
    public void The_season_has_a_long_hard_road()
    {
        BeginOnEventDay(22);
        Start(strongTeam);
        OpenEvents();
        OpenSeason("Hard");
        See(EventLevel(500821));
        Assert.False(Sees(EventLevel(500811)));
        ScrollTo(EventLevel(500829));
        Picture("its end");

        OnServers("the player is tired", static player => player.Human.pveEnergy = 0);
        // The list stays open while the energy changes, so the price has to change its colour by
        // itself.
        WaitUntil(static () => IsPriceRed, "there is too little energy");
        LetPass(hours: 3);
        WaitUntil(static () => !IsPriceRed, "there is enough again");

        // The list's lower edge must stay within one unit of this value when the window changes
        // its height.
        var bottom = Bottom;
        Screen.SetPixelSize(720, 1560);
        Wait(0.5f);
        Assert.Equal(bottom, Bottom, 1f);
        Picture("in a taller window");
    }

    /// <summary>
    /// Looks for a colour code in the price text of the hard road's last level. Its cell must have
    /// been scrolled into view, or Find()[0] has nothing to take.
    /// </summary>
    static bool IsPriceRed =>
        EventLevel(500829).Find()[0].GetComponent<QuestActiveLevelItemScript>()!.Text_ItemNum1.Content.Contains("F65356");

    /// <summary>
    /// Takes the first list that is active in the scene, so the season's list must be the open one.
    /// </summary>
    static float Bottom => Target.Of<ListView>(static list => list.SceneObject.ActiveInScene).Find()[0].OnScreen().Min.Y;

    [Journey(EndedBy = Interruption.Midnight)]
    public void An_event_that_ends_leads_out_with_a_word_and_keeps_what_was_won()
    {
        BeginOnEventDay(1);
        Start(strongTeam);
        FieldTheStrongest([]);
        OpenEvents();
        TapOnMap(MarkOf(Pantry));
        See("The scouts");
        // The list stays open past the end of the event, and the refusal comes with the tap on a
        // level.
        LetPass(days: 1);
        Tap("The scouts");
        LeaveAsTooLate();

        TapOnMap(MarkOf(Pantry + 1));
        Tap("Loose hubcaps");
        See("GameButton_Fight");
        // This time the event ends behind the open team window, so it is the fight button that
        // refuses.
        LetPass(days: 2);
        Tap("GameButton_Fight");
        LeaveAsTooLate();

        TapOnMap(MarkOf(Pantry + 2));
        Tap("Tracks in the dust");
        Fight();
        // Counted before the days pass, because the winnings of a fight that outlasts its event
        // must still arrive.
        var cogs = ItemModel.Instance.GetItemNumber(3001);
        LetPass(days: 3);
        PlayUntil(static () => Sees("Too late"), "the player is told");
        See("This event ended while you fought. What you have won is yours.");
        Assert.True(ItemModel.Instance.GetItemNumber(3001) > cogs);

        void LeaveAsTooLate()
        {
            See("This event has ended.");
            Back();
            AwaitEventMap();
        }
    }

    /// <summary>The arrow over the plot doesn't wait for a lost line.</summary>
    [Journey(EndedBy = Interruption.Line)]
    public void The_mine_gate_tells_what_it_waits_for()
    {
        Start(Gm.Level(6));
        OpenEvents();
        TapOnMap(MineGate);
        See("UI_Windows_Minewar_entrance_building_msg");
        // Once the stronghold has the level that the constant demands, the gate must name a
        // missing building as the next obstacle.
        Command(GmBuilding(eBuildingType.Stronghold, ConfConstants.Int("ARTIFACT_NEED_CASTLE_LEVEL")));
        GoHome();
        OpenEvents();
        TapOnMap(MineGate);
        Tap("Take me there");
        WhileItRuns(() => See(Target.Of<HomeGrid>(static plot => plot.arrow.ActiveInScene)));

        Command(GmBuilding(eBuildingType.HunterLodge, 1));
        OpenEvents();
        TapOnMap(MineGate);
        See("minewar_guide_no_furnace_002");
        Tap("Take me there");
        See("forge_is_lodge");
        See("ring_Info");
    }

    void OpenSeason(string difficulty)
    {
        TapOnMap(MarkOf(Season));
        Tap(difficulty);
        See("First light");
    }

    /// <summary>
    /// The price is the element that shows the cost, which differs between free and paid events.
    /// After the win the level's name must have gone from view, so the name can't be used to find a
    /// passed level.
    /// </summary>
    void WinLevel(string name, int battleType, string price)
    {
        Tap(name);
        See(price);
        Win();
        Assert.Equal(battleType, BattleServerModel.Instance.Start!.Type);
        Assert.False(Sees(name));
    }

    /// <summary>
    /// A lost battle fails here, since the button of a won result or the passed mark would be
    /// missing.
    /// </summary>
    void Win()
    {
        Fight();
        PlayToTheEnd();
        LeaveResult("GameButton_QuestNext");
        See("event_level_passed");
    }
}
