using Kettlehelm.Servers.Storage;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Kettlehelm.Servers.Web;

/// <summary>By this a game knows that these are its player's servers, and not those of somebody else on the machine.</summary>
static class OwnerProof
{
    const int LongestQuestion = 100;

    public static void Map(WebApplication web, FolderSeat seat) => web.MapGet("/owner/{question}", (HttpContext context, string question) =>
        {
            if (question.Length > LongestQuestion)
                return Results.BadRequest();
            if (seat.IsKept())
                return Results.Text(seat.Prove(question, context.Connection.LocalPort));
            // A backup may lead to the servers that ran when it was made.
            web.Lifetime.StopApplication();
            return Results.StatusCode(StatusCodes.Status410Gone);
        });
}
