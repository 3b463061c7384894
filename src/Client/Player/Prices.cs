using System.Globalization;
using static ResourcesItem;

/// <summary>Shows prices, and leads a player who is short of gems to the shop.</summary>
public static class Prices
{
    public static readonly Color Cream = Color.Parse("#FFF3DC");
    public static readonly Color Red = Color.Parse("#FF8468");
    public static readonly Color Green = Color.Parse("#ADFF31");

    public static bool CanPay(long price, ResourceType type = ResourceType.Gem) => PlayerModel.Instance.AmountOf(type) >= price;

    /// <summary>Red when the player has too little.</summary>
    public static void Show(Text text, long price, ResourceType type = ResourceType.Gem)
    {
        text.Content = price.ToString(CultureInfo.InvariantCulture);
        text.Color = CanPay(price, type) ? Cream : Red;
    }

    /// <summary>Sends the request that spends the gems, if the player has them; else offers them the way to more.</summary>
    /// <param name="comeBack">Runs when the player closes the shop, which has taken the place of the open windows.</param>
    /// <param name="declined">Runs when the player doesn't want more.</param>
    /// <param name="toGems">Another way to more than the shop.</param>
    /// <param name="whenShort">Runs before the player is told, for a window that would cover the notice.</param>
    public static void PayGems(
        long price,
        Action pay,
        Action? comeBack = null,
        Action? declined = null,
        Action? toGems = null,
        Action? whenShort = null
    )
    {
        if (CanPay(price))
        {
            pay();
            return;
        }
        whenShort?.Invoke();
        TellTooFewGems(toGems ?? (() => Window_ShopScript.Open(OpenShopType.Gems, comeBack)), declined);
    }

    /// <summary>The same after a question with the price. Who has too few gems is told before it.</summary>
    /// <param name="declined">Runs when the answer is no, for a window whose place the question has taken.</param>
    public static void AskGems(int price, Action pay, Action? comeBack = null, Action? declined = null)
    {
        PayGems(price, Ask, comeBack);

        void Ask() =>
            WindowManager.ShowWindow(
                WindowType.Window_TwiceTokenConfirm,
                new Window_TwiceTokenConfirmScript.Param
                {
                    NeedGemNum = price,
                    Action_Confirm = () => PayGems(price, pay, comeBack, declined),
                    Action_Close = declined,
                }
            );
    }

    /// <summary>Sends the request that spends food or iron, if the player has enough; else offers to pay the rest in gems.</summary>
    /// <param name="resourceSn">A <see cref="GameResourceID"/>.</param>
    /// <param name="payWithGems">Asks the server for the exchange, which also does what was to be paid.</param>
    /// <param name="comeBack">Brings the asking window back after a visit to the shop.</param>
    public static void Pay(int resourceSn, int price, Action pay, Action payWithGems, Action? comeBack = null)
    {
        var player = PlayerModel.Instance;
        var missing = price - player.GetTokForInt(resourceSn);
        if (missing <= 0)
        {
            pay();
            return;
        }
        Window_TwiceTokenConfirmForConstrustScript.Open(
            new()
            {
                ConfGameResourceSn = resourceSn,
                NeedTokenNum = price,
                NeedGemNum = player.GetLackTokForGem(missing, resourceSn == GameResourceID.FOOD ? player.TableFood : player.TableIron),
                ac = payWithGems,
                ac2 = comeBack,
            }
        );
    }

    /// <summary>The same for a price in both.</summary>
    /// <param name="payWithGems">Gets whether both are short.</param>
    public static void PayFoodAndIron(int food, int iron, Action pay, Action<bool> payWithGems, Action comeBack)
    {
        var player = PlayerModel.Instance;
        var missingFood = food - player.Food;
        var missingIron = iron - player.Mineral;
        if (missingFood <= 0 && missingIron <= 0)
        {
            pay();
            return;
        }
        Window_TwiceTokenConfirmForConstrustScript.Open(
            new()
            {
                ConfGameResourceSn = missingFood > 0 ? GameResourceID.FOOD : GameResourceID.IRON,
                OtherResourceSn = missingFood > 0 && missingIron > 0 ? GameResourceID.IRON : 0,
                NeedTokenNum = missingFood > 0 ? food : iron,
                NeedGemNum =
                    player.GetLackTokForGem(missingFood, player.TableFood) + player.GetLackTokForGem(missingIron, player.TableIron),
                ac = () => payWithGems(missingFood > 0 && missingIron > 0),
                ac2 = comeBack,
            }
        );
    }

    /// <param name="toGems">By default the button opens the shop at the gems.</param>
    public static void TellTooFewGems(Action? toGems = null, Action? dismissed = null) =>
        Dialogs.Tell(
            "UI_Window_TwiceNotarize_12",
            TextOf("UI_Window_TwiceNotarize_13"),
            toGems ?? (static () => Window_ShopScript.Open(OpenShopType.Gems)),
            dismissed,
            "insufficient_gems_panel_btn_001"
        );
}
