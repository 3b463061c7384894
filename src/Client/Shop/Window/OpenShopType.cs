/// <summary>The pages of the shop.</summary>
public enum OpenShopType
{
    Featured = 0,
    Gems = 1,
    Resources = 2,
    BattleItems = 3,
    Gems1 = 4,
    FirstPay = 5,
}
