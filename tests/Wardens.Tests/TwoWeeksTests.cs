/*
 * Plays two weeks of an ordinary player's life in one run, so that raids, titans, wars and mines
 * meet each other as they would in play. Each visit watches for a while, tries every activity once
 * through the helpers, gathers the messages into heard and leaves for six hours. The helpers
 * accept that there is nothing to do or that the server refuses, and only the checks after the
 * loop say what must have happened.
 */
namespace Kettlehelm.Wardens.Tests;

public class TwoWeeksTests : LonePlayerTest
{
    /// <summary>
    /// Serves as the type under which the team is saved and as the id with which it attacks a mine;
    /// the two must agree.
    /// </summary>
    const int MineTeam = 301;

    readonly List<msg_base> heard = [];

    /// <summary>All of it together, as it comes.</summary>
    [Fact]
    public async Task A_player_who_comes_by_four_times_a_day_is_raided_hunts_goes_to_war_and_fights_for_mines()
    {
        GrowTo(12);
        Servers.Change(Ada, player => Buildings.Grant(player, (int)eBuildingType.Watchtower, 1));
        Servers.Change(Ada, player => Buildings.Grant(player, (int)eBuildingType.ArtifactFurnace, 1));
        var miners = new DTeam { teamType = MineTeam, items = [new DTeamItem { positionId = 1, heroId = 1 }] };
        Assert.True((await Ada.Ask<SCSaveTeam>(new CSSaveTeam { teams = [miners] })).result);
        await Join("Kettle On");

        for (var visit = 0; visit < 4 * 14; visit++)
        {
            Watch(TimeSpan.FromMinutes(2));
            await Avenge();
            await Hunt();
            // Changes the hero with each visit, from 1 to 13 and then from 1 again: visit 12 sends
            // hero 13, visit 13 hero 1.
            await GoToWar(hero: 1 + visit % 13);
            await TakeMine();
            // Gathered before the player leaves, so that the checks at the end cover all 56
            // visits.
            heard.AddRange(await Ada.All<msg_base>());
            await StayAway(TimeSpan.FromHours(6));
        }
        var fights = heard.OfType<SCBattleLogUpdate>().SelectMany(news => news.adds).ToList();
        // Two to six raids on the player per day, over 14 days: 28 to 84 in all.
        Assert.InRange(fights.Count(fight => !fight.isAttacker), 2 * 14, 6 * 14);
        Assert.Contains(fights, fight => fight is { type: 2, isWin: true });
        Assert.Contains(heard, message => message is SCLeagueBossResultMsg { status: 2, players.Count: 5 });
        // The list pattern also demands exactly two sides, both with points.
        Assert.Contains(heard, message => message is SCLeagueWarReward { dropInfo: not null, infos: [{ point: > 0 }, { point: > 0 }] });
        Assert.Contains(heard.OfType<SCMineInit>().SelectMany(state => state.logs), entry => entry is { isAttacker: false, isWin: false });
        Assert.Equal(AllianceState.Deputy, (await ProfileOf(Ada.Human.id)).rank);
    }

    async Task Avenge()
    {
        var raids = (await Ada.All<SCBattleLogUpdate>()).SelectMany(news => news.adds);
        if (raids.FirstOrDefault(raid => raid.revengeAmount > 0) is not { } lost)
            return;
        // The match has to come first: it names the raid to be avenged, while the battle request
        // below names only the team.
        Assert.True((await Ada.Ask<SCPvpMatchResult>(new CSPvpMatch { pvpBattleType = 3, pvpBattleParam = lost.id })).result);
        await End((await Ada.Ask<SCPvpBattle>(new CSPvpBattleNew { teamId = 1 })).battleToken, isWin: true);
    }

    async Task Hunt()
    {
        if (await Ada.Ask<SCLeagueBossBattle>(new CSLeagueBossBattleNew { teamId = 1 }) is { result: true } start)
            await End(start.battleToken, isWin: false, damage: 2000);
    }

    async Task GoToWar(int hero)
    {
        // Find gives null when there is no other side, and the next line then leaves without an
        // attack, as it does when no enemy has status 0.
        var enemies = Ada.Received.OfType<SCLeagueWarInit>().Last().warInfos.Find(side => side.name != "Kettle On");
        if (enemies?.grids.Find(enemy => enemy.status == 0) is not { } target)
            return;
        var attack = new CSLeagueWarBattle { targetId = target.humanId, heros = [new DWarBattleHero { id = hero, position = 1 }] };
        if (await Ada.Ask<SCLeagueWarBattle>(attack) is { result: true } start)
            await End(start.battleToken, isWin: true);
    }

    async Task TakeMine()
    {
        var mines = (await Ada.Ask<SCMineInfos>(new CSMineInfos { level = 1, page = 1 })).pages.SelectMany(page => page.mines);
        // The template is found by mineSn, but the attack names the mine by mineId. First throws
        // if the page offers no open mine that can be attacked.
        var mine = mines.First(mine => !mine.isLock && ConfMineTemplate.Get(mine.mineSn)!.isAttackable != 0);
        var attack = new CSMineBattle
        {
            pvpBattleType = 1,
            teamId = MineTeam,
            battleParam = mine.mineId,
            targetId = mine.targetId,
        };
        if (await Ada.Ask<SCMineBattle>(attack) is { result: true } start)
            await End(start.battleToken, isWin: true);
    }
}
