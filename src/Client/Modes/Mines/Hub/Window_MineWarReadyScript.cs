/*
 * Shows the hub of the mine war and leads on to the list, the rankings, the log and the rules.
 * TakeData settles which team is selected, OnOpen subscribes to the model's events, and initUI
 * draws the title and the team cards. The same draw methods serve the events, so each redraw reads
 * MineBattleModel afresh. The selected team is static and outlives the window. Leaving by the map
 * button tells the server before the window closes.
 */
using Orvex.Net;

/// <summary>The hub of the mine war: the activity, the cart, the player's three teams, and the ways on.</summary>
public class Window_MineWarReadyScript : BoundWindow
{
    public readonly record struct Param(OpenMineWarReadyType OpenMineWarReadyType);

    const int FirstTeam = (int)TeamType.MineWarFirstTeam;

    static readonly Param normal = new(OpenMineWarReadyType.FromNormal);

    MineTopBar topBar = null!;
    GameButton GameButton_IconTitle = null!;
    Image Image_IconTitle = null!;
    Text Text_Title = null!;
    SceneObject Rect_Time = null!;
    Text Text_Time = null!;
    Transform mTeamListView = null!;
    GameButton GameButton_Fight = null!;
    RedDot LogRedDot = null!;

    /// <summary>The team that attacks next; the first while the one that was chosen isn't this player's.</summary>
    public static int playerSelectTeamId
    {
        // The stored id is checked at each read, not when it is set. If the model stops knowing
        // that team the getter gives FirstTeam, but the stored id stays and counts again once the
        // team is back.
        get => MineBattleModel.Instance.GetDMineTeamInfo(field) != null ? field : FirstTeam;
        set;
    }

    protected override bool IsFullScreen => true;

    static DMineActivity? Activity => MineBattleModel.Instance.mineActivity;

    public static void Open() => WindowManager.ShowWindow(WindowType.Window_MineWarReady, normal);

    /// <summary>
    /// Going back takes the path of the map button, so CSLeaveMineSystem is sent either way.
    /// </summary>
    public override void OnBack() => OnBackMapClick();

    protected override void bindingData()
    {
        topBar = Bind<MineTopBar>("Rect_Top");
        // The same node is bound as a button and as an image: the image's RaycastTarget, set in
        // SetTitleIconStatus, decides whether taps reach the button.
        GameButton_IconTitle = BindButton("Rect_Title/Icon", OnIconClick);
        Image_IconTitle = Bind<Image>("Rect_Title/Icon");
        Text_Title = Bind<Text>("Rect_Title/text_Title");
        Rect_Time = Bind<SceneObject>("Rect_Title/Rect_Time");
        Text_Time = Bind<Text>("Rect_Title/Rect_Time/Text");
        mTeamListView = Bind<Transform>("Rect_Team");
        GameButton_Fight = BindButton("Rect_Bottom/gameButton_Find", OnFightClick);
        LogRedDot = Bind<RedDot>("Rect_Bottom/GameButton_Log/RedDot");
        BindButton("Rect_Top/GameButton_BackMap", OnBackMapClick);
        BindButton("Rect_Bottom/GameButton_Rank", OnRankClick);
        BindButton("Rect_Bottom/GameButton_Log", OnLogClick);
        BindButton("Rect_Top/GameButton_Rule", OnRuleClick);
    }

    protected override void TakeData(object? data)
    {
        // Only a return from the team editor changes the selection; opened with normal, the hub
        // keeps the team chosen before.
        if (data is Param { OpenMineWarReadyType: OpenMineWarReadyType.FromEditMineBattleTeam })
            playerSelectTeamId = EditTeamNewModel.Instance.curMineWarSelectId;
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // A revenge that began over the list ends here, and the list must not outlast the hub.
        WindowManager.HideWindow(WindowType.Window_MineList);
        topBar.Open(Id, normal);
        RankNetManager.Instance.RequestMineRankData();
        WhileOpen.Add(ApplicationCMD.CALL_TEAM_SUCCESS, ShowTeams);
        WhileOpen.Add(ApplicationCMD.MINE_UPDATE, ShowTeams);
        WhileOpen.Add(ApplicationCMD.MINE_ACTIVE_UPDATE, SetMineActivityTitle);
        WhileOpen.CountDown(UpdateMineActivityTime);
        WhileOpen.ShowRedDot(RedDotType.QuestsMineWar, LogRedDot);
        WhileOpen.GuideTarget(GuideId.Guide_1110003, topBar.GameButton_MineToken);
        WhileOpen.GuideTarget(GuideId.Guide_1110004, Bind<Transform>("Rect_MineCar/GuideResTarget"), GuideEnterMineList);
        WhileOpen.GuideTarget(GuideId.Guide_1120003, GameButton_Fight);
    }

    protected override void initUI()
    {
        SetMineActivityTitle();
        ShowTeams();
    }

    protected override void OnLaterOpen() => DriftScreenBottomHelper.Fit(ViewRoot!);

    void ShowTeams()
    {
        // A card's place among the children decides its team: child 0 shows FirstTeam, child 2
        // shows FirstTeam + 2. Reordering the children in the layout therefore reassigns the
        // teams.
        foreach (var (index, card) in mTeamListView.Children.Index())
            card.GetComponent<MineWarTeamItemScript>()!.SetData(FirstTeam + index, playerSelectTeamId);
    }

    void SetMineActivityTitle()
    {
        Rect_Time.SetActive(Activity != null);
        if (Activity == null)
        {
            Text_Title.SetI18N("UI_Windows_Minewar_entrance_title");
            Image_IconTitle.SetSprite(IconType.Item, "icon_item_3029");
        }
        else if (MineActivity.Row is { } row)
        {
            // A running activity is titled name2, one that isn't running name1. If there is an
            // activity but no row for it, title and icon keep what they showed before.
            Text_Title.SetI18N(MineActivity.IsRunning ? row.name2 : row.name1);
            Image_IconTitle.SetSprite(IconType.MineBattle, row.buffIcon);
        }
        // Fills in the time now; otherwise it would stay old until the next tick of the countdown.
        UpdateMineActivityTime();
        SetTitleIconStatus();
    }

    /// <summary>Only the activities that change a battle have a tip here.</summary>
    void SetTitleIconStatus() => Image_IconTitle.RaycastTarget = Activity?.activeId is 101 or 102 or 103;

    void UpdateMineActivityTime()
    {
        // In other stages the text is left as it was.
        if (Activity is not { status: MineStage.Announced or MineStage.Runs } activity)
            return;
        // The tick may come after the trigger time: 2 seconds late gives -2, which is shown as 0.
        // The same triggerTime serves both labels, as the end of a running activity and the start
        // of an announced one.
        var left = TimeHelper.ToTimeText4((int)Math.Max(Countdown.SecondsUntil(activity.triggerTime), 0));
        Text_Time.Content = TextOf(MineActivity.IsRunning ? "advert_end_time_txt" : "start_in_txt") + left;
    }

    void OnIconClick() => MineActivity.ShowTip(GameButton_IconTitle.Beside(new(0, -1.5f)));

    /// <summary>
    /// The hub's id and normal are handed over for the way back; with normal, TakeData won't take
    /// the editor's team again.
    /// </summary>
    void OnRankClick() => WindowMemoryManager.ShowWindow(Id, normal, WindowType.Window_MineRank, null);

    void OnLogClick() => WindowMemoryManager.ShowWindow(Id, normal, WindowType.Window_MineBattleLog, null);

    static void OnRuleClick() => WindowManager.ShowWindow(WindowType.Window_MineWarRule);

    static void GuideEnterMineList() => OnFightClick();

    static void OnFightClick()
    {
        // While attacks are forbidden the list stays shut and the guide doesn't advance either.
        if (MineActivity.ForbidsAttack())
            return;
        Window_MineListScript.Open();
        if (GuideManager.Instance.IsAccwiz)
            GuideManager.Instance.Next();
    }

    void OnBackMapClick()
    {
        Net.Send(new CSLeaveMineSystem(), false);
        closeUI();
        NotificationManager.Instance.Notify(ApplicationCMD.JumpMineListToQuestMap);
    }
}
