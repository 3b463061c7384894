/*
 * Plays an alliance's fight against a titan through real clients and checks what the servers tell
 * and pay. A battle takes two requests: Start asks for a token, and End sends the damage under
 * that token; Hunt does both. TitanOf reads the titan from the news that a client has received.
 * Skipping the clock lets titans escape and new ones come, so the order of blows and skips decides
 * which titan a blow meets.
 */
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

public class TitanTests : AllianceTest
{
    const int Harpoon = 621;

    [Fact]
    public async Task Members_fell_a_titan_together_and_share_by_their_damage()
    {
        var ada = await Found("ada");
        var bo = await Enter("bo");
        var idle = await Enter("idle");
        await Join(bo, ada);
        await Join(idle, ada);
        Assert.True(await TitanOf(bo) is { sn: 1, hp: 1000, status: 1 });

        var first = await Hunt(ada, 200);
        Assert.Equal((1, 800, 200, ada.Human.name), (first.bossId, first.bossHp, first.damge, first.topName));
        Assert.Equal((ada.Human.id, 200), (await TitanOf(idle)).events.Select(blow => (blow.humanId, blow.damage)).Single());
        // Negative damage counts as 0, so nobody can heal the titan, which keeps its 800 health.
        Assert.Equal(0, (await Hunt(ada, -5000)).damge);
        // Ada has to be offline when the titan falls, because the test later checks that her next
        // login brings the result.
        ada.Dispose();
        var adasIron = IronOf(ada);
        var bosIron = IronOf(bo);

        // Damage is cut to the health that is left: 1000 - 200 = 800.
        var last = await Hunt(bo, int.MaxValue);
        Assert.Equal((0, 800, bo.Human.name), (last.bossHp, last.damge, last.topName));
        // The damage is that of the whole alliance, 200 + 800, and the two players are those who
        // struck.
        Assert.True(
            (await bo.All<SCLeagueBossResultMsg>()).Single()
                is { status: 2, reason: 1, scoreRank: "A", damage: 1000, drops: { iron: 805, diamond: 1 }, players.Count: 2 }
        );
        Assert.True(
            (await bo.All<SCHumanRecordUpdate>())[^1].humanRecord
                is { titansDefeated: 1, finishingTitanStrikes: 1, highestTitanDamage: 800 }
        );
        // Ada is paid at once though she is offline. Her 200 damage earns 802 iron, Bo's 800 earn
        // 805.
        Assert.Equal((adasIron + 802, bosIron + 805), (IronOf(ada), IronOf(bo)));
        Assert.Empty(await idle.All<SCLeagueBossResultMsg>());
        Assert.Equal((2, 10), ((await TitanOf(idle)).status, (await InfoOf(idle)).titanScore));
        // A fallen titan takes no new battle until the next one comes.
        Assert.Equal(1, (await Start(bo)).errorCode);

        // whoever was away is shown the result until they have seen it, and a stronger titan has come meanwhile
        Servers.Skip(TimeSpan.FromHours(2));
        ada = await Enter("ada");
        Assert.True((await ada.All<SCLeagueInit>()).Single().bossInfo is { sn: 2, hp: 2000, events.Count: 0 });
        Assert.Equal("D", (await ada.All<SCLeagueBossResultMsg>()).Single().scoreRank);
        // This request marks the result as seen. Without it the next login would show it again.
        await ada.Ask<SCClearBossReward>(new CSClearBossReward());
        Assert.Empty(await (await Enter("ada")).All<SCLeagueBossResultMsg>());
        // Seeing the result pays nothing more, as the iron came when the titan fell.
        Assert.Equal(adasIron + 802, IronOf(ada));
    }

    [Fact]
    public async Task A_titan_escapes_once_however_long_nobody_looks_and_takes_no_late_blow_to_the_next()
    {
        var ada = await Found("ada");
        await Hunt(ada, 1000);
        Servers.Skip(TimeSpan.FromHours(2));
        // The second titan has 2000 health, so 100 are left and it is still there to escape.
        await Hunt(ada, 1900);
        var late = await Start(ada);

        Servers.Skip(TimeSpan.FromDays(40));
        // The late blow of 500 would have felled the escaped titan and must not hurt its successor
        // either, so it counts 0.
        Assert.Equal(0, (await End(ada, late, 500)).damge);
        // Exactly two results in 40 days: the first titan's fall and one escape. The escape still
        // pays for the damage done.
        Assert.True((await ada.All<SCLeagueBossResultMsg>()) is [_, { status: 3, bossHp: 100, drops.iron: 814 }]);
        Assert.True(await TitanOf(ada) is { sn: 1, hp: 1000, status: 1 });
    }

    [Fact]
    public async Task The_escape_is_told_without_a_request()
    {
        var ada = await Found("ada");
        // One point of damage makes Ada a participant, who is owed a result.
        await Hunt(ada, 1);
        Servers.Skip(TimeSpan.FromHours(22));
        Assert.Equal(3, (await ada.Next<SCLeagueBossResultMsg>()).status);
    }

    [Fact]
    public async Task A_battle_needs_an_alliance_a_team_and_energy()
    {
        Assert.Equal(4, (await Start(await Enter("loner"))).errorCode);
        var ada = await Found("ada");
        Assert.False((await Start(ada, team: 4)).result);
        // Three battles use up the energy, so the fourth is refused.
        for (var flag = 0; flag < 3; flag++)
            await Hunt(ada, 1);
        Assert.False((await Start(ada)).result);
    }

    [Fact]
    public async Task Five_harpoons_a_battle_count_and_add_to_the_loot()
    {
        var ada = await Found("ada");
        // Eight harpoons cover the seven of the first battle and the one of the second, so only
        // the limit per battle can lower the count.
        Servers.Change(ada, player => player.Get<ItemState>().Add(Harpoon, 8));
        Servers.Carry(ada, Harpoon);
        await End(ada, await Start(ada), 10, [.. Enumerable.Repeat(Harpoon, 7)]);
        await End(ada, await Start(ada), 990, Harpoon);
        // Of the seven harpoons five count, and the second battle adds one. The loot grows from
        // 805 iron by 801.
        Assert.True(
            (await ada.All<SCLeagueBossResultMsg>()).Single() is { harpoonAttackNum: 5 + 1, reducedLevel: 2, drops.iron: 805 + 801 }
        );
    }

    /// <summary>
    /// News without a titan is passed over. Fails if the client has not been told of any.
    /// </summary>
    static async Task<DLeagueBoss> TitanOf(GameClient client) =>
        (await client.All<SCLeagueUpdate>()).Select(news => news.updateInfo.bossInfo).OfType<DLeagueBoss>().Last();

    static Task<SCLeagueBossBattle> Start(GameClient client, int team = 1) =>
        client.Ask<SCLeagueBossBattle>(new CSLeagueBossBattleNew { teamId = team });

    /// <summary>
    /// Needs a start that was granted; a refused one fails here and not later with a confusing
    /// answer.
    /// </summary>
    static Task<SCBattleResult> End(GameClient client, SCLeagueBossBattle start, int damage, params int[] items)
    {
        Assert.True(start.result);
        return client.Ask<SCBattleResult>(
            client.ResultOf(
                new DBattleResult
                {
                    token = start.battleToken,
                    bossDamage = damage,
                    waves = { Moves.Using(items) },
                }
            )
        );
    }

    static async Task<SCBattleResult> Hunt(GameClient client, int damage) => await End(client, await Start(client), damage);
}
