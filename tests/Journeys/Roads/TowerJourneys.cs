/*
 * Plays the tower event through the client's own screens, from its announcement to the prize and
 * the days after it. Each journey first picks a day of the event, then prepares a player with Gm
 * commands and goes in through OpenTower, which must find the event map on screen. Climb fights
 * one floor and hands back its score, so that a journey can compare its own sum with what the
 * tower, the ranking and the prize window show. Where playing up to a floor would take too long,
 * StandOn writes the progress straight into the servers' state, and a Restart has to follow so
 * that the client loads it.
 */
extern alias servers;

using Orvex.UI;
using Served = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

/// <summary>The tower, from its announcement to its prize.</summary>
public sealed class TowerJourneys : Journey
{
    const int RadioTower = 40;
    const int FirstDay = 1;
    /// <summary>
    /// The event's days count from FirstDay, so the last is FirstDay + Days - 1 = 13, and FirstDay
    /// + Days = 14 is the first day after it.
    /// </summary>
    const int Days = 13;
    /// <summary>
    /// Added to a floor's number this gives the floor's key in ConfActiveInfo and in the servers'
    /// scores: floor 9 is 504009.
    /// </summary>
    const int Ground = 504000;
    const int Lamp = 4005;

    static BabylonTowerModel Tower => BabylonTowerModel.Instance;

    [Journey]
    public void The_tower_is_announced_and_shows_its_pages()
    {
        BeginOnEventDay(FirstDay);
        Install(Gm.SkipTutorial, Gm.Level(6));
        ArriveAt("Window_BabylonTowerOpenScript");
        Tap("Take me there");
        OpenTower();
        Tap(Target.Of<LevelEnemyItemScript>().Number(1));
        // The enemy tapped as Number(1) must be the first in the list of floor 1's row, 504001.
        See(ConfMonster.Get(ConfActiveInfo.Get(Ground + 1)!.enemyList[0])!.name);
        Tap(On(1, "Box"));
        See("new_blessing_tips_desc");
        Tap("Floors");
        ScrollTo(On(6, "Skill1"));
        Tap(On(6, "Skill1"));
        See(TextOf("spell_fury", 20));
        Tap("Floors");
        ScrollTo(On(15, "Label"));
        Tap(On(15, "Label"));
        See("elemental_barrier_desc_txt");
        Tap("Ranking");
        Picture("ranking");
        Tap(Target.Of<BabylonTowerRankItemScript>().Number(2));
        See("special_team_title_txt_001");
        Back();
        Tap("Prizes");
        Picture("prizes");
        Tap("Rules");
        Picture("rules");
        Back();
        AwaitEventMap();
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_tower_is_climbed_with_blessings_to_its_prize()
    {
        BeginOnEventDay(FirstDay);
        Start(Gm.Veteran, Gm.Level(45));
        OpenEvents();
        OpenTower();
        Tap(On(1, "PlayNow"));
        See("Everybody may climb this floor.");
        Muster(5101, 5204, 5305);
        // The running sum of the scores that the result windows show; the tower, the ranking and
        // the prize window are all held against it later.
        var total = Climb();
        See("New best!");
        Assert.True(ReadNumber("Item4/Value") > 0);
        LeaveResult("Next");
        Tap("Image_Help");
        See("your_blessings_tips_desc");
        Tap("gameButton_Close");
        Picture("the box waits");
        Tap(On(1, "Box"));
        Tap("Second Kettle");
        Tap("Take it");
        Tap("Blessings");
        See(TextOf("blessing_defence", 10));
        // The box of a floor can be opened once: with the blessing taken it is gone from the
        // floor.
        Assert.False(Sees(On(1, "Box")));

        Tap(On(2, "PlayNow"));
        Tap("Bless_Button");
        See(TextOf("blessing_defence", 10));
        total += Climb();
        // The blessing chosen from the first floor's box must have reached the start of the second
        // battle, not just the blessing page.
        Assert.Equal([(7802, 1)], BattleServerModel.Instance.Start!.Blessings);
        Back();
        Assert.Equal(total, ReadNumber("Rect_Score/Score/Value"));
        Tap("Ranking");
        // The ranking is fetched, so the row with the player's own ID and the full sum is awaited
        // before anything is tapped.
        WaitUntil(() => Tower.mBTRankDataList.Exists(row => row.id == PlayerModel.Instance.ID && row.score == total), "the ranking has it");
        ScrollTo(PlayerModel.Instance.Name!);
        Tap(PlayerModel.Instance.Name!);
        See("special_team_title_txt_001");
        // Three, because Muster put three heroes into the team.
        WaitUntil(static () => OtherPlayerInfoModel.Instance.teamHeros.Count(static hero => hero != null) == 3, "the climbers show");
        Back();
        Back();

        // Twelve days lead from day 1 to day 13, and the 16 hours go beyond the end of the
        // climbing, while the tower can still be opened to look at.
        LetPass(days: Days - 1, hours: 16);
        See("Over");
        OpenTower();
        Tap("Floors");
        See("This event has ended.");
        Back();
        AwaitEventMap();
        // Counted before the prize is collected, since only the growth shows that it came; the
        // amount itself isn't checked.
        var lamps = ItemModel.Instance.GetItemNumber(Lamp);
        Tap("Button_World");
        AwaitPopUp("Window_BabylonTowerResultsScript");
        // Two floors were won, so the window must name floor 2 and the sum of both scores.
        Assert.Equal((2, total), (ReadNumber("Floor/Value"), ReadNumber("Score/Value")));
        Tap("Collect");
        WaitUntil(() => ItemModel.Instance.GetItemNumber(Lamp) > lamps, "the prize comes");

        LetPass(days: 1);
        // One more day on, the client must have dropped the score and the blessings of this round.
        Assert.Equal((0, 0), (Tower.curScore, Tower.curBuffList.Count));
    }

    [Journey]
    public void A_floor_with_conditions_was_tried_and_the_lamps_are_out()
    {
        BeginOnEventDay(FirstDay);
        Start(Gm.Veteran, Gm.Item(Lamp, 1));
        // The servers' state changes behind the client's back; without the Restart below it would
        // go on showing the old progress.
        OnServers("climb to the ninth floor", static player => StandOn(player, floor: 9));
        Restart();
        OpenEvents();
        OpenTower();
        See(On(9, "Score"));
        See(On(9, "PlayNow"));
        See(On(9, "Score"));
        See("Text_PveEnergyCountDown");
        Tap(On(9, "Name"));
        See("Colours");
        Picture("a floor with conditions");
        Tap("GameButton_Fight");
        See("Out of lamps");
        Tap("energy_out_panel_btn_use");
        Tap("GameButton_Use");
        // StandOn left no energy and Start gave one lamp, so burning it takes the energy from 0 to
        // exactly 1.
        WaitUntil(static () => PlayerModel.Instance.BTEnergy == 1, "the lamp burns");
    }

    [Journey]
    public void A_floor_names_the_climber_whom_it_does_not_admit()
    {
        const int Floor = 4;
        BeginOnEventDay(FirstDay);
        Start(Gm.Veteran, Gm.Level(45));
        var rules = ConfActiveInfo.Get(Ground + Floor)!.specialAttackId;
        // Takes the first hero who fails the floor's rule on class or on colour; failing one of
        // them is enough. First throws if the floor admits everybody the player has.
        var climber = HeroModel
            .Instance.GetAllValues()
            .First(hero => !HeroItem_New.isTalentClass(rules, hero) || !HeroItem_New.isElementColor(rules, hero));
        // The climber stands alone in the saved team, so the refusal can name nobody else.
        var team = new DTeam { teamType = (int)TeamType.BabylonTowerTeam, items = [new() { positionId = 1, heroId = climber.ID }] };
        Send(new CSSaveTeam { teams = [team] });
        OnServers("the player has climbed the floors below", static player => StandOn(player, Floor));
        Restart();
        OpenEvents();
        OpenTower();
        Tap(On(Floor, "Name"));
        See("Not allowed here");
        Tap("GameButton_Fight");
        See(TextOf("special_team_hero_must_stay", climber.Name));
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void A_floor_is_given_up_and_the_tower_ends_over_the_next_try()
    {
        // Day 13, the last one, so that a day and an hour later the event is over while the
        // floor's window is still open.
        BeginOnEventDay(FirstDay + Days - 1);
        Start(Gm.Level(6), Gm.Hero(1101));
        OpenEvents();
        OpenTower();
        Tap(On(1, "PlayNow"));
        Muster(1101);
        Fight();
        Flee();
        See("DEFEAT");
        Tap("Next");
        Tap(On(1, "Name"));
        LetPass(days: 1, hours: 1);
        Tap("GameButton_Fight");
        See("This event has ended.");
        Back();
        AwaitEventMap();
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_next_round_does_not_slip_into_the_window_of_the_last()
    {
        // Day 14, one past the last day, when the tower still opens; a day later the open window
        // must say that its event has ended.
        BeginOnEventDay(FirstDay + Days);
        Start(Gm.Level(6));
        OpenEvents();
        OpenTower();
        LetPass(days: 1);
        See("This event has ended.");
        Back();
        AwaitEventMap();
    }

    /// <summary>
    /// Finds a part by its name within the row of one floor. A graphic that lies in no such row
    /// gives null for the index, which equals no floor, so parts of the same name elsewhere don't
    /// match.
    /// </summary>
    static Target On(int floor, string part) =>
        Target.Of<Orvex.Engine.Graphic>(shown =>
            shown.Name == part && shown.SceneObject.GetComponentAbove<BabylonTowerLevelItemScript>()?.m_QuestLevelInfo?.Index == floor
        );

    /// <summary>The player has lost there once, with the last lamp.</summary>
    static void StandOn(Served.Player player, int floor)
    {
        // For floor 9 this leaves scores 1001 to 1009 on floors 1 to 9, but only floors 1 to 8 as
        // passed: the ninth has a score and is still to be won.
        var progress = player.Get<Served.EventState>().In(Served.Tower.Shown(player, RadioTower)!);
        for (var below = 1; below <= floor; below++)
            progress.Scores[Ground + below] = 1000 + below;
        progress.Passed.AddRange(Enumerable.Range(Ground + 1, floor - 1));
        player.Human.babelEnergy = 0;
    }

    void OpenTower()
    {
        // Callers may come from another window that is still closing, and the mark can only be
        // tapped on the map.
        AwaitEventMap();
        TapOnMap(MarkOf(RadioTower));
        See("Window_BabylonTowerInfoScript");
    }

    /// <summary>From the editor to the result; answers with the score that it shows.</summary>
    int Climb()
    {
        Fight();
        // Needs the team editor to be open already. A defeat fails the journey at the next line,
        // so the score returned is that of a victory.
        PlayToTheEnd(WindowType.Window_BabylonTowerResult);
        See("VICTORY");
        return ReadNumber("Total/Value");
    }
}
