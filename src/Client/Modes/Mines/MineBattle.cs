/// <summary>A duel for a mine.</summary>
public sealed class MineBattle : DuelBattle
{
    public override int Type => BattleType.MINE_BATTLE;

    public override (string Turns, string Rise)? RisingDamage => ("MINEWAR_BUFF_ROUND_NUM", "MINEWAR_BUFF_VALUE");

    /// <summary>A revenge costs no energy, but there is only one.</summary>
    public override string PriceOfFlight =>
        Mines.mineBattleType == MineBattleType.MineLog ? TextOf("mine_revenge_flee_desc") : base.PriceOfFlight;

    /// <summary>
    /// Both numbers come from the constants table, so the length of the fight can be changed
    /// without touching this class.
    /// </summary>
    protected override (int Total, int Hidden) Clock =>
        (ConfConstants.Int("MINEWAR_BATTLE_TIME"), ConfConstants.Int("MINEWAR_BATTLE_COUNT_DOWN"));

    static MineBattleModel Mines => MineBattleModel.Instance;

    public override BattleModel Begin(BattleManager battle) => battle.StartMine();

    public override ConfBattleMap? Battlefield(int levelId) => ConfBattleMap.Get(ConfConstants.Int("MINEWAR_BATTLE_MAP"));

    /// <summary>
    /// Battlefield ignores its level and takes the map from the constants, so the 0 passed here has
    /// no effect.
    /// </summary>
    public override void Load(BattleStart start, Action<float, int> progressed, Action<int, int>? downloaded, Action<bool> finished) =>
        BattlePreLoadRes.preLoadRes4Mine(start.TeamId, start.Opponents, progressed, downloaded, finished, Battlefield(levelId: 0));

    public override void SetUp(ScreenBattle screen, BattleStart start)
    {
        base.SetUp(screen, start);
        screen.Panel<MineBadge>().Open();
    }

    public override void FreeBattle(BattleStart start)
    {
        // Changes to mines are dropped while a battle is on, so the pages are asked for anew
        // around the one last shown. battleRequestData keeps the answer from opening the list by
        // itself.
        Mines.RequestMineInfo(Mines.mineListCurPage, needToFirst: false, isWait: true, battleRequestData: true);
        // With the mine war switched off the way leads home instead of to the mines. Otherwise a
        // revenge passes 1 and any other fight 2.
        if (Mines.IsMineWarSwitch)
            BattleExits.GoHome();
        else
            Jumps.EnterQuestMineBattleScreen(false, true, Mines.mineBattleType == MineBattleType.MineLog ? 1 : 2, false);
    }

    public override void ShowResult(SCBattleResult reply, bool isFirst)
    {
        // Takes the kind of fight from the reply before the result window opens, so that whatever
        // reads the model from then on sees the kind of this battle.
        Mines.mineBattleType = (MineBattleType)reply.pvpBattleType;
        ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
        WindowManager.ShowWindow(WindowType.Window_MineBattleResult, MineResultData.Of(reply));
    }
}
