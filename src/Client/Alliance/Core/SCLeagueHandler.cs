using Orvex.Net;

/// <summary>Hands the server's messages about alliances to their model.</summary>
public class SCLeagueHandler : MessageHandler
{
    static AllianceModel Model => AllianceModel.Instance;

    public override void Register()
    {
        Bind<SCLeagueInit>(MsgDef.SCLeagueInit, OnSCLeagueInit);
        Bind<SCLeagueUpdate>(MsgDef.SCLeagueUpdate, static push => Model.SCLeagueUpdate(push));
        Bind<SCLeagueSearch>(MsgDef.SCLeagueSearch, OnSCLeagueSearch);
        Bind<SCCreateLeague>(MsgDef.SCCreateLeague, static reply => Model.SCCreateLeague(reply));
        Bind<SCLeagueRequest>(MsgDef.SCLeagueRequest, static reply => Model.SCLeagueRequest(reply));
        Bind<SCLeagueRequestAccept>(MsgDef.SCLeagueRequestAccept, static reply => Model.SCLeagueRequestAccept(reply));
        Bind<SCLeagueRequestReject>(MsgDef.SCLeagueRequestReject, static reply => Model.SCLeagueRequestReject(reply));
        Bind<SCLeagueLeave>(MsgDef.SCLeagueLeave, static reply => Model.SCLeagueLeave(reply));
        Bind<SCLeagueKick>(MsgDef.SCLeagueKick, static reply => Model.SCLeagueKick(reply));
        Bind<SCLeagueChangeRank>(MsgDef.SCLeagueChangeRank, static reply => Model.SCLeagueChangeRank(reply));
        Bind<SCLeagueDismiss>(MsgDef.SCLeagueDismiss, static reply => Model.SCLeagueDismiss(reply));
        Bind<SCLeagueChangeSetting>(MsgDef.SCLeagueChangeSetting, static reply => Model.SCLeagueChangeSetting(reply));
        Bind<SCLeagueNotice>(MsgDef.SCLeagueNotice, static push => AllianceNotificationModel.Instance.OnNotice(push));
        Bind<SCLeagueChangeLabel>(MsgDef.SCLeagueChangeLabel, static reply => Model.SCLeagueChangeLabel(reply));
        Bind<SCGetLeagueInfo>(MsgDef.SCGetLeagueInfo, static reply => Model.SCGetLeagueInfo(reply));
        Bind<SCCanRequest>(MsgDef.SCCanRequest, static reply => Model.SCCanRequest(reply));
        Bind<SCLeagueBossResultMsg>(MsgDef.SCLeagueBossResultMsg, static push => Model.SCLeagueBossResultMsg(push));

        // The titan comes with the alliance's updates.
        Bind(MsgDef.SCLeagueBossInfo, static _ => { });
    }

    static void OnSCLeagueInit(SCLeagueInit push)
    {
        Model.SCLeagueInit(push);
        NotificationManager.Instance.Notify(ApplicationCMD.CheckMainUIFunctionBtnOpen);
    }

    static void OnSCLeagueSearch(SCLeagueSearch reply)
    {
        Model.SCLeagueSearch(reply);
        MainUIModel.Instance.SetCheckMapEffect();
    }
}
