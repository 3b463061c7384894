/// <summary>An attack on the alliance's titan. Its result shows at home or on the map, wherever the hunt began.</summary>
public sealed class TitanBattle : BattleKind
{
    public override int Type => BattleType.ALLIANCE_TITAN;

    public override string ComboColumn => nameof(ConfCombos.ComboBRtype3);

    public override bool IsTitanHunt => true;

    public override bool KeepsWounds => true;

    public override string PriceOfFlight => TextOf("flee_titan_battle_panel_desc_001");

    static AllianceModel Alliance => AllianceModel.Instance;

    public override BattleModel Begin(BattleManager battle) => battle.StartTitan();

    /// <summary>
    /// Passes over the level and takes the battlefield that BattleServerModel holds.
    /// </summary>
    public override ConfBattleMap? Battlefield(int levelId) => ConfBattleMap.Get(BattleServerModel.Instance.TitanBattlefield);

    public override int Music(bool isBoss) => Tune.Titan;

    public override void SetUp(ScreenBattle screen, BattleStart start) => screen.Panel<TitanPanel>().Open();

    /// <summary>
    /// Leaves at once, with no result stored or shown.
    /// </summary>
    public override void FreeBattle(BattleStart start) => GoBack();

    public override void ShowResult(SCBattleResult reply, bool isFirst)
    {
        // After a flight, or when the player has no league, the result is skipped, but the way
        // back below is taken all the same.
        if (!IsFled && Alliance.HasLeague)
        {
            // Stored before the notification is raised, so that the hunt already holds this
            // attack's result by then.
            Alliance.Hunt.SetAllianceTitanBattleResult(reply);
            AllianceNotificationModel.Instance.ShowAllianceTitanHuntResult();
        }
        GoBack();
    }

    static void GoBack()
    {
        // Only SELECT_GATE leads back to the map; any other screen the hunt began on ends at home.
        if (Alliance.TitanBackScreenId == ScreenType.SELECT_GATE)
            Jumps.EnterMapS1Screen(false, 0, false, false);
        else
            Jumps.EnterHomeScreen(false, false);
    }
}
