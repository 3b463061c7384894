using Kettlehelm.Servers.Storage;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Kettlehelm.Servers.Web;

/// <summary>By this a game knows that these are its player's servers, and not those of somebody else on the machine.</summary>
static class OwnerProof
{
    const int LongestQuestion = 100;

    public static void Map(WebApplication web, FolderSeat seat) =>
        web.MapGet("/owner/{question}", (HttpContext context, string question) =>
            question.Length > LongestQuestion ? Results.BadRequest() : Results.Text(seat.Prove(question, context.Connection.LocalPort))
        );
}
