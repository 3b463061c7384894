/*
 * Checks how the game starts, loses and regains its line, signs in again and quits. The journeys
 * cut the line or move the clock and then wait for what the player would see, with limits in
 * seconds because these steps take their time. Gems and the player's ID serve as proof that the
 * same account is still there afterwards.
 */
namespace Kettlehelm.Journeys;

public sealed class StartJourneys : Journey
{
    [Journey]
    public void A_new_player_comes_home_and_leaves_with_the_back_key()
    {
        Install(Gm.SkipTutorial);
        Launch();
        foreach (var signOfLife in new[] { "StartWindow/Mark", "LoginWindow/Mark", "LoginWindow/Ring" })
        {
            // The sign's name is passed as the message, so a timeout tells which of the three
            // never appeared.
            Assert.True(FramesUntil(() => Sees(signOfLife), seconds: 60), signOfLife);
            Picture(signOfLife.Replace('/', '-'));
        }
        See("Windows_MainUI", seconds: 60);
        GoHome();
        Assert.Equal(Booked(player => player.Human.diamond), Gems);

        // The check runs between the two presses: the first may only warn, and the second must
        // quit.
        BackTwice(between: () => Assert.True(Sees("Press again to leave the game") && !EngineLoop.QuitRequested));
        Assert.True(EngineLoop.QuitRequested);
    }

    [Journey]
    public void A_lost_line_comes_back_by_itself_and_a_long_loss_is_told()
    {
        Start();
        LoseLine();
        Wait(3);
        Picture("line lost");
        RegainLine();
        Wait(10);
        // Nothing was tapped since the line came back, so the new figure can arrive only if the
        // game reconnected by itself.
        Command(Gm.Gems(777));
        Assert.Equal(777, Gems);

        Tap("Button_Bag");
        LoseLine();
        See("reconnect_title_network", seconds: 40);
        RegainLine();
        Tap("GameButton_Notarize");
        See("Windows_MainUI");
        GoHome();
        Assert.Equal(777, Gems);
    }

    [Journey]
    public void A_game_that_was_left_open_for_days_signs_in_anew()
    {
        Start(Gm.Gems(777));
        var player = PlayerModel.Instance.ID;
        // The lobby's pass lasts a day.
        Tolerate("OnSCLoginResult Fail,resultCode =-1");
        LoseLine();
        See("reconnect_title_network", seconds: 40);
        // The days pass while the line is down, so the client meets an expired login as soon as it
        // reconnects.
        LetPass(days: 2);
        RegainLine();
        Tap("GameButton_Notarize");
        WaitUntil(static () => ScreenManager.IsOpen(ScreenType.HOME_SCREEN), "the player is home again", seconds: 60);
        // Signing in anew must lead back to the same player and not make another.
        Assert.Equal(player, PlayerModel.Instance.ID);
        GoHome();
        Assert.Equal(777, Gems);
    }

    [Journey]
    public void The_game_master_makes_a_veteran_and_moves_the_clock_for_good()
    {
        Start();
        // The clock is moved in minutes: 3 * 24 * 60 = 4320, the three days that KnowsTime adds.
        Command(Gm.Veteran, Gm.MoveClock(3 * 24 * 60));
        // A line that is slow may still bring the time before.
        WaitUntil(KnowsTime, "the game knows the time", seconds: 20);
        Assert.True(HomeModel.Instance.GetBuildingCount(eBuildingType.Forge) > 0);

        Restart();
        Assert.True(KnowsTime());
        Assert.True(PlayerModel.Instance.Level > 20);

        // Both times are whole seconds that may be read on either side of a tick, so a difference
        // of one second passes and two fail.
        bool KnowsTime() => PlayerInfoModel.Instance.CurrentTimestamp - Now.AddDays(3).ToUnixTimeSeconds() is >= -1 and <= 1;
    }

    [Journey(EndedBy = Interruption.Lasting)]
    public void A_developer_picks_the_servers_and_logs_in_by_name()
    {
        Install(Gm.SkipTutorial);
        Launch();
        Assert.True(FramesUntil(static () => Sees("StartWindow"), seconds: 60));
        // Set while the start window is up, before the login window is awaited with its own button
        // and fields.
        GameConfigManager.Instance.HideSDKLogin = true;
        See("Button_Login", seconds: 60);
        GlobalConstants.Port = Machine.Servers.GamePort;
        Type("InputField_UserAccount", "ada");
        Type("InputField_Password", "kettle");
        Type("InputField_IP", "9");
        Tap("ServerSelect");
        Picture("servers");
        Tap("This machine");
        Tap("Button_Login");
        See("Windows_MainUI", seconds: 60);
    }
}
