/// <summary>The skills that a level itself casts for the enemies; 0 for none.</summary>
/// <param name="Round">Cast once a wave, when a countdown of the player's turns runs out.</param>
/// <param name="Turns">The length of that countdown.</param>
public readonly record struct LevelSkills(int Start, int Round = 0, int Turns = 0, int Start2 = 0, int Start3 = 0)
{
    public static LevelSkills Of(int battleType, int levelId) => BattleRules.Of(battleType)!.SkillsOf(levelId);
}
