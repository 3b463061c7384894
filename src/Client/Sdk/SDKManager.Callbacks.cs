/*
 * Turns the outcomes that the publisher's services report into stored player data, notifications,
 * dialogs or a next request. Messages come as JSON or as plain text; LoginMessage reads the
 * sign-in, while Text and Number pick single members. A good sign-in runs through SignInWith,
 * which fills PlayerModel and then hands the login to StartGameLobby, whose answer decides later
 * whether the player gets in. Payment outcomes meet in EndPayment, account bindings in
 * StoreBindings or StoreName.
 */
using System.Globalization;
using System.Text.Json;

/// <summary>What the publisher's services answer. They call these operations by name, in a later frame.</summary>
public partial class SDKManager
{
    // The start

    public void OnInitSdkSucess(string? message)
    {
        DataCollectionManager.Instance.LoadDataCollection(2, "");
        GameUpdateManager.StartCheckForceUpdate(1);
        // Set after the update check has been started, so whatever StartCheckForceUpdate runs
        // directly still sees the earlier state.
        GlobalConstants.initializeState = InitializeState.SDKInitSucceed;
    }

    /// <summary>Without the services nobody can sign in: the dialog's button tries again.</summary>
    public void OnInitSdkFailed(string? message)
    {
        DataCollectionManager.Instance.LoadDataCollection(1, "");
        CommonUtil.ShowSignInError(InitSdk);
    }

    public void OnZephInitSdkSucess(string? message) { }

    // Signing in

    public void OnLoginSucess(string? message)
    {
        TipManager.HideWifiTips();
        DataCollectionManager.Instance.LoadDataCollection(5, "");
        LogHub.Info("The publisher's sign-in succeeded.");
        // Without a readable login there is nothing to send to the lobby, so the platform type,
        // the player's data and the state stay as they were.
        if (LoginMessage.Read(message) is not { } login)
        {
            CommonUtil.ReSdkLogin();
            return;
        }
        // The attribution id is optional: a message without it leaves the earlier AppflyerId in
        // place instead of clearing it.
        if (LoginMessage.ReadObject(message) is { } root && Text(root, "appsflyerId") is { } attribution)
            PlayerModel.Instance.AppflyerId = attribution;
        GameConfig.PlatformType = 7;
        SignInWith(login);
        // SignInWith doesn't wait for the lobby, so this state means that the publisher accepted
        // the player, not that the lobby did.
        GlobalConstants.initializeState = InitializeState.SDKLoginSucceed;
    }

    public void OnLoginFailed(string? message)
    {
        LogHub.Info("The publisher's sign-in failed: " + message);
        DataCollectionManager.Instance.LoadDataCollection(4, message ?? "");
        NotificationManager.Instance.Notify(ApplicationCMD.LOGIN_Faild);
    }

    public void OnSwitchThirdUserSuccess(string? message)
    {
        LogHub.Info("The account was switched.");
        if (LoginMessage.Read(message) is not { } login)
            return;
        // The new account has to be in PlayerModel before the restart. The lobby login begun here
        // may overlap with another one, which LoginFailed takes into account.
        SignInWith(login);
        Orvex.Net.NetConnectManager.Instance.SDkSwitchUserAndRestartGame();
    }

    public void SwitchAccount() => Orvex.Net.NetConnectManager.Instance.SDkSwitchUserAndRestartGame();

    public void OnSwitchThirdUserFailed(string? message) => SwitchAccount();

    public void SDKZephLogoutSuccess() { }

    public void SDKZephLogoutFailed() { }

    // Accounts at other services

    public void OnBindZephUserSuccess(string? message)
    {
        // The message is taken as the complete list of bindings: a key that it lacks is stored as
        // an empty text and so clears the earlier value.
        if (LoginMessage.ReadObject(message) is { } root)
            StoreBindings(key => Text(root, key) ?? "");
    }

    public void OnBindThirdUserSuccess(string? message)
    {
        // All or nothing: without a numeric Tag and a Name, neither the model nor the screen
        // changes.
        if (LoginMessage.ReadObject(message) is not { } root || Number(root, "Tag") is not { } tag || Text(root, "Name") is not { } name)
            return;
        // Stored before the notification, so that listeners reading the model find the new name.
        StoreName(tag, name);
        NotificationManager.Instance.Notify(ApplicationCMD.SDK_BIND_USER_SUCCESS, tag);
        ShowToastOf("account_bind_successful_txt", LabelOf(tag));
    }

    public void OnBindThirdUserFailed(string? message)
    {
        if (LoginMessage.ReadObject(message) is not { } root || Number(root, "Tag") is not { } tag || Number(root, "Code") is not { } code)
            return;
        // A code outside these cases passes without a toast.
        switch (code)
        {
            case SDKConstants.CODE_FAILED or SDKConstants.CODE_CANCEL or SDKConstants.CODE_TIMEOUT:
                ShowToastOf("account_bind_failed_txt", tag == SDKConstants.TAG_GAMECENTER ? "" : LabelOf(tag));
                break;
            case SDKConstants.CODE_USER_HASBINDED:
                ShowToastOf("account_change_bind_repeat_001");
                break;
            case SDKConstants.CODE_HAVEONE_NOTALLOW:
                ShowToastOf("account_change_bind_repeat_002");
                break;
        }
    }

    public void OnUnBindThirdUserSuccess(string? message)
    {
        // The message is the bare tag, such as "3", and not JSON. Null or anything but a whole
        // number changes nothing.
        if (!int.TryParse(message, CultureInfo.InvariantCulture, out var tag))
            return;
        StoreName(tag, "");
        NotificationManager.Instance.Notify(ApplicationCMD.SDK_BIND_USER_SUCCESS, message);
    }

    public void OnUnBindThirdUserFailed(string? message) => ShowToastOf("account_unlock_failed_txt");

    // Payment

    public void OnPaySuccess(string? message)
    {
        var root = LoginMessage.ReadObject(message);
        // Runs even if the message can't be read: the order numbers are then reported as empty
        // texts, and the loading window still closes.
        EndPayment(
            "0",
            root is { } r ? Text(r, "sdkOrderId") : null,
            "",
            root is { } o ? Text(o, "coOrderId") : null,
            null,
            showError: false
        );
    }

    public void OnPayFailed(string? message)
    {
        var root = LoginMessage.ReadObject(message);
        EndPayment("2", "", root is { } r ? Text(r, "errorCode") : null, "", root is { } m ? Text(m, "errorMsg") : null, showError: true);
    }

    /// <summary>
    /// Cancelling has its own status in the report, but the player sees the same error window as
    /// after a failure.
    /// </summary>
    public void OnPayCancel() => EndPayment("1", "", "", "", null, showError: true);

    public void OnGetGoodListSuccess(string? message)
    {
        if (string.IsNullOrEmpty(message))
            return;
        using var document = JsonDocument.Parse(message);
        foreach (var price in document.RootElement.EnumerateArray())
        {
            // An entry that lacks one of the four members ends the loop: if the second of three
            // does, the first price stays stored and the third isn't read.
            if (
                (Text(price, "productId"), Text(price, "price"), Text(price, "priceMicros"), Text(price, "currencyCode"))
                is not
                ({ } id, { } shown, { } micros, { } currency)
            )
                return;
            ShopModel.Instance.SetStorePrice(id, shown, micros, currency);
        }
    }

    public void OnGetGoodListFailed()
    {
        // Waiting calls are dropped first, so that repeated failures leave one retry pending
        // instead of a growing number.
        CancelCalls(GetGoodsPriceList);
        CallLater(GetGoodsPriceList, 30);
    }

    // Invitations and support

    public void GetInviteCodeSuccess(string? message)
    {
        if (LoginMessage.ReadObject(message) is not { } root)
            return;
        // With a page P and the code K7, the shared text gets P?code=K7; with a missing or empty
        // page it gets K7.
        var code = Text(root, "InviteCode");
        // Without a page that everybody can open, the code alone does.
        var invitation = Text(root, "InviteUrl") is { Length: > 0 } page ? $"{page}?code={code}" : code;
        ShowSysShare("", TextOf("Mail.invite_friend.invite.sharetext", invitation));
    }

    public void GetInviteCodeFailed(string? message) => LogHub.Info("No invitation code: " + message);

    public void CheckInviteInfoSuccess() { }

    public void CheckInviteInfoFailed(string? message) => NotifyNumber(ApplicationCMD.INVITE_INFO_FAILED, message);

    public void GetServiceUnReadCount(string? message) => NotifyNumber(ApplicationCMD.GET_UNREAD_SERVICE_MSG_COUNT, message);

    /// <summary>
    /// Shared by a sign-in and a switch of the account, so both leave the same fields in
    /// PlayerModel before the lobby is asked.
    /// </summary>
    void SignInWith(LoginMessage login)
    {
        StoreBindings(key => login[key]);
        var player = PlayerModel.Instance;
        player.SetSdkId(login.UserId);
        player.SetToken(login.Sign);
        // This is JSON that later travels as a text member inside the JSON body of the lobby
        // login.
        player.SetExtInfo(FlatJson.WriteTexts(("sign", login.Sign), ("timeStamp", login["TimeStamp"])));
        player.SetChannelAction(login["ChannelAction"]);
        player.SetChannelId(login["ChannelId"]);
        player.SetAppId(GetAppId());
        player.SetCpId(GetCpId());
        player.SetDeviceId(login["DeviceId"]);
        // Most arguments are read back from the model, so the setters above have to run first;
        // otherwise the lobby would get the previous account's values.
        StartGameLobby(
            login.UserId,
            login.Token,
            player.cpId,
            player.appId,
            player.channelId,
            player.channelAction,
            player.extInfo,
            player.deviceId
        );
    }

    /// <summary>
    /// Overwrites the flags and names of five services at once. GameCenterName isn't among them and
    /// changes only through StoreName.
    /// </summary>
    static void StoreBindings(Func<string, string> value)
    {
        var player = PlayerModel.Instance;
        player.IsGoogle = value("is_gp_bind");
        player.GoogleName = value("gp_name");
        player.IsTw = value("is_tw_bind");
        player.TwName = value("tw_name");
        player.IsLine = value("is_line_bind");
        player.LineName = value("line_name");
        player.IsFB = value("is_fb_bind");
        player.FBName = value("fb_name");
        player.IsNaver = value("is_naver_bind");
        player.NaverName = value("naver_name");
    }

    /// <summary>
    /// Changes a single name and leaves the bind flags alone; an empty name marks an unbound
    /// account. Tags other than these three are ignored.
    /// </summary>
    static void StoreName(int tag, string name)
    {
        var player = PlayerModel.Instance;
        if (tag == SDKConstants.TAG_GOOGLE)
            player.GoogleName = name;
        else if (tag == SDKConstants.TAG_FACEBOOK)
            player.FBName = name;
        else if (tag == SDKConstants.TAG_GAMECENTER)
            player.GameCenterName = name;
    }

    /// <summary>
    /// An unknown tag gives an empty label, so the toast still appears, only without a service's
    /// name.
    /// </summary>
    static string LabelOf(int tag) =>
        tag switch
        {
            SDKConstants.TAG_GOOGLE => TextOf("google_play_txt"),
            SDKConstants.TAG_FACEBOOK => TextOf("facebook_txt"),
            SDKConstants.TAG_GAMECENTER => TextOf("gamecenter_txt"),
            _ => "",
        };

    static void ShowToastOf(string key, params object[] args) => Dialogs.Toast(key, args);

    /// <summary>
    /// Null or text that isn't a whole number is dropped, so listeners get an int or no
    /// notification.
    /// </summary>
    static void NotifyNumber(string name, string? number)
    {
        if (int.TryParse(number, CultureInfo.InvariantCulture, out var value))
            NotificationManager.Instance.Notify(name, value);
    }

    /// <summary>
    /// Status "0" stands for success, "1" for a cancelled payment and "2" for a failure. The
    /// purchase id is the one that GPPay reported at the start, which ties both reports together.
    /// </summary>
    static void EndPayment(string status, string? storeOrder, string? failCode, string? order, string? error, bool showError)
    {
        DataCollectionManager.Instance.LoadSdkPayData(
            330004,
            GlobalConstants.GloablPurchaseGUid,
            status,
            storeOrder ?? "",
            failCode ?? "",
            order ?? "",
            error
        );
        // Closes the window that GPPay opened. Every payment outcome has to come through here, or
        // the player would be left behind it.
        WindowManager.HideWindow(WindowType.Window_SdkPayLoading);
        if (showError)
            WindowManager.ShowWindow(WindowType.Window_RechargeError);
    }
}
