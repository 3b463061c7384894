/*
 * Takes the client through its whole login against real servers, with its own handlers, tables and
 * managers instead of recorded messages. The constructor sets these up and counts successful
 * logins; the test then connects, looks into the filled models, restarts the servers and waits for
 * the client to return unasked. Until keeps game time, both connections and the notifications
 * moving in the meantime.
 */
using msg;
using Orvex.Engine;
using Orvex.Net;
using Orvex.UI;

/// <summary>The way from the lobby's answer into the game: its own handlers and tables against the real servers.</summary>
public sealed class LoginTests : ClientTest
{
    readonly TestServers servers = new();
    /// <summary>
    /// Raised by each OnConnectSucceed, so 1 means the first login and 2 the one after the restart.
    /// </summary>
    int logins;

    public LoginTests()
    {
        new SceneObject("SDKManager").AddComponent<SDKManager>();
        GameConfigManager.Instance.HideSDKLogin = true;
        Stage.OpenBundles();
        ConfFact.Register();
        // Subscribed before any connection exists, so that the first login is counted.
        SCCommonHandler.OnConnectSucceed += CountLogin;
        NetManager.Init();
        NewChatNetManager.Init();
        MessageManger.Init();
        NetConnectManager.Instance.Init();
    }

    public override void Dispose()
    {
        servers.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Fills_the_models_and_comes_back_by_itself()
    {
        PlayerModel.Instance.SetUid("anna");
        PlayerModel.Instance.SetLobbyToken(servers.LobbyToken("anna"));
        (GlobalConstants.ChatIp, GlobalConstants.ChatPort) = (GlobalConstants.backupChatIp, GlobalConstants.backupChatPort) = (
            "127.0.0.1",
            servers.ChatPort
        );
        var chat = false;
        // Chat logs in over a connection of its own, so the login count alone would not show that
        // it is ready.
        MsgHandler.Reg(MsgDef.SCZChatLoginResult, _ => chat = true);
        NetConnectManager.Instance.SetSdkLoginData("127.0.0.1", servers.GamePort, "127.0.0.1", servers.GamePort);
        NetConnectManager.Instance.ConnectServer();
        Until(() => logins == 1 && chat);

        var player = PlayerModel.Instance;
        Assert.True(player.ID > 0);
        Assert.Equal(1, player.Level);
        // The expected maximum comes from the table row for level 1, the level checked above.
        Assert.Equal(ConfHuman.Get(1)!.pveEnergy, player.Max_PveEnergy);
        Assert.True(player.PveEnergy > 0);
        Assert.True(player.Gem > 0);
        var team = EditTeamNewModel.Instance.GetTeamData(1);
        team.GetTeamCostAndPower(out _, out var power);
        Assert.True(power > 0);
        // Each hero of a new account stands in team 1.
        Assert.Equal(HeroModel.Instance.Length, team.heroDict.Count);
        Assert.True(ItemModel.Instance.HasItemData(601));
        Assert.True(QuestMapModel.Instance.IsNewbieQuestOpen && QuestMapModel.Instance.GetQuestInfos().Count > 1);
        // The game's time stands still while the test waits, so it can lag behind.
        var lag = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds() - PlayerInfoModel.Instance.CurrentTimestampMiSecond;
        // An hour either way forgives a slow test but still catches a clock that is, say, two
        // hours off.
        Assert.InRange(TimeSpan.FromMilliseconds(lag), TimeSpan.FromHours(-1), TimeSpan.FromHours(1));

        servers.Stop();
        // The client must notice the loss before the servers return. From here on nothing calls
        // ConnectServer; the second login has to come from the client itself.
        Until(() => !NetManager.Instance.IsConnected);
        servers.StartAgain();
        // Servers that have started anew send everything again.
        Until(() => logins == 2);
        Orvex.Net.Net.Send(new CSChangeName { name = "Anna" }, false);
        // player was fetched before the restart, so the new name must arrive in the same model
        // object.
        Until(() => player.Name == "Anna");
    }

    void CountLogin() => logins++;

    static void Until(Func<bool> done) => Patience.Until(done, static () =>
        {
            // No faster than real time, or busy servers would seem silent.
            EngineLoop.Step(0.001f);
            // The game and chat connections have separate managers, and each needs its own update.
            NetManager.Instance.Update();
            NewChatNetManager.Instance.Update();
            NotificationManager.Instance.Update();
        });
}
