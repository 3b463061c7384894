/*
 * Receives the server's answers about the mine war and passes them on. Register ties each message
 * type to a handler, which casts the message to that same type, lets a model store it and, where
 * windows wait for it, sends a notice over Bus. Data is stored before the notice goes out, because
 * listeners read the models at once. Refusals are logged or shown to the player, and some also
 * send MineRefused, on which the window before a fight frees its button or closes.
 */
using Orvex.Net;

/// <summary>Hands the messages of the mine war to the models that own their data, and tells the player of refusals.</summary>
public class SCMineHandler : MessageHandler
{
    /// <summary>The picture of the team's energy in its toast.</summary>
    const string EnergyImage = "2";

    static MineBattleModel Mines => MineBattleModel.Instance;

    static NotificationManager Bus => NotificationManager.Instance;

    /// <summary>
    /// The type bound here and the cast inside the handler must match, or the cast throws when the
    /// message arrives.
    /// </summary>
    public override void Register()
    {
        Bind<SCMineInit>(OnSCMineInit);
        Bind<SCMineUpdate>(OnSCMineUpdate);
        Bind<SCObtainCarReward>(OnSCObtainCarReward);
        Bind<SCMineInfos>(OnSCMineInfos);
        Bind<SCMineMatch>(OnSCMineMatch);
        Bind<SCMineBattle>(OnSCMineBattle);
        Bind<SCMineInfoUpdate>(OnSCMineInfoUpdate);
        Bind<SCMineView>(OnSCMineView);
        Bind<SCUseRecoverItem>(OnSCUseRecoverItem);
        Bind<SCNewMineApear>(OnSCNewMineApear);
        Bind<SCMineDetailView>(OnSCMineDetailView);
        Bind<SCMineRanking>(OnSCMineRanking);
        Bind<SCMyMineRankingCollect>(OnSCMyMineRankingCollect);
        Bind<SCCallTeamBack>(OnSCCallTeamBack);
        Bind<SCWatchVideoComplete>(OnSCWatchVideoComplete);
        Bind<SCClearNewLog>(OnSCClearNewLog);
    }

    public void OnSCMineInit(object message)
    {
        // One message feeds two models: the log model takes it first, then the model of the mines.
        MineBattleLogModel.Instance.OnMineBattleLogInit((SCMineInit)message);
        Mines.SCMineInit((SCMineInit)message);
    }

    public void OnSCMineUpdate(object message)
    {
        MineBattleLogModel.Instance.OnMineBattleLogUpdate((SCMineUpdate)message);
        Mines.SCMineUpdate((SCMineUpdate)message);
    }

    public void OnSCObtainCarReward(object message)
    {
        var reply = (SCObtainCarReward)message;
        // A success is announced with at least 1, so an amount of 0 is passed on as 1.
        if (reply.result)
            Bus.Notify(ApplicationCMD.MineCarCollectSuccess, Math.Max(1, reply.collectAmount));
        else
            Dialogs.Toast("collect error");
    }

    public void OnSCMineInfos(object message) => Mines.GetMineInfos((SCMineInfos)message);

    public void OnSCMineMatch(object message)
    {
        var reply = (SCMineMatch)message;
        // A refusal returns before anything is stored, so the opponent and reward of an earlier
        // match stay in the model.
        if (!reply.result)
        {
            LogHub.Info($"OnSCMineMatch====error==={reply.errorCode}");
            CommonUtil.ShowMineErrorTip(reply.errorCode);
            Bus.Notify(ApplicationCMD.MineRefused);
            return;
        }
        // Stored even when null, but MineMatch goes out only with an opponent, so its listeners
        // can rely on finding one.
        Mines.mMineMatchInfo = reply.opponentInfo;
        // Null becomes an empty text, because the bonus panel compares it with one to hide itself
        // and then splits it.
        Mines.matchReward = reply.rewards ?? "";
        if (reply.opponentInfo != null)
            Bus.Notify(ApplicationCMD.MineMatch);
    }

    public void OnSCMineBattle(object message)
    {
        var reply = (SCMineBattle)message;
        // Handles the reply before the notice below, because OnRefused looks whether a dialog is
        // already open and closes the window if there is none during loading.
        BattleServerModel.Instance.SCMineBattle(reply);
        if (!reply.result)
            Bus.Notify(ApplicationCMD.MineRefused);
    }

    public void OnSCMineInfoUpdate(object message) => Mines.SCMineInfoUpdate((SCMineInfoUpdate)message);

    public void OnSCMineView(object message)
    {
        var reply = (SCMineView)message;
        if (!reply.result)
        {
            LogHub.Info($"OnSCMineView====error==={reply.errorCode}");
            // Only the two codes for a mine that is gone are told to the player; any other refusal
            // ends in the log.
            if ((MineError)reply.errorCode is MineError.Gone or MineError.AlsoGone)
                CommonUtil.ShowMineDeleted(WindowType.Window_MineTeamInfo);
            return;
        }
        // Kept for the windows that listen for MineViewInfo, which is sent only when there is an
        // opponent to view.
        Mines.mMineViewInfo = reply.opponentInfo;
        if (reply.opponentInfo != null)
            Bus.Notify(ApplicationCMD.MineViewInfo);
    }

    public void OnSCUseRecoverItem(object message)
    {
        // The pattern matches a failure alone, so a success passes without any action here.
        if ((SCUseRecoverItem)message is { result: false } reply)
            Refused(nameof(OnSCUseRecoverItem), reply.errorCode);
    }

    /// <summary>The level has grown by a page.</summary>
    public void OnSCNewMineApear(object message) => Mines.isForceUpdate = true;

    public void OnSCMineDetailView(object message) => OtherPlayerInfoModel.Instance.OnSCGetPlayerInfo((SCMineDetailView)message);

    public void OnSCMineRanking(object message) => RankModel.Instance.SCMineRanking((SCMineRanking)message);

    /// <summary>
    /// Stored without a notice; the ranking window reads the amount when it draws the player's own
    /// row.
    /// </summary>
    public void OnSCMyMineRankingCollect(object message) =>
        RankModel.Instance.collectAmount = ((SCMyMineRankingCollect)message).collectAmount;

    public void OnSCCallTeamBack(object message)
    {
        var reply = (SCCallTeamBack)message;
        if (reply.result)
            Bus.Notify(ApplicationCMD.CALL_TEAM_SUCCESS);
        else
            Refused(nameof(OnSCCallTeamBack), reply.errorCode);
    }

    public void OnSCWatchVideoComplete(object message)
    {
        var reply = (SCWatchVideoComplete)message;
        // Comes before the check of the result, so it is called for a refused video as well.
        AdNetManager.SetPaid();
        if (!reply.result)
        {
            Refused(nameof(OnSCWatchVideoComplete), reply.errorCode);
            return;
        }
        TipManager.ShowRevertEnergyTip(TextOf("get_mine_war_energy_txt"), TextOf("tower_add_number_txt_001", 1), EnergyImage, 0, false);
        // Closes the window that offered the video, which then leads to the list of mines.
        Bus.Notify(ApplicationCMD.MINE_WAR_RECOVER_ENERGY_AD);
    }

    /// <summary>The dots go out with the server's next count.</summary>
    public void OnSCClearNewLog(object message) => LogHub.Info($"OnSCClearNewLog===={((SCClearNewLog)message).errorCode}");

    /// <summary>
    /// Logs the handler's name with the error code, while the player gets a general refusal without
    /// the code.
    /// </summary>
    static void Refused(string answer, int errorCode)
    {
        LogHub.Info($"{answer}====error==={errorCode}");
        Dialogs.Refused();
    }
}
