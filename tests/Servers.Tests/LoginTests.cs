/*
 * Follows an account from the lobby into the game and back after a lost connection. The lobby
 * gives a token for a name and its secret, and a login on the game connection must show the token
 * that belongs to that name. A reconnection instead names the old session, the token and the
 * number of the last message seen, and gets what came after it. The tests check both the accepted
 * way and the refusals.
 */
using System.Net;
using System.Net.Http.Json;
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

/// <summary>
/// The servers are shared by the tests and keep their accounts, so each test uses names that no
/// other one uses.
/// </summary>
public class LoginTests(TestServers servers) : IClassFixture<TestServers>
{
    [Fact]
    public async Task The_same_account_finds_the_same_player()
    {
        using var first = await servers.Enter("anna");
        Assert.True(first.Human.isNewUser);
        // As wide as the game's field lets a name become.
        const string Name = "Jean-Paul Aimé";
        Assert.True((await first.Ask<SCChangeName>(new CSChangeName { name = Name })).result);
        Assert.Equal(Name, (await first.Next<SCHumanUpdate>()).human.name);

        using var second = await servers.Enter("anna");
        Assert.Equal((first.Human.id, Name, false), (second.Human.id, second.Human.name, second.Human.isNewUser));
        // The second login takes the player over: the first connection is told so and then ended,
        // which Next reports as null.
        await first.Next<SCKickPlayer>();
        Assert.Null(await first.Next());

        using var other = await servers.Enter("bert");
        Assert.NotEqual(first.Human.id, other.Human.id);
    }

    [Fact]
    public async Task Wrong_secrets_and_tokens_are_refused()
    {
        // There is no separate sign-up. The first question with a new name creates the account and
        // fixes its secret, so the next one with another secret is refused.
        Assert.Equal(1, (await servers.AskLobby("carl", "right")).GetProperty("ok").GetInt32());
        Assert.Equal(0, (await servers.AskLobby("carl", "wrong")).GetProperty("ok").GetInt32());
        Assert.Equal(0, (await servers.AskLobby("", "right")).GetProperty("ok").GetInt32());
        using var http = new HttpClient();
        foreach (var path in new[] { "date/right", "invitations/code" })
        {
            var refusal = await http.PostAsJsonAsync(
                $"http://127.0.0.1:{servers.Host.LobbyPort}/{path}",
                new { userId = "carl", token = "wrong" }
            );
            Assert.Equal(HttpStatusCode.Unauthorized, refusal.StatusCode);
        }

        var dora = await servers.AskLobby("dora", "right");
        using var client = await servers.Connect();
        // The texts go from empty and unreadable to well-formed with a wrong token; the 7 is valid
        // JSON but no string. All are sent over one connection, which must outlast the refusals.
        foreach (var text in new[] { "", "{}", "no json", $$"""{"uid":"dora","token":7}""", $$"""{"uid":"dora","token":"guess"}""" })
            Assert.True((await client.Ask<SCLoginResult>(new CSLogin { loginStr = text })).resultCode < 1, text);
        Assert.Equal(0, (await client.Ask<SCCharacterLoginResult>(new CSCharacterLogin { token = "guess" })).resultCode);

        // somebody else's token, even a valid one, does not open an account
        var stolen = $$"""{"uid":"carl","token":"{{dora.GetProperty("token").GetString()}}"}""";
        var answer = await client.Ask<SCLoginResult>(new CSLogin { loginStr = stolen });
        Assert.True(answer.resultCode < 1);

        // before the login nothing else is answered
        client.Send(new CSChangeName { name = "Nobody" });
        // A ping is answered even before the login. Its answer comes after the name change has
        // been dealt with, so the absence of SCChangeName is no matter of waiting too briefly.
        await client.Ask<SCPing>(new CSPing());
        Assert.DoesNotContain(client.Received, message => message is SCChangeName);
    }

    [Fact]
    public async Task A_lost_connection_goes_on_with_what_was_missed()
    {
        using var client = await servers.Enter("emil");
        await client.Ask<SCChangeName>(new CSChangeName { name = "Emil" });
        await client.Next<SCHumanUpdate>();
        var seen = client.LastNumber;
        client.Send(new CSGetPlayerInfo { humanId = client.Human.id });
        client.Send(new CSSaveClientSet { settings = "{}" });
        // Waits until the servers have handled both requests. If the line were cut earlier, there
        // might be no answers to miss.
        await servers.Handle(client);
        client.Dispose();

        using var again = await servers.Connect();
        var result = await again.Ask<SCAccountReconnectResult>(
            new CSAccountReconnect
            {
                oldSessionId = client.SessionId,
                token = client.LoginToken,
                num = seen,
            }
        );
        Assert.Equal(1, result.resultCode);
        Assert.Equal("Emil", (await again.Next<SCGetPlayerInfo>()).result!.name);
        Assert.True((await again.Next<SCSaveClientSet>()).result);
        // SCInitFinish ends a full login. Its absence shows that the session went on and only the
        // missed messages were sent again.
        Assert.DoesNotContain(again.Received, message => message is SCInitFinish);

        // the session is the player's own
        using var thief = await servers.Enter("fritz");
        // The token is valid, but it belongs to fritz and the session to emil, so the two don't
        // fit together.
        Assert.Equal(
            0,
            (
                await thief.Ask<SCAccountReconnectResult>(
                    new CSAccountReconnect
                    {
                        oldSessionId = client.SessionId,
                        token = thief.LoginToken,
                        num = 0,
                    }
                )
            ).resultCode
        );
    }

    [Fact]
    public async Task Whoever_logs_in_takes_the_line_from_whoever_has_played_on_it()
    {
        using var client = await servers.Enter("hanna");
        var hanna = client.Human.id;
        await client.LogIn("ida", (await servers.AskLobby("ida", "right")).GetProperty("token").GetString()!);
        // The connection now belongs to ida, so Change hands over her player. Hanna must be
        // offline although her connection was never closed.
        servers.Change(client, ida => Assert.Null(ida.World.Online(hanna)));
    }

    [Fact]
    public async Task A_session_outlives_the_server()
    {
        await using var own = new OwnServers();
        using var client = await own.Servers.Enter("gerd");
        Assert.True((await client.Ask<SCChangeName>(new CSChangeName { name = "Gerd" })).result);
        await own.Servers.Restart();

        // After the restart the session is still accepted, but here SCInitFinish does arrive: the
        // client gets its state anew. The first SCHumanUpdate carries the saved name and leaves
        // the level unset, which levelSpecified tells.
        using var again = await own.Servers.Connect();
        Assert.Equal(1, (await again.Ask<SCAccountReconnectResult>(client.Reconnection)).resultCode);
        var human = (await again.Next<SCHumanUpdate>()).human;
        Assert.Equal(("Gerd", false), (human.name, human.levelSpecified));
        await again.Next<SCInitFinish>();
    }

    /// <summary>
    /// Servers for a single test, so that the restart doesn't touch the shared ones. A constructor
    /// can't await, so it blocks until they have started; await using then stops them at the end of
    /// the test.
    /// </summary>
    sealed class OwnServers : IAsyncDisposable
    {
        public TestServers Servers { get; } = new();

        public OwnServers() => Servers.InitializeAsync().GetAwaiter().GetResult();

        public async ValueTask DisposeAsync() => await Servers.DisposeAsync();
    }
}
