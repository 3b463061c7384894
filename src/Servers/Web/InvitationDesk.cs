/*
 * Maps two JSON posts that share one frame: MapQuestion logs the player in, runs the given answer
 * inside world.Do and sends its result. One answer reads the player's own code, the other hands
 * the received code to Invitations.Use.
 */
using Kettlehelm.Servers.Accounts;
using Kettlehelm.Servers.Game;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Kettlehelm.Servers.Web;

/// <summary>Hands out the codes with which players invite their friends, and takes those that they have got.</summary>
static class InvitationDesk
{
    public static void Map(WebApplication web, AccountBook accounts, World world)
    {
        MapQuestion("/invitations/code", (player, _) => new { code = player.Human.shrotId });
        MapQuestion("/invitations/use", static (player, code) => new { error = Invitations.Use(player, code) });

        void MapQuestion(string path, Func<Player, string, object> answer) => web.MapJson<Question>(path, (_, question) =>
            {
                var id = accounts.LogIn(question.UserId ?? "", question.Token ?? "", mayOpen: false);
                object? result = null;
                // A failed login (0) and an account without a player in the world both leave the
                // result null, which becomes a 401.
                if (id != 0)
                    world.Do(() => result = world.Exists(id) ? answer(world.Player(id), question.Code ?? "") : null);
                return result == null ? Results.Unauthorized() : Results.Json(result);
            });
    }

    sealed record Question(string? UserId, string? Token, string? Code);
}
