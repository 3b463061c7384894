/// <summary>The page of one skill of a hero. Its lines scroll when they are many.</summary>
public class SpecialInfoItem : Component
{
    /// <summary>
    /// The numbers are page indexes: SetData compares its pageIndex with Talent and treats every
    /// other index as the special skill.
    /// </summary>
    public enum SkillType
    {
        SpecialSkill = 0,
        Talent = 1,
    }

    /// <summary>So near to an end counts as there.</summary>
    const float AtEnd = 2;

    static readonly Color asleep = Color.Parse("#7F7799");

    public SceneObject Rect_Skill = null!;
    public SceneObject Text_NoSkill = null!;
    public Image Image_SpecialSkill = null!;
    public Image Image_Skill_Line = null!;
    public Text Text_SpecialSkillName = null!;
    public Text Text_SpecialSkillLevel = null!;
    public Text Text_SpecialSkillMaNaSpeed = null!;
    public SceneObject Rect_Mana = null!;
    public SceneObject Text_TalentInactivated = null!;
    public CustomNestedScrollRect ScrollView = null!;
    public SceneObject Rect_SkillIntroduce = null!;
    public SceneObject Rect_SkillIntroduce_duan = null!;
    public Image Image_UpTriangle = null!;
    public Image Image_DownTriangle = null!;
    public Color LitArrow;
    public Color DimArrow;

    Transform Lines => ScrollView.Content!;

    /// <param name="parentScroll">Gets the drags that go sideways.</param>
    public void InitUI(CustomNestedScrollRect? parentScroll) => ScrollView.SetParentScrollRect(parentScroll);

    /// <param name="pageIndex">A <see cref="SkillType"/>.</param>
    public void SetData(int pageIndex, HeroData hero, OpenHeroInfoType type)
    {
        var isTalent = pageIndex == (int)SkillType.Talent;
        var skill = ConfSkill.Get(isTalent ? hero.passiveSkillId : hero.ConfHero.specialSkill);
        // Without a table row for the skill the page stops here. Only a sparring partner then gets
        // the notice; for other heroes both parts stay hidden.
        Rect_Skill.SetActive(skill != null);
        Text_NoSkill.SetActive(skill == null && hero.IsExpCard);
        if (skill == null)
            return;
        var skillMaxLevel = isTalent ? hero.ConfTalentClassRelation?.maxPassiveSkillLevel ?? 0 : hero.ConfHero.skillMaxLv;
        // A preview shows the special skill at its highest level, so a maximum of 5 reads 5/5. A
        // passive skill keeps the hero's own level even there, and its maximum is 0 when he has no
        // talent relation row.
        var level =
            isTalent ? hero.passiveSkillLevel
            : HeroInfoMode.Of(type).IsPreview ? skillMaxLevel
            : hero.Dhero.skillLevel;
        ElementPart.Paint(SceneObject, hero.ConfHero.relation);
        Image_SpecialSkill.SetSprite(isTalent ? IconType.Talent : IconType.HeroSkillIcon, skill.icon);
        Image_Skill_Line.ShowSprite(IconType.Buff, isTalent ? null : skill.iconLink);
        Text_SpecialSkillName.SetI18N(skill.name);
        Text_SpecialSkillLevel.Content = $"{level}/{skillMaxLevel}";
        Text_SpecialSkillMaNaSpeed.SetI18N(hero.ConfHero.manaType);
        Rect_Mana.SetActive(!isTalent);
        Text_TalentInactivated.SetActive(isTalent && level < 1);
        setSkillInfo(SkillLines.Of(skill, level, hero.Attack, isTalent), isAsleep: level < 1);
    }

    protected override void OnCreate() => ScrollView.OnValueChanged.Add(_ => handleScrollView());

    void setSkillInfo(IEnumerable<SkillLines.Line> lines, bool isAsleep)
    {
        // The old lines must be gone before new ones are copied in, since a title's mark depends
        // on its sibling index.
        EngineUtil.ClearChildrenImmediate(Lines);
        foreach (var (words, isTitle) in lines)
        {
            var line = (isTitle ? Rect_SkillIntroduce_duan : Rect_SkillIntroduce).Copy(Lines).Transform;
            line.SceneObject.SetActive(true);
            // Only a title at the very top shows its mark; an ordinary line shows it once the
            // skill has a level.
            line.Bind<SceneObject>("Mark").SetActive(isTitle ? line.SiblingIndex == 0 : !isAsleep);
            var text = line.Bind<Text>("Text");
            text.Content = words;
            if (isAsleep)
                text.Color = asleep;
        }
        // handleScrollView reads the height of the lines, so the layout has to be rebuilt first.
        Layout.Rebuild(Lines);
        Lines.AnchoredPosition = Vector2.Zero;
        handleScrollView();
    }

    /// <summary>An arrow is lit while there is more to read in its direction.</summary>
    void handleScrollView()
    {
        var hidden = Lines.Size.Y - ScrollView.Transform.Size.Y;
        var above = Lines.AnchoredPosition.Y;
        Image_UpTriangle.SceneObject.SetActive(hidden > 0);
        Image_DownTriangle.SceneObject.SetActive(hidden > 0);
        Image_UpTriangle.Color = above > AtEnd ? LitArrow : DimArrow;
        Image_DownTriangle.Color = hidden - above > AtEnd ? LitArrow : DimArrow;
    }
}
