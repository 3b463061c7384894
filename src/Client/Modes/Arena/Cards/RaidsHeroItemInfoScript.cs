/*
 * Draws one place of a team and decides what a tap on it does. IniUI draws the card and keeps the
 * hero, both enums and the action; showHeroInfo reads them at the tap, so a card can be filled
 * again at any time. ShowTeam fills a row of cards through IniUI, and SetHeroDataHp runs it first
 * and then paints over a fallen hero.
 */
using static OpenHeroInfoType;

/// <summary>One place of a team, empty or with its hero, 184 by 196. Its style is "slot-card".</summary>
public class RaidsHeroItemInfoScript : Component
{
    public GameButton GameButton_HeroInfo = null!;
    public GameButton GameButton_NoData = null!;
    public Image Image_Bg = null!;
    public Image Image_AvatarBg = null!;
    public Image Image_HeroIcon = null!;
    public Image Image_FamilyIcon = null!;
    public Text Text_HeroLevel = null!;
    public StarRow Image_Stars = null!;
    public Transform blackRankTf = null!;
    public RankMarks Rect_Rank = null!;
    public SceneObject Image_TalentLevel = null!;
    public Text Text_TalentLevel = null!;

    OpenHeroInfoType openHeroInfoType;
    OpenHeroInfoFrom curFromType;
    Action? onClickHero;

    public HeroData? HeroData { get; private set; }

    public static RaidsHeroItemInfoScript GetHeroItem(Transform parent, string template = "Window_Raids/HeroItem") =>
        UITemplate.Add<RaidsHeroItemInfoScript>(template, parent);

    /// <summary>Fills the cards below an object with a team, and lights the badges of the families that count in it.</summary>
    public static void ShowTeam(Transform cards, List<HeroData?> team, OpenHeroInfoType type, OpenHeroInfoFrom from, Action? action = null)
    {
        // Comes before the cards are filled, because IniUI reads IsHaveFamily while it draws.
        EditTeamNewModel.Instance.GetTeamFamiy(team);
        // Pairs by position and stops at the shorter side: with 5 cards and 3 entries the last two
        // cards stay as they were.
        foreach (var (card, hero) in cards.Children.Zip(team))
            card.GetComponent<RaidsHeroItemInfoScript>()!.IniUI(hero, type, from, action);
    }

    /// <param name="action">What a tap does in the player's own team; in another's it opens the hero.</param>
    public void IniUI(HeroData? heroData, OpenHeroInfoType type, OpenHeroInfoFrom from, Action? action = null)
    {
        HeroData = heroData;
        openHeroInfoType = type;
        curFromType = from;
        onClickHero = action;
        GameButton_HeroInfo.SceneObject.SetActive(heroData != null);
        GameButton_NoData.SceneObject.SetActive(heroData == null);
        // HeroData is already null here, so a tap on the empty place can't open the hero that
        // stood in it before.
        if (heroData == null)
            return;
        var kind = heroData.ConfHero;
        var element = ConfRelation.Get(kind.relation)!;
        Image_Bg.SetSprite(IconType.HeroFrame, element.cardFrameImage);
        Image_AvatarBg.SetSprite(IconType.HeroFrame, element.avatarBg);
        Image_HeroIcon.SetSprite(IconType.HeroIcon, kind.icon);
        Text_HeroLevel.Content = $"{heroData.Dhero.level}";
        Image_Stars.Show(kind.star);
        var isWithFamily = heroData.IsHaveFamily && ApplicationModel.Instance.FamilySwitch;
        Image_FamilyIcon.ShowSprite(IconType.Talent, isWithFamily ? ConfFamily.Get(kind.family)?.icon : null);
        ShowRank(heroData);
    }

    /// <summary>The same for a war, where a hero may have fallen.</summary>
    public void SetHeroDataHp(HeroData? heroData, int curHp, OpenHeroInfoType type, OpenHeroInfoFrom from, Action? action = null)
    {
        IniUI(heroData, type, from, action);
        // A hero with 1 or more keeps the usual look. At 0 or below two images are replaced, which
        // must follow IniUI because it sets the same two.
        if (curHp >= 1)
            return;
        Image_AvatarBg.SetSprite(IconType.Alliance, "Ui_alliance war_frame_002");
        Image_HeroIcon.SetSprite(IconType.Alliance, "Ui_alliance war_frame_001");
    }

    protected override void OnCreate()
    {
        // Both buttons share one handler, so in the player's own team an empty place runs the
        // action as well.
        GameButton_HeroInfo.onEnableClick.Add(showHeroInfo);
        GameButton_NoData.onEnableClick.Add(showHeroInfo);
    }

    void ShowRank(HeroData hero)
    {
        Rect_Rank.ShowOn(blackRankTf, hero);
        Image_TalentLevel.SetActive(hero.Dhero.talents.Count > 0 && TalentModel.Instance.TalentSwitch);
        Text_TalentLevel.Content = $"{hero.Dhero.talents.Count}";
    }

    void showHeroInfo()
    {
        // The list below doesn't hold FromMineTeamInfo; without this change such a card would not
        // react to a tap.
        var type = openHeroInfoType == FromMineTeamInfo ? FromRaids : openHeroInfoType;
        if (curFromType == OpenHeroInfoFrom.Own)
            EventHelper.Instance.Do(onClickHero);
        else if (HeroData != null && type is FromRaids or FromRaidsReadyToBattle or FromRaidsPlayerInfo or FromAllianceWarEnemy)
            Window_HeroInfoScript.Open(HeroData, type);
    }
}
