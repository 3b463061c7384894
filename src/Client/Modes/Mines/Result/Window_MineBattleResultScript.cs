/*
 * Shows how a fight for a mine ended and decides where the player goes next. initUI draws the
 * verdict and both players from MineResultData, then starts initTok, a routine that lays out the
 * loot. onNext, also reached through back, asks for the list of mines again and then goes home,
 * offers a video or leaves to a page of the mine screen. The video window opens on top of this one
 * and comes back through LeaveToList, which closes this window too.
 */
using System.Collections;

/// <summary>The end of an attack on a mine or of a revenge: who has won, and the loot.</summary>
public class Window_MineBattleResultScript : BoundWindow
{
    const float RowPause = 0.3f;
    const int HubPage = 1;
    const int ListPage = 2;

    DuelistPanel playerObj = null!;
    DuelistPanel enemyPlayerObj = null!;
    Transform Rect_LayoutToken = null!;
    SceneObject emptyText = null!;

    /// <summary>It may stay below the offer of a video.</summary>
    public override bool IsAutoClose => false;

    static MineBattleModel Mines => MineBattleModel.Instance;

    /// <summary>
    /// Without data the window shows a lost fight with no loot.
    /// </summary>
    MineResultData param => DataAs<MineResultData>() ?? new();

    /// <summary>
    /// Only a lost attack on a mine counts; a lost revenge does not, so it is offered no video and
    /// leads to the hub page.
    /// </summary>
    bool IsLostAttack => param is { isWin: false, mineBattleType: MineBattleType.Mine };

    public static void LeaveToList() => Leave(ListPage);

    public override void OnBack() => onNext();

    protected override void bindingData()
    {
        playerObj = Bind<DuelistPanel>("player");
        enemyPlayerObj = Bind<DuelistPanel>("other_player");
        Rect_LayoutToken = Bind<Transform>("floor/Rect_Token/Rect_LayoutToken");
        emptyText = Bind<SceneObject>("floor/Rect_Token/empty");
        BindButton("Buttons/gameButton_Next", onNext);
    }

    protected override void initUI()
    {
        Bind<BattleBackdrop>("Backdrop").Show(BattleKinds.Of(BattleType.MINE_BATTLE)!.Battlefield(levelId: 0));
        // A win is checked first, so the mark of a flight changes only the title of a defeat.
        Bind<DuelSign>("Rect_Top")
            .Show(
                param.isWin,
                param.isWin ? "UI_Windows_Minewar_battle_result_win_title"
                    : BattleManager.Instance.isFledBattle ? "UI_Windows_Minewar_battle_result_run_title"
                    : "UI_Windows_Minewar_battle_result_lose_title"
            );
        playerObj.Show(PlayerLook.Own, param.isWin);
        enemyPlayerObj.Show(PlayerLook.Of(Mines.mMineMatchInfo ?? new()), !param.isWin);
        Bind<DefeatAdvice>("floor/Advice").ShowAfter(param.isWin);
        // initUI may run again while loot is still coming in. Without this stop, two routines
        // would add cells to the same layout.
        StopAllRoutine();
        StartRoutine(initTok(param.dDropInfo ?? new(), param.IsShowEffect));
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Music(Tune.AfterBattle(param.isWin));
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Cleared as the window closes, or the next defeat would also be titled as a flight.
        BattleManager.Instance.isFledBattle = false;
    }

    static void Leave(int page)
    {
        WindowManager.HideWindow(WindowType.Window_MineBattleResult);
        JumpManager.Instance.EnterQuestMineBattleScreen(isMask: false, isLevelInfo: true, page, isEffect: false);
    }

    /// <summary>
    /// Amounts of zero or less are dropped, so a token that was not won gets no cell.
    /// </summary>
    static IEnumerable<ReqBaseData> tokReqs(DDropInfo loot) =>
        new ReqBaseData[]
        {
            new(GameResourceID.FOOD, loot.food, IconType.Token),
            new(GameResourceID.IRON, loot.iron, IconType.Token),
            new(GameResourceID.GEM, loot.diamond, IconType.Token),
            new(GameResourceID.ORE, loot.mine, IconType.Token),
            new(GameResourceID.HUMAN, loot.farmer, IconType.Token),
            new(GameResourceID.EXP, loot.exp, IconType.Token),
        }.Where(static token => token.NeedNum > 0);

    /// <summary>
    /// Takes only bonuses that are items with an entry in ConfItem; others are left out of the
    /// list, and so out of the count that decides on the empty text.
    /// </summary>
    static IEnumerable<ReqBaseData> itemReqs(DDropInfo loot) =>
        from bonus in loot.bonus
        where bonus.type == BonusType.Item && ConfItem.Get(bonus.amountType) != null
        select new ReqBaseData(bonus.amountType, bonus.amount, IconType.Item);

    /// <summary>
    /// The old cells go first, then tokens come before items. One by one, three rewards appear
    /// after about 0.3, 0.6 and 0.9 seconds; otherwise the loop never waits and lays them all out
    /// in one go.
    /// </summary>
    IEnumerator initTok(DDropInfo loot, bool isOneByOne)
    {
        List<ReqBaseData> rewards = [.. tokReqs(loot), .. itemReqs(loot)];
        EngineUtil.ClearChildrenImmediate(Rect_LayoutToken);
        emptyText.SetActive(rewards.Count == 0);
        foreach (var reward in rewards)
        {
            if (isOneByOne)
                yield return Wait.Seconds(RowPause);

            if (reward.IconType == IconType.Token)
                TokenForPvpBattleResult.GetTokenItem(Rect_LayoutToken).InitUI(reward.IconName, reward.NeedNum, isOneByOne);
            else
                ShowItem(reward);
        }
    }

    /// <summary>
    /// The cell is filled before the sound is chosen, because the sound depends on its stars.
    /// </summary>
    void ShowItem(ReqBaseData item)
    {
        var cell = ItemForMineBattleResultScript.GetItemForBattleResult(Rect_LayoutToken);
        cell.InitUI(item);
        cell.StartAnimation();
        SoundManager.Instance.PlaySound(CommonUtil.GetItemStarSound(cell.Stars));
    }

    void onNext()
    {
        // Sent before any of the exits, for the page the player was on, so that the fight's
        // outcome can reach the list.
        Mines.RequestMineInfo(Mines.mineListCurPage, needToFirst: false, isWait: true, battleRequestData: true);
        // This check comes first, so no video is offered while it holds. After it, a lost attack
        // leads to the offer if the reply and both settings allow it, else to the list; a win or a
        // revenge leads to the hub.
        if (Mines.IsMineWarSwitch)
            CloseAndRun(BattleExits.GoHome);
        else if (IsLostAttack && param.canWatchVideo && ApplicationModel.Instance is { isAdAbTestSeeAd: true, OpenZephAd: true })
            WindowManager.ShowWindow(WindowType.Window_MineWarRecoverEnergy);
        else
            Leave(IsLostAttack ? ListPage : HubPage);
    }
}
