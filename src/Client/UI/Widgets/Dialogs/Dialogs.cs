/// <summary>Tells and asks the player. A dialog closes by itself before the action of its button runs.</summary>
public static class Dialogs
{
    /// <summary>A notice with one button.</summary>
    /// <param name="info">As it is shown.</param>
    /// <param name="dismissed">Runs after the close button and the back key.</param>
    public static void Tell(
        [TextKey] string? titleKey,
        string? info,
        Action? ok = null,
        Action? dismissed = null,
        [TextKey] string okKey = "UI_Window_HeroLevelUpResult_04"
    ) =>
        Window_TwiceNotarizeScript.Open(
            new()
            {
                OpenType = OpenTwiceNotarizeType.OneOK,
                TitleID = TextOf(titleKey),
                InfoID = info,
                OKID = okKey,
                OK = AfterClosing(ok),
                CloseAc = AfterClosing(dismissed),
                BackAc = AfterClosing(dismissed),
            }
        );

    /// <summary>A question with two answers.</summary>
    /// <param name="info">As it is shown.</param>
    /// <param name="dismissed">Runs after the close button and the back key.</param>
    public static void Ask(
        [TextKey] string? titleKey,
        string? info,
        [TextKey] string yesKey,
        Action yes,
        [TextKey] string noKey,
        Action? no = null,
        Action? dismissed = null,
        OpenTwiceNotarizeType buttons = OpenTwiceNotarizeType.TwoButtonNormal
    ) =>
        Window_TwiceNotarizeScript.Open(
            new()
            {
                OpenType = buttons,
                TitleID = TextOf(titleKey),
                InfoID = info,
                NotarizeID = yesKey,
                NotarizeAc = AfterClosing(yes),
                CancelID = noKey,
                CancelAc = AfterClosing(no),
                CloseAc = AfterClosing(dismissed),
                BackAc = AfterClosing(dismissed),
            }
        );

    /// <summary>Asks in red about one loss after the other, and goes on when the player has agreed to all.</summary>
    /// <param name="warnings">As they are shown.</param>
    public static void WarnOfEach([TextKey] string titleKey, string[] warnings, Action then)
    {
        if (warnings is not [var first, .. var rest])
        {
            then();
            return;
        }
        WindowManager.ShowWindow(
            WindowType.Window_RedTwiceNotarize,
            new Window_RedTwiceNotarizeScript.Param
            {
                TitleID = TextOf(titleKey),
                InfoID = first,
                YesID = TextOf("level_up_high_rarity_btn_002"),
                NoID = TextOf("level_up_high_rarity_btn_001"),
                YesAc = () => WarnOfEach(titleKey, rest, then),
            }
        );
    }

    /// <summary>The server has switched off what the player asks for.</summary>
    public static void TellClosed(Action? then = null) => Tell("Function_close_title", TextOf("Function_close_text_tips"), then, then);

    /// <summary>A line that drifts up and fades.</summary>
    public static void Toast([TextKey] string key, params object?[] args) => TipManager.ShowErrorTip(TextOf(key, args));

    /// <summary>Shows a page in the player's browser, or says that there is none.</summary>
    public static void OpenPage(string? address)
    {
        if (address == null || !Device.OpenAddress(address))
            Toast("service_no_browser");
    }

    /// <summary>The toast for a refusal of the server that has no words of its own.</summary>
    public static void Refused() => Toast("request_refused");

    static Action AfterClosing(Action? action) =>
        () =>
        {
            WindowManager.HideWindow(WindowType.Window_TwiceNotarize);
            action?.Invoke();
        };
}
