/// <summary>The chat, with a tab for the public room and one for the alliance.</summary>
public class Window_ChatScript : BoundWindow
{
    static readonly Vector2 BelowTab = new(0, -0.8f);
    static readonly Vector2 RoomMenuOffset = new(1, -1);
    static readonly Vector2 AllianceMenuOffset = new(1, -0.6f);

    Toggle globalToggle = null!;
    Toggle allianceToggle = null!;
    GameButton GameButton_Setting = null!;
    Text roomText = null!;
    SceneObject roomLanguagePanel = null!;
    SceneObject loadingObj = null!;
    ChatMessageList list = null!;

    protected override bool IsFullScreen => true;

    static NewChatModel Chat => NewChatModel.Instance;

    public override void OnBack() => WindowMemoryManager.HideWindow(Id);

    protected override void bindingData()
    {
        list = Bind<ChatMessageList>("ScrollView_Chat");
        roomLanguagePanel = Bind<SceneObject>("select");
        loadingObj = Bind<SceneObject>("Rect_Loading");
        roomText = Bind<Text>("select/room/Text");
        BindButton("GameButton_Close", OnBack);
        BindButton("select/room", OnClickLanguageSelect);
        GameButton_Setting = BindButton("gameButton_Setting", OnClickSetting);
        globalToggle = Bind<Toggle>("Toggle_Group_Top/Toggle_Global");
        // Switching tabs also reports the toggle that goes off; OnTabChanged ignores that call, so
        // a switch redraws once.
        globalToggle.OnValueChanged.Add(isOn => OnTabChanged(isOn, ChatType.ROOMCHAT));
        allianceToggle = Bind<Toggle>("Toggle_Group_Top/Toggle_Alliance");
        allianceToggle.OnValueChanged.Add(isOn => OnTabChanged(isOn, ChatType.ALLIANCECHAT));
        allianceToggle.GetComponent<GameButton>()!.onEnableClick.Add(OnAllianceToggleClick);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Notices for both tabs arrive whichever is on. Those that replace a list or change who is
        // blocked redraw the current tab through UpdateChatMsgList, while added messages go
        // straight to the list's ShowNew.
        WhileOpen.Add(ApplicationCMD.CHAT_ROOM_GAIN_MESSAGE_LIST, UpdateChatMsgList);
        WhileOpen.Add(ApplicationCMD.CHAT_ROOM_ALLIANCE_GAIN_MESSAGE_LIST, UpdateChatMsgList);
        WhileOpen.Add(ApplicationCMD.CHAT_ROOM_BLACK_LIST, UpdateChatMsgList);
        WhileOpen.Add(ApplicationCMD.CHAT_ROOM_ADD_MESSAGE, list.ShowNew);
        WhileOpen.Add(ApplicationCMD.CHAT_ROOM_ALLIANCE_ADD_MESSAGE, list.ShowNew);
        WhileOpen.Add(ApplicationCMD.CHAT_ROOM_CHANGED, OnChatRoomChange);
        Bind<ChatInput>("bottom").ShowEmoji();
        SDKManager.Instance!.SendSDKTrackGameEvent("custom_social", "open_chat", "1");
    }

    protected override void initUI() => UpdateChatMsgList();

    protected override void OnClose()
    {
        base.OnClose();
        // Kept for the next opening. GetPreChatType gives back the alliance tab only while the
        // player has an alliance, and the public room otherwise.
        CommonUtil.SetPreChatType((int)Chat.roomType);
        NotificationManager.Instance.Notify(ApplicationCMD.CHAT_UPDATE_MAIN_MSG);
        // Messages that came while the chat was open were still counted as unread, so the count
        // goes to zero on closing, whichever tab was on.
        Chat.MarkAllianceChatRead();
        TipManager.HideWifiTips();
    }

    void OnTabChanged(bool isOn, ChatType tab)
    {
        if (!isOn)
            return;
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Click);
        // Must be set before the redraw, which reads the tab from the model.
        Chat.roomType = tab;
        UpdateChatMsgList();
    }

    void UpdateChatMsgList()
    {
        var isRoom = Chat.roomType == ChatType.ROOMCHAT;
        Bind<ChatInput>("bottom").FollowReaders();
        // Checked on every redraw: LeaveAllianceChat sends a notice that leads here, so the tab
        // locks as soon as the alliance is gone, even while the chat is open.
        allianceToggle.Interactable = AllianceModel.Instance.HasLeague;
        (isRoom ? globalToggle : allianceToggle).SetQuietly(true);
        Bind<SceneObject>("Notice").SetActive(!isRoom);
        roomLanguagePanel.SetActive(isRoom && Chat.roomInfo != null);
        // Only the public tab waits for a room; the alliance tab can show its messages without
        // one.
        if (isRoom && Chat.roomInfo == null)
        {
            // The chat hasn't let the player in yet.
            OnChatRoomChange();
            return;
        }
        // AddNotice adds its line once for each message list the server sends, so repeated redraws
        // don't pile it up. It comes before ShowEnd so that the line is already in the list when
        // that is drawn.
        if (isRoom)
            Chat.AddNotice();
        else
            ShowNewAllianceNotice();
        // Also runs on the alliance tab, where the panel is hidden, so the title is right when the
        // player returns.
        if (Chat.roomInfo is { } room)
            roomText.SetI18N("chat_main_panel_room_title_001", ChatRoomNames.LanguageOf((int)room.roomType), ChatRoomNames.NameOf(room));
        loadingObj.SetActive(false);
        list.ShowEnd();
    }

    static void ShowNewAllianceNotice()
    {
        // This runs on every redraw of the alliance tab. Without WasShown, each redraw would open
        // the window again for as long as the notice counts as new.
        if (AllianceModel.Instance.MyAllianceInfo.IsNewNotice && !AllianceNoticeMarks.WasShown)
            WindowManager.ShowWindow(WindowType.Window_AllianceNotice);
    }

    /// <summary>The new room's messages follow.</summary>
    void OnChatRoomChange()
    {
        // The old room's lines go at once. The loading sign stays until UpdateChatMsgList next
        // gets past its check for a room.
        list.Clear();
        loadingObj.SetActive(true);
    }

    static void OnClickLanguageSelect() => WindowManager.ShowWindow(WindowType.Window_ChatRoomList);

    void OnClickSetting()
    {
        if (Chat.roomType == ChatType.ROOMCHAT)
            TipManager.ShowChatSetTip(GameButton_Setting.Beside(RoomMenuOffset));
        else
            TipManager.ShowAllianceChatSetTip(GameButton_Setting.Beside(AllianceMenuOffset));
    }

    void OnAllianceToggleClick()
    {
        // Explains to a player without an alliance why the tab doesn't open; with one, the tap is
        // left to the toggle.
        if (!AllianceModel.Instance.HasLeague)
            TipManager.ShowCommonTip(
                TextOf("player_info_panel_desc_005"),
                TextOf("alliance_chat_error_desc_001"),
                allianceToggle.Beside(BelowTab)
            );
    }
}
