extern alias servers;

using msg;
using Rules = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Balance;

/// <summary>An outpost of the first map. The servers man it with a warden who matches the player's power.</summary>
sealed record Outpost(ConfLevelInfo Level, float Step)
{
    const int Outposts = 4;
    const int Neighbours = 12;

    public static IEnumerable<Outpost> Of(Plan plan) =>
        from chapter in plan.Chapters
        from level in ConfLevelInfo.array
        where level.chapter == chapter.Id && level.type == Outposts
        select new Outpost(level, chapter.StepAt(level));

    public Outcome Play(DBattleTeam team, Random chance)
    {
        var wardens = Rules.Opponents.WardensForOutpost(Rules.Population.All, TeamPower.WithGear(team)).Take(Neighbours).ToList();
        return Duel.Play(Level.sn, team, wardens[chance.Next(wardens.Count)], chance);
    }
}
