/*
 * Tests raids, rematches and revenge by sending the player's requests and comparing the answers
 * with the servers' own state. Match asks for an opponent and Start opens the fight without naming
 * one, so a match or paid rematch has to come first. The token in Start's answer is what End needs
 * to report the result. Servers.Change reaches past the requests to set medals or food, or to look
 * at the world directly. Ada is replaced by StayAway, so what she has received covers only the
 * time since that login.
 */
namespace Kettlehelm.Wardens.Tests;

public class ArenaTests : LonePlayerTest
{
    const int Raid = 1;
    const int Revenge = 3;

    [Theory]
    [InlineData(1)]
    [InlineData(15)]
    [InlineData(50)]
    public async Task The_opponent_is_about_as_strong_as_the_player(int level)
    {
        // Level 1 is tested with the player as the sign-up leaves them, because GrowTo would also
        // add heroes.
        if (level > 1)
            GrowTo(level);
        var own = 0;
        Servers.Change(Ada, player => own = HeroPower.Of(player));

        var opponent = await Match(Raid);

        // A player of power 1000 may meet opponents from 600 to 1500.
        Assert.InRange(HeroPower.Of(opponent.heros), 0.6 * own, 1.5 * own);
        Assert.Equal(opponent.globalRank, (await ProfileOf(opponent.id)).globalRank);
    }

    [Fact]
    public async Task Who_has_won_more_medals_than_their_equals_meets_stronger_ones_and_every_payment_brings_a_new_face()
    {
        GrowTo(25);
        var (before, after) = (new List<DMatchInfo>(), new List<DMatchInfo>());
        foreach (var (medals, met) in new[] { (1000, before), (1500, after) })
        {
            // The food is refilled for each round because rematches are paid for with it, and an
            // unpaid one brings back the same opponent, which would spoil both the averages and
            // the count of different faces.
            Servers.Change(Ada, player => (player.Human.medal, player.Human.food) = (medals, 100_000));
            for (var calls = 0; calls < 12; calls++)
                met.Add((await Ada.Ask<SCPvpMatchResult>(new CSPvpRematch { pvpBattleType = Raid })).opponentInfo!);
        }
        Assert.InRange(after.Average(rival => HeroPower.Of(rival.heros)) / before.Average(rival => HeroPower.Of(rival.heros)), 1.1, 1.5);
        Assert.Equal(12, before.DistinctBy(rival => rival.id).Count());
        Assert.InRange(after.Average(rival => rival.lossMedal) / after.Average(rival => rival.winMedal), 1, 3);
    }

    [Fact]
    public async Task Nobody_is_raided_by_an_ally_or_finds_one_as_an_opponent()
    {
        await Join("Kettle On");
        var bo = await Enter("bo");
        var found = await Match(Raid);
        Servers.Change(Ada, player =>
        {
            // The raider is taken from the player's equals first, so that their absence after
            // joining the alliance proves that allies are filtered out, not that they were
            // unsuitable anyway.
            var raider = Opponents.EqualsOf(player)[0];
            foreach (var ally in new[] { raider.Id, found.id, bo.Human.id })
                Alliances.Admit(player.World.Player(ally), Alliances.Of(player)!);
            Assert.DoesNotContain(raider, Opponents.EqualsOf(player));
            player.Human.food = 100_000;
        });

        // The opponent found earlier has just become an ally, so this plain match also checks that
        // a standing opponent is dropped. Thirty-nine paid rematches follow.
        var met = new List<DMatchInfo> { await Match(Raid) };
        while (met.Count < 40)
            met.Add((await Ada.Ask<SCPvpMatchResult>(new CSPvpRematch { pvpBattleType = Raid })).opponentInfo!);
        Assert.DoesNotContain(met, opponent => opponent.leagueName == "Kettle On");
    }

    [Fact]
    public async Task An_opponent_stays_until_they_are_fought_or_another_is_paid_for()
    {
        var first = await Match(Raid);
        // A fight that is started but not ended leaves the opponent in place, and it can be
        // started again.
        await Start();
        Assert.Equal(first.id, (await Match(Raid)).id);
        Assert.True((await Start()).result);

        var second = (await Ada.Ask<SCPvpMatchResult>(new CSPvpRematch { pvpBattleType = Raid })).opponentInfo!;
        Servers.Change(Ada, player => player.Human.food = 0);
        var unpaid = await Ada.Ask<SCPvpMatchResult>(new CSPvpRematch { pvpBattleType = Raid });

        Assert.NotEqual(first.id, second.id);
        Assert.Equal(second.id, unpaid.opponentInfo!.id);
        // The refused payment still answers with the current opponent, so only these separate
        // SCPvpRematch messages show which request was paid.
        Assert.Equal([true, false], Ada.Received.OfType<SCPvpRematch>().Select(answer => answer.result));
    }

    [Fact]
    public async Task A_lost_fight_can_be_tried_twice_more()
    {
        // With so few medals, three losses also show that the count stops at 0.
        Servers.Change(Ada, player => player.Human.medal = 10);
        var opponent = await Match(Raid);
        var rematches = new List<int>();
        for (var fight = 0; fight < 3; fight++)
        {
            var start = await Start();
            rematches.Add(start.rebattleAmount);
            Assert.Equal(opponent.id, (await End(start.battleToken, isWin: false)).targetId);
            await Ada.Ask<SCPvpMatchResult>(new CSPvpRebattle { pvpBattleType = Raid });
            // The request is repeated on purpose: if it used up a try, the amounts would not run
            // 2, 1, 0. After the third loss the next start counts from 2 again.
            await Ada.Ask<SCPvpMatchResult>(new CSPvpRebattle { pvpBattleType = Raid });
        }
        Assert.Equal([2, 1, 0], rematches);
        Servers.Change(Ada, player => Assert.Equal(0, player.Human.medal));
        Assert.Equal(2, (await Start()).rebattleAmount);
    }

    [Fact]
    public async Task The_end_of_the_pause_after_a_box_is_told()
    {
        for (var fight = 0; fight < 5; fight++)
        {
            await Match(Raid);
            await End((await Start()).battleToken, isWin: true);
        }
        Assert.True((await Ada.Ask<SCOpenPvpBattleBox>(new CSOpenPvpBattleBox())).result);

        Servers.Skip(TimeSpan.FromHours(12));

        Assert.Equal([3, 1], (await Ada.All<SCPvpBattleBoxUpdate>()).TakeLast(2).Select(box => box.status));
    }

    [Fact]
    public async Task Raids_while_the_player_is_away_are_reported_once_and_a_lost_one_can_be_avenged_once()
    {
        Servers.Change(Ada, player =>
            player
                .Get<HomeState>()
                .Buildings.Add(
                    new DCommonBuilding
                    {
                        typeId = (int)eBuildingType.Watchtower,
                        confId = ConfBuilding.array.First(row => row is { buildingClass: (int)eBuildingType.Watchtower, level: 1 }).sn,
                    }
                )
        );
        DBattleLog? lost = null;
        // A stay may bring only raids that were beaten off, so stays are repeated until one is
        // lost.
        while (lost == null)
        {
            await StayAway(TimeSpan.FromDays(30));
            var raids = Ada.Received.OfType<SCBattleLogUpdate>().Single().adds;
            Assert.InRange(raids.Count, 4, 13);
            // The new raids come in the update alone; the initial list may hold only entries with
            // lower ids.
            Assert.DoesNotContain(Ada.Received.OfType<SCBattleLogInit>().Single().logs, known => known.id >= raids[0].id);
            Assert.All(raids, raid => Assert.Equal(raid.isWin ? 0 : 1, raid.revengeAmount));
            // The change is zero or negative, and its size is at most a thirtieth of the food:
            // with 3000 left, no raid may have taken more than 100.
            Assert.All(raids, raid => Assert.InRange(-raid.foodChange, 0, Ada.Human.food / 30));
            lost = raids.Find(raid => !raid.isWin);
        }
        Assert.Equal(lost.targetId, (await Match(Revenge, lost.id)).id);
        await End((await Start()).battleToken, isWin: true);

        Assert.True(Ada.Received.OfType<SCBattleLogUpdate>().SelectMany(news => news.adds).Last() is { type: 2, isAttacker: true });
        // Asks directly instead of through Match, because the result is wanted here and Match
        // hands back only the opponent.
        Assert.False((await Ada.Ask<SCPvpMatchResult>(new CSPvpMatch { pvpBattleType = Revenge, pvpBattleParam = lost.id })).result);
        await StayAway(TimeSpan.Zero);
        Assert.Empty(Ada.Received.OfType<SCBattleLogUpdate>());
    }

    async Task<DMatchInfo> Match(int kind, long parameter = 0) =>
        (await Ada.Ask<SCPvpMatchResult>(new CSPvpMatch { pvpBattleType = kind, pvpBattleParam = parameter })).opponentInfo!;

    Task<SCPvpBattle> Start() => Ada.Ask<SCPvpBattle>(new CSPvpBattleNew { teamId = 1 });
}
