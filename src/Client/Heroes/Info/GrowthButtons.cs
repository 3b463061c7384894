/// <summary>The ways from a hero's window to his level-up, his ascension and his talents.</summary>
public class GrowthButtons : Component
{
    public GameButton GameButton_LevelUp = null!;
    public GameButton GameButton_Ascend = null!;
    public GameButton GameButton_Talent = null!;

    /// <summary>
    /// Set by Show and read by the handlers at the time of the tap, so Show has to come before any
    /// tap.
    /// </summary>
    HeroData hero = null!;

    /// <summary>
    /// The two flags decide which buttons are seen. Whether a button is enabled depends on the hero
    /// alone.
    /// </summary>
    public void Show(HeroData shown, bool offersGrowth, bool offersTalents)
    {
        hero = shown;
        GameButton_LevelUp.SceneObject.SetActive(offersGrowth);
        GameButton_Ascend.SceneObject.SetActive(offersGrowth);
        GameButton_Talent.SceneObject.SetActive(offersTalents);
        // Below the cap levels can still be gained. At the cap cards help only a hero of the last
        // rank whose skill can grow, so level 20 of 20 at an earlier rank disables the button.
        GameButton_LevelUp.SetButtonEnable(hero.HeroLevel < hero.LevelCap || hero.HasLastRank && hero.CanSkillGrow);
        GameButton_Ascend.SetButtonEnable(!hero.HasLastRank);
        // The way on is amber.
        GameButton_Ascend.LookLike(GameButton_LevelUp.IsButtonEnable || hero.HasLastRank ? GameButton_Talent : GameButton_LevelUp);
    }

    /// <summary>
    /// The subscriptions belong to the caller, who has to end them when the buttons are no longer
    /// shown.
    /// </summary>
    public void OfferToGuide(Subscriptions whileShown)
    {
        whileShown.GuideTarget(GuideId.Guide_320002, GameButton_LevelUp);
        whileShown.GuideTarget(GuideId.Guide_360002, GameButton_Ascend);
        whileShown.GuideTarget(GuideId.Guide_2000052, GameButton_Talent);
    }

    protected override void OnCreate()
    {
        GameButton_LevelUp.onEnableClick.Add(levelUp);
        GameButton_Ascend.onEnableClick.Add(heroAscende);
        GameButton_Talent.onEnableClick.Add(heroTalent);
        // A disabled button means that he is at his cap. At the last rank his skill is then full
        // too, so he is told that nothing more can be gained; at an earlier rank ascending opens
        // new levels.
        GameButton_LevelUp.onUnEnableClick.Add(() => Dialogs.Toast(hero.HasLastRank ? "UI_Window_HeroLevelUp_15" : "hero_must_ascend"));
        GameButton_Ascend.onUnEnableClick.Add(static () => Dialogs.Toast("hero_has_last_rank"));
    }

    void levelUp()
    {
        Window_HeroLevelUpScript.Open(hero, OpenHeroInfoType.FromHeroLevelUp);
        if (GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
    }

    void heroAscende()
    {
        Window_HeroAscendedScript.Open(hero);
        if (GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
    }

    void heroTalent()
    {
        // A true result ends the tap here, so neither the guide nor the window moves on.
        if (TalentModel.Instance.TalentLockTip())
            return;
        // This asks for a chapter guide, and steps on before the window is shown. The other two
        // handlers ask for any guide and step on afterwards.
        if (GuideManager.Instance.IsChapterGuide)
            GuideManager.Instance.Next();
        WindowMemoryManager.ShowWindow(WindowType.WINDOW_HEROLIST, null, WindowType.Window_Talent, new Window_Talent.Param(hero));
    }
}
