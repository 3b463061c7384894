/// <summary>How dialogs show a price in gems.</summary>
static class GemPrice
{
    public static readonly Color White = Color.White, Red = Color.Parse("#F65356");

    public static bool CanPay(int price) => PlayerModel.Instance.Gem >= price;

    /// <summary>Red when the player has too few gems.</summary>
    public static void Show(Text text, int price) =>
        (text.Content, text.Color) = (price.ToString(System.Globalization.CultureInfo.InvariantCulture), CanPay(price) ? White : Red);
}
