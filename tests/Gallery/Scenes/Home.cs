using msg;
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>
/// The home base with a few buildings: one is going up, one has much to give. A click on one shows what can be done with it.
/// "Home build" and "Home upgrade" show the windows for that, "Home flight" whole reward icons that fly across it.
/// </summary>
sealed class Home : GalleryScene
{
    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        if (GlobalConstants.UICamera == null)
            new SceneObject(GlobalConstants.UICameraName).AddComponent<Camera>();
        ScreenManager.Navigator = null;
        PlayerInfoModel.Instance.LoadServerTime(1_700_000_000_000);
        var home = HomeModel.Instance;
        home.SetBuilding(
            new DCommonBuilding
            {
                id = 1001,
                buildingId = 1,
                confId = 11003,
            }
        );
        home.SetBuilding(
            new DCommonBuilding
            {
                id = 1002,
                buildingId = 2,
                confId = 19001,
            }
        );
        home.SetBuilding(
                new DCommonBuilding
                {
                    id = 1005,
                    buildingId = 3,
                    confId = 16002,
                }
            )
            .SetResource(900);
        home.SetBuilding(
            new DCommonBuilding
            {
                id = 1003,
                buildingId = 5,
                confId = 13001,
            }
        );
        home.SetBuilding(
                new DCommonBuilding
                {
                    id = 1006,
                    buildingId = 6,
                    confId = 17001,
                }
            )
            .SetResource(300);
        home.SetBuilding(
            new DCommonBuilding
            {
                id = 1007,
                buildingId = 7,
                confId = 12000,
                status = (int)eBuildingState.Construct,
            }
        );
        ScreenManager.RegistScreen<ScreenHome>(ScreenType.HOME_SCREEN, "Home/Screen_Home", "Home/Screen_Home", AlignType.Center, false, "");
        WindowManager.RegistWindow<Window_BuildingOperate>(
            WindowType.Window_BuildingOperate,
            "Window_Building/Window_BuildingOperate",
            "Window_Building/Window_BuildingOperate",
            false,
            false,
            AlignType.Center,
            true,
            2,
            false,
            ""
        );
        ScreenManager.ShowScreen(ScreenType.HOME_SCREEN);
        PlayerModel.Instance.Level = 5;
        PlayerModel.Instance.Food = 300;
        PlayerModel.Instance.Mineral = 70;
        switch (Arguments)
        {
            case ["flight", ..]:
                EngineUtil.SetFrameOut(2, Fly);
                break;
            case ["build", ..]:
                Show<Window_ConstrustListScript>(
                    WindowType.Window_ConstrustList,
                    "Window_ConstrustList",
                    new Window_ConstrustListScript.Param { eBuildingGrid = eBuildingGrid.Storage, BuildingId = 1008 }
                );
                break;
            case ["upgrade", ..]:
                var farm = home.GetBuildingByBId(3)!;
                Show<Window_BuildingUpGradeScript>(
                    WindowType.Window_BuildingUpGrade,
                    "Window_BuildingUpGrade",
                    new Window_BuildingUpGradeScript.Param
                    {
                        eBuildingType = farm.buildingType,
                        ConfBuilding = farm.config,
                        BuildingID = farm.buildingId,
                    }
                );
                break;
        }
    }

    static void Fly() => CommonFlyManager.Instance.Play(new(-1.5f, -3, 0), new(1.5f, 3, 0), BonusType.Item, 8001, 2, showCount: 5, Fly);

    static void Show<T>(int id, string template, object data)
        where T : UIWindow
    {
        var path = "Window_Building/" + template;
        WindowManager.RegistWindow<T>(id, path, path, false, false, AlignType.Center, true, 2, false, "");
        WindowManager.ShowWindow(id, data);
    }
}
