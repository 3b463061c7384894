/*
 * Feeds QuestMapModel with server messages under a clock that the tests set, then checks phases,
 * red dots, scores, the states of levels, and what the button, the menu and the message queue make
 * of them. The constructor registers the handlers, raises the player to level 6 and sets the clock
 * to Start, all before the first message. Event builds events that run until End. The models are
 * single shared instances, so each message works on what the earlier ones have left.
 */
using msg;
using Orvex.Engine;
using Orvex.Net;
using Orvex.UI;

/// <summary>The events as the client keeps them, and the button and the menu that show them.</summary>
public sealed class QuestMapTests : ShippedContentTest
{
    /// <summary>
    /// The clock constants are in seconds. SetClock and Event multiply by 1000, because the
    /// messages carry milliseconds.
    /// </summary>
    const long Start = 1_000_000;
    const long End = 2_000_000;
    /// <summary>
    /// This and EndShow count from End: the first starts the wait after the awards, the second is
    /// the last moment at which the ended race is still kept.
    /// </summary>
    const long RewardDelay = 600;
    const long EndShow = 86_400;
    const int FirstDay = 510011;
    const int SecondDay = 510012;
    const int FirstTrial = 500501;
    const int SecondTrial = 500502;
    const int FirstRace = 502011;

    /// <summary>
    /// Receive passes a message on by its id, so the handlers must be registered before a test
    /// sends anything.
    /// </summary>
    readonly IMessageHandler[] handlers = [new SCActivitybarrierHandler(), new SCGameFuncHandler()];

    public QuestMapTests()
    {
        Array.ForEach(handlers, handler => handler.Register());
        // The sixth level is the first at which the button shows an event.
        PlayerModel.Instance.Level = 6;
        SetClock(Start);
    }

    static QuestMapModel Model => QuestMapModel.Instance;

    static int Badge => RedDotManager.Instance.GetPoint(RedDotType.Quests);

    /// <summary>
    /// The start belongs to the open phase, but the end does not: at End itself the race already
    /// waits for its awards. EndWait lasts from 600 seconds after the end up to and including
    /// 86400, and one second later the race is over.
    /// </summary>
    [Theory]
    [InlineData(Start - 1, MonthRaceState.Ready)]
    [InlineData(Start, MonthRaceState.Open)]
    [InlineData(End, MonthRaceState.WaitAward)]
    [InlineData(End + RewardDelay, MonthRaceState.EndWait)]
    [InlineData(End + EndShow, MonthRaceState.EndWait)]
    [InlineData(End + EndShow + 1, MonthRaceState.End)]
    public void The_races_phase_follows_the_clock(long now, MonthRaceState phase)
    {
        Receive(new SCActivityBarrierInit { infos = { Event(1, QuestMainType.MonthRace) } });
        SetClock(now);
        // A race has no phase of the tower, so that state stays None.
        Assert.Equal(
            (phase, BabylonTowerState.None),
            (Model.CurMonthRaceQuestInfo!.CurMonthRaceState, Model.CurMonthRaceQuestInfo.CurBTState)
        );
    }

    [Fact]
    public void The_list_replaces_all_events_and_single_ones_come_and_go()
    {
        var champions = Event(3, QuestMainType.ActiveLevel, EventRarity.Champion);
        champions.isNew = true;
        Receive(new SCActivityBarrierInit { infos = { Event(9, QuestMainType.BabylonTower) } });
        // This list drops the tower of the first one. Of its two races the later, 2, becomes the
        // current one, and the champions' event gives the red dot but is not the special event.
        Receive(new SCActivityBarrierInit { infos = { Event(1, QuestMainType.MonthRace), Event(2, QuestMainType.MonthRace), champions } });
        Assert.Equal((2, null, null, 1), (Model.CurMonthRaceQuestInfo!.Id, Model.CurBabylonTowerInfo, Model.CurSpecialQuestInfo, Badge));

        var talents = Event(4, QuestMainType.Season, EventRarity.Talent);
        talents.isNew = true;
        Receive(new SCActivityBarrierAdd { barrierInfos = talents });
        // Hero 77 is noted as used for event 3, the champions' event, and must be free again once
        // that event is deleted.
        Receive(new SCHeroRecordUpdate { activitySN = 3, heroRecord = { 77 } });
        Assert.Equal((4, 2, true), (Model.CurSpecialQuestInfo!.Id, Badge, EditTeamNewModel.Instance.IsQuestChampionEventTeamUsed(77)));

        // Event 9 went with the first list, so deleting an unknown id must do nothing. Removing 3
        // also takes its red dot away, which leaves the one of event 4.
        foreach (var id in new[] { 1, 3, 9 })
            Receive(new SCActivityBarrierDel { activitySN = id });
        Assert.Equal([2, 4], Model.GetQuestInfos().Select(quest => quest.Id));
        Assert.Equal((4, 1, false), (Model.CurSpecialQuestInfo!.Id, Badge, EditTeamNewModel.Instance.IsQuestChampionEventTeamUsed(77)));

        Receive(new SCClearAllActivityNewStatus { result = true });
        Assert.False(Model.GetQuestInfo(4)!.IsNew);
    }

    [Fact]
    public void The_race_keeps_best_scores_ranks_and_the_first_prize_of_an_id()
    {
        // The records cover two difficulties: FirstRace and the level after it belong to the
        // first, the one ten further on does not.
        var told = Event(1, QuestMainType.MonthRace);
        told.stageRecords =
        [
            new() { levelId = FirstRace, point = 500 },
            new() { levelId = FirstRace + 1, point = 40 },
            new() { levelId = FirstRace + 10, point = 3 },
        ];
        // Prizes come unsorted, and sn 2 comes twice. The result is ordered by sn and keeps the
        // first entry of an id, so 99 is left out.
        told.reward =
        [
            new()
            {
                sn = 2,
                difficultyType = 1,
                dropId = 20,
            },
            new()
            {
                sn = 1,
                difficultyType = 1,
                dropId = 10,
            },
            new()
            {
                sn = 2,
                difficultyType = 1,
                dropId = 99,
            },
        ];
        Receive(new SCActivityBarrierInit { infos = { told } });
        var race = Model.CurMonthRaceQuestInfo!;
        // 300 is below the known 500, so it becomes the current score but not the best.
        race.SetMonthLevelPassScore(FirstRace, 300);
        Assert.True(race.GetMonthLevelPassScore(FirstRace) is { CurScore: 300, TopScore: 500, IsNewScore: false });
        // The sum is 500 + 40 from the best scores. Neither the 300 just set nor the 3 of the
        // other difficulty goes into it.
        Assert.Equal(540, race.GetMonthLevelTotalScore(1));
        Assert.Equal([10, 20], race.GetMonthRewardInfos(1).Select(prize => prize.DropId));

        Receive(
            new SCMyMonthRanking
            {
                activitySN = 1,
                easyRank = 4,
                hardRank = 8,
            }
        );
        // Brings one ranked player for difficulty 2 but no rank of the player's own, so that rank
        // reads 0 while the 4 for difficulty 1 stays.
        Receive(
            new SCMonthRanking
            {
                activitySN = 1,
                difficultType = 2,
                rankings = { new DHumanMonthRankingInfo() },
            }
        );
        Assert.Equal(
            (4, 0, 1),
            (race.GetDifficultyRank(1), race.GetDifficultyRank(2), race.GetMonthRankData(2)!.HumanMonthRankingInfos.Count)
        );
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_login_marks_the_first_days_only_while_a_level_waits(bool isWon, int badge)
    {
        // The second day opens only in 60 seconds and cannot raise a red dot yet, so the first day
        // alone decides: waiting gives 1, won gives 0.
        Receive(
            new SCBeginnerQuestInit
            {
                finishTime = End * 1000,
                infos =
                {
                    new() { sn = FirstDay, pass = isWon },
                    new() { sn = SecondDay, activeTime = (Start + 60) * 1000 },
                },
            }
        );
        Assert.Equal(badge, Badge);
    }

    [Fact]
    public void A_level_waits_for_the_one_before_for_its_day_and_for_the_players_level()
    {
        static QuestLevelState State(int quest, int level) => Model.GetQuestLevelInfo(level)!.GetLevelState(Model.GetQuestInfo(quest)!);
        var beginners = Model.NewbieQuestId;
        Receive(new SCActivityBarrierInit { infos = { Event(5, QuestMainType.ActiveLevel, EventRarity.ClassTrial) } });
        // The first day is not mentioned and must still be open. The entry with sn -1 belongs to
        // no level and has to be passed over.
        Receive(
            new SCBeginnerQuestInit
            {
                finishTime = End * 1000,
                infos =
                {
                    new() { sn = SecondDay, activeTime = (Start + 60) * 1000 },
                    new() { sn = -1 },
                },
            }
        );
        Assert.Equal((QuestLevelState.Unlock, QuestLevelState.Lock), (State(beginners, FirstDay), State(beginners, SecondDay)));
        // Winning the first day removes one of two hurdles. The second day stays locked until its
        // activeTime, and opens at exactly that second.
        Model.SetQuestInfo(beginners, FirstDay);
        Assert.Equal((QuestLevelState.Pass, QuestLevelState.Lock), (State(beginners, FirstDay), State(beginners, SecondDay)));
        SetClock(Start + 60);
        Assert.Equal((QuestLevelState.Unlock, true), (State(beginners, SecondDay), Model.IsNewbieQuestOpen));
        // The end is exclusive here too: at End the beginners' event is already closed.
        SetClock(End);
        Assert.False(Model.IsNewbieQuestOpen);

        // The level before is won now, so the lock that remains can only come from the player's
        // level, which is raised next.
        Model.SetQuestInfo(5, FirstTrial);
        Assert.Equal(QuestLevelState.Lock, State(5, SecondTrial));
        PlayerModel.Instance.Level = ConfActiveInfo.Get(SecondTrial)!.needLevel;
        Assert.Equal(QuestLevelState.Unlock, State(5, SecondTrial));
    }

    /// <summary>
    /// Of these codes 4 opens an explanation, 0 sends the player back to the map, and 10 does
    /// neither.
    /// </summary>
    [Theory]
    [InlineData(10, false, 0)]
    [InlineData(4, true, 0)]
    [InlineData(0, false, 1)]
    public void A_refused_battle_is_ignored_explained_or_leads_back_to_the_map(int errorCode, bool isExplained, int waysBack)
    {
        var template = WindowList.All.Single(entry => entry.Id == WindowType.Window_TwiceNotarize).Template;
        var seen = 0;
        // These tests start without windows, so the one for the explanation is registered here.
        // Otherwise it could not open in the case that expects it.
        WindowManager.RegistWindow<Window_TwiceNotarizeScript>(
            WindowType.Window_TwiceNotarize,
            template,
            template,
            false,
            false,
            AlignType.Center,
            true,
            2,
            false,
            ""
        );
        void Count() => seen++;
        NotificationManager.Instance.Add(ApplicationCMD.JumpQuestInfoToQuestMap, Count);
        Receive(new SCMonthBattle { errorCode = errorCode });
        Run();
        // The manager outlives the test, so the observer has to go. Both uses of Count make equal
        // delegates, so Remove finds the one that was added.
        NotificationManager.Instance.Remove(ApplicationCMD.JumpQuestInfoToQuestMap, Count);
        Assert.Equal((isExplained, waysBack), (WindowManager.IsOpen(WindowType.Window_TwiceNotarize), seen));
    }

    [Fact]
    public void The_button_shows_the_greatest_event_from_the_players_sixth_level_on()
    {
        PlayerModel.Instance.Level = 5;
        Receive(
            new SCActivityBarrierInit
            {
                infos = { Event(1, QuestMainType.MonthRace), Event(2, QuestMainType.ActiveLevel, EventRarity.Rare) },
            }
        );
        var button = MakeButton();
        Assert.Equal("None", Look(button));
        PlayerModel.Instance.Level = 6;
        // The race goes before the rare event while both are running.
        Assert.Equal("MonthRace", Look(button));
        // Both events end at this moment, yet only the race gives up its place on the button.
        SetClock(End);
        Assert.Equal("Special", Look(button));
    }

    [Fact]
    public void Each_round_of_a_contest_is_announced_once()
    {
        var queue = MessageQueueManager.Instance;
        // Both events are open, so a run puts an announcement for each into the queue.
        Receive(new SCActivityBarrierInit { infos = { Event(1, QuestMainType.MonthRace), Event(2, QuestMainType.BabylonTower) } });
        MakeButton();
        Run();
        Assert.Equal((true, true), Waiting());

        // What a lost line has taken from the queue comes back.
        queue.Clear();
        Run();
        Assert.Equal((true, true), Waiting());

        // Taking an announcement from the queue marks its round as told, even though opening the
        // window fails here. The next run must not add it again.
        queue.CheckMessageQueue(MessageQueueType.MonthRace);
        queue.CheckMessageQueue(MessageQueueType.BabylonTowerOpen);
        // These tests have no windows.
        Assert.Equal(2, TakeErrors().Count);
        Run();
        Assert.Equal((false, false), Waiting());

        // The id is the same but the start is another, so this counts as a new round and is
        // announced. The tower's round has not changed and stays silent.
        Receive(new SCActivityBarrierAdd { barrierInfos = Event(1, QuestMainType.MonthRace, start: Start - 86_400) });
        Run();
        Assert.Equal((true, false), Waiting());

        // Games before this one have kept the event's id.
        queue.Clear();
        // The value is the bare id of the event. It has to count as told as well, so the race does
        // not come back.
        SettingsStore.SetInt($"Window_MonthRaceOpen_{PlayerModel.Instance.ID}", 1);
        Run();
        Assert.Equal((false, false), Waiting());

        (bool, bool) Waiting() => (queue.IsContainKey(MessageQueueType.MonthRace), queue.IsContainKey(MessageQueueType.BabylonTowerOpen));
    }

    /// <summary>
    /// A mark near the middle keeps the menu's position, and one at 900 to either side is held at
    /// 200. The menu opens below a mark at height 0 or higher and above one that is lower: side
    /// turns the distance positive for both.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 0, -1)]
    [InlineData(900, 300, 200, -1)]
    [InlineData(-900, -300, -200, 1)]
    public void The_menu_opens_beside_its_mark_and_runs_the_latest_choices(float x, float y, float shownX, int side)
    {
        var layer = LayerManager.GetLayerContainer(LayerType.TipLayer)!;
        var chosen = "";
        // The probe converts a place in the layer into the world position that the menu is given.
        var probe = new SceneObject("probe", layer).Transform;
        probe.LocalPosition = new(x, y, 0);
        TipManager.ShowQuestMenuTips(default, () => chosen += "old", () => chosen += "old");
        Run();
        // The second call comes while the first menu is open. Single demands that one menu
        // remains, and the click may not run an "old" choice.
        TipManager.ShowQuestMenuTips(new(probe.Position.X, probe.Position.Y), () => chosen += "normal", () => chosen += "hard");
        var menu = layer.SceneObject.GetComponentsBelow<QuestMenuTipScript>().Single();
        Assert.Equal(shownX, MathF.Round(menu.Transform.AnchoredPosition.X));
        // Taking off half the menu's height leaves the gap between the mark and the nearer edge,
        // about 150.
        Assert.InRange(side * (menu.Transform.AnchoredPosition.Y - y) - menu.Transform.Size.Y / 2, 140, 160);
        menu.GameButton2.ExecuteClickEvent();
        Assert.Equal("hard", chosen);
    }

    static void SetClock(long seconds) => PlayerInfoModel.Instance.LoadServerTime(seconds * 1000);

    /// <summary>
    /// Calls the handler directly by the message's id, without a connection.
    /// </summary>
    static void Receive(msg_base message) => MsgHandler.RealCall(message._msgid(), message);

    /// <summary>
    /// Start and end are given in seconds. The default rarity 0 is for events where it does not
    /// matter, such as a race or a tower.
    /// </summary>
    static DActivityBarrierInfo Event(int id, QuestMainType kind, int rarity = 0, long start = Start) =>
        new()
        {
            activeRefresh = new()
            {
                activitySN = id,
                activeMainType = (int)kind,
                rarityLevel = rarity,
                startTime = start * 1000,
                endTime = End * 1000,
            },
        };

    /// <summary>
    /// Takes the button from a copy of the main window's prefab, so a test does not change the
    /// loaded template.
    /// </summary>
    static GameButtonQuestScript MakeButton() =>
        AssetManager
            .Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(
                ResourcePath.GetUITemplatePath("Windows_MainUI/Windows_MainUI"),
                ".prefab"
            )!
            .Copy()
            .GetComponentsBelow<GameButtonQuestScript>()
            .Single();

    static string Look(GameButtonQuestScript button)
    {
        // The button needs a run to catch up with the level, the clock and the events. Single then
        // also checks that exactly one of the three looks is active.
        Run();
        return new[] { button.Rect_None, button.Rect_MonthRace, button.Rect_Special }.Single(look => look.ActiveSelf).Name[
            "Rect_".Length..
        ];
    }
}
