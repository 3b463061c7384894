/*
 * Depends on whether the player's data holds a Facebook name. Without one, the main button starts
 * the binding through SDKManager and the close button just closes. With one, both buttons and
 * OnBack ask the server for the gems. Collecting doesn't close the window itself; the
 * SDK_GETFACEBOOK_AWARD notice does.
 */
using Orvex.Net;

/// <summary>Offers gems for binding the account to Facebook. Once it is bound, both buttons fetch them.</summary>
public class Window_TwiceNotarizeForFaceBookScript : DialogWindow
{
    Image Image_Token = null!;
    Text Text_Num = null!;
    Text label = null!;

    public override bool IsAutoClose => false;

    static bool IsBound => !string.IsNullOrEmpty(PlayerModel.Instance.FBName);

    public override void OnBack()
    {
        if (IsBound)
            Collect();
        else
            closeUI();
    }

    protected override void bindingData()
    {
        BindButton("GameButton_Close", OnBack);
        BindButton("GameButton_FaceBook", BindOrCollect);
        Image_Token = Bind<Image>("GameButton_FaceBook/Image_Token");
        Text_Num = Bind<Text>("GameButton_FaceBook/Text_Num");
        label = Bind<Text>("GameButton_FaceBook/Text");
    }

    protected override void initUI()
    {
        // IsBound is read anew on each run, so the same method serves the first showing and the
        // refresh after binding.
        Bind<Text>("Text_Info").SetI18N(IsBound ? "facebook_reward_ready" : "facebook_reward_text");
        Image_Token.SetSprite(IconType.Token, "icon_resource_gem");
        Text_Num.Content = "+" + ConfConstants.Int("SIGN_FACEBOOK_REWARD_NUMBER");
        label.SetI18N(IsBound ? "Btn_Name_Collect" : "game_setting_btn_facebook_connect");
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Turns the texts from connecting to collecting while the window stays open.
        WhileOpen.Add(ApplicationCMD.SDK_BIND_USER_SUCCESS, initUI);
        WhileOpen.Add(ApplicationCMD.SDK_GETFACEBOOK_AWARD, closeUI);
    }

    void BindOrCollect()
    {
        if (IsBound)
            Collect();
        else
            SDKManager.Instance?.BindThirdUser(SDKConstants.TAG_FACEBOOK);
    }

    static void Collect() => Net.Send(new CSObtainFacebookReward(), true);
}
