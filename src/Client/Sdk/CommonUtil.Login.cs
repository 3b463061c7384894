public static partial class CommonUtil
{
    /// <summary>Tells the player that signing in failed; the button tries once more.</summary>
    public static void ReSdkLogin() => ShowSignInError(static () => SDKManager.Instance?.Login());

    /// <param name="retry">What the dialog's button repeats.</param>
    public static void ShowSignInError(
        Action retry,
        string title = "reconnect_message_sign_error",
        string reason = "reconnect_message_sign_error_desc"
    ) =>
        TipManager.Dialog(
            title,
            reason,
            "UI_Window_HeroLevelUpResult_04",
            () =>
            {
                TipManager.HideDialog();
                retry();
            },
            false
        );

    /// <summary>The device's language as the servers name it; "en" for one they don't have.</summary>
    public static string GetLanguageFromSDK()
    {
        var sdk = SDKManager.Instance;
        var code = sdk == null ? "" : sdk.GetLanguage();
        return code == "" ? "en" : ConfLanguageMapping.Get(code)?.serverId ?? "en";
    }
}
