using Kettlehelm.Servers.Accounts;
using Kettlehelm.Servers.Game;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Kettlehelm.Servers.Web;

/// <summary>Tells when the machine's date is too far ahead to be believed, and hears from a player that it is right.</summary>
static class DateDesk
{
    public static void Map(WebApplication web, AccountBook accounts, Func<string, string, bool> mayOpen, GameClock clock)
    {
        // The date in doubt and that of the last visit, or nothing.
        web.MapGet("/date", () =>
            Results.Text(
                clock.DoubtedDate is { } date ? $"{date.ToUnixTimeMilliseconds()} {clock.GetUtcNow().ToUnixTimeMilliseconds()}" : ""
            )
        );
        web.MapJson<Account>("/date/right", (_, account) =>
        {
            // The question comes before the first login of a new account.
            var uid = account.UserId ?? "";
            if (accounts.LogIn(uid, account.Token ?? "", mayOpen(uid, account.Signature ?? "")) == 0)
                return Results.Unauthorized();
            clock.Accept();
            return Results.Ok();
        });
    }

    sealed record Account(string? UserId, string? Token, string? Signature);
}
