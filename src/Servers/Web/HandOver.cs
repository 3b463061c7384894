using Kettlehelm.Servers.Storage;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Kettlehelm.Servers.Web;

/// <summary>Servers that the last game has left behind end early when a game of another build wants to start its own.</summary>
static class HandOver
{
    public static void Map(WebApplication web, FolderSeat seat, Func<bool> isIdle) => web.MapPost("/end/{signature}", (string signature) =>
        {
            if (!seat.HasSigned("nobody", signature) || !isIdle())
                return Results.Conflict();
            web.Lifetime.StopApplication();
            return Results.Ok();
        });
}
