/*
 * Runs the server program through dotnet and lets a test play against it over real connections.
 * Start launches it, and the constructor waits for its first line of output to learn the ports.
 * Enter then logs in at the lobby over HTTP and takes the token from there to the game port.
 */
using System.Diagnostics;
using System.Net.Http.Json;
using System.Text.Json;

namespace Kettlehelm.Servers.Tests.Support;

/// <summary>The servers as players run them: in a process of their own.</summary>
sealed class ServerProcess : IDisposable
{
    readonly Process process;
    readonly int gamePort;
    readonly int lobbyPort;

    ServerProcess(Process process)
    {
        this.process = process;
        // ReadLine blocks until the servers announce themselves. From "game 5001, lobby 5002" the
        // word after each name is its port; the empty word between comma and space does no harm.
        var words = process.StandardOutput.ReadLine()!.Split(' ', ',');
        gamePort = int.Parse(words[Array.IndexOf(words, "game") + 1]);
        lobbyPort = int.Parse(words[Array.IndexOf(words, "lobby") + 1]);
    }

    /// <summary>Without tables.</summary>
    public static ServerProcess Start(string folder)
    {
        // Port 0 lets the system choose a free one, so several processes can run side by side.
        string[] arguments =
        [
            typeof(ServerHost).Assembly.Location,
            "--data",
            folder,
            "--content",
            folder,
            "--game-port",
            "0",
            "--chat-port",
            "0",
            "--lobby-port",
            "0",
            "--content-port",
            "0",
        ];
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
        // Kill does not wait for the end, and until then the process may still hold files in its
        // data folder. A process that a test has already killed is no problem here.
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }
}
