/// <summary>What a row of the shop's table sells. Any other number sells the item that the row names.</summary>
public static class ShopGoodsType
{
    public const int Food = 1;
    public const int Iron = 2;
    public const int PveEnergy = 3;
    public const int RaidEnergy = 4;
    public const int HeroBag = 5;
    public const int Team = 6;
    public const int BattleItem = 8;

    /// <summary>Items have no name of the shop's own, and are sold by the piece.</summary>
    public static bool IsItem(ConfShop row) => row.typeId == BattleItem || row.shopName == "";
}
