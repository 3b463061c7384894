/*
 * Plays the server's part with messages, opens the windows and reads sizes, texts and requests
 * from them. Announce delivers a list with one event and returns that event as QuestMapModel holds
 * it, and ShowLevels opens the window of its levels. Tests that count requests call Listen before
 * the first click and look at Sent at the end.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;

/// <summary>What the windows of events, race and tower work out by themselves: sizes, bands, and when to ask the server.</summary>
public sealed class EventWindowTests : GameTest
{
    const int Id = 9;
    /// <summary>
    /// These go into activeType, which is a key to a set of levels and not a count: 40 goes with
    /// floor 504001, and 1 with levels 500101 to 500103.
    /// </summary>
    const int SeasonLevels = 8;
    const int RaceLevels = 20;
    const int TowerFloors = 40;
    const int FirstFloor = 504001;
    /// <summary>
    /// In milliseconds, like the endTime that it is added to.
    /// </summary>
    const long Hour = 3_600_000;

    static BabylonTowerModel Tower => BabylonTowerModel.Instance;

    /// <summary>
    /// The two short cases agree with a room 1240 high: (1240 - 720) / 2 = 260 and (1240 - 1200) /
    /// 2 = 20, both downwards. A height of 1480 does not fit, so the offset is 0 and the list
    /// scrolls.
    /// </summary>
    [Theory]
    [InlineData(7, 0, 720, -260, 240)]
    [InlineData(SeasonLevels, 1, 1200, -20, 200)]
    [InlineData(SeasonLevels, 2, 1480, 0, 340)]
    public void A_short_list_of_levels_stands_in_the_middle_of_its_room_and_a_long_one_scrolls(
        int levels,
        int difficulty,
        int height,
        int y,
        int firstRow
    )
    {
        var window = ShowLevels(Announce(QuestMainType.Season, levels), difficulty);
        var list = window.Bind<ListView>("Rect_Levels/Scroll View");
        Assert.Equal((height, y, y == 0), (list.Transform.Size.Y, list.Transform.AnchoredPosition.Y, list.Vertical));
        Assert.Equal(firstRow, list.Shown.First().Transform.Size.Y);
    }

    [Fact]
    public void An_open_list_of_levels_follows_a_new_list_of_events()
    {
        var window = ShowLevels(Announce(QuestMainType.ActiveLevel, 1), 0);
        // The same id arrives again while the window is open. With 500101 and 500102 passed,
        // 500103 must become the one level to work on, so the window may not go on showing the
        // earlier event.
        Announce(QuestMainType.ActiveLevel, 1, passed: [500101, 500102]);
        Assert.Equal(
            [500103],
            Rows<QuestActiveLevelItemScript>(window).Where(row => row.Rect_Working.ActiveSelf).Select(row => row.Level.Id)
        );
    }

    [Fact]
    public void The_race_asks_for_a_ranking_that_it_lacks_at_once_and_for_one_that_it_holds_only_after_a_while()
    {
        Listen(MsgDef.CSMonthRanking);
        var window = Show(WindowType.Window_MonthRaceInfo, Announce(QuestMainType.MonthRace, RaceLevels));
        Receive(
            new SCMonthRanking
            {
                activitySN = Id,
                difficultType = 1,
                rankings =
                {
                    new() { name = "Ada", ranking = 1 },
                },
            }
        );
        // Opening the window has already asked for difficulty 1, and the answer is here. Going to
        // 2 asks at once, as nothing is held for it, while the quick return to 1 asks for nothing.
        Choose(2);
        Choose(1);
        Run(5);
        Choose(3);
        Run(5);
        // Both runs have passed since the ranking for 1 came, so this time it is asked for again.
        Choose(1);
        Assert.Equal([1, 2, 3, 1], Sent<CSMonthRanking>().Select(request => request.difficultType));

        void Choose(int difficulty) => Click(window, $"Rect_Top/Toggle_Menu/Item{difficulty}/Background");
    }

    /// <summary>
    /// With an hour left, only the opening of the page asks. With five minutes left, one renewal is
    /// added.
    /// </summary>
    [Theory]
    [InlineData(Hour, 1)]
    [InlineData(Hour / 12, 2)]
    public void The_towers_ranking_renews_itself_only_near_the_end(long timeLeft, int requests)
    {
        Listen(MsgDef.CSBabelRankInfo);
        Announce(QuestMainType.BabylonTower, TowerFloors, timeLeft: timeLeft);
        Click(Show(WindowType.Window_BabylonTowerInfo), "Rect_MenuItems/Item2/Background");
        // One more than the interval is enough for one renewal and too short for a second.
        Run(ConfConstants.Int("TOWER_QUEST_INITIATIVE_REQUEST_INTERVAL") + 1);
        Assert.Equal(requests, Sent<CSBabelRankInfo>().Count);
    }

    /// <summary>
    /// Seven prizes fit in a row: 7 give 224, 8 give 360 and 15 give 496, so a further row adds
    /// 136, and no prizes still take one row. A worst rank of 0 leaves the band open downwards,
    /// which is why 500 is inside "51 and below". A player's rank of 0 is in no band.
    /// </summary>
    [Theory]
    [InlineData(4, 10, 7, 7, "Rank\n4-10", true, 224)]
    [InlineData(4, 10, 11, 8, "Rank\n4-10", false, 360)]
    [InlineData(51, 0, 500, 15, "Rank\n51 and below", true, 496)]
    [InlineData(1, 1, 0, 0, "Rank\n1", false, 224)]
    public void A_band_of_ranks_is_marked_for_who_is_in_it_and_grows_with_its_prizes(
        int best,
        int worst,
        int rank,
        int prizes,
        string title,
        bool isMarked,
        int height
    )
    {
        var drop = new DDropInfo
        {
            bonus =
            [
                .. Enumerable.Repeat(
                    new DBonus
                    {
                        type = BonusType.Item,
                        amountType = 601,
                        amount = 1,
                    },
                    prizes
                ),
            ],
        };
        // The avatar takes no cell: with seven items beside it the height is still that of one
        // row.
        drop.bonus.Add(new() { type = BonusType.Avatar });
        Announce(QuestMainType.BabylonTower, TowerFloors);
        Receive(
            new SCRankReward
            {
                rankInfo =
                {
                    new()
                    {
                        // rankEnd carries the better, smaller number and rankBegin the worse one.
                        rankEnd = best,
                        rankBegin = worst,
                        reward = drop,
                    },
                },
            }
        );
        Receive(new SCBabelRankInfo { selfRank = rank });
        // A later answer without a rank of the player must not wipe out the one already known, or
        // the marks expected below would be lost.
        Receive(new SCBabelRankInfo());
        var window = Show(WindowType.Window_BabylonTowerInfo);
        Click(window, "Rect_MenuItems/Item3/Background");
        var row = Assert.Single(Rows<BabylonTowerAwardItemScript>(window));
        Assert.Equal((title, isMarked, height), (row.Text_Title.Content, row.GameButton_Help.SceneObject.ActiveSelf, row.Transform.Size.Y));
    }

    [Fact]
    public void A_box_offers_the_first_blessing_that_can_still_grow()
    {
        Listen(MsgDef.CSBabelSelectBuff);
        // times is how often a blessing can be taken, and the currBuff sent next lists the ones
        // held, with repeats. That makes 7801 full at 1/1 and 7803 open at 2/3, while 7802 has no
        // entry and shows 0/0.
        Receive(
            new SCTowerBuff
            {
                towerBuff =
                {
                    new() { sn = 7801, times = 1 },
                    new() { sn = 7803, times = 3 },
                },
            }
        );
        Receive(new SCBabelTowerMainInfo { result = true, currBuff = [7803, 7801, 7803] });
        var window = Show(
            WindowType.Window_BabylonChooseBless,
            new Window_BabylonChooseBlessScript.Param([7801, 7802, 7803], Id, FirstFloor)
        );
        var rows = Rows<BabylonChooseBlessItemScript>(window).OrderBy(row => row.BlessId).ToList();
        Assert.Equal(["1/1", "0/0", "2/3"], rows.Select(row => row.mCountText.Content));
        // A click on the full blessing must not move the choice away from 7803, which the window
        // picked by itself.
        rows[0].mSelectBtn.ExecuteClickEvent();
        Click(window, "content/gameButton_OK");
        Assert.Equal((7803, FirstFloor), Sent<CSBabelSelectBuff>().Select(request => (request.buffId, request.floorId)).Single());
        // Asking alone changes nothing: the counts are still those of currBuff.
        Assert.Equal([(7801, 1), (7803, 2)], Tower.GetZhufuSkill());
    }

    [Fact]
    public void A_refused_battle_of_the_first_week_is_explained()
    {
        Receive(new SCBeginnerQuestBattle { errorCode = 1 });
        Assert.True(WindowManager.IsOpen(WindowType.Window_TwiceNotarize));
    }

    static UIWindow ShowLevels(QuestInfo quest, int difficulty) =>
        Show(WindowType.Window_QuestInfo, new Window_QuestInfoScript.Param(quest, difficulty, IsEffect: false));

    /// <summary>
    /// Takes the same way as a message from the server, and the list in it replaces the events of
    /// an earlier call. The ids in passed count as levels already won, and null means none.
    /// </summary>
    static QuestInfo Announce(QuestMainType kind, int levels, long timeLeft = Hour, List<int>? passed = null)
    {
        var plan = new DActiveRefreshInfo
        {
            activitySN = Id,
            activeMainType = (int)kind,
            activeType = levels,
            endTime = Now + timeLeft,
        };
        Receive(
            new SCActivityBarrierInit
            {
                infos =
                {
                    new() { activeRefresh = plan, stageSns = passed ?? [] },
                },
            }
        );
        return QuestMapModel.Instance.GetQuestInfo(Id)!;
    }
}
