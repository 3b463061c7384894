extern alias servers;

using static eBuildingType;

namespace Kettlehelm.Journeys;

public sealed class WorkshopJourneys : Journey
{
    const int Plank = 2001;

    [Journey]
    public void The_forge_finds_out_makes_a_batch_while_the_player_is_away_and_takes_the_price_it_showed()
    {
        Start(GmBuilding(Forge, 1), Gm.Item(Plank, 4), Gm.Gems(100));
        var potions = Count(601);
        Operate(Forge, eBuildSelect.Forge);
        Tap("Find out");
        Tap("GameButton_Confirm");
        var price = ReadNumber("GameButton_Finish/Price");
        Tap("GameButton_Finish");
        Tap("GameButton_Confirm");
        Tap("Collect");
        Tap("GameButton_Confirm");
        Assert.Equal(100 - price, Booked(player => player.Human.diamond));

        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        Hold("GameButton_CraftingAdd", 1.5f);
        See("workshop_limit");
        Tap("GameButton_Confirm");
        Wait(3);
        Assert.Equal(0, Count(Plank));
        LetPass(seconds: 20);
        See("1 of 4 ready");
        Picture("a batch");

        Leave();
        LetPass(hours: 1);
        ComeBack();
        TapOnMap(BalloonOf(Forge));
        Tap("GameButton_Confirm");
        Assert.Equal(potions + 4, Count(601));
        SeeNo(BalloonOf(Forge));
    }

    [Journey]
    public void A_batch_that_is_stopped_gives_its_materials_back_and_missing_ones_lead_to_the_map()
    {
        Start(GmBuilding(Forge, 1), Gm.Item(Plank, 1), Gm.Food(1000), Gm.Iron(1000));
        Learn(Forge, eBuildSelect.Forge);
        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        Tap("GameButton_CraftingDel");
        Tap("Stop");
        See("GameButton_Craft");
        Assert.Equal(1, Count(Plank));

        Command(Gm.Iron(0));
        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        Tap("GameButton_GetWith");
        LetPass(minutes: 1);
        Tap("Collect");
        Tap("GameButton_Confirm");

        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        Tap("Take me there");
        See(LevelOnMap(10101));
    }

    [Journey]
    public void The_yard_trains_heroes_and_presents_them()
    {
        Start(GmBuilding(TrainingCamp, 1), Gm.Recruits(4));
        var heroes = HeroModel.Instance.Length;
        Learn(TrainingCamp, eBuildSelect.Train);
        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        Tap("GameButton_CraftingAdd");
        Tap("GameButton_CraftingAdd");
        Tap("GameButton_Confirm");
        GoHome();
        Operate(TrainingCamp, eBuildSelect.FunctionSpeedUp);
        Tap("GameButton_Confirm");
        TapOnMap(BalloonOf(TrainingCamp));
        See("Window_HeroInfoScript");
        Back();
        Tap("GameButton_Confirm");
        Assert.Equal(heroes + 2, HeroModel.Instance.Length);
    }

    [Journey]
    public void The_furnace_makes_an_artifact_and_says_where_ore_is_found()
    {
        Start(GmBuilding(Stronghold, 8), GmBuilding(ArtifactFurnace, 1), Gm.Iron(2000), Gm.Ore(10));
        Learn(ArtifactFurnace, eBuildSelect.ArtifactFurnace);
        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        Tap("GameButton_CraftingAdd");
        Tap("GameButton_Confirm");
        LetPass(minutes: 5);
        Wait(2);
        Tap("Collect");
        See("Window_ArtifactInfoScript");
        Back();
        Tap("GameButton_Confirm");
        Assert.Single(Booked(player => player.Get<servers::Kettlehelm.Servers.Game.ArtifactBag>().Records));

        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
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
        TapAt(Screen.Size / 20);
        Tap("102/GameButton_Research");
        Tap("GameButton_Confirm");
        LetPass(minutes: 10);
        Tap("Collect");
        Tap("GameButton_Confirm");
        Tap("GameButton_Craft");
        Tap("GameButton_Confirm");
        See("harpoons_not_enough_txt");
    }

    [Journey]
    public void Heroes_go_on_errands_until_the_board_has_a_new_level()
    {
        Start([
            GmBuilding(Stronghold, 8),
            GmBuilding(College, 1),
            Gm.Gems(500),
            .. new[] { 3101, 3201, 3301, 3401, 3501 }.Select(hero => Gm.Hero(hero, 30, 3)),
        ]);
        TapOnMap(BalloonOf(College));
        Tap("btnLevelTip");
        Tap("btnOk");
        Tap("btnRefresh");
        Tap("GameButton_Confirm");
        Tap("Send");
        Tap("Window_HeroDispatchTaskDetail/btnDispatch");
        See("UI_dispatch_tips_003");
        Tap("Place1");
        Tap(Target.Of<HeroItem_New>());
        Picture("choosing");
        Back();

        for (var errands = 0; DispatchModel.Instance.Level == 1; errands++)
        {
            Assert.InRange(errands, 0, 6);
            if (!DispatchModel.Instance.HasRoomForATask)
                LetPass(days: 1);
            Tap("Send");
            Tap("Choose for me");
            Tap("Window_HeroDispatchTaskDetail/btnDispatch");
            LetPass(minutes: 15);
            Tap("btnFetchReward");
            Wait(1);
        }
        See("UI_dispatch_update_005");
    }

    static int Count(int item) => ItemModel.Instance.GetItemNumber(item);

    /// <summary>Opens a workshop and lets it find out its first formula.</summary>
    void Learn(eBuildingType workshop, eBuildSelect use)
    {
        Operate(workshop, use);
        Tap("Find out");
        Tap("GameButton_Confirm");
        LetPass(minutes: 5);
        Tap("Collect");
        Tap("GameButton_Confirm");
    }
}
