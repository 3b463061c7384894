using Orvex.Net;

/// <summary>Hands the messages of the activities to the models that own their data.</summary>
public partial class SCActivityHandler : MessageHandler
{
    static ActivityModel Model => ActivityModel.Instance;

    public override void Register()
    {
        Bind(MsgDef.SCCalendarGiftInit, OnSCCalendarGiftInit);
        Bind(MsgDef.SCCalendarGiftUpdate, OnSCCalendarGiftUpdate);
        Bind(MsgDef.SCActivityClose, OnSCActivityClose);
        Bind(MsgDef.SCActivityBattlepassInit, OnSCActivityBattlepassInit);
        Bind(MsgDef.SCActivityBattlepassUpdate, OnSCActivityBattlepassUpdate);
        Bind(MsgDef.SCActivityBattlepassQuestUpdate, OnSCActivityBattlepassQuestUpdate);
        Bind(MsgDef.SCActivityBattlepassGainQuestReward, OnSCActivityBattlepassGainQuestReward);
        Bind(MsgDef.SCActivityBattlepassGainStoreExp, OnSCActivityBattlepassGainStoreExp);
        Bind(MsgDef.SCActivityBattlepassGainLevelReward, OnSCActivityBattlepassGainLevelReward);
        Bind(MsgDef.SCActivityBattlepassBuyLevelExp, OnSCActivityBattlepassBuyLevelExp);
        Bind(MsgDef.SCSyncChapterInfo, OnSCSyncChapterInfo);
        Bind(MsgDef.SCCustomPackageInit, static m => CustomGiftModel.Instance.OnSCCustomPackageInit((SCCustomPackageInit)m));
        Bind(MsgDef.SCCustomPackageUpdate, static m => CustomGiftModel.Instance.OnSCCustomPackageUpdate((SCCustomPackageUpdate)m));
        Bind(MsgDef.SCChoosePackage, static m => CustomGiftModel.Instance.OnSCChoosePackage((SCChoosePackage)m));
        Bind(MsgDef.SCActivityTarotInit, OnSCActivityTarotInit);
        Bind(MsgDef.SCActivityTarotUpdate, OnSCActivityTarotUpdate);
        Bind(MsgDef.SCActivityTarotSelectPool, OnSCActivityTarotSelectPool);
        Bind(MsgDef.SCActivityTarotStart, OnSCActivityTarotStart);
        Bind(MsgDef.SCActivityTarotOpen, OnSCActivityTarotOpen);
    }

    public void OnSCCalendarGiftInit(object message)
    {
        var calendar = (SCCalendarGiftInit)message;
        Model.OnSCCalendarGiftInit(calendar.sn, calendar.activityType, calendar.endTime, calendar.grids);
    }

    public void OnSCCalendarGiftUpdate(object message) => Model.OnSCCalendarGiftUpdate(((SCCalendarGiftUpdate)message).grids);

    public void OnSCSyncChapterInfo(object message) => ChapterMissionModel.Instance.ChapterInfo = (SCSyncChapterInfo)message;

    public void OnSCActivityClose(object message) => Model.OnSCActivityClose(((SCActivityClose)message).sn);

    public void OnSCActivityTarotInit(object message) => Model.SCActivityTarotInit((SCActivityTarotInit)message);

    public void OnSCActivityTarotUpdate(object message) => Model.SCActivityTarotUpdate((SCActivityTarotUpdate)message);

    public void OnSCActivityTarotSelectPool(object message)
    {
        if (IsRefused("SCActivityTarotSelectPool", ((SCActivityTarotSelectPool)message).ret))
            return;
        Model.OpenTarot();
        Model.ClearSelectRewardList();
    }

    public void OnSCActivityTarotStart(object message)
    {
        if (!IsRefused("SCActivityTarotStart", ((SCActivityTarotStart)message).ret))
            NotificationManager.Instance.Notify(ApplicationCMD.TarotShuffle);
    }

    public void OnSCActivityTarotOpen(object message)
    {
        var card = (SCActivityTarotOpen)message;
        if (IsRefused("OnSCActivityTarotOpen", card.ret))
            return;
        Model.openPos = card.pos;
        NotificationManager.Instance.Notify(ApplicationCMD.TarotOpen, card.dropInfo);
    }

    static bool IsRefused(string answer, int code)
    {
        if (code == 0)
            return false;
        LogHub.Warning($"{answer} Error Code={code}");
        Dialogs.Refused();
        return true;
    }
}
