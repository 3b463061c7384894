namespace Hot_Project;

/// <summary>The buttons that lead to the features, with their badges. What the player's level hasn't opened yet is dimmed.</summary>
internal sealed class FeatureButtons : IHudPart
{
    private const float ClosedAlpha = 0.5f;

    private readonly UIView hud;
    private readonly Subscriptions events = new();
    private readonly List<(int Type, RedDot Badge)> badges = [];
    private readonly Image worldIcon;
    private readonly LanguageText worldName;

    public FeatureButtons(UIView hud)
    {
        this.hud = hud;
        Opens("Rect_Left/Button_Mission", WindowType.Window_Mission, RedDotType.Task);
        Opens("Rect_Left/Button_ChapterTask", WindowType.Window_ChapterMission, RedDotType.ChapterMission);
        Opens("Rect_Left/Button_Mail", WindowType.Window_Email, RedDotType.Email);
        Opens("Rect_Right/Button_SignIn", WindowType.Window_SignIn);
        Opens("Rect_Right/Button_BattlePass", WindowType.Window_BattlePass, RedDotType.BattlePass);
        Opens("Rect_Right/Button_Setting", WindowType.Window_GameSetting);
        Opens("Rect_Bottom/Button_Heroes", WindowType.WINDOW_HEROLIST, RedDotType.Hero);
        Opens("Rect_Bottom/Button_Bag", WindowType.WINDOW_BAG, RedDotType.Bag);
        Opens("Rect_Bottom/Button_Summon", WindowType.Window_Summon, RedDotType.Summon);
        Opens("Rect_Bottom/Button_Shop", WindowType.Window_Shop, RedDotType.ShopGiftBagButton);
        Opens("Rect_Bottom/Button_Arena", WindowType.WINDOW_RADIS);
        Button(EventsButton).OnClick.Add(() => JumpManager.Instance.Jump(eJumpType.QuestMap));
        Badge(EventsButton, RedDotType.Quests);
        Button(AllianceButton).OnClick.Add(() =>
            WindowManager.ShowWindow(AllianceModel.Instance.HasLeague ? WindowType.Window_Alliance : WindowType.Window_AllianceCreated));
        Badge(AllianceButton, RedDotType.Alliance);

        Button(WorldButton).OnClick.Add(ChangeScreen);
        worldIcon = hud.FindChildComponentByPath<Image>(WorldButton + "/Icon")!;
        worldName = hud.FindChildComponentByPath<LanguageText>(WorldButton + "/Text_Name")!;

        events.Add(ApplicationCMD.CheckMainUIFunctionBtnOpen, Refresh);
        events.Add(ApplicationCMD.SERVER_SWITCH_UPDATE, Refresh);
    }

    private const string EventsButton = "Rect_Right/Button_Events";
    private const string AllianceButton = "Rect_Bottom/Button_Alliance";
    private const string WorldButton = "Rect_Bottom/Button_World";

    public void Refresh()
    {
        SetOpen(EventsButton, "quests");
        SetOpen(AllianceButton, "alliance");
        bool isHome = Windows_MainUIScript.IsHome;
        worldIcon.Sprite = AssetManager.Instance.LoadSpriteItem(IconType.MainUI, isHome ? "Ui_main_face_btn_world" : "Ui_main_face_btn_home");
        worldName.LanguageListID = isHome ? "main_ui_world" : "main_ui_home";
        worldName.UpdateText();
    }

    public void Dispose()
    {
        events.Dispose();
        foreach ((int type, RedDot badge) in badges)
            RedDotManager.Instance.RemovePoint(type, badge);
    }

    private static void ChangeScreen()
    {
        if (Windows_MainUIScript.IsHome)
            JumpManager.Instance.EnterMapScreen(isMask: true, chapterId: 0, isEffect: false);
        else
            JumpManager.Instance.EnterHomeScreen(isMask: true, isHideAllWindow: true);
    }

    private Button Button(string path) => hud.FindChildComponentByPath<Button>(path)!;

    private void Opens(string path, int window, int? redDot = null)
    {
        Button(path).OnClick.Add(() => WindowManager.ShowWindow(window));
        if (redDot is { } type)
            Badge(path, type);
    }

    private void Badge(string path, int type)
    {
        RedDot badge = SceneObjectUtil.FindChildComponent<RedDot>(Button(path).SceneObject, "RedDot")!;
        RedDotManager.Instance.AddPoint(type, badge);
        badges.Add((type, badge));
    }

    private void SetOpen(string path, string function)
    {
        SceneObject button = Button(path).SceneObject;
        CanvasGroup group = button.GetComponent<CanvasGroup>() ?? button.AddComponent<CanvasGroup>();
        group.Alpha = PlayerModel.Instance.Level >= (ConfGameFunction.Get(function)?.needLevel ?? 0) ? 1 : ClosedAlpha;
    }
}
