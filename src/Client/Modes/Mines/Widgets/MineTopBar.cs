/// <summary>The player's ore and gems over the hub and the list. The counters fill and explain themselves.</summary>
public class MineTopBar : Component
{
    const int ShopEntry = 50000;

    public GameButton GameButton_MineToken = null!;
    public SceneObject Image_MineTokenIcon = null!;
    public GameButton GameButton_Add = null!;

    int windowId;
    object? comeBackData;

    /// <summary>Ore from the cart flies to this bar from now on.</summary>
    /// <param name="comeBackData">What its window opens with again after a visit to the shop.</param>
    public void Open(int windowId, object comeBackData)
    {
        this.windowId = windowId;
        this.comeBackData = comeBackData;
        ResourceHarvestManager.Instance.SetResourceTarget(eHarvestTarget.MineToken, Image_MineTokenIcon);
    }

    protected override void OnCreate() => GameButton_Add.onEnableClick.Add(onHandleClickShop);

    void onHandleClickShop()
    {
        var shop = new Window_ShopScript.Param { OpenShopType = OpenShopType.Gems };
        WindowMemoryManager.ShowWindow(windowId, comeBackData, WindowType.Window_Shop, shop);
        DataCollectionManager.Instance.EnterPayDataCollection(ShopEntry, "", "");
    }
}
