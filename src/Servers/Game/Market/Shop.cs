namespace Kettlehelm.Servers.Game;

/// <summary>What is always to be had: gems for money, and goods for gems.</summary>
sealed class Shop : Seller
{
    const int Food = 1;
    const int Iron = 2;
    const int Energy = 3;
    const int RaidEnergy = 4;
    const int HeroBeds = 5;
    const int Team = 6;
    const int MostAtOnce = 999;

    public Shop() => On<CSBuyShopItem>(Buy);

    public override bool Sells(ConfRechargePackage package) => package.type == Checkout.GemPackage;

    public override Stock StockOf(Player player, ConfRechargePackage package) => Stock.Available;

    public override DDropInfo HandOver(Player player, ConfRechargePackage package)
    {
        var reward = Rewards.Roll(package.dropId);
        reward.diamond += package.coinNumber;
        return reward;
    }

    static void Buy(Player player, CSBuyShopItem request)
    {
        var done =
            ConfShop.Get(request.sn) is { sell: not 0 } row && request.count is > 0 and <= MostAtOnce && Buy(player, row, request.count);
        player.Send(new SCBuyShopItemResult { sn = request.sn, result = done });
    }

    static bool Buy(Player player, ConfShop row, int count)
    {
        switch (row.typeId)
        {
            case Food:
                return FillUp(player, Resource.Food, row);
            case Iron:
                return FillUp(player, Resource.Iron, row);
            case Energy:
                return Energise(player, row, "PveEnergy");
            case RaidEnergy:
                return Energise(player, row, "RaidEnergy");
            case HeroBeds:
                return ConfHeroBag.Get(player.Human.buyHeroBagAmount + 1) is { } bag
                    && new Bill().Add(Resource.Gems, bag.costGem).Pay(player)
                    && ++player.Human.buyHeroBagAmount > 0;
            case Team:
                return Teams.BuyTeam(player);
            default:
                if (
                    row.price <= 0
                    || ConfItem.Get(row.value) == null
                    || !new Bill().Add(Resource.Gems, (long)row.price * count).Pay(player)
                )
                    return false;
                player.Get<ItemState>().Add(row.value, count);
                return true;
        }
    }

    /// <summary>Sells what is missing until the store is full, or half of it.</summary>
    static bool FillUp(Player player, Resource resource, ConfShop row)
    {
        var amount = HomeRules.Refill(row, player.Get<HomeState>().Capacity(resource) - player.Human.Get(resource));
        if (amount <= 0 || !new Bill().Add(Resource.Gems, GemPrice.Of((int)resource, amount)).Pay(player))
            return false;
        player.Human.Change(resource, amount);
        return true;
    }

    static bool Energise(Player player, ConfShop row, string energy)
    {
        if (Energies.IsFull(player, energy) || !new Bill().Add(Resource.Gems, row.price).Pay(player))
            return false;
        Energies.Fill(player, energy);
        return true;
    }
}
