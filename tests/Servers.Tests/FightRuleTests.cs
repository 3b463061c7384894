/*
 * Checks what battles cost in energy, gems and items, and that forged, repeated or unpaid results
 * are refused. A campaign battle begins with Start, an arena battle with Match and then Fight;
 * both give a token that the result must carry. The tests share their servers, so each enters
 * under names of its own and starts with untouched players. Costs are read from the player's state
 * through servers.Change, not just from the answers.
 */
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

/// <summary>What battles cost, and the short cuts that they refuse.</summary>
public class FightRuleTests(TestServers servers) : IClassFixture<TestServers>
{
    /// <summary>
    /// The kind decides how Match's parameter is read: a level for CampaignLevel, and for Raid a 1
    /// where another opponent is wanted.
    /// </summary>
    const int Raid = 1;
    const int CampaignLevel = 2;
    const int Revenge = 3;

    [Fact]
    public async Task A_lost_level_goes_on_for_gems_and_costs_its_energy_and_each_used_item_once()
    {
        using var client = await servers.Enter("revived");
        servers.Carry(client, 601);
        // A new level would fill the energy up again.
        servers.Change(client, player => player.Human.exp = -100);
        var start = await Start(client, 10101);
        // The same record is sent three times. It uses item 601 in one wave, so that use turns up
        // in the lost result and again in the won one, but may be charged once.
        var record = new DBattleResult
        {
            token = start.battleToken,
            items =
            {
                new DBattleResultItem { sn = 601, amount = 2 },
            },
            waves = { Moves.Using(601) },
        };
        await client.Ask<SCBattleResult>(client.ResultOf(record));
        var revival = await client.Ask<SCResurrectBattle>(new CSResurrectBattle());
        Assert.True(revival.result);
        // The revival has replaced the token, so a result under the old one is refused.
        Assert.False((await client.Ask<SCBattleResult>(client.ResultOf(record))).result);

        record.token = revival.battleToken;
        record.isWin = true;
        Assert.True(await client.Ask<SCBattleResult>(client.ResultOf(record)) is { win: true, dropInfo: not null });
        // A battle that was won can't be continued.
        Assert.False((await client.Ask<SCResurrectBattle>(new CSResurrectBattle())).result);
        servers.Change(client, player => Assert.Equal((14, 2), (player.Human.pveEnergy, player.Get<ItemState>().CountOf(601))));
    }

    [Theory]
    [InlineData("type")]
    [InlineData("level")]
    [InlineData("stronger hero")]
    [InlineData("one hero more")]
    [InlineData("item too often")]
    [InlineData("item not carried")]
    public async Task A_result_of_another_battle_than_the_granted_one_is_refused_and_closes_it(string difference)
    {
        using var client = await servers.Enter($"forger of {difference}");
        servers.Carry(client, 601);
        var start = await Start(client, 10101);
        // Begins as an honest winning result, so the one forged detail is the reason for the
        // refusal.
        var forged = client.ResultOf(new() { token = start.battleToken, isWin = true });
        // Items are added up over all waves: two uses in one wave and one in the next are three
        // together. Item 602 is in the bag of nobody's team here, so a single use is already too
        // many.
        Action<DBattleResult> forge = difference switch
        {
            "type" => record => record.battleType++,
            "level" => record => record.levelId++,
            "stronger hero" => record => record.heros[0].level++,
            "one hero more" => record => record.heros.Add(record.heros[0]),
            "item too often" => record => record.waves.AddRange([Moves.Using(601, 601), Moves.Using(601)]),
            _ => record => record.waves.Add(Moves.Using(602)),
        };
        forge(forged.result);

        // The answer names the granted type 1, also where the record claims another.
        Assert.True(await client.Ask<SCBattleResult>(forged) is { result: false, battleType: 1 });
        // The honest result comes too late, because the forged one has used up the token.
        Assert.False((await Win(client, start.battleToken)).result);
    }

    [Fact]
    public async Task A_login_asks_for_the_result_of_a_battle_until_it_has_one()
    {
        using var first = await servers.Enter("interrupted");
        var start = await Start(first, 10101);

        using var second = await servers.Enter("interrupted");
        Assert.Equal(start.battleToken, second.Received.OfType<SCNeedPushBattleMsg>().Single().battleToken);
        // The battle belongs to the player and not to the connection: the second client may hand
        // in what the first one fought.
        Assert.True((await second.Ask<SCBattleResult>(first.ResultOf(new() { token = start.battleToken, isWin = true }))).win);

        using var third = await servers.Enter("interrupted");
        Assert.Empty(third.Received.OfType<SCNeedPushBattleMsg>());
    }

    [Fact]
    public async Task A_level_that_ended_with_the_game_gives_its_energy_back_once_and_a_raid_doesnt()
    {
        using var client = await servers.Enter("sleepy");
        // Gives the raid below somebody to find.
        using var enemy = await servers.Enter("wide awake");
        var full = Energy();
        var level = await BreakOff((await Start(client, 10101)).battleToken);
        Assert.Equal(full, Energy());
        // Sending the same broken-off result again is refused, and the energy must not be given
        // back a second time.
        Assert.False((await client.Ask<SCBattleResult>(level)).result);
        Assert.Equal(full, Energy());

        await Match(client, Raid, 0);
        await BreakOff((await Fight(client)).battleToken);
        // The raid keeps its one energy, while that of the levels is as full as before.
        Assert.Equal((full.Levels, full.Raids - 1), Energy());

        async Task<CSBattleResult> BreakOff(string token)
        {
            // The energy is reported as used first, so that breaking off has something to give
            // back. The result is accepted as a defeat, and the record is returned for sending it
            // again.
            await client.Ask<SCUseBattleEnergy>(new CSUseBattleEnergy { token = token });
            var record = client.ResultOf(new() { token = token });
            record.result.isComplete = false;
            Assert.True(await client.Ask<SCBattleResult>(record) is { result: true, win: false });
            return record;
        }

        (int Levels, int Raids) Energy()
        {
            (int, int) left = default;
            servers.Change(client, player => left = (player.Human.pveEnergy, player.Human.raidEnergy));
            return left;
        }
    }

    [Fact]
    public async Task Energy_that_a_sweep_has_taken_pays_for_no_battle()
    {
        using var client = await servers.Enter("sweeper");
        servers.Change(client, player =>
        {
            // Passing 10101 opens 10102 for the battle and 10101 itself for the sweep.
            Campaign.Pass(player, 10101);
            player.Get<ItemState>().Add(5005, 3);
            player.Get<BoostState>().Start(RuleRows.Boost, player.World.Now, days: 1);
        });
        // The battle is granted while there is energy for it. The sweep then takes that energy,
        // and the win at the end can't be paid.
        var start = await Start(client, 10102);
        var loot = (await client.Ask<SCSweepStageLevel>(new CSSweepStageLevel { levelId = 10101, amount = 3 })).dropInfo!;
        // Three sweeps at 120 experience and 15 food each make 360 and 45.
        Assert.Equal((3 * 120, 3 * 15), (loot.exp, loot.food));
        servers.Change(client, player => Assert.Equal(client.Human.food + loot.food, player.Human.food));
        Assert.False((await Win(client, start.battleToken)).result);
    }

    [Fact]
    public async Task Only_an_outpost_is_won_in_the_arena_and_tasks_count_it_and_what_was_won_before()
    {
        using var client = await servers.Enter("outpost");
        using var enemy = await servers.Enter("holder of the outpost");
        // The two ways exclude each other: an ordinary level can't be matched in the arena, and
        // the outpost can't be started as a level.
        Assert.False((await Match(client, CampaignLevel, 10101)).result);
        Assert.False((await Start(client, RuleRows.Outpost)).result);
        await Win(client, (await Start(client, 10101)).battleToken);

        Assert.True((await Match(client, CampaignLevel, RuleRows.Outpost)).result);
        await Win(client, (await Fight(client)).battleToken);
        client.Send(new CSChapterTaskAward { taskSn = 1 });
        client.Send(new CSChapterAward { chapterSn = 1 });
        // The last message counts, after both awards are handled. A task of chapter 2 can be
        // claimed as soon as the chapter opens, because earlier wins count for it.
        Assert.True((await client.All<SCSyncChapterInfo>())[^1] is { chapterId: 2, chapterTaskInfos: [{ canAward: true }] });
    }

    [Fact]
    public async Task Being_raided_ends_nobodys_streak()
    {
        using var client = await servers.Enter("on a roll");
        using var enemy = await servers.Enter("in the way");
        for (var i = 0; i < 2; i++)
        {
            await Match(client, Raid, 0);
            await Win(client, (await Fight(client)).battleToken);
            servers.Change(client, player =>
            {
                // Forty fights that the player didn't begin are noted after each win. The two wins
                // must still make a streak of 2.
                for (var raid = 0; raid < 40; raid++)
                    ArenaState.Note(player, new DBattleLog());
            });
        }
        servers.Change(client, player =>
        {
            Assert.Equal(2, player.Get<HistoryState>().Record.longestRaidWinStreak);
            // After all those notes the counter and the newest entry must still agree on the id.
            Assert.Equal(player.Get<ArenaState>().LastFight, player.Get<ArenaState>().Fights[^1].id);
        });
    }

    [Fact]
    public async Task Neither_another_opponent_nor_a_second_revenge_comes_for_free()
    {
        using var client = await servers.Enter("avenger");
        using var enemy = await servers.Enter("enemy");
        var first = (await Match(client, Raid, 0)).opponentInfo!.id;
        // Asking for another opponent without paying gives the same one again.
        Assert.Equal(first, (await Match(client, Raid, 1)).opponentInfo!.id);

        // Notes a fight that allows one revenge.
        servers.Change(client, player => ArenaState.Note(player, new DBattleLog { targetId = enemy.Human.id, revengeAmount = 1 }));
        await Match(client, Revenge, 1);
        var start = await Fight(client);
        // Matches again while the first revenge is still being fought. Winning that one uses up
        // the right, so the second match can't be fought any more.
        await Match(client, Revenge, 1);
        await Win(client, start.battleToken);
        Assert.False((await Fight(client)).result);
    }

    [Fact]
    public async Task A_team_carries_four_different_items_and_only_one_with_heroes_defends()
    {
        using var client = await servers.Enter("teams");
        // The first list repeats an item, and the second has five different ones, one too many.
        foreach (var items in new List<int>[] { [601, 601], [601, 602, 603, 604, 605] })
            Assert.False(
                (
                    await client.Ask<SCSaveTeam>(
                        new CSSaveTeam
                        {
                            teams =
                            {
                                new DTeam { teamType = 2, itemSns = items },
                            },
                        }
                    )
                ).result
            );
        // Saving succeeds although team 2 has no heroes, but the wish to defend with it is passed
        // over: team 1 is still the defender at the end.
        Assert.True(
            (
                await client.Ask<SCSaveTeam>(
                    new CSSaveTeam
                    {
                        teams =
                        {
                            new DTeam { teamType = 2, itemSns = [601, 602] },
                        },
                        defendTeam = 2,
                    }
                )
            ).result
        );
        // Naming a team that was not saved is refused outright.
        Assert.False((await client.Ask<SCSaveDefendHeroTeam>(new CSSaveDefendHeroTeam { teamId = 99 })).result);
        servers.Change(client, player => Assert.Equal(1, player.Human.defendTeamId));
    }

    static Task<SCStageLevelBattle> Start(GameClient client, int level) =>
        client.Ask<SCStageLevelBattle>(new CSStageLevelBattleNew { levelId = level, teamId = 1 });

    /// <summary>
    /// Must come before Fight, which takes the opponent found here.
    /// </summary>
    static Task<SCPvpMatchResult> Match(GameClient client, int kind, int parameter) =>
        client.Ask<SCPvpMatchResult>(new CSPvpMatch { pvpBattleType = kind, pvpBattleParam = parameter });

    static Task<SCPvpBattle> Fight(GameClient client) => client.Ask<SCPvpBattle>(new CSPvpBattleNew { teamId = 1 });

    /// <summary>
    /// Claims a plain win under the token; tests use it to see whether a battle is still open.
    /// </summary>
    static Task<SCBattleResult> Win(GameClient client, string token) =>
        client.Ask<SCBattleResult>(client.ResultOf(new DBattleResult { token = token, isWin = true }));
}
