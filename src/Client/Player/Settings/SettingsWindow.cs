/*
 * Draws the shared pages from the player model and writes each change back to it before reporting
 * it to the servers. bindingData looks up the controls that initUI then fills, and initUI runs
 * again after SDK events and a change of test mode, so it must bear repeating. OnOpen subscribes
 * to the events that refresh single parts. Switches go through BindSwitch, which flips, redraws
 * and reports in that order. Derived windows extend bindingData and initUI, call the base first,
 * and say how many taps lead to the test mode.
 */
using Orvex.Net;

/// <summary>
/// The pages that settings and profile share: switches, accounts, the ways to get help, and what the game tells of itself.
/// The template turns them.
/// </summary>
public abstract partial class SettingsWindow : BoundWindow
{
    /// <summary>
    /// Upper edge of the settings page on a drift screen, as an offset from its anchor; negative
    /// moves it down.
    /// </summary>
    const float BelowCutOut = -400;

    Image Image_Language = null!;
    Text Text_Language = null!;
    SceneObject Rect_PushSwitch = null!;
    SceneObject Rect_AudioSwitch = null!;
    SceneObject Rect_MusicSwitch = null!;

    protected override bool IsFullScreen => true;

    protected static PlayerModel Player => PlayerModel.Instance;

    /// <summary>All of them but the colours, whatever has changed.</summary>
    public static void sendDSettingInfo() =>
        SettingsReport.Send(
            new CSSetConfig
            {
                lang = Player.serverLanguageId(Player.LanguageSetting ?? ""),
                music = Player.MusicSetting,
                audio = Player.SoundSetting,
                push = Player.PushSetting,
            }
        );

    protected override void bindingData()
    {
        // Each of these fills fields that the Show methods use without a null check, so a control
        // that is added to a page has to be bound here before initUI can draw it.
        BindButton("Rect_Top/GameButton_Close", closeUI);
        BindOptions();
        BindAccounts();
        BindSupport();
        BindAbout();
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // A new binding and a collected reward change several texts at once, so both redraw
        // everything instead of one part.
        WhileOpen.Add(ApplicationCMD.SDK_BIND_USER_SUCCESS, initUI);
        WhileOpen.Add(ApplicationCMD.SDK_GETFACEBOOK_AWARD, initUI);
        WhileOpen.Add(ApplicationCMD.SDK_SWITCH_ACCOUNT_BTN_DISABLE, SwitchBtnDisable);
        WhileOpen.Add(ApplicationCMD.SDK_SWITCH_ACCOUNT_BTN_ENABLE, SwitchBtnEnable);
        WhileOpen.Add(ApplicationCMD.SERVER_SWITCH_UPDATE, RefreshUseCodeBtn);
        WhileOpen.Add(ApplicationCMD.GET_UNREAD_SERVICE_MSG_COUNT, GetUnReadMsgCount);
        // The switch may have changed while the window was shut and nobody listened, so it is read
        // once now.
        RefreshUseCodeBtn();
    }

    protected override void OnLaterOpen()
    {
        base.OnLaterOpen();
        if (!SDKManager.IsDriftScreen)
            return;
        var page = Bind<Transform>("Rect_Setting");
        // Only the height is replaced and the horizontal offset stays. The value is set outright,
        // not added, so opening the window again doesn't push the page further down.
        page.OffsetMax = page.OffsetMax with { Y = BelowCutOut };
        EngineUtil.TouchComponent<DriftScreenBottomHelper>(ViewRoot!).UpdateDrift();
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Taps don't add up over several openings: five now and two after reopening don't reach
        // seven.
        clickVersionTimes = 0;
    }

    protected override void initUI()
    {
        ShowLanguage();
        ShowSwitches();
        ShowAccounts();
        ShowSupport();
        ShowAbout();
    }

    void BindOptions()
    {
        Image_Language = Bind<Image>("Rect_Setting/GameButton_Language/Image_Language");
        Text_Language = Bind<Text>("Rect_Setting/GameButton_Language/Text_Language");
        Rect_MusicSwitch = Bind<SceneObject>("Rect_Setting/GameButton_Music/Rect_MusicSwitch");
        Rect_AudioSwitch = Bind<SceneObject>("Rect_Setting/GameButton_Audio/Rect_AudioSwitch");
        Rect_PushSwitch = Bind<SceneObject>("Rect_Setting/GameButton_Push/Rect_PushSwitch");
        BindSwitch("Rect_Setting/GameButton_Music", static () => Player.SetMusicSetting(!Player.MusicSetting));
        BindSwitch("Rect_Setting/GameButton_Audio", static () => Player.SetSoundSetting(!Player.SoundSetting));
        BindSwitch("Rect_Setting/GameButton_Push", static () => Player.SetPushSetting(!Player.PushSetting));
        BindWindow("Rect_Setting/GameButton_Language", WindowType.Window_LanguageList);
        BindWindow("Rect_Setting/GameButton_Chat", WindowType.Window_ChatBlockList);
        BindButton("Rect_Setting/GameButton_Colorblindness", onHandleClickColorblindness);
    }

    /// <summary>
    /// Binds a button that turns one setting over. The flip must come first, since both the picture
    /// and the report read the player model. The report carries language, music, sound and push
    /// together, whichever was flipped.
    /// </summary>
    void BindSwitch(string path, Action flip) => BindButton(path, () =>
        {
            flip();
            ShowSwitches();
            sendDSettingInfo();
        });

    GameButton BindWindow(string path, int window) => BindButton(path, () => WindowManager.ShowWindow(window));

    void ShowLanguage()
    {
        // No language set is looked up as an empty key. If the table has no such entry, the flag
        // and name that are already there stay.
        if (ConfGameLanguage.Get(Player.LanguageSetting ?? "") is not { } language)
            return;
        Image_Language.SetSprite(IconType.CountryIcon, language.flag);
        Text_Language.SetI18N(language.language);
    }

    void ShowSwitches()
    {
        // The picture is taken from the model and not from the tap, so it shows what was really
        // stored.
        Rect_MusicSwitch.SetActive(Player.MusicSetting);
        Rect_AudioSwitch.SetActive(Player.SoundSetting);
        Rect_PushSwitch.SetActive(Player.PushSetting);
    }

    static void onHandleClickColorblindness()
    {
        if (ApplicationModel.Instance.ColorBlindnessClose)
            WindowManager.ShowWindow(WindowType.Window_ColorBlindness);
        else
            Explain("Function_close_title", "Function_close_text_tips");
    }

    /// <summary>
    /// Takes the keys of title and text, not finished words: both are translated here.
    /// </summary>
    static void Explain(string title, string text) =>
        TipManager.Dialog(TextOf(title), TextOf(text), TextOf("UI_Window_HeroLevelUpResult_04"), TipManager.HideDialog, true);
}
