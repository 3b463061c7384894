extern alias servers;

using msg;
using Rules = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Balance;

/// <summary>How strong a team is, as players and servers count it.</summary>
static class TeamPower
{
    const int Teams = 200;

    /// <summary>By steps. Heroes with more stars begin weaker than those before them end, but nobody goes on with a weaker team.</summary>
    static readonly int[] road = Rising([0, .. Enumerable.Range(1, Stretch.All[^1].EndStep).Select(AverageAt)]);

    /// <summary>What a player has at a step of the road, in tens.</summary>
    public static int At(int step) => road[step];

    public static int OfHeroes(DBattleTeam team) => Rules.HeroPower.Of(Shown(team));

    /// <summary>With troops and artifacts, as the team's editor shows it.</summary>
    public static int WithGear(DBattleTeam team) => Rules.HeroPower.WithGear(Shown(team));

    static int AverageAt(int step)
    {
        var chance = new Random(step);
        return 10 * (int)(Enumerable.Range(0, Teams).Average(_ => WithGear(Stretch.TeamAt(step, chance))) / 10);
    }

    static int[] Rising(int[] powers)
    {
        for (var step = 1; step < powers.Length; step++)
            powers[step] = Math.Max(powers[step], powers[step - 1]);
        return powers;
    }

    static List<DMatchHero> Shown(DBattleTeam team) =>
        team.battleHero.ConvertAll(hero => new DMatchHero
        {
            hero = new()
            {
                confId = hero.sn,
                rank = hero.rank,
                level = hero.level,
                skillLevel = hero.skillLevel,
                talents = hero.talentsList,
            },
            troopSn = hero.soldierSn,
            troopLevel = hero.soldierLevel,
            equipmentSn = hero.equipmentSn,
            equipmentLevel = hero.equipmentLevel,
            equipmentRank = hero.equipmentRank,
        });
}
