/// <summary>For a player without an alliance, who looks for one or founds one.</summary>
public class Window_AllianceCreatedScript : BoundWindow
{
    Toggle joinTab = null!;
    AllianceSearchScript search = null!;
    AllianceForm form = null!;
    /// <summary>
    /// True once the founding page has been shown since the window opened. It keeps what the player
    /// has typed when they switch to the search and back; initUI resets it, so each opening starts
    /// with a fresh form.
    /// </summary>
    bool isFormFilled;

    protected override bool IsFullScreen => true;

    protected override bool MakesWayForPopUps => true;

    protected override void bindingData()
    {
        search = Bind<AllianceSearchScript>("Rect_Join");
        search.Chosen = id => Window_AllianceInfoScript.Open(new() { AllianceId = id }, from: this);
        form = Bind<AllianceForm>("Rect_Create/Form");
        joinTab = Bind<Toggle>("Toggle_Menu/Join");
        // Runs for both directions of the switch: isOn is true when the search page is chosen and
        // false when the founding page takes its place.
        joinTab.OnValueChanged.Add(isOn =>
        {
            SoundManager.Instance.PlaySound(SoundType.MUSIC_Click);
            ShowPage(isJoin: isOn);
        });
        BindButton("Rect_Top/gameButton_Close", closeUI);
        BindButton("Rect_Create/GameButton_Create", OnCreatedClick);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        AllianceNotificationModel.TellWhatWaits();
        WhileOpen.Add(ApplicationCMD.REFRESH_TOKEN, ShowPrice);
        WhileOpen.Add(ApplicationCMD.ALLIANCE_CREARED, OnAllianceCreate);
        WhileOpen.Add(ApplicationCMD.ALLIANCE_JOIN_COMPLETE, OnJoined);
    }

    protected override void initUI()
    {
        isFormFilled = false;
        // The page is set by the explicit ShowPage call below, so opening the window does not
        // depend on the toggle's listener, which also plays the click sound.
        joinTab.SetQuietly(true);
        ShowPage(isJoin: true);
        ShowPrice();
        search.Clear();
        search.Search();
    }

    void ShowPage(bool isJoin)
    {
        search.SceneObject.SetActive(isJoin);
        Bind<SceneObject>("Rect_Create").SetActive(!isJoin);
        // The form is filled lazily, on the first visit to the founding page. Going form, search,
        // form fills it once and leaves the typed text alone the second time.
        if (isJoin || isFormFilled)
            return;
        isFormFilled = true;
        // Only the alliance type is carried over from the form's present state; the rest starts
        // from the defaults of new settings.
        form.Fill(new() { Type = form.Type });
    }

    void ShowPrice() => Prices.Show(Bind<Text>("Rect_Create/GameButton_Create/Price/Text"), AllianceModel.Instance.GetAllianceCreateCost());

    void OnCreatedClick()
    {
        // A form that gives no settings ends the click here, with neither a question nor a
        // request. Otherwise the request is handed to AskGems as a callback, with the price read
        // anew at the click.
        if (form.Read() is { } settings)
            Prices.AskGems(
                AllianceModel.Instance.GetAllianceCreateCost(),
                () => AllianceModel.Instance.CSCreateLeague(settings),
                comeBack: static () => AllianceNotificationModel.Instance.ShowAllianceWindow()
            );
    }

    /// <summary>The question about the price of another alliance goes with the window.</summary>
    void OnJoined()
    {
        WindowManager.HideWindow(WindowType.Window_TwiceTokenConfirm);
        closeUI();
    }

    static void OnAllianceCreate() =>
        AllianceNotificationModel.TellOver(
            WindowType.Window_Alliance,
            new Window_AllianceScript.Param(Window_AllianceScript.MenuType.Members),
            TextOf("alliance_create_completion_desc_001")
        );
}
