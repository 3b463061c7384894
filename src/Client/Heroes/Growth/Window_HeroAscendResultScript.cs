/// <summary>A hero at his new rank.</summary>
public class Window_HeroAscendResultScript : GrowthResultWindow
{
    /// <summary>
    /// The new record comes first here, whereas Window_HeroLevelUpResult.Param puts the old one
    /// first. Both have the same type, so a swap would compile and turn the gains negative.
    /// </summary>
    public readonly record struct Param(HeroData NewHeroData, HeroData OldHeroData);

    HeroDisplayHandle Image_HeroBody = null!;
    RankMarks Image_RankBg = null!;
    Text Text_TeamCost = null!;
    StatsPanel stats = null!;
    SkillSummary skill = null!;
    /// <summary>
    /// Set by initUI from the window's data and read again by GoOn, which leads on to this hero.
    /// </summary>
    HeroData hero = null!;

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_HeroAscendResult, param);

    protected override void bindingData()
    {
        base.bindingData();
        Image_HeroBody = Bind<HeroDisplayHandle>("Stage/Image_HeroBody");
        Image_RankBg = Bind<RankMarks>("Card/Rank/Image_RankBg");
        Text_TeamCost = Bind<Text>("Card/Image_TeamCost/Text_TeamCost");
        stats = Bind<StatsPanel>("Card/Stats");
        skill = Bind<SkillSummary>("Card/Rect_SpecialInfo");
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.GuideTarget(GuideId.Guide_360005, GameButton_OK);
    }

    protected override void initUI()
    {
        (hero, var before) = DataAs<Param>();
        var kind = hero.ConfHero;
        ElementPart.Paint(ViewRoot!, kind.relation);
        Image_HeroBody.ShowPosing(kind, "cheer");
        Image_RankBg.Show(hero.Dhero.rank, kind.maxTitle);
        Text_TeamCost.Content = $"{hero.TeamCost}";
        // The gain is new less old, so a value that rose from 120 to 150 counts as 30. Values that
        // did not change are asked to show as well.
        stats.Show(hero.Stats, hero.Stats - before.Stats, showsNoGain: true);
        skill.ShowOutcome(hero, before.Dhero.skillLevel);
    }

    /// <summary>
    /// During a guide only the guide moves on and no window is opened from here. Otherwise the
    /// hero's own window follows.
    /// </summary>
    protected override void GoOn()
    {
        if (GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
        else
            Window_HeroInfoScript.OpenOverList(hero);
    }
}
