using Orvex.Net;

/// <summary>Hands the messages of the mine war to the models that own their data.</summary>
public class SCMineHandler : MessageHandler
{
    public override void Register()
    {
        Bind(MsgDef.SCMineInit, OnSCMineInit);
        Bind(MsgDef.SCMineUpdate, OnSCMineUpdate);
        Bind(MsgDef.SCMineBattle, OnSCMineBattle);
        Bind(MsgDef.SCCallTeamBack, OnSCCallTeamBack);
    }

    public void OnSCMineInit(object message) => MineBattleModel.Instance.mMineTeamList = ((SCMineInit)message).warInfos;

    public void OnSCMineUpdate(object message)
    {
        var update = (SCMineUpdate)message;
        MineBattleModel.Instance.UpdateTeams(update.warInfoAdd.Concat(update.warInfoMod));
    }

    public void OnSCCallTeamBack(object message)
    {
        var reply = (SCCallTeamBack)message;
        if (reply.result)
        {
            NotificationManager.Instance.Notify(ApplicationCMD.CALL_TEAM_SUCCESS);
            return;
        }
        LogHub.Info($"OnSCCallTeamBack====error==={reply.errorCode}");
        Dialogs.Refused();
    }

    public void OnSCMineBattle(object message) => BattleServerModel.Instance.SCMineBattle((SCMineBattle)message);
}
