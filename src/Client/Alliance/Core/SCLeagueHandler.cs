/*
 * Binds each of the server's alliance messages to its receiver, mostly the AllianceModel method of
 * the same name. Those methods take the replies to what the model's CS methods have sent, as well
 * as updates that come unasked. Notices go to AllianceNotificationModel instead, which shows them
 * at once or queues them. The first state and the search results need a second step after the
 * model has taken them, so they have methods of their own here.
 */
using Orvex.Net;

/// <summary>Hands the server's messages about alliances to their model.</summary>
public class SCLeagueHandler : MessageHandler
{
    static AllianceModel Model => AllianceModel.Instance;

    public override void Register()
    {
        Bind<SCLeagueInit>(OnSCLeagueInit);
        Bind<SCLeagueUpdate>(static push => Model.SCLeagueUpdate(push));
        Bind<SCLeagueSearch>(OnSCLeagueSearch);
        Bind<SCCreateLeague>(static reply => Model.SCCreateLeague(reply));
        Bind<SCLeagueRequest>(static reply => Model.SCLeagueRequest(reply));
        Bind<SCLeagueRequestAccept>(static reply => Model.SCLeagueRequestAccept(reply));
        Bind<SCLeagueRequestReject>(static reply => Model.SCLeagueRequestReject(reply));
        Bind<SCLeagueLeave>(static reply => Model.SCLeagueLeave(reply));
        Bind<SCLeagueKick>(static reply => Model.SCLeagueKick(reply));
        Bind<SCLeagueChangeRank>(static reply => Model.SCLeagueChangeRank(reply));
        Bind<SCLeagueDismiss>(static reply => Model.SCLeagueDismiss(reply));
        Bind<SCLeagueChangeSetting>(static reply => Model.SCLeagueChangeSetting(reply));
        Bind<SCLeagueNotice>(static push => AllianceNotificationModel.Instance.OnNotice(push));
        Bind<SCLeagueChangeLabel>(static reply => Model.SCLeagueChangeLabel(reply));
        Bind<SCGetLeagueInfo>(static reply => Model.SCGetLeagueInfo(reply));
        Bind<SCCanRequest>(static reply => Model.SCCanRequest(reply));
        Bind<SCLeagueBossResultMsg>(static push => Model.SCLeagueBossResultMsg(push));

        // The titan comes with the alliance's updates.
        Bind<SCLeagueBossInfo>(static _ => { });
    }

    /// <summary>
    /// The model takes the data first, so that whoever checks the main buttons on the notification
    /// finds the new state.
    /// </summary>
    static void OnSCLeagueInit(SCLeagueInit push)
    {
        Model.SCLeagueInit(push);
        NotificationManager.Instance.Notify(ApplicationCMD.CheckMainUIFunctionBtnOpen);
    }

    /// <summary>
    /// The map effect is set only after the model has handled the found alliances.
    /// </summary>
    static void OnSCLeagueSearch(SCLeagueSearch reply)
    {
        Model.SCLeagueSearch(reply);
        MainUIModel.Instance.SetCheckMapEffect();
    }
}
