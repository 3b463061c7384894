/*
 * Hooks up the HUD's feature buttons once, in the constructor, and keeps their changing looks up
 * to date in Refresh. Add joins a button to its action and, if it has one, to a red dot; AddGated
 * wraps that action in a level check and records the button as a gate. Refresh goes through the
 * gates, then sets the chapter button and the button that switches between home and world. Dispose
 * undoes what was registered with the shared managers, since those outlive this part.
 */
namespace Hot_Project;

/// <summary>
/// The buttons that lead to the features, with their badges. What the player's level hasn't opened yet is dimmed and says so.
/// </summary>
sealed class FeatureButtons : HudPart
{
    const float ClosedAlpha = 0.5f;

    readonly UIView hud;
    /// <summary>
    /// Each badge is kept with its type because Dispose needs both to take it off the manager.
    /// </summary>
    readonly List<(int Type, RedDot Badge)> badges = [];
    /// <summary>
    /// The condition is kept as a function, so that each Refresh asks it anew with the player's
    /// current level.
    /// </summary>
    readonly List<(CanvasGroup Button, Func<bool> IsOpen)> gates = [];
    readonly Image worldIcon;
    readonly LanguageText worldName;

    public FeatureButtons(UIView hud)
    {
        this.hud = hud;
        Add("Rect_Left/Button_Mission", WindowType.Window_Mission, RedDotType.Task);
        Add("Rect_Left/Button_ChapterTask", WindowType.Window_ChapterMission, RedDotType.ChapterMission);
        // Two sources share the one badge of the mail button, so they are grouped under Mailbox
        // before the badge is added for it.
        RedDotManager.Instance.AddGroup(RedDotType.Mailbox, [RedDotType.Email, RedDotType.EmailGifts]);
        Add("Rect_Left/Button_Mail", WindowType.Window_Email, RedDotType.Mailbox);
        Add("Rect_Top/Button_Setting", WindowType.Window_GameSetting);
        Add("Rect_Bottom/Button_Heroes", WindowType.WINDOW_HEROLIST, RedDotType.Hero);
        Add("Rect_Bottom/Button_Bag", WindowType.WINDOW_BAG, RedDotType.Bag);
        Add("Rect_Bottom/Button_Summon", WindowType.Window_Summon, RedDotType.Summon);
        Add("Rect_Bottom/Button_Shop", WindowType.Window_Shop, RedDotType.ShopGiftBagButton);
        Add("Rect_Bottom/Button_Arena", WindowType.WINDOW_RADIS);
        // This one can open before its level is reached, while the newbie quest is open.
        AddGated(
            "Rect_Right/Button_Events",
            "quests",
            "quest_mission_unlock_desc_001",
            () => JumpManager.Instance.Jump(eJumpType.QuestMap),
            RedDotType.Quests,
            isOpenEarly: () => QuestMapModel.Instance.IsNewbieQuestOpen
        );
        AddGated(
            "Rect_Bottom/Button_Alliance",
            "alliance",
            "alliance_unlock_panel_desc_001",
            () => AllianceNotificationModel.Instance.ShowAllianceWindow(),
            RedDotType.Alliance
        );

        // Harvested resources of this kind get the summon button as their target until Dispose
        // sets it to null.
        ResourceHarvestManager.Instance.SetResourceTarget(eHarvestTarget.Gasonline, Button("Rect_Bottom/Button_Summon").SceneObject);

        const string world = "Rect_Bottom/Button_World";
        Button(world).onEnableClick.Add(ChangeScreen);
        worldIcon = hud.Bind<Image>(world + "/Icon");
        worldName = hud.Bind<LanguageText>(world + "/Text_Name");

        events.Add(ApplicationCMD.CheckMainUIFunctionBtnOpen, Refresh);
        events.Add(ApplicationCMD.SERVER_SWITCH_UPDATE, Refresh);
        events.Add(ApplicationCMD.QUEST_ADD, Refresh);
        events.Add(ApplicationCMD.OnChapterMissionSync, Refresh);
        // These three events touch only the summon badge, so they skip the full Refresh.
        events.Add(ApplicationCMD.UPDATE_SUMMON_DATA, SummonModel.Instance.RefreshRedDot);
        events.Add(ApplicationCMD.MAIN_UI_BUTTON_SUMMON_NEW_MARK, SummonModel.Instance.RefreshRedDot);
        events.Add(ApplicationCMD.SCItemChange, SummonModel.Instance.RefreshRedDot);
    }

    public override void Refresh()
    {
        // Closed buttons are only dimmed. They still take clicks, which then explain the level
        // needed.
        foreach (var (button, isOpen) in gates)
            button.Alpha = isOpen() ? 1 : ClosedAlpha;
        // A chapter whose reward has been taken is the last one, until an update brings more.
        var isStoryOver = ChapterMissionModel.Instance.ChapterInfo is { isAward: true };
        // With no chapter info at all the story doesn't count as over, and the switch alone
        // decides.
        Button("Rect_Left/Button_ChapterTask").SceneObject.SetActive(ApplicationModel.Instance.ChapterMissionSwitch && !isStoryOver);
        SummonModel.Instance.RefreshRedDot();
        var isHome = Windows_MainUIScript.IsHome;
        // Icon and name tell where the button leads, not where the player is: at home it shows the
        // world.
        worldIcon.Sprite = AssetManager.Instance.LoadSpriteItem(
            IconType.MainUI,
            isHome ? "Ui_main_face_btn_world" : "Ui_main_face_btn_home"
        );
        worldName.LanguageListID = isHome ? "main_ui_world" : "main_ui_home";
        worldName.UpdateText();
    }

    public override void Dispose()
    {
        ResourceHarvestManager.Instance.SetResourceTarget(eHarvestTarget.Gasonline, null);
        base.Dispose();
        foreach (var (type, badge) in badges)
            RedDotManager.Instance.RemovePoint(type, badge);
    }

    static void ChangeScreen()
    {
        if (Windows_MainUIScript.IsHome)
            JumpManager.Instance.EnterMapScreen(isMask: true, chapterId: 0, isEffect: false);
        else
            JumpManager.Instance.EnterHomeScreen(isMask: true, isHideAllWindow: true);
    }

    GameButton Button(string path) => hud.Bind<GameButton>(path);

    /// <summary>
    /// Without a red dot type the button gets its action but no badge.
    /// </summary>
    void Add(string path, int window, int? redDot = null) => Add(path, () => GotoUtil.GotoNormalWindow(window), redDot);

    void Add(string path, Action open, int? redDot)
    {
        Button(path).onEnableClick.Add(open);
        if (redDot is not { } type)
            return;
        // A button given a red dot type must have a child named RedDot; otherwise null would go
        // into the manager and the list.
        var badge = SceneObjectUtil.FindChildComponent<RedDot>(Button(path).SceneObject, "RedDot")!;
        RedDotManager.Instance.AddPoint(type, badge);
        badges.Add((type, badge));
    }

    /// <param name="function">The row of the table that names the player's level.</param>
    /// <param name="whenClosed">The text that tells the level.</param>
    void AddGated(string path, string function, string whenClosed, Action open, int redDot, Func<bool>? isOpenEarly = null)
    {
        // A feature without a row in the table needs level 1. With needLevel 8, a player of level
        // 7 stays out unless isOpenEarly says otherwise.
        int NeededLevel() => ConfGameFunction.Get(function)?.needLevel ?? 1;
        bool IsOpen() => PlayerModel.Instance.Level >= NeededLevel() || isOpenEarly?.Invoke() == true;
        gates.Add((Button(path).SceneObject.AddComponent<CanvasGroup>(), IsOpen));
        Add(
            path,
            () =>
            {
                // Asked at the click and not taken from the button's look, so a level gained since
                // the last Refresh counts at once.
                if (IsOpen())
                    open();
                else
                    Explain(TextOf(whenClosed, NeededLevel()));
            },
            redDot
        );
    }

    static void Explain(string? text) => Dialogs.Tell("main_ui_closed", text);
}
