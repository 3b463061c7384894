/*
 * Asks the game's server for an invitation code, or hands it a friend's code, and turns each
 * answer into a named call to the game. Both requests carry the current account's id and secret. A
 * failure reaches the game as a number in text: the HTTP status when a code was asked for, the
 * server's own error number when one was used, and NoAnswer where there is neither.
 */
using System.Globalization;
using System.Text.Json;

namespace Kettlehelm;

/// <summary>Codes with which players bring their friends. The game's server makes them and knows who used which.</summary>
sealed class Invitations(LocalAccounts accounts)
{
    const int NoAnswer = 1;

    public async Task GetCode()
    {
        var account = accounts.Current;
        var answer = await ServerCall
            .Post(ServerCall.Near("/invitations/code"), new { userId = account.UserId, token = account.Secret })
            .ConfigureAwait(false);
        if (answer is { Status: 200, Answer: { ValueKind: JsonValueKind.Object } found })
            Game.Tell("GetInviteCodeSuccess", new Dictionary<string, string?> { ["InviteCode"] = found.GetProperty("code").GetString() });
        else
            Game.Tell("GetInviteCodeFailed", Text(answer?.Status ?? NoAnswer));
    }

    /// <summary>The one who invited reaches the game by its server.</summary>
    public async Task Use(string code)
    {
        var account = accounts.Current;
        var answer = await ServerCall
            .Post(
                ServerCall.Near("/invitations/use"),
                new
                {
                    userId = account.UserId,
                    token = account.Secret,
                    code,
                }
            )
            .ConfigureAwait(false);
        // Zero from the server means success. Another status, or no JSON object, becomes 1 and so
        // can't pass for success.
        var error = answer is { Status: 200, Answer: { ValueKind: JsonValueKind.Object } result }
            ? result.GetProperty("error").GetInt32()
            : NoAnswer;
        if (error == 0)
            Game.Tell("CheckInviteInfoSuccess");
        else
            Game.Tell("CheckInviteInfoFailed", Text(error));
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
