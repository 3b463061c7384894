/// <summary>A hero's special skill in short. It hides for one who has none.</summary>
public class SkillSummary : Component
{
    public Image Image_SpecialSkill = null!;
    public Text Text_SpecialSkillLevel = null!;
    public Text? Text_SpecialSkillName;
    public Text? Text_SpecialSkillInfo;

    /// <summary>Shines when the skill rises.</summary>
    public SceneObject Rect_SkillTexiao = null!;

    /// <summary>
    /// The skill is looked up from the hero's specialSkill. Without a row the whole object is
    /// hidden and nothing below is touched, so the old texts stay unseen until a hero with a skill
    /// is shown.
    /// </summary>
    public void Show(HeroData hero, int level, bool rises, string info = "")
    {
        var skill = ConfSkill.Get(hero.ConfHero.specialSkill);
        SceneObject.SetActive(skill != null);
        if (skill == null)
            return;
        Image_SpecialSkill.SetSprite(IconType.HeroSkillIcon, skill.icon);
        Text_SpecialSkillName.SetI18N(skill.name);
        Text_SpecialSkillLevel.Content = $"{level}";
        Text_SpecialSkillLevel.Color = rises ? Gains.Grown : Color.White;
        Rect_SkillTexiao.SetActive(rises);
        // This text is optional. A layout that leaves it unbound still gets icon, name, level and
        // shine, and the info is dropped.
        if (Text_SpecialSkillInfo == null)
            return;
        Text_SpecialSkillInfo.Content = info;
        Text_SpecialSkillInfo.Color = rises ? Gains.Gain : Color.White;
    }

    /// <summary>Tells whether it has risen.</summary>
    public void ShowOutcome(HeroData hero, int levelBefore)
    {
        // Only a strict rise counts: from 3 to 4 shines and takes the first text, while 4 to 4
        // stays white and takes the second.
        var hasRisen = hero.Dhero.skillLevel > levelBefore;
        Show(hero, hero.Dhero.skillLevel, hasRisen, TextOf(hasRisen ? "UI_Window_HeroLevelUpResult_02" : "UI_Window_HeroLevelUpResult_03"));
    }
}
