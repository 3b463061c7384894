/*
 * Plays the campaign around its battles: the map and its seasons, levels and sweeps, outposts,
 * chapter boxes, quests and chapter tasks. OnServers changes the servers' player directly where
 * playing up to that point would take too long, and Booked reads the same player to check what was
 * really paid. The alias Rules names the servers' types, which keeps them apart from the client's
 * models used beside them. Journeys start their own players, so they share no state; within one,
 * later numbers rest on earlier steps.
 */
extern alias servers;

using Rules = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

public sealed class CampaignJourneys : Journey
{
    [Journey]
    public void A_level_shows_its_enemies_and_its_loot_and_the_way_leads_back_home()
    {
        Start(Gm.Pass(10208));
        OpenLevel(10209);
        Tap(Target.Of<LevelEnemyItemScript>());
        Back();
        Back();
        Tap("Window_ChapterInfoScript/Rect_Lock");
        See("level_locked");
        Picture("a locked level");
        Tap("GameButton_BoxLock");
        Back();
        Tap("Rect_Bottom/Coins");
        See("Milestones show how much of this chapter is safe again, on normal and on hard.");
        Tap("Map");
        // While the map still glides back.
        Wheel("Image_Map", 1);
        Wait(1);
        var map = GlobalConstants.ScreenMoveCtl!;
        // The scale the map believes in must be the one it is drawn at, although the wheel turned
        // while the map was still moving.
        Assert.Equal(map.CurrentScale, map.TargetTf!.LocalScale.X);
        Picture("the whole map");
        ScrollTo("ChapterItem3/PolygonCollider");
        Tap("ChapterItem3/PolygonCollider");
        See("season_closed");
        ScrollTo("ChapterItem0/ImageButton");
        var place = map.Point;
        // The drag begins on a sign that is a button itself, so it must reach the map and not end
        // as a click. Moving left by 200 has to lower Point.X.
        Drag("ChapterItem0/ImageButton", new Vector2(-200, 0));
        Wait(1);
        Assert.True(map.Point.X < place.X, "A drag from home's sign doesn't move the map.");
        // The texture is held here so that it can be asked about after the map is closed. The
        // variable keeps its reference, so the later comparison with null holds only if the engine
        // reports a destroyed object as null.
        var picture = Named("Image_Map").Find()[0].GetComponent<Image>()!.Sprite!.Texture;
        Back();
        WaitUntil(() => IsHome, "the player is home");
        Wait(2);
        Assert.True(picture == null, "The map's picture is still in memory.");
        Tap("Mail");
    }

    [Journey]
    public void A_won_chapter_gives_its_box_once_and_opens_its_hard_road()
    {
        Start(Gm.Pass(10110), Gm.Gems(0));
        EnterChapter(1);
        Tap("GameButton_BoxUnlock");
        Tap("GameButton_Get");
        See("All of this is yours.");
        Picture("taken");
        SeeNo("GameButton_BoxUnlock");
        Assert.True(Gems > 0);
        // The list must hold chapter 1 a single time, which shows that the box was booked once.
        Assert.Equal([1], Booked(static player => player.Get<Rules.CampaignState>().Boxes));

        Tap(LevelOnMap(10107));
        Tap("Item2/Background");
        See("The hard road");
        Back();
        Back();
        Tap(LevelOnMap(10106));
        Tap("Item2/Background");
        Picture("hard");
        Tap("GameButton_Question");
    }

    [Journey]
    public void A_level_is_won_and_the_next_one_opens()
    {
        Start(Gm.Level(12), Gm.Pass(10101));
        OpenLevel(10102);
        Tap("To battle");
        Fight();
        // Read during the battle, so that the difference at the end is what the victory brings:
        // exactly the gemMin of drop 601.
        var gems = Booked(player => player.Human.diamond);
        PlayToTheEnd();
        // The first main mission ends with it.
        Assert.Equal(gems + ConfDrops.Get(601)!.gemMin, Booked(player => player.Human.diamond));
        Wait(4);
        Tap("GameButton_Next");
        See(LevelOnMap(10103));
        Tap("Map");
        Tap("Quests");
        // Level 10101 was passed at the start and 10102 has just been won, which makes two of
        // five.
        See("2/5");
    }

    [Journey(EndedBy = Interruption.Sleep)]
    public void A_passed_level_is_swept_for_tickets()
    {
        const int Ticket = 5005;
        Start(Gm.Level(12), Gm.Pass(10102), Gm.Item(Ticket, 2));
        OpenLevel(10102);
        Tap("To battle");
        Tap("GameButton_AutoFight");
        // The count starts at 1, so two additions ask for 3 sweeps with 2 tickets in the bag.
        Tap("GameButton_AddNum");
        Tap("GameButton_AddNum");
        Tap("GameButton_Use");
        See("Too few tickets");
        Tap("OK");
        // Takes the energy away on the servers, so the window has to show the price in red when it
        // is opened again.
        OnServers("the player is tired", static player => player.Human.pveEnergy = 0);
        Tap("GameButton_AutoFight");
        Assert.Equal(Prices.Red, PriceColour());
        // The window stays open meanwhile; the price must change its colour by itself when enough
        // energy has come back.
        LetPass(hours: 3);
        Assert.Equal(Prices.Cream, PriceColour());
        Tap("GameButton_AddNum");
        // These three are read before the sweep, which changes them. The count is 2 by now: at 6
        // energy a level the price is 12, 30 energy become 18, and two more victories are booked.
        var energy = PlayerModel.Instance.PveEnergy;
        var price = ReadNumber("GameButton_Use/Energy");
        var victories = Victories();
        Tap("GameButton_Use");
        See("Window_BattleResultScript");
        Assert.Equal(2 * ConfLevelInfo.Get(10102)!.energy, price);
        Assert.Equal(energy - price, PlayerModel.Instance.PveEnergy);
        Assert.Equal(victories + 2, Victories());
        Picture("the sweep's loot");
        Tap("Next");
        See(LevelOnMap(10102));

        static Color PriceColour() => Named("GameButton_Use/Energy/Text").Find()[0].GetComponent<Text>()!.Color;

        // Reads the progress of the mission that counts won battles. A mission unknown to the
        // configuration is passed over, but one that counts victories must be there, or the lookup
        // ends in a null.
        int Victories() =>
            Booked(static player =>
                player
                    .Get<Rules.MissionState>()
                    .Records.Find(static mission => ConfTask.Get(mission.missionSn)?.taskConditon == (int)Deed.BattleWon)!
                    .progress
            );
    }

    [Journey(EndedBy = Interruption.Sleep)]
    public void An_outpost_asks_for_the_watchtower_and_then_names_who_holds_it()
    {
        Start(Gm.Level(12), Gm.Pass(10303), GmBuilding(eBuildingType.Stronghold, 3));
        OpenLevel(10304);
        // Without a watchtower the level's button leads home, where the tower can be built.
        Tap("insufficient_gems_panel_btn_001");
        WaitUntil(() => ScreenManager.IsOpen(ScreenType.HOME_SCREEN), "the player is home");
        GoHome();
        Command(Gm.Iron(500));
        TapPlotFor(eBuildingType.Watchtower);
        Tap("building_name_009");
        OpenLevel(10304);
        See("outpost_unlock_in_work");
        Picture("still being built");
        GoHome();
        // Lets the tower be finished; before that the outpost only says that the work is under
        // way.
        LetPass(minutes: 5);
        OpenLevel(10304);
        // The name is taken from the match after the level has been opened, so the window and the
        // model must speak of the same opponent.
        See(Target.Containing(TextOf("mission_outpost_text_003", RaidsModel.Instance.dMatchInfo!.name)));
        Tap("Take it back");
        Tap("gameButton_Close");
        Tap("Take it back");
        Tap("Attack");
        AwaitBattle();
        // A fight for an outpost ends in a result window of its own, which has to be named here.
        PlayToTheEnd(WindowType.Window_PvpBattleResult);
        Tap("gameButton_Next");
        See(LevelOnMap(10304));
    }

    [Journey]
    public void The_later_maps_say_what_opens_them_and_have_rules_of_their_own()
    {
        Start(Gm.Pass(10306));
        Tap("Button_World");
        Tap("Season 3");
        See(Target.Containing(TextOf("chapter_name_202")));
        Tap("Season 2");
        EnterChapter(201);
        Tap(LevelOnMap(20101));
        Tap("GameButton_Skill");
        Back();
        Back();
        Tap("Map");

        // Passing 20205 fulfils what the closed season asked for: chapter 203 and the third
        // season's chapter 301 can both be entered afterwards.
        Command(Gm.Pass(20205));
        EnterChapter(203);
        Tap("GameButton_BoxLock");
        See("Bus Horn");
        Picture("an artifact in the box");
        Back();
        Tap("Map");
        Tap("Season 3");
        EnterChapter(301);
        Picture("third map");
    }

    [Journey]
    public void The_main_mission_points_at_the_next_level_and_the_others_pay()
    {
        Start(Gm.Pass(10103), Gm.Gems(100));
        // Client and servers each have a Deed; the alias picks the one that the servers' counter
        // takes. The main mission still shows 3/5 from the passed levels, while these victories
        // fill another mission.
        OnServers("the player has fought", player => Rules.Progress.Count(player, servers::Deed.BattleWon, amount: 15));
        Tap("Quests");
        See("3/5");
        Tap("Collect");
        See("mail_main_panel_desc_004");
        Assert.Equal(110, Booked(player => player.Human.diamond));
        OnServers("the player has fought on", player => Rules.Progress.Count(player, servers::Deed.BattleWon, amount: 15));
        Tap("Collect");
        Tap("Window_MissionGetRewardScript/GameButton_OK");
        SeeNo("Window_MissionGetRewardScript");
        // The rewards add up in the books: 100 at the start, 10 for the first mission and 15 for
        // the second.
        Assert.Equal(125, Booked(player => player.Human.diamond));

        Tap("Box1/Card");
        Wait(3);
        Back();
        See("Next box in");
        // The box was opened a moment ago and is waiting for its next turn, so this tap offers to
        // skip the wait.
        Tap("Box1/Card");
        Tap("GameButton_Skip");
        Tap("GameButton_Confirm");
        SeeNo("Next box in");

        Tap("Go");
        See(LevelOnMap(10104));
    }

    [Journey]
    public void The_tasks_of_a_chapter_are_claimed_one_by_one_and_the_next_chapter_is_announced()
    {
        Start();
        Tap("Button_ChapterTask");
        Tap("RectTop/Right");
        Picture("later words");
        // Claimed too early on purpose: with tasks still open the button gives a reason and no
        // reward.
        Tap("ClaimBtn");
        See("chapter_reward_wait");
        Finish(tasks: 3);
        // The last of them meets the first task that still leads elsewhere.
        DoubleTap("GameButton_GetAward", pause: 0.4f, taps: 4);
        Wait(1);
        See("WindowChapterMissionScript");
        Assert.Equal(3, ChapterMissionModel.Instance.CompleteMissionClaimedNum);
        // Nothing is left to collect after the three claims, so the red dot must be gone although
        // tasks are still open.
        Assert.Equal(0, RedDotManager.Instance.GetPoint(RedDotType.ChapterMission));
        Finish(tasks: 8);
        // Three of the eight finished tasks were collected above, which leaves five.
        for (var left = 5; left > 0; left--)
            Tap("GameButton_GetAward");
        Picture("all collected");
        TakeReward();
        See("A new chapter");
        Wait(1);
        Tap("GameButton_BlackBg");
        Tap("Button_ChapterTask");
        Tap("Go");
        WaitUntil(() => IsHome, "the player looks at a plot");

        // Counts from the head of the list, with the tasks of earlier calls included: Finish(8)
        // after Finish(3) adds five. It marks them as ready but collects nothing.
        void Finish(int tasks) =>
            OnServers($"the player has done {tasks} tasks", player =>
                player.Get<Rules.ChapterTaskState>().Tasks.Take(tasks).ToList().ForEach(task => task.canAward = true)
            );
    }

    /// <summary>The arrow over the plot doesn't wait for a lost line.</summary>
    [Journey(EndedBy = Interruption.Line)]
    public void The_last_tasks_count_what_stands_and_lead_to_buildings_the_alliances_and_the_map()
    {
        Start(Gm.Level(12), Gm.Pass(10110), GmBuilding(eBuildingType.Stronghold, 5));
        OnServers("the player has done the third chapter", player =>
        {
            var book = player.Get<Rules.ChapterTaskState>();
            // A third chapter with an empty list has no open task, so its reward can be claimed at
            // once and the fourth chapter follows.
            book.Chapter = 3;
            book.Tasks = [];
        });
        Tap("Button_ChapterTask");
        TakeReward();
        Wait(1);
        Tap("GameButton_BlackBg");
        Tap("Button_ChapterTask");
        // What the player already owns or has passed counts for the new chapter, so one task can
        // be collected without any further deed.
        Tap("GameButton_GetAward");
        Back();

        Go("chapter_task_4_farms");
        Tap(Target.Of<HomeGrid>(static plot => plot.arrow.ActiveInScene));
        Tap("Farm");
        Wait(1);
        // The same task now leads elsewhere: the first time to a free plot, the second time to the
        // ring of a building that stands.
        Go("chapter_task_4_farms");
        See("ring_Info");

        Go("chapter_task_4_alliance");
        Picture("alliances");
        Back();
        Go("chapter_task_4_hard");
        See("Season 1");

        void Go(string task)
        {
            Tap("Button_ChapterTask");
            ScrollTo(task);
            // Buttons in other rows may bear the same name, so the one next to the task's text is
            // meant.
            Tap(Named("GameButton_Go").Near(task));
        }
    }

    [Journey]
    public void Whoever_has_done_everything_is_asked_for_nothing_until_there_is_more()
    {
        // Has to agree with the last chapter in the game's configuration; a further chapter there
        // would keep the button on the screen.
        const int LastChapter = 4;
        Start(Gm.Level(12));
        OnServers("the player has done all tasks and missions", player =>
        {
            var story = player.Get<Rules.ChapterTaskState>();
            story.Chapter = LastChapter;
            story.Tasks = [];
            var missions = player.Get<Rules.MissionState>();
            missions.Records.Clear();
            // Marks each group of missions as done up to the highest number there is, so that no
            // successor takes the place of the cleared records.
            foreach (var mission in ConfTask.array)
                missions.Done[mission.taskGroup] = int.MaxValue;
        });
        Tap("Quests");
        See("mission_none");
        Picture("no quests");
        Back();
        Tap("Button_ChapterTask");
        TakeReward();
        SeeNo("Button_ChapterTask");
        Picture("no chapter");
        // The button must stay away after a new start too, not just until the client forgets.
        Restart();
        SeeNo("Button_ChapterTask");

        // Setting the stored chapter back by one stands for a story that has grown since the
        // player finished it; after the restart the tasks of chapter 4 must be on offer.
        OnServers("an update has brought the last chapter", static player => player.Get<Rules.ChapterTaskState>().Chapter--);
        Restart();
        Tap("Button_ChapterTask");
        See("chapter_task_4_farms");
    }

    /// <summary>
    /// Needs the chapter's window open and its tasks collected, or ClaimBtn merely asks for
    /// patience. The wait lets the reward appear before it is confirmed.
    /// </summary>
    void TakeReward()
    {
        Tap("ClaimBtn");
        Wait(2);
        Tap("Window_SummonBoxGetReward/GameButton_Ok");
    }
}
