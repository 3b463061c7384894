/*
 * Takes an alliance through its wars, from the sign-up to the reward, with a large alliance, a new
 * one and a player alone. Tests move the clock to the phases of the current WarRound and then read
 * the map through War, which returns the newest full state. Attack opens a battle against one
 * fighter, and its token must be reported back for the battle to count.
 */
namespace Kettlehelm.Wardens.Tests;

public class WarTests : LonePlayerTest
{
    /// <summary>
    /// Worked out anew from the clock at each use, so after a skip into a later round the same
    /// expression gives that round's times.
    /// </summary>
    WarRound Round => WarRound.At(Now);

    [Fact]
    public async Task A_war_of_sixty_runs_from_the_sign_up_to_its_result()
    {
        GrowTo(20);
        await Join("The Long Convoy");
        SkipTo(Round.Matching);
        Assert.Equal(2, (await War()).warStatus);
        SkipTo(Round.Preparation);
        SkipTo(Round.Battle);
        var fighters = (await War()).warInfos.SelectMany(side => side.grids).ToList();
        // The count goes over both sides together, and DistinctBy makes sure that nobody stands on
        // the map twice.
        Assert.Equal(60, fighters.DistinctBy(fighter => fighter.humanId).Count());
        Assert.Contains(fighters, fighter => fighter.heros.Count == 4);
        // SelectMany keeps the order of the sides, so the last fighter belongs to side 1. His
        // profile must name the same alliance as the map does.
        Assert.Equal((await War()).warInfos[1].leagueId, (await ProfileOf(fighters[^1].humanId)).leagueId);

        // The player sees somebody lock, fly, fight for a while and report.
        Watch(TimeSpan.FromMinutes(4));
        var log = (await Ada.All<SCAddWarLog>())[0].addLogs.Single();
        // Evaluated only in the assertion below, over all updates that concern the defender of the
        // first logged fight.
        var target = Ada.Received.OfType<SCUpdateWarGrid>().SelectMany(news => news.grids).Where(grid => grid.humanId == log.defenderId);
        // Distinct keeps the order of first appearance, so updates with 2, 2, 1 give [2, 1]. The
        // order is checked too: first 2, then 1.
        Assert.Equal([2, 1], target.Where(grid => grid.targetId == log.attackerId).Select(grid => grid.status).Distinct());
        Assert.Contains(Ada.Received, message => message is SCAttackTargetMovie movie && movie.attackerId == log.attackerId);

        // What is long past isn't played on the map.
        var flights = Ada.Received.OfType<SCAttackTargetMovie>().Count();
        SkipTo(Round.HalfTime);
        var half = await War();
        // More than a hundred fights were fought during the skip, yet at most two further flights
        // may be shown.
        Assert.InRange(half.logs.Count, 100, 180);
        Assert.InRange(Ada.Received.OfType<SCAttackTargetMovie>().Count(), flights, flights + 2);
        Assert.Contains(half.warInfos.SelectMany(side => side.grids), fighter => fighter.status == 3);

        await StayAway(TimeSpan.FromDays(30));
        var result = Ada.Received.OfType<SCLeagueWarReward>().Single();
        Assert.All(result.infos, side => Assert.InRange(side.point, 3000, 12_000));
        Assert.Single(await ReadChat(), line => line.content.Contains("WarAttacker"));
    }

    [Fact]
    public async Task Who_joins_a_new_alliance_within_the_hour_fights_in_its_first_war()
    {
        SkipTo(Round.Preparation - Time.Minute);
        GrowTo(10);
        // Taken before the founding, because the hour counts from there; the war's nextTime must
        // match it to the millisecond.
        var friendsWelcomeUntil = Now + Time.Hour;
        await Found();
        Watch(TimeSpan.FromMinutes(10));
        Assert.Equal((1, friendsWelcomeUntil), ((await War()).warStatus, (await War()).nextTime));

        SkipTo(friendsWelcomeUntil);

        var war = await War();
        // The player and five who joined within the hour make six, though the sign-up had only a
        // minute left at the start.
        Assert.Equal((3, 6), (war.warStatus, war.warInfos[0].grids.Count));
    }

    [Fact]
    public async Task Who_has_joined_while_the_player_was_away_fights_too()
    {
        GrowTo(20);
        await Found();
        Watch(TimeSpan.FromMinutes(3));

        await StayAway(TimeSpan.FromDays(1));

        Watch(TimeSpan.FromSeconds(10));
        // Compares with the alliance's own member count instead of a fixed number, as how many
        // join during the day isn't set here.
        Assert.Equal((await Find("Ada's Own")).memberAmount, (await War()).warInfos[0].grids.Count);
    }

    [Fact]
    public async Task The_map_follows_a_change_of_name()
    {
        GrowTo(10);
        await Found(isByInvitation: true);
        SkipTo(Round.Battle);
        Assert.True((await Ada.Ask<SCChangeName>(new CSChangeName { name = "Ada the Second" })).result);
        Watch(TimeSpan.FromSeconds(10));

        // Single holds because the player is the only one whose entry changes in this update.
        Assert.Equal("Ada the Second", (await Ada.All<SCUpdateWarGrid>())[^1].grids.Single().name);
        Assert.True((await Ada.Ask<SCLeagueChangeSetting>(new CSLeagueChangeSetting { name = "Adas" })).result);
        Watch(TimeSpan.FromSeconds(20));
        Assert.Equal("Adas", (await War()).warInfos[0].name);
        // An absence of no length brings a fresh entry without moving the clock, so the new name
        // must also hold for a map sent anew.
        await StayAway(TimeSpan.Zero);
        Assert.Contains((await War()).warInfos[0].grids, fighter => fighter.name == "Ada the Second");
    }

    [Fact]
    public async Task A_player_alone_meets_three_wardens_who_strike_back_while_the_servers_are_off_and_fills_the_chest()
    {
        GrowTo(10);
        await Found(isByInvitation: true);
        // Counts victories, not wars: a war that isn't won takes the counter back at the end of
        // the body, so the loop goes on until five are won.
        for (var war = 0; war < 5; war++)
        {
            SkipTo(Round.Battle);
            var wardens = (await War()).warInfos[1].grids;
            Assert.Equal(3, wardens.Count);
            // Each warden gets a hero of its own, 1 to 3.
            foreach (var (i, warden) in wardens.Index())
                await End((await Attack(warden.humanId, hero: i + 1)).battleToken, isWin: true);
            // The toast comes from the log, on the map to which the result leads back.
            await Ada.All<SCAddWarLog>();
            Assert.IsType<SCAddWarLog>(Ada.Received[^2]);
            Assert.IsType<SCBattleResult>(Ada.Received[^3]);

            await StayAway(TimeSpan.FromMilliseconds(Round.End - Now));
            var result = Ada.Received.OfType<SCLeagueWarReward>().Last();
            Assert.InRange(result.infos[0].point, 298, 302);
            Assert.InRange(result.infos[1].point, 1, 300);
            if (result.winStatus != 1)
                war--;
        }
        Assert.True((await War()).warChestComplete);
        Assert.True(await Ada.Ask<SCObtainChestReward>(new CSObtainChestReward()) is { joinPercent: 100, dropInfo: not null });
        // The Specified flag tells that the field was really sent; a plain false would look the
        // same as a field left out.
        Assert.True(await Ada.Next<SCLeagueWarUpdate>() is { warChestCompleteSpecified: true, warChestComplete: false });
        Assert.False((await Ada.Ask<SCObtainChestReward>(new CSObtainChestReward())).result);
    }

    [Fact]
    public async Task Who_stays_home_is_reminded_once()
    {
        GrowTo(10);
        await Join("Kettle On");
        await Ada.Ask<SCSetJoinWar>(new CSSetJoinWar { joinWar = false });

        for (var war = 0; war < 2; war++)
        {
            SkipTo(Round.Battle);
            Assert.True((await War()).spectator);
            SkipTo(Round.End);
        }
        // Two wars pass without the player, but only one notice of type 5 may come for both.
        Assert.Single(await Ada.All<SCLeagueNotice>(), notice => notice.type == 5);
    }

    [Fact]
    public async Task No_war_is_declared_in_the_last_hours_of_the_battle()
    {
        GrowTo(10);
        SkipTo(Round.Over - Time.Hour);

        await Join("Kettle On");

        Assert.Equal(93, (await War()).warStatus);
    }

    [Fact]
    public async Task Wounds_go_to_the_heroes_who_took_them_however_they_were_shuffled()
    {
        GrowTo(10);
        await Found(isByInvitation: true);
        SkipTo(Round.Battle);
        var target = (await War()).warInfos[1].grids[0].humanId;
        var first = await Attack(target, hero: 1);
        var defenders = first.opponentInfo!.heros;
        // Each report carries the wrong position on purpose: of five defenders, 1 reports as 5 and
        // 2 as 4. Only the skill still tells whose wound it is. The remaining health is the hero's
        // true position, which differs for each hero and is above zero, so nobody falls and any
        // mix-up shows.
        var reports = defenders.Select(defender => new DBattleResultMonster
        {
            skillId = ConfHero.Get(defender.hero.confId)!.specialSkill,
            position = defenders.Count + 1 - defender.position,
            startHp = defender.hp,
            endHp = defender.position,
        });
        var result = new DBattleResult { token = first.battleToken, waves = [new DBattleResultWave { monsters = [.. reports.Reverse()] }] };

        await Ada.Ask<SCBattleResult>(Ada.ResultOf(result));

        // A second attack on the same target shows what the server kept: the hero at position 3
        // must have 3 health left.
        Assert.All((await Attack(target, hero: 2)).opponentInfo!.heros, defender => Assert.Equal(defender.position, defender.hp));
    }

    /// <summary>
    /// Takes the last full state of the map that has arrived and throws if there is none.
    /// </summary>
    async Task<SCLeagueWarInit> War() => (await Ada.All<SCLeagueWarInit>())[^1];

    Task<SCLeagueWarBattle> Attack(long target, int hero) =>
        Ada.Ask<SCLeagueWarBattle>(new CSLeagueWarBattle { targetId = target, heros = [new DWarBattleHero { id = hero, position = 1 }] });
}
