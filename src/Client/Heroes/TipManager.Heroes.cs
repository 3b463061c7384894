// The tips of skills and talents.
public partial class TipManager
{
    /// <param name="position">On the tip layer, from its middle.</param>
    public static void ShowSmallSkillTip(string skillName, List<int> confImpactIDs, int skillLevel, Vector2 position, HeroData? heroData) =>
        Instance
            .ShowTip<SkillTipsScript>(TipsType.SkillSmallTips, GameUINames.SkillTips)
            ?.InitSkillTipUI(skillName, confImpactIDs, skillLevel, position, heroData);

    /// <param name="position">On the tip layer, from its middle.</param>
    /// <param name="istask">Changes nothing for this tip.</param>
    public static void ShowBigSkillTip(
        string skillName,
        List<int> confImpactIDs,
        int skillLevel,
        Vector2 position,
        bool istask,
        HeroData? heroData,
        ConfSkill? staged = null
    ) =>
        Instance
            .ShowTip<SkillBigTipsScript>(TipsType.SkillBigTips, GameUINames.SkillBigTips)
            ?.InitSkillTipUI(skillName, confImpactIDs, skillLevel, position, heroData, staged);

    public static void ShowMonsterSkill(ConfMonster monster, ConfSkill skill, Vector2 position) =>
        ShowMonsterBigSkillTip(
            monster.name,
            skill.name,
            [.. skill.impactEnemy, .. skill.impactFriend],
            monster.skillLv,
            position,
            monster.atk,
            skill
        );

    /// <param name="monsterName">A text's key, as is the skill's name.</param>
    public static void ShowMonsterBigSkillTip(
        string monsterName,
        string skillName,
        List<int> confImpactIDs,
        int skillLevel,
        Vector2 position,
        int monsterAtk,
        ConfSkill? staged = null
    ) =>
        Instance
            .ShowTip<MonsterSkillBigTipsScript>(TipsType.MonsterSkillBigTips, GameUINames.MonsterSkillBigTips)
            ?.InitSkillTipUI(monsterName, skillName, confImpactIDs, skillLevel, position, monsterAtk, staged);

    /// <param name="isActive">The hero has learned this cell.</param>
    /// <param name="mutexIsActive">He has learned the other cell of its row instead.</param>
    /// <param name="preIsActive">He has learned a cell that leads to it.</param>
    public static void ShowTalentInfoTip(
        Vector2 position,
        ConfTalentGrid confTalentGrid,
        ITalentTree talentTreeLogic,
        bool isActive,
        bool mutexIsActive,
        bool preIsActive
    ) =>
        Instance
            .ShowTip<TalentInfoTipsScript>(TipsType.TalentInfoTips, GameUINames.TalentInfoTip)
            ?.OnOpen(position, confTalentGrid, talentTreeLogic, isActive, mutexIsActive, preIsActive);

    public static void HideTalentInfoTip()
    {
        Instance.Existing<TalentInfoTipsScript>(TipsType.TalentInfoTips)?.OnClose();
        Instance.HideWithBlocker(TipsType.TalentInfoTips);
    }

    public static void ShowTalentItemTip(Vector2 position) =>
        Instance.ShowTip<TalentItemTipsScript>(TipsType.TalentItemTips, GameUINames.TalentItemTips)?.OnOpen(position);

    public static void HideTalentItemTip() => Instance.HideWithBlocker(TipsType.TalentItemTips);
}
