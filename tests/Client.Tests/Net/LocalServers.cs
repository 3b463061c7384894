extern alias servers;
using System.Net.Http.Json;
using System.Text.Json;
using servers::Kettlehelm.Servers;

namespace Kettlehelm.Client.Tests.Net;

/// <summary>The real servers on free ports, with a data folder of their own.</summary>
public sealed class LocalServers : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("kettlehelm-").FullName;
    private ServerHost host;

    private readonly string? content;

    /// <param name="content">What the content server offers; null for what the build has made.</param>
    public LocalServers(string? content = null)
    {
        this.content = content;
        host = Start(
            new ServerSettings
            {
                GamePort = 0,
                ChatPort = 0,
                LobbyPort = 0,
                ContentPort = 0,
            }
        );
    }

    public int ContentPort => host.ContentPort;

    public int LobbyPort => host.LobbyPort;

    public int GamePort => host.GamePort;

    public int ChatPort => host.ChatPort;

    public void Stop() => host.DisposeAsync().AsTask().GetAwaiter().GetResult();

    /// <summary>Starts them again on the same ports and data.</summary>
    public void StartAgain() =>
        host = Start(
            new ServerSettings
            {
                GamePort = host.GamePort,
                ChatPort = host.ChatPort,
                LobbyPort = host.LobbyPort,
                ContentPort = host.ContentPort,
            }
        );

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
        Directory.Delete(folder, recursive: true);
    }

    private ServerHost Start(ServerSettings settings) =>
        ServerHost.Start(settings with { DataFolder = folder, ContentFolder = content ?? settings.ContentFolder }).GetAwaiter().GetResult();
}
