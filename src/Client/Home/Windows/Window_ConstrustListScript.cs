/// <summary>What can be built on an empty plot.</summary>
public class Window_ConstrustListScript : UIWindow
{
    const int MostRows = 6;

    public struct Param
    {
        public eBuildingGrid eBuildingGrid;

        /// <summary>The plot's id.</summary>
        public int BuildingId;
    }

    Param param;
    ScrollViewLoop list = null!;
    List<ConfBuilding> confBuildings = [];

    protected override void OnInit()
    {
        base.OnInit();
        list = FindChildComponentByPath<ScrollViewLoop>("Rect_UI/ScrollView_Build")!;
        FindChildComponentByPath<GameButton>("Rect_UI/Rect_UITop/GameButton_Close")!.onEnableClick.Add(() => WindowManager.HideWindow(Id));
    }

    protected override void OnData()
    {
        base.OnData();
        param = Data is Param given ? given : default;
        var home = HomeModel.Instance;
        confBuildings = home.GetConfigByGridType(param.eBuildingGrid)
            .Where(row => CountOf(row) < home.GetMaxLevelBuildingMaxCount((eBuildingType)row.buildingClass))
            .OrderBy(IsLocked)
            .ToList();
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        PlayerModel.Instance.OnTokenChange += refreshTok;
        refreshTok();
        var rows = Math.Min(confBuildings.Count, MostRows);
        while (list.Content!.ChildCount < rows)
            ConstrustListItemScript.GetConstrustListItem(list.Content);
        list.MaxCount = confBuildings.Count;
        list.OnUpdateItem = UpdateConstrustListItem;
        list.InitScrollView(0, true, false);
    }

    protected override void OnClose()
    {
        base.OnClose();
        PlayerModel.Instance.OnTokenChange -= refreshTok;
    }

    /// <summary>The stronghold allows no more of them for now.</summary>
    internal static bool IsLocked(ConfBuilding row) =>
        CountOf(row) >= HomeModel.Instance.GetBuildingMaxCount((eBuildingType)row.buildingClass);

    static int CountOf(ConfBuilding row) =>
        HomeModel.Instance.GetBuildingCount((eBuildingType)row.buildingClass)
        + HomeModel.Instance.GetBackupBuildingCount((eBuildingType)row.buildingClass);

    void UpdateConstrustListItem(int index, SceneObject row)
    {
        row.SetActive(index < confBuildings.Count);
        if (index < confBuildings.Count)
            row.GetComponent<ConstrustListItemScript>()!.InitUI(confBuildings[index], param.BuildingId);
    }

    void refreshTok()
    {
        FindChildComponentByPath<ResourcesItem>("Rect_Top/Rect_Food")!.UpdateValue();
        FindChildComponentByPath<ResourcesItem>("Rect_Top/Rect_Mineral")!.UpdateValue();
    }
}
