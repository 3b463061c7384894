using Orvex.Net;

/// <summary>Offers a beaten player to go on for gems. The battle only reacts to the server's consent.</summary>
public static class RevivalOffer
{
    /// <summary>The gems that the next revival of this battle costs; null when there is no price.</summary>
    public static int? Price => GemPrice.OfRevival(BattleManager.Instance.GemReviveNum);

    /// <summary>False when no offer can be made.</summary>
    public static bool Show(Action declined)
    {
        if (Price is { } price)
            WindowTokTwiceNotarize(price, declined);
        return Price != null;
    }

    /// <summary>Without a line the player hears so at once.</summary>
    public static void Buy()
    {
        WindowManager.HideWindow(WindowType.Window_TokTwiceNotarize);
        if (NetManager.Instance.IsConnected)
            Net.Send(new CSResurrectBattle(), true);
        else
            NotificationManager.Instance.Notify(ApplicationCMD.REVIVAL_UNANSWERED);
    }

    static void WindowTokTwiceNotarize(int price, Action declined)
    {
        WindowManager.ShowWindow(
            WindowType.Window_TokTwiceNotarize,
            new Window_TokTwiceNotarizeScript.Param
            {
                TitleID = "event_quest_defeated_title",
                InfoID = "event_quest_defeated_desc",
                NotarizeID = "battle_report_lose_btn_002",
                CancelID = "battle_report_lose_btn_001",
                TokenIcon = "icon_resource_gem",
                TokenNum = price,
                CloseAc = Decline,
                CancelAc = Decline,
                NotarizeAc = Confirm,
                ShopAc = GoShop,
            }
        );

        void OfferAgain() => WindowTokTwiceNotarize(price, declined);

        void GoShop()
        {
            Window_ShopScript.Open(OpenShopType.Gems, OfferAgain);
            // Operators may keep it shut, and the battle waits for an answer.
            if (!WindowManager.IsActive(WindowType.Window_Shop))
                OfferAgain();
        }

        void Decline()
        {
            WindowManager.HideWindow(WindowType.Window_TokTwiceNotarize);
            declined();
        }

        void Confirm() => Prices.AskGems(price, Buy, comeBack: OfferAgain, declined: OfferAgain);
    }
}
