/*
 * Takes the monthly race through its whole life: the announcement, the team rules, runs and
 * scores, revivals, broken-off battles, the count and the prizes. BeginOnEventDay comes first,
 * because it sets the day of the race on which the player starts. OpenEvents and OpenRace then
 * lead to the race window, whose levels Level names by their offset. Run and LoseAloneWith play a
 * battle to its won or lost end, and the journeys go on from the window left open there.
 */
extern alias servers;

using Orvex.Net;
using Orvex.UI;
using Served = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

/// <summary>The monthly race, from its announcement to its prizes.</summary>
public sealed class RaceJourneys : Journey
{
    const int Derby = 20;
    /// <summary>
    /// Counted in event days: the announcement is seen on day 3, and the last day is 4 + 10 - 1 =
    /// 13.
    /// </summary>
    const int FirstDay = 4;
    const int Days = 10;
    /// <summary>
    /// The tiers lie ten levels apart: Level(10) is 502021 and is seen under Epic, Level(20) is
    /// 502031 and is seen under Legendary.
    /// </summary>
    const int FirstLevel = 502011;
    const string Refused = "Not allowed here";
    const string ScoreText = "Rect_Score/Score/Value";

    static readonly int[] runners = [3101, 3201, 3301, 3401, 3501];

    static QuestInfo Race => QuestMapModel.Instance.CurMonthRaceQuestInfo!;

    /// <summary>
    /// Read from the screen at each use, so a window with the score must be open.
    /// </summary>
    int Score => ReadNumber(ScoreText);

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_race_is_announced_and_shows_its_pages()
    {
        BeginOnEventDay(FirstDay - 1);
        Start(Gm.Level(6));
        OpenEvents();
        TapOnMap(MarkOf(Derby));
        See("Begins soon");
        // Before its first day the mark only tells when the race begins, and the player stays on
        // the map.
        Assert.True(IsOnEventMap);
        Leave();

        LetPass(days: 1);
        ArriveAt("Window_MonthRaceOpenScript");
        Tap("Take me there");
        OpenRace();
        Tap(Named("Label").Near(Level(0)));
        See("elemental_barrier_desc_txt");
        Tap("Epic");
        See(Level(10));
        Tap("Legendary");
        Tap("Ranking");
        Picture("ranking");
        Tap(Target.Of<QuestMonthRaceRankItemScript>().Number(2));
        See("special_team_title_txt_001");
        Back();
        Tap("Prizes");
        Picture("prizes");
        Tap("Help");
        See("event_quest_tier_reward_tips_desc_001");
        Tap("Rules");
        Picture("rules");
        Tap("GemBtn");
        See("Window_ShopScript");
        Back();
        See("race_help");
        Back();
        AwaitEventMap();
    }

    [Journey]
    public void The_race_admits_only_heroes_with_few_stars()
    {
        BeginOnEventDay(FirstDay);
        Start(Gm.Veteran, Gm.Troop(41101), Gm.Troop(21101));
        OpenEvents();
        OpenRace();
        Tap(Level(0));
        Tap("Heroes up to");
        Tap(TeamPosition(1));
        See(Refused);
        PickHero(5101);
        // Refused means not placed either: the team on show is still empty.
        Assert.True(EditTeamNewModel.Instance.GetShowTeamData(101).TeamHeroIsEmpty());
        PickHero(1101);
        ClosePicker();
        Assert.Equal(21101, EditTeamNewModel.Instance.GetShowTeamData(101).GetTroopData(1)!.ConfTroops.sn);
        Tap(TroopAt(1));
        See(Refused);
        ClosePicker();
        Tap(ItemSlot(0));
        See(TextOf("special_team_item_title_001", 2));
        Back();
        Back();
        Tap("Save");
        WaitUntil(static () => EditTeamNewModel.Instance.GetTeamData(101).GetHeroData(1) != null, "the team is saved");
        See(Level(0));
    }

    [Journey(EndedBy = Interruption.Sleep | Interruption.Midnight)]
    public void A_race_is_run_to_its_prizes()
    {
        BeginOnEventDay(FirstDay);
        Start([Gm.Level(30), .. runners.Select(static hero => Gm.Hero(hero, 999, 9))]);
        OpenEvents();
        OpenRace();
        Tap(Level(0));
        Muster(runners);
        var total = Run();
        See("New best!");
        LeaveResult("Replay");
        Tap("Rect_Top/GameButton_Close");
        See("Enemies defeated");
        Back();
        // After a single level the score in the race window is just the score of that run.
        Assert.Equal(total, Score);

        for (var level = 1; level <= 2; level++)
        {
            Tap(Level(level));
            // Different levels add up, so total becomes the sum of three runs.
            total += Run();
            LeaveResult("Next");
        }
        See("Tier done!");
        Back();
        Picture("all levels are won");
        Assert.Equal(total, Score);
        Tap("Ranking");
        Assert.Equal(total, Race.GetMonthRankData(1)!.HumanMonthRankingInfos.Single(static row => row.id == PlayerModel.Instance.ID).score);
        Tap("Prizes");
        Picture("the own band");

        // Nine days, 15 hours and 5 minutes lead into the time when the results are counted. Ten
        // minutes later the race is over.
        LetPass(days: Days - 1, hours: 15, minutes: 5);
        See("Counting");
        Tap("Prizes");
        See("This event has ended.");
        See(Target.Of<QuestMonthRaceRankItemScript>());
        LetPass(minutes: 10);
        See("Over");
        Back();
        AwaitEventMap();
        Picture("the grey mark");

        // Noted before the results pop up, so that the prize can be measured as a gain.
        var gems = PlayerModel.Instance.Gem;
        Tap("Button_World");
        AwaitPopUp("Window_MonthRaceResultsScript");
        Assert.Equal(total, Score);
        // The servers' own table is asked for the prize of rank 1. Its drop names a least number
        // of gems, so the wait below accepts more.
        var prize = ConfDrops.Get(Booked(player => Served.RacePrizes.ForRank(Round(player), 1, Race.GetDifficultyRank(1))))!;
        Tap("Legendary");
        See("You didn't take part here.");
        Back();
        WaitUntil(() => PlayerModel.Instance.Gem >= gems + prize.gemMin, "the prize comes");
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void A_lost_battle_is_tried_again_and_a_race_that_is_gone_closes_its_window()
    {
        BeginOnEventDay(FirstDay + Days - 1);
        LoseAloneWith(gems: 0);
        // The operators keep the shop closed.
        ConfConstants.Get("SWITCH_OF_SHOP")!.value = "0";
        // Has to stand before the tap that brings this up.
        Tolerate("tells that a feature is switched off");
        Tap("Stand up");
        Tap("insufficient_gems_panel_btn_001");
        See("function_delay_open");
        Tap("Give up");
        See("Window_MonthRaceResultScript");
        Tap("Replay");
        Fight();
        LoseBattle();
        // Going back from the offer to stand up must lead to the same result window as giving up
        // does.
        Back();
        See("Window_MonthRaceResultScript");
        Tap("Replay");
        Fight();
        Flee();
        See(Level(20));
        // From the last day, two more days take the race off the map altogether, so its mark is
        // gone as well.
        LetPass(days: 2);
        See("This event has ended.");
        Back();
        AwaitEventMap();
        Assert.False(Sees(MarkOf(Derby)));
    }

    /// <summary>At another time the fight goes otherwise, and the runner may soon fall again.</summary>
    [Journey(EndedBy = Interruption.Midnight | Interruption.Sleep)]
    public void A_revival_that_nobody_answers_is_offered_again()
    {
        BeginOnEventDay(FirstDay);
        LoseAloneWith(gems: 1000);
        Tap("Stand up");
        // The line is cut between the offer and its confirmation, so the first confirmation gets
        // no answer.
        LoseLine();
        Tap("GameButton_Confirm");
        See("reconnect_message_sign_error_desc", seconds: 20);
        RegainLine();
        WaitUntil(static () => NetManager.Instance.IsConnected, "the line is back", seconds: 30);
        Tap("Stand up");
        Tap("GameButton_Confirm");
        // Confirmed twice but answered once: the count must be 1.
        WaitUntil(static () => BattleManager.Instance.GemReviveNum == 1, "the runners get up");
        Assert.True(Match3Manager.isAutoBattle, "the board plays by itself as before");

        Leave();
        ArriveAt("battle_broken_off_lost");
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void A_run_that_ends_with_the_game_brings_what_it_has_earned_while_the_race_is_on()
    {
        BeginOnEventDay(FirstDay + Days - 1);
        Start([Gm.Level(30), .. runners.Select(static hero => Gm.Hero(hero, 60, 2))]);
        OpenEvents();
        OpenRace();
        Tap(Level(0));
        Muster(runners);
        Fight();
        // Broken off in the first wave, a run earns nothing, and the score stays a dash.
        LeaveInWave(1, "battle_broken_off_lost");
        Assert.Equal("-", Read(ScoreText));

        Tap(Level(0));
        Fight();
        // From the second wave on, a broken-off run brings part of its score.
        LeaveInWave(2, "battle_broken_off_half");
        Assert.NotEqual(0, Score);

        Tap(Level(0));
        Fight();
        PlayUntil(static () => Field.waveAmount == 2, "the second wave comes");
        Leave();
        // The same wave as before, but the race ends before the player returns, so the run counts
        // as lost.
        LetPass(days: 2);
        ArriveAt("battle_broken_off_lost");

        void LeaveInWave(int wave, [TextKey] string word)
        {
            // Makes a move, waits for the wave and leaves the game there. Afterwards it leads back
            // into the race window, so the caller can read the score at once.
            Swap();
            PlayUntil(() => Field.waveAmount == wave, $"wave {wave} comes");
            Leave();
            ArriveAt(word);
            GoHome();
            OpenEvents();
            OpenRace();
        }
    }

    static Target Level(int offset) => Target.Of<QuestMonthRaceLevelItemScript>(row => row.m_QuestLevelInfo.Id == FirstLevel + offset);

    /// <summary>
    /// The round as the servers see it at their own time, which the prize table needs.
    /// </summary>
    static Served.EventRound Round(Served.Player player) => Served.EventSchedule.Shown(Derby, player.World.Now)!;

    /// <summary>
    /// A lone hero on the first Legendary level is sure to fall. It ends with the offer to stand up
    /// on the screen, and gems decides whether the player can pay for it.
    /// </summary>
    void LoseAloneWith(int gems)
    {
        Start(Gm.Level(6), Gm.Gems(gems), Gm.Hero(1101));
        OpenEvents();
        OpenRace();
        Tap("Legendary");
        Tap(Level(20));
        Muster(1101);
        Fight();
        LoseBattle();
    }

    /// <summary>
    /// No window is open during a battle, which CurrentWindow tells by -1; the first one to open is
    /// taken as the defeat.
    /// </summary>
    void LoseBattle() => PlayUntil(static () => WindowManager.CurrentWindow != -1, "the battle is lost");

    /// <summary>
    /// Needs the event map open or on its way, so OpenEvents or the closing of a window comes
    /// before it.
    /// </summary>
    void OpenRace()
    {
        AwaitEventMap();
        TapOnMap(MarkOf(Derby));
        See("Window_MonthRaceInfoScript");
    }

    /// <summary>From the editor to the result; answers with the score that it shows.</summary>
    int Run()
    {
        // The result window stays open for the caller, who picks the button to leave it by.
        Fight();
        PlayToTheEnd(WindowType.Window_MonthRaceResult);
        See("VICTORY");
        return ReadNumber("Total/Value");
    }
}
