/*
 * Offers gem packages through the Seller methods, and sells goods for gems when the client sends
 * CSBuyShopItem. Such a request is first checked against the table and the limit on the count;
 * then the row's type decides how it is priced and delivered. Where a Bill is made here, it is
 * paid last of all the checks and before anything is handed over, so a refusal leaves the player's
 * goods alone.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>What is always to be had: gems for money, and goods for gems.</summary>
sealed class Shop : Seller
{
    const int MostAtOnce = 999;

    public Shop() => On<CSBuyShopItem>(Buy);

    public override bool Sells(ConfRechargePackage package) => package.type == PackageType.Gems;

    public override Stock StockOf(Player player, ConfRechargePackage package) => Stock.Available;

    public override DDropInfo HandOver(Player player, ConfRechargePackage package)
    {
        // The package's gems come on top of those that the roll may have brought.
        var reward = Rewards.Roll(package.dropId);
        reward.diamond += package.coinNumber;
        return reward;
    }

    static void Buy(Player player, CSBuyShopItem request)
    {
        // The checks stop at the first that fails, so nothing is charged for an unknown row, one
        // not for sale, or a count outside 1 to 999.
        var done =
            ConfShop.Get(request.sn) is { sell: not 0 } row && request.count is > 0 and <= MostAtOnce && Buy(player, row, request.count);
        player.Send(new SCBuyShopItemResult { sn = request.sn, result = done });
    }

    static bool Buy(Player player, ConfShop row, int count)
    {
        // The count matters to the default branch alone; the others deliver one filling, extension
        // or team for a request.
        switch (row.typeId)
        {
            case ShopGoodsType.Food:
                return FillUp(player, GameResourceID.FOOD, row);
            case ShopGoodsType.Iron:
                return FillUp(player, GameResourceID.IRON, row);
            case ShopGoodsType.PveEnergy:
                return Energise(player, row, TokenType.PveEnergy);
            case ShopGoodsType.RaidEnergy:
                return Energise(player, row, TokenType.RaidEnergy);
            case ShopGoodsType.HeroBag:
                return Heroes.ExtendBag(player);
            case ShopGoodsType.Team:
                return Teams.BuyTeam(player);
            default:
                // The price is widened to long before it is multiplied: 3,000,000 gems times 999
                // is 2,997,000,000, more than an int holds.
                if (
                    row.price <= 0
                    || ConfItem.Get(row.value) == null
                    || !new Bill().Add(GameResourceID.GEM, (long)row.price * count).Pay(player)
                )
                    return false;
                player.Get<ItemState>().Add(row.value, count);
                return true;
        }
    }

    /// <summary>Sells what is missing until the store is full, or half of it.</summary>
    static bool FillUp(Player player, int resource, ConfShop row)
    {
        // The amount comes from what is missing, so a full store leaves nothing to sell and is
        // refused before the bill.
        var amount = HomeRules.Refill(row, player.Get<HomeState>().Capacity(resource) - player.Human.Get(resource));
        if (amount <= 0 || !new Bill().Add(GameResourceID.GEM, GemPrice.Of(resource, amount)).Pay(player))
            return false;
        player.Human.Change(resource, amount);
        return true;
    }

    static bool Energise(Player player, ConfShop row, string energy)
    {
        // Fullness is asked first, or a player with nothing to gain would pay.
        if (Energies.IsFull(player, energy) || !new Bill().Add(GameResourceID.GEM, row.price).Pay(player))
            return false;
        Energies.Fill(player, energy);
        return true;
    }
}
