/// <summary>An attack in an alliance war. It ends on the war's map, which shows what it has brought.</summary>
public sealed class WarBattle : DuelBattle
{
    public override int Type => BattleType.ALLIANCE_BATTLE;

    public override string ComboColumn => nameof(ConfCombos.ComboBRtype6);

    public override bool KeepsWounds => true;

    public override bool NamesUnseenSkills => true;

    public override string PriceOfFlight => TextOf("alliance_war_flee_desc");

    /// <summary>
    /// Both times come from the config constants on each read. SetUp hands them to the duel panel
    /// together with ClockTip.
    /// </summary>
    protected override (int Total, int Hidden) Clock =>
        (ConfConstants.Int("ALLIANCE_WAR_FIGHT_TIME"), ConfConstants.Int("ALLIANCE_WAR_FIGHT_COUNT_DOWN"));

    protected override string ClockTip => TextOf("battle_clock_tip_war");

    public override BattleModel Begin(BattleManager battle) => battle.StartAllinceBattle();

    public override void WeighColours(int[] heroes) => LevelModel.SetElementProAllianceWar(heroes);

    /// <summary>
    /// The level plays no part, since the map's id is a config constant. A caller without a level,
    /// such as the results window, can therefore pass 0.
    /// </summary>
    public override ConfBattleMap? Battlefield(int levelId) => ConfBattleMap.Get(ConfConstants.Int("ALLIANCE_WAR_BATTLE_MAP"));

    /// <summary>The clock comes without a banner.</summary>
    public override void SetUp(ScreenBattle screen, BattleStart start) =>
        screen.Panel<DuelPanel>().Open(Clock, ClockTip, start.Opponent, banner: null);

    public override void FreeBattle(BattleStart start) => BackToMap();

    /// <summary>
    /// Neither the reply nor isFirst is used: the battle has no result screen of its own, and it
    /// leaves the same way as FreeBattle.
    /// </summary>
    public override void ShowResult(SCBattleResult reply, bool isFirst) => BackToMap();

    static void BackToMap()
    {
        // The player may have no alliance by the time the battle ends, and then there is no war
        // map to return to. IsBattle tells the map that they come from a battle.
        if (AllianceModel.Instance.HasLeague)
            ScreenManager.ShowScreen(
                ScreenType.SCREEN_ALLIANCE_WAR,
                new Screen_AllianceWarMap.Param(AllianceModel.Instance.WarBackScreenId, IsBattle: true)
            );
        else
            BattleExits.GoHome();
    }
}
