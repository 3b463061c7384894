namespace Hot_Project;

/// <summary>
/// Keeps offers out of the player's way: none pops up during his first login on a device, and three at most during a later one.
/// The rest wait behind their icons. The day's gift comes before all of them.
/// </summary>
static class OfferPopUps
{
    const int MostALogin = 3;

    static long? greeted;
    static int left;

    /// <summary>Uses up one of this login's pop-ups. False when none is left.</summary>
    public static bool TakeTurn()
    {
        if (left == 0)
            return false;
        left--;
        return true;
    }

    /// <summary>To the player, the login that follows a lost line is still the same one.</summary>
    static void Greet(long player)
    {
        if (greeted == player)
            return;
        greeted = player;
        var hasBeenHere = $"OfferPopUps_{player}";
        left = SettingsStore.GetInt(hasBeenHere) == 0 ? 0 : MostALogin;
        SettingsStore.SetInt(hasBeenHere, 1);
    }

    /// <summary>A first-pay gift that has been earned is no offer any more.</summary>
    static bool IsOffer(MessageQueueType type) =>
        type is MessageQueueType.CalendarGift
        || type is MessageQueueType.FirstPayGift && !GiftModel.Instance.alreadyFirstPay
        || MessageQueueManager.offers.ContainsKey(type);

    [ReplaceType(typeof(GiftModel))]
    static class Login
    {
        static Hotfix __Hotfix_OnSCGiftInit = null!;

        [ReplaceFunction]
        static void OnSCGiftInit(GiftModel self, SCGiftInit message)
        {
            Greet(PlayerModel.Instance.ID);
            __Hotfix_OnSCGiftInit.Invoke(self, message);
        }
    }

    [ReplaceType(typeof(MessageQueueManager))]
    static class Queue
    {
        static Hotfix __Hotfix_MessageTip = null!;

        [ReplaceFunction]
        static bool MessageTip(MessageQueueManager self, int type)
        {
            var isOffer = IsOffer((MessageQueueType)type);
            // It comes again when the gift's window closes.
            if ((isOffer || type == (int)MessageQueueType.Summon) && self.IsContainKey(MessageQueueType.SevenSignIn))
                return false;
            if (!isOffer)
                return (bool)__Hotfix_MessageTip.Invoke(self, type)!;
            if (left > 0)
                __Hotfix_MessageTip.Invoke(self, type);
            // An offer that isn't shown closes no window, so nothing else would ask for the next pop-up.
            if (WindowManager.CurrentWindow < 0)
                self.CheckMessageQueue(-1);
            else
                TakeTurn();
            return true;
        }
    }
}
