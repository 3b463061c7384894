/*
 * Lets the player choose troops to use up for another of the same relation, shows the gain and
 * sends the upgrade. The choice is the static ReturnTroopDatas: the cards change it when tapped
 * and call back to setProperty, which counts it with TroopTraining, sets IsMax and repaints the
 * preview. initUI empties the choice before the cards are drawn from it. When TroopModel reports
 * changes, the changed cards leave the choice and the list is filled again. LevelUpWindow gets the
 * IDs, price and warnings through the overrides.
 */
using Orvex.Net;

/// <summary>A troop takes in others of its colour. Each card that is chosen shows at once what it would bring.</summary>
public class Window_TroopLevelUpScript : LevelUpWindow
{
    public readonly record struct Param(TroopData TroopData);

    const int MostCells = 35;

    TroopsItem_New target = null!;
    Text Text_Name = null!;
    Text Text_Info = null!;
    TroopGainList Rect_TroopProperty = null!;
    LoopList<TroopsItem_New, TroopData> list = null!;

    /// <summary>The chosen cards. The celebration and the result read them after this window has closed.</summary>
    public static List<TroopData> ReturnTroopDatas { get; } = [];

    /// <summary>One more card would bring nothing.</summary>
    public static bool IsMax { get; set; }

    protected override List<int> ChosenIds => ReturnTroopDatas.ConvertAll(static card => card.ID);

    protected override int TargetId => Troop.ID;

    protected override string? WhyEnough => IsMax ? TextOf("UI_Window_HeroLevelUp_15") : null;

    /// <summary>
    /// 0 when the troop has no ConfTroopsUpLevel row.
    /// </summary>
    protected override int PricePerCard => Troop.ConfTroopsUpLevel?.cardFood ?? 0;

    protected override int Exchange => ExchangeType.LevelUpTroop;

    TroopData Troop => DataAs<Param>().TroopData;

    public static void Open(TroopData troop) => WindowManager.ShowWindow(WindowType.Window_TroopLevelUp, new Param(troop));

    protected override void bindingData()
    {
        base.bindingData();
        target = Bind<TroopsItem_New>("Rect_Info/Rect_Troop");
        Text_Name = Bind<Text>("Rect_Info/Text_Name");
        Text_Info = Bind<Text>("Rect_Info/Text_Info");
        Rect_TroopProperty = Bind<TroopGainList>("Rect_Info/Well/Rect_TroopProperty");
        // The cards get isShowTeam on, which makes them material that can be chosen. Their
        // callback ignores which troop was tapped, as setProperty counts the whole choice.
        list = new(
            Bind<ScrollViewLoop>("scrollViewLoop_TroopLoopList"),
            MostCells,
            static parent => TroopsItem_New.GetTroopsItem(parent),
            (card, troop) => card.InitUI(troop, OpenTroopItemType.FromTroopLevelUp, true, action: _ => setProperty())
        );
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // A card that changes drops out of the choice: it may have been locked or changed in worth
        // since it was chosen, and the list holds the old object.
        WhileOpen.OnUpdate(TroopModel.Instance, static changed => ReturnTroopDatas.RemoveAll(card => card.ID == changed.ID));
        WhileOpen.AfterUpdates(TroopModel.Instance, refreshUI);
    }

    protected override void initUI()
    {
        // This has to come before list.Show and setProperty, or cards from the last visit would be
        // lit and counted.
        ReturnTroopDatas.Clear();
        // With no cards the experience is 0; only the cap and the need of the present level are
        // wanted here.
        var training = new TroopTraining(Troop, []);
        setTroopInfo();
        Text_Info.SetI18N("barracks_level_up_panel_desc_001", training.Cap, TroopTraining.BarracksLevel);
        list.Show(troopDatasNoMy);
        setProperty();
        preview.Begin(Troop.Level, Troop.Exp, training.NeededAt(Troop.Level));
    }

    void setTroopInfo()
    {
        target.InitUI(Troop, OpenTroopItemType.FromTroopLevelUp, false);
        Text_Name.SetI18N(Troop.ConfTroops.name);
    }

    void refreshUI()
    {
        list.Show(troopDatasNoMy, keepPlace: true);
        setProperty();
    }

    /// <summary>
    /// The troop itself is left out. Sorting by ID first settles ties: LINQ's ordering is stable,
    /// so cards that Sort finds equal stay in the order of their IDs.
    /// </summary>
    List<TroopData> troopDatasNoMy =>
        Window_TroopListScript.Sort(
            TroopModel
                .Instance.GetSameRelationTroops(Troop.ConfTroops.relation)
                .Where(card => card.ID != Troop.ID)
                .OrderBy(static card => card.ID),
            TroopListSortType.Rarity
        );

    void setProperty()
    {
        var training = new TroopTraining(Troop, ReturnTroopDatas);
        // A troop at level 8 with a cap of 10 and cards worth two levels comes to 10, so IsMax is
        // set and the next card is refused.
        IsMax = training.Level >= training.Cap;
        // At the cap there is no level left to preview. That is also the case without barracks,
        // where the cap equals the troop's level.
        if (Troop.Level < training.Cap)
            preview.Preview(training.Exp, training.Walk, training.NeededAt(training.Level));
        Rect_TroopProperty.Show(Troop.ConfBuffUp, Troop.BonusRow(training.Level), showsNoGain: false);
        ShowChoice(list.Entries.Count);
    }

    /// <summary>
    /// Gives up to three texts, in this order, and none when no chosen card is rare or stands in
    /// one of these war teams.
    /// </summary>
    protected override IEnumerable<string> Warnings()
    {
        var teams = EditTeamNewModel.Instance;
        if (ReturnTroopDatas.FindAll(static card => card.Star >= RareStars) is { Count: > 0 } precious)
            yield return WarningOf("level_up_high_rarity_desc_002", precious.Select(static card => TextOf(card.ConfTroops.name)));
        if (ChosenIds.Exists(id => teams.IsTroopInAllianceWarDefTeam(id, false)))
            yield return TextOf("alliance_war_chosen_war_troop_txt");
        // A place in a mine war team puts no veil on a card, so such a troop can be chosen and is
        // warned of here.
        if (ChosenIds.Exists(teams.IsTroopInMineWarTeam))
            yield return TextOf("UI_Window_Minewar_troop_in_miner_war");
    }

    protected override void SendUpgrade() => Net.Send(new CSTroopUpgrade { targetId = TargetId, useIds = ChosenIds }, true);

    protected override void Leave() => Window_TroopListScript.Open();
}
