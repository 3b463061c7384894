/// <summary>The home base: a map that can be dragged, with the player's buildings on their plots and whatever lives between them.</summary>
public class ScreenHome : UIScreen
{
    /// <summary>The guide sets its scenes also while the screen is closed.</summary>
    Subscriptions whileLoaded = null!;
    /// <summary>
    /// Lives from OnInit to OnDispose, over many openings, while buildingMgr is made anew at each
    /// opening.
    /// </summary>
    ScreenMoveCtl? screenMoveCtl;
    BuildingMgr? buildingMgr;
    Transform nearGroup = null!;
    MapEffect waterfall = null!;
    IHomePart[] parts = [];

    /// <summary>Null while the screen is closed.</summary>
    public BuildingMgr? GetBuildingMgr() => buildingMgr;

    protected override void OnInit()
    {
        base.OnInit();
        // Has to exist before the subscriptions at the end of this method and in FollowGuide are
        // added to it.
        whileLoaded = ViewRoot!.AddComponent<LifelongSubscriptions>().Events;
        var container = Bind<Transform>("ScreenContainer");
        screenMoveCtl = new ScreenMoveCtl(container, new(1.4f, 2.4f), new(-600, 600), new(-400, 350), 1.5f);
        screenMoveCtl.SetDepthOfField(container.Bind<Transform>("MiddleGroup"), container.Bind<Transform>("DistantGroup"));
        screenMoveCtl.SetScale(1.5f);
        screenMoveCtl.Point = new(635, -699);
        screenMoveCtl.UpdatePosition(false, false);

        // Near looks up its paths under this group, so it must be bound before the first call of
        // Near.
        nearGroup = container.Bind<Transform>("NearGroup");
        waterfall = new("effect_city_waterfall_001", Near("Near_Bg/WaterEffectContainer"));
        var stage = Near("ScenePos");
        var zombies = new HomeZombieMgr(Near("ZombieContainer"), Near("Near_Bg/HeldLand"), stage);
        var roles = new HomeRoleMgr(Near("RoleContainer"), stage);
        var gas = new HomeGasonlineMgr(Near("OtherPos/Pos2004"), nearGroup.Bind<Image>("ScenePos/BusStop/SchoolBus"));
        var service = new HomeService(Near("OtherPos/Pos2002"));
        // Opened and closed in this order. The parts that also have a local are those that
        // subscriptions for the screen's whole life call directly.
        parts =
        [
            new HomeGridLockMgr(nearGroup),
            new HomeBirdFlockLogic(Near("BirdContainer")),
            new HomeDragon(Near("DragonContainer")),
            new HomePersonMgr(stage),
            zombies,
            roles,
            new HomeVipReceive(Near("OtherPos/Pos2003")),
            new HomeAdvert(Near("OtherPos/Pos2001")),
            new HomeRailMgr(Near("Near_Bg/RailContainer")),
            service,
            gas,
        ];
        // Subscribed beyond the opening, so an answer that comes after the screen has closed still
        // updates the count in PlayerModel.
        whileLoaded.Add(ApplicationCMD.GET_UNREAD_SERVICE_MSG_COUNT, service.GetServiceUnReadMsg);
        FollowGuide(zombies, roles, gas, new HomeTimeline(Bind<TimelinePlayer>("guide_1_timeline")));
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        MainUIModel.Instance.SetCheckMapEffect();
        // Must precede SetScreenActive, which uses Balloons and Bars without a null test.
        HomeOverlay.SetScreenContainer();
        SetScreenActive(true);
        WhileOpen.Add(ApplicationCMD.SET_SCREEN_ACTIVE, SetScreenActive);
        WhileOpen.Add(ApplicationCMD.START_PLAY_REWARD_VIDEO, OnPlayRewardVideo);
        SoundManager.Instance.Soundtrack.Enter(Tune.Home);
        screenMoveCtl!.Overlay = HomeOverlay.Balloons;
        screenMoveCtl.OnOpen();
        // Elements on the map reach the camera through this global when they are pressed. It stays
        // set when the screen closes and is cleared only in OnDispose.
        GlobalConstants.ScreenMoveCtl = screenMoveCtl;
        buildingMgr = new BuildingMgr(screenMoveCtl, ViewRoot!.Transform);
        buildingMgr.InitGrid(nearGroup);
        buildingMgr.InitBuild();
        // The building manager is ready by now, so a part can find it through GetBuildingMgr while
        // it opens.
        foreach (var part in parts)
            part.OnOpen(WhileOpen);
        waterfall.Show();
        WorldMapScreen.LoadAhead((Season)JumpManager.Instance.WorldMapSeason);
        // Comes last, when the camera, the buildings and all parts have been opened.
        JumpManager.Instance.CheckHomeJump();
    }

    protected override void OnClose()
    {
        base.OnClose();
        screenMoveCtl?.OnClose();
        foreach (var part in parts)
            part.OnClose();
        WindowManager.HideWindow(WindowType.Window_BuildingOperate);
        buildingMgr?.Dispose();
        // From here GetBuildingMgr returns null, as it promises for a closed screen.
        buildingMgr = null;
        // What hovers over the buildings is destroyed only after this frame's picture.
        HomeOverlay.Balloons.IfAlive()?.SceneObject.SetActive(false);
        HomeOverlay.Bars.IfAlive()?.SceneObject.SetActive(false);
        // Gives the effect back to its pool; the next opening takes one out again with Show.
        waterfall.RemoveTemplate();
        UIFaceManager.Hide();
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        // The null tests allow for a screen that is disposed before OnInit has set these fields.
        whileLoaded?.Dispose();
        screenMoveCtl?.Dispose();
        screenMoveCtl = null;
        // Elements read this with a null test, so after this a press no longer reaches the
        // disposed camera.
        GlobalConstants.ScreenMoveCtl = null;
    }

    /// <summary>The server has given leave for a video.</summary>
    static void OnPlayRewardVideo()
    {
        var type = AdNetManager.Instance.CurrentAdType;
        // Only the four listed types are passed on as they are; every other current type is played
        // as AdTower.
        AdManager.Play(type is AdType.Tarot or AdType.WatchTower or AdType.OutOfEnergy or AdType.BattlePass ? type : AdType.AdTower);
    }

    Transform Near(string path) => nearGroup.Bind<Transform>(path);

    void FollowGuide(HomeZombieMgr zombies, HomeRoleMgr roles, HomeGasonlineMgr gas, HomeTimeline timeline)
    {
        // The message carries an int array, and each number goes to the role manager in a call of
        // its own: [1, 2] makes CreateRole(1) and CreateRole(2). A value of another type throws at
        // the cast.
        whileLoaded.Add(ApplicationCMD.CREATE_HOME_ROLE, groups => Array.ForEach((int[])groups!, roles.CreateRole));
        whileLoaded.Add(ApplicationCMD.DESTORY_HOME_ROLE, groups => Array.ForEach((int[])groups!, roles.DestoryHomeRole));
        whileLoaded.Add(ApplicationCMD.SET_HOME_ROLE_STATUS, SetHomeRoleStatus);
        // Only a true shows the gas; null or a value of another type hides it.
        whileLoaded.Add(ApplicationCMD.SHOW_HOME_GAS, isShown => gas.SetGasVisible(isShown is true));
        whileLoaded.Add(ApplicationCMD.GET_GASONLINE_ANIMATION, gas.HarvestRes);
        whileLoaded.Add(ApplicationCMD.HIDE_HOME_SCHOOL_GAS, gas.RepairBus);
        whileLoaded.Add(ApplicationCMD.START_PLAY_TIMELINE, timeline.StartPlayTimeLine);
        whileLoaded.Add(ApplicationCMD.PLAY_TIMELINE_FIRST_EVENT, timeline.PlayTimeLineFirstDialog);
        whileLoaded.Add(ApplicationCMD.PLAY_TIMELINE_FIRST_AFTER_EVENT, timeline.PlayTimeLineFirstAfterDialog);
        whileLoaded.Add(ApplicationCMD.PLAY_TIMELINE_END_EVENT, timeline.PlayTimeLineEndDialog);
        whileLoaded.Add(ApplicationCMD.CLOSE_PLAY_TIMELINE, timeline.CloseTimeLine);
        whileLoaded.Add(ApplicationCMD.SHOW_HOME_ZOMBIE_CONTAINER, () => zombies.SetVisible(true));
        whileLoaded.Add(ApplicationCMD.HIDE_HOME_ZOMBIE_CONTAINER, () => zombies.SetVisible(false));

        void SetHomeRoleStatus(object? value)
        {
            // At least four numbers are needed, but only the first three are used: [2, 1, 5, 0]
            // calls SetRoleStatus(2, 1, 5), while [2, 1, 5] throws.
            if (value is not int[] order || order is not [var group, var status, var point, _, ..])
                throw new ArgumentException("A group's status is four numbers.");
            roles.SetRoleStatus(group, status, point);
        }
    }

    /// <summary>A window that fills the screen hides the map under it.</summary>
    void SetScreenActive(object? value)
    {
        // Only a false hides the map. Null and all other values show it, the opposite of how the
        // gas message is read.
        var isActive = value is not false;
        Bind<SceneObject>("ScreenContainer").SetActive(isActive);
        // The overlay isn't a child of the screen's container, so it has to be switched separately
        // or bars and balloons would hover over the window.
        HomeOverlay.Balloons!.SceneObject.SetActive(isActive);
        HomeOverlay.Bars!.SceneObject.SetActive(isActive);
        if (isActive)
            UIFaceManager.Show();
        else
        {
            UIFaceManager.Hide();
            buildingMgr?.HideScreen();
        }
    }
}
