/*
 * Builds the battle records that a test client sends back. Using makes a wave of item events, and
 * ResultOf completes a record with the type, level and heroes of the battle that the server last
 * granted. It finds that battle in the client's Received list, where Granted and OfLevel bring the
 * different start messages into one shape. Carry works on the server side instead and changes the
 * player's team state.
 */
using Kettlehelm.Servers.Game;

namespace Kettlehelm.Servers.Tests.Support;

/// <summary>What a battle's record says of the player's moves.</summary>
public static class Moves
{
    const int UseItem = 4;

    /// <summary>A wave in which these items were used, one after the other.</summary>
    public static DBattleResultWave Using(params int[] items) =>
        new() { events = [.. items.Select(item => new DBattleResultEvent { eventType = UseItem, @params = { item, 1, 1 } })] };

    /// <summary>Lets the player's first team carry an item.</summary>
    public static void Carry(this TestServers servers, GameClient client, int item) =>
        servers.Change(client, player => player.Get<TeamState>().Find(1)!.itemSns.Add(item));

    /// <summary>Completes a record as the client does, from the last battle that it was granted. The heroes keep their health.</summary>
    public static CSBattleResult ResultOf(this GameClient client, DBattleResult record)
    {
        // Messages that start no battle come out of Granted with a null team and are passed over.
        // The client must have read a start message before this, otherwise Last throws.
        var (type, team, level) = client.Received.Select(Granted).Last(start => start.Team != null);
        // Taken out first, because the list of heroes is replaced below. Health is matched by
        // position: with one value of 30 and a team of two, the first hero ends with 30 and the
        // second with the default.
        var health = record.heros.ConvertAll(hero => hero.endHp);
        record.battleType = (int)type;
        record.levelId = level;
        record.isComplete = true;
        record.heros =
        [
            .. team!.battleHero.Select(
                (hero, i) =>
                    new DBattleResultHero
                    {
                        id = hero.id,
                        sn = hero.sn,
                        rank = hero.rank,
                        level = hero.level,
                        skillLevel = hero.skillLevel,
                        position = hero.position,
                        endHp = health.ElementAtOrDefault(i),
                    }
            ),
        ];
        return new() { result = record };
    }

    /// <summary>
    /// A new kind of battle needs a case here, or ResultOf would overlook its start and take an
    /// earlier one. Battles that have no level report 0.
    /// </summary>
    static (int Type, DBattleTeam? Team, int Level) Granted(msg_base message) =>
        message switch
        {
            SCStageLevelBattle start => OfLevel(BattleType.STAGE_LEVEL, start),
            SCStageLevelActivityBattle start => OfLevel(BattleType.QUEST_ACTIVITY_LEVEL, start),
            SCMonthBattle start => OfLevel(BattleType.QUEST_MONTH_RACE, start),
            SCBabelBattleStart start => OfLevel(BattleType.QUEST_BABYLONTOWER, start),
            SCBeginnerQuestBattle start => OfLevel(BattleType.NEWBIE_BATTLE, start),
            SCPvpBattle start => (BattleType.PVP, start.battleTeam, 0),
            SCMineBattle start => (BattleType.MINE_BATTLE, start.battleTeam, 0),
            SCLeagueBossBattle start => (BattleType.ALLIANCE_TITAN, start.battleTeam, 0),
            SCLeagueWarBattle start => (BattleType.ALLIANCE_BATTLE, start.battleTeam, 0),
            _ => default,
        };

    static (int, DBattleTeam?, int) OfLevel(int type, ILevelStart start) => (type, start.battleTeam, start.Level?.levelId ?? 0);
}
