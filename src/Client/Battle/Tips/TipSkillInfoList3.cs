/// <summary>One level of a skill that has three.</summary>
public class TipSkillInfoList3 : Component
{
    public const int Levels = 3;

    public Text Text_SkillInfoDesc3_1 = null!;
    public TipSkillInfo TipSkillInfo = null!;

    public void Init(ConfSkill skill, int level, BattleHuman fighter)
    {
        var note = level == ActiveLevel(skill, fighter) ? TextOf("skill_note_active") : "";
        // A level past the end of skillDes gives the default entry instead of an exception.
        Text_SkillInfoDesc3_1.Content = TextOf(skill.skillDes.ElementAtOrDefault(level)) + note;
        foreach (var impact in TipSkillInfo.Described(ImpactSet.Of(skill, level)))
            TipSkillInfo.CopyTo(Transform).Show(impact, fighter, extraHurts: false);
    }

    /// <summary>
    /// A Growing skill's uses are capped at Levels, so after five uses Min(5, 3) = 3 and the third
    /// level stays marked. Types other than Growing and ByBars give 0, which matches no level
    /// counted from 1.
    /// </summary>
    static int ActiveLevel(ConfSkill skill, BattleHuman fighter) =>
        skill.skillType switch
        {
            SkillType.Growing => Math.Min(fighter.GetUseSkillTime(), Levels),
            SkillType.ByBars => fighter.GetStackLevel(),
            _ => 0,
        };
}
