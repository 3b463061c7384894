/*
 * Plays the mines over a client's messages, from the furnace that opens them to raids, revenge,
 * tired teams and the weekend. Most tests get a player from Miner, who has a furnace and hero 1 in
 * Team, pick a row with Find, and then either win it through Fight, which is Attack followed by
 * End, or expect a reason through Refused. Time passes by servers.Skip, and the ore that follows
 * is worked out from the rates. OreOf and servers.Change reach into the player's state on the
 * server, while Crew, Activity and Until read the updates that the client has received.
 */
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;
using static Kettlehelm.Servers.Tests.Support.MineRows;

namespace Kettlehelm.Servers.Tests;

/// <summary>Each test has servers of its own and begins on a Monday morning, in a week that ends with hot rock.</summary>
public sealed class MineTests : IAsyncLifetime
{
    /// <summary>
    /// The furnace opens these two team numbers and no others, so 303 and 1 serve below as teams
    /// that may not go to a mine.
    /// </summary>
    const int Team = 301;
    const int SecondTeam = 302;

    readonly TestServers servers = new();

    /// <summary>
    /// Moves to one hour after the end of the current two-week season, so a full season less an
    /// hour lies ahead. The weekend test counts its days from here.
    /// </summary>
    public async Task InitializeAsync()
    {
        await servers.InitializeAsync();
        var now = servers.Host.World.Now;
        servers.Skip(TimeSpan.FromMilliseconds(Season.At(now, 2 * Time.Week).End + Time.Hour - now));
    }

    public Task DisposeAsync() => servers.DisposeAsync();

    [Fact]
    public async Task A_furnace_opens_teams_levels_and_a_cart_that_fills_up_to_its_room()
    {
        using var ada = await servers.Enter("ada");
        Assert.Empty(ada.Received.OfType<SCMineInit>().Single().warInfos);
        // Without a furnace even a row that the client can list is refused.
        await Refused(MineError.NotAllowed, ada, await Find(ada, Rich));

        await BuildFurnace(ada);
        Assert.Equal([Team, SecondTeam], ada.Received.OfType<SCTeamUpdate>().Last().mineTeams);
        // Asks for level 2 while only level 1 is open, and for a page far past the end. The answer
        // falls back to level 1 instead of failing.
        Assert.Equal(1, (await ada.Ask<SCMineInfos>(new CSMineInfos { level = 2, page = int.MaxValue })).level);

        // 30 in two hours is 15 an hour. Twenty minutes more are too little to collect, and a day
        // after that would bring over 360, but the cart stops at 100. The total is 30 + 100 = 130.
        servers.Skip(TimeSpan.FromHours(2));
        Assert.Equal(30, (await ada.Ask<SCObtainCarReward>(new CSObtainCarReward())).collectAmount);
        servers.Skip(TimeSpan.FromMinutes(20));
        Assert.False((await ada.Ask<SCObtainCarReward>(new CSObtainCarReward())).result);
        servers.Skip(TimeSpan.FromDays(1));
        Assert.Equal(100, (await ada.Ask<SCObtainCarReward>(new CSObtainCarReward())).collectAmount);
        Assert.Equal(130, OreOf(ada));

        // Two hours with the furnace, a day while it lies in Backups, then back again. Only 30 may
        // be collected: the day without it adds nothing, and the two hours before it are not lost.
        servers.Skip(TimeSpan.FromHours(2));
        await Move(static home => (home.Buildings, home.Backups));
        servers.Skip(TimeSpan.FromDays(1));
        await Move(static home => (home.Backups, home.Buildings));
        Assert.Equal(30, (await ada.Ask<SCObtainCarReward>(new CSObtainCarReward())).collectAmount);
        servers.Skip(TimeSpan.FromHours(2));
        Assert.Equal(30, (await ada.Ask<SCObtainCarReward>(new CSObtainCarReward())).collectAmount);

        async Task Move(Func<HomeState, (List<DCommonBuilding> From, List<DCommonBuilding> To)> lists)
        {
            // Counted before the change, so that the loop below waits for an update that this move
            // has caused and not for an older one.
            var news = ada.Received.OfType<SCMineUpdate>().Count();
            servers.Change(ada, player =>
            {
                var (from, to) = lists(player.Get<HomeState>());
                // Where is lazy, but AddRange runs it at once. Adding has to come before
                // RemoveAll, or the furnace would be gone from both lists.
                to.AddRange(from.Where(static building => building.typeId == (int)eBuildingType.ArtifactFurnace));
                from.RemoveAll(static building => building.typeId == (int)eBuildingType.ArtifactFurnace);
            });
            while (ada.Received.OfType<SCMineUpdate>().Count() == news)
                await ada.Next<SCMineUpdate>();
        }
    }

    [Fact]
    public async Task A_team_takes_a_mine_digs_for_one_shift_and_comes_home_while_its_player_is_away()
    {
        using (var ada = await Miner("ada"))
        {
            var mine = await Find(ada, Rich, page: 3);
            var match = await ada.Ask<SCMineMatch>(new CSMineMatch { pvpBattleType = 1, targetId = mine.mineId });
            Assert.Equal(
                (true, 1003, "1,6,5,5"),
                (match.opponentInfo!.isRobort, match.opponentInfo.heros.Single().hero.confId, match.rewards)
            );
            // A win pays 5 at once and costs the team one of its 10 energy. Status 1 means that it
            // is out digging, at 2 ore a minute.
            Assert.Equal(5, (await Fight(ada, mine)).dropInfo!.mine);
            var crew = await Crew(ada);
            Assert.Equal((1, 9, 2.0), (crew.status, crew.energy, crew.speed));

            // It was on the last page: the level grows, and what is held comes first.
            Assert.Single(ada.Received.OfType<SCNewMineApear>());
            var first = await Find(ada, Rich);
            Assert.Equal((mine.mineId, ada.Human.id), (first.mineId, first.targetId));
            // Three orders that must fail: new heroes for the team that is out, hero 1 in a second
            // team while he is in the first, and a team that the furnace has not opened.
            Assert.False(await Save(ada, Team, hero: 3));
            Assert.False(await Save(ada, SecondTeam, hero: 1));
            Assert.False(await Save(ada, 303, hero: 3));
        }
        // The client is closed by now, so the shift has to end without it, and what it earned has
        // to outlive the restart.
        servers.Skip(TimeSpan.FromHours(30));
        await servers.Restart();

        using var back = await servers.Enter("ada");
        var rested = back.Received.OfType<SCMineInit>().Single().warInfos[0];
        Assert.Equal((0, 10), (rested.status, rested.energy));
        // Thirty hours have passed, yet only one shift of 4 hours pays: 5 for the win and 4 * 120
        // at 2 a minute make 485. The ranking below counts the same sum.
        Assert.Equal(5 + 4 * 120, OreOf(back));
        Assert.True((await Find(back, Rich)).isNpc);
        var ranking = await back.Ask<SCMineRanking>(new CSMineRanking());
        Assert.Equal((back.Human.id, 485), (ranking.rankings[ranking.myrank - 1].id, ranking.rankings[ranking.myrank - 1].score));
        // myrank counts from 1, and 0 stands for no place. A week later the 485 no longer give
        // one.
        servers.Skip(TimeSpan.FromDays(7));
        Assert.Equal(0, (await back.Ask<SCMineRanking>(new CSMineRanking())).myrank);
    }

    [Fact]
    public async Task A_raider_takes_the_mine_and_half_of_the_load_and_one_revenge_wins_that_back()
    {
        using var ada = await Miner("ada");
        using var bo = await Miner("bo");
        await Fight(ada, await Find(ada, Rich));
        servers.Skip(TimeSpan.FromHours(1));
        // Found anew after ada's win, so that the row names her as its holder. The view then shows
        // her hero 1 as 1001 and not the guard 1003.
        var mine = await Find(bo, Rich);
        Assert.Equal(1001, (await bo.Ask<SCMineView>(new CSMineView { mineId = mine.mineId })).opponentInfo!.heros.Single().hero.confId);

        Assert.True((await Fight(bo, mine, wins: false)).canWatchVideo);
        // One hour at 2 a minute is a load of 120. The raider gets half, 60, on top of the 5 for a
        // win, and ada keeps the other 60 with the 5 from her own win.
        Assert.Equal(5 + 60, (await Fight(bo, mine)).dropInfo!.mine);
        Assert.Equal((5 + 60, 0), (OreOf(ada), (await Crew(ada)).status));
        Assert.Equal(bo.Human.id, ada.Received.OfType<SCMineInfoUpdate>().Last().change.Single().targetId);
        // The predicate skips updates without log entries. This one adds a single entry but
        // reports 2 new ones, as the number covers everything since the log was last cleared.
        var news = ada.Received.OfType<SCMineUpdate>().Last(update => update.logAdd.Count > 0);
        var loss = news.logAdd.Single();
        Assert.Equal((2, false, 1, 60), (news.newLogAmount, loss.isWin, loss.revengeAmount, loss.bonus.Single().amount));
        Assert.Equal(
            bo.Human.name,
            (await ada.Ask<SCMineDetailView>(new CSMineDetailView { pvpBattleType = 2, battleParam = loss.id })).opponentInfo!.name
        );

        // For a revenge, type 2, battleParam holds the id of the log entry and not that of a mine,
        // and the team is not one of the mine teams. It wins back exactly the 60 that were lost,
        // and the same request fails the second time.
        var revenge = new CSMineBattle
        {
            pvpBattleType = 2,
            battleParam = loss.id,
            teamId = 1,
        };
        var result = await End(ada, await ada.Ask<SCMineBattle>(revenge), wins: true);
        Assert.Equal((2, 60), (result.pvpBattleType, result.dropInfo!.mine));
        Assert.False((await ada.Ask<SCMineBattle>(revenge)).result);
        // After many more notes the newest record must still stand at the end and carry LastId.
        servers.Change(ada, player =>
        {
            for (var fight = 0; fight < 40; fight++)
                MineLogState.Note(player, Team, new(), Mine.Of(mine.mineId)!.Value, isAttacker: false, isWin: true, new(), time: 0);
            Assert.Equal(player.Get<MineLogState>().LastId, player.Get<MineLogState>().Records[^1].id);
        });
        await ada.Ask<SCClearNewLog>(new CSClearNewLog());
        Assert.Equal(0, ada.Received.OfType<SCMineUpdate>().Last(update => update.newLogAmountSpecified).newLogAmount);
    }

    [Fact]
    public async Task Who_looks_at_the_mines_hears_of_them_also_after_a_lost_line()
    {
        using var ada = await Miner("ada");
        using var bo = await Miner("bo");
        await Find(ada, Rich);
        // Only the line is dropped. The new connection takes over with ada's Reconnection and does
        // not ask for the mines again, so the update can reach it only if the server still knows
        // that she was looking.
        ada.Dispose();
        using var back = await servers.Connect();
        await back.Ask<SCAccountReconnectResult>(ada.Reconnection);
        await Fight(bo, await Find(bo, Rich));
        Assert.Equal(bo.Human.id, (await back.All<SCMineInfoUpdate>()).Last().change.Single().targetId);
    }

    [Fact]
    public async Task An_attack_is_refused_with_the_reason_that_the_game_can_tell()
    {
        using var ada = await Miner("ada");
        using var bo = await Miner("bo");
        var rich = await Find(bo, Rich);
        var poor = await Find(bo, Poor);
        // An attack that is begun but not ended locks the mine, so bo is refused until ada's
        // result comes in.
        var start = await Attack(ada, rich);
        await Refused(MineError.Locked, bo, rich);
        await End(ada, start, wins: true);
        // bo still holds the row from before ada's win, which names the old defender. Attack sends
        // that along, and the server refuses because it no longer fits.
        await Refused(MineError.DefenderChanged, bo, rich);
        await Refused(MineError.OwnMine, ada, await Find(ada, Rich));
        await Refused(MineError.EmptyTeam, bo, poor, SecondTeam);
        await Refused(MineError.NotAllowed, bo, poor, team: 1);
        await Refused(MineError.NotAllowed, bo, new() { mineId = Deep * 1_000_000L });
        // Ids that lead to no mine: zero, negative, too large, beside a real one, and a glowing
        // mine, which the weekend test finds only while hot rock is on.
        foreach (var id in new[] { 0, -1, long.MaxValue, rich.mineId + 3, Glowing * 1_000_000L })
            await Refused(MineError.Gone, bo, new() { mineId = id });

        // A team that moves on leaves its mine, and takes along what it has dug.
        servers.Skip(TimeSpan.FromMinutes(30));
        await Fight(ada, poor);
        // 5 for the first win, 30 minutes at 2 a minute, and 5 for the second win. The mine just
        // taken is protected.
        Assert.Equal(5 + 60 + 5, OreOf(ada));
        await Refused(MineError.Protected, bo, await Find(bo, Poor));
        // ada's team has left, so the mine is with its guards again and bo's very first row of it
        // is valid once more.
        Assert.True((await Attack(bo, rich)).result);
    }

    [Fact]
    public async Task A_result_that_comes_after_the_lock_takes_nothing_from_the_next_holder()
    {
        using var ada = await Miner("ada");
        using var bo = await Miner("bo");
        var mine = await Find(ada, Rich);
        var slow = await Attack(ada, mine);
        // Ten minutes outlast the lock, so bo can begin and win while ada's fight is still open.
        // Her late win is answered, but her team stays at home and bo's stays in the mine.
        servers.Skip(TimeSpan.FromMinutes(10));
        await Fight(bo, mine);
        await End(ada, slow, wins: true);
        Assert.Equal((0, 1), ((await Crew(ada)).status, (await Crew(bo)).status));
        Assert.False((await ada.Ask<SCCallTeamBack>(new CSCallTeamBack { mineId = mine.mineId })).result);
    }

    [Fact]
    public async Task A_tired_team_gets_one_energy_for_a_lamp_and_for_each_announced_video()
    {
        using var ada = await Miner("ada");
        var video = new CSWatchVideoComplete { teamId = Team };
        servers.Change(ada, player => player.Get<ItemState>().Add(Lamp, 1));
        // A team with full energy cannot use the lamp, and the refusal does not use it up: the
        // only one given here still works further down.
        Assert.False((await ada.Ask<SCUseRecoverItem>(new CSUseRecoverItem { sn = Lamp, teamId = Team })).result);
        servers.Change(ada, player => player.Get<MineCrewState>().Find(Team)!.energy = 0);
        await Refused(MineError.NotAllowed, ada, await Find(ada, Rich));
        Assert.False((await ada.Ask<SCWatchVideoComplete>(video)).result);

        // A video counts only after its start was announced, and one announcement pays for one
        // video.
        await ada.Ask<SCWatchAdverRewardStart>(new CSWatchAdverRewardStart { adType = 6 });
        Assert.True((await ada.Ask<SCWatchVideoComplete>(video)).result);
        Assert.False((await ada.Ask<SCWatchVideoComplete>(video)).result);
        Assert.False((await ada.Ask<SCUseRecoverItem>(new CSUseRecoverItem { sn = 601, teamId = Team })).result);
        // No team is named here, yet the energy goes to Team: from 0, one for the video and one
        // for the lamp make 2. The next try fails because the lamp is spent.
        Assert.True((await ada.Ask<SCUseRecoverItem>(new CSUseRecoverItem { sn = Lamp })).result);
        Assert.False((await ada.Ask<SCUseRecoverItem>(new CSUseRecoverItem { sn = Lamp })).result);
        Assert.Equal(2, (await Crew(ada)).energy);
    }

    [Fact]
    public async Task The_weekend_pays_more_for_its_own_hours_and_the_truce_stops_attacks()
    {
        // Five days less two hours after the start is one hour before hot rock begins, when it is
        // announced with status 1 but does not run yet, which is status 2.
        servers.Skip(TimeSpan.FromDays(5) - TimeSpan.FromHours(2));
        using var ada = await Miner("ada");
        Assert.Equal((HotRock, 1), Activity(ada));
        var mine = await Find(ada, Rich);
        await Fight(ada, mine);

        // one hour before it, and one in it
        servers.Skip(TimeSpan.FromHours(2));
        await Until(ada, update => update.activity?.status == 2);
        Assert.Equal(3, (await Crew(ada)).speed);
        Assert.True((await ada.Ask<SCCallTeamBack>(new CSCallTeamBack { mineId = mine.mineId })).result);
        Assert.Equal(0, ada.Received.OfType<SCMineUpdate>().Last().warInfoMod.Single().status);
        // One hour at 2 a minute gives 120 and one at 3 gives 180, with 5 for the win: 305, and up
        // to two more are let through. The faster rate must not reach back to the hour before.
        Assert.InRange(OreOf(ada), 5 + 120 + 180, 5 + 120 + 182);
        Assert.Equal(7851, (await Attack(ada, await Find(ada, Glowing))).skillId);

        // 5 days less 2 hours, then 2 hours, then 9 days less 3 hours make 14 days less 3 hours.
        // As the test began one hour into the season, this is two hours before its end, within the
        // truce.
        servers.Skip(TimeSpan.FromDays(9) - TimeSpan.FromHours(3));
        await Until(ada, update => update.activity?.activeId == Truce);
        Assert.Equal((Truce, 2), Activity(ada));
        await Refused(MineError.NotAllowed, ada, mine);
    }

    async Task<GameClient> Miner(string uid)
    {
        var client = await servers.Enter(uid);
        await BuildFurnace(client);
        Assert.True(await Save(client, Team, hero: 1));
        return client;
    }

    /// <summary>
    /// Puts the building straight into the state, with no building time, and waits until the server
    /// has told the client that level 1 is open.
    /// </summary>
    Task BuildFurnace(GameClient client)
    {
        servers.Change(client, player => player.Get<HomeState>().Buildings.Add(new DCommonBuilding { typeId = 12, confId = Furnace + 1 }));
        return Until(client, update => update.activeLevel == 1);
    }

    /// <summary>
    /// Reads the ore on the server through servers.Change, which is used here only to look and
    /// changes nothing.
    /// </summary>
    long OreOf(GameClient client)
    {
        var ore = 0L;
        servers.Change(client, player => ore = player.Human.ore);
        return ore;
    }

    /// <summary>
    /// Looks through everything received so far before it waits, so an update that came earlier
    /// also counts.
    /// </summary>
    static async Task Until(GameClient client, Func<SCMineUpdate, bool> wanted)
    {
        while (!client.Received.OfType<SCMineUpdate>().Any(wanted))
            await client.Next<SCMineUpdate>();
    }

    /// <summary>
    /// Takes the newest update that is marked as one about the activity. If that carries none, the
    /// result is (0, 0).
    /// </summary>
    static (int, long) Activity(GameClient client) =>
        client.Received.OfType<SCMineUpdate>().Last(update => update.activityUpdate).activity is { } activity
            ? (activity.activeId, activity.status)
            : default;

    /// <summary>
    /// Teams come as added or as modified, so both lists are joined, and the last entry for Team is
    /// its present state.
    /// </summary>
    static async Task<DMineTeamInfo> Crew(GameClient client) =>
        (await client.All<SCMineUpdate>())
            .SelectMany(update => update.warInfoAdd.Concat(update.warInfoMod))
            .Last(crew => crew.teamId == Team);

    static async Task<bool> Save(GameClient client, int team, int hero) =>
        (
            await client.Ask<SCSaveTeam>(
                new CSSaveTeam
                {
                    teams =
                    {
                        new DTeam
                        {
                            teamType = team,
                            items =
                            {
                                new DTeamItem { positionId = 1, heroId = hero },
                            },
                        },
                    },
                }
            )
        ).result;

    /// <summary>
    /// Takes the first row of that kind on the page and throws if there is none, so a test stops
    /// here when the mine is not listed.
    /// </summary>
    static async Task<DMineInfo> Find(GameClient client, int kind, int page = 1) => (
            await client.Ask<SCMineInfos>(
                new CSMineInfos
                {
                    level = 1,
                    page = page,
                    sortType = 1,
                }
            )
        ).pages[0].mines.First(mine => mine.mineSn == kind);

    /// <summary>
    /// Sends back who held the mine when the row was read. A stale row is thus a way to provoke
    /// DefenderChanged.
    /// </summary>
    static Task<SCMineBattle> Attack(GameClient client, DMineInfo mine, int team = Team) =>
        client.Ask<SCMineBattle>(
            new CSMineBattle
            {
                pvpBattleType = 1,
                teamId = team,
                battleParam = mine.mineId,
                isNpc = mine.isNpc,
                targetId = mine.targetId,
            }
        );

    static async Task Refused(MineError why, GameClient client, DMineInfo mine, int team = Team)
    {
        var answer = await Attack(client, mine, team);
        Assert.Equal((false, why), (answer.result, (MineError)answer.errorCode));
    }

    static async Task<SCBattleResult> Fight(GameClient client, DMineInfo mine, bool wins = true) =>
        await End(client, await Attack(client, mine), wins);

    /// <summary>
    /// Needs an attack that was accepted. The token ties the result to that fight, which is why a
    /// test can hold a start back and end it later.
    /// </summary>
    static Task<SCBattleResult> End(GameClient client, SCMineBattle start, bool wins)
    {
        Assert.True(start.result);
        return client.Ask<SCBattleResult>(client.ResultOf(new DBattleResult { token = start.battleToken, isWin = wins }));
    }
}
