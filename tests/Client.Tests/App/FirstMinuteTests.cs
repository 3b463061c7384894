/*
 * Runs the client's start, sign-in, reconnection and change of account in one process, with
 * servers that the test starts and stops itself. The constructor has to point the client at the
 * version file and at the Publisher before FirstScene.Build begins the start. From then on nothing
 * moves by itself: Run and Until step the engine, Run for a fixed time and Until up to a
 * condition. The Publisher plays the platform's sign-in and answers the game with messages. Two
 * fields steer and measure the course: isAway decides what the version server answers, and
 * arrivals counts how often the home screen opens.
 */
using System.Text;
using System.Text.Json;
using Orvex.Engine;
using Orvex.Net;
using Orvex.UI;
using Activity = Orvex.Engine.Activity;

/// <summary>The whole client from its first scene to the home base, without a window, against the real servers.</summary>
public sealed class FirstMinuteTests : ClientTest
{
    readonly TestServers servers = new();
    readonly FileServer versions;
    readonly Publisher publisher = new();
    /// <summary>
    /// True from the beginning, so that the very first request for the versions fails.
    /// </summary>
    bool isAway = true;
    /// <summary>
    /// IsHome can't tell a player who stayed from one who came home again. This count can: a lost
    /// line leaves it as it is, and a new start raises it.
    /// </summary>
    int arrivals;

    public FirstMinuteTests()
    {
        Background.Leniency = 20;
        // The function runs for each request and reads isAway anew, so the server comes back as
        // soon as a test clears the field. Paths other than the version file get 404.
        versions = new FileServer(
            (_, path) =>
                path != "/versions.xml" ? (404, [])
                : isAway ? (503, [])
                : (200, Encoding.UTF8.GetBytes(VersionDocument))
        );
        GlobalConstants.GameUpdateUrl = versions.Address + "versions.xml";
        Activity.Current = publisher;
        NotificationManager.Instance.Add(ApplicationCMD.OnWindowOpen, CountArrivals);
    }

    /// <summary>
    /// The client's own version numbers are filled in and forceUpdate is false, so the start goes
    /// on without an update. The server="1" and assetServer="1" of the version point to the entries
    /// with id 1 below, which lead to the test servers' ports.
    /// </summary>
    string VersionDocument =>
        $"""
            <setting>
              <appMap><app id="1" packageName="{RunPlatformHelper.PackageName}">
                <version vesionId="{GlobalConstants.ClientVersion}" forceUpdate="false" updateUrl="" server="1" assetServer="1"
                  assetVersion="{GlobalConstants.AssetVersion}" excelDataVersion="{GlobalConstants.ExcelDataVersion}" fileListVersion="{GlobalConstants.FileListVersion}"/>
              </app></appMap>
              <servers><server id="1" serverUrl="http://127.0.0.1:{servers.LobbyPort}/api?type=login" noticeUrl="{versions.Address}notice"/></servers>
              <assets><asset id="1" url="http://127.0.0.1:{servers.ContentPort}/zombie/"/></assets>
            </setting>
            """;

    /// <summary>
    /// Covers work in the background, a request that the player waits for, and the lines of game
    /// and chat. One of them is enough to slow the clock in Until.
    /// </summary>
    static bool IsAnswerDue =>
        Background.IsBusy
        || WaitManager.Instance.Pending is not null
        || NetManager.Instance.Line.Client.AwaitsServer
        || NewChatNetManager.Instance.Line.Client.AwaitsServer;

    /// <summary>
    /// The home screen may be open while the login window still lies over it, which doesn't count
    /// as home.
    /// </summary>
    static bool IsHome => ScreenManager.IsOpen(ScreenType.HOME_SCREEN) && !WindowManager.IsOpen(WindowType.WINDOW_LOGIN);

    public override void Dispose()
    {
        // The screens go while the servers still run, and the base class cleans up last.
        ScreenManager.HideAllScreen(true, true);
        versions.Dispose();
        servers.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Leads_home_past_a_server_that_is_away_a_lost_line_and_other_accounts()
    {
        FirstScene.Build();
        Until(() => TipManager.IsDialogBinding);
        // Escape must not close the dialog, because without the versions there is nothing to go on
        // to. The half second gives a wrong closing time to show.
        KeyInput.Press(Key.Escape);
        Run(0.5f);
        Assert.True(TipManager.IsDialogBinding);

        // The server has to be back before the button is pressed, since the press starts the next
        // attempt.
        isAway = false;
        PressDialog();
        Until(() => arrivals == 1 && IsHome);
        Assert.Equal(("anna", 1), (PlayerModel.Instance.Uid, arrivals));

        // After the line is back the player must still be at home, with arrivals still 1:
        // reconnecting doesn't repeat the start.
        servers.Stop();
        Until(() => NetManager.Instance.Line.IsReconnecting);
        servers.StartAgain();
        Until(() => NetManager.Instance.IsConnected);
        Run(1);
        Assert.Equal((true, 1), (IsHome, arrivals));

        foreach (var (account, arrival) in new[] { ("bert", 2), ("anna", 3) })
        {
            publisher.Switch(account);
            Until(() => arrivals == arrival && IsHome);
            // Until stops at the first moment that fits. One more second would reveal a second
            // opening of the home screen, which the exact count below then catches.
            Run(1);
            Assert.Equal((account, arrival), (PlayerModel.Instance.Uid, arrivals));
        }
        // The server sends the player away: they stay away while they read why, then the whole start once more.
        MsgHandler.RealCall(msg.MsgDef.SCKickPlayer, new msg.SCKickPlayer { resultCode = -11 });
        Run(1);
        // Being sent away must not look like a lost line, which the client would mend by itself.
        Assert.False(NetManager.Instance.IsConnected || NetManager.Instance.Line.IsReconnecting);
        PressDialog();
        Until(() => arrivals == 4 && IsHome);
        Run(1);
        Assert.Equal(4, arrivals);
    }

    [Fact]
    public void A_file_in_the_data_folder_turns_test_mode_on()
    {
        // The file is empty, so its mere presence counts. It has to be there before the first
        // scene is built.
        File.WriteAllText($"{Folders.Data}/log.txt", "");
        FirstScene.Build();
        Run(1);
        Assert.True(GameConfigManager.Instance.TestPattern);
    }

    /// <summary>
    /// Calls the button's handler directly, without pointer input. A dialog has to be open, or Find
    /// has no button to return and the test fails here.
    /// </summary>
    static void PressDialog()
    {
        var button = SceneObject.Find("GameButton_Notarize")!;
        UIEventListener.Get(button).onClick!(button);
    }

    void CountArrivals(object? window)
    {
        if (window is ScreenType.HOME_SCREEN)
            arrivals++;
    }

    /// <summary>
    /// Run(1) makes about 60 steps. Unlike Until it keeps this pace even when an answer is due, so
    /// it suits waits in which nothing should happen.
    /// </summary>
    static void Run(float seconds)
    {
        for (var time = 0f; time < seconds; time += 1 / 60f)
            EngineLoop.Step(1 / 60f);
    }

    /// <summary>The clock waits for an answer that is due, or busy servers would seem silent.</summary>
    static void Until(Func<bool> done) => Patience.Until(done, static () => EngineLoop.Step(IsAnswerDue ? 0.001f : 1 / 60f));

    /// <summary>Signs everybody in.</summary>
    sealed class Publisher : IActivity
    {
        /// <summary>
        /// Only the two calls that the start depends on get an answer, and it goes through
        /// SendToGame rather than the return value. Other methods get an empty text.
        /// </summary>
        public string? Call(string method, params object[] arguments)
        {
            if (method == "initsdk")
                Activity.SendToGame("SDKManager", "OnInitSdkSucess");
            else if (method == "devicelogin")
                Activity.SendToGame("SDKManager", "OnLoginSucess", MessageOf("anna"));
            return "";
        }

        /// <summary>
        /// Arrives without a question from the game, as when the player changes the account outside
        /// of it.
        /// </summary>
        public void Switch(string account) => Activity.SendToGame("SDKManager", "OnSwitchThirdUserSuccess", MessageOf(account));

        static string MessageOf(string account)
        {
            string[] empty =
            [
                "ExtInfo",
                "ChannelAction",
                "ChannelId",
                "DeviceId",
                "TimeStamp",
                "is_gp_bind",
                "is_fb_bind",
                "is_tw_bind",
                "is_line_bind",
                "is_naver_bind",
                "gp_name",
                "tw_name",
                "fb_name",
                "line_name",
                "naver_name",
                "gameCode",
                "appsflyerId",
            ];
            // All the listed keys are sent, though empty, and the three with a meaning for the
            // test are added. UserId is what later appears as PlayerModel's Uid.
            var message = empty.ToDictionary(static key => key, static _ => "");
            message["UserId"] = account;
            message["Token"] = "secret";
            message["Sign"] = "secret";
            return JsonSerializer.Serialize(message);
        }
    }
}
