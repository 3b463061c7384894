/*
 * Climbs the tower of TowerRows with real clients, from the first floor to the prizes at the end
 * of a round. Climber logs a player in and gives them a team for the tower. Fight then joins
 * Start, which fetches a token for a floor, with End, which reports the result under that token.
 * Overview asks for the standing. A round follows the servers' clock, so a test moves from round
 * to round by skipping days, and every skip counts from the opening hour that InitializeAsync has
 * set.
 */
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;
using static Kettlehelm.Servers.Tests.Support.TowerRows;

namespace Kettlehelm.Servers.Tests;

/// <summary>Each test has servers of its own and begins in the tower's first hour.</summary>
public sealed class TowerTests : IAsyncLifetime
{
    const int Over = 1;
    const int NotAllowed = 2;

    readonly TestServers servers = new();

    public async Task InitializeAsync()
    {
        await servers.InitializeAsync();
        var now = servers.Host.World.Now;
        // The end of the running week plus one day is the Tuesday on which the tower opens. The
        // sum is a moment in milliseconds, so the present is taken off to get the time to skip.
        servers.Skip(TimeSpan.FromMilliseconds(Season.At(now, Time.Week).End + Time.Day - now));
    }

    public Task DisposeAsync() => servers.DisposeAsync();

    [Fact]
    public async Task Floors_are_won_in_order_and_once_for_tower_energy()
    {
        using var ada = await Climber("ada");
        Assert.Equal(Over, (await ada.Ask<SCBabelBattleStart>(new CSBabelBattleStart { activitySN = -1, floor = FirstFloor })).errorCode);
        // The second floor stays shut until the first is won.
        Assert.Equal(NotAllowed, (await Start(ada, stage: 2)).errorCode);

        // A lost battle keeps the points for the enemies it felled, and a worse one takes none of them.
        var lost = await Fight(ada, 1, new() { waves = { new DBattleResultWave { monsters = { new DBattleResultMonster() } } } });
        Assert.Equal((333, null), (lost.enemyDefeated, lost.dropInfo));
        await Fight(ada, 1, new());
        // An absurd combo shows that the bonus has a limit: it stays at 250.
        var won = await Fight(ada, 1, new() { isWin = true, highestCombo = int.MaxValue });
        Assert.Equal((8, TowerId, 1000, 250, 70), (won.battleType, won.activitySn, won.enemyDefeated, won.matchBonus, won.dropInfo!.iron));

        // The result window finds the new floor and total, and the old best that the result has to beat.
        var told = ada.Received.OfType<SCBabelTowerMainInfo>().Last();
        // The total is already 1000 + 250 = 1250, while the floor still shows 333, the best before
        // this battle.
        Assert.Equal((1, 1250, 333, FirstFloor), (told.currFloor, told.score, told.floorScore.Single().point, told.stageSns.Single()));
        // Asked for afterwards, the floor shows its new best.
        Assert.Equal(1250, (await Overview(ada)).floorScore.Single().point);
        Assert.Equal(NotAllowed, (await Start(ada, stage: 1)).errorCode);

        // Three battles at 1 energy each have left 7, and the refused starts have cost nothing.
        // The usual energy is still what it was at login.
        servers.Change(ada, player =>
        {
            Assert.Equal((7, ada.Human.pveEnergy), (player.Human.babelEnergy, player.Human.pveEnergy));
            player.Human.babelEnergy = 0;
        });
        // The second floor is open by now, so only the lack of energy can be the reason.
        Assert.Equal(NotAllowed, (await Start(ada, stage: 2)).errorCode);
    }

    [Fact]
    public async Task A_passed_floor_gives_one_of_its_blessings_up_to_the_limit_and_for_one_round()
    {
        using var ada = await Climber("ada");
        Assert.Equal(
            [(Whetstone, 2), (Tea, 1)],
            ada.Received.OfType<SCTowerBuff>().Single().towerBuff.Select(limit => (limit.sn, limit.times))
        );
        await Fight(ada, 1, new() { isWin = true });
        await Fight(ada, 2, new() { isWin = true });
        (int Stage, int Blessing, bool IsGiven)[] choices =
        [
            (3, Tea, false),
            (1, 0, false),
            (1, Tea, true),
            (1, Whetstone, false),
            (2, Tea, false),
            (2, Whetstone, true),
        ];
        foreach (var (stage, blessing, isGiven) in choices)
            Assert.Equal(
                isGiven,
                (
                    await ada.Ask<SCBabelSelectBuff>(
                        new CSBabelSelectBuff
                        {
                            activitySN = TowerId,
                            floorId = FirstFloor + stage - 1,
                            buffId = blessing,
                        }
                    )
                ).result
            );
        // Blessings are listed in the order in which they were chosen.
        Assert.Equal([Tea, Whetstone], (await Overview(ada)).currBuff);

        // The next round comes by itself, and begins from nothing.
        servers.Skip(TimeSpan.FromDays(7));
        var fresh = await ada.Next<SCBabelTowerMainInfo>();
        Assert.Equal((0, 0, 0), (fresh.currFloor, fresh.score, fresh.ranking));
        Assert.Empty(fresh.currBuff.Concat(fresh.openedBox).Concat(fresh.stageSns));
    }

    [Fact]
    public async Task A_round_ends_with_one_prize_for_each_climber_even_for_one_who_comes_weeks_later()
    {
        // Bo leaves after a single victory without any bonus, worth 1000 points, and stays away
        // until the round is long over.
        using (var bo = await Climber("bo"))
            await Fight(bo, 1, new() { isWin = true });
        using var ada = await Climber("ada");
        // The combo and the surviving hero add 300 to a floor's 1000 points, so two floors make
        // 2600.
        var best = new DBattleResult
        {
            isWin = true,
            highestCombo = 10,
            heros = [new() { endHp = 1 }],
        };
        await Fight(ada, 1, best);
        await Fight(ada, 2, best);
        // Lines without a player's id are left out, so that only Ada and Bo are compared.
        var lines = (await ada.Ask<SCBabelRankInfo>(new CSBabelRankInfo { activitySN = TowerId })).rankings.FindAll(line => line.id > 0);
        Assert.Equal([(2, 2600), (1, 1000)], lines.Select(line => (line.floor, line.score)));
        var bands = ada.Received.OfType<SCRankReward>().Single().rankInfo;
        Assert.Equal([(1, 1, 300), (2, 0, 20)], bands.Select(band => (band.rankEnd, band.rankBegin, band.reward.diamond)));

        // A battle that began in time still counts.
        var last = await Start(ada, stage: 3);
        // Five days after the Tuesday of the opening the tower is shut: new battles are refused,
        // but the one that has its token can still end.
        servers.Skip(TimeSpan.FromDays(5));
        Assert.Equal(Over, (await Start(ada, stage: 3)).errorCode);
        await End(ada, last, best);
        // The result waits for the delay of 600 seconds in TowerRows, which leaves time for such
        // late battles.
        servers.Skip(TimeSpan.FromMinutes(10));
        var result = await ada.Next<SCSendSettlementUI>();
        // Three floors at 1300 points make 3900. The prize expected depends on the rank that the
        // server gives.
        Assert.Equal((3, 3900, result.ranking == 1 ? 300 : 20), (result.floor, result.score, result.reward.diamond));

        // With the five days before, this is a Wednesday three weeks on, so the tower is open and
        // Ada can play a newer round before Bo returns.
        servers.Skip(TimeSpan.FromDays(17));
        await Fight(ada, 1, best);
        // Bo's result must come from the stored data, not from the memory of the running servers.
        await servers.Restart();
        using var back = await servers.Enter("bo");
        Assert.Equal(1000, back.Received.OfType<SCSendSettlementUI>().Single().score);
        // The second request must not pay again: the last total is 20 above the one at login.
        back.Send(new CSCollectBabelReward());
        back.Send(new CSCollectBabelReward());
        Assert.Equal(
            back.Human.diamond + 20,
            (await back.All<SCHumanUpdate>()).Last(update => update.human.diamondSpecified).human.diamond
        );
    }

    [Fact]
    public async Task A_climber_whose_login_closes_the_round_hears_of_the_result_once()
    {
        using (var ada = await Climber("ada"))
            await Fight(ada, 1, new() { isWin = true });
        // Nobody is online after the restart when the round runs out, so the login is what meets
        // the unfinished round.
        await servers.Restart();
        servers.Skip(TimeSpan.FromDays(5.5));
        using var back = await servers.Enter("ada");
        Assert.Single(await back.All<SCSendSettlementUI>());
    }

    /// <summary>
    /// The floors ask for team 601, so a climber needs one with a hero in it before any battle can
    /// start.
    /// </summary>
    async Task<GameClient> Climber(string uid)
    {
        var client = await servers.Enter(uid);
        servers.Change(client, player => player.Human.level = 3);
        await client.Ask<SCSaveTeam>(
            new CSSaveTeam
            {
                teams =
                {
                    new DTeam
                    {
                        teamType = TowerTeam,
                        items =
                        {
                            new DTeamItem { positionId = 1, heroId = 1 },
                        },
                    },
                },
            }
        );
        return client;
    }

    static Task<SCBabelTowerMainInfo> Overview(GameClient client) =>
        client.Ask<SCBabelTowerMainInfo>(new CSBabelTowerMainInfo { activitySN = TowerId });

    /// <summary>
    /// Stages count from 1 and floor ids follow one another, so stage 3 is 504003.
    /// </summary>
    static Task<SCBabelBattleStart> Start(GameClient client, int stage) =>
        client.Ask<SCBabelBattleStart>(new CSBabelBattleStart { activitySN = TowerId, floor = FirstFloor + stage - 1 });

    static async Task<SCBattleResult> Fight(GameClient client, int stage, DBattleResult result) =>
        await End(client, await Start(client, stage), result);

    /// <summary>
    /// Writes the token into the caller's result. One result can therefore serve several battles,
    /// as each call replaces the token of the last.
    /// </summary>
    static Task<SCBattleResult> End(GameClient client, SCBabelBattleStart start, DBattleResult result)
    {
        Assert.True(start.result);
        result.token = start.battleToken;
        return client.Ask<SCBattleResult>(client.ResultOf(result));
    }
}
