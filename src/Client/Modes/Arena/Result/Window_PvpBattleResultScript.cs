/*
 * Shows how a duel ended and leads on to the map, the arena or a rematch. TakeData stores the
 * result and initUI draws it; after a flight the result is still loading, so only the cover shows
 * and AwaitResult runs. The event UPDATE_PVP_RESULT then puts the server's result into Data in
 * place of the waiting one. The opponent and the rematches left come from RaidsModel, the medals
 * from PlayerModel, and the wording of a defeat depends on BattleManager's isFledBattle.
 */
using System.Collections;

/// <summary>The end of a duel: winner, medals, loot and the offer of a rematch. After a flight it waits under a cover.</summary>
public class Window_PvpBattleResultScript : BoundWindow
{
    const int RaidEvent = 70001;
    const float RowPause = 0.3f;

    /// <summary>The seconds for which the cover waits for the server.</summary>
    const float Patience = 20;

    PvpResultData param = new();
    BattleBackdrop backdrop = null!;
    SceneObject cover = null!;
    DuelSign sign = null!;
    DuelistPanel playerObj = null!;
    DuelistPanel enemyPlayerObj = null!;
    Text cup = null!;
    Text mMedalChangeText = null!;
    Transform Rect_LayoutToken = null!;
    SceneObject emptyText = null!;
    GameButton GameButton_Rematch = null!;
    Text reBattleTime = null!;

    public override bool IsAutoClose => false;

    static RaidsModel Raids => RaidsModel.Instance;

    protected override void bindingData()
    {
        backdrop = Bind<BattleBackdrop>("Backdrop");
        cover = Bind<SceneObject>("Image_Bg");
        sign = Bind<DuelSign>("Rect_Top");
        playerObj = Bind<DuelistPanel>("player");
        enemyPlayerObj = Bind<DuelistPanel>("other_player");
        cup = Bind<Text>("floor/cup/cup_num");
        mMedalChangeText = Bind<Text>("floor/medal_change");
        Rect_LayoutToken = Bind<Transform>("floor/Rect_Token/Rect_LayoutToken");
        emptyText = Bind<SceneObject>("floor/Rect_Token/empty");
        GameButton_Rematch = BindButton("Buttons/gameButton_Rematch", onRematch);
        reBattleTime = Bind<Text>("Buttons/gameButton_Rematch/reBattleTime");
        BindButton("Buttons/gameButton_Next", onNext);
    }

    /// <summary>
    /// Missing data or data of another type becomes an empty result, which reads as a defeat that
    /// isn't loading.
    /// </summary>
    protected override void TakeData(object? data) => param = data as PvpResultData ?? new();

    protected override void initUI()
    {
        // Ends a running AwaitResult, whose timeout would otherwise close the window over a result
        // that has arrived, and a half-finished row of loot.
        StopAllRoutine();
        cover.SetActive(param.isLoading);
        if (param.isLoading)
        {
            StartRoutine(AwaitResult());
            return;
        }
        RankNetManager.Instance.RequestAllRankData();
        backdrop.Show(BattleKinds.Of(BattleType.PVP)!.Battlefield(levelId: 0));
        ShowOutcome();
        Bind<DefeatAdvice>("floor/Advice").ShowAfter(param.isWin);
        ShowMedals();
        ShowRematch();
        StartRoutine(initTok());
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Music(Tune.AfterBattle(param.isWin));
        WhileOpen.Add(ApplicationCMD.UPDATE_PVP_RESULT, result => Data = result);
    }

    public override void OnBack()
    {
        // Under the cover, back does nothing: the wait ends with the server's result or after
        // Patience.
        if (!param.isLoading)
            onNext();
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Cleared only on closing, because ShowOutcome reads it while the window is open; left
        // set, it would give the next defeat the wording of a flight.
        BattleManager.Instance.isFledBattle = false;
    }

    static int RankOf(int medals) => CommonUtil.CalculateMedalLv(medals);

    IEnumerator AwaitResult()
    {
        yield return Wait.Seconds(Patience);
        CloseAndRun(BattleExits.GoHome);
    }

    void ShowOutcome()
    {
        sign.Show(
            param.isWin,
            param.isWin ? "battle_report_lose_tips_004"
                : BattleManager.Instance.isFledBattle ? "battle_report_lose_tips_005"
                : "battle_report_lose_tips_001"
        );
        playerObj.Show(PlayerLook.Own, param.isWin);
        enemyPlayerObj.Show(PlayerLook.Of(Raids.dMatchInfo ?? new()), !param.isWin);
    }

    /// <summary>The player's medals have changed already.</summary>
    void ShowMedals()
    {
        var change = param.medalChange;
        var now = PlayerModel.Instance.MedalNum;
        var rival = Raids.dMatchInfo?.medal ?? 0;
        // The old count is worked back from the new one: with 980 medals now and a change of -20,
        // it was 1000. The rival moves the opposite way, so 1500 is reported below as becoming
        // 1520.
        var (oldRank, rank) = (RankOf(now - change), RankOf(now));
        cup.Content = param.isWin ? TextOf("raid_battle_report_desc_002", change) : $"{change}";
        cup.Color = change < 0 ? Prices.Red : Prices.Cream;
        // The line about ranks shows only when the change crosses a rank's border, in either
        // direction.
        mMedalChangeText.SceneObject.SetActive(oldRank != rank);
        mMedalChangeText.SetI18N("battle_report_lose_tips_006", TextOf($"raid_rank_name_00{oldRank}"), TextOf($"raid_rank_name_00{rank}"));
        DataCollectionManager.Instance.RaidDataCollection(
            RaidEvent,
            now - change,
            now,
            oldRank,
            rank,
            rival,
            rival - change,
            RankOf(rival),
            RankOf(rival - change),
            battleResult: param.isWin ? 1 : 2
        );
    }

    void ShowRematch()
    {
        GameButton_Rematch.SceneObject.SetActive(!param.isWin);
        // After a defeat with no rematches left, the button stays visible but disabled, with the
        // count in red.
        GameButton_Rematch.SetButtonEnable(Raids.rebattleAmount != 0);
        reBattleTime.SetI18N("raid_battle_report_desc_006", Raids.rebattleAmount, ArenaRules.MostRematches);
        reBattleTime.Color = Raids.rebattleAmount != 0 ? UIColor.blue1 : UIColor.red3;
    }

    IEnumerator initTok()
    {
        // Removes the icons of an earlier run, since initUI can run again in the same window.
        EngineUtil.ClearChildrenImmediate(Rect_LayoutToken);
        var loot = DropHelper.Resources(param.dDropInfo ?? new()).ToList();
        emptyText.SetActive(loot.Count == 0);
        foreach (var (resource, amount) in loot)
        {
            // The pause comes before each icon, the first included: three kinds of loot appear
            // after about 0.3, 0.6 and 0.9 seconds. Without the effect they all appear in one go.
            if (param.IsShowEffect)
                yield return Wait.Seconds(RowPause);

            var icon = new ReqBaseData(resource, amount, IconType.Token).IconName;
            TokenForPvpBattleResult.GetTokenItem(Rect_LayoutToken).InitUI(icon, amount, param.IsShowEffect);
        }
    }

    void onNext()
    {
        closeUI();
        // Only for an outpost is pvpBattleParam a level, so only here may it choose the place on
        // the map.
        if (param.pvpBattleType == PvpBattleType.PvpStage)
        {
            LevelExits.BackToMap((int)param.pvpBattleParam);
            return;
        }
        BattleExits.GoHome();
        WindowManager.ShowWindow(param.pvpBattleType == PvpBattleType.BattleLog ? WindowType.Window_WatchTower : WindowType.WINDOW_RADIS);
    }

    void onRematch()
    {
        CloseAndRun(BattleExits.GoHome);
        // This origin has no case of its own in the preparation window, which therefore keeps the
        // kind of fight that RaidsModel holds.
        Window_RaidReadyToBattleScript.Open(OpenRaidReadyToBattleType.FromPvpBattleResult);
    }
}
