/// <summary>A hero at one rank: as he is, or as he will be after his ascension.</summary>
public class AscensionPanel : Component
{
    // Beyond these a skill needs the big tip.
    const int MostImpactsOfSmallTip = 2;
    /// <summary>
    /// Counted over the texts of all the skill's lines together.
    /// </summary>
    const int MostLettersOfSmallTip = 99;

    public HeroDisplayHandle Image_HeroBody = null!;
    public Text Text_HeroName = null!;
    public Text Text_HeroLevel = null!;
    public StarRow Rect_Stars = null!;
    public RankMarks Image_RankBg = null!;
    public StatsPanel Stats = null!;
    public SkillSummary Skill = null!;
    public GameButton Image_TeamCost = null!;
    public Text Text_TeamCost = null!;

    // Seen from the middle of the screen.
    public Vector2 SkillTipAt;
    public Vector2 TeamCostTipAt;

    /// <summary>
    /// Set by Show and read again when the skill is tapped, so the panel must have been filled
    /// before a tap can be answered.
    /// </summary>
    HeroData hero = null!;
    /// <summary>
    /// The level that this panel displays, which on the new side can be one above the hero's own;
    /// the tip is opened for it.
    /// </summary>
    int skillLevel;

    public void initOld(HeroData shown) => Show(shown, shown.Dhero.rank, shown.HeroLevel, shown.Dhero.skillLevel);

    /// <summary>
    /// Works out the next rank without changing the hero. The level starts over: rank 2 at level 40
    /// is shown as rank 3 at level 1.
    /// </summary>
    public void initNew(HeroData shown)
    {
        // A skill of level 3 is shown at 4 if it can still grow, and otherwise stays at 3.
        var nextskilllevel = shown.Dhero.skillLevel + (shown.CanSkillGrow ? 1 : 0);
        Show(shown, shown.Dhero.rank + 1, 1, nextskilllevel);
    }

    protected override void OnCreate()
    {
        Skill.GetComponent<GameButton>()!.onEnableClick.Add(ShowSkillTip);
        Image_TeamCost.onEnableClick.Add(() =>
            TipManager.ShowBigCommonTip("ui_tips_title_TeamCost", "ui_tips_content_TeamCost", TeamCostTipAt)
        );
    }

    void Show(HeroData shown, int rank, int level, int skill)
    {
        hero = shown;
        skillLevel = skill;
        // Only a rank above the hero's present one makes him cheer, so the old side stands idle.
        Image_HeroBody.ShowPosing(hero.ConfHero, rank > hero.Dhero.rank ? "cheer" : "idle");
        Text_HeroName.Content = hero.Name;
        Text_HeroLevel.SetI18N("UI_Window_HeroAscension_02", level);
        Rect_Stars.Show(hero.ConfHero.star);
        Image_RankBg.Show(rank, hero.ConfHero.maxTitle);
        var stats = hero.StatsAt(rank, level);
        // Gains are measured against the hero's present stats, not against the other panel.
        Stats.Show(stats, stats - hero.Stats);
        Skill.Show(hero, skill, rises: skill > hero.Dhero.skillLevel);
        Text_TeamCost.Content = $"{hero.GetTeamCost(rank)}";
    }

    void ShowSkillTip()
    {
        var skill = ConfSkill.Get(hero.ConfHero.specialSkill)!;
        List<int> impacts = [.. skill.impactEnemy, .. skill.impactFriend];
        var skillInfoNum = SkillLines.Of(skill, hero.Dhero.skillLevel, hero.Attack, isTalent: false).Sum(static line => line.Text.Length);
        // Both limits are inclusive and both must hold: 2 impacts with 99 letters get the small
        // tip, while 3 impacts or 100 letters get the big one.
        if (impacts.Count <= MostImpactsOfSmallTip && skillInfoNum <= MostLettersOfSmallTip)
            TipManager.ShowSmallSkillTip(TextOf(skill.name), impacts, skillLevel, SkillTipAt, hero);
        else
            TipManager.ShowBigSkillTip(TextOf(skill.name), impacts, skillLevel, SkillTipAt, false, hero, skill);
    }
}
