/*
 * Passes the game's wishes to the Android side, naming each operation and giving its arguments by
 * position. Facts about the device come back directly as text. Sign-in, binding, payment, prices
 * and invitations only start here; their outcomes arrive later in the On... and ...Success or
 * ...Failed methods of this class. The usual order is InitSdk, then Login, whose success leads on
 * to the lobby.
 */
using System.Globalization;
using Orvex.UI;

public partial class SDKManager
{
    /// <summary>
    /// Also serves as the retry of the dialog in OnInitSdkFailed, so it has to bear being called
    /// repeatedly.
    /// </summary>
    public void InitSdk()
    {
        // The version is handed over first, so that it is known when the services start.
        SetGameVersion();
        CallAndroid("initsdk");
    }

    public void SetGameVersion() => CallAndroid("SetGameVersion", GlobalConstants.ClientVersion);

    /// <summary>Signs in on this device; the answer comes as a call.</summary>
    public void Login()
    {
        // Counted before the call, so an attempt is recorded even if no answer follows.
        DataCollectionManager.Instance.LoadDataCollection(3, "");
        CallAndroid("devicelogin");
    }

    /// <param name="tag">One of the TAG_ numbers of <see cref="SDKConstants"/>.</param>
    public void BindThirdUser(int tag) => CallAndroid("bindThirdUser", tag);

    /// <summary>
    /// On success the tag comes back as plain text, and OnUnBindThirdUserSuccess clears the stored
    /// name.
    /// </summary>
    public void UnBindThirdUser(int tag) => CallAndroid("unbindThirdUser", tag);

    /// <summary>
    /// A success signs in with the new account and restarts the game; a failure restarts it as
    /// well.
    /// </summary>
    public void SwitchThirdUser(int tag) => CallAndroid("switchUser", tag);

    public void ShowZephUserCenter() => CallAndroid("SDKUserProfile");

    public void ShowSDKUserProfile() => CallAndroid("SDKUserProfile");

    /// <summary>
    /// SignInWith copies this and GetCpId into the player model, from where they go into the lobby
    /// login.
    /// </summary>
    public string GetAppId() => CallAndroid("GetAppId");

    public string GetCpId() => CallAndroid("GetCpId");

    public void ExitGame() => CallAndroid("ExitGame");

    /// <summary>
    /// Takes finished text. The toasts of the callbacks go through Dialogs with a text key instead.
    /// </summary>
    public void ShowToast(string content) => CallAndroid("ShowToast", content);

    public void GoMarket() => CallKnownAndroid("goMarket");

    /// <summary>Counts something the player did.</summary>
    public void SendSDKTrackGameEvent(string eventName, string key, string value) =>
        CallKnownAndroid("SDKTrackGameEvent", eventName, key, value);

    // Facts about the device

    public string GetOs() => CallAndroid("GetOs");

    /// <summary>
    /// Asked anew for each lobby login, together with the model and the language, to fill
    /// gameInfos.
    /// </summary>
    public string GetOsVersion() => CallAndroid("GetOsVersion");

    public string GetModel() => CallAndroid("GetModel");

    public string GetLanguage() => CallAndroid("GetLanguage");

    public string GetCountry() => CallAndroid("GetCountry");

    public string GetGpsAdid() => CallAndroid("GetGpsAdid");

    public string GetAndroidId() => CallAndroid("GetAndroidId");

    public string GetAdjustAdid() => CallAndroid("GetAdjustAdid");

    public string GetFCMToken() => CallAndroid("GetFCMToken");

    /// <summary>
    /// An identifier of Apple's devices, so nothing is asked of Android; callers get an empty text.
    /// </summary>
    public string GetIdfa() => "";

    public string GetIdfv() => "";

    /// <summary>
    /// Asks the store for the player's money. The outcome comes as a call; what was bought comes from the server, which has issued the
    /// order.
    /// </summary>
    public void GPPay(string productSn, string productId, string orderId, string goodsName, double amount, string currency, string uid)
    {
        // Stays open until EndPayment hides it, whatever the outcome.
        WindowManager.ShowWindow(WindowType.Window_SdkPayLoading);
        DataCollectionManager.Instance.LoadSdkPayData(330003, GlobalConstants.GloablPurchaseGUid, "", "", "", "", null);
        var player = PlayerModel.Instance;
        var id = Text(player.ID);
        // The arguments are matched by position, and most are texts, so a swapped pair would still
        // compile. The amount is written culture-free: 4.99 stays "4.99" where the device's
        // language would write "4,99".
        CallAndroid(
            "ReqZephPay",
            id,
            player.Name ?? "",
            Text(player.Level),
            GlobalConstants.ServerId,
            productId,
            orderId,
            productSn,
            currency,
            amount.ToString("G", CultureInfo.InvariantCulture),
            goodsName,
            id
        );
    }

    /// <summary>Asks the store what the goods cost; the answer comes as a call.</summary>
    public void GetGoodsPriceList() =>
        CallAndroid(
            "GetGoodsPriceList",
            string.Join(",", ConfRechargeType.array.Select(static r => r.googleProductId).Where(static id => id.Length > 0))
        );

    // Support pages

    public void ShowLocalFaq() => CallAndroid("SDKUserLocalFAQ");

    public void ShowAllFaqs() => CallAndroid("SDKUserFAQ");

    /// <summary>
    /// Opens the same page as ShowAllFaqs; no argument selects an entry.
    /// </summary>
    public void ShowSingleFaq() => CallAndroid("SDKUserFAQ");

    public void ShowSingleTarotFaq() => CallAndroid("SDKUserFAQ");

    public void ShowCSFaqSection() => CallAndroid("SDKUserFAQ");

    public void ShowConversation() => CallAndroid("SDKPresentOnlineChat");

    /// <summary>
    /// The count arrives in GetServiceUnReadCount, which passes it on as a notification if it is a
    /// number.
    /// </summary>
    public void GetServeceUnReadMsg() => CallAndroid("GetServeceUnReadMsg");

    // Notices, invitations, sharing

    public void SubScriptToTopic(string topic) => CallAndroid("SubScriptToTopic", topic);

    public void UnSubScriptToTopic(string topic) => CallAndroid("UnSubScriptToTopic", topic);

    /// <param name="type">One of the NOTIFY_ numbers of <see cref="SDKConstants"/>.</param>
    public void LocalPushOnce(int id, int type, string title, string content, int delaySeconds) =>
        CallAndroid("LocalPushOnce", id, type, title, content, delaySeconds);

    /// <summary>
    /// Takes the id that was given to LocalPushOnce.
    /// </summary>
    public void CancelLocalPushOnce(int id) => CallAndroid("CancelLocalPushOnce", id);

    public void CancelAllLocalPushOnce() => CallAndroid("CancelAllLocalPushOnce");

    /// <summary>
    /// The id comes last here but first in LocalPushOnce; both are plain ints, so the compiler
    /// won't notice a mix-up.
    /// </summary>
    public void StartLocalPushEveryDay(int hour, int minutes, int type, string title, string content, int messageId) =>
        CallAndroid("StartLocalPushEveryDay", hour, minutes, type, title, content, messageId);

    public void CancelLocalPushEveryDay(int messageId) => CallAndroid("CancelLocalPushEveryDay", messageId);

    /// <summary>Cancels all of them; the id is not looked at.</summary>
    public void CancelAllLocalPushEveryDay(int messageId) => CallAndroid("CancelAllLocalPushEveryDay");

    /// <summary>
    /// A success opens the share dialog straight away through ShowSysShare, so call it only when
    /// the player wants to invite somebody.
    /// </summary>
    public void GetInviteCode() => CallAndroid("GetInviteCode");

    /// <summary>
    /// An empty code sends nothing, and so neither CheckInviteInfoSuccess nor CheckInviteInfoFailed
    /// follows.
    /// </summary>
    public void CheckInviteInfo(string? code)
    {
        if (!string.IsNullOrEmpty(code))
            CallAndroid("CheckInviteInfo", code);
    }

    /// <summary>
    /// Without content nothing opens; the title may be empty, as it is for invitations.
    /// </summary>
    public void ShowSysShare(string title, string? content)
    {
        if (!string.IsNullOrEmpty(content))
            CallAndroid("ShowSysShare", title, content);
    }
}
