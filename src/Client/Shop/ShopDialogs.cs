/// <summary>The notices that come with buying.</summary>
public static class ShopDialogs
{
    /// <param name="title">As it is shown, for the sources that have none of their own.</param>
    public static void ShowReward(DDropInfo? reward, FromType from = FromType.FROM_GIFT, string? title = null) =>
        WindowManager.ShowWindow(
            WindowType.Window_SummonBoxGetReward,
            new Window_ChapterBoxGetRewardScript.Param
            {
                FromType = from,
                TitleText = title,
                DDropInfo = reward,
            }
        );

    /// <param name="titleKey">A text's key, while the other is shown as it is.</param>
    public static void Tell(string titleKey, string? info) => Show(titleKey, info, "UI_Window_HeroLevelUpResult_04", null, null);

    /// <summary>The server has switched off what the player asks for.</summary>
    public static void TellClosed() => Tell("Function_close_title", LanguageManager.Instance.GetLanguageText("Function_close_text_tips"));

    /// <param name="toGems">Leads to the gems and hides this notice; by default it opens the shop there.</param>
    /// <param name="declined">Runs instead of hiding it.</param>
    public static void TellTooFewGems(Action? toGems = null, Action? declined = null) =>
        Show(
            "UI_Window_TwiceNotarize_12",
            LanguageManager.Instance.GetLanguageText("UI_Window_TwiceNotarize_13"),
            "insufficient_gems_panel_btn_001",
            toGems ?? GoToGems,
            declined
        );

    static void GoToGems()
    {
        WindowManager.HideWindow(WindowType.Window_TwiceNotarize);
        Window_ShopScript.Open(OpenShopType.Gems);
    }

    static void Show(string titleKey, string? info, string buttonKey, Action? ok, Action? close) =>
        WindowManager.ShowWindow(
            WindowType.Window_TwiceNotarize,
            new Window_TwiceNotarizeScript.Param
            {
                TitleID = LanguageManager.Instance.GetLanguageText(titleKey),
                InfoID = info,
                OKID = buttonKey,
                OK = ok,
                CloseAc = close,
                OpenType = OpenTwiceNotarizeType.OneOK,
            }
        );
}
