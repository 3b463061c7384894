/*
 * Drives the settings window and those opened from it by clicking paths, then compares texts, the
 * player's state and the requests in `sent`. The constructor resets the player, catches three
 * kinds of outgoing message, registers the account handler and opens the settings. Receive plays
 * the server by handing an answer to MsgHandler. PlayerModel is shared between tests, so its state
 * has to be reset before the window is shown.
 */
using msg;
using Orvex.Engine;
using Orvex.Net;
using Orvex.UI;

/// <summary>The settings and the windows that they lead to, with their own templates and the desktop's services.</summary>
public sealed class SettingsTests : ServiceTest
{
    const string Facebook = "Rect_Setting/GameButton_FaceBook";
    const string Google = "Rect_Setting/GameButton_GooglePlay";

    /// <summary>
    /// Outgoing messages in the order of sending, but only of the three kinds registered in the
    /// constructor; others don't show up in the counts.
    /// </summary>
    readonly List<object> sent = [];
    readonly SCAccountHandler handler = new();
    readonly UIWindow settings;

    public SettingsTests()
    {
        ResetPlayer();
        foreach (var id in (int[])[MsgDef.CSSetConfig, MsgDef.CSUseGiftCode, MsgDef.CSObtainFacebookReward])
            MsgHandler.RegSend(id, sent.Add);
        handler.Register();
        _ = new WindowController();
        settings = Show(WindowType.Window_GameSetting);
    }

    static PlayerModel Me => PlayerModel.Instance;

    public override void Dispose()
    {
        // The windows are destroyed, inactive ones included, before the base class clears up, so
        // that no window filled by one test is met by the next.
        WindowManager.HideAllWindow(destroy: true, containInActive: true);
        base.Dispose();
    }

    [Fact]
    public void A_language_changes_the_open_page_and_goes_to_the_server_with_the_switches()
    {
        Click(settings, "Rect_Setting/GameButton_Push");
        var cells = Tap("Rect_Setting/GameButton_Language", WindowType.Window_LanguageList)
            .ViewRoot!.GetComponentsBelow<SettingLanguageItemScript>();
        Assert.Equal(
            [("English", true), ("Deutsch", false), ("Français", false), ("Español", false)],
            cells.Select(cell => (cell.Text_Language.Content, cell.Image_Yellow.ActiveSelf))
        );

        // Choosing the second row closes the list, and the settings behind it must be relabelled
        // while they stay open: even the untouched Google button now reads "Anmelden".
        cells[1].GetComponent<GameButton>()!.ExecuteClickEvent();
        Run();
        Assert.Equal(WindowType.Window_GameSetting, WindowManager.CurrentWindow);
        Assert.Equal(
            ("Deutsch", "Anmelden"),
            (TextAt(settings, "Rect_Setting/GameButton_Language/Text_Language"), TextAt(settings, Google + "/Text_Language"))
        );
        // Two requests are expected, one still with "en" and one with "de". Both carry the push
        // switch turned on at the start, and neither specifies colorblind, which nobody touched.
        Assert.Equal(
            [("en", true, false), ("de", true, false)],
            sent.Cast<CSSetConfig>().Select(config => (config.lang, config.push, config.colorblindSpecified))
        );
    }

    /// <summary>
    /// Both ways of leaving the window keep the tiles on in the client, but Close sends no request,
    /// so the server hears of the choice only after OK.
    /// </summary>
    [Theory]
    [InlineData("content/gameButton_OK", 1)]
    [InlineData("content/Rect_Top/gameButton_Close", 0)]
    public void Clear_tiles_act_at_once_and_are_only_kept_by_OK(string way, int requests)
    {
        var window = Tap("Rect_Setting/GameButton_Colorblindness", WindowType.Window_ColorBlindness);
        Click(window, "content/Rect_GameObject/GameButton_Select");
        Click(window, way);
        Assert.True(Me.ColorBlindnessSetting);
        Assert.Equal(requests, sent.Count);
        // Assert.All passes on an empty list, so after Close only the count above proves anything.
        // After OK the request must specify colorblind alone and leave language and music out.
        Assert.All(sent.Cast<CSSetConfig>(), config =>
            Assert.Equal((true, false, false), (config.colorblind, config.langSpecified, config.musicSpecified))
        );
    }

    [Fact]
    public void The_first_binding_brings_gems_and_the_last_one_stays()
    {
        var offer = Tap(Facebook, WindowType.Window_TwiceNotarizeForFaceBook);
        Click(offer, "GameButton_FaceBook");
        GiveName("Anna");
        Assert.Equal(
            ("Collect", "Connected as Anna"),
            (TextAt(offer, "GameButton_FaceBook/Text"), TextAt(settings, "Rect_Setting/Text_FaceBook"))
        );
        // The button that bound the name now asks for the reward. Assert.Single also proves that
        // the binding itself sent none of the recorded messages.
        Click(offer, "GameButton_FaceBook");
        Assert.IsType<CSObtainFacebookReward>(Assert.Single(sent));
        // The server answers in two steps, the result and then a record that marks the reward as
        // taken. The offer has to be closed after both.
        Receive(new SCObtainFacebookReward { result = true });
        Receive(new SCHumanRecordUpdate { humanRecord = new() { facebookReward = true } });
        Assert.False(offer.IsOpen);

        // Tapping a bound service releases it unless it is the only one. Facebook alone therefore
        // stays; once Google is bound too, the next tap releases Facebook, which leaves Google as
        // the last one, so the tap on it changes nothing.
        Tap(Facebook);
        Assert.Equal("Anna", Me.FBName);
        Click(settings, Google);
        GiveName("Anna G");
        Tap(Facebook);
        Tap(Google);
        Assert.Equal(("Not connected", "Anna G"), (TextAt(settings, "Rect_Setting/Text_FaceBook"), Me.GoogleName));
    }

    [Fact]
    public void Another_account_inherits_no_records()
    {
        Receive(
            new SCHumanRecordInit
            {
                humanRecord = new()
                {
                    facebookReward = true,
                    lastVideoAdverTime = 7,
                    raidWins = 3,
                },
            }
        );
        // The second record leaves its fields unset, and they must overwrite the first account's
        // values with false and 0 instead of being skipped.
        Receive(new SCHumanRecordInit { humanRecord = new() });
        Assert.Equal((false, 0, 0), (Me.facebookReward, Me.lastVideoAdverTime, Me.RaidWins));
    }

    [Fact]
    public void A_refused_gift_code_can_be_tried_again()
    {
        var window = Tap("Rect_Support/GameButton_GiftCode", WindowType.Window_GiftCode);
        var input = window.FindChildComponentByPath<InputField>("Input_Field_CDKey")!;
        // An empty field sends nothing, so the single request found below comes from the typed
        // code.
        Click(window, "GameButton_Confirm");
        Assert.Empty(sent);
        // Outer spaces are cut and inner runs shrink to one space before the code is sent.
        input.Text = " OLD   ROAD ";
        Click(window, "GameButton_Confirm");
        Assert.Equal("OLD ROAD", Assert.IsType<CSUseGiftCode>(Assert.Single(sent)).giftcode);

        // A refusal shows its message and leaves the gift window open, while errorCode 0 closes it
        // and brings up the rewards.
        Receive(new SCUseGiftCode { errorCode = 2 });
        Assert.Equal(
            "You have had this gift already.",
            TextAt((UIWindow)WindowManager.GetWindow(WindowType.Window_TwiceNotarize)!, "Image/Text_Info")
        );
        Assert.True(window.IsOpen);
        Receive(new SCUseGiftCode { errorCode = 0, rewards = new() });
        Assert.Equal((WindowType.Window_SummonBoxGetReward, false), (WindowManager.CurrentWindow, window.IsOpen));

        // `window` is still the object from the first opening, so its field must have been emptied
        // in between. The click then finds no code and the count stays at 1.
        Show(WindowType.Window_GiftCode);
        Click(window, "GameButton_Confirm");
        Assert.Equal(("", 1), (input.Text, sent.Count));
    }

    [Fact]
    public void Taps_on_the_version_in_one_visit_begin_the_test_mode()
    {
        var survey = settings.FindChild("GameButton_Survey")!;
        // Seven taps within one visit are needed. Six, a visit ended, and six more make twelve in
        // all, yet the survey button stays hidden until the next tap makes seven in this visit.
        TapVersion(6);
        Tap("Rect_Top/GameButton_Close");
        Show(WindowType.Window_GameSetting);
        TapVersion(6);
        Assert.False(survey.ActiveSelf);
        TapVersion(1);
        Assert.True(GameConfigManager.Instance.TestPattern && survey.ActiveSelf);
        // The account button ends the test mode again and hides the survey button.
        Tap("Rect_About/Account_Btn");
        Assert.False(GameConfigManager.Instance.TestPattern || survey.ActiveSelf);

        void TapVersion(int times)
        {
            for (var i = 0; i < times; i++)
                Click(settings, "Rect_About/Version_Btn");
        }
    }

    static void ResetPlayer()
    {
        // The expectations start from these values, such as "en" in the first request and a push
        // switch that one click turns on.
        Me.SetLanguageSetting("en");
        Me.ClearRecords();
        Me.FBName = Me.GoogleName = null;
        Me.PushSetting = Me.ColorBlindnessSetting = false;
    }

    static UIWindow Show(int id)
    {
        WindowManager.ShowWindow(id);
        Run();
        return (UIWindow)WindowManager.GetWindow(id)!;
    }

    static void GiveName(string name)
    {
        // Works only while the name dialog is on screen; otherwise Find gives null and the helper
        // throws.
        SceneObject.Find("AccountName")!.Transform.Children[0].Find("Name")!.GetComponent<InputField>()!.Text = name;
        Click("AccountName", "Connect");
        Run();
    }

    static void Receive(msg_base message)
    {
        // Calls the handler registered for the message's own id directly, without a connection,
        // and then lets the client react.
        MsgHandler.RealCall(message._msgid(), message);
        Run();
    }

    /// <returns>The window that is on top afterwards, which must be the one named.</returns>
    UIWindow Tap(string path, int opens)
    {
        Tap(path);
        Assert.Equal(opens, WindowManager.CurrentWindow);
        return (UIWindow)WindowManager.GetWindow(opens)!;
    }

    void Tap(string path)
    {
        Click(settings, path);
        Run();
    }
}
