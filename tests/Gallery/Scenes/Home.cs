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
        PlayerInfoModel.Instance.LoadServerTime(1_700_000_000_000);
        Stand(1001, 1, 11003);
        Stand(1002, 2, 19001);
        Stand(1005, 3, 16002).SetResource(900);
        Stand(1003, 5, 13001);
        Stand(1006, 6, 17001).SetResource(300);
        Stand(1007, 7, 12000, eBuildingState.Construct);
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
                WindowManager.ShowWindow(
                    WindowType.Window_ConstrustList,
                    new Window_ConstrustListScript.Param { eBuildingGrid = eBuildingGrid.Storage, BuildingId = 1008 }
                );
                break;
            case ["upgrade", ..]:
                Window_BuildingUpGradeScript.Open(HomeModel.Instance.GetBuildingByBId(3)!);
                break;
        }
    }

    static void Fly() => CommonFlyManager.Instance.Play(new(-1.5f, -3, 0), new(1.5f, 3, 0), BonusType.Item, 8001, 2, showCount: 5, Fly);

    static HomeBuildingData Stand(int plot, int id, int row, eBuildingState state = eBuildingState.Idle) =>
        HomeModel.Instance.SetBuilding(
            new DCommonBuilding
            {
                id = plot,
                buildingId = id,
                confId = row,
                status = (int)state,
            }
        );
}
