namespace Hot_Project;

/// <summary>Leads to the sign-in for as long as that lasts, with a badge while a gift waits.</summary>
sealed class SignInButton : HudPart
{
    const float LookSeconds = 1;

    readonly GameButton button;
    readonly RedDot badge;

    public SignInButton(UIView hud)
    {
        button = hud.Bind<GameButton>("Rect_Right/Button_SignIn");
        badge = hud.Bind<RedDot>("Rect_Right/Button_SignIn/Plate/RedDot");
        button.onEnableClick.Add(static () => GotoUtil.GotoNormalWindow(WindowType.Window_SignIn));
        events.Add(ApplicationCMD.UPDATE_DAILY_REDDOT, Refresh);
        events.Add(ApplicationCMD.SERVER_SWITCH_UPDATE, Refresh);
        // No message tells that the next day has opened.
        events.Every(LookSeconds, Refresh);
    }

    public override void Refresh()
    {
        // It makes its first appearance at home, not while a map has pushed the HUD aside.
        button.SceneObject.SetActive(SignInModel.Instance.CanShow && (button.SceneObject.ActiveSelf || Windows_MainUIScript.IsHome));
        badge.RefreshPoint(SignInModel.Instance.CanSign ? 1 : 0);
    }
}
