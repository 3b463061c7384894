/// <summary>A price is more than the storages hold, so gems can't help: leads to the storage that makes room.</summary>
public class Window_TwiceResourceLimitEnoughScript : DialogWindow
{
    public struct Param
    {
        /// <summary>Food or iron.</summary>
        public string TokenType;
    }

    protected override int? BlockerOrder => 24;

    bool IsFood => DataAs<Param>().TokenType == TokenType.Food;

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_TwiceResourceLimitEnough, param);

    /// <summary>The storage to improve; null when a new one is the better way.</summary>
    internal static HomeBuildingData? StorageToImprove(eBuildingType basic, eBuildingType advanced)
    {
        var home = HomeModel.Instance;
        if (home.GetUpgradableBuilding(basic) is { } storage)
            return storage;
        if (home.GetBuildingCount(basic) + home.GetBackupBuildingCount(basic) < home.GetBuildingMaxCount(basic))
            return null;
        return home.GetUpgradableBuilding(advanced) ?? home.GetMaxLevelBuilding(basic);
    }

    protected override void bindingData()
    {
        BindButton("GameButton_Close", closeUI);
        BindButton("GameButton_Goto", onhandleClickGoto);
    }

    protected override void initUI()
    {
        Bind<Text>("Image/Text_Info").SetI18N(IsFood ? "out_or_food_storage_desc_001" : "out_or_iron_storage_desc_001");
        Bind<Text>("GameButton_Goto/Text_Goto").SetI18N(IsFood ? "out_or_food_storage_btn_001" : "out_or_iron_storage_btn_001");
    }

    void onhandleClickGoto()
    {
        var storage = IsFood
            ? StorageToImprove(eBuildingType.FoodStorage, eBuildingType.AdvancedFoodStorage)
            : StorageToImprove(eBuildingType.IronStorage, eBuildingType.AdvancedIronStorage);
        HomeModel.Instance.JumpUpgradableBuildingOrGrid2(storage, eBuildingGrid.Storage);
    }
}
