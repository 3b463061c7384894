using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Kettlehelm.Servers.Web;

/// <summary>
/// Keeps web pages out. The servers listen on this machine only, but so does its browser: a page could post from its own origin,
/// or let its own name point here.
/// </summary>
static class LoopbackOnly
{
    public static void Guard(WebApplication web) =>
        web.Use(
            (context, next) =>
            {
                if (IsHere(context.Request.Host.Host) && context.Request.Headers.Origin.All(IsOwnOrigin))
                    return next(context);
                context.Response.StatusCode = StatusCodes.Status403Forbidden;
                return Task.CompletedTask;
            }
        );

    static bool IsOwnOrigin(string? origin) => Uri.TryCreate(origin, UriKind.Absolute, out var address) && IsHere(address.Host);

    static bool IsHere(string host) =>
        host.Equals("localhost", StringComparison.OrdinalIgnoreCase) || IPAddress.TryParse(host, out var ip) && IPAddress.IsLoopback(ip);
}
