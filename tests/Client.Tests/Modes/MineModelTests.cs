/*
 * Drives the mine models without windows: requests are read back through Sent, server messages go
 * in through Receive, and the assertions look at the model's pages, teams, logs and red dots. The
 * first message of a test usually lays the ground, and a later one changes it, so their order
 * matters. Two tests at the end check plain calculations, the load of a cart and the cleaning of a
 * holder's name.
 */
using msg;
using Orvex.UI;

public sealed class MineModelTests : GameTest
{
    static MineBattleModel Mines => MineBattleModel.Instance;

    /// <summary>
    /// The page asked for is the wanted one less ten, but at least 1: 25 gives 15, while 11 and 0
    /// give 1. Asking for the first page overrides the number.
    /// </summary>
    [Theory]
    [InlineData(0, false, 1)]
    [InlineData(11, false, 1)]
    [InlineData(25, false, 15)]
    [InlineData(25, true, 1)]
    public void Pages_are_asked_for_from_ten_before_the_wanted_one(int page, bool toFirst, int asked)
    {
        Listen(MsgDef.CSMineInfos);
        Mines.RequestMineInfo(page, toFirst, false, false);
        Assert.Equal((asked, toFirst), Sent<CSMineInfos>().Select(static request => (request.page, request.firstPage)).Single());
    }

    [Fact]
    public void The_answer_after_a_battle_opens_nothing_and_the_next_one_does()
    {
        var opened = 0;
        using var events = new Subscriptions();
        events.Add(ApplicationCMD.OpenMineListEvent, () => opened++);
        // The battleRequestData flag silences one answer and is then used up, which is why the
        // second answer opens the list.
        Mines.RequestMineInfo(1, false, false, battleRequestData: true);
        Receive(new SCMineInfos { level = 2 });
        // With no pages at hand the bounds are int.MaxValue and -1, so whichever page comes first
        // narrows both.
        Assert.Equal((0, int.MaxValue, -1), (opened, Mines.curMinPageIndex, Mines.curMaxPageIndex));

        // Page 4 comes twice and the later copy, with level 2, wins. The bounds follow the page
        // numbers, not their order in the answer.
        Receive(new SCMineInfos { level = 2, pages = [new() { page = 4 }, new() { page = 3 }, new() { page = 4, level = 2 }] });
        Assert.Equal((1, 3, 4, 2), (opened, Mines.curMinPageIndex, Mines.curMaxPageIndex, Mines.GetMinePageInfoByPage(4)!.level));
    }

    /// <summary>
    /// Pages go stale when the level is the shown one, the version differs from the 5 at hand and
    /// no battle is running. Each of the last three rows breaks one of these conditions.
    /// </summary>
    [Theory]
    [InlineData(1, 9, false, true)]
    [InlineData(1, 5, false, false)]
    [InlineData(2, 9, false, false)]
    [InlineData(1, 9, true, false)]
    public void Only_a_new_version_of_the_shown_level_makes_the_pages_stale(int level, long version, bool isInBattle, bool isStale)
    {
        Receive(
            new SCMineInfos
            {
                level = 1,
                version = 5,
                pages = [new() { page = 1, mines = [new() { mineId = 3 }] }],
            }
        );
        BattleManager.Instance.IsInBattle = isInBattle;
        Receive(
            new SCMineInfoUpdate
            {
                refresh = [new() { level = level, version = version }],
                change = [new() { mineId = 3, power = 70 }, new() { mineId = 4 }],
            }
        );
        Assert.Equal(isStale, Mines.isForceUpdate);
        // During a battle even the change of power is left out. Mine 4 is on no loaded page, and
        // Single shows that it isn't added.
        Assert.Equal(isInBattle ? 0 : 70, Mines.GetMinePageInfoByPage(1)!.mines.Single().power);
    }

    [Fact]
    public void A_team_takes_its_last_change_and_an_unknown_one_is_dropped()
    {
        Receive(new SCMineInit { warInfos = [Team(301, 5)] });
        // Additions go before changes, so 302 enters with 10 and ends at 8. For 301 the later 3
        // replaces 4, and the unknown 303 isn't created, which reads as energy 0.
        Receive(new SCMineUpdate { warInfoAdd = [Team(302, 10)], warInfoMod = [Team(301, 4), Team(303, 9), Team(301, 3), Team(302, 8)] });
        Assert.Equal([3, 8, 0], new[] { 301, 302, 303 }.Select(Mines.GetEnergyByTeamId));

        static DMineTeamInfo Team(int id, int energy) => new() { teamId = id, energy = energy };
    }

    [Fact]
    public void Neither_an_activity_nor_the_chosen_team_outlasts_the_account()
    {
        Receive(
            new SCMineInit
            {
                warInfos = [new() { teamId = 303 }],
                activity = new() { activeId = 201, status = MineStage.Runs },
            }
        );
        // The chosen team is a static of the window's script, so it would outlast the account if
        // ClearData and the next init didn't replace it.
        Window_MineWarReadyScript.playerSelectTeamId = 303;
        Assert.Equal((true, 303), (MineActivity.IsTruce, Window_MineWarReadyScript.playerSelectTeamId));

        Mines.ClearData();
        Receive(new SCMineInit { warInfos = [new() { teamId = 301 }] });
        Assert.Equal((false, 301), (MineActivity.IsTruce, Window_MineWarReadyScript.playerSelectTeamId));
    }

    [Fact]
    public void New_reports_light_four_dots()
    {
        int[] dots = [RedDotType.Quests, RedDotType.QuestsMineWar, RedDotType.QuestsMineLog, RedDotType.QuestsMapMineWar];
        // The quest dot already holds 1, so Quests shows 1 + 2 = 3 while the three mine dots show
        // 2.
        QuestMapModel.Instance.questRedDot = 1;
        Receive(new SCMineInit { newLogAmount = 2 });
        // An update that doesn't mention newLogAmount must leave the dots alone; an explicit 0
        // puts them out.
        Receive(new SCMineUpdate());
        Assert.Equal([3, 2, 2, 2], dots.Select(RedDotManager.Instance.GetPoint));
        Receive(new SCMineUpdate { newLogAmount = 0 });
        Assert.Equal([1, 0, 0, 0], dots.Select(RedDotManager.Instance.GetPoint));
    }

    [Fact]
    public void The_log_keeps_attacks_and_defences_apart_with_the_newest_first()
    {
        var log = MineBattleLogModel.Instance;
        // The double 7 is kept once, and the keys run from the highest id down.
        Receive(new SCMineInit { logs = [Entry(7, true), Entry(12, true), Entry(9, false), Entry(7, true)] });
        Assert.Equal([12, 7], log.attackLogs.Keys);
        // A changed entry that isn't known yet, 8, is added, and deleting the unknown 99 is
        // ignored.
        Receive(
            new SCMineUpdate
            {
                logAdd = [Entry(13, false)],
                logMod = [Entry(8, true)],
                logDel = [7, 99],
            }
        );
        Assert.Equal([12, 8], log.attackLogs.Keys);
        Assert.Equal([13, 9], log.defLogs.Keys);

        static DMineBattleLog Entry(int id, bool isAttacker) => new() { id = id, isAttacker = isAttacker };
    }

    /// <summary>
    /// Ore grows by speed per minute: 100 + 2 * 30 = 160, cut to 150 when there is no more room. A
    /// quarter ore a minute makes 0.75 after three minutes, too little to collect, and exactly 1
    /// after four. One millisecond of waiting left is enough to refuse.
    /// </summary>
    [Theory]
    [InlineData(100, 2, 30, 1000, 0, 160, true)]
    [InlineData(100, 2, 30, 150, 0, 150, true)]
    [InlineData(100, 2, 30, 1000, 1, 160, false)]
    [InlineData(0, 0.25, 3, 1000, 0, 0, false)]
    [InlineData(0, 0.25, 4, 1000, 0, 1, true)]
    public void The_cart_is_emptied_from_one_whole_ore_on(int stored, double speed, int minutes, int room, int wait, int ore, bool isReady)
    {
        var cart = new DMineCarInfo
        {
            storeNum = stored,
            speed = speed,
            storeNumTime = Now - minutes * 60_000,
            nextCollectTime = Now + wait,
        };
        var load = MineCartLoad.Of(cart, room, Now);
        Assert.Equal((ore, isReady), ((int)load.Stored, load.CanCollect));
    }

    /// <summary>
    /// The leading # goes, and so do colour tags in either case, but a space within the name stays.
    /// </summary>
    [Theory]
    [InlineData("#Brock", "Brock")]
    [InlineData("#Brock Stone", "Brock Stone")]
    [InlineData("<color=#FF0000>Brock</COLOR>", "Brock")]
    public void A_holders_name_loses_its_colours(string name, string shown) => Assert.Equal(shown, MineListItemElem.CheckName(name));
}
