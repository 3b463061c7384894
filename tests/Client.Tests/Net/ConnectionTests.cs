/*
 * Drives the client's network code over loopback against real servers, or against bare listeners
 * that accept and say nothing. The constructor hooks up two records before any connection is made:
 * events lists what the line reports, in order, and last keeps the newest message of each type.
 * Connect, LogIn and Next wait on these records through Until, which moves game time and the
 * network by hand. Tests of timeouts measure in game time, so they can run faster than the clock.
 */
using msg;
using Orvex.Engine;
using Orvex.Net;
using GameNet = Orvex.Net.Net;

/// <summary>The game's own connections against the real servers.</summary>
public sealed class ConnectionTests : ClientTest
{
    /// <summary>
    /// A hundred times the usual step: 30 game seconds take 300 steps instead of 30,000.
    /// </summary>
    const float Hurried = 0.1f;

    readonly TestServers servers = new();
    readonly List<string> events = [];
    /// <summary>
    /// Keyed by the message's runtime type. A later message replaces an earlier one, and entries
    /// stay until a test removes them.
    /// </summary>
    readonly Dictionary<Type, msg_base> last = [];

    public ConnectionTests()
    {
        foreach (
            var id in new[]
            {
                MsgDef.SCPing,
                MsgDef.SCLoginResult,
                MsgDef.SCSessionId,
                MsgDef.SCCharacterLoginResult,
                MsgDef.SCInitFinish,
                MsgDef.SCAccountReconnectResult,
                MsgDef.SCSaveClientSet,
                MsgDef.SCZChatLoginResult,
            }
        )
            MsgHandler.Reg(id, message => last[message.GetType()] = (msg_base)message);
        // The handshake has its own handler because the client must also be told of it; recording
        // alone would leave HandShakeSuccess uncalled.
        MsgHandler.Reg(MsgDef.SCHandshake, message =>
        {
            last[typeof(SCHandshake)] = (msg_base)message;
            GameNet.HandShakeSuccess!();
        });
        var line = NetManager.Instance.Line;
        line.OnConnect += () => events.Add("connect");
        line.OnConnectTimeOut += () => events.Add("no connection");
        line.OnDisconnect += () => events.Add("disconnect");
        line.OnReconnect += () => events.Add("reconnect");
        line.OnReconnectFailed += () => events.Add("lost");
        NetManager.Init();
        NewChatNetManager.Init();
    }

    public override void Dispose()
    {
        servers.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Logs_in_and_comes_back_after_a_server_restart()
    {
        Connect();
        Assert.Equal(["connect"], events);
        var session = LogIn("anna");

        servers.Stop();
        Until(() => events.Contains("disconnect"));
        servers.StartAgain();
        Until(() => events.Contains("reconnect"));
        // The old session, its token and the number of the last server message tell the server
        // where to resume. The saved setting afterwards proves that the resumed session answers
        // requests.
        GameNet.Send(
            new CSAccountReconnect
            {
                oldSessionId = session.Id,
                token = session.Token,
                num = NetManager.Instance.Line.Client.ServerSequence,
            },
            false
        );
        Assert.Equal(1, Next<SCAccountReconnectResult>().resultCode);
        GameNet.Send(new CSSaveClientSet { settings = "{}" }, true);
        Assert.True(Next<SCSaveClientSet>().result);
    }

    [Fact]
    public void Gives_up_when_the_server_stays_away()
    {
        Connect();
        servers.Stop();
        Until(() => events.Contains("lost"), Hurried);
        Assert.Equal(["connect", "disconnect", "lost"], events);
        // A fresh attempt while both ports are closed must end in "no connection", not in "lost",
        // which belongs to a line that once stood.
        NetManager.Instance.Line.Connect(new("127.0.0.1", servers.GamePort), new("127.0.0.1", servers.ChatPort));
        Until(() => events.Contains("no connection"), Hurried);
        // Dispose stops the servers again and so finds a running host.
        servers.StartAgain();
    }

    [Fact]
    public void Pings_keep_the_line_and_a_silent_server_loses_it()
    {
        Connect();
        for (var ping = 0; ping < 2; ping++)
        {
            // Without the removal, Next would be content with the answer from the round before.
            last.Remove(typeof(SCPing));
            EngineLoop.Run(10.1f);
            Next<SCPing>();
        }
        // The system completes connections for a listener that never accepts them, so the client
        // sees "connect" but gets no handshake. Port 0 lets the system choose a free one.
        using var silent = new System.Net.Sockets.TcpListener(System.Net.IPAddress.Loopback, 0);
        silent.Start();
        events.Clear();
        var address = new ServerAddress("127.0.0.1", ((System.Net.IPEndPoint)silent.LocalEndpoint).Port);
        NetManager.Instance.Line.Connect(address, address);
        Until(() => events.Contains("connect"));
        // Measured from the connect on: about 30 game seconds without a word end the attempt. At
        // 0.1 a step, the range of 29 to 32 leaves room for some steps.
        var start = Clock.UnscaledTime;
        Until(() => events.Contains("no connection"), Hurried);
        Assert.InRange(Clock.UnscaledTime - start, 29, 32);
    }

    [Fact]
    public void Servers_that_hang_for_a_minute_cost_no_line()
    {
        Connect();
        servers.Stop();
        // The system goes on taking connections for them.
        using (var silent = new System.Net.Sockets.TcpListener(System.Net.IPAddress.Loopback, servers.GamePort))
        {
            silent.Start();
            // Waits for the new connection to the silent listener, after the old one was reported
            // lost.
            Until(() => NetManager.Instance.Line.Client.IsConnected && events.Contains("disconnect"));
            var start = Clock.UnscaledTime;
            Until(() => Clock.UnscaledTime - start > 60, Hurried);
            // The socket is connected, yet without a handshake the manager must not call itself
            // connected.
            Assert.False(NetManager.Instance.IsConnected);
        }
        // The listener has to be closed by now, because the servers take the same port again. The
        // events below must hold neither "lost" nor a second "disconnect".
        servers.StartAgain();
        Until(() => NetManager.Instance.IsConnected);
        Assert.Equal(["connect", "disconnect", "reconnect"], events);
    }

    [Fact]
    public void A_server_that_hangs_up_at_once_is_told()
    {
        using var hasty = new System.Net.Sockets.TcpListener(System.Net.IPAddress.Loopback, 0);
        hasty.Start();
        var address = new ServerAddress("127.0.0.1", ((System.Net.IPEndPoint)hasty.LocalEndpoint).Port);
        NetManager.Instance.Line.Connect(address, address);
        // Lingering for zero seconds makes the close a reset instead of an orderly end. Whether it
        // arrives before or after the client notices its connection is open, so either event will
        // do.
        using (var visitor = hasty.AcceptSocket())
            visitor.LingerState = new(true, 0);
        Until(() => events.Exists(static what => what is "disconnect" or "no connection"));
    }

    [Fact]
    public void A_request_without_answer_times_out()
    {
        var late = new List<int>();
        void Note(int id) => late.Add(id);
        WaitManager.Instance.OnTimeOut += Note;
        Connect();
        // Sent without a login. The loop below updates WaitManager but not NetManager, so only the
        // timeout can end the wait.
        GameNet.Send(new CSSaveClientSet { settings = "{}" }, true);
        var sent = Clock.UnscaledTime;
        // 700 steps of 1/60 second are about 11.7 seconds, enough to pass the upper limit of 10.6
        // and still end if no timeout comes.
        for (var i = 0; i < 700; i++)
        {
            EngineLoop.Step(1 / 60f);
            WaitManager.Instance.Update();
            if (late.Count > 0)
                break;
        }
        WaitManager.Instance.OnTimeOut -= Note;
        Assert.Equal([MsgDef.CSSaveClientSet], late);
        Assert.InRange(Clock.UnscaledTime - sent, 10, 10.6);
    }

    [Fact]
    public void A_cipher_gives_back_what_it_has_taken()
    {
        var there = new Rc4();
        var back = new Rc4();
        var text = "Attack at dawn"u8.ToArray();
        // Before a key is set, the text must pass through unchanged.
        there.Transform(text);
        Assert.Equal("Attack at dawn"u8, text);
        there.SetKey("Secret"u8);
        // Each direction needs a cipher of its own: RC4 moves along its key stream with each byte,
        // so one object could not undo its own work without a new key.
        back.SetKey("Secret"u8);
        there.Transform(text);
        // A well-known RC4 test value, which ties the cipher to the standard and not merely to
        // itself.
        Assert.Equal("45A01F645FC35B383552544B9BF5", Convert.ToHexString(text));
        back.Transform(text);
        Assert.Equal("Attack at dawn"u8, text);
    }

    void Connect()
    {
        var address = new ServerAddress("127.0.0.1", servers.GamePort);
        NetManager.Instance.Line.Connect(address, address);
        // Holds only for the first connection of a test, since the recorded handshake stays; later
        // ones are awaited through events.
        Until(() => last.ContainsKey(typeof(SCHandshake)));
    }

    (string Id, string Token) LogIn(string uid)
    {
        // The lobby's token opens the login, whose answer brings another token for the character
        // login.
        GameNet.Send(new CSLogin { loginStr = $$"""{"uid":"{{uid}}","token":"{{servers.LobbyToken(uid)}}"}""", device = "Desktop" }, true);
        var token = Next<SCLoginResult>().token;
        GameNet.Send(new CSCharacterLogin { token = token }, true);
        Assert.Equal(1, Next<SCCharacterLoginResult>().resultCode);
        Next<SCInitFinish>();
        // The session id may have come before SCInitFinish; last has kept it, so the order of
        // arrival does not matter.
        return (Next<SCSessionId>().sessionId, token);
    }

    T Next<T>()
        where T : msg_base
    {
        // Returns at once if such a message has come earlier; remove the entry first where a new
        // one is needed.
        Until(() => last.ContainsKey(typeof(T)));
        return (T)last[typeof(T)];
    }

    /// <param name="frame">Game seconds for each millisecond. More only where no answer is due: busy servers would seem silent.</param>
    static void Until(Func<bool> done, float frame = 0.001f) => Patience.Until(done, () =>
        {
            EngineLoop.Step(frame);
            NetManager.Instance.Update();
        });
}
