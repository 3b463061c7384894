using System.Globalization;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>
/// The store of this machine: it takes no real money. What was paid for stays noted until the game's server has confirmed it,
/// also over the end of the program; the server grants the goods.
/// </summary>
sealed class Store
{
    const double SecondsToNextTry = 10;
    const int Confirmed = 200;
    const int Unknown = 404;

    readonly HashSet<string> onTheWay = [];

    public void TellPrices(string productIds) =>
        Game.Tell(
            "OnGetGoodListSuccess",
            productIds
                .Split(',')
                .Select(static id => (id, price: PriceOf(id)))
                .Where(static p => p.price > 0)
                .Select(static p => new Dictionary<string, string>
                {
                    ["productId"] = p.id,
                    ["price"] = Show(p.price),
                    ["priceMicros"] = (p.price * 1_000_000).ToString("0", CultureInfo.InvariantCulture),
                    ["currencyCode"] = "USD",
                })
        );

    /// <summary>Shows what is sold and for how much, and waits for the player's word.</summary>
    /// <param name="order">The game server's id of the purchase.</param>
    public void AskForPayment(string productId, string order, string goods)
    {
        var price = PriceOf(productId);
        if (price <= 0)
        {
            Fail("unknown_product");
            return;
        }
        if (ServiceDialog.Open("PaySheet", static () => Game.Tell("OnPayCancel")) is not { } sheet)
        {
            Fail("no_sheet");
            return;
        }
        sheet.SetText("Goods", goods);
        sheet.SetText("Price", Show(price));
        sheet.OnClick("Pay", () =>
        {
            sheet.Close();
            Take(new(order, productId, ShopModel.Instance.payCallbackUrl));
        });
        sheet.OnClick("Cancel", sheet.Leave);
        sheet.OnClick("Close", sheet.Leave);
    }

    /// <summary>Confirms whatever is still unconfirmed.</summary>
    public void Settle()
    {
        foreach (var order in ServiceState.Read().PaidOrders.Where(order => onTheWay.Add(order.Id)).ToList())
            Background.Follow(Confirm(order));
    }

    void Take(ServiceState.PaidOrder order)
    {
        if (!ServiceState.TryChange(state => state.PaidOrders.Add(order)))
        {
            Fail("not_noted");
            return;
        }
        Game.Tell(
            "OnPaySuccess",
            new Dictionary<string, string>
            {
                ["productId"] = order.ProductId,
                ["sdkOrderId"] = order.Id,
                ["coOrderId"] = order.Id,
            }
        );
        Settle();
    }

    async Task Confirm(ServiceState.PaidOrder order)
    {
        // Servers on this machine may have moved to another port since it was paid.
        if (
            Uri.TryCreate(order.Address, UriKind.Absolute, out var address)
            && address.IsLoopback
            && Uri.TryCreate(ShopModel.Instance.payCallbackUrl, UriKind.Absolute, out var now)
        )
            address = now;
        var answer =
            address != null ? await ServerCall.Post(address, new { orderId = order.Id }).ConfigureAwait(false) : (Unknown, default);
        EngineLoop.Post(() =>
        {
            onTheWay.Remove(order.Id);
            if (answer?.Status is Confirmed or Unknown)
            {
                if (answer?.Status == Unknown)
                    LogHub.Warning("The game's server doesn't know an order that was paid for. The payment is void.");
                ServiceState.TryChange(state => state.PaidOrders.Remove(order));
            }
            else
                ServiceClock.CallLater(this, SecondsToNextTry, Settle);
        });
    }

    static void Fail(string reason) =>
        Game.Tell("OnPayFailed", new Dictionary<string, string> { ["errorCode"] = reason, ["errorMsg"] = "" });

    static string Show(decimal price) => price.ToString("$0.00", CultureInfo.InvariantCulture);

    /// <summary>0 for what the store doesn't sell.</summary>
    static decimal PriceOf(string productId) =>
        ConfRechargePrice.array.Find(row => row.googleProductId == productId) is { } row
        && decimal.TryParse(row.iapName, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var price)
            ? price
            : 0;
}
