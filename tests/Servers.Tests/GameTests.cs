/*
 * Plays the game through a client, from the first login over battles, growth, buildings and
 * purchases to raids and gift codes. A test enters as a fresh player, sends a request with Ask and
 * checks the answer, then looks at the pushes that go with it through Next or client.Received.
 * servers.Change puts a player into the state a case needs, servers.Skip moves the clock, and
 * servers.Pay and servers.Ask go past the game client. The expected sums start from a new player's
 * 200 gems and 2000 food. The server fixture is shared, so the tests use different player names.
 */
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

/// <summary>The road of a new player, against the real server.</summary>
public class GameTests(TestServers servers) : IClassFixture<TestServers>
{
    /// <summary>
    /// Enter returns with the pushes of the login already in client.Received, so nothing is
    /// requested here. Their content, the order of the building messages and the closing
    /// SCInitFinish are checked.
    /// </summary>
    [Fact]
    public async Task A_new_player_gets_everything_before_the_end_of_the_pushes()
    {
        using var client = await servers.Enter("start");
        var human = client.Human;
        Assert.True(
            human is { isNewUser: true, level: 1, pveEnergy: 20, settings.lang: "en" }
                && human.lastLoginDate > 0
                && human.shrotId.Length == 6
        );
        Assert.Equal([1001, 1002, 1003], Got<SCHeroInit>(client).hero.Select(hero => hero.confId));
        Assert.Equal(3, Got<SCTeamUpdate>(client).teams.Single().items.Count);
        Assert.Equal((601, 3), Got<SCItemInit>(client).items.Select(item => (item.sn, item.count)).Single());
        Assert.Equal(1, Got<SCMissionInit>(client).missions.Single().missionSn);
        Assert.Single(Got<SCGainMailMessage>(client).mailMessage);
        // The list is cut at the first SCBuildingInfoStart and the four messages from there on are
        // compared, so another message pushed in between would fail the test.
        Assert.Equal(
            [MsgDef.SCBuildingInfoStart, MsgDef.SCCommonBuilding, MsgDef.SCBuildingResource, MsgDef.SCCommonBuilding],
            client.Received.SkipWhile(message => message is not SCBuildingInfoStart).Take(4).Select(message => message._msgid())
        );
        Assert.IsType<SCInitFinish>(client.Received[^1]);
        // What a new player is given must be part of the full lists and not be pushed as a change
        // as well.
        Assert.DoesNotContain(client.Received, message => message is SCHeroUpdate or SCItemChange or SCHumanUpdate);
    }

    [Fact]
    public async Task A_battle_pays_once_however_often_its_result_comes()
    {
        using var client = await servers.Enter("battle");
        servers.Carry(client, 601);
        // Level 10102 is still closed, because 10101 has not been won. The same request succeeds
        // near the end of the test.
        Assert.False((await client.Ask<SCStageLevelBattle>(new CSStageLevelBattleNew { levelId = 10102, teamId = 1 })).result);
        var start = await client.Ask<SCStageLevelBattle>(new CSStageLevelBattleNew { levelId = 10101, teamId = 1 });
        Assert.True(start is { result: true, isFirst: true } && start.battleTeam!.battleHero.Count == 3);
        // A wave is flattened to its number, its arraySn and its monsters as sn:roundRemain, so
        // "5:3,6:1" reads as monster 5 with 3 and monster 6 with 1.
        Assert.Equal(
            [(1, 11, "5:3,6:1"), (2, 12, "7:2")],
            start.info!.roundInfo.Select(wave =>
                (wave.wave, wave.arraySn, string.Join(',', wave.monsters.Select(monster => $"{monster.sn}:{monster.roundRemain}")))
            )
        );

        // The energy is paid with the token of the started battle, and this level takes 20 - 14 =
        // 6.
        Assert.True((await client.Ask<SCUseBattleEnergy>(new CSUseBattleEnergy { token = start.battleToken })).result);
        Assert.Equal(14, (await client.Next<SCHumanUpdate>()).human.pveEnergy);
        // The result must name the token that the start gave out. Its moves use item 601 twice,
        // which leaves one of the three a new player has.
        var result = client.ResultOf(
            new DBattleResult
            {
                battleType = 1,
                token = start.battleToken,
                isComplete = true,
                isWin = true,
                waves = { Moves.Using(601, 601) },
            }
        );
        var first = await client.Ask<SCBattleResult>(result);
        Assert.True(first is { result: true, win: true, targetId: 10101 });

        // 120 experience fill the first level, which leaves five gems and a thing, and fills the energy up
        var human = client.Received.OfType<SCHumanUpdate>().Last().human;
        // Level 1 takes 100 of the 120 experience, so 20 remain in level 2. The gems are 200 + 5,
        // and the energy goes from 14 back to 20.
        Assert.Equal((2, 20, 205L, 20), (human.level, human.exp, human.diamond, human.pveEnergy));
        Assert.Equal((2010L, 2020L, 13L), (human.food, human.iron, human.recruit));
        // A thing already owned comes under mod with its new count, and one that is new to the bag
        // under add.
        var items = client.Received.OfType<SCItemChange>().Last();
        Assert.Equal([(601, 1)], items.mod.Select(item => (item.sn, item.count)));
        Assert.Equal([(3001, 2), (602, 1)], items.add.Select(item => (item.sn, item.count)));

        // The repeated result gets the same reward in its answer, so a client that lost the first
        // answer can still show it. Nothing is credited again, as the single item change below
        // proves.
        Assert.Equal(first.dropInfo!.exp, (await client.Ask<SCBattleResult>(result)).dropInfo!.exp);
        // One more round trip gives a late push the time to arrive before the item changes are
        // counted.
        await client.Ask<SCPing>(new CSPing());
        Assert.Single(client.Received.OfType<SCItemChange>());
        // Only the token differs from the result that was accepted, so the refusal can be due to
        // nothing else.
        result.result.token = "guess";
        Assert.False((await client.Ask<SCBattleResult>(result)).result);

        // the won level opens the next one and completes the mission
        Assert.True((await client.Ask<SCStageLevelBattle>(new CSStageLevelBattleNew { levelId = 10102, teamId = 1 })).result);
        Assert.True((await client.Ask<SCMissionComplete>(new CSMissionComplete { missionSn = 1 })).result);
        var missions = await client.Next<SCMissionUpdate>();
        // One update adds the next mission and removes the finished one. Mission 2 is not
        // fulfilled yet, so completing it right away fails.
        Assert.Equal((2, 1), (missions.add.Single().missionSn, missions.del.Single()));
        Assert.False((await client.Ask<SCMissionComplete>(new CSMissionComplete { missionSn = 2 })).result);
    }

    /// <summary>
    /// Nineteen levels are counted while mission 11 runs. It uses up 5 of them, and mission 12
    /// begins with the other 14. Return then strips the stored book in two ways and checks which
    /// mission the next login brings.
    /// </summary>
    [Fact]
    public async Task A_mission_begins_with_what_the_last_one_left_over_and_an_update_brings_more()
    {
        using (var client = await servers.Enter("missions"))
        {
            servers.Change(client, player =>
            {
                player.Get<MissionState>().Records.Add(new() { missionSn = 11 });
                Progress.Count(player, Deed.HeroLevelled, amount: 19);
            });
            Assert.True((await client.Ask<SCMissionComplete>(new CSMissionComplete { missionSn = 11 })).result);
            Assert.Equal([(12, 14)], (await client.Next<SCMissionUpdate>()).add.Select(mission => (mission.missionSn, mission.progress)));
        }

        // That was all until the last update.
        await Return(book => book.Records.Clear(), expected: 12);
        // An older game keeps only that the group was begun.
        await Return(
            book =>
            {
                // With Done empty as well there is no trace of mission 11 having been completed,
                // so the login brings no mission above 10.
                book.Records.Clear();
                book.Done.Clear();
            },
            expected: null
        );

        // Changes the book in one session, closes that and enters again, because missing missions
        // are added on login. Looking only above 10 leaves out the missions a new player starts
        // with, and null means that none was found.
        async Task Return(Action<MissionState> before, int? expected)
        {
            using (var client = await servers.Enter("missions"))
                servers.Change(client, player => before(player.Get<MissionState>()));
            using var back = await servers.Enter("missions");
            Assert.Equal(expected, Got<SCMissionInit>(back).missions.Find(mission => mission.missionSn > 10)?.missionSn);
        }
    }

    [Fact]
    public async Task Heroes_grow_on_others_and_gems_pay_for_missing_food()
    {
        using var client = await servers.Enter("heroes");
        var heroes = Got<SCHeroInit>(client).hero;
        // only a team of the race lets its heroes go
        servers.Change(client, player => player.Get<TeamState>().Teams.Single().teamType = 101);
        await client.Ask<SCHeroLock>(new CSHeroLock { targetId = heroes[2].id, locked = true });
        // Two refusals: a locked hero can't be used up, and a hero can't be used up for himself.
        Assert.False((await client.Ask<SCHeroUpgrade>(new CSHeroUpgrade { targetId = heroes[0].id, useIds = { heroes[2].id } })).result);
        Assert.False((await client.Ask<SCHeroUpgrade>(new CSHeroUpgrade { targetId = heroes[0].id, useIds = { heroes[0].id } })).result);

        // This hero is neither locked nor the target, so he is used up. He leaves the bag and also
        // the team, which shrinks from three to two.
        var answer = await client.Ask<SCHeroUpgrade>(new CSHeroUpgrade { targetId = heroes[0].id, useIds = { heroes[1].id } });
        Assert.Equal((true, 2, 20), (answer.result, answer.upgradeHero!.level, answer.upgradeHero.exp));
        var changes = await client.Next<SCHeroUpdate>();
        Assert.Equal((heroes[1].id, heroes[0].id), (changes.del.Single(), changes.mod.Single().id));
        Assert.Equal(2, client.Received.OfType<SCTeamUpdate>().Last().teams.Single().items.Count);

        // no material, no ascension; with it, gems stand in for the food
        Assert.False((await client.Ask<SCHeroUpgradeRank>(new CSHeroUpgradeRank { targetId = heroes[0].id })).result);
        // Gems can't replace the missing material, and an unknown funcType gets a refusal instead
        // of silence.
        Assert.False(
            (await client.Ask<SCExchangeResourcesResult>(new CSExchangeFunc { funcType = 10, @params = { heroes[0].id } })).success
        );
        Assert.False((await client.Ask<SCExchangeResourcesResult>(new CSExchangeFunc { funcType = 99 })).success);

        // Once unlocked, the hero refused above is accepted, and the growth goes on from level 2
        // with 20 experience to level 3 with 40.
        await client.Ask<SCHeroLock>(new CSHeroLock { targetId = heroes[2].id, locked = false });
        var grown = (
            await client.Ask<SCHeroUpgrade>(new CSHeroUpgrade { targetId = heroes[0].id, useIds = { heroes[2].id } })
        ).upgradeHero!;
        Assert.Equal((3, 40), (grown.level, grown.exp));
    }

    [Fact]
    public async Task Buildings_take_their_time_and_their_place()
    {
        using var client = await servers.Enter("home");
        // The same confId is refused at 1002 and accepted at 1005, so the place alone decides.
        Assert.False((await client.Ask<SCBuyBuildingResult>(new CSBuyBuilding { id = 1002, confId = 12000 })).success);
        var built = await client.Ask<SCBuyBuildingResult>(new CSBuyBuilding { id = 1005, confId = 12000 });
        Assert.True(built.success);
        // leftTime is in milliseconds, and a little of it may have passed since the order, so it
        // is rounded to whole seconds.
        Assert.Equal(60, Math.Round((await client.Next<SCBuildingWorker>()).workers.leftTime / 1000.0));

        // one builder, one job; no second house before the stronghold allows it
        Assert.False((await client.Ask<SCUpgradeBuildingResult>(new CSUpgradeBuilding { buildingId = 2 })).success);
        // The client counts whole seconds, and shows the builder as free a moment too early.
        servers.Skip(TimeSpan.FromSeconds(59));
        // One second of the sixty is left, yet the builder takes the next job. The building he was
        // on must be finished by that, with the next confId and status 0.
        Assert.True((await client.Ask<SCUpgradeBuildingResult>(new CSUpgradeBuilding { buildingId = 3 })).success);
        var done = client.Received.OfType<SCCommonBuilding>().Last(news => news.building.buildingId == built.buildingId);
        Assert.Equal((built.buildingId, 12001, 0), (done.building.buildingId, done.building.confId, done.building.status));

        // the farm has made one food a second, as far as its store reaches
        servers.Skip(TimeSpan.FromHours(1));
        // An hour at one food a second would make 3600, but the store holds 500, and collecting
        // empties it.
        var collected = await client.Ask<SCBuildingCurrencyChanged>(new CSCollectBuilding { buildingId = 2 });
        Assert.Equal((2, 500L, 0L), (collected.currencyId, collected.amount, collected.remain));

        // The hour has also freed the builder. The upgrade is then completed without waiting, and
        // the farm is reported with SCBuildingResource, not with SCCommonBuilding.
        Assert.True((await client.Ask<SCUpgradeBuildingResult>(new CSUpgradeBuilding { buildingId = 2 })).success);
        Assert.True((await client.Ask<SCCompleteBuildingWorker>(new CSCompleteBuildingWorker { buildingId = 2, workerId = -1 })).success);
        Assert.Equal(16002, (await client.Next<SCBuildingResource>()).building.confId);
    }

    [Fact]
    public async Task Summons_cost_what_they_say()
    {
        using var client = await servers.Enter("summon");
        // A new player has one free pull, and summonWay 1 uses it up.
        Assert.Equal(1, Got<SCSummonInfo>(client).summons.Single().leftFreeTimes);
        var free = await client.Ask<SCSummonHero>(new CSSummonHero { summonSn = 10001, summonWay = 1 });
        Assert.Equal((0, 1002), (free.result.Single().type, free.result.Single().amountType));
        Assert.Equal(1002, (await client.Next<SCHeroUpdate>()).add.Single().confId);

        // neither a second free pull nor tokens that nobody has
        client.Send(new CSSummonHero { summonSn = 10001, summonWay = 1 });
        client.Send(new CSSummonHero { summonSn = 10001, summonWay = 2 });
        // Refusals bring no SCSummonHero, so the two above were sent without waiting for one. This
        // pull is the next to be answered, and its 100 gems come off the 200.
        await client.Ask<SCSummonHero>(new CSSummonHero { summonSn = 10001, summonWay = 3 });
        Assert.Equal(100, (await client.Next<SCHumanUpdate>()).human.diamond);
        // Two answers to four requests: the free pull and the paid one.
        Assert.Equal(2, client.Received.OfType<SCSummonHero>().Count());
    }

    [Fact]
    public async Task An_order_is_delivered_once_and_only_when_it_is_paid()
    {
        using var client = await servers.Enter("shop");
        var order = await client.Ask<SCRequestOrderId>(new CSRequestOrderId { platform = 1, productSn = 101 });
        Assert.Equal((0, 101), (order.ret, order.productSn));
        // The player's id in front is not enough. An order must have been requested before it can
        // be paid.
        Assert.False(await servers.Pay($"{client.Human.id}-guess"));
        // A second order doesn't make the first one void.
        await client.Ask<SCRequestOrderId>(new CSRequestOrderId { platform = 1, productSn = 101 });
        Assert.True(await servers.Pay(order.orderId));
        // A payment reported twice is confirmed twice, but the goods come once: 200 + 300 = 500
        // gems and a single SCRechargeSuccess.
        Assert.True(await servers.Pay(order.orderId));
        // The pattern is var matches whatever comes. It only names the message, so that two of its
        // fields can be compared at once.
        Assert.Equal((101, 300), (await client.Next<SCRechargeSuccess>() is var bought ? (bought.productSn, bought.diamond) : default));
        Assert.Equal(500, (await client.Next<SCHumanUpdate>()).human.diamond);
        // An unknown product is answered too, with a ret other than 0. This round trip also comes
        // before the deliveries are counted.
        Assert.NotEqual(0, (await client.Ask<SCRequestOrderId>(new CSRequestOrderId { platform = 1, productSn = 999 })).ret);
        Assert.Single(client.Received.OfType<SCRechargeSuccess>());
    }

    [Fact]
    public async Task A_friend_is_known_by_the_code_that_was_typed()
    {
        using var host = await servers.Enter("host");
        using var guest = await servers.Enter("guest");
        // The code is asked for outside the game client and must be the shrotId that the login has
        // shown the player.
        var name = (await servers.Ask("invitations/code", "host")).GetProperty("code").GetString();
        Assert.Equal(host.Human.shrotId, name);
        // 0 means accepted, 638 that the code is no use to this player, be it his own or unknown,
        // and 639 that he has already used one.
        Assert.Equal(638, await Use("host", name));
        Assert.Equal(638, await Use("guest", "NOBODY"));
        // The code is found inside a longer text, here at the end of a link.
        Assert.Equal(0, await Use("guest", $"Come along: http://host/invitation?code={name}"));
        Assert.Equal(639, await Use("guest", name));
        // Getting 639 and not 638 shows that the code was recognised within the sentence, in spite
        // of the full stop behind it.
        Assert.Equal(639, await Use("guest", $"Come and walk the road with me: {name}."));
        Assert.Equal(host.Human.id, (await guest.Next<SCInviteInfoMsg>()).introducer);

        // One friend who has grown brings the first gift, and the next is for three.
        Rows.Add<ConfInviteReward>(1, row => row.inviteNum = 1);
        Rows.Add<ConfInviteReward>(2, row => row.inviteNum = 3);
        // The guest is still below the required level. After the change he is the one friend that
        // the first row asks for. The third call is about the second row, which needs three, and
        // fails.
        Assert.False(await IsThanked());
        servers.Change(guest, player => player.Human.level = ConfConstants.Int("INVITE_REWARD_LEVEL_REQUEST"));
        Assert.True(await IsThanked());
        Assert.False(await IsThanked());

        // An answer comes in either case, and ret 1 means that a gift was given. A success moves
        // the host on to the next row, so the order of the calls matters.
        async Task<bool> IsThanked() =>
            (await host.Ask<SCGetInviteReward>(new CSGetInviteReward { rtype = InviteReward.ForInviting })).ret == 1;
        async Task<int> Use(string uid, string? code) => (await servers.Ask("invitations/use", uid, code)).GetProperty("error").GetInt32();
    }

    [Fact]
    public async Task Mail_gifts_and_adverts_pay_once()
    {
        using var client = await servers.Enter("mail");
        var mail = Got<SCGainMailMessage>(client).mailMessage.Single();
        // Neither a made-up state nor the loss of a gift.
        foreach (var state in new[] { -1, 2 })
            Assert.Equal(
                0,
                (
                    await client.Ask<SCModifyMailStateMessage>(new CSModifyMailStateMessage { mailId = mail.mailId, state = state })
                ).resultCode
            );
        // State 2 was refused above while the gift was still inside. Once the gift is taken, which
        // makes 200 + 100 gems, the same state is accepted, while a second taking gets 0.
        Assert.Equal(1, (await client.Ask<SCReceivingAwardsMessage>(new CSReceivingAwardsMessage { mailId = mail.mailId })).resultCode);
        Assert.Equal(300, (await client.Next<SCHumanUpdate>()).human.diamond);
        Assert.Equal(0, (await client.Ask<SCReceivingAwardsMessage>(new CSReceivingAwardsMessage { mailId = mail.mailId })).resultCode);
        Assert.Equal(
            1,
            (await client.Ask<SCModifyMailStateMessage>(new CSModifyMailStateMessage { mailId = mail.mailId, state = 2 })).resultCode
        );

        // One start is good for one advert: the same request gives -1 without a start, 0 after it
        // and -1 again when the start has been used.
        Assert.Equal(-1, (await client.Ask<SCWatchVideoAdver>(new CSWatchVideoAdver { videoSource = 1 })).errorCode);
        Assert.Equal(0, (await client.Ask<SCWatchVideoAdverStart>(new CSWatchVideoAdverStart())).errorCode);
        Assert.Equal(0, (await client.Ask<SCWatchVideoAdver>(new CSWatchVideoAdver { videoSource = 1 })).errorCode);
        Assert.Equal(-1, (await client.Ask<SCWatchVideoAdver>(new CSWatchVideoAdver { videoSource = 1 })).errorCode);
    }

    [Fact]
    public async Task A_raid_moves_medals_and_goods_and_calls_for_revenge()
    {
        using var victim = await servers.Enter("raided");
        using var raider = await servers.Enter("raider");
        var found = await raider.Ask<SCPvpMatchResult>(new CSPvpMatch { pvpBattleType = 1 });
        // Players of other tests are on the same server, so a match may bring someone else. Up to
        // 500 rematches look for the victim, and if he doesn't come up, the comparison below
        // fails.
        for (var i = 0; i < 500 && found.opponentInfo!.id != victim.Human.id; i++)
            found = await raider.Ask<SCPvpMatchResult>(new CSPvpRematch { pvpBattleType = 1 });
        var opponent = found.opponentInfo!;
        Assert.Equal((victim.Human.id, false, 3, 200), (opponent.id, opponent.isRobort, opponent.heros.Count, opponent.foodReward));

        var start = await raider.Ask<SCPvpBattle>(new CSPvpBattleNew { teamId = 1, pvpBattleType = 1 });
        Assert.Equal((true, 3), (start.result, start.enermyHeros.Count));
        // Carries the token of this raid. It is sent twice further down, and the second time must
        // change nothing.
        var result = raider.ResultOf(
            new DBattleResult
            {
                battleType = 2,
                token = start.battleToken,
                isComplete = true,
                isWin = true,
            }
        );
        // What the victim has spent meanwhile can't be carried off.
        servers.Change(victim, player => (player.Human.iron, player.Human.medal) = (50, 100));
        // The food comes as announced, 200, but of the iron only 50, since that is what the victim
        // has left when the result arrives.
        var won = await raider.Ask<SCBattleResult>(result);
        Assert.Equal((opponent.winMedal, 200, 50, victim.Human.id), (won.medalChange, won.dropInfo!.food, won.dropInfo.iron, won.targetId));
        await raider.Ask<SCBattleResult>(result);
        // Updates with food 0 are passed over to reach the last one that carries the stock. 2000 +
        // 200 = 2200 shows that the booty was counted once.
        var human = raider.Received.OfType<SCHumanUpdate>().Last(update => update.human.food != 0).human;
        Assert.Equal((2200L, opponent.winMedal, 5), (human.food, human.medal, human.raidEnergy));
        Assert.Equal(
            (1, 1),
            (raider.Received.OfType<SCPvpBattleBoxUpdate>().Last().progress, raider.Received.OfType<SCBattleLogUpdate>().Count())
        );

        // The victim's entry shows the raid from the other side, with negative amounts. 2000 - 200
        // leaves 1800 food, and the medals fall by lossMedal, a value separate from the winMedal
        // the raider gains.
        var log = (await victim.Next<SCBattleLogUpdate>()).adds.Single();
        Assert.Equal((false, raider.Human.id, -200, -opponent.lossMedal), (log.isAttacker, log.targetId, log.foodChange, log.medalChange));
        Assert.Equal(1800, (await victim.Next<SCHumanUpdate>()).human.food);
        // Revenge names an entry of the victim's log, and the raider in it becomes the opponent.
        // An id that isn't in the log gets no match.
        var revenge = await victim.Ask<SCPvpMatchResult>(new CSPvpMatch { pvpBattleType = 3, pvpBattleParam = log.id });
        Assert.Equal(raider.Human.id, revenge.opponentInfo!.id);
        Assert.False((await victim.Ask<SCPvpMatchResult>(new CSPvpMatch { pvpBattleType = 3, pvpBattleParam = 99 })).result);
    }

    [Fact]
    public async Task The_tutorial_ends_once_and_a_code_gives_once()
    {
        Rows.Add<ConfGuideClient>(10, row => row.type = 10);
        // getItemId and getItemNum belong together by index, so this row gives four of item 3001.
        Rows.Add<ConfGuidePlayerData>(10, row =>
            (row.missionId, row.getResType, row.getResNumber, row.getItemId, row.getItemNum) = (10101, [1], [260], [3001], [4])
        );
        var codes = Path.Combine(servers.Settings.DataFolder, "gift-codes.json");
        // Each entry is a code with the number of its drop. The file is rewritten while the server
        // runs, and later requests follow the new content, so no restart is needed.
        await File.WriteAllTextAsync(codes, """{"LANTERN": 99}""");
        using var client = await servers.Enter("tutorial");
        var battles = await client.Ask<SCNewPlayerBattle>(new CSNewPlayerBattle());
        Assert.Equal((10101, 10101L), (battles.info.Single().levelId, battles.results.Single().targetId));
        // These 15_000 are still part of the 15_265 after the tutorial, so its reward doesn't
        // overwrite the gems a player already has.
        servers.Change(client, player => player.Human.diamond += 15_000);
        Assert.True((await client.Ask<SCComleteNewGuide>(new CSComleteNewGuide { name = "Wanderer" })).result);
        var wanderer = client.Received.OfType<SCHumanUpdate>().Last().human;
        Assert.Equal(("Wanderer", 15_265), (wanderer.name, wanderer.diamond));
        Assert.Contains(client.Received.OfType<SCItemChange>().Last().add, item => item is { sn: 3001, count: 4 });
        using var nameless = await servers.Enter("nameless");
        // A name of one letter is not taken over, but the request is answered all the same and the
        // player keeps his name.
        await nameless.Ask<SCComleteNewGuide>(new CSComleteNewGuide { name = "W" });
        Assert.Contains(nameless.Received.OfType<SCHumanUpdate>(), update => update.human.name == nameless.Human.name);
        Assert.True(client.Received.OfType<SCHumanRecordUpdate>().Last().humanRecord.finishOfflineGuide);
        // Finishing the tutorial counts as winning 10101, so the next level is open without a
        // battle of the player's own.
        Assert.True((await client.Ask<SCStageLevelBattle>(new CSStageLevelBattleNew { levelId = 10102, teamId = 1 })).result);

        // A drop that doesn't exist doesn't use the code up.
        Assert.Equal(1, (await client.Ask<SCUseGiftCode>(new CSUseGiftCode { giftcode = "LANTERN" })).errorCode);
        await File.WriteAllTextAsync(codes, """{"LANTERN": 1}""");
        Assert.Equal(120, (await client.Ask<SCUseGiftCode>(new CSUseGiftCode { giftcode = "LANTERN" })).rewards!.exp);
        // 2 means that this player has already used the code, and 1 that it can't be redeemed. The
        // lower-case spelling gets 1, so case matters.
        Assert.Equal(2, (await client.Ask<SCUseGiftCode>(new CSUseGiftCode { giftcode = "LANTERN" })).errorCode);
        Assert.Equal(1, (await client.Ask<SCUseGiftCode>(new CSUseGiftCode { giftcode = "lantern" })).errorCode);

        // The comma between the entries is missing, so the file is not valid JSON. The player must
        // still get an ordinary refusal.
        await File.WriteAllTextAsync(codes, """{"LANTERN": 1 "KETTLE": 1}""");
        Assert.Equal(1, (await client.Ask<SCUseGiftCode>(new CSUseGiftCode { giftcode = "KETTLE" })).errorCode);
    }

    /// <summary>
    /// Single throws on none as well as on two, so a call also asserts that the message came
    /// exactly once. For messages that can repeat after the login, use Next or the last one in
    /// Received.
    /// </summary>
    static T Got<T>(GameClient client) => client.Received.OfType<T>().Single();
}
