/// <summary>The settings by themselves, with a second service to sign in at and the testers' survey.</summary>
public class Window_GameSettingScript : SettingsWindow
{
    Text Text_GooglePlay = null!;
    SceneObject GameButton_Survey = null!;

    /// <summary>
    /// The seventh tap on the version counts.
    /// </summary>
    protected override int TapsToTestMode => 7;

    protected override void bindingData()
    {
        // The base binds what its part of initUI draws; this window adds only its own controls.
        base.bindingData();
        Text_GooglePlay = Bind<Text>("Rect_Setting/GameButton_GooglePlay/Text_Language");
        BindButton("Rect_Setting/GameButton_GooglePlay", onHandleClickGooglePlay);
        BindButton("Rect_Support/GameButton_Support", static () => SDKManager.Instance?.ShowConversation());
        BindButton("Rect_Support/GameButton_Faq", static () => SDKManager.Instance?.ShowAllFaqs());
        GameButton_Survey = BindButton("Rect_About/GameButton_Survey", static () => GuideManager.Instance.ShowQuestionDialog()).SceneObject;
    }

    protected override void initUI()
    {
        base.initUI();
        // The label and the tap both go by HasGoogle, so the button does what it says as long as
        // initUI runs after each change of binding.
        Text_GooglePlay.SetI18N(HasGoogle ? "game_setting_btn_googleplay_signout" : "game_setting_btn_googleplay_signin");
        // SetTestMode sets TestPattern and then calls initUI, which is how the survey appears and
        // goes without reopening the window.
        GameButton_Survey.SetActive(GameConfigManager.Instance.TestPattern);
    }

    static void onHandleClickGooglePlay()
    {
        // Unlike Facebook there is no reward step in between. Signing out needs Facebook as the
        // remaining way back, otherwise Unbind only explains.
        if (HasGoogle)
            Unbind(SDKConstants.TAG_GOOGLE, hasOther: HasFacebook);
        else
            SDKManager.Instance?.BindThirdUser(SDKConstants.TAG_GOOGLE);
    }
}
