using static OpenHeroInfoType;

/// <summary>The card of a hero in every list and picker, 196 by 320. Cards are used again, so a fill sets all that shows.</summary>
public partial class HeroItem_New : Follower
{
    public GameButton GameButton_HeroInfo = null!;
    public GameButton GameButton_Question = null!;
    public GameButton GameButton_Down = null!;
    public GameButton Image_NoDataBtn = null!;
    public Image Image_Bg = null!;
    public Image Image_AvatarBg = null!;
    public Image Image_Bottom = null!;
    public Image Image_HeroIcon = null!;
    public Image Image_TalentBg = null!;
    public Image Image_TalentIcon = null!;
    public Image FamilyIcon = null!;
    public Image Image_ColorBlindness = null!;
    public Text Text_HeroLevel = null!;
    public Text Text_HeroName = null!;
    public Text Text_PowerNums = null!;
    public Text Text_TalentLevel = null!;
    public SceneObject Image_TalentLevel = null!;
    public SceneObject Rect_New = null!;
    public SceneObject Rect_ExpCard = null!;
    public SceneObject Rect_Effect = null!;
    public StarRow Image_Stars = null!;
    public RankMarks Rect_Rank = null!;
    public Transform blackRankTf = null!;
    public TeamMark Image_Team = null!;
    public CardVeil Image_NoTouch = null!;

    /// <summary>What a tap does on a card of the arena's defence, empty or not.</summary>
    public Action? ClickNoDataAction;

    OpenHeroInfoType openHeroInfoType;
    bool isListed;
    Action<HeroData?>? ClickAciton;

    /// <summary>Null for an empty place.</summary>
    public HeroData? HeroData { get; private set; }

    public int ID => HeroData?.ID ?? 0;

    public int Sn => HeroData?.ConfHero.sn ?? 0;

    public static HeroItem_New GetHeroItem(Transform parent) => UITemplate.Add<HeroItem_New>("Window_EditTeam/HeroItem_New", parent);

    /// <summary>The special team allows the hero's class.</summary>
    public static bool isTalentClass(int specialAttackSn, HeroData hero) =>
        TeamRules.HasClass(ConfSpecialAttack.Get(specialAttackSn), hero.ConfHero);

    /// <summary>The special team allows the hero's element.</summary>
    public static bool isElementColor(int specialAttackSn, HeroData? hero) =>
        hero == null || TeamRules.HasElement(ConfSpecialAttack.Get(specialAttackSn), hero.ConfHero);

    /// <param name="showteam">On for a card among others to choose from, off for one that has its place.</param>
    /// <param name="action">Runs after a tap; the team editor's gets null when the hero is to leave his place.</param>
    public void IniUI(
        HeroData? heroData,
        OpenHeroInfoType type,
        bool showteam,
        int limitStar = int.MaxValue,
        Action<HeroData?>? action = null,
        int specialAttackSn = 0,
        HeroUseType useType = HeroUseType.NONE
    )
    {
        HeroData = heroData;
        openHeroInfoType = type;
        isListed = showteam;
        ClickAciton = action;
        GameButton_HeroInfo.SceneObject.SetActive(heroData != null);
        Image_NoDataBtn.SceneObject.SetActive(heroData == null);
        Rect_New.SetActive(type == FromHeroList && heroData is { IsNew: true });
        ShowMarks(heroData == null ? default : MarksOf(heroData, limitStar, specialAttackSn, useType));
        if (heroData == null || ConfRelation.Get(heroData.ConfHero.relation) is not { } element)
            return;
        ShowFace(heroData, element);
        ShowBadges(heroData, element);
        ShowRank(heroData);
        Image_Team.Show(showteam ? EditTeamNewModel.Instance.MarksOfHero(heroData.ID) : null);
    }

    public void ShowEffect(bool isLit) => Rect_Effect.SetActive(isLit);

    protected override void Follow(Subscriptions whileShown) =>
        whileShown.Add(ApplicationCMD.SETTING_COLORBLINDNESS_CHANGE, ShowElementMark);

    void ShowFace(HeroData hero, ConfRelation element)
    {
        Image_Bg.SetSprite(IconType.HeroFrame, element.cardFrameImage);
        Image_AvatarBg.SetSprite(IconType.HeroFrame, element.avatarBg);
        Image_Bottom.SetSprite(IconType.HeroFrame, element.heroCardNumberBg);
        Image_HeroIcon.SetSprite(IconType.HeroIcon, hero.ConfHero.icon);
        Text_HeroLevel.Content = $"{hero.HeroLevel}";
        Text_HeroName.Content = hero.Name;
        Text_PowerNums.Content = $"{hero.FightNum}";
        Image_Stars.Show(hero.ConfHero.star);
    }

    void ShowBadges(HeroData hero, ConfRelation element)
    {
        var hasTalents = hero.Dhero.rank >= TalentModel.HeroOpenTalentRankLevel && TalentModel.Instance.TalentSwitch;
        var classIcon = hasTalents || openHeroInfoType == FromHeroBreakUp ? hero.ConfClass?.icon : null;
        Image_TalentBg.ShowSprite(IconType.Talent, classIcon == null ? null : element.heroCardClassBgFrame);
        Image_TalentIcon.ShowSprite(IconType.Talent, classIcon);
        FamilyIcon.ShowSprite(IconType.Talent, KinIcon(hero));
        ShowElementMark();
    }

    void ShowElementMark() =>
        Image_ColorBlindness.ShowSprite(
            IconType.BattleUIMatch,
            PlayerModel.Instance.ShowsElementMarks && HeroData != null ? $"{HeroData.ConfHero.relation}_4_sm" : null
        );

    /// <summary>The family's, or without one the realm's. In the arena a family shows only where its bonus counts.</summary>
    string? KinIcon(HeroData hero)
    {
        if (hero.ConfHero.family == 0)
            return ConfRealm.Get(hero.ConfHero.realm)?.icon;
        var counts = ApplicationModel.Instance.FamilySwitch && (openHeroInfoType != FromRaids || hero.IsHaveFamily);
        return counts ? ConfFamily.Get(hero.ConfHero.family)?.icon : null;
    }

    void ShowRank(HeroData hero)
    {
        Rect_ExpCard.SetActive(hero.IsExpCard);
        Rect_Rank.ShowOn(blackRankTf, hero);
        Image_TalentLevel.SetActive(hero.Dhero.talents.Count > 0 && TalentModel.Instance.TalentSwitch);
        Text_TalentLevel.Content = $"{hero.Dhero.talents.Count}";
    }
}
