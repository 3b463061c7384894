/// <summary>Tells before a battle what a monster's special skill does.</summary>
public class MonsterSkillBigTipsScript : SkillTipView
{
    const float Widest = 200;

    public Text Text_MonsterName = null!;
    public Text Text_SkillName = null!;

    /// <param name="monsterName">A text's key, as is the skill's name.</param>
    public void InitSkillTipUI(
        string monsterName,
        string skillName,
        List<int> confImpactIDs,
        int skillLevel,
        Vector2 position,
        int monsterAtk,
        ConfSkill? staged = null
    )
    {
        PopUp();
        Text_MonsterName.SetI18N(monsterName);
        Text_SkillName.SetI18N("monster_tips_special_skill_desc_001", TextOf(skillName));
        ListImpacts(confImpactIDs, impact => ImpactNumbers.RoundedOnce(impact, skillLevel, monsterAtk), staged);
        Place(position, Widest);
    }
}
