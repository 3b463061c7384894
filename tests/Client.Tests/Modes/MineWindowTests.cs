/*
 * Opens the real mine windows and plays the server by hand, with answers that are late, refused,
 * oddly filled or missing. The constructor starts listening for the four requests the tests count
 * and sets up a team with energy and two of five levels open. Helpers build on each other: Prepare
 * opens the battle window, Match gives it an opponent, and Attack presses the button and leaves
 * the battle unanswered. Time passes when a test calls Run, so animations and timeouts are stepped
 * through explicitly.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;

/// <summary>What the servers of the journeys never do: very long lists, odd pages, late and refusing answers.</summary>
public sealed class MineWindowTests : GameTest
{
    const int Rich = 101;
    const int Poor = 103;

    public MineWindowTests()
    {
        Listen(MsgDef.CSMineInfos, MsgDef.CSMineMatch, MsgDef.CSMineBattle, MsgDef.CSClearNewLog);
        // Later tests lean on these numbers: with activeLevel 2, level 3 is locked in the list and
        // in the selector, and team 301 is the one that Prepare fills.
        Receive(
            new SCMineInit
            {
                warInfos = [new() { teamId = 301, energy = 3 }],
                activeLevel = 2,
                maxLevel = 5,
            }
        );
    }

    static MineBattleModel Mines => MineBattleModel.Instance;

    /// <summary>
    /// Pages 2 to 21 are at hand. From 12 nothing is asked; from 4 and 19 the request starts ten
    /// before the page being left, at least at 1, so 19 gives 9. The step itself doesn't wait for
    /// the answer.
    /// </summary>
    [Theory]
    [InlineData(12, "Left", null, 11)]
    [InlineData(4, "Left", 1, 3)]
    [InlineData(19, "Right", 9, 20)]
    public void A_step_asks_for_more_pages_only_near_the_end_of_those_at_hand(int from, string button, int? asked, int to)
    {
        var list = OpenList(from, first: 2, last: 21);
        Click(list, $"Rect_Pages/GameButton_{button}");
        Run(1);
        Assert.Equal((asked, $"{to}/250"), (Sent<CSMineInfos>().SingleOrDefault()?.page, PageText(list)));
    }

    /// <summary>
    /// After two presses of PageSpeed a leap covers 100 pages: 30 becomes 130 and the request
    /// starts at 120, while to the left it stops at page 1.
    /// </summary>
    [Theory]
    [InlineData("Right", 120, 130)]
    [InlineData("Left", 1, 1)]
    public void A_leap_waits_for_its_pages_and_can_be_asked_for_again_if_they_are_lost(string button, int asked, int to)
    {
        var list = OpenList(30, first: 20, last: 40);
        Click(list, "Rect_Pages/GameButton_PageSpeed");
        Click(list, "Rect_Pages/GameButton_PageSpeed");
        Click(list, $"Rect_Pages/GameButton_{button}");
        // The second press repeats the same request, since the first has had no answer. Until one
        // comes, the list stays on page 30.
        Click(list, $"Rect_Pages/GameButton_{button}");
        Assert.Equal([asked, asked], Sent<CSMineInfos>().Select(static request => request.page));
        Assert.Equal(30, Mines.mineListCurPage);
        Receive(Pages(asked, asked + 20));
        Run(1);
        Assert.Equal($"{to}/250", PageText(list));

        // An answer that no leap has asked for leaves the list where it is.
        Mines.mineListCurPage = 60;
        // The new total is taken over, but the page stays at 60, which lies within the pages
        // received.
        Receive(Pages(50, 70, count: 249));
        Assert.Equal("60/249", PageText(list));
        Assert.NotEmpty(Rows<MineListItemElem>(list));
    }

    [Fact]
    public void A_level_that_has_shrunk_shows_its_last_page()
    {
        var list = OpenList(30, first: 20, last: 40);
        // Page 30 no longer exists among 25, so the list falls back to the last one.
        Receive(Pages(15, 25, count: 25));
        Assert.Equal("25/25", PageText(list));
    }

    [Fact]
    public void A_page_shows_no_more_mines_than_it_has_places()
    {
        var list = OpenList(1, first: 1, last: 1);
        // Ids follow the positions here. Of the two rich mines just id 1 is shown, kind 999 at id
        // 2 gets no place, and the poor ones fill four places with 3 to 6, leaving out 7.
        int[] kinds = [Rich, Rich, 999, Poor, Poor, Poor, Poor, Poor];
        var reply = Pages(1, 1);
        reply.pages[0].mines =
        [
            .. kinds.Select(
                static (kind, id) =>
                    new DMineInfo
                    {
                        mineId = id,
                        mineSn = kind,
                        isNpc = true,
                    }
            ),
        ];
        Receive(reply);
        Assert.Equal([1, 3, 4, 5, 6], Rows<MineListItemElem>(list).Select(static place => place.mMineInfo!.mineId).Order());
    }

    [Fact]
    public void A_level_that_opens_can_be_chosen_at_once()
    {
        var list = OpenList(1, first: 1, last: 21);
        Assert.True(Shows(list, "Lv_Toggle_Group/Toggle_3/Lock"));
        // The lock must go on the server's update alone, without closing the list or asking for
        // its pages again.
        Receive(new SCMineUpdate { activeLevel = 3 });
        Assert.False(Shows(list, "Lv_Toggle_Group/Toggle_3/Lock"));
        Assert.Empty(Sent<CSMineInfos>());
    }

    /// <summary>
    /// Codes 203 and 205 leave the window usable, so a second press sends a second request. Code
    /// 210 brings a notice instead, and confirming it closes the window.
    /// </summary>
    [Theory]
    [InlineData(203, true)]
    [InlineData(205, true)]
    [InlineData(210, false)]
    public void A_refused_attack_leaves_no_blocker(int code, bool staysOpen)
    {
        var window = Attack();
        Receive(new SCMineBattle { errorCode = code });
        Assert.False(Shows(window, "GameButton_BeforBattleBG"));
        if (staysOpen)
            Click(window, "Rect_Bottom/gameButton_Attack");
        else
            Click(Opened(WindowType.Window_TwiceNotarize), "GameButton_OK");
        Assert.Equal((staysOpen, staysOpen ? 2 : 1), (window.IsOpen, Sent<CSMineBattle>().Count));
    }

    [Fact]
    public void A_battle_that_cannot_be_played_leaves_no_blocker()
    {
        var window = Attack();
        // The answer reports success but carries no battle to play; the blocker has to go all the
        // same.
        Receive(new SCMineBattle { result = true });
        Assert.False(Shows(window, "GameButton_BeforBattleBG"));
    }

    [Fact]
    public void An_attack_without_an_answer_holds_the_window_for_fifteen_seconds()
    {
        var window = Attack();
        // One second short of the limit, neither another attack nor going back gets through.
        Run(14);
        Click(window, "Rect_Bottom/gameButton_Attack");
        window.OnBack();
        Assert.Equal((true, 1), (window.IsOpen, Sent<CSMineBattle>().Count));
        // This makes 16 seconds in all, past the limit, so the window lets itself be closed
        // without an answer.
        Run(2);
        window.OnBack();
        Assert.False(window.IsOpen);
    }

    [Fact]
    public void A_match_that_is_not_allowed_leaves_no_window_waiting()
    {
        var window = Prepare();
        // Code 203 closes the window at this stage, whereas as an answer to the attack itself it
        // leaves the window open.
        Receive(new SCMineMatch { errorCode = 203 });
        Assert.False(window.IsOpen);
    }

    [Fact]
    public void A_revenge_that_is_refused_with_a_notice_ends_in_the_hub()
    {
        // No heroes are needed to get here: Avenge opens the same window from a log entry rather
        // than from a mine.
        HeroModel.Instance.Load([], []);
        Window_MineReadyToBattleScript.Avenge(new() { id = 1 });
        Opened(WindowType.Window_MineReadyToBattle);
        Receive(new SCMineMatch { errorCode = 201 });
        Click(Opened(WindowType.Window_TwiceNotarize), "GameButton_OK");
        Assert.True(Opened(WindowType.Window_MineWarReady).IsOpen);
    }

    /// <summary>
    /// An entry needs four numbers, the last two being the least and greatest amount: 1,3 shows as
    /// 1-3, and 200,200 as a single 200. In the second row an entry starting with 3, one with three
    /// numbers and one with id 99999 show nothing.
    /// </summary>
    [Theory]
    [InlineData("2,4004,1,3;1,6,200,200", "1-3 200")]
    [InlineData("3,4004,1,3;1,6,200;2,99999,1,1", "")]
    [InlineData("", "")]
    public void Only_whole_entries_of_resources_and_items_show_as_rewards(string rewards, string amounts)
    {
        var cells = Rows<MineBattleReadyBonusItemScript>(Match(rewards));
        Assert.Equal(amounts, string.Join(' ', cells.Select(static cell => cell.numText.Content)));
    }

    /// <summary>
    /// Three new reports are cleared with one request, and with none unseen no request is sent.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(3, 1)]
    public void Closing_the_log_clears_only_what_was_new(int unseen, int requests)
    {
        Receive(new SCMineUpdate { newLogAmount = unseen });
        Click(Show(WindowType.Window_MineBattleLog), "gameButton_Next");
        Assert.Equal(requests, Sent<CSClearNewLog>().Count);
    }

    [Fact]
    public void The_selector_unfolds_takes_an_open_level_and_folds()
    {
        var host = UITemplate.Add<Transform>("Window_MineBattle/MineListLvSelector", LayerManager.UIRootObject!.Transform);
        var selector = new MineListLvAnim();
        selector.Init(host);
        selector.OnOpen();
        // Level 3 is locked, so choosing it folds the list without a request. Going through 2
        // afterwards shows that the selector still works.
        foreach (var level in new[] { 3, 2 })
        {
            host.Bind<GameButton>("Rect_Sort/GameButton_Lv").ExecuteClickEvent();
            // A click while the list is still unfolding must be ignored: it goes on to its full
            // length, with the fifth item at -400, and level 1 is never asked for.
            Item(1).GameButton_Lv.ExecuteClickEvent();
            Run(0.5f);
            Assert.Equal(-400, Item(5).Transform.LocalPosition.Y);
            Item(level).GameButton_Lv.ExecuteClickEvent();
            Run(0.5f);
            Assert.False(host.Bind<SceneObject>("Rect_Sort/LevelListGroup").ActiveSelf);
        }
        selector.OnClose();
        // Single covers the whole run, so neither the early click on 1 nor the locked 3 has sent
        // anything.
        Assert.Equal(2, Sent<CSMineInfos>().Single().level);

        // The items stand in reverse order, so level 1 is the last one. Inactive ones are included
        // because the list may be folded.
        MineListLvItem Item(int level) => host.SceneObject.GetComponentsBelow<MineListLvItem>(includeInactive: true)[^level];
    }

    [Fact]
    public void The_general_offer_of_energy_sends_a_tired_team_to_the_shop_for_lamps()
    {
        var offer = Show(WindowType.Window_OutOfPveEnergy, new Window_OutOfPveEnergyScript.Param { energyType = EnergyType.MineEnergy });
        Assert.Equal(
            [true, false, false],
            new[] { "GameButton_Buy", "GameButton_Use", "GameButton_OK" }.Select(button => Shows(offer, button))
        );
    }

    static string PageText(UIWindow list) => TextAt(list, "Rect_Pages/page_bg/page_text");

    /// <summary>
    /// Builds an answer for the pages first to last, both included, with one mine apiece whose id
    /// is the page number. The total is given apart, so it can be smaller or larger than the pages
    /// sent.
    /// </summary>
    static SCMineInfos Pages(int first, int last, int count = 250) =>
        new()
        {
            level = 1,
            maxPage = count,
            pages =
            [
                .. Enumerable
                    .Range(first, last - first + 1)
                    .Select(static page => new DMinePageInfo
                    {
                        page = page,
                        mines =
                        [
                            new()
                            {
                                mineId = page,
                                mineSn = Rich,
                                isNpc = true,
                            },
                        ],
                    }),
            ],
        };

    static UIWindow OpenList(int page, int first, int last)
    {
        // Pages and position are in the model before the window opens, so opening needs no request
        // and the tests count just what their clicks send.
        Receive(Pages(first, last));
        Mines.mineListCurPage = page;
        return Show(WindowType.Window_MineList);
    }

    static UIWindow Prepare()
    {
        var teams = EditTeamNewModel.Instance;
        var hero = new HeroData();
        hero.InitData(
            new DHero
            {
                id = 1,
                confId = 1101,
                level = 1,
                rank = 1,
            }
        );
        HeroModel.Instance.Load([1], [hero]);
        // The team has to be registered before its data can be fetched; hero 1 is then put into it
        // so that there is someone to attack with.
        teams.SCTeamUpdate(new() { mineTeams = { 301 } });
        teams.GetTeamData(301).heroDict[1] = 1;
        Window_MineReadyToBattleScript.Attack(
            Mines.mCurClickMine = new()
            {
                mineId = 5,
                mineSn = Rich,
                isNpc = true,
            }
        );
        return Opened(WindowType.Window_MineReadyToBattle);
    }

    static UIWindow Match(string rewards)
    {
        var window = Prepare();
        Receive(
            new SCMineMatch
            {
                result = true,
                opponentInfo = new(),
                rewards = rewards,
            }
        );
        // Gives the window half a second to take in the match before a test reads rewards or
        // presses the attack button.
        Run(0.5f);
        return window;
    }

    /// <summary>
    /// Ends with one CSMineBattle sent and the window blocked, with an empty reward list. The
    /// caller decides which answer comes, if one comes.
    /// </summary>
    static UIWindow Attack()
    {
        var window = Match("");
        Click(window, "Rect_Bottom/gameButton_Attack");
        return window;
    }
}
