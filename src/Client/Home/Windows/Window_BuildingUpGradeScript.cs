using System.Globalization;
using Orvex.UI;

/// <summary>What a building's next level brings, what it costs, and the button for it.</summary>
public class Window_BuildingUpGradeScript : DialogWindow
{
    static readonly Color green = Color.Parse("#ADFF31");
    static readonly Color red = Color.Parse("#F65356");

    public struct Param
    {
        public eBuildingType eBuildingType;

        /// <summary>The row of the present level.</summary>
        public ConfBuilding? ConfBuilding;
        public int BuildingID;
    }

    bool mainCityLevelEnough;

    Param param => DataAs<Param>();

    protected override void bindingData()
    {
        BindButton("Image_Bg/Rect_Top/GameButton_Close", closeUI);
        BindButton("Image_Bg/GameButton_UpGrade", onHandleClickUpGrade);
    }

    protected override void initUI()
    {
        if (param.ConfBuilding is not { } now)
            return;
        var next = ConfBuilding.Get(now.nextLevelSn) ?? now;
        Bind<Text>("Image_Bg/Rect_Top/Text_Title").Content = TextOf("UI_Window_BuildingUpGrade_01", next.level);
        HomeBuilding.SetPicture(Bind<Image>("Image_Bg/Picture/Icon"), next.buildingIcon);
        var cost = Bind<Text>("Image_Bg/GameButton_UpGrade/RectRoot/Num");
        cost.Content = now.upgradeCost.ToString(CultureInfo.InvariantCulture);
        cost.Color = PlayerModel.Instance.GetTokForInt(now.upgradeResource) < now.upgradeCost ? red : green;
        Bind<Image>("Image_Bg/GameButton_UpGrade/RectRoot/Icon/Image").Sprite = BuildingNumbers.IconOf(now.upgradeResource);
        mainCityLevelEnough = HomeModel.Instance.StrongholdLevel >= now.holdlLevel;
        Bind<SceneObject>("Image_Bg/Rect_NeedMainCity").SetActive(param.eBuildingType != eBuildingType.Stronghold);
        var need = Bind<Text>("Image_Bg/Rect_NeedMainCity/Text_NeedMainCityLevel");
        need.Content = now.holdlLevel.ToString(CultureInfo.InvariantCulture);
        need.Color = mainCityLevelEnough ? green : red;
        Bind<Text>("Image_Bg/Rect_Time/Image/Text_NeedTime").Content = TimeHelper.ToTimeText4(now.upgradeTime);
        BuildingNumbers.Show(Bind<Transform>("Image_Bg/Image_Bg1"), now, next);
    }

    void onHandleClickUpGrade()
    {
        if (mainCityLevelEnough)
        {
            HomeModel.Instance.CSUpgradeBuilding(param.BuildingID);
            return;
        }
        Dialogs.Tell(
            "insufficient_castle_level_title_001",
            TextOf("insufficient_castle_level_desc_001", param.ConfBuilding!.holdlLevel),
            static () => JumpManager.Instance.Jump(eJumpType.HomeBuilding, eBuildingType.Stronghold),
            okKey: "insufficient_gems_panel_btn_001"
        );
    }
}
