using System.Globalization;
using System.Text.Json;
using Kettlehelm.Servers.Game;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Kettlehelm.Servers.Web;

/// <summary>Where the payment service confirms that an order has been paid. Nobody else knows the order's id.</summary>
static class Payments
{
    public const string Path = "/pay";

    public static void Map(WebApplication web, World world, Checkout checkout) => web.MapPost(Path, async (HttpRequest request) =>
        {
            string? order;
            try
            {
                order = (await request.ReadFromJsonAsync<Payment>())?.OrderId;
            }
            catch (JsonException)
            {
                return Results.BadRequest();
            }

            var isDelivered = false;
            if (long.TryParse(order?.Split('-')[0], NumberStyles.None, CultureInfo.InvariantCulture, out var player))
                world.Do(() => isDelivered = world.Exists(player) && checkout.Deliver(world.Player(player), order!));
            return isDelivered ? Results.Ok() : Results.NotFound();
        });

    sealed record Payment(string? OrderId);
}
