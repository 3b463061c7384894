namespace Kettlehelm.Servers.Game;

/// <summary>
/// A domain that sells rows of the table RechargePackage on terms of its own. The <see cref="Checkout"/> takes the money or
/// the gems, grants what the seller hands over, and sends the receipt.
/// </summary>
abstract class Seller : Domain
{
    /// <summary>Whether the package is one of this seller's, on offer or not.</summary>
    public abstract bool Sells(ConfRechargePackage package);

    /// <summary>Whether the player may buy it now. Asked before anything is paid.</summary>
    public abstract Stock StockOf(Player player, ConfRechargePackage package);

    /// <summary>
    /// Notes the sale and answers what is to be granted. It has been paid for, so it is owed even if the offer has ended
    /// while the player was at the store.
    /// </summary>
    public abstract DDropInfo HandOver(Player player, ConfRechargePackage package);
}

/// <summary>The numbers are those with which an order is answered.</summary>
enum Stock
{
    Available = 0,
    NotOnOffer = OrderRefusal.NotOnOffer,
    SoldOut = OrderRefusal.SoldOut,
}
