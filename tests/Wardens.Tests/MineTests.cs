/*
 * Tests the mines that wardens and the player hold, partly through requests and partly by asking
 * WardenMiners about shifts and chances at chosen times. BuildFurnace prepares the player's
 * furnace and mining team, List gathers the pages of mines, and Take attacks one and reports a
 * win. WorkOneShift builds on these to leave the player with a raid that happened while they were
 * away. List returns a snapshot, so the tests ask again after time has passed.
 */
namespace Kettlehelm.Wardens.Tests;

public class MineTests : LonePlayerTest
{
    const int Attack = 1;
    /// <summary>
    /// Mines use 2 for revenge where the arena uses 3, so the two constants cannot be shared.
    /// </summary>
    const int Revenge = 2;
    /// <summary>
    /// Serves both as the type under which the team is saved and as the id with which it attacks.
    /// </summary>
    const int Team = 301;
    const int Rich = 101;

    [Fact]
    public async Task Wardens_hold_every_sixth_mine_each_in_one_place_and_an_open_list_follows_their_shifts()
    {
        await BuildFurnace();
        var before = await List();
        Assert.InRange(before.Count, 30 * 8, 30 * 9);
        // With 240 mines, between 30 and 48 must be held by wardens; a sixth would be 40.
        Assert.InRange(before.Count(mine => !mine.isNpc), before.Count / 8, before.Count / 5);
        Assert.Distinct(before.Where(mine => !mine.isNpc).Select(mine => mine.targetId));
        Assert.All(before, mine => Assert.True(mine.power > 0));
        var held = before.First(mine => !mine.isNpc);
        var card = await Ada.Ask<SCMineDetailView>(new CSMineDetailView { pvpBattleType = Attack, battleParam = held.mineId });
        Assert.Equal((held.targetName, held.power), (card.opponentInfo!.name, HeroPower.WithGear(card.opponentInfo.heros)));

        Watch(TimeSpan.FromHours(2));

        var known = before.ToDictionary(mine => mine.mineId);
        var changes = (await Ada.All<SCMineInfoUpdate>()).SelectMany(news => news.change).ToList();
        // Replays the changes in the order received, so that the last one for a mine wins. The
        // result must agree with a freshly asked list, or an open window would show outdated
        // holders or locks.
        changes.ForEach(mine => known[mine.mineId] = mine);
        Assert.Contains(changes, mine => mine.isLock);
        Assert.All(await List(), mine =>
            Assert.Equal((mine.targetId, mine.isLock), (known[mine.mineId].targetId, known[mine.mineId].isLock))
        );
    }

    [Fact]
    public void No_warden_is_ever_in_two_mines() => Servers.Change(Ada, player =>
        {
            var field = MineFieldState.Of(player.World);
            var mines = ConfMineTemplate.array.SelectMany(field.MinesOf).ToList();
            // Steps of 17 minutes give 85 samples over the day and fall on different minutes of
            // the hour. Mines without a shift give null, which OfType drops before the comparison.
            for (var time = Now; time < Now + Time.Day; time += 17 * Time.Minute)
                Assert.Distinct(mines.Select(mine => WardenMiners.ShiftAt(player.World, mine, time)?.Player).OfType<long>());
        });

    [Fact]
    public void Who_comes_at_the_same_hour_every_evening_meets_others() => Servers.Change(Ada, player =>
        {
            var field = MineFieldState.Of(player.World);
            var mines = ConfMineTemplate.array.Where(kind => kind.isAttackable != 0).SelectMany(field.MinesOf).ToList();
            var evenings = Enumerable
                .Range(0, 10)
                .Select(day => mines.Select(mine => WardenMiners.ShiftAt(player.World, mine, Now + day * Time.Day)?.Player).OfType<long>())
                .ToList();
            // Compares each evening with the next: if 60 wardens are there on one, at most 10 of
            // them may be there on the following one.
            Assert.All(evenings.Zip(evenings.Skip(1)), pair =>
                Assert.InRange(pair.First.Intersect(pair.Second).Count(), 0, pair.First.Count() / 6)
            );
        });

    [Fact]
    public void In_a_mine_strength_protects()
    {
        var kind = ConfMineTemplate.Get(Rich)!;
        var guards = MineRivals.PowerOfGuards(kind);

        Assert.InRange(ChanceToKeep(1.1), 0.3, 0.7);
        Assert.InRange(ChanceToKeep(1.5), 0.8, 0.97);
        Assert.InRange(ChanceToKeep(2.5), 0.99, 1);

        // Averages the chance of winning over the raiders who come for a mine of this worth.
        // Strength is a multiple of the guards' power; if raiders win 0.4 of the time on average,
        // the mine is kept with a chance of 0.6.
        double ChanceToKeep(double strength) =>
            1
            - WardenMiners
                .RaidersOf(Population.All, WardenMiners.WorthOf(kind))
                .Average(raider => WardenMiners.ChanceAgainst((int)(strength * guards), raider.PowerWithGear));
    }

    [Fact]
    public async Task A_player_takes_a_wardens_mine_loses_one_while_away_takes_revenge_and_wins_it_back()
    {
        await BuildFurnace();
        // Takes the mine whose holder began earliest, which leaves the most time for ore to
        // gather. The win must bring more than the guards alone can drop.
        var held = (await List()).Where(mine => mine is { mineSn: Rich, isNpc: false, isLock: false }).MinBy(mine => mine.startTime)!;
        var guardsOre = ConfDrops.Get(ConfMineTemplate.Get(Rich)!.attackWinDropId1)!.aetherOreMax;
        Assert.True((await Take(held)).dropInfo!.mine > guardsOre);
        await Ada.Ask<SCCallTeamBack>(new CSCallTeamBack { mineId = held.mineId });
        Assert.True((await List()).Single(mine => mine.mineId == held.mineId).isNpc);

        Raid raid;
        // The player's team may beat the raider off, so shifts are worked until one is lost.
        do raid = await WorkOneShift();
        while (raid.Entry.isWin);

        var lost = (await List()).Single(mine => mine.mineId == raid.Mine);
        Assert.Equal((raid.Entry.targetId, raid.Entry.createTime), (lost.targetId, lost.startTime));
        Assert.Equal(0, Ada.Received.OfType<SCMineInit>().Single().warInfos[0].status);
        var revenge = new CSMineBattle
        {
            pvpBattleType = Revenge,
            battleParam = raid.Entry.id,
            teamId = Team,
        };
        Assert.False((await Ada.Ask<SCMineBattle>(revenge)).result);
        // Only the team changes between the two requests, which shows that the mining team is
        // refused for revenge and that the refusal does not use the revenge up.
        revenge.teamId = 1;
        var avenged = await End((await Ada.Ask<SCMineBattle>(revenge)).battleToken, isWin: true);
        Assert.Equal(raid.Entry.bonus.Single().amount, avenged.dropInfo!.mine);

        // A locked mine cannot be taken yet, so time moves in short steps, which keeps the
        // raider's shift from running out unnoticed before the attack.
        while ((await List()).Single(mine => mine.mineId == raid.Mine).isLock)
            Servers.Skip(TimeSpan.FromMinutes(3));
        await Take(lost);
        Assert.Equal(Ada.Human.id, (await List()).Single(mine => mine.mineId == raid.Mine).targetId);
    }

    /// <summary>Takes a mine and is away until its raid has come and before a raider's own shift can have ended.</summary>
    async Task<Raid> WorkOneShift()
    {
        Servers.Change(Ada, player => player.Get<MineCrewState>().Records[0].energy = 1);
        var mine = (await List()).First(mine => mine is { mineSn: Rich, isNpc: true });
        await Take(mine);
        await StayAway(TimeSpan.FromHours(4.5));
        var state = Ada.Received.OfType<SCMineInit>().Single();
        // The last two entries must be the player's own attack and then the raid on them, so the
        // final entry is the one to return.
        Assert.True(state is { newLogAmount: > 0, logs: [.., { isAttacker: true }, { isAttacker: false }] });
        return new(mine.mineId, state.logs[^1]);
    }

    async Task BuildFurnace()
    {
        var furnace = ConfBuilding.array.First(row => row is { buildingClass: (int)eBuildingType.ArtifactFurnace, level: 1 });
        Servers.Change(Ada, player =>
            player.Get<HomeState>().Buildings.Add(new DCommonBuilding { typeId = furnace.buildingClass, confId = furnace.sn })
        );
        var team = new DTeam { teamType = Team, items = [new DTeamItem { positionId = 1, heroId = 1 }] };
        Assert.True((await Ada.Ask<SCSaveTeam>(new CSSaveTeam { teams = [team] })).result);
    }

    async Task<List<DMineInfo>> List()
    {
        var mines = new List<DMineInfo>();
        // An answer may hold several pages, so the next request skips as many as came. With nine
        // pages sent three at a time, pages 1, 4 and 7 are asked for. The starting value of last
        // only lets the first request through.
        for (int page = 1, last = 1; page <= last; )
        {
            var answer = await Ada.Ask<SCMineInfos>(new CSMineInfos { level = 1, page = page });
            mines.AddRange(answer.pages.SelectMany(shown => shown.mines));
            page += answer.pages.Count;
            last = answer.maxPage;
        }
        return mines;
    }

    async Task<SCBattleResult> Take(DMineInfo mine)
    {
        var attack = new CSMineBattle
        {
            pvpBattleType = Attack,
            teamId = Team,
            battleParam = mine.mineId,
            targetId = mine.targetId,
        };
        var start = await Ada.Ask<SCMineBattle>(attack);
        Assert.Equal(0, start.errorCode);
        return await End(start.battleToken, isWin: true);
    }

    sealed record Raid(long Mine, DMineBattleLog Entry);
}
