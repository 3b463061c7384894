using Orvex.Net;
using static AllianceError;

/// <summary>Takes the server's messages about alliances. The same error code means different things in different replies.</summary>
public class SCLeagueHandler : MessageHandler
{
    // What the codes 1, 2, 3 … mean.
    static readonly AllianceError[] createErrors = [AlreadyMember, None, ForbiddenName, ForbiddenDescription, NameTaken];
    static readonly AllianceError[] joinErrors = [AlreadyMember, AlreadyAsked, NoMoreLetters, AllianceGone, AllianceFull, TooFewTrophies];
    static readonly AllianceError[] labelErrors = [None, NotMember, AllianceGone, NoRight, ForbiddenName, ForbiddenDescription];
    static readonly AllianceError[] settingErrors = [.. labelErrors, NameTaken, ForbiddenNotice, Closed];
    static readonly AllianceError[] leaveErrors = [AllianceGone, NotMember];
    static readonly AllianceError[] kickErrors = [MemberGone, NotMember, AllianceGone, NoRight];
    static readonly AllianceError[] rankErrors = [.. kickErrors, NoRight];
    static readonly AllianceError[] acceptErrors = [CannotAccept, NoRight, LetterGone, AllianceGone, AllianceFull];
    static readonly AllianceError[] rejectErrors = [None, NoRight, LetterGone, AllianceGone];
    static readonly AllianceError[] recallErrors =
    [
        MemberGone,
        MemberGone,
        AllianceGone,
        NoRight,
        JoinedTooRecently,
        RecalledAlready,
        LeaderNotAway,
    ];

    static AllianceModel Model => AllianceModel.Instance;

    public override void Register()
    {
        Bind<SCLeagueInit>(MsgDef.SCLeagueInit, OnInit);
        Bind<SCLeagueUpdate>(MsgDef.SCLeagueUpdate, static push => Model.SCLeagueUpdate(push));
        Bind<SCLeagueNotice>(MsgDef.SCLeagueNotice, static push => AllianceNotificationModel.Instance.OnNotice(push));
        Bind<SCLeagueSearch>(MsgDef.SCLeagueSearch, static reply => Model.SCLeagueSearch(reply));
        Bind<SCGetLeagueInfo>(MsgDef.SCGetLeagueInfo, static reply => Model.SCGetLeagueInfo(reply));
        Bind<SCLeagueBossResultMsg>(MsgDef.SCLeagueBossResultMsg, static push => Model.SCLeagueBossResultMsg(push));
        Bind<SCCreateLeague>(MsgDef.SCCreateLeague, OnCreated);
        Bind<SCCanRequest>(MsgDef.SCCanRequest, OnCanRequest);
        Bind<SCLeagueRequest>(MsgDef.SCLeagueRequest, OnRequested);
        Bind<SCLeagueRequestAccept>(MsgDef.SCLeagueRequestAccept, static reply => Succeeded(reply.result, reply.errorCode, acceptErrors));
        Bind<SCLeagueRequestReject>(MsgDef.SCLeagueRequestReject, static reply => Succeeded(reply.result, reply.errorCode, rejectErrors));
        Bind<SCLeagueChangeSetting>(MsgDef.SCLeagueChangeSetting, OnSettingsChanged);
        Bind<SCLeagueChangeLabel>(MsgDef.SCLeagueChangeLabel, OnLabelsChanged);
        Bind<SCLeagueLeave>(MsgDef.SCLeagueLeave, OnLeft);
        Bind<SCLeagueKick>(MsgDef.SCLeagueKick, static reply => EndOrder(reply.result, reply.errorCode, kickErrors, Kicked));
        Bind<SCLeagueDismiss>(MsgDef.SCLeagueDismiss, static reply => EndOrder(reply.result, reply.errorCode, recallErrors, Recalled));
        Bind<SCLeagueChangeRank>(MsgDef.SCLeagueChangeRank, static reply =>
            EndOrder(reply.result, reply.errorCode, rankErrors, Model.changeRankType)
        );
    }

    static void OnInit(SCLeagueInit push)
    {
        Model.SCLeagueInit(push);
        Notify(ApplicationCMD.CheckMainUIFunctionBtnOpen);
    }

    static void OnCreated(SCCreateLeague reply)
    {
        if (!Succeeded(reply.result, reply.errorCode, createErrors))
            return;
        Notify(ApplicationCMD.ALLIANCE_CREARED, reply);
        Notify(ApplicationCMD.CheckMainUIFunctionBtnOpen);
        DataCollectionManager.Instance.AllianceDataCollection();
        SDKManager.Instance?.SendSDKTrackGameEvent("custom_social", "create_alliance", "1");
    }

    static void OnCanRequest(SCCanRequest reply)
    {
        if (Succeeded(reply.result, reply.errorCode, joinErrors))
            Notify(ApplicationCMD.ALLIANCE_CAN_REQUEST, reply);
    }

    static void OnRequested(SCLeagueRequest reply)
    {
        if (!Succeeded(reply.result, reply.errorCode, joinErrors, otherwise: ForbiddenLetter))
            return;
        SDKManager.Instance?.SendSDKTrackGameEvent("custom_social", "join_alliance", "1");
        Notify(ApplicationCMD.ALLIANCE_REQUEST_COMPLETE, reply);
    }

    static void OnSettingsChanged(SCLeagueChangeSetting reply)
    {
        if (Succeeded(reply.result, reply.errorCode, settingErrors))
            Notify(ApplicationCMD.ALLIANCE_CHANGE_SETTING, reply);
    }

    static void OnLabelsChanged(SCLeagueChangeLabel reply)
    {
        if (Succeeded(reply.result, reply.errorCode, labelErrors))
            Notify(ApplicationCMD.ALLIANCE_CHANGE_LABEL, reply);
    }

    static void OnLeft(SCLeagueLeave reply)
    {
        if (!Succeeded(reply.result, reply.errorCode, leaveErrors))
            return;
        Notify(ApplicationCMD.ALLIANCE_LEAVE, reply);
        WindowManager.ShowWindow(WindowType.Window_AllianceCreated, reply);
    }

    /// <summary>Officers give their orders in a member's profile, which is out of date after one has succeeded.</summary>
    static void EndOrder(bool result, int code, AllianceError[] errors, AllianceError success)
    {
        if (!Succeeded(result, code, errors))
            return;
        AllianceNotificationModel.ShowError(success);
        WindowManager.HideWindow(WindowType.WINDOW_PLAYERINFO);
    }

    /// <summary>Tells the player of a refusal.</summary>
    static bool Succeeded(bool result, int code, AllianceError[] errors, AllianceError otherwise = None)
    {
        if (!result)
            AllianceNotificationModel.ShowError(code >= 1 && code <= errors.Length ? errors[code - 1] : otherwise);
        return result;
    }

    static void Notify(string name, object? reply = null) => NotificationManager.Instance.Notify(name, reply);
}
