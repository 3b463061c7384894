/*
 * Checks that the game writes events to its log while the player buys, summons, founds and fights.
 * The journeys alternate between playing and Reported, which searches only the lines added since
 * its last call. Its position is kept in linesRead, so each call must follow the actions it
 * checks: lines that one call has passed over are not seen by the next.
 */
extern alias servers;

using Orvex.UI;
using Served = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

/// <summary>What the game writes down of itself in "events.log".</summary>
public sealed class AnalyticsJourneys : Journey
{
    const int Pantry = 1;
    const int Derby = 20;
    const int RadioTower = 40;

    static readonly int[] runners = [3101, 3201, 3301, 3401, 3501];

    int linesRead;

    [Journey]
    public void What_is_bought_summoned_claimed_and_founded_is_reported()
    {
        Start(Gm.Level(12), Gm.Pass(10103), Gm.Gems(600));
        Reported("load_step_11", "load_step_12");

        BuyGems("$0.99");
        Reported("gems_bought");

        // Five victories are counted on the servers without being fought, so that a quest is ready
        // to collect.
        OnServers("the player has fought", static player => Served.Progress.Count(player, servers::Deed.BattleWon, amount: 5));
        Tap("Quests");
        Tap("Collect");
        GoHome();
        Reported("mission_collected");

        Tap("Button_Summon");
        ScrollTo("The Free Lantern");
        Tap("The Free Lantern");
        Tap("FreeBtn");
        See("Window_SummonShowList");
        Tap("Window_SummonShowList/GameButton_Confirm");
        GoHome();
        Reported("summoned_1");

        Upgrade(eBuildingType.Stronghold);
        Leave();
        // The upgrade needs time, so its event is looked for after an hour away.
        LetPass(hours: 1);
        ComeBack();
        Reported("stronghold_grown");

        Tap("Button_Alliance");
        Tap("Toggle_Menu/Create");
        Type("Rect_Name/Field", "Tea Party");
        Type("Rect_Desc/Field", "We stop for tea.");
        Tap("GameButton_Create");
        Tap("Window_TwiceTokenConfirmScript/GameButton_Confirm");
        Tap("OK");
        Reported("alliance_joined");
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void Every_kind_of_battle_is_reported()
    {
        BeginOnEventDay(1);
        Start([Gm.Level(30), Gm.Building((int)eBuildingType.Watchtower, 1), .. runners.Select(static hero => Gm.Hero(hero, 999, 9))]);
        FieldTheStrongest([]);
        FightLevel(10101);
        PlayToTheEnd();
        GoHome();
        Reported("level_entered", "level_first_battle", "level_victory", "level_won");

        Tap("Button_Arena");
        Tap("Find an opponent");
        AttackAndFlee();
        GoHome();
        Reported("raid_ended");

        OpenEvents();
        TapOnMap(MarkOf(Pantry));
        Tap("The scouts");
        Win(WindowType.Window_BattleResult);
        Reported("event_victory", "event_won");

        OpenEvents();
        TapOnMap(MarkOf(RadioTower));
        Tap(Named("PlayNow").Number(1));
        Muster(runners);
        Win(WindowType.Window_BabylonTowerResult);
        Reported("event_victory");

        // The race is opened three days after the first event day, so it can't simply change
        // places with the fights above.
        LetPass(days: 3);
        GoHome();
        OpenEvents();
        TapOnMap(MarkOf(Derby));
        Tap(Target.Of<QuestMonthRaceLevelItemScript>().Number(1));
        Muster(runners);
        Win(WindowType.Window_MonthRaceResult);
        Reported("race_victory", "race_won");
    }

    /// <summary>
    /// Each kind of battle ends in a window of its own, and waiting for the wrong one would miss
    /// the end. Going home afterwards lets the next event be opened from there.
    /// </summary>
    void Win(int result)
    {
        Fight();
        PlayToTheEnd(result);
        GoHome();
    }

    /// <summary>Each of them stands in a line that was added since the last look.</summary>
    void Reported(params string[] events)
    {
        // The game may still have the log open for writing, and a stricter share mode would make
        // this fail.
        using var file = new StreamReader(
            File.Open(Path.Combine(Folders.Data, "events.log"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite)
        );
        // If 10 lines were read before and the file now has 14, only the last 4 are searched and
        // linesRead becomes 14.
        var lines = file.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries)[linesRead..];
        linesRead += lines.Length;
        // A name counts wherever it stands in a line, and the order of the events isn't checked.
        foreach (var name in events)
            Assert.True(lines.Any(line => line.Contains(name)), $"\"{name}\" isn't among:\n{string.Join('\n', lines)}");
    }
}
