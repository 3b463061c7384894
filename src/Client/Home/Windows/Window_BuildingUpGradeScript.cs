/// <summary>What a building's next level brings, what it costs, and the button for it.</summary>
public class Window_BuildingUpGradeScript : DialogWindow
{
    public struct Param
    {
        public eBuildingType eBuildingType;

        /// <summary>The row of the present level, which also holds what the upgrade asks for.</summary>
        public ConfBuilding? ConfBuilding;
        public int BuildingID;
    }

    GameButton upgrade = null!;
    /// <summary>
    /// Set by initUI and read by the click on the upgrade button, so the answer is as old as the
    /// last initUI.
    /// </summary>
    bool mainCityLevelEnough;

    Param param => DataAs<Param>();

    public static void Open(HomeBuildingData building) =>
        WindowManager.ShowWindow(
            WindowType.Window_BuildingUpGrade,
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
        upgrade = BindButton("Image_Bg/GameButton_UpGrade", onHandleClickUpGrade);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.GuideTarget(GuideId.Guide_220005, upgrade);
    }

    protected override void initUI()
    {
        // Without a row for the present level nothing is filled in and mainCityLevelEnough keeps
        // its value.
        if (param.ConfBuilding is not { } now)
            return;
        // On the last level there is no next row, so the present one stands in, and title, picture
        // and sheet compare the level with itself.
        var next = ConfBuilding.Get(now.nextLevelSn) ?? now;
        var stronghold = HomeModel.Instance.StrongholdLevel;
        // Reaching the level is enough: if the row asks for 8, a stronghold of 8 passes and one of
        // 7 does not.
        mainCityLevelEnough = stronghold >= now.holdlLevel;
        Bind<Text>("Image_Bg/Rect_Top/Text_Title").SetI18N("UI_Window_BuildingUpGrade_01", next.level);
        Bind<Text>("Image_Bg/Rect_Top/Text_Name").SetI18N(now.name);
        Bind<Image>("Image_Bg/Picture").SetSprite(IconType.BuildingIcon, next.buildingIcon);
        BuildingSheet.Show(Bind<Transform>("Image_Bg/Image_Bg1"), now, next);
        // Only the display is left out for the stronghold itself; the comparison above is made for
        // it as well.
        Bind<SceneObject>("Image_Bg/Needs/Rect_NeedMainCity").SetActive(param.eBuildingType != eBuildingType.Stronghold);
        BuildingCosts.ShowNeed(Bind<Text>("Image_Bg/Needs/Rect_NeedMainCity/Text_NeedMainCityLevel"), now.holdlLevel, stronghold);
        // Time and price are read from the present row, not from next, because a row holds what it
        // takes to leave its level.
        Bind<Text>("Image_Bg/Needs/Rect_Time/Text").Content = TimeHelper.ToTimeText4(now.upgradeTime);
        BuildingCosts.Show(
            Bind<Image>("Image_Bg/GameButton_UpGrade/Price/Icon"),
            Bind<Text>("Image_Bg/GameButton_UpGrade/Price/Text"),
            now.upgradeResource,
            now.upgradeCost
        );
    }

    static void MoveToBuilding() => JumpManager.Instance.Jump(eJumpType.HomeBuilding, eBuildingType.Stronghold);

    void onHandleClickUpGrade()
    {
        // The button works with too low a stronghold, too: it then explains which level is asked
        // for, and the OK of that dialog jumps to the stronghold. Only the level is checked here,
        // not the price.
        if (mainCityLevelEnough)
            HomeModel.Instance.CSUpgradeBuilding(param.BuildingID);
        else
            Dialogs.Tell(
                "insufficient_castle_level_title_001",
                TextOf("insufficient_castle_level_desc_001", param.ConfBuilding!.holdlLevel),
                MoveToBuilding,
                okKey: "insufficient_gems_panel_btn_001"
            );
    }
}
