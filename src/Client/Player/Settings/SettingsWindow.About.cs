// What the game tells of itself. Testers tap the version to begin the test mode, and the account to end it.
public partial class SettingsWindow
{
    const int TermsPage = 101;
    const int PrivacyPage = 201;

    Text Text_Account = null!;
    Text Text_Version = null!;
    Text aboutText = null!;
    /// <summary>
    /// Taps on the version since the window was last closed or the test mode last set. Both put it
    /// back to zero.
    /// </summary>
    int clickVersionTimes;

    /// <summary>
    /// How many taps on the version, within one opening of the window, turn the test mode on.
    /// </summary>
    protected abstract int TapsToTestMode { get; }

    void BindAbout()
    {
        Text_Account = Bind<Text>("Rect_About/Text_Account");
        Text_Version = Bind<Text>("Rect_About/Text_Version");
        aboutText = Bind<Text>("Rect_About/aboutText");
        BindButton("Rect_About/GameButton_Terms", static () => openWebPage(TermsPage));
        BindButton("Rect_About/GameButton_Privacy", static () => openWebPage(PrivacyPage));
        BindButton("Rect_About/Version_Btn", onHandleVersion);
        // One tap is enough to leave the test mode, and it also throws away any taps counted so
        // far.
        BindButton("Rect_About/Account_Btn", () => SetTestMode(false));
    }

    void ShowAbout()
    {
        aboutText.Content = string.Join(
            "<br>",
            TextOf("game_about_desc_002"),
            TextOf("game_about_desc_003"),
            TextOf("game_about_desc_004")
        );
        Text_Account.SetI18N("game_about_account_001", Player.PlayerShrotId);
        Text_Version.SetI18N("game_about_version_001", GlobalConstants.ClientVersion);
    }

    void onHandleVersion()
    {
        // The tap is counted before the comparison, so with 7 the first six do nothing visible and
        // the seventh switches.
        if (++clickVersionTimes >= TapsToTestMode)
            SetTestMode(true);
    }

    void SetTestMode(bool isOn)
    {
        clickVersionTimes = 0;
        Log.ShowLog = GameConfigManager.Instance.TestPattern = isOn;
        // The whole window is drawn again, because a derived window may show or hide parts by
        // TestPattern, which therefore has to be set first.
        initUI();
    }

    static void openWebPage(int sn) => Dialogs.OpenPage(ConfGameSupport.Get(sn)?.link);
}
