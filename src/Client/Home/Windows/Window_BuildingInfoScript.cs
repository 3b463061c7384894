/// <summary>Describes a building; from here it can be moved to another plot.</summary>
public class Window_BuildingInfoScript : DialogWindow
{
    public struct Param
    {
        public eBuildingType eBuildingType;

        /// <summary>The row of the present level.</summary>
        public ConfBuilding? ConfBuilding;
        public int BuildingID;
    }

    Param param => DataAs<Param>();

    /// <summary>
    /// Looked up by its id at each use rather than kept, so the button acts on the building as the
    /// model knows it then. It is null when the model finds none.
    /// </summary>
    HomeBuildingData? homeBuildingData => HomeModel.Instance.GetBuildingByBId(param.BuildingID);

    public static void Open(HomeBuildingData building) =>
        WindowManager.ShowWindow(
            WindowType.Window_BuildingInfo,
            new Param
            {
                eBuildingType = building.buildingType,
                ConfBuilding = building.config,
                BuildingID = building.buildingId,
            }
        );

    protected override void bindingData()
    {
        BindButton("Image_Bg/Rect_Top/GameButton_Close", closeUI);
        BindButton("Image_Bg/GameButton_OK", onHandleClickOK);
    }

    protected override void initUI()
    {
        // All three are needed: the level's row, the building and its class. If one is missing,
        // nothing below is filled in.
        if (param.ConfBuilding is not { } row || homeBuildingData is not { confBuildingClass: { } kind } building)
            return;
        Bind<Text>("Image_Bg/Rect_Top/Text_Title").SetI18N(kind.name);
        Bind<Text>("Image_Bg/Rect_Top/Text_BuildLevel").SetI18N("building_more_panel_title_001", building.level);
        Bind<Text>("Image_Bg/Rect_Details/Text_Details").SetI18N(kind.buildingDetails);
        Bind<Image>("Image_Bg/Picture").SetSprite(IconType.BuildingIcon, row.buildingIcon);
        // With null for the next level the sheet shows present values only, and keeps a row free
        // for the stronghold's limit.
        BuildingSheet.Show(Bind<Transform>("Image_Bg/Image_Bg1"), row, null);
        // One button has two uses. Its label follows IsRelocate, the same condition that
        // onHandleClickOK checks.
        Bind<Text>("Image_Bg/GameButton_OK/Text")
            .SetI18N(building.IsRelocate ? "building_remove_btn_001" : "UI_Window_HeroLevelUpResult_04");
        var limit = Bind<Text>("Image_Bg/Image_Bg1/Rect_Other/Text_CastleLimitLv");
        // Set both ways, so that the limit is hidden for other buildings. It lies in the well that
        // BuildingSheet has just sized for it.
        limit.SceneObject.SetActive(param.eBuildingType == eBuildingType.Stronghold);
        limit.SetI18N("building_castle_max_level_txt", ApplicationModel.Instance.StrongholdLevelLimit);
    }

    void onHandleClickOK()
    {
        closeUI();
        // The building is looked up after closeUI, so the window's data must still be readable
        // then. If it can't be relocated, the click merely closes the window.
        if (homeBuildingData is { IsRelocate: true } building)
            NotificationManager.Instance.Notify(ApplicationCMD.START_RELOCATE, building);
    }
}
