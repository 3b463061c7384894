/*
 * Answers the login post at /api: it checks the account, then returns a lobby pass together with
 * the addresses of the game and chat servers. MapJson reads the body and answers for known storage
 * faults, so the handler deals only with a wrong type, a refused login and success.
 */
using System.Text.Json.Serialization;
using Kettlehelm.Servers.Accounts;
using Kettlehelm.Servers.Storage;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Kettlehelm.Servers.Web;

/// <summary>Checks who the player is and tells their client where to go.</summary>
static class Lobby
{
    static readonly TimeSpan PassLifetime = TimeSpan.FromDays(1);
    /// <summary>
    /// Goes out with status 200, so the client has to tell a refusal by ok being 0.
    /// </summary>
    static readonly object Refusal = new { ok = 0 };

    /// <param name="mayOpen">Whether an account may be opened with this signature.</param>
    public static void Map(
        WebApplication web,
        Database database,
        AccountBook accounts,
        Func<string, string, bool> mayOpen,
        Func<(int Game, int Chat)> ports
    ) => web.MapJson<LoginText>("/api", (request, login) =>
        {
            if (request.Query["type"] != "login")
                return Results.NotFound();
            // Comes before the login, so that a failure here leaves no account opened and no pass
            // issued.
            database.MakeSureOfRoom();
            var uid = login.UserId ?? "";
            // The field channelAction carries the signature that mayOpen checks. Missing fields
            // count as empty texts.
            var player = accounts.LogIn(uid, login.Token ?? "", mayOpen(uid, login.ChannelAction ?? ""));
            if (player == 0)
                return Results.Json(Refusal);
            // Asked at each login and not when the route is mapped, so the answer names the ports
            // of that moment. The backup lists repeat the same addresses.
            var (game, chat) = ports();
            return Results.Json(
                new
                {
                    ok = 1,
                    respCode = 200,
                    token = accounts.Issue(PassKind.Lobby, player, PassLifetime),
                    uid = login.UserId,
                    serverHost = "127.0.0.1",
                    serverPort = game,
                    chatServerHost = "127.0.0.1",
                    chatServerPort = chat,
                    backupHosts = new[] { new { outHost = "127.0.0.1", port = game } },
                    chatBackupHosts = new[] { new { outHost = "127.0.0.1", port = chat } },
                }
            );
        });

    sealed record LoginText(
        [property: JsonPropertyName("userId")] string? UserId,
        [property: JsonPropertyName("token")] string? Token,
        [property: JsonPropertyName("channelAction")] string? ChannelAction
    );
}
