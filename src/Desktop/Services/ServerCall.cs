using System.Net.Http.Json;
using System.Text.Json;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>Questions of the services to the game's servers. They may carry secrets, so they only go out safely or not at all.</summary>
static class ServerCall
{
    static readonly HttpClient web = new() { Timeout = Background.Limit(15) };

    /// <summary>An address beside the one where players sign in.</summary>
    public static Uri Near(string path) => new(new Uri(GlobalConstants.GetGameLobbyCheckLoginUrl()), path);

    /// <summary>A short text of the servers on this machine; null when they have none.</summary>
    public static async Task<string?> Read(Uri address)
    {
        try
        {
            return address.IsLoopback ? await web.GetStringAsync(address).ConfigureAwait(false) : null;
        }
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException)
        {
            LogHub.Info($"{address} isn't answered: {e.Message}");
            return null;
        }
    }

    /// <summary>The status and the JSON answer, which may be missing; null when nobody answered.</summary>
    public static async Task<(int Status, JsonElement Answer)?> Post(Uri address, object question)
    {
        if (!WebRequest.KeepsSecrets(address))
        {
            LogHub.Warning($"Nothing is sent to {address.Host}: the way there isn't safe.");
            return null;
        }
        try
        {
            using var answer = await web.PostAsJsonAsync(address, question).ConfigureAwait(false);
            var body = await answer.Content.ReadAsByteArrayAsync().ConfigureAwait(false);
            return ((int)answer.StatusCode, body.Length == 0 ? default : JsonSerializer.Deserialize<JsonElement>(body));
        }
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException or JsonException)
        {
            LogHub.Info($"{address.Host} doesn't answer: {e.Message}");
            return null;
        }
    }
}
