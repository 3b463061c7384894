/// <summary>The home of a member: the alliance with its members, its titan and its war, and the search for others.</summary>
public class Window_AllianceScript : BoundWindow
{
    public enum MenuType
    {
        Members = 1,
        Titans,
        War,
        Alliances,
    }

    /// <summary>
    /// Travels as the window's data: Open and Visit create it, TakeData reads it.
    /// </summary>
    public record struct Param(MenuType MenuType);

    static readonly Vector2 tabTip = new(0, -0.7f);

    /// <summary>
    /// Filled once in bindingData. SetMenuState walks through it, so a tab missing here would
    /// neither be marked nor have its page switched.
    /// </summary>
    readonly Dictionary<MenuType, (GameButton Tab, SceneObject Page)> menus = [];
    AllianceMemberListScript members = null!;
    AllianceSearchScript search = null!;
    /// <summary>
    /// Keeps the last chosen tab. TakeData may replace it, and initUI then shows it.
    /// </summary>
    MenuType menu = MenuType.Members;

    protected override bool IsFullScreen => true;

    protected override bool MakesWayForPopUps => true;

    static AllianceModel Model => AllianceModel.Instance;

    /// <summary>Does nothing for a player without an alliance.</summary>
    public static void Open(MenuType menu)
    {
        if (Model.HasLeague)
            WindowManager.ShowWindow(WindowType.Window_Alliance, new Param(menu));
    }

    protected override void bindingData()
    {
        members = Bind<AllianceMemberListScript>("Rect_Members");
        members.Chosen = static id => Window_RaidPlayerInfo.OpenFromAlliance(id);
        search = Bind<AllianceSearchScript>("Rect_Alliances");
        search.Chosen = static id => Window_AllianceInfoScript.Open(new() { AllianceId = id });
        menus[MenuType.Members] = (BindButton("Tabs/Members", () => SetMenuState(MenuType.Members)), members.SceneObject);
        menus[MenuType.Titans] = (BindButton("Tabs/Titans", () => SetMenuState(MenuType.Titans)), Bind<SceneObject>("Rect_Titans"));
        // The only tab with a handler of its own, since the war can be refused; the others switch
        // at once.
        menus[MenuType.War] = (BindButton("Tabs/War", OnWarClick), Bind<SceneObject>("Rect_War"));
        menus[MenuType.Alliances] = (BindButton("Tabs/Alliances", () => SetMenuState(MenuType.Alliances)), search.SceneObject);
        BindButton("gameButton_Close", closeUI);
        BindButton("Own/OptionButton", static () => WindowManager.ShowWindow(WindowType.Window_AllianceOption));
        BindButton("Own/LeaveButton", AskToLeave);
        BindButton("Own/Rect_Chat", OpenChat);
        BindButton("Others/Board/LeaderboardButton", () =>
            Visit(WindowType.Window_Rank, new Window_RankScript.Param { rankType = RankType.ALLIANCERANK })
        );
    }

    protected override void TakeData(object? data)
    {
        // Data of another kind, or none, leaves the tab as it was: Members at first, later the one
        // chosen last.
        if (data is Param param)
            menu = param.MenuType;
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // An opening asks for a fresh list, while ShowAlliance passes keepPlace: true so that a
        // refresh doesn't move the player who is reading it.
        members.Show(Model.MyAllianceData, keepPlace: false);
        search.Clear();
        Model.War.UpdateWarRedPoint();
        WhileOpen.Add(ApplicationCMD.ALLIANCE_REFRESH, ShowAlliance);
        // The answer to leaving closes the window by itself, without waiting for the push that
        // clears HasLeague.
        WhileOpen.Add(ApplicationCMD.ALLIANCE_LEAVE, closeUI);
        WhileOpen.ShowRedDot(RedDotType.AllianceChat, Bind<RedDot>("Own/Rect_Chat/RedDot"));
        WhileOpen.ShowRedDot(RedDotType.AllianceWar, Bind<RedDot>("Tabs/War/RedDot"));
        AllianceNotificationModel.TellWhatWaits();
    }

    protected override void initUI()
    {
        SetMenuState(menu);
        ShowAlliance();
    }

    /// <summary>
    /// Keeps one tab marked and one page visible, with the panels around them to match. For Titans,
    /// Own and Rect_BossEnergy are on, Others and Rect_WarEnergy off. It checks nothing, so whoever
    /// chooses War has to ask beforehand whether the page may be shown.
    /// </summary>
    void SetMenuState(MenuType chosen)
    {
        menu = chosen;
        // FoldedFacts sits on this object. Hiding it runs its OnDisable, which moves the parts
        // below back to their places; showing it restores the fold that was chosen last.
        Bind<SceneObject>("Own").SetActive(chosen != MenuType.Alliances);
        Bind<SceneObject>("Others").SetActive(chosen == MenuType.Alliances);
        Bind<SceneObject>("Rect_BossEnergy").SetActive(chosen != MenuType.War);
        Bind<SceneObject>("Rect_WarEnergy").SetActive(chosen == MenuType.War);
        foreach (var (type, (tab, page)) in menus)
        {
            tab.Transform.Bind<SceneObject>("Chosen").SetActive(type == chosen);
            page.SetActive(type == chosen);
        }
    }

    void ShowAlliance()
    {
        // The refresh is also sent when the player has lost the alliance. The model's own data is
        // cleared by then, so nothing below may run.
        if (!Model.HasLeague)
        {
            closeUI();
            return;
        }
        Bind<AllianceInfoScript>("Own/Rect_Info").Show(Model.MyAllianceInfo, isOwn: true);
        // Copies the description's text as it stands at this moment, so it has to follow the call
        // that shows the alliance's facts.
        Bind<FoldedFacts>("Own").Refresh();
        members.Show(Model.MyAllianceData, keepPlace: true);
        Bind<SceneObject>("Own/OptionButton").SetActive(Model.MyAllianceMemberInfo.IsOfficer);
        Bind<RedDot>("Own/OptionButton/RedDot").RefreshPoint(Model.MyAllianceData.GetMemberRequestCount());
    }

    /// <summary>
    /// The present tab asks nothing again. A game that is too old gets a tip beside the tab;
    /// otherwise ShowAllianceWarTwiceNotarize returns true when it has told the player a reason,
    /// and the tab stays as it was. Only the click passes these checks: Open with MenuType.War goes
    /// straight to the page, which is why LeaveWar looks at the version itself.
    /// </summary>
    void OnWarClick()
    {
        if (menu == MenuType.War)
            return;
        if (Model.IsWarNoticeVersion)
            TipManager.ShowCommonTip(
                TextOf("alliance_main_panel_pag_003"),
                TextOf("alliance_war_not_open_tips_001"),
                menus[MenuType.War].Tab.Beside(tabTip)
            );
        else if (!Model.ShowAllianceWarTwiceNotarize())
            SetMenuState(MenuType.War);
    }

    void OpenChat()
    {
        // Without a room there is nothing to open, and the tap has no effect.
        if (NewChatModel.Instance.roomInfo == null)
            return;
        NewChatModel.Instance.roomType = ChatType.ALLIANCECHAT;
        Visit(WindowType.Window_Chat, null);
    }

    /// <summary>Closing that window leads back to the present tab.</summary>
    void Visit(int window, object? data) => WindowMemoryManager.ShowWindow(Id, new Param(menu), window, data);

    static void AskToLeave()
    {
        var name = PlayerText.Plain(Model.MyAllianceInfo.Name);
        var isLeader = Model.MyAllianceMemberInfo.IsLeader;
        // A leader with others in the alliance, say CurMemberNum 5, is only told why not and gets
        // no button to leave. A leader who is alone (1) and a plain member are both asked first,
        // in different words, and CSLeagueLeave runs only as the action of that dialog.
        if (isLeader && Model.MyAllianceInfo.CurMemberNum > 1)
            AllianceNotificationModel.Tell(TextOf("alliance_leave_panel_desc_003", name));
        else
            AllianceNotificationModel.ShowAllianceTwiceNotarizeOneTwoButton(
                TextOf(isLeader ? "alliance_leave_panel_desc_002" : "alliance_leave_panel_desc_001", name),
                "alliance_main_panel_btn_002",
                Model.CSLeagueLeave
            );
    }
}
