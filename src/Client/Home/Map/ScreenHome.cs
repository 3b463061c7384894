/// <summary>The home base: a map that can be dragged, with the player's buildings on their plots.</summary>
public class ScreenHome : UIScreen
{
    const int Music = 2001;
    const int OverlayOrder = 7;
    const int FlightOrder = 30;

    ScreenMoveCtl? screenMoveCtl;
    BuildingMgr? buildingMgr;
    HomeAdvert? homeAdvert;
    HomeVipReceive? homeVipReceive;

    /// <summary>Null while the screen is closed.</summary>
    public BuildingMgr? GetBuildingMgr() => buildingMgr;

    protected override void OnInit()
    {
        base.OnInit();
        var container = Bind<Transform>("ScreenContainer");
        screenMoveCtl = new ScreenMoveCtl(container, new(1.4f, 2.4f), new(-600, 600), new(-400, 350), 1.5f);
        screenMoveCtl.SetDepthOfField(container.Find("MiddleGroup"), container.Find("DistantGroup"));
        screenMoveCtl.SetScale(1.5f);
        screenMoveCtl.Point = new(635, -699);
        screenMoveCtl.UpdatePosition(false, false);
        if (container.Find("NearGroup/OtherPos/Pos2001") is { } cinema)
            homeAdvert = new HomeAdvert(cinema);
        if (container.Find("NearGroup/OtherPos/Pos2003") is { } airfield)
            homeVipReceive = new HomeVipReceive(airfield);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        SetScreenActive(true);
        WhileOpen.Add(ApplicationCMD.SET_SCREEN_ACTIVE, SetScreenActive);
        WhileOpen.Add(ApplicationCMD.START_PLAY_REWARD_VIDEO, OnPlayRewardVideo);
        SoundManager.Instance.PlayMusic(Music);
        SetScreenContainer();
        buildingMgr = new BuildingMgr(screenMoveCtl!, ViewRoot!.Transform);
        buildingMgr.InitGrid(Bind<Transform>("ScreenContainer/NearGroup"));
        buildingMgr.InitBuild();
        homeAdvert?.OnOpen();
        homeVipReceive?.OnOpen();
        screenMoveCtl!.OnOpen();
        GlobalConstants.ScreenMoveCtl = screenMoveCtl;
        JumpManager.Instance.CheckHomeJump();
    }

    protected override void OnClose()
    {
        base.OnClose();
        homeAdvert?.OnClose();
        homeVipReceive?.OnClose();
        screenMoveCtl?.OnClose();
        buildingMgr?.Dispose();
        buildingMgr = null;
        UIFaceManager.Hide();
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        screenMoveCtl?.Dispose();
        screenMoveCtl = null;
        GlobalConstants.ScreenMoveCtl = null;
    }

    /// <summary>The server has given leave for a video.</summary>
    static void OnPlayRewardVideo()
    {
        var type = AdNetManager.Instance.CurrentAdType;
        AdManager.Play(type is AdType.Tarot or AdType.WatchTower or AdType.OutOfEnergy or AdType.BattlePass ? type : AdType.AdTower);
    }

    /// <summary>A window that fills the screen hides the map under it.</summary>
    void SetScreenActive(object? value)
    {
        var isActive = value is not false;
        Bind<SceneObject>("ScreenContainer").SetActive(isActive);
        BuildingBalloon.Container?.SceneObject.SetActive(isActive);
        if (isActive)
            UIFaceManager.Show();
        else
            UIFaceManager.Hide();
    }

    /// <summary>Makes the places of everything that hovers over the map, once.</summary>
    static void SetScreenContainer()
    {
        var layer = LayerManager.GetLayerContainer(LayerType.ScreenLayer)!;
        if (layer.Find("ScreenContainer") != null)
            return;
        var overlay = Container("ScreenContainer", layer, OverlayOrder);
        overlay.SceneObject.AddComponent<CanvasRaycaster>();
        Container("BuildingTimeContainer", overlay, null);
        Container("BuildingBalloonContainer", overlay, null);
        Container("ResourceHarveContainer", overlay, FlightOrder);

        static Transform Container(string name, Transform parent, int? order)
        {
            var container = new SceneObject(name, parent);
            if (order != null)
            {
                var canvas = container.AddComponent<Canvas>();
                canvas.OverrideSorting = true;
                canvas.SortingOrder = order.Value;
            }
            return container.Transform;
        }
    }
}
