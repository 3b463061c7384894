/*
 * Plays timed events by moving the servers' clock and checks what can be started, what is paid and
 * what a player is told. InitializeAsync puts the clock on the first moment of a round and keeps
 * it in start, from which the tests count their days. A battle runs from Start or StartRace, which
 * give a token, to End, which hands in a result under that token. What the server tells unasked is
 * read from Received or awaited with Next, so a test that needs the state told at login enters
 * again after a skip.
 */
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;
using static Kettlehelm.Servers.Tests.Support.EventRows;

namespace Kettlehelm.Servers.Tests;

/// <summary>Each test has servers of its own and begins in the first hour of all events.</summary>
public sealed class EventTests : IAsyncLifetime
{
    /// <summary>
    /// Answered outside the time of an event, before its start as well as after its end.
    /// </summary>
    const int Over = 1;
    /// <summary>
    /// Answered while the event runs, if the level isn't open to the player or belongs to another
    /// event.
    /// </summary>
    const int NotAllowed = 2;

    readonly TestServers servers = new();
    long start;

    public async Task InitializeAsync()
    {
        await servers.InitializeAsync();
        var now = servers.Host.World.Now;
        // The end of the round that now falls in is the beginning of the next, so the skip lands
        // exactly on a boundary. Times are in milliseconds, while Cycle counts days.
        start = Season.At(now, Cycle * Time.Day).End;
        servers.Skip(TimeSpan.FromMilliseconds(start - now));
    }

    public Task DisposeAsync() => servers.DisposeAsync();

    [Fact]
    public async Task Levels_are_won_in_order_and_once_a_round()
    {
        using var ada = await servers.Enter("ada");
        Assert.True(
            Told(ada, Stroll) is { isNew: true, activeRefresh: var plan } && (plan.startTime, plan.endTime) == (start, start + 2 * Time.Day)
        );
        // Takes the mark of a new event away, which the login a day later has to confirm with
        // isNew being false.
        await ada.Ask<SCClearAllActivityNewStatus>(new CSClearAllActivityNewStatus());
        Assert.Equal(NotAllowed, (await Start(ada, Stroll, stage: 2)).errorCode);
        // The level is a real one, but of the beginner quests, and must not be playable under the
        // number of the stroll.
        Assert.Equal(
            NotAllowed,
            (
                await ada.Ask<SCStageLevelActivityBattle>(
                    new CSStageLevelActivityBattle
                    {
                        activitySN = Stroll,
                        levelSN = Level(Beginners, 1, 1),
                        teamId = 1,
                    }
                )
            ).errorCode
        );

        var battle = await Start(ada, Stroll, stage: 1);
        Assert.Equal((30, "1,2"), (battle.info!.ironReward, string.Join(',', battle.info.roundInfo.Select(wave => wave.wave))));
        Assert.False((await End(ada, battle.battleToken, new())).win);
        Assert.Equal(15, ada.Received.OfType<SCHumanUpdate>().Last().human.pveEnergy);
        // The lost battle goes on under a new token, and winning it then counts as winning the
        // level.
        var secondTry = await ada.Ask<SCResurrectBattle>(new CSResurrectBattle());
        var won = await End(ada, secondTry.battleToken, new() { isWin = true });
        Assert.Equal((4, Stroll, 30), (won.battleType, won.activitySn, won.dropInfo!.iron));

        // The first is done with, and the second costs more energy than is left.
        Assert.False((await Start(ada, Stroll, stage: 1)).result);
        Assert.False((await Start(ada, Stroll, stage: 2)).result);

        // One day in, the two days of the stroll aren't over, so a new login still finds the won
        // level.
        servers.Skip(TimeSpan.FromDays(1));
        using var later = await servers.Enter("ada");
        Assert.Equal((false, Level(Stroll, 0, 1)), (Told(later, Stroll).isNew, Told(later, Stroll).stageSns.Single()));

        // This is day 1 + Cycle, one day into the next round, where the event is new again and its
        // won levels are forgotten.
        servers.Skip(TimeSpan.FromDays(Cycle));
        using var nextRound = await servers.Enter("ada");
        Assert.True(Told(nextRound, Stroll) is { isNew: true, stageSns: [] });
    }

    [Fact]
    public async Task Events_go_and_come_while_the_player_is_there_and_a_battle_begun_in_time_pays()
    {
        using var ada = await servers.Enter("ada");
        var battle = await Start(ada, Stroll, stage: 1);
        servers.Skip(TimeSpan.FromDays(2));
        // Other events may end in the same skip, so their messages are passed over until the one
        // about the stroll comes.
        while ((await ada.Next<SCActivityBarrierDel>()).activitySN != Stroll)
            continue;
        // The battle was started before the end and pays in full, while a new start is refused
        // right after.
        Assert.Equal(30, (await End(ada, battle.battleToken, new() { isWin = true })).dropInfo!.iron);
        Assert.Equal(Over, (await Start(ada, Stroll, stage: 1)).errorCode);

        // The race is announced a day before it can be run.
        servers.Skip(TimeSpan.FromDays(Cycle - 3));
        DActiveRefreshInfo coming;
        do coming = (await ada.Next<SCActivityBarrierAdd>()).barrierInfos.activeRefresh;
        while (coming.activitySN != Race);
        // The skips add up to 2 + Cycle - 3 days, one day before the next round. The start told
        // must be that of the coming round, not of the one that is over.
        Assert.Equal(start + Cycle * Time.Day, coming.startTime);
        // The race of the first round has to be taken away as well, or the client would hold two
        // of them.
        Assert.Contains(ada.Received, message => message is SCActivityBarrierDel { activitySN: Race });
        Assert.Equal(Over, (await StartRace(ada, stage: 1)).errorCode);
    }

    [Fact]
    public async Task A_trial_takes_only_its_own_team_of_allowed_heroes_and_asks_for_the_players_level()
    {
        using var ada = await servers.Enter("ada");
        await SaveTeam(ada, 1, 0, 1);
        // Team 1 holds the same two heroes that are accepted later as team 501, so it is the
        // team's number that is refused here. After that 501 is refused because nobody has been
        // saved in it.
        Assert.False((await Start(ada, Trial, stage: 1, team: 1)).result);
        Assert.False((await Start(ada, Trial, stage: 1, team: 501)).result);
        // Differs from the accepted team in its second hero alone, which shows that one hero who
        // isn't allowed spoils the team.
        await SaveTeam(ada, 501, 0, 2);
        Assert.False((await Start(ada, Trial, stage: 1, team: 501)).result);
        await SaveTeam(ada, 501, 0, 1);
        Assert.True((await End(ada, (await Start(ada, Trial, stage: 1, team: 501)).battleToken, new() { isWin = true })).win);
        // The first stage has just been won with this team, so what is missing is the player's
        // level.
        Assert.False((await Start(ada, Trial, stage: 2, team: 501)).result);

        // In the race the same columns count stars.
        await SaveTeam(ada, 102, 0);
        Assert.Equal(NotAllowed, (await StartRace(ada, stage: 1, difficulty: 2)).errorCode);
    }

    [Fact]
    public async Task Champions_fight_once_even_if_the_team_is_changed_before_the_result()
    {
        using var ada = await servers.Enter("ada");
        // The hero at place 0 begins the battle alone; the second joins the saved team while it is
        // being fought.
        var first = await SaveTeam(ada, 401, 0);
        var battle = await Start(ada, Champions, stage: 1, team: 401);
        var both = await SaveTeam(ada, 401, 0, 1);
        await End(ada, battle.battleToken, new() { isWin = true });
        // Those who were in the team at the start are recorded, not those in it at the result. The
        // one who fought then drops out of the saved team and leaves the late joiner.
        Assert.Equal(first, ada.Received.OfType<SCHeroRecordUpdate>().Single().heroRecord);
        Assert.Equal(both[1], ada.Received.OfType<SCTeamUpdate>().Last().teams.Single().items.Single().heroId);

        Assert.True((await Start(ada, Champions, stage: 2, team: 401)).result);
        // Saving a hero who has fought is still allowed; it is the start that refuses him.
        await SaveTeam(ada, 401, 0, 1);
        Assert.False((await Start(ada, Champions, stage: 2, team: 401)).result);
    }

    [Fact]
    public async Task Beginner_quests_open_day_by_day_and_end_after_two_weeks()
    {
        using var ada = await servers.Enter("ada");
        // Skipping up to SCActivityBarrierInit makes the order part of the test: the quests have
        // to arrive after the list of events.
        var quests = ada.Received.SkipWhile(message => message is not SCActivityBarrierInit).OfType<SCBeginnerQuestInit>().Single();
        // In days since start: the three levels open on days 0, 1 and 2, and the quests finish on
        // day 14.
        Assert.Equal(
            [0, 1, 2, 14],
            quests.infos.Select(level => level.activeTime).Append(quests.finishTime).Select(time => (time - start) / (double)Time.Day)
        );

        Task<SCBeginnerQuestBattle> Try(int stage) =>
            ada.Ask<SCBeginnerQuestBattle>(new CSBeginnerQuestBattle { sn = Level(Beginners, 1, stage), teamId = 1 });
        Assert.Equal(30, (await End(ada, (await Try(1)).battleToken, new() { isWin = true })).dropInfo!.iron);
        // Level 1 is already won, and level 2 doesn't open before day 1.
        Assert.Equal((false, false), ((await Try(1)).result, (await Try(2)).result));
        servers.Skip(TimeSpan.FromDays(2));
        // On day 2 both levels are open by time, but the third still waits for the second to be
        // won.
        Assert.Equal((false, true), ((await Try(3)).result, (await Try(2)).result));
        // 2 + 12 days reach the finish on day 14 exactly, which already counts as over.
        servers.Skip(TimeSpan.FromDays(12));
        Assert.Equal(Over, (await Try(2)).errorCode);

        using var veteran = await servers.Enter("ada");
        Assert.Empty(veteran.Received.OfType<SCBeginnerQuestInit>());
    }

    /// <summary>
    /// Each row has a claimed result, the number of revivals before it, and the expected points for
    /// enemies, time, matches and health, with the penalty for revivals last.
    /// </summary>
    public static TheoryData<DBattleResult, int, int[]> Scores =>
        new()
        {
            {
                new()
                {
                    // The time bonus falls by 6 a second from 600, so 25 seconds leave 600 - 150 =
                    // 450. A combo of 4 gives 4 * 30 = 120, and one of the two heroes is alive for
                    // 60.
                    isWin = true,
                    totalUseTime = 25_000,
                    highestCombo = 4,
                    heros =
                    {
                        new() { endHp = 9 },
                        new() { endHp = 0 },
                    },
                },
                0,
                [1200, 450, 120, 60, 0]
            },
            {
                new()
                {
                    // An endless time and a negative combo give 0 instead of lowering the score,
                    // and one revival costs 300.
                    isWin = true,
                    totalUseTime = int.MaxValue,
                    highestCombo = -3,
                },
                1,
                [1200, 0, 0, 0, 300]
            },
            {
                new()
                {
                    // Impossible values stop at the upper bounds of 600 and 300. Fifty living
                    // heroes count as one, since Racer saves a team of one.
                    isWin = true,
                    useTime = int.MinValue,
                    totalUseTime = -1,
                    highestCombo = int.MaxValue,
                    heros = [.. Enumerable.Repeat(new DBattleResultHero { endHp = 1 }, 50)],
                },
                0,
                [1200, 600, 300, 60, 0]
            },
            {
                new()
                {
                    // A lost battle earns no bonus even with a combo of 9. One of two monsters is
                    // dead for 400 points, and the penalty for two revivals stays at those 400
                    // instead of 2 * 300.
                    highestCombo = 9,
                    waves =
                    {
                        new()
                        {
                            monsters =
                            {
                                new() { endHp = 0 },
                                new() { endHp = 5 },
                            },
                        },
                    },
                },
                2,
                [400, 0, 0, 0, 400]
            },
        };

    [Theory]
    [MemberData(nameof(Scores))]
    public async Task A_race_battle_is_scored_within_bounds_whatever_its_result_claims(DBattleResult result, int revivals, int[] lines)
    {
        using var ada = await Racer("ada");
        var token = (await StartRace(ada, stage: 1)).battleToken;
        // Every revival replaces the token, so the result has to carry the last one.
        for (var i = 0; i < revivals; i++)
            token = (await ada.Ask<SCResurrectBattle>(new CSResurrectBattle())).battleToken;
        var answer = await End(ada, token, result);
        Assert.Equal(
            lines,
            new[] { answer.enemyDefeated, answer.timeBonus, answer.matchBonus, answer.healthBonus, answer.ContinuePenalty }
        );
        // The first revival costs 50 and the second 75, together 125. ada.Human still shows the
        // diamonds from before the battle.
        servers.Change(ada, player => Assert.Equal(ada.Human.diamond - new[] { 0, 50, 125 }[revivals], player.Human.diamond));
        // A score stands.
        Assert.False((await ada.Ask<SCResurrectBattle>(new CSResurrectBattle())).result);
    }

    [Fact]
    public async Task The_race_ranks_the_sums_of_best_scores_and_pays_once_for_all_levels()
    {
        using var ada = await Racer("ada");
        using var bob = await Racer("bob");
        Assert.Equal(
            [(2, 0, 0), (1, 1, 1), (1, 2, 0)],
            Told(ada, Race)
                .reward.Where(prize => prize.difficultyType == 1)
                .Select(prize => (prize.rewardType, prize.rankMax, prize.rankMin))
        );
        // Both reach 1200 + 300 = 1500 at 50 seconds. Bob has to run first, because a tie is won
        // by the earlier score and Ada is expected in second place.
        await Run(bob, stage: 1, seconds: 50);
        await Run(ada, stage: 1, seconds: 50);
        // 90 seconds would be worth 1260, which must not replace his better 1500.
        await Run(bob, stage: 1, seconds: 90);
        Assert.Equal((2, "1500,1500"), await Standing(ada));

        // The runs give 1200 and then 1350. The better one counts, so Ada's sum is 1500 + 1350 =
        // 2850.
        await Run(ada, stage: 2, seconds: 100);
        await Run(ada, stage: 2, seconds: 75);
        Assert.Equal((1, "2850,1500"), await Standing(ada));
        // She has won the second level twice, yet there is a single reward for having passed all.
        Assert.Equal(7, ada.Received.OfType<SCAllPassReward>().Single().dropInfo!.diamond);
        Assert.True(await bob.Ask<SCMyMonthRanking>(new CSMyMonthRanking { activitySN = Race }) is { easyRank: 2, hardRank: 0 });
        Assert.Single((await bob.Ask<SCGetPlayerInfo>(new CSGetPlayerInfo { humanId = ada.Human.id, teamId = 101 })).result!.heros);
    }

    [Fact]
    public async Task Ranks_are_final_after_the_delay_and_their_prizes_wait_for_whoever_is_away()
    {
        using var ada = await Racer("ada");
        // Bob leaves at the end of this block, so he isn't there when the prizes are given out.
        using (var bob = await Racer("bob"))
            await Run(bob, stage: 1, seconds: 50);
        Assert.False((await ada.Ask<SCObtainMonthReward>(new CSObtainMonthReward())).result);

        await SaveTeam(ada, 103, 0);
        await End(ada, (await StartRace(ada, stage: 1, difficulty: 3)).battleToken, new() { isWin = true });

        // The battle ends after the race, but before it is counted.
        var battle = await StartRace(ada, stage: 1);
        // After five days the race is over, but the ranks are still open, so the result handed in
        // now is counted.
        servers.Skip(TimeSpan.FromDays(5));
        await End(ada, battle.battleToken, new() { isWin = true });
        // The delay has passed with these ten minutes, and the ranks can't change any more.
        servers.Skip(TimeSpan.FromMinutes(10));
        // With no time used the score is 1200 + 600 = 1800, which beats Bob's 1500. Each
        // difficulty has a board and a prize of its own, so 100 + 1000 diamonds are collected
        // together below.
        Assert.Equal(
            [(1, 1800, 1, 100), (3, 500, 1, 1000)],
            (await ada.Next<SCMonthReward>()).rewards.Select(prize => (prize.difficulty, prize.score, prize.rank, prize.dropInfo!.diamond))
        );
        Assert.True((await ada.Ask<SCObtainMonthReward>(new CSObtainMonthReward())).result);
        Assert.Equal(ada.Human.diamond + 1100, (await ada.Next<SCHumanUpdate>()).human.diamond);
        Assert.False((await ada.Ask<SCObtainMonthReward>(new CSObtainMonthReward())).result);

        // The next race begins with an empty board.
        servers.Skip(TimeSpan.FromDays(Cycle - 5));
        await Run(ada, stage: 1, seconds: 100);
        Assert.Equal((1, "1200"), await Standing(ada));
        // Bob's prize has to outlast both the next race and a restart before he comes to collect
        // it.
        await servers.Restart();
        using var back = await servers.Enter("bob");
        Assert.True(back.Received.OfType<SCMonthReward>().Single().rewards is [{ score: 1500, rank: 2, dropInfo.diamond: 10 }]);
        Assert.True((await back.Ask<SCObtainMonthReward>(new CSObtainMonthReward())).result);
        Assert.False((await back.Ask<SCObtainMonthReward>(new CSObtainMonthReward())).result);
    }

    /// <summary>
    /// Reads the list sent at login and expects it once per client, so it doesn't show what has
    /// changed since.
    /// </summary>
    static DActivityBarrierInfo Told(GameClient client, int id) =>
        client.Received.OfType<SCActivityBarrierInit>().Single().infos.Single(info => info.activeRefresh.activitySN == id);

    /// <summary>Saves a team of the player's heroes with these places in their bag, and gives their ids.</summary>
    static async Task<List<int>> SaveTeam(GameClient client, int team, params int[] places)
    {
        // The places count from 0 in the order of the login message, while positions in a team
        // count from 1.
        var heroes = places.Select(place => client.Received.OfType<SCHeroInit>().Single().hero[place].id).ToList();
        var slots = heroes.Select((hero, i) => new DTeamItem { positionId = i + 1, heroId = hero });
        Assert.True(
            (
                await client.Ask<SCSaveTeam>(
                    new CSSaveTeam
                    {
                        teams =
                        {
                            new DTeam { teamType = team, items = [.. slots] },
                        },
                    }
                )
            ).result
        );
        return heroes;
    }

    static Task<SCStageLevelActivityBattle> Start(GameClient client, int id, int stage, int team = 1) =>
        client.Ask<SCStageLevelActivityBattle>(
            new CSStageLevelActivityBattle
            {
                activitySN = id,
                levelSN = Level(id, 0, stage),
                teamId = team,
            }
        );

    /// <summary>
    /// The request names no team. The tests save team 100 + difficulty beforehand, such as 103 for
    /// difficulty 3.
    /// </summary>
    static Task<SCMonthBattle> StartRace(GameClient client, int stage, int difficulty = 1) =>
        client.Ask<SCMonthBattle>(new CSMonthBattle { activitySN = Race, levelSN = Level(Race, difficulty, stage) });

    static Task<SCBattleResult> End(GameClient client, string token, DBattleResult result)
    {
        // Writes the token into the caller's own record.
        result.token = token;
        return client.Ask<SCBattleResult>(client.ResultOf(result));
    }

    static async Task Run(GameClient client, int stage, int seconds) =>
        await End(client, (await StartRace(client, stage)).battleToken, new() { isWin = true, totalUseTime = seconds * 1000 });

    /// <summary>
    /// Gives the client's own rank and the scores of the whole board from the top, for difficulty
    /// 1.
    /// </summary>
    static async Task<(int Rank, string Scores)> Standing(GameClient client)
    {
        var ranking = await client.Ask<SCMonthRanking>(new CSMonthRanking { activitySN = Race, difficultType = 1 });
        return (ranking.myrank, string.Join(',', ranking.rankings.Select(line => line.score)));
    }

    /// <summary>
    /// Enters and saves the one-hero team 101 that the races of difficulty 1 are run with. The
    /// caller has to dispose the client.
    /// </summary>
    async Task<GameClient> Racer(string name)
    {
        var client = await servers.Enter(name);
        await SaveTeam(client, 101, 0);
        return client;
    }
}
