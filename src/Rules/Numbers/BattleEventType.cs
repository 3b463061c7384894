/// <summary>The player's inputs in the battle's record.</summary>
public static class BattleEventType
{
    public const int MoveMatch = 1;
    public const int ClickMatch = 2;
    public const int Skill = 3;
    public const int UseItem = 4;
    /// <summary>
    /// Deaths and the revival share one numbering with the inputs above.
    /// </summary>
    public const int MonsterDead = 5;
    public const int HeroDead = 6;
    public const int AllHeroRevive = 7;
    /// <summary>
    /// Distinct from Skill: a record's reader must tell 8 from 3.
    /// </summary>
    public const int Skill_New = 8;
}
