using System.Diagnostics;
using System.Net.Http.Json;
using System.Text.Json;
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

public class CrashTests
{
    [Fact]
    public async Task A_killed_server_has_lost_no_answered_request()
    {
        var folder = Directory.CreateTempSubdirectory("kettlehelm-").FullName;
        var random = new Random(3);
        try
        {
            var answered = -1;
            for (var round = 0; round < 5; round++)
            {
                using var server = ServerProcess.Start(folder);
                using var client = await server.Enter("karl");
                if (answered >= 0)
                    Assert.True(int.Parse(client.Human.clientSet) >= answered, $"{answered} was answered, {client.Human.clientSet} is there");
                var kill = Task.Delay(random.Next(30, 150)).ContinueWith(_ => server.Kill());
                try
                {
                    while (true)
                    {
                        var next = answered + 1;
                        if ((await client.Ask<SCSaveClientSet>(new CSSaveClientSet { settings = next.ToString() })).result)
                            answered = next;
                    }
                }
                catch (Exception e) when (e is IOException)
                {
                }
                await kill;
            }
            Assert.True(answered > 5);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>The servers as players run them: in a process of their own.</summary>
    private sealed class ServerProcess : IDisposable
    {
        private readonly Process process;
        private readonly int gamePort, lobbyPort;

        private ServerProcess(Process process)
        {
            this.process = process;
            var words = process.StandardOutput.ReadLine()!.Split(' ', ',');
            gamePort = int.Parse(words[Array.IndexOf(words, "game") + 1]);
            lobbyPort = int.Parse(words[Array.IndexOf(words, "lobby") + 1]);
        }

        public static ServerProcess Start(string folder)
        {
            string[] arguments = [typeof(ServerHost).Assembly.Location, "--data", folder, "--content", folder, "--game-port", "0", "--chat-port", "0", "--lobby-port", "0", "--content-port", "0"];
            return new ServerProcess(Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!);
        }

        public async Task<GameClient> Enter(string uid)
        {
            using var http = new HttpClient();
            var answer = await http.PostAsJsonAsync($"http://127.0.0.1:{lobbyPort}/api?type=login", new { userId = uid, token = "secret" });
            var client = await GameClient.Connect(gamePort);
            await client.LogIn(uid, (await answer.Content.ReadFromJsonAsync<JsonElement>()).GetProperty("token").GetString()!);
            return client;
        }

        public void Kill() => process.Kill();

        public void Dispose()
        {
            process.Kill();
            process.WaitForExit();
            process.Dispose();
        }
    }
}
