/// <summary>
/// The end of a level of the campaign or an event, or of a sweep: what was won, or the offer to fight on. The battle's screen waits
/// unseen below it, so every way on leads to another screen or back into the battle.
/// </summary>
public partial class Window_BattleResultScript : BoundWindow
{
    /// <summary>
    /// Told by OnOpen, as LeftEvent is by onHandleNext; both go through TellTutorial, which drops
    /// them unless a campaign level was won.
    /// </summary>
    const int OpenedEvent = 3;

    /// <summary>
    /// At each of these steps the guide points at the next button. Four of them also have a case in
    /// onHandleNext, so a step added here takes the common way unless it gets one there.
    /// </summary>
    static readonly int[] guideSteps =
    [
        GuideId.Guide_210002,
        GuideId.Guide_250004,
        GuideId.Guide_300005,
        GuideId.Guide_340003,
        GuideId.Guide_380005,
    ];

    /// <summary>
    /// Never null: it starts as an empty result, and TakeData falls back to one, so the properties
    /// below can read it at any time.
    /// </summary>
    BattleResultData param = new();
    BattleBackdrop backdrop = null!;
    SceneObject victory = null!;
    SceneObject defeat = null!;
    VictoryRewards rewards = null!;
    DoublingOffer doubling = null!;
    GameButton replay = null!;
    GameButton next = null!;
    GameButton questNext = null!;
    GameButton revive = null!;
    Text price = null!;
    Text gems = null!;
    Transform stakes = null!;
    SceneObject stakesTitle = null!;
    DefeatAdvice advice = null!;

    public override bool IsAutoClose => false;

    bool IsCampaign => param.IsCampaign;

    /// <summary>
    /// Looked up anew at each use, and null for an event, whose MissonID belongs to ConfActiveInfo
    /// instead. Callers must allow for null.
    /// </summary>
    ConfLevelInfo? confLevelInfo => IsCampaign ? ConfLevelInfo.Get(param.MissonID) : null;

    bool IsStoryLevel => confLevelInfo?.plotBattle == 1;

    public static void Open(BattleResultData result) => WindowManager.ShowWindow(WindowType.Window_BattleResult, result);

    protected override void bindingData()
    {
        backdrop = Bind<BattleBackdrop>("Backdrop");
        // The same object is bound twice, here to switch it on and off and below for its
        // VictoryRewards component.
        victory = Bind<SceneObject>("Rect_VicTory");
        rewards = Bind<VictoryRewards>("Rect_VicTory");
        doubling = Bind<DoublingOffer>("Rect_VicTory/Panel/Doubling");
        replay = BindButton("Rect_VicTory/Buttons/GameButton_Replay", onHandleReplay);
        next = BindButton("Rect_VicTory/Buttons/GameButton_Next", onHandleNext);
        questNext = BindButton("Rect_VicTory/Buttons/GameButton_QuestNext", onHandleQuestNext);
        defeat = Bind<SceneObject>("Rect_Defeat");
        advice = Bind<DefeatAdvice>("Rect_Defeat/Panel/Advice");
        stakesTitle = Bind<SceneObject>("Rect_Defeat/Panel/AtStake");
        stakes = Bind<Transform>("Rect_Defeat/Panel/Rect_layTra");
        gems = Bind<Text>("Rect_Defeat/Panel/Rect_Gem/Text_Gem");
        revive = BindButton("Rect_Defeat/Buttons/GameButton_Fight", onHandleFight);
        price = Bind<Text>("Rect_Defeat/Buttons/GameButton_Fight/Price/Text");
        BindButton("Rect_Defeat/Buttons/GameButton_GiveUp", onHandleGiveUp);
    }

    protected override void TakeData(object? data) => param = data as BattleResultData ?? new();

    protected override void initUI()
    {
        // A result kept by doReplay comes with the effect off. Going on would present its rewards
        // again.
        if (!param.IsShowEffect)
            return;
        victory.SetActive(param.IsWin);
        defeat.SetActive(!param.IsWin);
        backdrop.Show(BattleKinds.Of(param.BattleType)!.Battlefield(param.MissonID));
        // Both halves hold children of the same names, so the names and the figures are bound from
        // the panel of the half in use.
        var panel = (param.IsWin ? victory : defeat).Transform.Bind<Transform>("Panel");
        ShowNames(panel);
        if (param.IsWin)
            initVicToryUI(panel.Bind<ResultStage>("Rect_Figure"));
        else
            initDefeatUI(panel.Bind<ResultStage>("Rect_Figure"));
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        foreach (var step in guideSteps)
            WhileOpen.GuideTarget(step, next);
        // The ways on from a campaign level lead to the world map, so its loading starts while the
        // player still looks at the result.
        if (IsCampaign)
            WorldMapScreen.LoadAhead((Season)JumpManager.Instance.WorldMapSeason);
        TellTutorial(OpenedEvent);
    }

    protected override void OnLaterOpen()
    {
        base.OnLaterOpen();
        DriftScreenBottomHelper.Fit(ViewRoot!);
    }

    /// <summary>
    /// Stands for the button that fits the kind of level, so going back runs the same steps as
    /// going on.
    /// </summary>
    public override void OnBack()
    {
        if (IsCampaign)
            onHandleNext();
        else
            onHandleQuestNext();
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Ends a show that is still running, so no routine keeps adding rows to a closed window.
        // After a defeat it finds nothing to finish.
        rewards.closeEffect();
    }

    /// <summary>The winners of a battle, or of a sweep.</summary>
    static IEnumerable<string> Winners() =>
        BattleManager.Instance is { IsInBattle: true, battleInfo: { } field }
            ? Cheerers.Of(field.getAliveHeros().Select(static hero => hero.confHero))
            : Cheerers.OfOwnTeam;

    void ShowNames(Transform panel)
    {
        // An event shows its quest's name in place of a chapter number. A missing chapter or quest
        // gives an empty text.
        var chapter = IsCampaign
            ? TextOf(ConfChapterList.Get(confLevelInfo?.chapter ?? 0)?.chapterNumber)
            : QuestMapModel.Instance.GetQuestInfo(param.Id)?.Name;
        panel.Bind<Text>("Text_ChapterNum").Content = chapter ?? "";
        panel.Bind<Text>("Text_MissionName").SetI18N(IsCampaign ? confLevelInfo?.name : ConfActiveInfo.Get(param.MissonID)?.name);
    }

    void initVicToryUI(ResultStage stage)
    {
        // Replay is only for campaign levels that are not story levels. Exactly one of the two
        // buttons for going on is shown.
        replay.SceneObject.SetActive(IsCampaign && !IsStoryLevel);
        next.SceneObject.SetActive(IsCampaign);
        questNext.SceneObject.SetActive(!IsCampaign);
        doubling.Offer(param);
        rewards.Present(new(param.DDropInfo));
        // Comes last because the stage measures the panel: the offer and the rows change its
        // height, and the figures are scaled to the room left above it.
        stage.Show("victory", Winners(), fallen: []);
    }

    void initDefeatUI(ResultStage stage)
    {
        // Null means that no revival is on offer; the button is then hidden, and the 0 written as
        // its price stays unseen.
        var cost = RevivalOffer.Price;
        revive.SceneObject.SetActive(cost != null && !BattleServerModel.Instance.IsWin());
        gems.Content = $"{PlayerModel.Instance.Gem}";
        Prices.Show(price, cost ?? 0);
        EngineUtil.ClearChildrenImmediate(stakes);
        // Without a drop the loot is rolled from the beaten enemies: food takes 30 to 70 percent
        // of the shared pool and iron the rest, so a pool of 100 may give about 40 and 60. A
        // second LevelRewards could show other amounts, so this one is kept for all uses below.
        var lost = new LevelRewards(param.DDropInfo).Tokens;
        foreach (var token in lost)
            ItemForDefeatBattleResultScript.GetItemForDefeatBattleResult(stakes).InitUI(token);
        stakes.SceneObject.SetActive(lost.Count > 0);
        stakesTitle.SetActive(lost.Count > 0);
        advice.ShowAfter(isWin: false);

        var field = BattleManager.Instance.battleInfo;
        // The stage puts the first figure in the middle and drops those beyond its places, so the
        // enemies with the most health are the ones seen.
        var enemies = field?.getAliveEnemies().OrderByDescending(static enemy => enemy.getMaxHp()).Select(static enemy => enemy.npcImage);
        // The enemies left alive are the winners here and the player's own heroes the fallen.
        // Without a battle both lists are empty.
        stage.Show("defail", enemies ?? [], Cheerers.Of(field?.heros.Select(static hero => hero?.confHero) ?? []));
    }

    void onHandleFight()
    {
        // Held in a local, because param may belong to another result by the time comeBack opens
        // the window again.
        var result = param;
        // The price can be taken as present because initDefeatUI shows this button only when there
        // is one.
        Prices.AskGems(RevivalOffer.Price!.Value, RevivalOffer.Buy, comeBack: () => Open(result));
    }

    void TellTutorial(int what)
    {
        if (IsCampaign && param.IsWin)
            NotificationManager.Instance.Notify(ApplicationCMD.TriggerEvent, what, param.MissonID, param.IsFirst ? 1 : 0);
    }
}
