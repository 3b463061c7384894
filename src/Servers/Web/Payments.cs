using System.Globalization;
using Kettlehelm.Servers.Game;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Kettlehelm.Servers.Web;

/// <summary>
/// Where the payment service confirms that an order has been paid. Payments are only played: whoever knows an order's id, as
/// the client does, can confirm it.
/// </summary>
static class Payments
{
    public const string Path = "/pay";

    public static void Map(WebApplication web, World world, Checkout checkout) => web.MapJson<Payment>(Path, (_, payment) =>
        {
            var order = payment.OrderId ?? "";
            var isDelivered = false;
            if (long.TryParse(order.Split('-')[0], NumberStyles.None, CultureInfo.InvariantCulture, out var player))
                world.Do(() => isDelivered = world.Exists(player) && checkout.Deliver(world.Player(player), order));
            return isDelivered ? Results.Ok() : Results.NotFound();
        });

    sealed record Payment(string? OrderId);
}
