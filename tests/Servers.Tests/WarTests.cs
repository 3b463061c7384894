/*
 * Leads alliances through whole wars with real clients: preparation, battle, half-time, end and
 * rewards. SkipTo moves the servers' clock to a moment of the running round, and the tests call it
 * in the order of those moments. Attack asks for a battle against a defender, and End reports its
 * outcome under the token received. WarOf and GridOf do not ask for the state itself but read the
 * newest news that a client has been sent, so what they show depends on who is watching.
 */
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

/// <summary>A new player has three heroes of 100 health, so a defender holds 60 points and a bonus of 40.</summary>
public class WarTests : AllianceTest
{
    const int NoBattle = 1;
    const int NoEnergy = 2;
    const int NoEnemy = 3;
    const int IsTaken = 4;
    const int IsDown = 5;
    const int BadTeam = 6;

    /// <summary>
    /// The base has to start the servers first, since SkipTo reads their clock. Skipping past the
    /// end of the running round gives each test a whole round from its beginning.
    /// </summary>
    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        SkipTo(round => round.End);
    }

    [Fact]
    public async Task Two_alliances_prepare_fight_and_are_rewarded()
    {
        var ada = await Found("ada");
        var bo = await Found("bo");
        Assert.Equal(1, (await WarOf(ada)).warStatus);

        SkipTo(round => round.Preparation);
        // Ada sets up her defence during the preparation, with a hero and a position that differ
        // from the usual ones, so that it can be recognised below.
        await ada.Ask<SCSaveTeam>(
            new CSSaveTeam
            {
                teams =
                {
                    new DTeam
                    {
                        teamType = 201,
                        items =
                        {
                            new DTeamItem { positionId = 4, heroId = 2 },
                        },
                    },
                },
            }
        );
        var seen = await WarOf(bo);
        Assert.Equal((3, false), (seen.warStatus, seen.spectator));
        // During the preparation Bo sees his own defender but none of the enemy's, only the name
        // of their alliance.
        Assert.Equal([("House ada", 0), ("House bo", 1)], seen.warInfos.Select(side => (side.name, side.grids.Count)));
        // Ada's change of team must not reach Bo either, as it would give her defence away.
        Assert.Empty(await bo.All<SCUpdateWarGrid>());
        Assert.Equal(4, (await GridOf(ada, ada)).heros.Single().hero.position);
        Assert.Equal(NoBattle, (await Attack(ada, bo, 1)).errorCode);

        SkipTo(round => round.Battle);
        Assert.True(await WarOf(ada) is { warStatus: 4, energy: 3 });
        var first = await Attack(ada, bo, 1);
        // All 60 points and the bonus of 40 are still to be won, because nobody has hurt the
        // defender yet.
        Assert.Equal((60f, 40f, 1), (first.defenderPoint, first.defenderBonusPoint, first.battleTeam!.battleHero.Single().id));
        Assert.True((await ada.All<SCLeagueWarUpdate>())[^1] is { energy: 2, heroRecordChange: true, heroRecord: [1] });
        // Health is kept between 0 and 100, so -30, 50 and 900 become 0, 50 and 100. Half of the
        // 300 health is gone, which is worth half of the 60 points: 30.
        await End(ada, first, isWin: false, -30, 50, 900);
        Assert.Equal(30f, (await bo.All<SCAddWarLog>()).Single().addLogs.Single().point);

        // the wounds stay for the next attack
        var second = await Attack(ada, bo, 2);
        Assert.Equal([0, 50, 100], second.opponentInfo!.heros.Select(hero => hero.hp));
        await End(ada, second, isWin: true);
        // The same battle is reported twice. The second report must add nothing: 30 points from
        // the first attack, the other 30 and the bonus of 40 make 100.
        await End(ada, second, isWin: true);
        Assert.Equal([100f, 0f], (await bo.All<SCLeagueWarUpdate>())[^1].warInfos.Select(side => side.warPoint));
        // A beaten defender cannot be attacked until they rise again.
        Assert.Equal(IsDown, (await Attack(ada, bo, 3)).errorCode);

        Servers.Skip(TimeSpan.FromHours(2));
        // The request makes the server look at the clock, and Bo is then told that his defender is
        // back with full points.
        await WarOf(ada);
        Assert.True(await GridOf(bo, bo) is { status: 0, resurgenceMovie: true, currentPoint: 60, bonusPoint: 40 });

        SkipTo(round => round.Over);
        Assert.True(await WarOf(bo) is { warStatus: 5, winStatus: 2, warChestAmount: 0 });
        Assert.True((await bo.All<SCLeagueWarReward>()).Single() is { winStatus: 2, dropInfo: null });
        Assert.True(await WarOf(ada) is { winStatus: 1, warChestAmount: 5, joinPoint: 5 });
        ada = await Enter("ada");
        var result = (await ada.All<SCLeagueWarReward>()).Single();
        // Each side had two times 3 energy. Ada's two attacks leave 4 of 6, and Bo made none, so
        // he keeps 6. A side without points names nobody, hence the 0.
        Assert.Equal([(100, ada.Human.id, 4), (0, 0L, 6)], result.infos.Select(side => (side.point, side.humanId, side.energy)));
        var iron = IronOf(ada);
        Assert.True((await ada.Ask<SCObtainCountReward>(new CSObtainCountReward())).result);
        // The reward can be fetched once; the second request is refused and the iron grows by 821
        // only.
        Assert.False((await ada.Ask<SCObtainCountReward>(new CSObtainCountReward())).result);
        Assert.Equal(iron + 821, IronOf(ada));
    }

    [Fact]
    public async Task A_target_belongs_to_one_attacker_until_they_let_go_or_take_too_long()
    {
        var ada = await Found("ada");
        var al = await Enter("al");
        var bo = await Found("bo");
        var bea = await Enter("bea");
        await Join(al, ada);
        await Join(bea, bo);
        SkipTo(round => round.Battle);

        Assert.Equal(0, await Lock(ada, bo));
        // A status of 2 marks a locked target, and targetId then holds the one who locked it, not
        // the defender.
        Assert.Equal((2, ada.Human.id), await GridOf(al, bo) is var grid ? (grid.status, grid.targetId) : default);
        Assert.Equal(IsTaken, await Lock(al, bo));
        Assert.Equal(IsTaken, (await Attack(al, bo, 1)).errorCode);
        // Only the holder can let go, so Al's request leaves Ada's lock as it is.
        Assert.False((await al.Ask<SCReleaseLock>(new CSReleaseLock { targetId = bo.Human.id })).result);
        // A player holds one lock at a time: taking Bea frees Bo, which is why Al succeeds next.
        Assert.Equal(0, await Lock(ada, bea));
        Assert.Equal(0, await Lock(al, bo));
        Assert.True((await al.Ask<SCReleaseLock>(new CSReleaseLock { targetId = bo.Human.id })).result);

        var slow = await Attack(ada, bo, 1);
        // The status goes from 2 for a lock to 1 for a running battle.
        Assert.Equal(1, (await GridOf(al, bo)).status);
        // After ten minutes an unfinished battle no longer keeps others away.
        Servers.Skip(TimeSpan.FromMinutes(10));
        Assert.True((await Attack(al, bo, 1)).result);
        // The late report gets a friendly answer but changes nothing, as the empty log shows. Al's
        // own battle has not ended, so any entry would have come from Ada's.
        Assert.True((await End(ada, slow, isWin: true)).result);
        Assert.Empty(await al.All<SCAddWarLog>());
    }

    [Fact]
    public async Task Energy_comes_in_two_halves_and_each_hero_attacks_once()
    {
        var ada = await Found("ada");
        var bo = await Found("bo");
        // Four more heroes besides the first three give the ids 1 to 7. That is enough for a team
        // of six fresh heroes and for a fourth attack.
        Servers.Change(ada, player => Enumerable.Range(0, 4).ToList().ForEach(_ => player.Get<HeroState>().Add(1001)));
        SkipTo(round => round.Battle);
        Assert.True((await Attack(ada, bo, 1)).result);
        // Bad teams, one for each rule: nobody, a hero who has already attacked, the same hero
        // twice, a hero she does not own, and six heroes, which is too many.
        foreach (var heroes in new int[][] { [], [1], [2, 2], [99], [2, 3, 4, 5, 6, 7] })
            Assert.Equal(BadTeam, (await Attack(ada, bo, heroes)).errorCode);
        // A member of one's own alliance is no enemy.
        Assert.Equal(NoEnemy, (await Attack(ada, ada, 2)).errorCode);

        Assert.True((await Attack(ada, bo, 2)).result && (await Attack(ada, bo, 3)).result);
        // Hero 4 is fresh and the target is the same as before, so only the energy can be missing.
        Assert.Equal(NoEnergy, (await Attack(ada, bo, 4)).errorCode);
        SkipTo(round => round.HalfTime);
        // Half-time brings 3 new energy but does not free the heroes who have attacked: the record
        // still has all three.
        Assert.True(await WarOf(ada) is { energy: 3, heroRecord: [1, 2, 3] });
        Assert.True((await Attack(ada, bo, 4)).result);
    }

    [Fact]
    public async Task Who_stays_home_or_comes_late_only_watches_and_nobody_fights_two_wars_at_once()
    {
        var ada = await Found("ada");
        var home = await Enter("home");
        var early = await Enter("early");
        var late = await Enter("late");
        foreach (var member in new[] { home, early, late })
            await Join(member, ada);
        var bo = await Found("bo");
        await Found("free");
        var peaceful = await Found("peaceful");
        await peaceful.Ask<SCLeagueChangeSetting>(new CSLeagueChangeSetting { battleOpen = false });
        await Join(await Enter("bea"), bo);
        await Join(await Enter("ben"), bo);
        // Home stays in the alliance but not in the war, so Ada's side has three fighters, as many
        // as Bo's.
        await home.Ask<SCSetJoinWar>(new CSSetJoinWar { joinWar = false });

        SkipTo(round => round.Preparation);
        Assert.True(await WarOf(home) is { spectator: true, joinWar: false, warInfos: [{ grids.Count: 3 }, _] });
        await early.Ask<SCLeagueLeave>(new CSLeagueLeave());
        // Who leaves during the preparation is taken out of the war, and the others are told to
        // remove them.
        Assert.Equal([early.Human.id], (await ada.All<SCDeleteWarGrid>()).Single().humanId);

        SkipTo(round => round.Battle);
        await late.Ask<SCLeagueLeave>(new CSLeagueLeave());
        // Who leaves during the battle stays as a target with all three heroes, but has no energy
        // left to attack.
        Assert.True(await GridOf(ada, late) is { leaveLeague: true, energy: 0, heros.Count: 3 });
        await Join(late, ada);
        var seen = await WarOf(late);
        // Coming back does not restore the place in the war, so Late can only watch.
        Assert.True(seen.spectator);
        Assert.Equal(NoBattle, (await Attack(late, seen.warInfos[1].grids[0].humanId, 1)).errorCode);

        // Founding an alliance costs diamonds, which a new player would first have to earn.
        Servers.Change(early, player => player.Human.diamond = 500);
        Assert.True((await early.Ask<SCCreateLeague>(new CSCreateLeague { name = "Turncoats", description = "" })).result);
        Servers.Skip(TimeSpan.FromHours(1));
        // The free ones would fight either of them.
        Assert.Equal(93, (await WarOf(early)).warStatus);
        Assert.Equal(93, (await WarOf(peaceful)).warStatus);
    }

    [Fact]
    public async Task A_war_outlives_the_alliance_that_declared_it_and_ends_without_a_request()
    {
        var ada = await Found("ada");
        var bo = await Found("bo");
        SkipTo(round => round.Battle);
        await WarOf(ada);
        // Ada is the only member, so the alliance ends with her while its war is still running.
        await ada.Ask<SCLeagueLeave>(new CSLeagueLeave());
        // Her defender can still be attacked and beaten after that, so Bo has a fair way to win.
        await End(bo, await Attack(bo, ada, 1), isWin: true);
        SkipTo(round => round.Over);
        // Next waits for news that comes by itself; Bo sends nothing after the end of the war.
        Assert.Equal(1, (await bo.Next<SCLeagueWarReward>()).winStatus);

        // Who leaves takes the reward along.
        var iron = IronOf(bo);
        await bo.Ask<SCLeagueLeave>(new CSLeagueLeave());
        Assert.Equal(iron + 821, IronOf(bo));
    }

    [Fact]
    public async Task Who_fetches_nothing_loses_no_reward_and_no_chest_to_the_next_wars()
    {
        var ada = await Found("ada");
        var bo = await Found("bo");
        var (iron, bosIron) = (IronOf(ada), IronOf(bo));
        // Neither player fetches anything in the three wars, so each new war finds the reward of
        // the last one still waiting.
        for (var war = 0; war < 3; war++)
        {
            SkipTo(round => round.Battle);
            await End(ada, await Attack(ada, bo, 1), isWin: true);
            // The lost attack makes Bo a participant, which earns him 823 iron for a defeat.
            await End(bo, await Attack(bo, ada, 1), isWin: false);
            SkipTo(round => round.End);
        }
        // Two of three rewards have been paid, each when the next war came. The third is still
        // waiting to be fetched.
        Assert.Equal((iron + 2 * 821, bosIron + 2 * 823), (IronOf(ada), IronOf(bo)));

        // Two victories have filled the chest, and the third begins the next one.
        Assert.Equal(4 * 824, (await ada.Ask<SCObtainChestReward>(new CSObtainChestReward())).dropInfo!.iron);
        Assert.True((await ada.All<SCLeagueWarUpdate>())[^1] is { warChestAmount: 5, joinPoint: 5 });
        // Puts a chest directly into Ada's store, to show that it is opened apart from the one
        // that is still filling.
        Servers.Change(ada, player => player.Get<WarriorState>().Chests.Add(30));
        Assert.Equal(2 * 824, (await ada.Ask<SCObtainChestReward>(new CSObtainChestReward())).dropInfo!.iron);
        // Two rewards of 821 and 4 + 2 portions of 824 from the chests; the reward of the third
        // war is still not among them.
        Assert.Equal(iron + 2 * 821 + 6 * 824, IronOf(ada));
    }

    /// <summary>Asks for something, so that the server looks at the clock, and answers the whole war as it was shown last.</summary>
    static async Task<SCLeagueWarInit> WarOf(GameClient client)
    {
        await client.Ask<SCCanAttackTarget>(new CSCanAttackTarget());
        return (await client.All<SCLeagueWarInit>())[^1];
    }

    /// <summary>
    /// A grid can be told many times, so the last one about the fighter counts. Fails if the
    /// watcher has not been told of any.
    /// </summary>
    static async Task<DWarGrid> GridOf(GameClient watcher, GameClient fighter) =>
        (await watcher.All<SCUpdateWarGrid>()).SelectMany(news => news.grids).Last(grid => grid.humanId == fighter.Human.id);

    static async Task<int> Lock(GameClient client, GameClient target) =>
        (await client.Ask<SCLockTarget>(new CSLockTarget { targetId = target.Human.id })).errorCode;

    static Task<SCLeagueWarBattle> Attack(GameClient client, GameClient target, params int[] heroes) =>
        Attack(client, target.Human.id, heroes);

    /// <summary>
    /// Takes a bare id for targets that the test knows only from a grid and not as a client. Heroes
    /// stand in the order given, from position 1.
    /// </summary>
    static Task<SCLeagueWarBattle> Attack(GameClient client, long target, params int[] heroes) =>
        client.Ask<SCLeagueWarBattle>(
            new CSLeagueWarBattle
            {
                targetId = target,
                heros = [.. heroes.Select((hero, i) => new DWarBattleHero { id = hero, position = i + 1 })],
            }
        );

    /// <summary>
    /// The healths belong to the defender's heroes in order, from position 1. Without any, the wave
    /// is empty and only isWin speaks.
    /// </summary>
    static Task<SCBattleResult> End(GameClient client, SCLeagueWarBattle start, bool isWin, params int[] healthLeft)
    {
        Assert.True(start.result);
        var wave = new DBattleResultWave
        {
            monsters = [.. healthLeft.Select((health, i) => new DBattleResultMonster { position = i + 1, endHp = health })],
        };
        return client.Ask<SCBattleResult>(
            client.ResultOf(
                new DBattleResult
                {
                    token = start.battleToken,
                    isWin = isWin,
                    waves = { wave },
                }
            )
        );
    }

    /// <summary>
    /// Goes one millisecond past the moment, so that it has surely passed. The round is the one
    /// running now, so the moment has to lie ahead, or the clock would go back; round.End leads
    /// into the next round.
    /// </summary>
    void SkipTo(Func<WarRound, long> moment)
    {
        var now = Servers.Host.World.Now;
        Servers.Skip(TimeSpan.FromMilliseconds(moment(WarRound.At(now)) - now + 1));
    }
}
