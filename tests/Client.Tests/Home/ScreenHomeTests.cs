/*
 * Plays the home screen as a player meets it, from server data through the balloons to the landed
 * goods. The constructor sets the clock, the listeners, the camera and two buildings before it
 * opens the screen, because every test starts from that open screen. Messages sent to the server
 * end up in collected and the amounts that icons bring home in landed. Time passes only when a
 * test calls Run, so each wait leaves room for the step before it.
 */
using msg;
using Orvex.Engine;
using Orvex.Net;
using Orvex.UI;

/// <summary>The home screen with the game's own content, and a farm that has something to give.</summary>
public sealed class ScreenHomeTests : ShippedContentTest
{
    const int Farm = 7;
    readonly List<int> collected = [];
    /// <summary>
    /// Holds the amount from each landing notice, as Note unpacks it. Tests compare the sum, so the
    /// number of icons that share an amount doesn't matter.
    /// </summary>
    readonly List<int> landed = [];

    public ScreenHomeTests()
    {
        PlayerInfoModel.Instance.LoadServerTime(1_700_000_000_000);
        // An empty store leaves the most room, so the harvest can be expected to bring the smaller
        // of 1000 and Max_Food.
        PlayerModel.Instance.Food = 0;
        MsgHandler.RegSend(MsgDef.CSCollectBuilding, message => collected.Add(((CSCollectBuilding)message).buildingId));
        NotificationManager.Instance.Add(ApplicationCMD.HarvestResAnimCallback, Note);
        // The raycaster and the UI camera are what a pointer press needs to find a balloon on the
        // screen.
        LayerManager.GetLayerContainer(LayerType.ScreenLayer)!.Root.SceneObject.AddComponent<CanvasRaycaster>();
        new SceneObject(GlobalConstants.UICameraName).AddComponent<Camera>();

        ScreenManager.RegistScreen<ScreenHome>(ScreenType.HOME_SCREEN, "Home/Screen_Home", "Home/Screen_Home", AlignType.Center, false, "");
        HomeModel.Instance.SetBuilding(
            new DCommonBuilding
            {
                id = 1001,
                buildingId = 1,
                confId = 11001,
            }
        );
        // The 1000 waiting in the farm give it the one balloon that tests expect at the start.
        // Plot 1003 stays empty on purpose.
        HomeModel
            .Instance.SetBuilding(
                new DCommonBuilding
                {
                    id = 1002,
                    buildingId = Farm,
                    confId = 16001,
                }
            )
            .SetResource(1000);
        ScreenManager.ShowScreen(ScreenType.HOME_SCREEN);
        Run(0.5f);
    }

    public override void Dispose()
    {
        ScreenManager.HideAllScreen(true, true);
        base.Dispose();
    }

    static BuildingMgr Buildings => ((ScreenHome)ScreenManager.GetScreen(ScreenType.HOME_SCREEN)!).GetBuildingMgr()!;

    /// <summary>
    /// Balloons that are switched off stay among the children, so they are left out here. The order
    /// is that of the children: the farm's comes first.
    /// </summary>
    static List<Transform> Balloons => [.. HomeOverlay.Balloons!.Children.Where(static balloon => balloon.SceneObject.ActiveSelf)];

    [Fact]
    public void Icons_that_fly_between_two_places_report_no_amount_whatever_they_carried_before()
    {
        var flights = ResourceHarvestManager.Instance;
        // This flight carries an amount of 10 and is cleared before it lands. If its amount stuck
        // to icons that are used again, the next flight would report it in landed.
        flights.Play(eHarvestTarget.MainFood, 10, Balloons[0], default, 3, null);
        flights.Clear();
        var landings = "";

        // The first callback runs for each of the 3 icons and the second once after the last,
        // which gives "ooo!".
        flights.Play(new(1, 1, 0), new(2, 3, 0), IconType.Token, "icon_resource_gem", 3, () => landings += "o", () => landings += "!");
        Run(2);

        Assert.Equal("ooo!", landings);
        Assert.Empty(landed);
    }

    [Fact]
    public void Buildings_stand_on_their_plots_and_leave_the_others_waste()
    {
        Assert.NotNull(Buildings.GetGrid(1040));
        Assert.False(Buildings.GetGrid(1002)!.wasteland.SceneObject.ActiveSelf);
        Assert.True(Buildings.GetGrid(1003)!.wasteland.SceneObject.ActiveSelf);
        Assert.NotNull(Buildings.GetGrid(1002)!.Transform.Find($"{Farm}"));

        // The building arrives while the screen is already open, on a plot that was waste until
        // now.
        HomeModel.Instance.serverPushState = eServerPushState.End;
        HomeModel.Instance.SetBuilding(
            new DCommonBuilding
            {
                id = 1003,
                buildingId = 8,
                confId = 16000,
                status = 1,
            }
        );
        Run(0.1f);
        Assert.True(Buildings.GetGrid(1003)!.Transform.Find("8/Icon/BusyIcon")!.SceneObject.ActiveSelf);
    }

    [Fact]
    public void A_click_on_the_balloon_collects_and_the_goods_fly_to_their_counter()
    {
        var balloon = Assert.Single(Balloons);
        var place = GlobalConstants.UICamera!.WorldToScreen(balloon.Position);
        PointerInput.Press(place);
        // Press and release need a step between them to be seen as two events.
        Run(0.05f);
        PointerInput.Release(place);
        Run(0.1f);
        Assert.Equal([Farm], collected);

        Run(3);
        Assert.Equal(Math.Min(1000, PlayerModel.Instance.Max_Food), landed.Sum());
        Assert.Empty(Balloons);
    }

    [Fact]
    public void A_VIP_card_bought_in_the_shop_brings_a_balloon_with_the_daily_gems()
    {
        var asked = 0;
        var now = PlayerInfoModel.Instance.CurrentTimestampMiSecond;
        MsgHandler.RegSend(MsgDef.CSObtainVipDailyReward, _ => asked++);
        NotificationManager.Instance.Notify(ApplicationCMD.SET_SCREEN_ACTIVE, false);
        Run();
        // The L matters: 30 days are 2,592,000,000 milliseconds, more than an int holds.
        PlayerModel.Instance.SetVipExpireTime(now + 30 * 86_400_000L);
        Run(0.5f);
        NotificationManager.Instance.Notify(ApplicationCMD.SET_SCREEN_ACTIVE, true);
        Run(0.5f);
        // Index 0 is the farm's balloon, so the gems are at 1.
        Balloons[1].GetComponent<BuildingBalloon>()!.OnClick!(null!);
        Assert.Equal(1, asked);

        // The reward time moves past now before the answer is handled, so the gem balloon goes and
        // only the farm's remains.
        PlayerModel.Instance.SetLastVipRewardTime(now + 1000);
        ShopModel.Instance.SCObtainVipDailyReward(
            new()
            {
                result = true,
                dropInfo = new() { diamond = 30 },
            }
        );
        Run(3);
        Assert.Equal((30, 1), (landed.Sum(), Balloons.Count));
    }

    [Fact]
    public void A_store_keeps_what_it_kept_before_it_was_rebuilt() =>
        Assert.All(ConfConvertBuilding.array, static row =>
            Assert.Equal(HomeRules.KeptIn((eBuildingType)row.buildingClass), HomeRules.KeptIn((eBuildingType)row.convertList))
        );

    [Fact]
    public void A_building_offers_what_can_be_done_with_it()
    {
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
        var farm = HomeModel.Instance.GetBuildingByBId(Farm)!;
        Assert.Equal(["Btn_Collect", "Btn_Upgrade", "Btn_Info"], Ring(farm));
        farm.SetResource(0);
        Assert.Equal(["Btn_Upgrade", "Btn_Info"], Ring(farm));
        farm.State = eBuildingState.Upgrade;
        Assert.Equal(["Btn_BuildingSpeedUp", "Btn_Info"], Ring(farm));
    }

    /// <summary>The buttons around the building, from left to right.</summary>
    static List<string> Ring(HomeBuildingData building)
    {
        // Hiding the window first makes LookBuild open it anew for the building's present state.
        // The three seconds let the buttons reach their places, since the order is read from their
        // X positions.
        WindowManager.HideWindow(WindowType.Window_BuildingOperate);
        Buildings.LookBuild(building);
        Run(3);
        var ring = (UIWindow)WindowManager.GetWindow(WindowType.Window_BuildingOperate)!;
        return ring.FindChildComponentByPath<Transform>("Container")!
            .Children.Where(static child => child.Name.StartsWith("Btn_", StringComparison.Ordinal) && child.SceneObject.ActiveSelf)
            .OrderBy(static child => child.LocalPosition.X)
            .Select(static child => child.Name)
            .ToList();
    }

    /// <summary>
    /// The notice carries an object array with the amount as an int in second place; another shape
    /// throws here.
    /// </summary>
    void Note(object? value) => landed.Add((int)((object[])value!)[1]);
}
