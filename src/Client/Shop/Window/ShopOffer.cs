/// <summary>What a row of the shop's table costs this player now, and what it makes of their stock.</summary>
/// <param name="Add">How much they have afterwards.</param>
/// <param name="IsFull">They can't take any more of it.</param>
public readonly record struct ShopOffer(IconType IconType, int Price, int Now = 0, int Add = 0, bool IsFull = false)
{
    public static ShopOffer Of(ConfShop row)
    {
        var player = PlayerModel.Instance;
        return row.typeId switch
        {
            ShopGoodsType.Food => Store(row, player.Food, player.Max_Food, player.TableFood),
            ShopGoodsType.Iron => Store(row, player.Mineral, player.Max_Mineral, player.TableIron),
            ShopGoodsType.PveEnergy => new(
                IconType.Item,
                row.price,
                player.PveEnergy,
                player.Max_PveEnergy + (ApplicationModel.Instance.CloseMaxPveEnergy ? player.PveEnergy : 0),
                player.PveEnergy >= player.Max_PveEnergy
            ),
            ShopGoodsType.RaidEnergy => new(
                IconType.Item,
                row.price,
                player.RaidEnergy,
                player.Max_RaidEnergy,
                player.RaidEnergy >= player.Max_RaidEnergy
            ),
            ShopGoodsType.HeroBag => Step(
                HeroRules.NextBeds(player.BuyHeroBagAmount)?.costGem,
                ConfHeroBag.array[^1].costGem,
                player.MaxHeroBagNum,
                HeroRules.NewBeds(player.BuyHeroBagAmount)
            ),
            ShopGoodsType.Team => Step(
                ConfAddTeam.Get(EditTeamNewModel.Instance.BuyTeamCount + 1)?.addPrice,
                ConfAddTeam.array[^1].addPrice,
                EditTeamNewModel.NormalTeamList.Count,
                1
            ),
            _ => new(IconType.Shop, row.price),
        };
    }

    static ShopOffer Store(ConfShop row, long amount, long limit, List<PlayerModel.DiamondPair> prices)
    {
        var sold = HomeRules.Refill(row, limit - amount);
        return new(IconType.Token, PlayerModel.Instance.GetLackTokForGem(sold, prices), (int)amount, (int)(amount + sold), sold == 0);
    }

    /// <summary>Goods that get dearer with each purchase, until their list of prices ends.</summary>
    static ShopOffer Step(int? price, int lastPrice, int now, int gain) =>
        new(IconType.Shop, price ?? lastPrice, now, now + gain, price == null);
}
