namespace Hot_Project;

/// <summary>
/// Keeps offers out of the player's way: one pops up a day, each day another, and none on the first day on a device. The rest wait in
/// their tray. The day's gift comes before it.
/// </summary>
static class OfferPopUps
{
    const int SecondsADay = 86400;

    static int Today => PlayerInfoModel.Instance.CurrentTimestamp / SecondsADay;

    static string LastDayKey => $"OfferPopUps_{PlayerModel.Instance.ID}";

    static bool HasTurn => SettingsStore.GetInt(LastDayKey) != Today;

    /// <summary>Uses up the day's pop-up. False when it is gone.</summary>
    public static bool TakeTurn()
    {
        if (!HasTurn)
            return false;
        SettingsStore.SetInt(LastDayKey, Today);
        return true;
    }

    /// <summary>A first-pay gift that has been earned is no offer any more.</summary>
    static bool IsOffer(MessageQueueType type) =>
        type is MessageQueueType.CalendarGift
        || type is MessageQueueType.FirstPayGift && !GiftModel.Instance.alreadyFirstPay
        || MessageQueueManager.offers.ContainsKey(type);

    /// <summary>The day on which it popped up last; 0 if it never did.</summary>
    static int LastShown(int type) => SettingsStore.GetInt(ShownKey(type));

    static string ShownKey(int type) => $"{LastDayKey}_{type}";

    [ReplaceType(typeof(GiftModel))]
    static class Login
    {
        static Hotfix __Hotfix_OnSCGiftInit = null!;

        [ReplaceFunction]
        static void OnSCGiftInit(GiftModel self, SCGiftInit message)
        {
            if (SettingsStore.GetInt(LastDayKey) == 0)
                TakeTurn();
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
            var lastShown = LastShown(type);
            if (self.messageList.Any(other => IsOffer((MessageQueueType)other) && LastShown(other) < lastShown))
                return false;
            if (HasTurn)
                __Hotfix_MessageTip.Invoke(self, type);
            // An offer that isn't shown closes no window, so nothing else would ask for the next pop-up.
            if (WindowManager.CurrentWindow < 0)
                self.CheckMessageQueue(-1);
            else if (TakeTurn())
                SettingsStore.SetInt(ShownKey(type), Today);
            return true;
        }
    }
}
