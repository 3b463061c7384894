using Orvex.UI;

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

    Param param;
    HomeBuildingData? homeBuildingData;

    protected override void bindingData()
    {
        BindButton("Image_Bg/Rect_Top/GameButton_Close", closeUI);
        BindButton("Image_Bg/GameButton_OK", onHandleClickOK);
    }

    protected override void TakeData(object? data)
    {
        param = data is Param given ? given : default;
        homeBuildingData = HomeModel.Instance.GetBuildingByBId(param.BuildingID);
    }

    protected override void initUI()
    {
        if (param.ConfBuilding is not { } row || homeBuildingData == null)
            return;
        var kind = ConfBuildingClass.Get((int)param.eBuildingType);
        Bind<Text>("Image_Bg/Rect_Top/Text_Title").Content = TextOf(kind?.name);
        Bind<Text>("Image_Bg/Text_BuildLevel").Content = TextOf("building_more_panel_title_001", homeBuildingData.level);
        Bind<Text>("Image_Bg/Rect_Details/Text_Details").Content = TextOf(kind?.buildingDetails);
        HomeBuilding.SetPicture(Bind<Image>("Image_Bg/Picture/Icon"), row.buildingIcon);
        BuildingNumbers.Show(Bind<Transform>("Image_Bg/Image_Bg1"), row, null);
        Bind<Text>("Image_Bg/GameButton_OK/Text").Content = TextOf(
            homeBuildingData.IsRelocate ? "building_remove_btn_001" : "UI_Window_HeroLevelUpResult_04"
        );
    }

    void onHandleClickOK()
    {
        closeUI();
        if (homeBuildingData is { IsRelocate: true })
            NotificationManager.Instance.Notify(ApplicationCMD.START_RELOCATE, homeBuildingData);
    }
}
