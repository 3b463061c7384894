/*
 * Plays the life of the buildings at home: they are built, upgraded, moved, converted and emptied
 * of what they yield. A journey starts a player with chosen stores and levels, lets hours pass by
 * LetPass, and compares what the screen and the client's models show with what Booked reads from
 * the servers' player. Where a journey calls Restart before a check, the values can't be leftovers
 * in the client's memory. ArrowOn and Row turn a building type into something that can be looked
 * for or tapped.
 */
extern alias servers;
using static eBuildingType;

namespace Kettlehelm.Journeys;

public sealed class BuildingJourneys : Journey
{
    /// <summary>The arrow over the plot doesn't wait for a lost line or a machine that sleeps.</summary>
    [Journey(EndedBy = Interruption.Line | Interruption.Sleep)]
    public void Bought_gems_a_new_mine_and_its_iron_are_there_after_a_restart()
    {
        // Both begin at zero, so the 100 gems at the end are those of the purchase and the iron is
        // what the mine gave.
        Start(Gm.Gems(0), Gm.Iron(0));
        BuyGems("$0.99");
        Tap("Chapter");
        Tap(Named("GameButton_Go").Near("chapter_task_1_mine"));
        Picture("the plot that is meant");
        // Both choices are tapped twice on purpose; the check of IsHome below shows that the spare
        // taps haven't led the player elsewhere.
        DoubleTap(Target.Of<HomeGrid>(static plot => plot.arrow.ActiveInScene), pause: 0.3f);
        DoubleTap("Scrap Mine");
        Assert.True(IsHome);
        LetPass(hours: 1);
        TapOnMap(BalloonOf(Mine));
        WaitUntil(() => Iron > 0, "the iron has come");
        // Kept from the servers' books after the collection, to be compared with what the client
        // shows once it has started again.
        var iron = Booked(player => player.Human.iron);

        Restart();
        See(Building(Mine));
        Assert.Equal((100, iron), (Gems, Iron));
    }

    [Journey(EndedBy = Interruption.Sleep)]
    public void A_busy_builder_offers_a_second_one_and_two_busy_ones_offer_a_skip()
    {
        Start(Gm.Gems(500), GmBuilding(Stronghold, 3), Gm.Food(2000), Gm.Iron(2000));
        TapPlotFor(Forge);
        Tap(Row(Forge));
        Picture("scaffold");
        // The forge is still in its scaffold and holds the one builder, so this tap brings up the
        // offer and starts no work yet. The same upgrade is asked for again once the second
        // builder is paid.
        Upgrade(Stronghold);
        Tap("Get a builder");
        Tap("Window_BuyVipScript/Get");
        PayAtCheckout();
        Wait(1);
        GoHome();
        var gift = Gems;
        // Finds the plane's balloon by what it lacks: its target has no HomeBuilding. A balloon
        // without a target would match as well.
        TapOnMap(Target.Of<BuildingBalloon>(balloon => balloon.Target?.GetComponent<HomeBuilding>() == null));
        WaitUntil(() => Gems > gift, "the plane has paid");
        Upgrade(Stronghold);
        // Both builders must be at work before the farm is tried, or its upgrade could start and
        // the offer to skip wouldn't come.
        WaitUntil(() => !BuildQueueModel.Instance.IsIdle, "the second builder works");

        Upgrade(Farm);
        See(TextOf("all_builder_busy_desc_001", TextOf("building_name_005")));
        Tap("Wait");
        GoHome();
        var gems = Gems;
        Operate(Stronghold, eBuildSelect.BuildingSpeedUp);
        Tap("GameButton_Confirm");
        WaitUntil(() => LevelOf(Stronghold) == 4, "the stronghold has grown");
        Picture("done");
        Assert.True(Gems < gems);
    }

    [Journey]
    public void What_stands_in_the_way_of_an_upgrade_leads_to_its_remedy()
    {
        Start(Gm.Gems(500), Gm.Food(0), Gm.Iron(0));
        // Meets the obstacles in turn. The farm is held back by the stronghold's level, and the
        // stronghold then by the empty stores, which gems can fill.
        Upgrade(Farm);
        See("Stronghold first");
        Tap("Window_TwiceNotarizeScript/GameButton_OK");
        See(RingOf(Stronghold));
        GoHome();

        Upgrade(Stronghold);
        Tap("GameButton_Add");
        See("Window_ShopScript");
        Back();
        Tap("GameButton_GetWith");
        LetPass(hours: 1);
        WaitUntil(() => LevelOf(Stronghold) == 2, "the stronghold has grown");
        Assert.True(Gems < 500);

        // From level 12 the same button doesn't end in a purchase: the way goes on through
        // GameButton_Goto to the food storage.
        Command(GmBuilding(Stronghold, 12));
        Upgrade(Stronghold);
        Tap("GameButton_GetWith");
        Tap("GameButton_Goto");
        See(RingOf(FoodStorage));
    }

    [Journey]
    public void A_locked_row_tells_what_opens_it_and_costs_nothing()
    {
        Start(Gm.Gems(500), Gm.Food(1000), Gm.Iron(1000));
        // Stores are full enough here, so the missing arrow on the farm comes from the
        // stronghold's level and not from the price.
        See(ArrowOn(Stronghold));
        SeeNo(ArrowOn(Farm));
        TapPlotFor(Forge);
        Tap(TextOf("UI_Window_Construst_02", 2));
        // The locked row has to answer by itself; a refusal would mean that the order to build had
        // gone out.
        SeeNo("building_refused");
        Back();
        TapPlotFor(Farm);
        Tap(TextOf("build_next_opens", 2, 1));
        Picture("the reason");
        Assert.Equal(500, Booked(player => player.Human.diamond));
    }

    [Journey]
    public void A_double_click_opens_the_ring_of_the_building_that_was_clicked()
    {
        Start(Gm.Veteran);
        // Makes twelve double taps, three pauses for each of four types. The ring must belong to
        // the building that was tapped, even if the map moves between the two taps, and GoHome
        // clears it away before the next round.
        foreach (var pause in new[] { 0.1f, 0.3f, 0.6f })
        foreach (var type in new[] { Farm, Mine, Forge, Stronghold })
        {
            ScrollTo(Building(type));
            DoubleTap(Building(type), pause);
            See(RingOf(type));
            GoHome();
        }
    }

    [Journey]
    public void Two_buildings_change_places()
    {
        Start();
        var (farm, yard) = (PlotOf(Farm), PlotOf(FoodStorage));
        Operate(Farm, eBuildSelect.Info);
        Tap("Move");
        TapOnMap(Building(FoodStorage));
        Restart();
        // The pairs are crossed: if the farm stood on plot 3 and the storage on plot 7, the farm
        // must now be on 7 and the storage on 3.
        Assert.Equal((yard, farm), (PlotOf(Farm), PlotOf(FoodStorage)));

        ScrollTo(Building(Farm));
        // A long press is the other way into moving; leaving it must bring the usual buttons back.
        Hold(Building(Farm), 2);
        Tap("Stop moving");
        See("Shop");

        // Takes the plot of the type's building with the highest level. The player must own one,
        // since a null result would throw here.
        static int PlotOf(eBuildingType type) => HomeModel.Instance.GetMaxLevelBuilding(type)!.gridId;
    }

    [Journey(EndedBy = Interruption.Sleep)]
    public void The_watchtower_pays_what_it_shows_and_a_video_adds_to_it()
    {
        Start(GmBuilding(Stronghold, 4), Gm.Iron(500));
        TapPlotFor(Watchtower);
        Tap(Row(Watchtower));
        // Long enough for the tower to be finished, but too short for a load that is worth a
        // balloon.
        LetPass(minutes: 5);
        SeeNo(BalloonOf(Watchtower));
        Operate(Watchtower, eBuildSelect.Watchtower);
        Picture("the first load is on its way");
        GoHome();
        LetPass(hours: 3);
        // A store without room keeps the other from nothing.
        Command(Gm.Food(0), Gm.Iron((int)PlayerModel.Instance.Max_Mineral));
        TapOnMap(BalloonOf(Watchtower));
        // Read just before the tap, while the tower goes on producing. As the food was set to 0,
        // the number on the screen is the load itself, and may be up to 2 higher: a load of 40
        // passes as 40, 41 or 42.
        var load = WatchtowerModel.Instance.CurrentCollectFood;
        Tap("GameButton_Collect");
        Tap("Window_WatchTowerAd/GameButton_Collect");
        WaitUntil(() => ReadNumber("Window_WatchTowerScript/Rect_Food") - load is 0 or 1 or 2, "the food has landed");
        Picture("collected");

        LetPass(hours: 3);
        load = WatchtowerModel.Instance.CurrentCollectFood;
        var before = Booked(player => player.Human.food);
        Tap("GameButton_Collect");
        // Accepts the video this time, where the first round collected without it.
        Tap("GameButton_OK");
        See("Word from the road");
        See("Collect", 60);
        Tap("Collect");
        Wait(3);
        // The video makes the load threefold, and with it the 2 by which the load may have grown
        // since it was read. A load of 40 may thus bring 120 to 126.
        Assert.InRange(Booked(player => player.Human.food) - before, 3 * load, 3 * load + 6);
    }

    [Journey(EndedBy = Interruption.Sleep)]
    public void Won_outposts_speed_the_watchtower_up_by_what_it_says()
    {
        Start(GmBuilding(Stronghold, 12), GmBuilding(FoodStorage, 12), GmBuilding(Watchtower, 7));
        Command([
            .. ConfLevelInfo
                .array.Where(static level => level.type == (int)LevelType.Pvp)
                .Take(5)
                .Select(static level => Gm.Pass(level.sn)),
        ]);
        Restart();
        Operate(Watchtower, eBuildSelect.Watchtower);
        // The configured yield of the tower's level, without outposts. The window must show it
        // raised by the percentage it names itself: 200 an hour with 15 percent gives 200 * 115 /
        // 100 = 230.
        var alone = WatchtowerModel.Instance.WatchtowerBuildingData!.config!.resource1PerHour;
        Assert.Equal(alone * (100 + ReadNumber("Outposts/Addition")) / 100, ReadNumber("Production/foodNum"));
        LetPass(hours: 10);
        Picture("ten hours later");
        var before = Booked(static player => player.Human.food);
        var load = WatchtowerModel.Instance.CurrentCollectFood;
        Tap("GameButton_Collect");
        Tap("Window_WatchTowerAd/GameButton_Collect");
        Wait(1);
        // Without the video the load counts once; the 1 leaves room for what is produced between
        // reading and tapping.
        Assert.InRange(Booked(static player => player.Human.food) - before - load, 0, 1);
    }

    [Journey]
    public void A_building_that_was_clicked_opens_although_the_player_zooms()
    {
        Start(Gm.Level(12));
        TapOnMap(Building(FoodStorage));
        Back();
        Tap(Building(Stronghold));
        // Turns the wheel right after the tap, with no wait between them, so that a zoom which
        // swallowed the click would be noticed.
        Wheel(Building(Stronghold), 1);
        See("ring_Info");
    }

    [Journey]
    public void A_forge_becomes_a_furnace()
    {
        Start(GmBuilding(Stronghold, 12), GmBuilding(IronStorage, 8), GmBuilding(Forge, 5), Gm.Iron(7000));
        Operate(Forge, eBuildSelect.Convert1);
        Tap(Row(ArtifactFurnace));
        Picture("rebuilding");
        // Until the work is done the plot still answers as a forge, and its ring offers the
        // speed-up.
        TapOnMap(Building(Forge));
        See("Btn_BuildingSpeedUp");
        LetPass(hours: 1);
        See(Building(ArtifactFurnace));
        // The window that was open during the work must have closed by itself when the furnace
        // appeared.
        SeeNo("Window_BuildingOperate");
        Restart();
        // The furnace starts at level 1, LevelOf gives 0 for the forge that is gone, and 1000 of
        // the 7000 iron are left, so the change has cost 6000.
        Assert.Equal((1, 0, 1000), (LevelOf(ArtifactFurnace), LevelOf(Forge), Iron));

        // The mine cart keeps its ore while there is no furnace.
        LetPass(hours: 8);
        Operate(ArtifactFurnace, eBuildSelect.Convert2);
        Tap(Row(Forge));
        LetPass(hours: 1);
        See(Building(Forge));
        Assert.InRange(Booked(static player => player.Get<servers::Kettlehelm.Servers.Game.MineState>().Cart.storeNum), 120, 150);
    }

    [Journey]
    public void A_store_is_rebuilt_and_comes_back_at_its_old_level()
    {
        Start(GmBuilding(Stronghold, 12), GmBuilding(FoodStorage, 11), Gm.Gems(5000), Gm.Iron(0));
        Operate(FoodStorage, eBuildSelect.Convert1);
        // The iron arrives while the window is already open with none in store, so the row tapped
        // next has to take note of the change.
        Command(GmBuilding(IronStorage, 12), Gm.Iron(45_000));
        Tap(Row(AdvancedFoodStorage));
        LetPass(hours: 2);
        Operate(AdvancedFoodStorage, eBuildSelect.Convert2);
        Tap(Row(FoodStorage));
        Tap("GameButton_Yes");
        TapOnMap(Building(AdvancedFoodStorage));
        // Worked out from the price on the button before it is tapped: 5000 gems and a price of
        // 120 must leave 4880 in the servers' books.
        var left = Gems - ReadNumber("Btn_BuildingSpeedUp/CostText");
        Tap("Btn_BuildingSpeedUp");
        Tap("GameButton_Confirm");
        WaitUntil(() => LevelOf(FoodStorage) == 11, "the old store is back");
        Assert.Equal(left, Booked(player => player.Human.diamond));
    }

    [Journey]
    public void Whoever_rebuilds_a_house_hears_that_the_new_one_has_fewer_beds_and_nobody_has_to_leave()
    {
        Start(GmBuilding(Stronghold, 12), GmBuilding(House, 10), GmBuilding(FoodStorage, 11), Gm.Food(50_000), Gm.Recruits(200));
        Operate(House, eBuildSelect.Convert1);
        Tap(Row(AdvancedHouse));
        See("convert_resource_human_error");
        Tap("GameButton_Yes");
        LetPass(hours: 2);
        WaitUntil(() => LevelOf(AdvancedHouse) == 1, "the new house stands");
        Restart();
        // The people stay although they are now more than the limit: the smaller house lowers
        // Max_PeopleNum, not PeopleNum.
        Assert.Equal(200, PlayerModel.Instance.PeopleNum);
        Assert.True(PlayerModel.Instance.Max_PeopleNum < 200);

        // Emptied first, so that a number above 0 can only mean new arrivals.
        Command(Gm.Recruits(0));
        LetPass(hours: 8);
        TapOnMap(BalloonOf(AdvancedHouse));
        WaitUntil(static () => PlayerModel.Instance.PeopleNum > 0, "somebody has come");
    }

    [Journey]
    public void Every_kind_of_building_tells_what_it_does_and_what_its_next_level_brings()
    {
        Start(Gm.Veteran, GmBuilding(Stronghold, 15));
        foreach (var type in new[] { Stronghold, House, FoodStorage, Farm, Forge, Watchtower, College, ArtifactFurnace })
        {
            Operate(type, eBuildSelect.Info);
            Picture($"{type} info");
            Back();
            Operate(type, eBuildSelect.Upgrade);
            Picture($"{type} upgrade");
            Back();
        }
        Operate(FoodStorage, eBuildSelect.Upgrade);
        // The promise is read while the window still speaks of the old level. The command then
        // raises that level by one, and the growth in room must match: from 1000 to 1500 the text
        // has to end in the formatted 500.
        var promised = Read(Target.Containing("+"));
        var room = PlayerModel.Instance.Max_Food;
        Command(GmBuilding(FoodStorage, LevelOf(FoodStorage) + 1));
        Assert.EndsWith($"+{NumHelper.ToNumberString(PlayerModel.Instance.Max_Food - room)}", promised);
    }

    [Journey]
    public void The_hall_and_the_college_lead_to_troops_talents_and_errands()
    {
        Start(GmBuilding(Stronghold, 3), GmBuilding(Magic, 1), GmBuilding(College, 1));
        Operate(Magic, eBuildSelect.Troops);
        GoHome();
        // At stronghold level 3 the college explains what is missing; from level 8 on its uses
        // open.
        TapOnMap(Building(College));
        See("Window_FunctionOpenTip");
        GoHome();

        Command(GmBuilding(Stronghold, 8));
        foreach (var use in new[] { eBuildSelect.TalentBreakUp, eBuildSelect.Talent, eBuildSelect.HeroDispatch })
        {
            Operate(College, use);
            // Gives the new screen time to open, since IsHome is asked once and doesn't wait.
            Wait(1);
            Assert.False(IsHome);
            GoHome();
        }
    }

    /// <summary>The mark of a building that can grow now.</summary>
    static Target ArrowOn(eBuildingType type) =>
        Target.Of<Image>(mark =>
            mark.SceneObject.Name == "UpgradeImage"
            && mark.Transform.Lineage().Any(at => at.GetComponent<HomeBuilding>()?.buildingData?.buildingType == type)
        );

    /// <summary>
    /// Pads the type's number to three digits, so a type with the value 9 becomes
    /// building_name_009.
    /// </summary>
    static Target Row(eBuildingType type) => $"building_name_{(int)type:000}";
}
