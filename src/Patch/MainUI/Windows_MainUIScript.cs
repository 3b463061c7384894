namespace Hot_Project;

/// <summary>The main HUD: what the player owns, and the ways to every feature. It lies over the home base and the maps.</summary>
public sealed class Windows_MainUIScript : UIView
{
    const string TutorialPlayed = "BeforLoadGuideBattle";

    readonly List<HudPart> parts = [];

    /// <summary>Whether the player is at home, or coming home, and not on one of the maps.</summary>
    internal static bool IsHome => ScreenManager.Navigator?.CurrentWindow is null or -1 or ScreenType.HOME_SCREEN;

    public Windows_MainUIScript() => Load("Windows_MainUI/Windows_MainUI", null, null, isAsync: false);

    protected override void OnInit()
    {
        parts.Add(new PlayerPlate(this));
        parts.Add(new ResourceCounters(this));
        parts.Add(new BoostBar(this));
        parts.Add(new FeatureButtons(this));
        parts.Add(new ChapterPulse(this));
        parts.Add(new SignInButton(this));
        parts.Add(new PassButton(this));
        parts.Add(new Calendar());
        parts.Add(new OffersButton(this));
        parts.Add(new TarotButton(this));
        parts.Add(new SeasonSwitch(this));
        parts.Add(new StepAside(this));
        BindButton("Rect_Chat", OpenChat);
    }

    /// <summary>Called whenever the home base or a map comes to the front.</summary>
    public override void Show(Transform parent)
    {
        base.Show(parent);
        foreach (var part in parts)
            part.Refresh();
        // Whoever has come this far without the first tutorial needs its battle no more.
        if (!GuideManager.Instance.IsForceGuide && SettingsStore.GetInt(TutorialPlayed) == 0)
            SettingsStore.SetInt(TutorialPlayed, 1);
        // What wanted to pop up during the login has waited for this moment.
        if (IsHome)
            MessageQueueManager.Instance.CheckMessageQueue(-1);
    }

    protected override void OnDispose()
    {
        foreach (var part in parts)
            part.Dispose();
        parts.Clear();
    }

    static void OpenChat()
    {
        NewChatModel.Instance.roomType = (ChatType)CommonUtil.GetPreChatType();
        WindowManager.ShowWindow(WindowType.Window_Chat);
    }
}
