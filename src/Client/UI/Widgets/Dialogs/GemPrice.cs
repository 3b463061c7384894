/// <summary>How dialogs show a price in gems.</summary>
static class GemPrice
{
    public static readonly Color White = Color.White;
    public static readonly Color Red = Color.Parse("#F65356");

    public static bool CanPay(int price) => PlayerModel.Instance.Gem >= price;

    /// <summary>Red when the player has too few gems.</summary>
    public static void Show(Text text, int price)
    {
        text.Content = price.ToString(System.Globalization.CultureInfo.InvariantCulture);
        text.Color = CanPay(price) ? White : Red;
    }

    /// <summary>Tells the player that he has too few gems, with a button that leads to more.</summary>
    /// <param name="close">Takes the place of what the close button does.</param>
    public static void ShowMissing(Action? toShop, Action? close = null) =>
        WindowManager.ShowWindow(
            WindowType.Window_TwiceNotarize,
            new Window_TwiceNotarizeScript.Param
            {
                TitleID = LanguageManager.Instance.GetLanguageText("UI_Window_TwiceNotarize_12"),
                InfoID = LanguageManager.Instance.GetLanguageText("UI_Window_TwiceNotarize_13"),
                OKID = "insufficient_gems_panel_btn_001",
                OK = toShop,
                CloseAc = close,
                OpenType = OpenTwiceNotarizeType.OneOK,
            }
        );
}
