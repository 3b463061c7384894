/// <summary>
/// For patches that want a hero's skills on one panel with two tabs and its own buttons, instead of on pages. It works on a copy of
/// the template "Window_Hero/HeroInfoSkillPanel".
/// </summary>
public class HeroInfoSkillHandle
{
    readonly Window_HeroInfoScript heroInfoScript;
    readonly SpecialInfoItem page;
    readonly SceneObject Rect_TalentAndSkillBtnGroup;
    readonly GameButton specialSkillBtn;
    readonly GameButton talentBtn;
    readonly GrowthButtons growth;
    readonly GameButton GameButton_OK;
    /// <summary>
    /// Filled by Open and disposed by Close, so the two must be called in pairs.
    /// </summary>
    readonly Subscriptions whileOpen = new();
    /// <summary>
    /// Null while closed, which makes Choose ignore taps on the tabs.
    /// </summary>
    HeroData? heroData;
    OpenHeroInfoType openHeroInfoType;
    bool isTalentTab;

    /// <summary>
    /// Binds by path, so the copy under root must keep the template's names. The OK button runs the
    /// given close action, and Close on this object is left to the owner.
    /// </summary>
    public HeroInfoSkillHandle(Window_HeroInfoScript window, Transform root, Action close)
    {
        heroInfoScript = window;
        page = root.Bind<SpecialInfoItem>("Rect_SpecialInfo");
        Rect_TalentAndSkillBtnGroup = root.Bind<SceneObject>("Rect_TalentAndSkillBtnGroup");
        specialSkillBtn = root.BindButton("Rect_TalentAndSkillBtnGroup/SpecialSkill", ClickSpecialSkill);
        talentBtn = root.BindButton("Rect_TalentAndSkillBtnGroup/Talent", ClickTalent);
        growth = root.Bind<GrowthButtons>("Rect_GameButtons");
        GameButton_OK = root.BindButton("Rect_GameButtons/GameButton_OK", close);
    }

    /// <summary>
    /// Hero and type are stored before SetSkillGroupInfo runs, because it reads the type from the
    /// field.
    /// </summary>
    public void Open(HeroData hero, OpenHeroInfoType type)
    {
        heroData = hero;
        openHeroInfoType = type;
        whileOpen.GuideTarget(GuideId.Guide_270010, GameButton_OK);
        growth.OfferToGuide(whileOpen);
        var hasTabs = HeroInfoMode.Of(type).ShowsTalentsOf(hero);
        Rect_TalentAndSkillBtnGroup.SetActive(hasTabs);
        // A remembered talent tab counts only where the tabs are shown. Without them the player
        // would be on talents with no button to leave.
        isTalentTab = hasTabs && TalentModel.Instance.IsOpenTalentTab(hero.ID, type);
        SetSkillGroupInfo(hero);
    }

    public void Close()
    {
        whileOpen.Dispose();
        heroData = null;
    }

    void ClickSpecialSkill() => Choose(talents: false);

    void ClickTalent() => Choose(talents: true);

    void Choose(bool talents)
    {
        // A tap on the tab already open changes nothing. Any other is remembered under the hero's
        // ID, for Open to ask about next time.
        if (heroData == null || talents == isTalentTab)
            return;
        isTalentTab = talents;
        TalentModel.Instance.SetHeroInfoTalentTab(heroData.ID, talents);
        SetSkillGroupInfo(heroData);
    }

    void SetSkillGroupInfo(HeroData hero)
    {
        var mode = HeroInfoMode.Of(openHeroInfoType);
        // Only from the hero list are there ways to grow: level-up and ascension on the skill tab,
        // talents on the talent tab. From a battle result there can be both tabs and an OK button,
        // but none of these three.
        var isOwn = openHeroInfoType == OpenHeroInfoType.FromHeroList;
        page.SetData(
            (int)(isTalentTab ? SpecialInfoItem.SkillType.Talent : SpecialInfoItem.SkillType.SpecialSkill),
            hero,
            openHeroInfoType
        );
        ShowTab(specialSkillBtn, !isTalentTab, hero);
        ShowTab(talentBtn, isTalentTab, hero);
        growth.Show(hero, isOwn && !isTalentTab, isOwn && isTalentTab);
        GameButton_OK.SceneObject.SetActive(mode.HasOk);
        // The hint is left out for a hero who is merely previewed, and on the talent tab.
        heroInfoScript.ShowMaxLevel(hero, showsHint: !mode.IsPreview && !isTalentTab);
    }

    static void ShowTab(GameButton tab, bool isChosen, HeroData hero)
    {
        var plate = tab.GetComponent<Image>()!;
        plate.SetSprite(IconType.Talent, isChosen ? "Ui_Talent_frame_016" : "Ui_Talent_frame_015");
        // Without a row for his element the plate keeps the tint it has, and only the sprite shows
        // which tab is open.
        if (ConfRelation.Get(hero.ConfHero.relation) is { } element)
            plate.Tint(isChosen ? element.talentTabBgColorActive : element.talentTabBgColor);
    }
}
