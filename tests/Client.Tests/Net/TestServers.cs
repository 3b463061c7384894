extern alias servers;
using System.Net.Http.Json;
using System.Text.Json;
using Kettlehelm;
using servers::Kettlehelm.Servers;

/// <summary>The real servers on free ports, with a data folder of their own.</summary>
public sealed class TestServers : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("kettlehelm-").FullName;
    readonly TestPorts ports = new();
    readonly string? content;
    ServerHost host;

    /// <param name="content">What the content server offers; null for what the build has made.</param>
    public TestServers(string? content = null)
    {
        this.content = content;
        host = Start();
    }

    public int ContentPort => host.ContentPort;

    public int LobbyPort => host.LobbyPort;

    public int GamePort => host.GamePort;

    public int ChatPort => host.ChatPort;

    public void Stop() => host.DisposeAsync().AsTask().GetAwaiter().GetResult();

    /// <summary>Starts them again on the same ports and data.</summary>
    public void StartAgain() => host = Start();

    /// <summary>The token with which the account may log in to the game server.</summary>
    public string LobbyToken(string uid)
    {
        using var http = new HttpClient();
        var answer = http.PostAsJsonAsync(
            $"http://127.0.0.1:{host.LobbyPort}/api?type=login",
            new { userId = uid, token = "secret" }
        ).Result;
        return answer.Content.ReadFromJsonAsync<JsonElement>().Result.GetProperty("token").GetString()!;
    }

    public void Dispose()
    {
        Stop();
        ports.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    ServerHost Start()
    {
        var settings = new ServerSettings
        {
            GamePort = ports.Game,
            ChatPort = ports.Chat,
            LobbyPort = ports.Lobby,
            ContentPort = ports.Content,
            DataFolder = folder,
            HasTutorial = false,
        };
        return ServerHost.Start(settings with { ContentFolder = content ?? settings.ContentFolder }).GetAwaiter().GetResult();
    }
}
