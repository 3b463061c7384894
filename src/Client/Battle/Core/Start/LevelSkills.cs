/// <summary>The skills that a level itself casts for the enemies; 0 for none.</summary>
/// <param name="Round">Cast once a wave, when a countdown of the player's turns runs out.</param>
/// <param name="Turns">The length of that countdown.</param>
public readonly record struct LevelSkills(int Start, int Round = 0, int Turns = 0, int Start2 = 0, int Start3 = 0)
{
    public static LevelSkills Of(int battleType, int levelId) =>
        battleType switch
        {
            BattleType.STAGE_LEVEL when ConfLevelInfo.Get(levelId) is { } row => new(row.battleSkill, row.battleSkill2, row.manaMax),
            BattleType.NEWBIE_BATTLE when ConfActiveInfo.Get(levelId) is { } row => new(row.battleSkill, row.battleSkill2, row.manaMax),
            BattleType.QUEST_BABYLONTOWER when ConfActiveInfo.Get(levelId) is { } row => new(
                row.battleSkill,
                row.battleSkill2,
                row.manaMax,
                row.battleSkill3,
                row.battleSkill4
            ),
            _ => default,
        };
}
