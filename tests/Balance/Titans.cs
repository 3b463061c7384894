/*
 * Measures the damage of a single battle against each titan and sets it in relation to the team's
 * power. For each step Table draws one set of teams, which meets every titan of the ladder; Blow
 * plays one battle at full health, and Cell turns the average damage into text. One Random per
 * step, seeded with the step, serves teams and battles alike, so the order of the draws decides
 * the numbers.
 */
using msg;

namespace Kettlehelm.Balance;

/// <summary>What one flag does to each titan of the ladder, for teams along the road.</summary>
static class Titans
{
    const int Battles = 40;

    /// <summary>What a brisk player does before the battle's time is up.</summary>
    const int Turns = 35;

    /// <summary>
    /// Each is also the seed of its row. They must not lie below 1, where the first stretch begins.
    /// </summary>
    static readonly float[] steps = [1, 2, 3, 5, 8, 12, 18, 26, 34, 44];

    public static IEnumerable<string> Table()
    {
        ConfAllianceBoss[] ladder = [.. ConfAllianceBoss.array.Where(titan => titan.challengeOrder > 0)];
        yield return "## Titans";
        yield return "";
        yield return "The damage of one flag over the team's power, by the titan's stars and health. A dash: it falls to one blow.";
        yield return "";
        yield return $"| Step | Power | {string.Join(" | ", ladder.Select(titan => $"{titan.star}: {HealthOf(titan)}"))} |";
        yield return string.Concat(Enumerable.Repeat("|---", ladder.Length + 2)) + "|";
        foreach (var step in steps)
        {
            var chance = new Random((int)step);
            DBattleTeam[] teams = [.. Enumerable.Range(0, Battles).Select(_ => Stretch.TeamAt(step, chance))];
            var power = teams.Average(TeamPower.OfHeroes);
            // Still lazy: the battles are played when the row is joined, titan by titan in the
            // ladder's order.
            var cells = ladder.Select(titan => Cell(teams.Average(team => Blow(titan, team, chance)), titan, power));
            yield return $"| {step} | {power:0} | {string.Join(" | ", cells)} |";
        }
        yield return "";
    }

    /// <summary>
    /// Damage can't exceed the titan's health, so near that limit it no longer tells how strong the
    /// team is. With 10000 health an average of 9200 gives a dash, while 4500 by a team of power
    /// 3000 gives 1.50.
    /// </summary>
    static string Cell(double damage, ConfAllianceBoss titan, double power) =>
        damage > 0.9 * HealthOf(titan) ? "-" : $"{damage / power:0.00}";

    static int HealthOf(ConfAllianceBoss titan) => new AllianceTitanInfo { Id = titan.sn }.MaxHp;

    static int Blow(ConfAllianceBoss titan, DBattleTeam team, Random chance)
    {
        var level = ConfLevelData.Get(titan.LevelDataId)!;
        var wave = new DBattleRoundInfo
        {
            wave = 1,
            arraySn = level.endArray,
            monsters = [new() { sn = level.boss1, roundRemain = 1 }],
        };
        var start = new BattleStart
        {
            Type = BattleType.ALLIANCE_TITAN,
            Seed = chance.Next(),
            Team = team,
            HasFamily = true,
            Waves = [wave],
            TitanHp = HealthOf(titan),
        };
        // Running out of turns counts as not won. Outcome.Of leaves the battle standing until its
        // next call, so the titan's remaining health must be read before another battle starts; a
        // fallen titan isn't looked up at all.
        var hasFallen = Outcome.Of(start, chance, Turns).IsWon;
        return HealthOf(titan) - (hasFallen ? 0 : (int)BattleManager.Instance.battleInfo!.getAllEnemies()[0].getHp());
    }
}
