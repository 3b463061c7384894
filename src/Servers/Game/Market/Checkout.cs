/*
 * Lists the packages and sees each purchase through, while the sellers decide what is in stock and
 * what is in it. A package for money takes two steps: Order checks it and places an order in the
 * player's OrderState, and Deliver later finds that order by its id and hands the goods over.
 * Packages for gems or for nothing are settled at once in BuyWithoutMoney. Each way asks the first
 * seller that claims the package, and that seller's HandOver both counts the purchase and makes
 * the reward.
 */
using System.Globalization;
using Kettlehelm.Servers.Accounts;

namespace Kettlehelm.Servers.Game;

/// <summary>Where packages are paid for: with money by way of an order, with gems, or with nothing.</summary>
sealed class Checkout : Domain
{
    readonly List<Seller> sellers;
    /// <summary>
    /// Called anew at each Enter, so a changed address reaches players who enter after the change.
    /// </summary>
    readonly Func<string> paymentAddress;

    /// <param name="paymentAddress">Where a payment is to be confirmed.</param>
    public Checkout(IEnumerable<Seller> sellers, Func<string> paymentAddress)
    {
        this.sellers = [.. sellers];
        this.paymentAddress = paymentAddress;
        On<CSRequestOrderId>(Order);
        On<CSBuyNoRechargeGift>(BuyWithoutMoney);
    }

    /// <summary>
    /// The whole table goes out, whether or not a seller has the package in stock; that is checked
    /// only when the player asks to buy.
    /// </summary>
    public override void Enter(Player player) =>
        player.Send(
            new SCRechargePackageList { payCallbackUrl = paymentAddress(), packageList = ConfRechargePackage.array.ConvertAll(Describe) }
        );

    /// <summary>Gives what the order was for, once however often it is asked for. False when there is no such order.</summary>
    public bool Deliver(Player player, string id)
    {
        // Stock isn't asked before delivery: an order that was placed while the package was
        // available still counts when the offer has ended since.
        var orders = player.Get<OrderState>();
        if (
            orders.Placed.Find(placed => placed.Id == id) is not { } order
            || ConfRechargePackage.Get(order.Package) is not { } package
            || SellerOf(package) is not { } seller
        )
            return false;
        if (order.IsDelivered)
            return true;
        // The mark has to be set before the undelivered orders are cleared below. So this order
        // stays on the list, and a repeated call with its id finds it and returns true without
        // giving anything again.
        order.IsDelivered = true;
        // Counts delivered orders, not the money paid.
        player.Human.totalPay++;

        // The seller counts the purchase here, so the stock check that follows sees the new count.
        // With a limit of 1 and two open orders, the first delivery sells the package out and
        // drops the second order, whose id then gives false.
        var reward = seller.HandOver(player, package);
        Rewards.GrantOrSend(player, reward, RewardSource.Other);
        // Orders that were placed side by side must not get round the package's limit.
        if (seller.StockOf(player, package) != Stock.Available)
            orders.Placed.RemoveAll(other => other.Package == order.Package && !other.IsDelivered);
        player.Send(
            package.type == PackageType.Gems
                ? new SCRechargeSuccess
                {
                    productSn = package.sn,
                    transId = id,
                    diamond = reward.diamond,
                    dropId = package.dropId,
                }
                : new SCRechargeSuccessVipAndGift
                {
                    productSn = package.sn,
                    transId = id,
                    dropInfo = reward,
                }
        );
        // Gifts hands out the first-pay gift only when HasPaid is set, and the client hears of it
        // once, with the first delivery.
        if (!orders.HasPaid)
        {
            orders.HasPaid = true;
            player.Send(new SCFirstPayGiftUpdate { firstPay = true });
        }
        return true;
    }

    void Order(Player player, CSRequestOrderId request)
    {
        var package = ConfRechargePackage.Get(request.productSn);
        var stock = package is { sellType: SellType.Money } ? StockOf(player, package) : Stock.NotOnOffer;
        // The stock's number is itself the answer's ret, and only 0 lets the order go on. A ban on
        // purchases outweighs whatever the stock says.
        var refusal = Bans.Find(player, BanKind.Purchases) != null ? OrderRefusal.ShopClosed : (int)stock;
        if (refusal != 0)
        {
            player.Send(new SCRequestOrderId { ret = refusal });
            return;
        }
        // A money package priced at "0" is handed over on the spot. It leaves no order and touches
        // neither totalPay nor HasPaid, so it doesn't unlock the first-pay gift.
        if (package is { showPrice: "0" })
        {
            // An order that names no product starts no payment.
            player.Send(new SCRequestOrderId { ret = 0 });
            player.Send(
                new SCRechargeSuccessVipAndGift
                {
                    productSn = package.sn,
                    transId = "",
                    dropInfo = HandOver(player, SellerOf(package)!, package),
                }
            );
            return;
        }
        // Place can return null instead of an order; the client then gets ShopClosed and no id.
        var order = player.Get<OrderState>().Place($"{player.Id}-{Secrets.NewToken()}", request.productSn, player.World.Now);
        player.Send(
            new SCRequestOrderId
            {
                ret = order == null ? OrderRefusal.ShopClosed : 0,
                orderId = order?.Id,
                productSn = request.productSn,
            }
        );
    }

    void BuyWithoutMoney(Player player, CSBuyNoRechargeGift request)
    {
        // The conditions run in this order so that gems are taken only for a package that is in
        // stock. A package for money fails the first one and can't be had without an order. A null
        // reward tells the client that the purchase failed.
        var reward =
            ConfRechargePackage.Get(request.sn) is { sellType: SellType.Gems or SellType.Free } package
            && StockOf(player, package) == Stock.Available
            && BillFor(package).Pay(player)
                ? HandOver(player, SellerOf(package)!, package)
                : null;
        player.Send(
            new SCBuyNoRechargeGift
            {
                sn = request.sn,
                result = reward != null,
                dropInfo = reward,
            }
        );
    }

    /// <summary>
    /// When two sellers claim a package, the one that comes first in the constructor's list gets
    /// it.
    /// </summary>
    Seller? SellerOf(ConfRechargePackage package) => sellers.Find(seller => seller.Sells(package));

    Stock StockOf(Player player, ConfRechargePackage package) => SellerOf(package)?.StockOf(player, package) ?? Stock.NotOnOffer;

    /// <summary>
    /// For gem packages priceId holds the price as a whole number: "500" costs 500 gems. For free
    /// ones it isn't parsed, so it may hold any text, and the bill is for 0.
    /// </summary>
    static Bill BillFor(ConfRechargePackage package) =>
        new Bill().Add(
            GameResourceID.GEM,
            package.sellType == SellType.Gems ? int.Parse(package.priceId, CultureInfo.InvariantCulture) : 0
        );

    static DDropInfo HandOver(Player player, Seller seller, ConfRechargePackage package)
    {
        var reward = seller.HandOver(player, package);
        Rewards.Grant(player, reward, RewardSource.Other);
        return reward;
    }

    static DRechargePackage Describe(ConfRechargePackage row) =>
        new()
        {
            sn = row.sn,
            type = row.type,
            name = row.name,
            desc = row.desc,
            rechargeImage = row.rechargeImage,
            bgImage = row.bgImage,
            layout = row.layout,
            priority = row.priority,
            priceId = row.priceId,
            showPrice = row.showPrice,
            coinNumber = row.coinNumber,
            labelDesc = row.labelDesc,
            labelColor = row.labelColor,
            discount = row.discount,
            limitType = row.limitType,
            limitNum = row.limitNum,
            dropId = row.dropId,
            sellType = row.sellType,
        };
}
