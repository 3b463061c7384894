/// <summary>What can be built on an empty plot.</summary>
public class Window_ConstrustListScript : BoundWindow
{
    const int MostRows = 6;

    public struct Param
    {
        public eBuildingGrid eBuildingGrid;

        /// <summary>The plot's id.</summary>
        public int BuildingId;
    }

    LoopList<ConstrustListItemScript, ConfBuilding> list = null!;

    protected override void bindingData()
    {
        list = new(
            Bind<ScrollViewLoop>("Rect_UI/ScrollView_Build"),
            MostRows,
            static parent => ConstrustListItemScript.GetConstrustListItem(parent),
            (cell, row) => cell.InitUI(row, DataAs<Param>().BuildingId)
        );
        BindButton("Rect_UI/Rect_UITop/GameButton_Close", closeUI);
    }

    protected override void initUI()
    {
        var home = HomeModel.Instance;
        var rows = home.GetConfigByGridType(DataAs<Param>().eBuildingGrid)
            .Where(row => CountOf(row) < home.GetMaxLevelBuildingMaxCount((eBuildingType)row.buildingClass));
        list.Show([.. rows.OrderBy(IsLocked)]);
    }

    /// <summary>The stronghold allows no more of them for now.</summary>
    internal static bool IsLocked(ConfBuilding row) =>
        CountOf(row) >= HomeModel.Instance.GetBuildingMaxCount((eBuildingType)row.buildingClass);

    static int CountOf(ConfBuilding row) =>
        HomeModel.Instance.GetBuildingCount((eBuildingType)row.buildingClass)
        + HomeModel.Instance.GetBackupBuildingCount((eBuildingType)row.buildingClass);
}
