/// <summary>Tells what a hero's skill does at a level, for skills that are soon told.</summary>
public class SkillTipsScript : SkillTipView
{
    public Text Text_Name = null!;

    /// <param name="position">On the tip layer, from its middle.</param>
    public void InitSkillTipUI(
        string skillName,
        List<int> confImpactIDs,
        int showSkillLevel,
        Vector2 position,
        HeroData? heroData,
        ConfSkill? staged = null
    )
    {
        PopUp();
        Text_Name.Content = skillName;
        ListImpacts(confImpactIDs, impact => NumbersOf(impact, showSkillLevel, heroData?.Attack), staged);
        Layout.Rebuild(Transform);
        Transform.AnchoredPosition = position;
    }

    protected virtual int[] NumbersOf(ConfImpact impact, int level, int? attack) => ImpactNumbers.RoundedOnce(impact, level, attack);
}
