/*
 * Tests the window with another player's profile: which request it sends, what it shows of the
 * answer, and which window follows when it closes. It is opened in two ways.
 * Window_RaidPlayerInfo.Open shows it alone, while WindowMemoryManager.ShowWindow also remembers
 * Window_Rank as the way back.
 */
using msg;
using Orvex.UI;
using static OpenRaidPlayerInfoType;

public sealed class ProfileTests : GameTest
{
    const int Window = WindowType.WINDOW_PLAYERINFO;

    [Theory]
    [InlineData(FromReadyToBattle, "CSGetPlayerInfo")]
    [InlineData(FromeMonthRace, "CSGetPlayerInfo of team 101")]
    [InlineData(FromeBabylonTower, "CSGetBabelRankHumanInfo")]
    [InlineData(FromMine, "CSMineDetailView")]
    public void Each_mode_asks_for_its_own_team(OpenRaidPlayerInfoType from, string request)
    {
        Listen(MsgDef.CSGetPlayerInfo, MsgDef.CSGetBabelRankHumanInfo, MsgDef.CSMineDetailView);
        Window_RaidPlayerInfo.Open(
            new()
            {
                targetId = 9,
                teamId = 101,
                OpenRaidPlayerInfoType = from,
            }
        );
        Opened(Window);
        // Asks for requests of any type, so Single also fails if a second mode's request goes out.
        var sent = Sent<msg_base>().Single();
        // All four rows pass teamId 101, but only the month race may send it on. Adding the team
        // to the name exposes a number that is missing or unwanted.
        Assert.Equal(
            request,
            sent.GetType().Name + (sent is CSGetPlayerInfo { teamIdSpecified: true } race ? $" of team {race.teamId}" : "")
        );
    }

    [Fact]
    public void A_profile_leaves_out_what_the_server_has_not_told_and_shows_names_as_typed()
    {
        Window_RaidPlayerInfo.Open(new() { targetId = 9 });
        var window = Opened(Window);
        Receive(
            new SCGetPlayerInfo
            {
                result = new() { name = "<b>Odo", level = 3 },
            }
        );
        Run(0.3f);

        var plate = window.Bind<ProfilePlate>("Panel/Rect_Player/Plate");
        // The answer holds no note, so its object must be hidden rather than shown empty.
        Assert.Equal((PlayerText.Plain("<b>Odo"), false), (plate.playerName.Content, plate.note.SceneObject.ActiveSelf));
        Assert.Equal((true, true, false), (Shows(window, "team_empty"), Shows(window, "empty"), Shows(window, "Rect_Loading")));
    }

    [Fact]
    public void Without_a_profile_the_window_gives_up_and_its_opener_comes_back()
    {
        WindowMemoryManager.ShowWindow(WindowType.Window_Rank, null, Window, new Window_RaidPlayerInfo.Param { targetId = 9 });
        Opened(Window);
        // An answer without a result means there is no profile: the window closes itself and the
        // rank window returns.
        Receive(new SCGetPlayerInfo());
        Assert.Equal((false, true), (WindowManager.IsOpen(Window), WindowManager.IsOpen(WindowType.Window_Rank)));
    }

    [Fact]
    public void A_way_back_that_was_not_taken_is_forgotten()
    {
        WindowMemoryManager.ShowWindow(WindowType.Window_Rank, null, Window, new Window_RaidPlayerInfo.Param { targetId = 9 });
        Opened(Window);
        // Closed from outside and not by its own button. The way back has to be dropped here, or
        // closing the second, unrelated profile would bring up the rank window.
        WindowManager.HideWindow(Window);

        Window_RaidPlayerInfo.Open(new() { targetId = 9 });
        Click(Opened(Window), "Panel/Rect_Top/gameButton_Close");
        Run();

        Assert.False(WindowManager.IsOpen(WindowType.Window_Rank));
    }
}
