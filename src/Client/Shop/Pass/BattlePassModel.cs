/// <summary>The season of the pass. The server sends every change before it answers the request that made it.</summary>
public class BattlePassModel : Singleton<BattlePassModel>, IPlayerData
{
    /// <summary>
    /// The property's own name is the key looked up in the constants, so renaming one of these
    /// three changes which constant is read.
    /// </summary>
    public static int BATTLEPASS_FEATURE_OPEN_LEVEL => ConfConstants.Int(nameof(BATTLEPASS_FEATURE_OPEN_LEVEL));
    public static int BATTLEPASS_ICON_APPEAR_LEVEL => ConfConstants.Int(nameof(BATTLEPASS_ICON_APPEAR_LEVEL));
    public static int BATTLEPASS_ICON_APPEAR_BEFORE_SECS => ConfConstants.Int(nameof(BATTLEPASS_ICON_APPEAR_BEFORE_SECS));

    /// <summary>Null while there is none.</summary>
    public BattlePassData? BattlePassData { get; private set; }

    public bool IsPayFlag => BattlePassData is { IsBought: true };

    public bool IsOnSale =>
        BattlePassData is { IsRunning: true, IsBought: false } && PlayerModel.Instance.Level >= BATTLEPASS_FEATURE_OPEN_LEVEL;

    /// <summary>
    /// Without a season the answer is an empty list, so callers can count and loop without a null
    /// check.
    /// </summary>
    public List<BattlepassQuestInfo> GetBattlepassQuestInfos(int type) => BattlePassData?.GetBattlepassQuestInfos(type) ?? [];

    public List<BattlepassLevelInfo> GetBattlepassLevelInfos() => BattlePassData?.GetBattlepassLevelInfos() ?? [];

    /// <summary>
    /// Replaces the whole season instead of merging into it, so a reference to the earlier object
    /// no longer receives updates. Read BattlePassData anew after this message.
    /// </summary>
    public void OnSCActivityBattlepassInit(SCActivityBattlepassInit init)
    {
        BattlePassData = BattlePassData.Of(init);
        Changed(ApplicationCMD.SCActivityBattlepassInit, init);
        NotificationManager.Instance.Notify(ApplicationCMD.MAIN_UI_GIFT_UPDATE);
    }

    /// <summary>
    /// An update that comes before any init starts an empty season and fills it, so its contents
    /// are kept until an init replaces the object.
    /// </summary>
    public void OnSCActivityBattlepassUpdate(SCActivityBattlepassUpdate update)
    {
        (BattlePassData ??= new()).SCActivityBattlepassUpdate(update);
        Changed(ApplicationCMD.SCActivityBattlepassUpdate, update);
    }

    /// <summary>
    /// Unlike the full update, progress on a single task is dropped when there is no season to hold
    /// it.
    /// </summary>
    public void OnSCActivityBattlepassQuestUpdate(SCActivityBattlepassQuestUpdate update)
    {
        if (BattlePassData == null)
            return;
        BattlePassData.SCActivityBattlepassQuestUpdate(update);
        Changed(ApplicationCMD.SCActivityBattlepassQuestUpdate, update);
    }

    /// <summary>
    /// Changes no data itself, as the new state has come in an earlier message. Listeners hear of
    /// the reply if ret is 0; a refusal ends in a dialog and no notification.
    /// </summary>
    public void OnSCActivityBattlepassGainQuestReward(SCActivityBattlepassGainQuestReward reply) =>
        Answered(reply.ret, ApplicationCMD.SCActivityBattlepassGainQuestReward, reply);

    public void OnSCActivityBattlepassGainStoreExp(SCActivityBattlepassGainStoreExp reply) =>
        Answered(reply.ret, ApplicationCMD.SCActivityBattlepassGainStoreExp, reply);

    public void OnSCActivityBattlepassBuyLevelExp(SCActivityBattlepassBuyLevelExp reply) =>
        Answered(reply.ret, ApplicationCMD.SCActivityBattlepassBuyLevelExp, reply);

    /// <summary>
    /// The notification waits for the reward window's Ok, so listeners mark the reward as taken
    /// after the player has seen it. Red dots don't wait, as they follow the update message.
    /// </summary>
    public void OnSCActivityBattlepassGainLevelReward(SCActivityBattlepassGainLevelReward reply)
    {
        if (IsRefused(reply.ret))
            return;
        WindowManager.ShowWindow(
            WindowType.Window_SummonBoxGetReward,
            new Window_ChapterBoxGetRewardScript.Param
            {
                FromType = FromType.FROM_ALLIANCEWAR,
                TitleText = TextOf("ui_battlepass_rewards_level_reward_title"),
                SubTitleText = TextOf("ui_battlepass_rewards_level_reward_desc"),
                DDropInfo = reply.dropInfo,
                Ok = () => NotificationManager.Instance.Notify(ApplicationCMD.SCActivityBattlepassGainLevelReward, reply),
            }
        );
    }

    void IPlayerData.ClearData() => BattlePassData = null;

    static void Answered(int ret, string name, object reply)
    {
        if (!IsRefused(ret))
            NotificationManager.Instance.Notify(name, reply);
    }

    /// <summary>
    /// Not a pure test: a nonzero code also opens the refusal dialog, so call it once per reply.
    /// </summary>
    static bool IsRefused(int ret)
    {
        if (ret != 0)
            ShopDialogs.Refused();
        return ret != 0;
    }

    /// <summary>
    /// Needs a season to be present. The red dots are set before the notification, so that
    /// listeners find the new counts.
    /// </summary>
    void Changed(string name, object message)
    {
        BattlePassData!.UpdateRedPoint();
        NotificationManager.Instance.Notify(name, message);
    }
}
