// The services at which the account is known, and the way to another account.
public partial class SettingsWindow
{
    static readonly Vector2 TipPlace = new(165, -456);

    SceneObject Rect_FaceBookObj = null!;
    Text Text_Offer = null!;
    Text Text_FbBig = null!;
    Text Text_FaceBook = null!;
    Text Text_SignTitle = null!;
    GameButton GameButton_Switch = null!;

    /// <summary>
    /// An empty name counts as not connected, just like null. Every choice between connecting and
    /// disconnecting here rests on this and HasGoogle.
    /// </summary>
    protected static bool HasFacebook => !string.IsNullOrEmpty(Player.FBName);

    protected static bool HasGoogle => !string.IsNullOrEmpty(Player.GoogleName);

    void BindAccounts()
    {
        Text_SignTitle = Bind<Text>("Rect_Setting/Rect_SignTitle/Text_SignTitle");
        Text_FaceBook = Bind<Text>("Rect_Setting/Text_FaceBook");
        Text_FbBig = Bind<Text>("Rect_Setting/GameButton_FaceBook/Text_Language");
        Rect_FaceBookObj = Bind<SceneObject>("Rect_Setting/GameButton_FaceBook/Rect_FaceBookObj");
        Text_Offer = Bind<Text>("Rect_Setting/GameButton_FaceBook/Rect_FaceBookObj/Text");
        // The amount is written once at binding and not by ShowAccounts, so a later redraw leaves
        // it as it is.
        Bind<Text>("Rect_Setting/GameButton_FaceBook/Rect_FaceBookObj/Rect_FaceBookTok/Text_Num").Content =
            "+" + ConfConstants.Int("SIGN_FACEBOOK_REWARD_NUMBER");
        BindButton("Rect_Setting/GameButton_FaceBook", onHandleClickFaceBook);
        BindButton("Rect_Setting/Rect_SignTitle/GameButton_Tip", static () =>
            TipManager.ShowBigCommonTip("game_setting_desc_007", "ui_tips_content_save_device_android_001", TipPlace)
        );
        // Kept in a field because two SDK events grey this button and free it again while the
        // window is open.
        GameButton_Switch = BindWindow("Rect_Setting/GameButton_Switch", WindowType.Window_SwitchAccount);
    }

    /// <summary>
    /// Draws the accounts from the player's data alone. It runs again after a binding or a reward,
    /// so it must set both states of everything it touches.
    /// </summary>
    void ShowAccounts()
    {
        Text_SignTitle.Content = string.IsNullOrEmpty(Player.GameCenterName)
            ? TextOf("game_setting_desc_007")
            : TextOf("game_setting_desc_006_gamecenter", PlayerText.Plain(Player.GameCenterName));

        // Who was interrupted between connecting and collecting still gets them.
        var offersGems = !Player.facebookReward;
        // The offer and the plain label share one button and exclude each other. Not connected and
        // not rewarded: the offer says connect. Connected but not rewarded: it says collect. Once
        // rewarded, the offer goes and the label says connect or disconnect.
        Rect_FaceBookObj.SetActive(offersGems);
        Text_Offer.SetI18N(HasFacebook ? "Btn_Name_Collect" : "game_setting_btn_facebook_connect");
        Text_FbBig.SceneObject.SetActive(!offersGems);
        Text_FbBig.SetI18N(HasFacebook ? "game_setting_btn_facebook_disconnect" : "game_setting_btn_facebook_connect");
        // A name wins over everything else. Without one, the line promises the reward while it is
        // still to be had, and afterwards only tells that there is no connection.
        Text_FaceBook.ShowName(
            HasFacebook ? TextOf("game_setting_desc_006", Player.FBName)
            : offersGems ? TextOf("game_setting_btn_facebook_getrewards")
            : TextOf("game_setting_btn_facebook_status_disconnected")
        );
    }

    void SwitchBtnDisable() => GameButton_Switch.SetButtonEnable(false);

    void SwitchBtnEnable() => GameButton_Switch.SetButtonEnable(true);

    static void onHandleClickFaceBook()
    {
        // The reward is asked about before the connection, in step with what the button shows.
        // Until it is collected each tap opens the reward's window, so a connected player can't
        // disconnect from here before that.
        if (!Player.facebookReward)
            WindowManager.ShowWindow(WindowType.Window_TwiceNotarizeForFaceBook);
        else if (HasFacebook)
            Unbind(SDKConstants.TAG_FACEBOOK, hasOther: HasGoogle);
        else
            SDKManager.Instance?.BindThirdUser(SDKConstants.TAG_FACEBOOK);
    }

    /// <summary>The last binding stays: it is the way back to the account.</summary>
    protected static void Unbind(int service, bool hasOther)
    {
        // A player with Facebook alone has hasOther false: they get the warning and nothing is
        // unbound. With Google as well, the request goes to the SDK. The caller has to look at the
        // other service, not at the one being dropped.
        if (hasOther)
            SDKManager.Instance?.UnBindThirdUser(service);
        else
            Explain("game_setting_btn_googleplay_signout", "game_setting_signout_warning");
    }
}
