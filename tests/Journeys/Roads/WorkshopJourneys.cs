/*
 * Plays through the places where work takes time: the forge, the training yard, the furnace, the
 * hunters' lodge and the college's board of errands. Operate opens a building, Learn finds out a
 * formula, LetPass moves time on, and collecting ends the work. Results are checked on two sides:
 * Count and the models show what the game believes, Booked reads what the servers hold. To test
 * refusals, OnServers changes the servers' state behind the game's back, so that a page still
 * offers what is no longer granted.
 */
extern alias servers;

using static eBuildingType;
using Served = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

public sealed class WorkshopJourneys : Journey
{
    /// <summary>Every new player has one.</summary>
    const int Plank = 2001;

    /// <summary>Each of its units is drawn by chance.</summary>
    const int PoolFormula = 19;

    [Journey(EndedBy = Interruption.News | Interruption.Sleep)]
    public void The_forge_finds_out_makes_a_batch_while_the_player_is_away_and_takes_the_price_it_showed()
    {
        Start(GmBuilding(Forge, 1), Gm.Item(Plank, 3), Gm.Gems(100));
        var potions = Count(601);
        Operate(Forge, eBuildSelect.Forge);
        Tap("Learn");
        Tap("GameButton_Confirm");
        // The price on the button is read before it is paid, and the servers must take just that
        // from the 100 gems.
        var price = ReadNumber("GameButton_Finish/Price");
        Tap("GameButton_Finish");
        Tap("GameButton_Confirm");
        Tap("Collect");
        Tap("GameButton_Confirm");
        Assert.Equal(100 - price, Booked(player => player.Human.diamond));

        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        // Held long enough to add units until the limit is met. Three planks were given and one
        // was there from the start, so the batch is four units: all planks are gone, and the page
        // then shows one of four finished.
        Hold("GameButton_CraftingAdd", 1.5f);
        See("workshop_limit");
        Tap("GameButton_Confirm");
        Wait(3);
        Assert.Equal(0, Count(Plank));
        LetPass(seconds: 20);
        See(TextOf("train_collect_txt", 1, 4));
        Picture("a batch");

        Leave();
        LetPass(hours: 1);
        ComeBack();
        TapOnMap(BalloonOf(Forge));
        Tap("GameButton_Confirm");
        // The whole batch of four is collected at once, and the balloon on the map goes with it.
        Assert.Equal(potions + 4, Count(601));
        SeeNo(BalloonOf(Forge));
    }

    [Journey]
    public void With_full_stores_there_is_still_the_forge_to_collect_from()
    {
        Start(GmBuilding(Forge, 1), Gm.Food(9000));
        Learn(Forge, eBuildSelect.Forge);
        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        GoHome();
        // The farm's food has no room in the full store and is refused. The forge must still offer
        // its balloon after that.
        TapOnMap(BalloonOf(Farm));
        See("collect_food_full_tips");
        LetPass(minutes: 1);
        TapOnMap(BalloonOf(Forge));
        Tap("GameButton_Confirm");
        Tap("Quests");
        // The quest counts one collection, which is the forge's, as the farm's came to nothing.
        See("1/5");
        Picture("collected once");
    }

    [Journey(EndedBy = Interruption.Sleep | Interruption.Slow)]
    public void A_unit_that_gets_ready_between_two_taps_is_not_made_again()
    {
        Start(GmBuilding(Forge, 1), Gm.Item(Plank, 9), Gm.Food(1000), Gm.Iron(1000));
        Learn(Forge, eBuildSelect.Forge);
        // Read after Learn and before the first unit, so that the difference at the end is what
        // the batch alone has used.
        var planks = Count(Plank);
        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        WhileItRuns(() =>
        {
            // The first tap has to fall less than 700 milliseconds before the unit's end, the
            // second one right after the servers have booked the unit as finished. Between them
            // the game's own idea of the batch is out of date.
            WaitUntil(
                () => Booked(player => player.Get<Served.WorkshopState>().All[0].UnitEnd) - Now.ToUnixTimeMilliseconds() < 700,
                "it is nearly ready",
                30
            );
            Tap("GameButton_CraftingAdd");
            WaitUntil(() => Booked(player => player.Get<Served.WorkshopState>().All[0].Finished.Count) == 1, "it is ready", 2);
            Tap("GameButton_CraftingAdd");
        });
        Wait(3);
        // One plank for the start and one for each of the two taps. A fourth would mean that the
        // finished unit had been ordered again.
        Assert.Equal(planks - 3, Count(Plank));
    }

    [Journey(EndedBy = Interruption.Sleep)]
    public void A_batch_that_is_stopped_gives_its_materials_back_and_missing_ones_lead_to_the_map()
    {
        Start(GmBuilding(Forge, 2), Gm.Food(1000), Gm.Iron(1000));
        Learn(Forge, eBuildSelect.Forge);
        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        Tap("GameButton_CraftingDel");
        Tap("Stop");
        See("GameButton_Craft");
        // This is the plank that the player had from the start: it went into the unit and came
        // back when the batch was stopped.
        Assert.Equal(1, Count(Plank));

        // Without food and iron, both the unit and the next formula have to be paid for in gems.
        Command(Gm.Food(0), Gm.Iron(0));
        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        PayInGems();
        LetPass(minutes: 1);
        Tap("Collect");
        Tap("GameButton_Confirm");
        Tap("2/GameButton_Research");
        Tap("GameButton_Confirm");
        PayInGems();
        LetPass(minutes: 10);
        Tap("Collect");
        Tap("GameButton_Confirm");

        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        // This time a material is missing that gems do not replace, and the window leads to the
        // level where it can be won.
        Tap("Take me there");
        See(LevelOnMap(10101));
    }

    [Journey(EndedBy = Interruption.Sleep)]
    public void The_yard_trains_heroes_and_presents_them()
    {
        Start(GmBuilding(TrainingCamp, 1), Gm.Recruits(4));
        var heroes = HeroModel.Instance.Length;
        // What calls for work leads to it.
        TapOnMap("building_Idle_train");
        See($"Btn_{eBuildSelect.Train}");
        Back();
        Learn(TrainingCamp, eBuildSelect.Train);
        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        // The start makes the first unit and this tap the second. The next tap brings a window to
        // confirm instead of a third one, so two heroes are presented at the end.
        Tap("GameButton_CraftingAdd");
        Tap("GameButton_CraftingAdd");
        Tap("GameButton_Confirm");
        // While a batch is under way, another formula cannot be begun, and the tap is answered
        // with the reason.
        Tap("2/Image_Lock");
        See("workshop_busy");
        Picture("a busy yard");
        GoHome();
        Operate(TrainingCamp, eBuildSelect.FunctionSpeedUp);
        Tap("GameButton_Confirm");
        Wait(1);
        Picture("heroes wait in the yard");
        TapOnMap(BalloonOf(TrainingCamp));
        See("Window_HeroInfoScript");
        Back();
        Tap("GameButton_Confirm");
        Assert.Equal(heroes + 2, HeroModel.Instance.Length);

        Operate(TrainingCamp, eBuildSelect.Train);
        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        // The two heroes have used up the recruits, so a further start is turned down.
        See("not_enough_trainee_desc_001");
    }

    [Journey(EndedBy = Interruption.Sleep)]
    public void A_full_barracks_is_offered_more_beds_and_one_tap_confirms_all_who_were_drawn()
    {
        const int Batch = 6;
        Start(
            GmBuilding(TrainingCamp, 6),
            GmBuilding(FoodStorage, 10),
            Gm.Item(Plank, Batch),
            Gm.Gems(500),
            Gm.Food(20000),
            Gm.Recruits(60)
        );
        // The size of the barracks before it grows. It is needed twice: to fill the beds now and
        // to count the heroes at the end.
        var beds = PlayerModel.Instance.MaxHeroBagNum;
        // One hero for each empty bed, sent as a single command: with 50 beds and 4 heroes, for
        // example, it would hold 46 parts.
        Command(string.Join(';', Enumerable.Repeat(Gm.Hero(1101), beds - HeroModel.Instance.Length)));
        Learn(TrainingCamp, eBuildSelect.Train, PoolFormula);
        Tap($"{PoolFormula}/GameButton_Craft");
        Tap("GameButton_Confirm");
        // Counts from 1 because the start has already made the first unit, so five taps make a
        // batch of six.
        for (var units = 1; units < Batch; units++)
            Tap("GameButton_CraftingAdd");
        LetPass(days: 1);
        Wait(2);

        // The first try to collect meets the full barracks and leads to the offer of more beds.
        // After the purchase the same button has to be tapped again.
        Tap("GameButton_CraftDone");
        See("hero_full_title_001");
        Tap("GameButton_Notarize");
        Tap("GameButton_OK");
        // Learn waits for its formula and pays no gems, so the first enlargement is the one thing
        // taken from the 500.
        Assert.Equal(500 - ConfHeroBag.Get(1)!.costGem, Booked(player => player.Human.diamond));
        Tap("GameButton_CraftDone");
        Tap("GameButton_OK");
        // The first hero was confirmed alone, and this one tap stands for the rest.
        Tap("GameButton_OK_All");
        See("workshop_brought");
        Tap("GameButton_Confirm");
        // Measured against the old number of beds, which had all been taken, so the six heroes lie
        // in the beds that were bought.
        Assert.Equal(beds + Batch, HeroModel.Instance.Length);
    }

    [Journey(EndedBy = Interruption.Sleep)]
    public void A_unit_that_a_full_store_cannot_take_back_is_asked_about_and_a_refused_start_is_told()
    {
        Start(GmBuilding(Forge, 1), Gm.Item(Plank, 3), Gm.Food(1000), Gm.Iron(1000));
        Learn(Forge, eBuildSelect.Forge);
        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        Tap("GameButton_CraftingAdd");
        // The store is filled after the two units have been paid for, so the food of a cancelled
        // unit has no room to return to, and the game has to ask first.
        Command(Gm.Food((int)PlayerModel.Instance.Max_Food));
        Wait(2);
        Tap("GameButton_CraftingDel");
        See("remove_from_queue_desc_001");
        Tap("remove_from_queue_btn_001");
        // Four planks at the start, two in the batch, and one of them given back.
        WaitUntil(() => Count(Plank) == 3, "a plank is back");
        LetPass(minutes: 1);
        Tap("Collect");
        Tap("GameButton_Confirm");

        // The servers forget the formula while the open page still shows it as known, so the start
        // is sent and must be refused with a message.
        OnServers("the forge forgets", player => player.Get<Served.WorkshopState>().Known.Clear());
        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        See("request_refused");
    }

    [Journey(EndedBy = Interruption.Sleep)]
    public void The_furnace_makes_an_artifact_and_says_where_ore_is_found()
    {
        // The iron is kept too low for the research on purpose. More is given once the shortage
        // has been told.
        Start(GmBuilding(Stronghold, 12), GmBuilding(ArtifactFurnace, 1), Gm.Iron(10), Gm.Ore(50));
        Operate(ArtifactFurnace, eBuildSelect.Info);
        GoHome();
        Operate(ArtifactFurnace, eBuildSelect.ArtifactFurnace);
        Tap("GameButton_Research");
        Tap("GameButton_Confirm");
        See("insufficient_artifact_iron_desc");
        Tap("OK");
        GoHome();
        Command(Gm.Iron(2000));
        Learn(ArtifactFurnace, eBuildSelect.ArtifactFurnace);
        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        Tap("GameButton_CraftingAdd");
        // Like in the yard, the second tap to add ends in a window to confirm, and two artifacts
        // are booked in the end.
        Tap("GameButton_CraftingAdd");
        Tap("GameButton_Confirm");
        LetPass(minutes: 10);
        Wait(2);
        Tap("Collect");
        See("Window_ArtifactInfoScript");
        Back();
        Tap("GameButton_Confirm");
        Assert.Equal(2, Booked(player => player.Get<Served.ArtifactState>().Records.Count));

        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        // After two artifacts the materials do not suffice for another, and the window offers the
        // way to more.
        Tap("Take me there");
        See("Window_FunctionOpenTip");
    }

    [Journey]
    public void The_lodge_makes_harpoons_first()
    {
        Start(GmBuilding(HunterLodge, 2));
        Operate(HunterLodge, eBuildSelect.Forge);
        Tap("101/Tip");
        See("workshop_harpoon_tip");
        // A tap near the corner of the screen, beside the tip, closes it.
        TapAt(Screen.Size / 20);
        Tap("102/GameButton_Research");
        Tap("GameButton_Confirm");
        LetPass(minutes: 10);
        Tap("Collect");
        Tap("GameButton_Confirm");
        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        // The second formula is known now, but it needs harpoons and none have been made, so the
        // lodge asks for those first.
        See("harpoons_not_enough_txt");
    }

    [Journey(EndedBy = Interruption.Midnight | Interruption.Sleep)]
    public void Heroes_go_on_errands_until_the_board_has_a_new_level()
    {
        Start([
            GmBuilding(Stronghold, 8),
            GmBuilding(College, 1),
            Gm.Gems(500),
            .. new[] { 3101, 3201, 3301, 3401, 3501 }.Select(hero => Gm.Hero(hero, 30, 3)),
        ]);
        TapOnMap(BalloonOf(College));
        Tap("btnTip");
        See("UI_dispatch_tips_006");
        TapAt(Screen.Size / 20);
        Tap("btnLevelTip");
        Tap("btnOk");
        Tap("btnRefresh");
        Tap("GameButton_Confirm");
        Tap("Send");
        // No hero has been chosen yet, so sending has to be refused with a hint.
        Tap("Window_HeroDispatchTaskDetail/btnDispatch");
        See("UI_dispatch_tips_003");
        Tap("Conditions/IconCondition");
        TapAt(Screen.Size / 20);
        Tap("Place1");
        Tap("gameButton_SortSelect");
        Tap("Element");
        Tap(Target.Of<HeroItem_New>());
        Picture("choosing");
        Back();

        // Runs one errand after another until the board leaves its first level. The check inside
        // allows 0 to 6, so the journey fails if seven errands have not been enough.
        for (var errands = 0; DispatchModel.Instance.Level == 1; errands++)
        {
            Assert.InRange(errands, 0, 6);
            // When the board takes no further errand, the next day makes room again.
            if (!DispatchModel.Instance.HasRoomForATask)
                LetPass(days: 1);
            Tap("Send");
            Tap("Choose for me");
            // What the page promises is read before sending and then compared with what the
            // servers have noted for the same errand.
            var experience = DispatchModel.Instance.UIModel.ShowExp;
            Tap("Window_HeroDispatchTaskDetail/btnDispatch");
            // Each errand is gone before the next round begins, so the one that has heroes is the
            // one just sent.
            var errand = DispatchModel.Instance.TaskList.Find(static task => task.Heroes.Count > 0)!;
            Assert.Equal(experience, Booked(player => player.Get<Served.DispatchState>().Promised[errand.TaskGUID]));
            // Stops two seconds early, so that the reward appears while the page is open.
            LetPass(seconds: errand.LastTime - 2);
            // The reward is there as soon as it shows, and the errand that takes its place waits until it is seen.
            DoubleTap("btnFetchReward", pause: 0.4f);
            Wait(1);
            SeeNo("Window_HeroDispatchTaskDetail");
            Assert.DoesNotContain(DispatchModel.Instance.TaskList, task => task.TaskGUID == errand.TaskGUID);
        }
        See("UI_dispatch_update_005");
        Tap("btnOk");

        LetPass(days: 1);
        Tap("Send");
        // The day changes while an errand's page is open, and the board has other errands by then.
        // The page must say so instead of sending anyone.
        LetPass(days: 1);
        See("errand_gone");
        Tap("Send");
        Tap("Force");
        // The demands are raised on the servers alone, so the page still believes that the chosen
        // heroes will do, and the servers have to refuse them.
        OnServers("the errands ask for more", player => player.Get<Served.DispatchState>().Offered.ForEach(offer => offer.value[0] = 9));
        Tap("Window_HeroDispatchTaskDetail/btnDispatch");
        See("request_refused");
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_boards_last_level_promises_no_experience_and_a_day_without_errands_asks_for_none()
    {
        Start(GmBuilding(Stronghold, 8), GmBuilding(College, 1));
        // Levels are counted from 1, so the number of configured rows is also the last level.
        // Beyond it there is nothing to gain experience for, and the reward shows none.
        ShowBoard(static board => (board.Level, board.Renewal) = (ConfTaskRefresh.array.Count, 0));
        Tap("Send");
        See("Rewards/Gift");
        SeeNo("Rewards/Experience");
        Picture("the last level");
        Back();
        GoHome();

        // An empty board must not call for attention on the map: neither the idle sign nor the
        // balloon may show until the next day brings new errands.
        ShowBoard(static board => board.Offered.Clear());
        See("errand_none");
        GoHome();
        SeeNo("Idle");
        SeeNo(BalloonOf(College));
        Picture("no errands");
        LetPass(days: 1);
        GoHome();
        See(BalloonOf(College));

        void ShowBoard(Action<Served.DispatchState> change)
        {
            // The change is made before the board is opened, so the player must be at home when
            // this is called.
            OnServers("change the board of errands", player => change(player.Get<Served.DispatchState>()));
            Operate(College, eBuildSelect.HeroDispatch);
        }
    }

    static int Count(int item) => ItemModel.Instance.GetItemNumber(item);

    /// <summary>Opens a workshop and lets it find out a formula.</summary>
    void Learn(eBuildingType workshop, eBuildSelect use, int formula = 1)
    {
        Operate(workshop, use);
        ScrollTo($"{formula}/GameButton_Research");
        Tap($"{formula}/GameButton_Research");
        Tap("GameButton_Confirm");
        // Half a day is enough for the formulas learnt here, so no gems are spent. Afterwards the
        // workshop's page is still open and the formula can be made at once.
        LetPass(hours: 12);
        Tap("Collect");
        Tap("GameButton_Confirm");
    }
}
