/*
 * Plays the guides that follow the first lesson: what sets one off, whether it can be followed to
 * its end, and whether it stays away afterwards. Journeys install an account, mostly with Begin or
 * BeginAsVeteran, change it by commands, battles or passing days, and then follow a guide by its
 * number. IsLed asks the client whether a guide is running and serves both to wait for one and to
 * prove that none came. BeginAsVeteran marks other guides as seen, so that they don't push in
 * front of the one under test. Where a journey restarts after a command, the client begins anew
 * with the changed state.
 */
extern alias servers;
using Served = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

// The guides after the first lesson: each comes at its moment, can be followed to its end, and doesn't come again.
public sealed class GuideJourneys : Journey
{
    /// <summary>
    /// Numbers of events, used to find an event's mark on the map and its round in the server's
    /// schedule.
    /// </summary>
    const int Pantry = 1;
    const int Champions = 7;
    const int Season = 8;
    const int Tower = 40;
    /// <summary>
    /// Numbers of guides. Steps of one guide differ in the last digit, as 1011001 and 1011004 do,
    /// and FollowAtHome relies on that.
    /// </summary>
    const int EventsOpen = 30000001;
    const int AllianceOpen = 30000002;
    const int Learning = 1011001;
    const int Ascending = 1012001;
    const int Invitations = 1070001;
    const int Talents = 1060001;
    const int Conversion = 1090005;
    const int Mines = 1110001;

    /// <summary>A task of the second chapter.</summary>
    const int AscendAHero = 2006;

    static readonly int[] victors = [3101, 3201, 3301, 3401, 3501];

    static readonly string[] veterans = [Gm.Hero(3101, 40), Gm.Hero(3301, 40)];

    static bool IsLed => GuideManager.Instance.IsGuide;

    /// <summary>
    /// Goes through the first chapter with one account. Levels are passed by command between the
    /// fights, so a guide's moment is reached without playing what lies before it.
    /// </summary>
    [Journey(EndedBy = Interruption.Sleep | Interruption.News)]
    public void The_first_chapter_has_its_story_and_its_hints()
    {
        Begin([.. veterans, Gm.Level(5), Gm.Pass(10105)]);
        FieldTheStrongest([]);
        Wait(21);
        See("guide_idle");
        Picture("idle");
        // The hint takes no touch for itself.
        var map = Target.Of<HomeScreenBg>();
        var place = map.Find().Single().Transform.Position;
        Drag(new System.Numerics.Vector2(540, 900), new System.Numerics.Vector2(540, 1100));
        Assert.NotEqual(place, map.Find().Single().Transform.Position);
        Wait(21);
        See("guide_idle");
        // Taps the screen where the hint's configured button lies, not the button itself, so
        // anything the hint puts on top would get the touch. The quest window opening shows that
        // nothing does.
        TapAt(GuideGetTarget.At(ConfGuideSupport.Get((int)GuideSupportType.Quests)!.kickUiBtn)!.OnScreen().Center);
        See("Window_MissionScript");
        // Who has been busy elsewhere isn't idle.
        Wait(18);
        // 18 and 4 seconds make 22, more than the 21 that brought the hint above. It would show up
        // here if the time spent in the quest window counted.
        GoHome();
        Wait(4);
        SeeNo("guide_idle");

        Tap("Button_World");
        TapOnMap("ChapterItem1/PolygonCollider");
        FollowGuide(1300011);
        Tap(LevelOnMap(10106));
        FollowGuide(1200006);
        Back();

        Command(Gm.Pass(10106));
        Restart();
        EnterChapter(1);
        Fight(10105);
        // The guide breaks in at some point of the battle, not at a turn known here, so turns are
        // played until it does.
        FightUntil(() => IsLed);
        FollowGuide(1200005);
        Restart();
        EnterChapter(1);
        Fight(10107);
        FightUntil(() => IsLed);
        FollowGuide(1200001);
        Command(Gm.Pass(10109), Gm.FullEnergy);
        Restart();

        var alone = EditTeamNewModel.Instance.GetTeamData(1).SwitchProtoData();
        // Keeps the first entry and drops the rest: of five entries, four go, from index 1 on. A
        // team without entries would make the count negative and throw.
        alone.items.RemoveRange(1, alone.items.Count - 1);
        Send(new msg.CSSaveTeam { teams = [alone] });
        EnterChapter(1);
        // A team of one must bring no guide on the map yet; it comes once the battle has begun.
        Assert.False(IsLed);
        Fight(10110);
        FollowGuide(1200002);
        Restart();

        // The same level again, now with the strongest team and played to its end, because the
        // next guide waits on the result and the one after it behind Next.
        FieldTheStrongest([]);
        EnterChapter(1);
        Fight(10110);
        PlayToTheEnd();
        FollowGuide(1200003);
        LeaveResult("Next");
        FollowGuide(1300021);
    }

    [Journey(EndedBy = Interruption.News)]
    public void The_second_chapter_teaches_items_and_troops()
    {
        Begin([Gm.Pass(10110), Gm.Level(5), Gm.Item(602, 3)]);
        Tap("Button_World");
        TapOnMap("ChapterItem2/PolygonCollider");
        FollowGuide(1300031);
        FollowGuide(1200004);

        // Nobody is taught to pack what is packed already, and the lesson takes nothing out to make room.
        PackItems(GuideId.Guide_BattleItemId, 602);
        Tap(LevelOnMap(10201));
        Tap("To battle");
        Wait(1);
        Assert.False(IsLed);
        Assert.Contains(GuideId.Guide_BattleItemId, EditTeamNewModel.Instance.GetShowTeamData(1).itemList);
        Back();
        // With 602 alone there is room, so the lesson comes. The item it teaches must end up
        // behind 602 and not in its place, which the comparison below checks by order.
        PackItems(602);
        Tap("To battle");
        // The back key does what the guide asks for, if that is the way back.
        FollowGuideTo(1020003);
        Back();
        WaitUntil(static () => GuideStep == 1020004, "the guide goes on");
        Assert.Equal([602, GuideId.Guide_BattleItemId], EditTeamNewModel.Instance.GetShowTeamData(1).itemList);
        FollowGuideUntil(() => !IsLed);
        AwaitBattle();
        WhileItRuns(() =>
        {
            // Takes the battle out of automatic play, which calls the guide; following it has to
            // switch automatic play on again.
            Tap("autoBtn");
            FollowGuide(1030001);
            WaitUntil(static () => Match3Manager.isAutoBattle, "the battle plays by itself again");
        });

        Command(Gm.Pass(10202), Gm.Item(8002, 1), Gm.FullEnergy);
        Restart();
        EnterChapter(2);
        // "To battle" isn't tapped here: following the two guides must lead from the level into
        // the battle.
        Tap(LevelOnMap(10203));
        FollowGuide(1051001);
        FollowGuide(1052001);
        AwaitBattle();
        // A place in the troop list can be empty, hence the null check before its configuration is
        // read.
        Assert.Contains(EditTeamNewModel.Instance.GetTeamTroopList(1), static troop => troop?.ConfTroops.sn == GuideId.Guide_Troop2);
    }

    /// <summary>
    /// Checks that the lesson stays away while there is no card to learn from, that it returns
    /// after being broken off by a restart, and that it is over once followed.
    /// </summary>
    [Journey]
    public void Whoever_looks_at_their_heroes_is_shown_how_they_grow()
    {
        Begin();
        // Nobody learns from a partner who stands in the team.
        var partner = HeroModel.Instance.GetAllValues().First(static hero => hero.IsExpCard);
        // Read before the team is changed, because this copy is sent back later to free the
        // partner and bring the lesson on.
        var team = EditTeamNewModel.Instance.GetTeamData(1).SwitchProtoData();
        Send(
            new msg.CSSaveTeam
            {
                teams = [new() { teamType = 1, items = [.. team.items.Take(1), new() { positionId = 5, heroId = partner.ID }] }],
            }
        );
        Wait(5);
        Assert.False(IsLed);
        Tap("Heroes");
        Wait(2);
        Assert.False(IsLed);
        GoHome();

        Send(new msg.CSSaveTeam { teams = [team] });
        Wait(3);
        // The mark on the heroes' button says that a lesson is waiting. It is checked again after
        // the restart, since a lesson broken off halfway must not count as done.
        Assert.Equal(1, RedDotManager.Instance.GetPoint(RedDotType.Hero));
        Tap("Heroes");
        FollowGuideTo(1011004);
        // The card may be chosen, but not looked at.
        TapAt(GuideManager.Instance.GetGuideTf()!.GetComponent<HeroItem_New>()!.GameButton_Question.Transform.OnScreen().Center);
        See("guide_first_this");
        BackTwice(() => Picture("first this"));
        Restart();
        Wait(1);
        Picture("called back to the lesson");
        Assert.Equal(1, RedDotManager.Instance.GetPoint(RedDotType.Hero));
        Tap("Heroes");
        FollowGuide(Learning);
        See("Window_HeroLevelUpResult");
        Picture("a lesson");
        Tap("GameButton_OK");
        Back();
        FollowGuide(Ascending);
        See("Window_HeroAscendResultScript");
        Picture("an ascension");
        Tap("GameButton_OK");
        GoHome();
        // The ascension leaves the hero with id 1 at rank 2 and sets his level back to 1.
        Assert.Equal((2, 1), (HeroModel.Instance[1]!.Dhero.rank, HeroModel.Instance[1]!.Dhero.level));
        Tap("Heroes");
        Wait(2);
        Assert.False(IsLed);

        GoHome();
        // Given after the ascension, so the award has to be ready at once: what was done before
        // the task came counts.
        GiveTask(AscendAHero);
        Tap("Button_ChapterTask");
        Tap("GameButton_GetAward");
    }

    /// <summary>
    /// Raises one account from level 6 to 8 to 10 and then by its buildings, following the guide of
    /// one step before the next step is taken. A jump straight to the end would make several due
    /// together.
    /// </summary>
    [Journey(EndedBy = Interruption.Sleep | Interruption.Midnight)]
    public void What_opens_is_shown_at_home_once()
    {
        Begin();
        Command(Gm.Level(6));
        FollowAtHome(EventsOpen);
        AwaitEventMap();
        Command(Gm.Level(8));
        FollowAtHome(AllianceOpen);
        Command(Gm.Level(10));
        FollowAtHome(Invitations);
        Command(GmBuilding(eBuildingType.Stronghold, 4), GmBuilding(eBuildingType.College, 1));
        Restart();
        FollowAtHome(Talents);
        Command(GmBuilding(eBuildingType.Stronghold, 12), GmBuilding(eBuildingType.Forge, 5));
        Restart();
        FollowAtHome(Conversion);

        Restart();
        // Five seconds are more than the two that a guide waits at home, so silence means that
        // nothing is left to show.
        Wait(5);
        Assert.False(IsLed);
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void A_furnace_leads_into_the_mines_and_a_better_one_deeper()
    {
        // The day has to be chosen before BeginAsVeteran, because that is where the game is
        // installed and the account begins.
        BeginOnEventDay(1);
        BeginAsVeteran(Conversion);
        Command(GmBuilding(eBuildingType.ArtifactFurnace, 2));
        FollowAtHome(Mines);
        GoHome();
        Wait(5);
        Assert.False(IsLed);

        // Furnace level 2 has opened the mines; level 4 brings the next guide, which has to leave
        // the player at mine level 2.
        Command(GmBuilding(eBuildingType.ArtifactFurnace, 4));
        FollowAtHome(1120001);
        Assert.Equal(2, MineBattleModel.Instance.curMineLv);

        LetPass(days: 5);
        Restart();
        EnterMines();
        Tap("Find a mine");
        FollowGuide(1150001);
    }

    /// <summary>
    /// Begins on day 12 for one event and moves ten days on for the other. The season's story has
    /// the same guide on Hard here as on Normal in the journey about winning, though the levels
    /// differ: 500821 here, 500811 there.
    /// </summary>
    [Journey]
    public void Events_tell_their_rules_and_their_stories()
    {
        BeginOnEventDay(12);
        BeginAsVeteran(Conversion, Mines, 1120001);
        OpenEvents();
        TapOnMap(MarkOf(Champions));
        FollowGuide(1130001);
        See("quest_mission_summon_func_desc");
        Tap("First shift");
        FollowGuide(1140001);

        LetPass(days: 10);
        Restart();
        OpenEvents();
        TapOnMap(MarkOf(Season));
        Tap("Hard");
        FollowGuide(1300071);
        See(EventLevel(500821));
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void Whoever_wins_hears_how_the_story_ends()
    {
        BeginOnEventDay(1);
        BeginAsVeteran(Conversion, Mines, 1120001);
        // Heroes of level 999 are there to win by strength, since the closing stories come after a
        // victory.
        Command([.. victors.Select(static hero => Gm.Hero(hero, 999, 9))]);
        FieldTheStrongest([]);
        EnterChapter(2);
        FollowGuide(1300031);
        FollowGuide(1200004);
        Fight(10210);
        PlayToTheEnd();
        LeaveResult("Next");
        FollowGuide(1300041);

        // The server books 500102 to 500106 as won, so the victory over 500101 completes the event
        // and brings its closing story. The opening story must be followed first, as it comes when
        // the event is entered.
        OpenEventWonButFor(500101, Pantry, levels: 6);
        FollowGuide(1300051);
        WinEvent(500101);
        FollowGuide(1300061);

        LetPass(days: 21);
        OpenEventWonButFor(500811, Season, levels: 6);
        Tap("Normal");
        FollowGuide(1300071);
        WinEvent(500811);
        FollowGuide(1300081);
    }

    [Journey]
    public void The_tower_shows_its_floors_and_its_blessings()
    {
        BeginOnEventDay(1);
        BeginAsVeteran(Conversion, Mines, 1120001);
        OpenEvents();
        TapOnMap(MarkOf(Tower));
        FollowGuide(1160001);
        // Following 1160001 must leave 1160002 completed as well, though nothing here follows that
        // one by its number.
        Assert.True(GuideManager.Instance.IsCompleteAccwiz(1160002));

        Tap("PlayNow");
        Muster(5101, 5204, 5305);
        Fight();
        // The tower ends in a result window of its own, so the wait is told which one to expect.
        PlayToTheEnd(WindowType.Window_BabylonTowerResult);
        LeaveResult("Next");
        FollowGuide(1170001);
    }

    [Journey]
    public void An_offer_with_a_choice_says_so_before_anything_is_bought()
    {
        Beginning = GiftRoadJourneys.FirstDay.AddDays(14);
        BeginAsVeteran(Conversion, Mines, 1120001);
        // Lets a day pass at a time, at most seven, until an offer of this kind is there. If none
        // has come and no guide is running, the index below throws and ends the journey.
        for (var day = 0; day < 7 && GiftOffer.All(GiftType.OptionalGift) is []; day++)
            LetPass(days: 1);
        // The guide may have begun by itself while the days passed; the offer is opened by hand
        // just when it hasn't.
        if (!IsLed)
            OpenGift(GiftOffer.All(GiftType.OptionalGift)[0].confSell);
        FollowGuide(1080001);
        Tap("RewardItems/GameButton");
        FollowGuide(1080002);
        Assert.All(GiftOffer.All(GiftType.OptionalGift), static offer => Assert.Equal(0, offer.buyedAmount));
    }

    [Journey]
    public void A_task_points_the_way_every_time()
    {
        BeginAsVeteran(Conversion, Mines, 1120001);
        // Task 4008 leads to the hard levels, so those that the veteran has passed are taken away
        // again.
        OnServers("the player has won no hard level yet", static player =>
            player.Get<Served.CampaignState>().Passed.RemoveAll(Served.Campaign.IsHard)
        );
        // Task 2002 stands twice on purpose: its pointer has to come again after it has been
        // followed, unlike the guides that are shown once.
        foreach (
            var (task, pointer) in new[]
            {
                (2002, 2000041),
                (2002, 2000041),
                (2005, 2000051),
                (4008, 2000001),
                (4005, 2000011),
                (3002, 2000031),
                (3005, 10000001),
            }
        )
        {
            GoForTask(task);
            FollowGuide(pointer);
            GoHome();
        }
    }

    [Journey(EndedBy = Interruption.Login)]
    public void A_tap_elsewhere_ends_the_guide_of_a_task()
    {
        BeginAsVeteran(Conversion, Mines, 1120001);
        // The guide's hero stands at the top of the list.
        GoForTask(3005, LookAtTheLastBeds);
        // The hero list was left at its end, so the guide has to bring it back to the top to point
        // at its hero.
        FollowGuideTo(10000001);
        // The second card isn't the one the guide points at. The touch must still go through, open
        // that hero and end the guide.
        TapAt(Target.Of<HeroItem_New>().Number(2).Find()[0].OnScreen().Center);

        See("Window_HeroInfoScript");
        Assert.False(IsLed);
    }

    /// <summary>
    /// Replaces the whole item list of the first team, in the order given, and saves it with the
    /// message that carries a team to the server.
    /// </summary>
    void PackItems(params int[] items)
    {
        var team = EditTeamNewModel.Instance.GetTeamData(1).SwitchProtoData();
        team.itemSns.Clear();
        team.itemSns.AddRange(items);
        Send(new msg.CSSaveTeam { teams = [team] });
    }

    /// <summary>
    /// Pulls the list eight times towards its end and goes home, so that the next visit doesn't
    /// begin at the top by chance.
    /// </summary>
    void LookAtTheLastBeds()
    {
        Tap("Heroes");
        for (var pull = 0; pull < 8; pull++)
            Drag("scrollViewLoop_HeroLoopList", new System.Numerics.Vector2(0, 900));
        GoHome();
    }

    /// <summary>
    /// The extra step runs after GiveTask, whose restart would undo it, and before the task is
    /// opened.
    /// </summary>
    void GoForTask(int task, Action? before = null)
    {
        GiveTask(task);
        before?.Invoke();
        Tap("Button_ChapterTask");
        Tap("Go");
    }

    /// <summary>
    /// Empties the book first, so that a plain "Go" or the award button can belong to no other
    /// task. The restart makes the client load the changed book.
    /// </summary>
    void GiveTask(int task)
    {
        OnServers("give the player that task alone", player =>
        {
            var book = player.Get<Served.ChapterTaskState>();
            book.Chapter = ConfChapterTask.Get(task)!.chapter;
            book.Tasks.Clear();
            book.Tasks.Add(new() { sn = task });
        });
        Restart();
    }

    /// <summary>At home, after the first lesson.</summary>
    void Begin(params string[] commands)
    {
        // FinishTutorial stands first, so that the other commands meet an account which has left
        // the first lesson behind.
        Install([Gm.FinishTutorial, .. commands]);
        ComeBack();
    }

    /// <summary>Who has seen the guides of a growing home, and those named.</summary>
    void BeginAsVeteran(params int[] seen)
    {
        Install(Gm.FinishTutorial);
        ComeBack();
        // The guides are marked as seen and sent to the server before Gm.Veteran lets the home
        // grow. The other way round, they would be due as soon as it had grown.
        GuideManager.Instance.clientSet!.CompleteAccwizList.AddRange([
            EventsOpen,
            AllianceOpen,
            Learning,
            Ascending,
            Invitations,
            Talents,
            .. seen,
        ]);
        GuideManager.Instance.SendGuideInfoToServer(0);
        Command(Gm.Veteran);
        Restart();
    }

    /// <summary>
    /// Waits until a guide appears, then follows it until the one asked for is complete. Going
    /// back, up to ten times, closes what may lie over the home and keep the guide from coming.
    /// </summary>
    void FollowAtHome(int guide)
    {
        // It comes when the player has rested at home for two seconds.
        for (var backs = 0; backs < 10; backs++)
        {
            Wait(3);
            if (IsLed)
                break;
            Back();
        }
        // Dropping the last digit compares guides instead of steps: 1090005 and 1090001 both give
        // 109000. It fails when another guide has come first.
        Assert.Equal(guide / 10, GuideStep / 10);
        FollowGuideUntil(() => GuideManager.Instance.IsCompleteAccwiz(guide));
    }

    /// <summary>Only its first and easiest level is left.</summary>
    void OpenEventWonButFor(int first, int id, int levels)
    {
        OnServers("the others are won", player =>
        {
            // The event must be on at the server's present time; without a round the next line
            // ends in a null reference.
            var round = Served.EventSchedule.Shown(id, player.World.Now)!;
            // With first 500101 and six levels, this adds the five numbers from 500102 to 500106
            // and leaves the first one open.
            player.Get<Served.EventState>().In(round).Passed.AddRange(Enumerable.Range(first + 1, levels - 1));
        });
        Restart();
        OpenEvents();
        TapOnMap(MarkOf(id));
    }

    /// <summary>
    /// Expects the event's map to be open, as OpenEventWonButFor leaves it. A level is entered from
    /// there without "To battle", so the Fight without a level is used.
    /// </summary>
    void WinEvent(int level)
    {
        ScrollTo(EventLevel(level));
        Tap(EventLevel(level));
        Fight();
        PlayToTheEnd();
        LeaveResult("GameButton_QuestNext");
    }

    /// <summary>From the chapter's map to the first turn.</summary>
    void Fight(int level)
    {
        Tap(LevelOnMap(level));
        Tap("To battle");
        Fight();
    }
}
