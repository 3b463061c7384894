/// <summary>A duel of the arena, or for an outpost of the campaign.</summary>
public sealed class ArenaBattle : DuelBattle
{
    public override int Type => BattleType.PVP;

    public override (string Turns, string Rise)? RisingDamage => ("INIT_PVP_BUFF_ROUND_NUM", "INIT_PVP_BUFF_VALUE");

    public override bool AwaitsResult => true;

    public override string PriceOfFlight => TextOf("arena_flee_desc");

    protected override (int Total, int Hidden) Clock =>
        (ConfConstants.Int("INIT_PVP_BATTLE_TIME"), ConfConstants.Int("INIT_PVP_BATTLE_COUNT_DOWN"));

    public override void WeighColours(int[] heroes) => LevelModel.SetElementPro(heroes);

    /// <summary>That of the player's rank.</summary>
    public override ConfBattleMap? Battlefield(int levelId)
    {
        // Ranks count from 1 and the list from 0, so rank 3 reads index 2. A rank of 0 counts as
        // 1, and one beyond the table takes the last row. The table needs at least one row, as
        // Clamp throws when its upper bound is below 1. The level id plays no part.
        var ranks = ConfRaidRank.array;
        return ConfBattleMap.Get(ranks[Math.Clamp(PlayerModel.Instance.MedalLevel, 1, ranks.Count) - 1].battlefield);
    }

    /// <summary>
    /// Opens the result window in its loading state. ShowResult later finds it open and sends it
    /// the result instead of opening another.
    /// </summary>
    public override void FreeBattle(BattleStart start) => ShowWindow(new() { isLoading = true });

    /// <summary>
    /// Only a won outpost changes the campaign: pvpBattleParam is then the level that is marked as
    /// passed. For other duels PassLevel isn't called and the answer is false.
    /// </summary>
    public override bool Keep(SCBattleResult reply) =>
        WinsOutpost(reply) && CampaignBattle.PassLevel((int)reply.pvpBattleParam, isFirst: true);

    /// <summary>After a flight the window is open already and waits for it.</summary>
    public override void ShowResult(SCBattleResult reply, bool isFirst)
    {
        if (WindowManager.IsOpen(WindowType.Window_PvpBattleResult))
        {
            NotificationManager.Instance.Notify(ApplicationCMD.UPDATE_PVP_RESULT, PvpResultData.Of(reply));
            return;
        }
        if (WinsOutpost(reply))
            WorldMapModel.Instance.CheckStoryResDownload();

        ShowWindow(PvpResultData.Of(reply));
    }

    static bool WinsOutpost(SCBattleResult reply) => reply is { win: true, pvpBattleType: (int)PvpBattleType.PvpStage };

    static void ShowWindow(PvpResultData result)
    {
        ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
        WindowManager.ShowWindow(WindowType.Window_PvpBattleResult, result);
    }
}
