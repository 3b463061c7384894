/// <summary>What can be built on an empty plot; what needs a higher stronghold stands last.</summary>
public class Window_ConstrustListScript : BuildingListWindow<ConstrustListItemScript, ConfBuilding>
{
    public struct Param
    {
        public eBuildingGrid eBuildingGrid;

        /// <summary>The plot's id.</summary>
        public int BuildingId;
    }

    Param param => DataAs<Param>();

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_ConstrustList, param);

    protected override ConstrustListItemScript NewRow(Transform list) => ConstrustListItemScript.GetConstrustListItem(list);

    /// <summary>
    /// Works the list out anew on each call, from the plot's kind and the present stronghold level.
    /// </summary>
    protected override IReadOnlyList<ConfBuilding> Entries()
    {
        var home = HomeModel.Instance;
        // Rows without a level for the next building are dropped. The sort key is a bool, and
        // false comes before true, so what can be built now leads. The sort is stable and keeps
        // the configured order within both groups: with a stronghold of 5, rows asking for 3, 7
        // and 5 come out as 3, 5, 7.
        return
        [
            .. from row in home.GetConfigByGridType(param.eBuildingGrid)
            let level = home.StrongholdLevelForNext((eBuildingType)row.buildingClass)
            where level != null
            orderby level > home.StrongholdLevel
            select row,
        ];
    }

    protected override void UpdateConstrustListItem(ConstrustListItemScript row, ConfBuilding entry) => row.InitUI(entry, param.BuildingId);

    protected override void initUI()
    {
        base.initUI();
        Bind<Text>("Rect_UI/Rect_UITop/Sign/Text")
            .SetI18N(
                param.eBuildingGrid switch
                {
                    eBuildingGrid.Resource => "build_list_fields",
                    eBuildingGrid.Storage => "build_list_stores",
                    eBuildingGrid.Watchtower => "building_name_009",
                    eBuildingGrid.Other => "build_list_workshops",
                    _ => "build_list_title",
                }
            );
        Bind<SceneObject>("Rect_UI/Text_Nothing").SetActive(Entries().Count == 0);
    }

    protected override void OnClose()
    {
        base.OnClose();
        // The targets sit in a static collection and so outlive this window; they are taken from
        // the guide here so that it doesn't go on pointing at rows of a closed list.
        foreach (var target in ConstrustListItemScript.GuideTargets.Values)
            GuideManager.Instance.Remove(target);
        Dispose();
    }
}
