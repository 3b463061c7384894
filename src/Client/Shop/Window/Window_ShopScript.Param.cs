public partial class Window_ShopScript
{
    public struct Param
    {
        public OpenShopType OpenShopType;

        /// <summary>Run one after the other when the player closes the shop.</summary>
        public Action? CloseCallBack;
        public Action? CloseCallBack2;
    }
}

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
