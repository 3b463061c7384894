/*
 * Turns each reply into either a notification for the open windows or a message about the refusal.
 * Every handler passes its result and code to Succeeded together with the table for that kind of
 * request; the table translates the code into an AllianceError, and AllianceNotificationModel
 * shows it. Handlers go on only after success, and orders about a member share EndOrder for that.
 * None of them changes HasLeague or the alliance's data, which arrive separately through
 * SCLeagueInit and SCLeagueUpdate.
 */
using static AllianceError;
using static AllianceRefusal;

// What the server answers to the player's requests. The same error code means different things in different replies.
public partial class AllianceModel
{
    static readonly Dictionary<int, AllianceError> createErrors = new()
    {
        [ToFound.HasOne] = CreateError1,
        [ToFound.BadName] = CreateError2,
        [ToFound.BadDescription] = CreateError4,
        [ToFound.NameIsTaken] = CreateError3,
    };

    static readonly Dictionary<int, AllianceError> joinErrors = new()
    {
        [ToJoin.HasOne] = CreateError1,
        [ToJoin.LetterIsThere] = Error4,
        [ToJoin.TakesNoLetters] = Error5,
        [ToJoin.IsGone] = Error1,
        [ToJoin.IsFull] = Error2,
        [ToJoin.NeedsMoreMedals] = Error3,
    };

    static readonly Dictionary<int, AllianceError> leaveErrors = new() { [ToLeave.IsGone] = Error1, [ToLeave.NotAMember] = Error6 };

    /// <summary>
    /// Has to stand above acceptErrors, which copies it: static fields are initialised in the order
    /// of the text, and copying a table that is still null would throw. The same holds for
    /// labelErrors before settingErrors, and for kickErrors before rankErrors and recallErrors.
    /// </summary>
    static readonly Dictionary<int, AllianceError> rejectErrors = new()
    {
        [ToAnswer.NoRight] = Error7,
        [ToAnswer.IsAnswered] = Error19,
        [ToAnswer.IsGone] = Error1,
    };

    static readonly Dictionary<int, AllianceError> acceptErrors = new(rejectErrors)
    {
        [ToAnswer.NoRoom] = Error18,
        [ToAnswer.IsFull] = Error2,
    };

    /// <summary>
    /// Mixes codes of ToOrder and ToChange, so their numbers must differ. Of two equal keys the
    /// later would silently replace the earlier.
    /// </summary>
    static readonly Dictionary<int, AllianceError> labelErrors = new()
    {
        [ToOrder.NotAMember] = Error6,
        [ToOrder.IsGone] = Error1,
        [ToOrder.NoRight] = Error7,
        [ToChange.BadName] = CreateError2,
        [ToChange.BadDescription] = CreateError4,
    };

    static readonly Dictionary<int, AllianceError> settingErrors = new(labelErrors)
    {
        [ToChange.NameIsTaken] = CreateError3,
        [ToChange.BadNotice] = CreateError5,
        [ToChange.IsClosed] = CreateError6,
    };

    static readonly Dictionary<int, AllianceError> kickErrors = new()
    {
        [ToOrder.NoSuchMember] = Error12,
        [ToOrder.NotAMember] = Error6,
        [ToOrder.IsGone] = Error1,
        [ToOrder.NoRight] = Error7,
    };

    static readonly Dictionary<int, AllianceError> rankErrors = new(kickErrors)
    {
        [ToOrder.MayNotHaveRank] = Error7,
        [ToOrder.RankIsFull] = Error13,
    };

    /// <summary>
    /// The indexer overwrites what was copied. NotAMember, which is Error6 for a kick, becomes
    /// Error12 here, while NoSuchMember, IsGone and NoRight keep their meaning from kickErrors.
    /// </summary>
    static readonly Dictionary<int, AllianceError> recallErrors = new(kickErrors)
    {
        [ToOrder.NotAMember] = Error12,
        [ToRecall.IsTooNew] = Error21,
        [ToRecall.SomebodyWasQuicker] = Error22,
        [ToRecall.IsNotAway] = Error23,
    };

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
        // Only asks whether a letter may be written; success passes the reply on to whoever
        // listens.
        if (Succeeded(reply.result, reply.errorCode, joinErrors))
            Notify(ApplicationCMD.ALLIANCE_CAN_REQUEST, reply);
    }

    public void SCLeagueRequest(SCLeagueRequest reply)
    {
        // A code that isn't in joinErrors counts as a forbidden word in the letter and gets a
        // dialog. In SCCanRequest, with the same table, such a code becomes None and goes to the
        // toast.
        if (!Succeeded(reply.result, reply.errorCode, joinErrors, otherwise: JoinError1))
            return;
        SDKManager.Instance?.SendSDKTrackGameEvent("custom_social", "join_alliance", "1");
        Notify(ApplicationCMD.ALLIANCE_REQUEST_COMPLETE, reply);
    }

    /// <summary>
    /// The outcome is dropped on purpose of Succeeded's side effect: a refusal is told, a success
    /// says nothing here. The list of letters changes through UpdateOwn.
    /// </summary>
    public void SCLeagueRequestAccept(SCLeagueRequestAccept reply) => Succeeded(reply.result, reply.errorCode, acceptErrors);

    public void SCLeagueRequestReject(SCLeagueRequestReject reply) => Succeeded(reply.result, reply.errorCode, rejectErrors);

    public void SCLeagueChangeSetting(SCLeagueChangeSetting reply)
    {
        // A refusal sends no notification, so a form that waits for it stays open with what was
        // typed.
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
        // Comes first so that the alliance's window closes before the next one is shown.
        Notify(ApplicationCMD.ALLIANCE_LEAVE, reply);
        WindowManager.ShowWindow(WindowType.Window_AllianceCreated, reply);
    }

    public void SCLeagueKick(SCLeagueKick reply) => EndOrder(reply.result, reply.errorCode, kickErrors, Error8);

    /// <summary>
    /// The words for success are read from changeRankType when the reply arrives, so it must still
    /// hold the value that belongs to this order.
    /// </summary>
    public void SCLeagueChangeRank(SCLeagueChangeRank reply) => EndOrder(reply.result, reply.errorCode, rankErrors, changeRankType);

    public void SCLeagueDismiss(SCLeagueDismiss reply) => EndOrder(reply.result, reply.errorCode, recallErrors, Error11);

    /// <summary>Officers give their orders in a member's profile, which is out of date after one has succeeded.</summary>
    static void EndOrder(bool result, int code, Dictionary<int, AllianceError> errors, AllianceError success)
    {
        // After a refusal the profile stays open, and the officer can try something else.
        if (!Succeeded(result, code, errors))
            return;
        Voice.ShowErrorTip(success);
        WindowManager.HideWindow(WindowType.WINDOW_PLAYERINFO);
    }

    /// <summary>Tells the player of a refusal: in a dialog what has to be written anew, all else in a toast.</summary>
    static bool Succeeded(bool result, int code, Dictionary<int, AllianceError> errors, AllianceError otherwise = None)
    {
        if (result)
            return true;
        // An unlisted code becomes the fallback, None unless the caller names another, and is
        // still handed on to be shown.
        var error = errors.GetValueOrDefault(code, otherwise);
        // Relies on the order of the enum, where these are the values 2 to 7. CreateError3, a
        // taken name, is 3 and gets the dialog; CreateError1, an alliance already there, is 1 and
        // gets the toast. A member inserted between the two ends would get the dialog too.
        if (error is >= CreateError2 and <= JoinError1)
            Voice.ShowErrorTwiceNotarize(error);
        else
            Voice.ShowErrorTip(error);
        return false;
    }

    static void Notify(string name, object? message = null) => NotificationManager.Instance.Notify(name, message);
}
