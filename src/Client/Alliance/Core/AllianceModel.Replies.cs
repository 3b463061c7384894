using static AllianceError;

// What the server answers to the player's requests. The same error code means different things in different replies.
public partial class AllianceModel
{
    // What the codes 1, 2, 3 … mean.
    static readonly AllianceError[] createErrors = [CreateError1, None, CreateError2, CreateError4, CreateError3];
    static readonly AllianceError[] joinErrors = [CreateError1, Error4, Error5, Error1, Error2, Error3];
    static readonly AllianceError[] labelErrors = [None, Error6, Error1, Error7, CreateError2, CreateError4];
    static readonly AllianceError[] settingErrors = [.. labelErrors, CreateError3, CreateError5, CreateError6];
    static readonly AllianceError[] leaveErrors = [Error1, Error6];
    static readonly AllianceError[] kickErrors = [Error12, Error6, Error1, Error7];
    static readonly AllianceError[] rankErrors = [.. kickErrors, Error7, Error13];
    static readonly AllianceError[] recallErrors = [Error12, Error12, Error1, Error7, Error21, Error22, Error23];
    static readonly AllianceError[] acceptErrors = [Error18, Error7, Error19, Error1, Error2];
    static readonly AllianceError[] rejectErrors = [None, Error7, Error19, Error1];

    static AllianceNotificationModel Voice => AllianceNotificationModel.Instance;

    public void SCCreateLeague(SCCreateLeague reply)
    {
        if (!Succeeded(reply.result, reply.errorCode, createErrors))
            return;
        Notify(ApplicationCMD.ALLIANCE_CREARED, reply);
        Notify(ApplicationCMD.CheckMainUIFunctionBtnOpen);
        DataCollectionManager.Instance.AllianceDataCollection();
        SDKManager.Instance?.SendSDKTrackGameEvent("custom_social", "create_alliance", "1");
    }

    public void SCCanRequest(SCCanRequest reply)
    {
        if (Succeeded(reply.result, reply.errorCode, joinErrors))
            Notify(ApplicationCMD.ALLIANCE_CAN_REQUEST, reply);
    }

    public void SCLeagueRequest(SCLeagueRequest reply)
    {
        if (!Succeeded(reply.result, reply.errorCode, joinErrors, otherwise: JoinError1))
            return;
        SDKManager.Instance?.SendSDKTrackGameEvent("custom_social", "join_alliance", "1");
        Notify(ApplicationCMD.ALLIANCE_REQUEST_COMPLETE, reply);
    }

    public void SCLeagueRequestAccept(SCLeagueRequestAccept reply) => Succeeded(reply.result, reply.errorCode, acceptErrors);

    public void SCLeagueRequestReject(SCLeagueRequestReject reply) => Succeeded(reply.result, reply.errorCode, rejectErrors);

    public void SCLeagueChangeSetting(SCLeagueChangeSetting reply)
    {
        if (Succeeded(reply.result, reply.errorCode, settingErrors))
            Notify(ApplicationCMD.ALLIANCE_CHANGE_SETTING, reply);
    }

    public void SCLeagueChangeLabel(SCLeagueChangeLabel reply)
    {
        if (Succeeded(reply.result, reply.errorCode, labelErrors))
            Notify(ApplicationCMD.ALLIANCE_CHANGE_LABEL, reply);
    }

    public void SCLeagueLeave(SCLeagueLeave reply)
    {
        if (!Succeeded(reply.result, reply.errorCode, leaveErrors))
            return;
        Notify(ApplicationCMD.ALLIANCE_LEAVE, reply);
        WindowManager.ShowWindow(WindowType.Window_AllianceCreated, reply);
    }

    public void SCLeagueKick(SCLeagueKick reply) => EndOrder(reply.result, reply.errorCode, kickErrors, Error8);

    public void SCLeagueChangeRank(SCLeagueChangeRank reply) => EndOrder(reply.result, reply.errorCode, rankErrors, changeRankType);

    public void SCLeagueDismiss(SCLeagueDismiss reply) => EndOrder(reply.result, reply.errorCode, recallErrors, Error11);

    /// <summary>Officers give their orders in a member's profile, which is out of date after one has succeeded.</summary>
    static void EndOrder(bool result, int code, AllianceError[] errors, AllianceError success)
    {
        if (!Succeeded(result, code, errors))
            return;
        Voice.ShowErrorTip(success);
        WindowManager.HideWindow(WindowType.WINDOW_PLAYERINFO);
    }

    /// <summary>Tells the player of a refusal: in a dialog what has to be written anew, all else in a toast.</summary>
    static bool Succeeded(bool result, int code, AllianceError[] errors, AllianceError otherwise = None)
    {
        if (result)
            return true;
        var error = code >= 1 && code <= errors.Length ? errors[code - 1] : otherwise;
        if (error is >= CreateError2 and <= JoinError1)
            Voice.ShowErrorTwiceNotarize(error);
        else
            Voice.ShowErrorTip(error);
        return false;
    }

    static void Notify(string name, object? message = null) => NotificationManager.Instance.Notify(name, message);
}
