/// <summary>The entries of the battle's detail log.</summary>
public static class BattleLogType
{
    /// <summary>
    /// An entry holds only this number and a list of integers, whose meaning depends on the type.
    /// </summary>
    public const int Random = 1;
    public const int Hurt = 2;
    public const int Recover = 3;
    public const int AddPower = 4;
    public const int ReducePower = 5;
    public const int AddBuff = 6;
    public const int RemoveBuff = 7;
    public const int Dead = 8;
    public const int MoveMatch = 9;
    public const int ClickMatch = 10;
    public const int Skill = 11;
    public const int UseItem = 12;
    public const int AllHeroRevive = 13;
    /// <summary>
    /// Written when a hero's talent is found, even if it then doesn't fire; TalentSkillEnd follows
    /// on its disposal.
    /// </summary>
    public const int TalentSkillStart = 14;
    public const int TalentSkillEnd = 15;
    public const int HeroReviveBuff = 16;
    /// <summary>
    /// Impact_87 writes it with the sn of the impact that was resisted.
    /// </summary>
    public const int ResistBuff = 17;
    public const int NewSkillLog = 18;
    public const int NewMinionSkillLog = 19;
    public const int AddMinion = 20;
    public const int RemoveMinion = 21;
    /// <summary>
    /// Carries the same values as TalentSkillStart, but without the level.
    /// </summary>
    public const int EquipmentTalentSkillStart = 22;
    public const int EquipmentTalentSkillEnd = 23;
    public const int Skill_New = 24;
}
