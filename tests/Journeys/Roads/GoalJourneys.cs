/*
 * Walks the buttons that send a player elsewhere through the states their destination can be in,
 * and checks where the player lands and what they read. A journey prepares an account with Gm
 * commands, may put chapter tasks in the player's book with Give, and hands its rows to Try, which
 * goes home, applies the change, presses the button and looks for words and goal. The rows of a
 * journey share one account and nothing is undone between them, so their order is part of the
 * test. Client models supply ids and plots, while OnServers works on the server's state directly.
 */
extern alias servers;
using static eBuildingType;
using Served = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

/// <summary>
/// Buttons that lead to another place, while that place is missing, full, held, under work, not open yet or over, or just where the player
/// stands. They get there, or read what they lack. A button that leads anywhere gets its rows here.
/// </summary>
public sealed class GoalJourneys : Journey
{
    /// <summary>
    /// Numbers of chapter tasks. Give puts them in the player's book and Go looks up their
    /// description in ConfChapterTask, so both need a number that this table knows.
    /// </summary>
    const int Mines = 1002;
    const int Harvest = 1004;
    const int Road = 1001;
    const int Yard = 2002;
    const int Hall = 3003;
    const int Talents = 3005;
    const int Alliances = 4004;
    const int Events = 4005;
    const int HardLevels = 4008;

    /// <param name="When">What is new since the last row.</param>
    /// <param name="Goal">What the player sees there.</param>
    /// <param name="Words">What they read besides.</param>
    sealed record Way(string When, Action Change, Action Press, Target Goal, Target? Words = null);

    /// <summary>
    /// Plays the eight rows twice, once from the world map and once from the event map, so a button
    /// has to find its way from both. Leaving is the Change of a row because Try has gone home just
    /// before.
    /// </summary>
    [Journey]
    public void Every_way_leads_off_the_maps_too()
    {
        // With 10110 passed, 10201 is the next level, which is why the chapter row and the
        // next-level row expect the same goal. The forge is there for the last row, which needs a
        // building to ring.
        Start(Gm.Level(12), Gm.Pass(10110), GmBuilding(Forge, 1));
        Give(Mines, Harvest, Road, Talents, Events, HardLevels);
        foreach (var leave in new[] { () => Tap("Button_World"), OpenEvents })
            Try(
                new("a free plot", leave, () => Go(Mines), PlotFor(Mine)),
                new("a building", leave, () => Go(Harvest), RingOf(Farm)),
                new("a chapter", leave, () => Go(Road), LevelOnMap(10201)),
                new("the world", leave, () => Go(HardLevels), "Season 1"),
                new("the events", leave, () => Go(Events), MineGate),
                new("no hero has talents", leave, () => Go(Talents), "Window_HeroListScript", "Talents wake at rank 2."),
                new("the next level", leave, FollowMission, LevelOnMap(10201)),
                new("a forge", leave, LookForCrafts, RingOf(Forge))
            );

        // Reaches the next level through the quest list instead of a chapter task, so the tasks
        // from Give play no part here.
        void FollowMission()
        {
            Tap("Quests");
            Tap("Go");
        }

        void LookForCrafts()
        {
            Tap("Bag");
            Tap("Battle");
            Tap("Craft");
        }
    }

    /// <summary>
    /// Leads one home from a free plot to a building site, a full home, held land and cleared land.
    /// A row builds on what the rows above have left, so moving or removing one changes what the
    /// later ones find.
    /// </summary>
    [Journey(EndedBy = Interruption.Sleep | Interruption.News)]
    public void A_missing_building_leads_to_a_plot_or_to_what_brings_one()
    {
        const int FourthArea = 9004;
        // At stronghold level 2 the training camp and one forge use up the plots. A higher level
        // here could leave room, and Hall would then lead to a plot instead of the stronghold.
        Start(GmBuilding(Stronghold, 2), Gm.Level(12), Gm.Iron(2000), Gm.Food(2000));
        Give(Yard, Hall);
        Try(
            new("a plot is free", Nothing, () => Go(Yard), PlotFor(TrainingCamp)),
            new("it is being built", () => Construct(TrainingCamp), () => Go(Yard), RingOf(TrainingCamp)),
            new("no plot is left", () => Command(GmBuilding(Forge, 1)), () => Go(Hall), RingOf(Stronghold), "home_no_plot"),
            new("zombies hold the last", GrowUpToHeldLand, () => Go(Hall), PlotFor(Magic), "home_plot_held"),
            new("they are gone", () => Command(Gm.Pass(FourthArea)), () => Go(Hall), PlotFor(Magic)),
            new("nobody can raid", Nothing, AskForRaids, PlotFor(Watchtower)),
            new("the tower is being built", () => Construct(Watchtower), AskForRaids, RingOf(Watchtower))
        );

        // Comes from the arena rather than from a task; the same button leads to a plot first and
        // to the tower's ring once construction has begun.
        void AskForRaids()
        {
            Tap("Arena");
            Tap("Take me there");
        }

        // Raises the stronghold to 7, which opens more land, and then fills plot 1016, so that the
        // land still held is what remains for Hall.
        void GrowUpToHeldLand()
        {
            const int LastFreePlot = 1016;
            Command(GmBuilding(Stronghold, 7));
            OnServers("build another forge", player =>
            {
                // Adds to the server's list directly instead of going through Construct, so
                // SendAll has to tell the client. The configuration is copied from the last
                // building in the list, which the step's label takes to be the forge of the row
                // before.
                var home = player.Get<Served.HomeState>();
                home.Buildings.Add(home.Make(LastFreePlot, servers::ConfBuilding.Get(home.Buildings[^1].confId)!));
                Served.Buildings.SendAll(player);
            });
        }
    }

    /// <summary>
    /// Follows one forge through four states: level 3, level 5, being upgraded and being converted.
    /// The first row comes in by an artifact slot before a battle, the others by the mine gate on
    /// the event map.
    /// </summary>
    [Journey(EndedBy = Interruption.Sleep | Interruption.News)]
    public void A_furnace_comes_out_of_a_forge_that_is_good_enough_and_empty()
    {
        Start(GmBuilding(Stronghold, 12), GmBuilding(Forge, 3), Gm.Level(12), Gm.Iron(20000), Gm.Food(20000));
        Try(
            new("the forge is too low", Nothing, LookForArtifacts, RingOf(Forge), "forge_too_low"),
            new("it is good enough", () => Command(GmBuilding(Forge, 5)), LookForMines, "Btn_Convert1"),
            new("it is being improved", Improve, LookForMines, RingOf(Forge), "forge_at_work"),
            new("it is becoming a furnace", Rebuild, LookForMines, $"Btn_{eBuildSelect.BuildingSpeedUp}")
        );

        void LookForArtifacts()
        {
            OpenLevel(10101);
            Tap("To battle");
            Tap(ArtifactAt(1));
            Tap("Take me there");
        }

        void LookForMines()
        {
            OpenEvents();
            TapOnMap(MineGate);
            Tap("Take me there");
        }

        // Asserted because a refused upgrade would leave the forge idle, and the row would then
        // fail far from the cause.
        void Improve() =>
            OnServers("improve the forge", static player => Assert.True(Served.Buildings.Upgrade(player, IdOf(Forge), gems: false)));

        void Rebuild()
        {
            // The hour lets the upgrade of the row before run out. The conversion needs an idle
            // forge, so without this wait the assertion on Convert would fail.
            LetPass(hours: 1);
            var furnace = HomeModel.Instance.GetFirstConfig(ArtifactFurnace)!.sn;
            OnServers("rebuild it", player => Assert.True(Served.Buildings.Convert(player, IdOf(Forge), furnace, backup: 0, gems: false)));
        }
    }

    [Journey]
    public void Recruits_without_a_bed_lead_to_a_yard_and_a_roadhouse()
    {
        const int Ticket = 5005;
        Start(Gm.Level(12), Gm.Pass(10102), Gm.Item(Ticket, 9), Gm.Recruits(2000));
        // Train and Build are tapped on the result of a sweep, and Try goes home before each row,
        // so a fresh sweep is part of every Change here.
        Try(
            new("there is no yard", Sweep, () => Tap("Train"), PlotFor(TrainingCamp)),
            new("there is no roadhouse", Sweep, () => Tap("Build"), PlotFor(House)),
            new("there is a yard", BuildYard, () => Tap("Train"), RingOf(TrainingCamp))
        );
        // The roadhouse can neither grow nor get a twin, though there are plots.
        GoHome();
        Command(GmBuilding(House, 9));
        Sweep();
        // Train is looked for first: it shows that the result is up, and without that the absence
        // of Build would prove nothing.
        See("Train");
        SeeNo("Build");

        // Sweeps after the yard is built, so that the result is shown for a home that already has
        // one.
        void BuildYard()
        {
            Command(GmBuilding(TrainingCamp, 1));
            Sweep();
        }

        // Replays a level that Start has passed and stops on its result, where the caller's next
        // tap belongs.
        void Sweep()
        {
            OpenLevel(10102);
            Tap("To battle");
            Tap("GameButton_AutoFight");
            Tap("GameButton_AddNum");
            Tap("GameButton_Use");
            Tap("Next");
        }
    }

    [Journey(EndedBy = Interruption.News)]
    public void Who_comes_too_early_or_too_late_is_told()
    {
        // No level is given, so the first two rows meet a beginner. The third raises the level to
        // 8, and the same alliance task then leads on; given earlier, that command would spoil the
        // rows before it.
        Start();
        // A beginner's own event is over by then.
        LetPass(days: 14);
        Restart();
        Give(Alliances, Events);
        Try(
            new("alliances open later", Nothing, () => Go(Alliances), "alliance_unlock_panel_desc_001"),
            new("events open later", Nothing, () => Go(Events), "quest_mission_unlock_desc_001"),
            new("the player has no alliance", () => Command(Gm.Level(8)), () => Go(Alliances), "Window_AllianceCreatedScript")
        );
    }

    /// <summary>
    /// The tower's window stays open while 13 days pass, so its button can still be pressed after
    /// the end. The countdown at zero is awaited first, which shows that the window has noticed the
    /// time.
    /// </summary>
    [Journey]
    public void A_tower_that_has_come_down_meanwhile_is_not_entered()
    {
        BeginOnEventDay(1);
        Install(Gm.SkipTutorial, Gm.Level(6));
        ArriveAt("Window_BabylonTowerOpenScript");
        LetPass(days: 13);
        See(Target.Containing(Countdown.Text(0)));
        Tap("Take me there");
        See("This event has ended.");
    }

    [Journey]
    public void A_chapter_that_waits_for_its_day_says_so_on_the_map()
    {
        const int LastOpenLevel = 22305;
        const int LastOfMapThree = 32905;
        const int NextMission = 21424;
        Start(Gm.Pass(LastOpenLevel), Gm.Pass(LastOfMapThree));
        Target opensIn = "Rect_Lock/Rect_Time";
        // The last argument is a button here, not a text: Button_World is looked for before the
        // lock with its time.
        Try(
            new("from home", Nothing, FollowMission, opensIn, "Button_World"),
            new("from another map", () => Tap("Button_World"), FollowMission, opensIn, "Button_World"),
            new("from another season", LookAtSeasonThree, FollowMission, opensIn, "Button_World")
        );

        // The day of the very last one is a secret.
        Tap("Season 3");
        ScrollTo("ChapterItem30/PolygonCollider");
        Tap("ChapterItem30/PolygonCollider");
        See("chapter_opens_later");

        // The quest list can hold several Go buttons, so the row is found by its mission number
        // and the button next to it is pressed.
        void FollowMission()
        {
            var mission = Target.Of<MissionItemScript>(static row => row.MissionData.MissionSn == NextMission);
            Tap("Quests");
            ScrollTo(mission);
            Tap(Named("GameButton_Go").Near(mission));
        }

        // Leaves the map on season 3, so that following the mission has to bring another season
        // into view.
        void LookAtSeasonThree()
        {
            Tap("Button_World");
            Tap("Season 3");
        }
    }

    /// <summary>
    /// Takes the highest building of that type from the client's model. The caller must know that
    /// there is one, as a missing building ends in a null reference here.
    /// </summary>
    static int IdOf(eBuildingType type) => HomeModel.Instance.GetMaxLevelBuilding(type)!.buildingId;

    static void Nothing() { }

    /// <summary>
    /// Going home comes before the change, so a row's Change decides where the player stands when
    /// Press runs. Words may be left out, and then the goal alone is checked. The picture is taken
    /// once everything asked for has been seen.
    /// </summary>
    void Try(params Way[] ways)
    {
        foreach (var way in ways)
        {
            GoHome();
            way.Change();
            way.Press();
            // A toast doesn't wait.
            if (way.Words != null)
                See(way.Words);
            See(way.Goal);
            Picture(way.When);
        }
    }

    /// <summary>The player has these tasks, whatever their chapter.</summary>
    void Give(params int[] tasks) => OnServers("give the player tasks", player =>
        {
            // Replaces the list, so tasks given earlier are gone, and opens the chapter of the
            // last one: Give(Yard, Hall) lists 2002 and 3003 and sets the chapter of 3003. At
            // least one task is needed, because tasks[^1] throws on an empty array.
            var book = player.Get<Served.ChapterTaskState>();
            book.Chapter = ConfChapterTask.Get(tasks[^1])!.chapter;
            book.Tasks = [.. tasks.Select(static task => new msg.DChapterTaskInfo { sn = task })];
        });

    /// <summary>
    /// Finds the row by the task's description and presses the Go beside it, since several tasks
    /// can be listed. The task must have been given before.
    /// </summary>
    void Go(int task)
    {
        var words = ConfChapterTask.Get(task)!.description;
        Tap("Button_ChapterTask");
        ScrollTo(words);
        Tap(Named("GameButton_Go").Near(words));
    }

    /// <summary>
    /// Starts construction on the server, on the plot found through the client's own tables: type
    /// to building class, class to grid, grid to plot. The assertion catches a refusal, which would
    /// otherwise appear later as a missing ring.
    /// </summary>
    void Construct(eBuildingType type)
    {
        // The builder is free by then.
        LetPass(minutes: 5);
        var plot = GotoUtil.GetGridId((eBuildingGrid)ConfBuildingClass.Get((int)type)!.build);
        var first = HomeModel.Instance.GetFirstConfig(type)!.sn;
        OnServers($"begin a {type}", player => Assert.True(Served.Buildings.Construct(player, plot, first, gems: false)));
    }
}
