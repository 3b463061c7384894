/// <summary>A building, and what it can be turned into.</summary>
public class Window_BuildingConvertScript : BuildingListWindow<BuildingConvertItemScript, ConvertBuilding>
{
    public struct Param
    {
        public HomeBuildingData BuildingData;
    }

    /// <summary>
    /// Read from the window's data at each use, so it belongs to the opening at hand and is not
    /// kept in a field.
    /// </summary>
    HomeBuildingData buildingData => DataAs<Param>().BuildingData;

    /// <summary>
    /// A building without a class row counts as rank 0, which gets neither the frame nor the first
    /// description below.
    /// </summary>
    int Rank => buildingData.confBuildingClass?.buildingRank ?? 0;

    public static void Open(HomeBuildingData building) =>
        WindowManager.ShowWindow(WindowType.Window_BuildingConvert, new Param { BuildingData = building });

    protected override IReadOnlyList<ConvertBuilding> Entries() => HomeModel.Instance.GetConvertBuildings(buildingData.buildingType, Rank);

    protected override BuildingConvertItemScript NewRow(Transform list) => BuildingConvertItemScript.GetBuildingConvertItem(list);

    /// <summary>
    /// The list passes only the entry, so the building to be converted is added here; the row needs
    /// both for its lock and its warning.
    /// </summary>
    protected override void UpdateConstrustListItem(BuildingConvertItemScript row, ConvertBuilding entry) =>
        row.InitUI(buildingData, entry);

    protected override void initUI()
    {
        // The base fills and fits the list. The rest describes the present building above it.
        base.initUI();
        var item = Bind<Transform>("Rect_UI/Rect_Build/Item");
        item.Bind<Image>("Image_Icon").SetSprite(IconType.BuildingIcon, buildingData.icon);
        item.Bind<SceneObject>("Image_Bg2").SetActive(Rank == 2);
        item.Bind<Text>("Text_Level").SetI18N("building_more_panel_title_001", buildingData.level);
        item.Bind<Text>("Text_Name").Content = buildingData.name;
        // Rank 1 has its own text; all other ranks, 0 included, share the second.
        item.Bind<Text>("Text_Desc").SetI18N(Rank == 1 ? "building_convert_desc_001" : "building_convert_desc_002");
    }
}
