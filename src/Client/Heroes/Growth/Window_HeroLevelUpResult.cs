/// <summary>What a level-up has brought a hero.</summary>
public class Window_HeroLevelUpResult : GrowthResultWindow
{
    /// <summary>
    /// Old record first, new one second, the reverse of Window_HeroAscendResultScript.Param.
    /// </summary>
    public readonly record struct Param(HeroData OldHeroData, HeroData NewHeroData);

    HeroDisplayHandle Image_HeroBody = null!;
    LevelPreview level = null!;
    StatsPanel stats = null!;
    SkillSummary skill = null!;
    HeroData hero = null!;

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_HeroLevelUpResult, param);

    protected override void bindingData()
    {
        base.bindingData();
        Image_HeroBody = Bind<HeroDisplayHandle>("Stage/Image_HeroBody");
        level = Bind<LevelPreview>("Card/Level");
        stats = Bind<StatsPanel>("Card/Stats");
        skill = Bind<SkillSummary>("Card/Rect_SpecialInfo");
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.GuideTarget(GuideId.Guide_320008, GameButton_OK);
    }

    protected override void initUI()
    {
        (var before, hero) = DataAs<Param>();
        ElementPart.Paint(ViewRoot!, hero.ConfHero.relation);
        Image_HeroBody.ShowPosing(hero.ConfHero, "cheer");
        // Begin has to run before setChangeNum: it sets the bar to the new values and hides the
        // gains, which ShowGained then brings back.
        level.Begin(hero.HeroLevel, hero.Dhero.exp, hero.ExpToNextLevel);
        setChangeNum(before);
        skill.ShowOutcome(hero, before.Dhero.skillLevel);
    }

    void setChangeNum(HeroData before)
    {
        // The experience is rebuilt from the levels passed. From level 3 with 50 to level 5 with
        // 20, where levels 3 and 4 take 100 and 200, it is 300 + 20 - 50 = 270.
        level.ShowGained(hero.HeroLevel - before.HeroLevel, HeroTraining.ExpBetween(before, hero));
        stats.Show(hero.Stats, hero.Stats - before.Stats, showsNoGain: true);
    }

    protected override void GoOn()
    {
        // A hero with levels left goes straight back to learning, while one at his cap goes to his
        // own window. Unlike after an ascension, this happens during a guide too, and the guide
        // steps on afterwards.
        if (hero.HeroLevel < hero.LevelCap)
            Window_HeroLevelUpScript.Open(hero, OpenHeroInfoType.FromHeroLevelUp);
        else
            Window_HeroInfoScript.OpenOverList(hero);
        if (GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
    }
}
