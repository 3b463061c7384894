namespace Kettlehelm.Servers.Game;

/// <summary>
/// The points of a battle for a ranking. The level's score is what all its enemies are worth; a win adds up to half as much
/// for speed and a quarter each for the longest combo and for the heroes still standing. No result can claim more.
/// </summary>
static class BattleScore
{
    const int BestCombo = 10;

    /// <summary>Writes the lines of the score into the answer, and gives their sum.</summary>
    public static int Count(ConfActiveInfo level, BattleState battle, DBattleResult result, SCBattleResult answer)
    {
        var quarter = level.levelScore / 4;
        answer.enemyDefeated = result.isWin ? level.levelScore : Share(level.levelScore, Defeated(result), Enemies(level));
        if (result.isWin)
        {
            var allowed = level.levelTime * Time.Second;
            answer.timeBonus = Share(2 * quarter, allowed - Math.Max(result.useTime, result.totalUseTime), allowed);
            answer.matchBonus = Share(quarter, result.highestCombo, BestCombo);
            answer.healthBonus = Share(quarter, result.heros.Count(hero => hero.endHp > 0), TeamSizes.Heroes);
        }
        var earned = answer.enemyDefeated + answer.timeBonus + answer.matchBonus + answer.healthBonus;
        answer.ContinuePenalty = Math.Min(earned, battle.Revivals * quarter);
        return earned - answer.ContinuePenalty;
    }

    static int Enemies(ConfActiveInfo level) => Battles.WavesOf(level.battleData).Sum(wave => wave.monsters.Count);

    static int Defeated(DBattleResult result) => result.waves.Sum(wave => wave.monsters.Count(monster => monster.endHp <= 0));

    static int Share(int points, long part, long whole) => whole <= 0 ? 0 : (int)(points * Math.Clamp(part, 0, whole) / whole);
}
