/*
 * Starts real servers on test ports and checks whether LocalServers.Find reaches them by way of
 * the file "running" in their data folder. The first test damages that file again and again, then
 * signs in over HTTP with and without the owner's signature. The second starts the servers twice
 * in the same folder, once with another build. Settings gives both the same basis, which they vary
 * by "with".
 */
extern alias servers;
using System.Net;
using System.Net.Http.Json;
using System.Net.Sockets;
using System.Text.Json;
using servers::Kettlehelm.Servers;

namespace Kettlehelm.Client.Tests.App;

/// <summary>Game and servers of one player find each other, whatever happens to the file that leads there. Nobody else gets in.</summary>
public sealed class LocalServersTests : ClientTest
{
    readonly HttpClient http = new();

    public override void Dispose()
    {
        http.Dispose();
        base.Dispose();
    }

    [Fact]
    public async Task Only_the_owner_s_games_find_them_and_open_accounts()
    {
        using var ports = new TestPorts();
        // Somebody takes a port at the same moment, and doesn't listen yet.
        using var other = new Socket(SocketType.Stream, ProtocolType.Tcp) { ExclusiveAddressUse = true };
        // The lobby's port is now taken, so the servers have to move to another one. For this
        // reason SignIn asks host.LobbyPort and not ports.Lobby.
        other.Bind(new IPEndPoint(IPAddress.Loopback, ports.Lobby));
        await using var host = await ServerHost.Start(Settings(ports) with { MayMove = true, IsPrivate = true });
        // Nothing at all, unprintable characters, too few parts, words instead of numbers, and a
        // port above 65535. Find must get through each of them without an exception; its result
        // doesn't matter yet.
        foreach (var damage in (string[])["", new string('\0', 74), "9002", "here and there", "9002 99999 word"])
        {
            await File.WriteAllTextAsync(Path.Combine(ServersFolder, "running"), damage);
            await LocalServers.Find();
        }
        // The servers put it right by themselves.
        Patience.Until(() => LocalServers.Find().Result);

        // The order counts. Without a signature no account is opened, with one it is, and after
        // that the same unsigned request succeeds because "anna" exists.
        Assert.Equal(0, await SignIn(""));
        Assert.Equal(1, await SignIn(LocalServers.Sign("anna")));
        Assert.Equal(1, await SignIn(""));

        // The signature travels in the field channelAction, and "ok" is 1 for success and 0 for a
        // refusal.
        async Task<int> SignIn(string signature)
        {
            var login = new
            {
                userId = "anna",
                token = "secret",
                channelAction = signature,
            };
            var answer = await http.PostAsJsonAsync($"http://127.0.0.1:{host.LobbyPort}/api?type=login", login);
            return (await answer.Content.ReadFromJsonAsync<JsonElement>()).GetProperty("ok").GetInt32();
        }
    }

    [Fact]
    public async Task Those_of_another_build_are_left_alone()
    {
        using var ports = new TestPorts();
        // Each host is disposed at the end of its statement, so the second one finds the ports
        // free.
        await using (await ServerHost.Start(Settings(ports)))
            Assert.True(await LocalServers.Find());
        await using (await ServerHost.Start(Settings(ports) with { Build = "another" }))
            Assert.False(await LocalServers.Find());
    }

    ServerSettings Settings(TestPorts ports) =>
        new()
        {
            GamePort = ports.Game,
            ChatPort = ports.Chat,
            LobbyPort = ports.Lobby,
            ContentPort = ports.Content,
            DataFolder = ServersFolder,
        };
}
