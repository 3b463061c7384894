/// <summary>Any alliance with its members, and the way into it for a player who has none.</summary>
public class Window_AllianceInfoScript : DialogWindow
{
    public struct Param
    {
        /// <summary>
        /// Ask sends this id to the server, and the answer arrives as GET_ALLIANCE_INFO.
        /// </summary>
        public long AllianceId;
        public AllianceInfoType AllianceInfoType;

        /// <summary>The war points, for the war's form of the window.</summary>
        public int Energy;
    }

    AllianceMemberListScript members = null!;
    GameButton join = null!;
    GameButton request = null!;

    protected override bool MakesWayForPopUps => true;

    Param param => DataAs<Param>();

    static AllianceModel Model => AllianceModel.Instance;

    /// <summary>
    /// The model has one place for another alliance, shared by every reader of it. ShowAlliance
    /// reads it only when GET_ALLIANCE_INFO tells that an answer has come.
    /// </summary>
    static AllianceInfo Shown => Model.OtherAllianceInfo;

    /// <summary>
    /// The limit itself is enough: with 1000 trophies required, a player with 1000 passes and one
    /// with 999 does not.
    /// </summary>
    static bool HasTrophies => PlayerModel.Instance.MedalNum >= Shown.RequiredTrophies;

    /// <param name="from">The window that closing it brings back.</param>
    public static void Open(Param param, UIWindow? from = null) =>
        WindowMemoryManager.ShowWindow(from?.Id ?? 0, from?.Data, WindowType.Window_AllianceInfo, param);

    public override void OnBack() => GoBack();

    protected override void bindingData()
    {
        members = Bind<AllianceMemberListScript>("Panel/Loaded/Rect_Members");
        members.Chosen = id => Window_RaidPlayerInfo.OpenFromAlliance(id, from: this);
        // It may have closed its gate meanwhile, and then gets a letter.
        join = BindJoinButton("Panel/Buttons/JoinButton", static () =>
            Model.CSLeagueRequest(Shown.Id, TextOf("alliance_request_join_desc_001"))
        );
        // Unlike the join button, this one sends no letter. It first asks whether a letter is
        // possible, and the ALLIANCE_CAN_REQUEST answer then opens the window where it is written.
        request = BindJoinButton("Panel/Buttons/RequestJoinButton", static () => Model.CSCanRequest(Shown.Id));
        BindButton("Panel/Rect_Top/gameButton_Close", GoBack);
        BindButton("Panel/Buttons/GameButton_Confirm", GoBack);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.GET_ALLIANCE_INFO, ShowAlliance);
        WhileOpen.AskWhile(Bind<SceneObject>("Panel/Rect_Searching"), Ask);
        WhileOpen.Add(ApplicationCMD.ALLIANCE_JOIN_COMPLETE, closeUI);
        WhileOpen.Add(ApplicationCMD.ALLIANCE_REQUEST_COMPLETE, TellOfLetter);
        // The letter window gets this window's id and data, so that its GoBack returns here, and
        // Shown as its own data, which it casts to AllianceInfo.
        WhileOpen.Add(ApplicationCMD.ALLIANCE_CAN_REQUEST, () =>
            WindowMemoryManager.ShowWindow(Id, Data, WindowType.Window_AllianceRequestJoin, Shown)
        );
    }

    protected override void initUI()
    {
        // Must come before Ask, so that the details of an alliance looked at earlier are hidden
        // while the answer is awaited. With isFound false both join buttons are hidden too,
        // whatever Shown holds.
        ShowState(isSearching: true, isFound: false);
        Ask();
    }

    void Ask() => Model.CSGetLeagueInfo(param.AllianceId);

    GameButton BindJoinButton(string path, Action send)
    {
        var button = Bind<GameButton>(path);
        button.onEnableClick.Add(send);
        // A disabled button still takes clicks. Too few trophies gives the error tip and sends
        // nothing; with enough trophies the button is disabled only because the alliance is full,
        // and the request goes out all the same.
        button.onUnEnableClick.Add(() =>
        {
            // The server has the last word on a full alliance: somebody may just have left.
            if (HasTrophies)
                send();
            else
                AllianceNotificationModel.Instance.ShowErrorTip(AllianceError.Error3);
        });
        return button;
    }

    void TellOfLetter()
    {
        // A player who has an alliance by now needs no word about a letter. Otherwise the alliance
        // is asked for again, which leads back to ShowAlliance with current numbers.
        if (Model.HasLeague)
            return;
        Dialogs.Toast("alliance_application_tips_001");
        Ask();
    }

    void ShowAlliance()
    {
        // An answer without members counts as no alliance found: the window shows the "no data"
        // text and the return below skips the details.
        var isFound = Shown.CurMemberNum > 0;
        ShowState(isSearching: false, isFound);
        if (!isFound)
            return;
        Bind<AllianceInfoScript>("Panel/Loaded/Rect_Info").Show(Shown, isOwn: false);
        members.Show(Model.OtherAllianceData, keepPlace: false);
        // This only changes the state of the button; whether it is visible was decided in
        // ShowState. The disabled state leads to the second click handler in BindJoinButton.
        join.SetButtonEnable(HasTrophies && !Shown.IsFull);
        request.SetButtonEnable(HasTrophies && !Shown.IsFull);
        Bind<Text>("Panel/Buttons/Rect_WarPoints/Text").SetI18N("alliance_war_total_war_energy_txt", param.Energy);
    }

    void ShowState(bool isSearching, bool isFound)
    {
        var isWar = param.AllianceInfoType == AllianceInfoType.War;
        // Both buttons need an alliance that was found, a window outside the war form and a player
        // without an alliance. For such a player an Open alliance shows join and every other type
        // shows request, so the two are never visible together.
        var mayJoin = isFound && !isWar && !Model.HasLeague;
        Bind<SceneObject>("Panel/Rect_Searching").SetActive(isSearching);
        Bind<SceneObject>("Panel/Text_NoData").SetActive(!isSearching && !isFound);
        Bind<SceneObject>("Panel/Loaded").SetActive(isFound);
        Bind<SceneObject>("Panel/Buttons/Rect_WarPoints").SetActive(isFound && isWar);
        join.SceneObject.SetActive(mayJoin && Shown.Type == AllianceType.Open);
        request.SceneObject.SetActive(mayJoin && Shown.Type != AllianceType.Open);
    }

    /// <summary>
    /// Goes through the window memory, which brings back the window that was given to Open.
    /// </summary>
    void GoBack() => WindowMemoryManager.HideWindow(Id);
}
