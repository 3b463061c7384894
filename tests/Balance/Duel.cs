/*
 * Sets up a PVP battle between the given team and the warden's heroes and lets Outcome play it;
 * one random source gives the seed and then serves the play.
 */
extern alias servers;

using msg;
using Rules = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Balance;

/// <summary>A fight against a warden's team.</summary>
static class Duel
{
    public static Outcome Play(int level, DBattleTeam team, Rules.Warden warden, Random chance)
    {
        // The same list fills both the opponent's heroes and the battle's opponents, so the two
        // agree.
        var defenders = Rules.WardenTeams.Of(warden);
        var start = new BattleStart
        {
            Type = BattleType.PVP,
            LevelId = level,
            Seed = chance.Next(),
            Team = team,
            HasFamily = true,
            Opponent = new() { heros = defenders },
            Opponents = defenders,
        };
        return Outcome.Of(start, chance);
    }
}
