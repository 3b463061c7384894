/*
 * Plays the operators and the player against each other: notices, bans, messages and closed
 * features are set on the servers' side, then looked for on the player's screen. Operate runs an
 * operator's command on the servers folder of the journey. TapWhileClosed and FinishWhileClosed
 * put a tap or the rest of a battle between closing and opening a feature, so that the steps after
 * them find it open again. The notice and the ban are written while the game is not running,
 * because it is the next launch that has to meet them.
 */
extern alias servers;

using System.Text.Json;
using msg;
using Orvex.UI;
using servers::Kettlehelm.Servers;
using Served = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

/// <summary>What players meet of those who run the servers.</summary>
public sealed class OperatorJourneys : Journey
{
    [Journey]
    public void A_notice_holds_the_start_until_it_is_taken_down()
    {
        const string words = "We are mending the road and will be back tomorrow.";
        Install(Gm.SkipTutorial);
        // Before its login the game knows only the machine's own clock.
        var notice = JsonSerializer.Serialize(
            new
            {
                createTime = 0,
                invalidTimer = DateTimeOffset.UtcNow.AddDays(1).ToUnixTimeMilliseconds(),
                noticeContent = words,
                noticeUrl = "",
            }
        );
        // The name carries the language of the game, and the file has to be there before Launch.
        var file = Path.Combine(ServersFolder, "notice", $"notice_{Options.Language}.json");
        File.WriteAllText(file, notice);
        Launch();
        See(words, seconds: 60);
        Back();
        // Going back must not get the player past the notice, so it is looked for again after a
        // while.
        Wait(5);
        See(words);
        File.Delete(file);
        // With the file gone, the same window now lets the player through to the home screen.
        Tap("GameButton_Close");
        WaitUntil(static () => ScreenManager.IsOpen(ScreenType.HOME_SCREEN), "the player is at home", seconds: 60);
    }

    [Journey]
    public void A_banned_player_is_told_why_and_comes_back_when_it_is_over()
    {
        const string reason = "You have insulted other wardens.";
        Start();
        // The ban ends two days from Now; the journey later lets two days and one minute pass,
        // which is just beyond it.
        var end = Now.AddDays(2).ToUnixTimeMilliseconds();
        Leave();
        OnServers("the player is banned", player => Served.Bans.Set(player.World.Database, player.Id, Served.BanKind.Account, end, reason));
        Launch();
        See(Target.Containing(reason), seconds: 60);
        LetPass(days: 2, minutes: 1);
        Tap("GameButton_Notarize");
        WaitUntil(static () => ScreenManager.IsOpen(ScreenType.HOME_SCREEN), "the player is at home", seconds: 60);
    }

    [Journey(EndedBy = Interruption.Login)]
    public void Everybody_reads_what_the_operators_say_one_after_the_other()
    {
        Start();
        Operate("toast", "The kettle boils.");
        See("The kettle boils.");
        Operate("announce", "Tonight", "The servers rest from midnight to one.");
        // The percent sign has to reach the player as it was written.
        Operate("announce", "Thanks", "100 % of you have written to us.");
        Tap("Bg");
        See("The servers rest from midnight to one.");
        // The second tap comes 0.55 seconds after the first, when the next message may already
        // stand there. That message must survive it, as the following line checks.
        DoubleTap("GameButton_Notarize", pause: 0.55f);
        See("100 % of you have written to us.");
        Back();
        Assert.True(IsHome);

        Leave();
        // As long as they can be.
        var words = string.Join(' ', Enumerable.Repeat("We have mended the road, wardens.", 12))[..400];
        // Twelve sentences of 33 characters and 11 spaces make 407, cut to 400, so the text breaks
        // off at "road, w". It is sent while the player is away and must wait for the arrival.
        Operate("announce", "While you were on your holiday", words);
        Arrive();
        See(words);
        Tap("Window_SystemDialog/GameButton_Close");
        GoHome();
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void A_part_that_is_closed_begins_nothing_wherever_a_player_stands()
    {
        BeginOnEventDay(5);
        Start([.. Miner(furnace: 1), Gm.Ore(0)]);
        TapOnMap(Building(eBuildingType.ArtifactFurnace));
        Tap("Btn_ArtifactInventory");
        Tap(Target.Of<ArtifactItem1Script>().Number(1));
        Tap("GameButton_LevelUp");
        // A card without data does not match either, since a comparison with null is false.
        Tap(Target.Of<ArtifactItem2Script>(static card => card.m_ArtifactData?.Level < 10).Number(1));
        Tap("GameButton_LevelUp");
        Tap("Go on");
        // The upgrade runs into the gem panel, as the journey starts with Gm.Ore(0). That purchase
        // is stopped by closing the mines.
        TapWhileClosed("insufficient_gems_panel_btn_001", "mines");
        GoHome();

        FieldTheStrongest([]);
        TapOnMap(BalloonOf(eBuildingType.College));
        Tap("Send");
        Tap("Choose for me");
        TapWhileClosed("Window_HeroDispatchTaskDetail/btnDispatch", "errands");
        GoHome();

        Tap("Button_Arena");
        // The arena is closed twice, once before the search and once before the attack. In between
        // it is open, so the same button then finds an opponent.
        TapWhileClosed("Find an opponent", "arena");
        Tap("Find an opponent");
        TapWhileClosed("Attack", "arena");
        GoHome();

        MusterMiners();
        EnterMines();
        Tap("Find a mine");
        TapMine(FindMine(MineType.Rich, static mine => mine.isNpc).mineId);
        TapWhileClosed("GameButton_Attack", "mines");
        // No GoHome here: after the refused attack the player has to arrive at home without
        // another tap.
        WaitUntil(static () => IsHome, "the player is at home");

        OpenEvents();
        TapOnMap(MarkOf(40));
        Tap(Named("PlayNow").Number(1));
        Muster(5101);
        TapWhileClosed("GameButton_Fight", "tower");
        GoHome();
        OpenEvents();
        TapOnMap(MarkOf(20));
        Tap(Named("PlayNow").Number(1));
        Muster(1101);
        TapWhileClosed("GameButton_Fight", "race");
        // The refusal leaves the editor usable: with the race open again, the same team can go
        // into battle.
        Fight();
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void What_has_begun_goes_on_though_its_part_is_closed()
    {
        BeginOnEventDay(1);
        Start(Gm.Veteran, Gm.Level(45));
        FieldTheStrongest([]);
        Tap("Button_Tarot");
        Operate("close", "tarot");
        // The running game has to follow both orders without a new login: the button goes, then
        // comes back.
        See("Function_close_text_tips");
        SeeNo("Button_Tarot");
        Operate("open", "tarot");
        See("Button_Tarot");

        OpenEvents();
        TapOnMap(MarkOf(1));
        Tap("The scouts");
        // First the start is refused while the events are closed. Then the battle is begun in
        // earnest and closed over, and must still reach its result.
        TapWhileClosed("GameButton_Fight", "events");
        FinishWhileClosed("events", WindowType.Window_BattleResult);
        LeaveResult("GameButton_QuestNext");
        GoHome();

        Tap("Button_Alliance");
        LetPass(minutes: 10);
        Tap("Titans");
        Tap("Attack");
        Tap("Attack");
        TapWhileClosed("GameButton_Fight", "titans");
        FinishWhileClosed("titans", WindowType.Window_AllianceTitanHuntResult);
        // The damage on the result window must be the one that the hunt's own result holds.
        Assert.Equal(Hunt.AllianceTitanBattleResult.Damge, ReadNumber("Panel/Damage"));
    }

    /// <summary>A lost line gives an ally the time to attack the same enemy.</summary>
    [Journey(EndedBy = Interruption.Line | Interruption.Midnight)]
    public void An_attack_counts_though_wars_are_closed_meanwhile()
    {
        Start(Gm.Veteran);
        Tap("Button_Alliance");
        Tap("War");
        Tap("Battlefield");
        Tap("Find an enemy");
        Tap("GameButton_Find");
        Tap("Fill up");
        TapWhileClosed("GameButton_Fight", "war");
        // The refused attack is not taken up again where it stood; the way starts anew from the
        // battlefield.
        Tap("Battlefield");
        Tap("Find an enemy");
        Tap("GameButton_Attack");
        Tap("Fill up");
        Fight();
        // Closed after Fight has begun the attack, so the points checked below are earned while
        // wars are closed. FinishWhileClosed does not fit, because it waits for a result window,
        // and here the end of the battle screen is awaited.
        Operate("close", "war");
        PlayUntil(static () => !ScreenManager.IsOpen(ScreenType.BATTLE_SCREEN), "the attack is over");
        Assert.NotEqual(0, War.GetMemberPoint(PlayerModel.Instance.ID));
        Operate("open", "war");
    }

    /// <summary>No tap of a player leads to these two windows. Every other one must be opened by a journey's taps.</summary>
    [Journey]
    public void The_windows_that_no_player_reaches_work()
    {
        Start();
        // Its only way is the developers' panel over the tutorial.
        OpenDirectly(WindowType.Window_Gm);
        Type("InputField_ItemID", "4003");
        Type("InputField_ItemNum", "7");
        Tap("GameButton_Item");
        WaitUntil(static () => ItemModel.Instance.GetItemNumber(4003) >= 7, "the items come");
        GoHome();

        // It offers a sign-in service that no desktop has.
        OpenDirectly(WindowType.Window_SwitchAccount1);
        See("GameButton_Gamecenter");
        Tap("GameButton_Close");
        Assert.True(IsHome);
    }

    /// <summary>
    /// The words become the command line and also the name of the step: Operate("close", "war")
    /// runs close war --data with the servers folder, by the servers' clock.
    /// </summary>
    void Operate(params string[] order) =>
        OnServers(string.Join(' ', order), _ => OperatorCommand.Run([.. order, "--data", ServersFolder], Machine.Servers.Clock));

    /// <summary>
    /// The button must be on the screen already. The message is confirmed before the feature opens
    /// again, so the caller goes on from the window where the button was.
    /// </summary>
    void TapWhileClosed(Target button, string feature)
    {
        Operate("close", feature);
        Tap(button);
        See("Function_close_text_tips");
        Tap("OK");
        Operate("open", feature);
    }

    /// <summary>
    /// Starts from a team editor. The order matters: closing before Fight would refuse the start,
    /// which is what TapWhileClosed checks.
    /// </summary>
    void FinishWhileClosed(string feature, int result)
    {
        Fight();
        Operate("close", feature);
        PlayToTheEnd(result);
        Operate("open", feature);
    }

    /// <summary>
    /// Goes around the taps, yet as a named step like them.
    /// </summary>
    void OpenDirectly(int window) => Step($"open window {window}", () => WindowManager.ShowWindow(window));
}
