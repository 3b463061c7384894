/*
 * Routes the server's activity messages to the singletons that keep their data. Register ties each
 * message type to a method or lambda, which casts or unpacks the message and passes it on:
 * calendar and tarot data to ActivityModel, battle pass and package messages to their own models.
 * The answers to the player's tarot actions first go through IsRefused, and only an accepted one
 * opens a window or notifies listeners. The handler keeps no state of its own.
 */
using Orvex.Net;

/// <summary>Hands the messages of the activities to the models that own their data.</summary>
public partial class SCActivityHandler : MessageHandler
{
    static ActivityModel Model => ActivityModel.Instance;

    /// <summary>
    /// A message type that is not bound here does not reach the methods below, so a new one needs
    /// both its method and its line.
    /// </summary>
    public override void Register()
    {
        Bind<SCCalendarGiftInit>(OnSCCalendarGiftInit);
        Bind<SCCalendarGiftUpdate>(OnSCCalendarGiftUpdate);
        Bind<SCActivityClose>(OnSCActivityClose);
        Bind<SCActivityBattlepassInit>(OnSCActivityBattlepassInit);
        Bind<SCActivityBattlepassUpdate>(OnSCActivityBattlepassUpdate);
        Bind<SCActivityBattlepassQuestUpdate>(OnSCActivityBattlepassQuestUpdate);
        Bind<SCActivityBattlepassGainQuestReward>(OnSCActivityBattlepassGainQuestReward);
        Bind<SCActivityBattlepassGainStoreExp>(OnSCActivityBattlepassGainStoreExp);
        Bind<SCActivityBattlepassGainLevelReward>(OnSCActivityBattlepassGainLevelReward);
        Bind<SCActivityBattlepassBuyLevelExp>(OnSCActivityBattlepassBuyLevelExp);
        Bind<SCSyncChapterInfo>(OnSCSyncChapterInfo);
        Bind<SCCustomPackageInit>(static m => CustomGiftModel.Instance.OnSCCustomPackageInit(m));
        Bind<SCCustomPackageUpdate>(static m => CustomGiftModel.Instance.OnSCCustomPackageUpdate(m));
        Bind<SCChoosePackage>(static m => CustomGiftModel.Instance.OnSCChoosePackage(m));
        Bind<SCActivityTarotInit>(OnSCActivityTarotInit);
        Bind<SCActivityTarotUpdate>(OnSCActivityTarotUpdate);
        Bind<SCActivityTarotSelectPool>(OnSCActivityTarotSelectPool);
        Bind<SCActivityTarotStart>(OnSCActivityTarotStart);
        Bind<SCActivityTarotOpen>(OnSCActivityTarotOpen);
    }

    public void OnSCCalendarGiftInit(object message)
    {
        var calendar = (SCCalendarGiftInit)message;
        // The model gets the separate fields and does not see the message itself.
        Model.OnSCCalendarGiftInit(calendar.sn, calendar.activityType, calendar.endTime, calendar.grids);
    }

    public void OnSCCalendarGiftUpdate(object message) => Model.OnSCCalendarGiftUpdate(((SCCalendarGiftUpdate)message).grids);

    /// <summary>
    /// The last message is itself the stored chapter state, so each new one replaces the former
    /// entirely.
    /// </summary>
    public void OnSCSyncChapterInfo(object message) => ChapterMissionModel.Instance.ChapterInfo = (SCSyncChapterInfo)message;

    public void OnSCActivityClose(object message) => Model.OnSCActivityClose(((SCActivityClose)message).sn);

    public void OnSCActivityTarotInit(object message) => Model.SCActivityTarotInit((SCActivityTarotInit)message);

    public void OnSCActivityTarotUpdate(object message) => Model.SCActivityTarotUpdate((SCActivityTarotUpdate)message);

    public void OnSCActivityTarotSelectPool(object message)
    {
        // A refused choice leaves the marked rewards stored, so the player can hand them in again.
        if (IsRefused("SCActivityTarotSelectPool", ((SCActivityTarotSelectPool)message).ret))
            return;
        // Which window opens depends on tarotState, which this answer does not set; it comes from
        // the tarot's init and update messages.
        Model.OpenTarot();
        // The choice is accepted, so the copy kept on the device is dropped.
        Model.ClearSelectRewardList();
    }

    public void OnSCActivityTarotStart(object message)
    {
        // The model is left untouched; listeners to TarotShuffle do the rest.
        if (!IsRefused("SCActivityTarotStart", ((SCActivityTarotStart)message).ret))
            NotificationManager.Instance.Notify(ApplicationCMD.TarotShuffle);
    }

    public void OnSCActivityTarotOpen(object message)
    {
        var card = (SCActivityTarotOpen)message;
        if (IsRefused("OnSCActivityTarotOpen", card.ret))
            return;
        // Set before the notice, so that listeners to TarotOpen can read which card was turned.
        // What it held travels with the notice.
        Model.openPos = card.pos;
        NotificationManager.Instance.Notify(ApplicationCMD.TarotOpen, card.dropInfo);
    }

    /// <summary>
    /// Code 0 means accepted. Any other is logged and shown to the player, and true tells the
    /// caller to stop: code 5 for the start logs "SCActivityTarotStart Error Code=5".
    /// </summary>
    static bool IsRefused(string answer, int code)
    {
        if (code == 0)
            return false;
        LogHub.Warning($"{answer} Error Code={code}");
        Dialogs.Refused();
        return true;
    }
}
