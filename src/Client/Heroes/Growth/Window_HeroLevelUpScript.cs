/*
 * Lets the player pick cards that a hero uses up for experience and a chance at a better skill,
 * and previews the result. The static list of chosen cards is the shared state: opening clears it,
 * and an update to a card removes that card from it. A card's action calls setProperty, which
 * computes a new HeroTraining from the hero and the choice, then passes it to the level bar, the
 * stats, the skill text and IsMax. Sorting and model updates refill the list through initHeroList.
 * Payment runs in the base class, which calls SendUpgrade or exchanges gems with the same ids.
 */
using Orvex.Net;

/// <summary>A hero learns from others, who leave for it. Each card that is chosen shows at once what it would bring.</summary>
public class Window_HeroLevelUpScript : LevelUpWindow
{
    public readonly record struct Param(HeroData HeroData, OpenHeroInfoType OpenHeroInfoType);

    const int MostCells = 25;

    HeroItem_New target = null!;
    StatsPanel stats = null!;
    SkillSummary skill = null!;
    SortMenu sortMenu = null!;
    LoopList<HeroItem_New, HeroData> list = null!;

    /// <summary>The chosen cards. The celebration reads them after this window has closed.</summary>
    public static List<HeroData> ReturnHeroDatas { get; } = [];

    /// <summary>One more card would bring nothing.</summary>
    public static bool IsMax { get; set; }

    /// <summary>
    /// Built anew at each read, so it follows the choice, and a list already handed out does not
    /// change with it.
    /// </summary>
    protected override List<int> ChosenIds => ReturnHeroDatas.ConvertAll(static card => card.ID);

    protected override int TargetId => Hero.ID;

    /// <summary>
    /// Null means that a further card would still bring something.
    /// </summary>
    protected override string? WhyEnough => IsMax ? TextOf("UI_Window_HeroLevelUp_15") : null;

    /// <summary>
    /// Without a row for his level a card costs no food.
    /// </summary>
    protected override int PricePerCard => Hero.ConfHeroUpLevel?.cardFood ?? 0;

    protected override int Exchange => ExchangeType.LevelUpHero;

    HeroData Hero => DataAs<Param>().HeroData;

    public static void Open(HeroData hero, OpenHeroInfoType from) =>
        WindowManager.ShowWindow(WindowType.WINDOW_HEROLEVELUP, new Param(hero, from));

    protected override void bindingData()
    {
        base.bindingData();
        target = Bind<HeroItem_New>("Rect_Info/Rect_Hero");
        stats = Bind<StatsPanel>("Rect_Info/Stats");
        skill = Bind<SkillSummary>("Rect_Info/Skill");
        sortMenu = Bind<SortMenu>("Sort");
        // Picking an order sorts the candidates at once. initHeroList also stores the order, so a
        // later refresh keeps it.
        sortMenu.Init<HeroListSortType>(order => initHeroList(order, HeroOrders.ForLevelUp(heroDatasNoMy, order)));
        list = new(
            Bind<ScrollViewLoop>("scrollViewLoop_HeroLoopList"),
            MostCells,
            static parent => HeroItem_New.GetHeroItem(parent),
            UpdateHeroItemInfo
        );
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // A chosen card that has changed leaves the choice, as its record may be out of date.
        // refreshUI then redraws the list and the totals from what remains.
        WhileOpen.OnUpdate(HeroModel.Instance, static changed => ReturnHeroDatas.RemoveAll(card => card.ID == changed.ID));
        WhileOpen.AfterUpdates(HeroModel.Instance, refreshUI);
    }

    protected override void initUI()
    {
        // Cleared first, since setProperty counts whatever is in the list, and cards from an
        // earlier opening would be added in.
        ReturnHeroDatas.Clear();
        setHeroInfo();
        setData();
        setProperty();
        // Begin comes last: it stores the hero's own level and experience, from which later
        // previews start, and takes away gains drawn by setProperty.
        preview.Begin(Hero.HeroLevel, Hero.Dhero.exp, Hero.ExpToNextLevel);
    }

    void setHeroInfo()
    {
        ElementPart.Paint(ViewRoot!, Hero.ConfHero.relation);
        target.IniUI(Hero, OpenHeroInfoType.FromHeroLevelUp, false);
    }

    void refreshUI()
    {
        setData(keepPlace: !GuideManager.Instance.IsGuide);
        setProperty();
    }

    /// <summary>
    /// The hero himself is left out, so he cannot be offered as a card for his own training.
    /// </summary>
    IEnumerable<HeroData> heroDatasNoMy => HeroModel.Instance.GetAllValues().Where(card => card.ID != Hero.ID);

    /// <summary>
    /// A guide gets its own order, holds only cards for which HeroVeils.ForLevelUp gives null, and
    /// does not keep the scroll place on a refresh.
    /// </summary>
    void setData(bool keepPlace = false)
    {
        var order = CommonUtil.GetHeroListSortType();
        initHeroList(
            order,
            GuideManager.Instance.IsGuide
                ? HeroOrders.sortGuide(heroDatasNoMy.Where(static card => HeroVeils.ForLevelUp(card) == null), GuideId.Guide_HeroList)
                : HeroOrders.ForLevelUp(heroDatasNoMy, order),
            keepPlace
        );
    }

    void initHeroList(HeroListSortType order, List<HeroData> candidates, bool keepPlace = false)
    {
        CommonUtil.SetHeroListSortType(order);
        sortMenu.Show(order);
        list.Show(candidates, keepPlace);
    }

    /// <summary>
    /// A tap only recomputes the totals. The list is not refilled, so it does not move under the
    /// finger.
    /// </summary>
    void UpdateHeroItemInfo(HeroItem_New card, HeroData hero) =>
        card.IniUI(hero, OpenHeroInfoType.FromHeroLevelUp, true, action: _ => setProperty());

    void setProperty()
    {
        var training = new HeroTraining(Hero, ReturnHeroDatas);
        var isAtCap = Hero.ExpToNextLevel == 0;
        // At the cap just the skill can still gain, so he is full when it cannot grow. Below the
        // cap he is full once the chosen cards carry him to a level that needs 0 more.
        IsMax = isAtCap ? !Hero.CanSkillGrow : training.NeededThere == 0;
        if (!isAtCap)
            preview.Preview(training.Exp, training.Walk, training.NeededThere);
        // Same rank, reached level: the gain is the stats there less those of today. If the choice
        // adds no level, the level compared is his present one.
        var grown = Hero.StatsAt(Hero.Dhero.rank, training.Level);
        stats.Show(grown, grown - Hero.Stats);
        var outlook = Hero.CanSkillGrow ? TextOf("UI_Window_HeroLevelUp_07", training.SkillChance) : TextOf("UI_Window_HeroLevelUp_06");
        // Nothing has risen yet, so the skill keeps its present level and plain colour, and the
        // text gives the chance instead.
        skill.Show(Hero, Hero.Dhero.skillLevel, rises: false, outlook);
        ShowChoice(list.Entries.Count);
    }

    /// <summary>
    /// An iterator: the checks run as the caller walks through it, against the choice at that time.
    /// Up to three warnings come out, and precious cards share one.
    /// </summary>
    protected override IEnumerable<string> Warnings()
    {
        var teams = EditTeamNewModel.Instance;
        if (ReturnHeroDatas.FindAll(IsPrecious) is { Count: > 0 } precious)
            yield return WarningOf("level_up_high_rarity_desc_001", precious.Select(static card => card.Name));
        if (ChosenIds.Exists(id => teams.IsInAllianceWarDefTeam(id, false)))
            yield return TextOf("alliance_war_chosen_war_hero_txt");
        if (ChosenIds.Exists(teams.IsHeroInMineWarTeam))
            yield return TextOf("UI_Windows_Minewar_hero_in_use");
    }

    /// <summary>He is rare, or stronger than one of those who fight for the player, unless his better twin is among them.</summary>
    static bool IsPrecious(HeroData card)
    {
        var teams = EditTeamNewModel.Instance;
        // Rarity alone is enough, whatever the twin. Otherwise strength decides: a card of 900
        // beside fighters of 800 and 1000 is precious, since it beats the 800, unless the 1000 has
        // the same ConfHero.sn.
        var fighters = teams.GetTeamHeroList(teams.LastPveAttackTeamId);
        // Sparring partners are made to be used up.
        return !card.IsExpCard && (card.ConfHero.star >= RareStars || fighters.Exists(IsWeaker) && !fighters.Exists(IsBetterTwin));

        // An empty place in the team compares as null and gives false, so it never makes a card
        // precious.
        bool IsWeaker(HeroData? fighter) => fighter?.FightNum < card.FightNum;
        // Equal strength is enough for the twin to make the card dispensable.
        bool IsBetterTwin(HeroData? fighter) => fighter?.ConfHero.sn == card.ConfHero.sn && fighter.FightNum >= card.FightNum;
    }

    protected override void SendUpgrade() => Net.Send(new CSHeroUpgrade { targetId = TargetId, useIds = ChosenIds }, true);

    protected override void Leave() => Window_HeroListScript.Open();
}
