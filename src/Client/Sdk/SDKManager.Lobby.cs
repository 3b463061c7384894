/*
 * Sends the player's sign-in to the lobby as a JSON POST and turns the answer into server
 * addresses and tokens. StartGameLobby numbers the login and sends it, GameLobbyCheckCallBack
 * judges the answer, and then either TakeLobbyAnswer stores it or LoginFailed decides whether the
 * player hears of it. Several logins can be under way at once; three counters tell whether a
 * failure still matters. They have no lock, so sending and answering have to run on one thread.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;
using Orvex.Net;

/// <summary>The lobby checks the publisher's sign-in and tells where the game and chat servers are.</summary>
public partial class SDKManager
{
    /// <summary>
    /// The number of the newest login, counting also those that are turned down before a request is
    /// made.
    /// </summary>
    int sentLogins;
    /// <summary>
    /// The highest login number that a success has settled; failures up to it stay silent.
    /// </summary>
    int coveredLogins;
    /// <summary>
    /// Requests sent but not yet answered. Each needs exactly one call of GameLobbyCheckCallBack,
    /// or later failures would stay hidden.
    /// </summary>
    int openLogins;

    /// <summary>Sends the login that the player model holds once more.</summary>
    public void ReConnectGameLobby()
    {
        var player = PlayerModel.Instance;
        StartGameLobby(
            player.SdkId,
            player.token,
            player.cpId,
            player.appId,
            player.channelId,
            player.channelAction,
            player.extInfo,
            player.deviceId
        );
    }

    public void StartGameLobby(
        string? userId,
        string? token,
        string? cpId,
        string? appId,
        string? channelId,
        string? channelAction,
        string? extInfo,
        string? deviceId
    )
    {
        // Becomes one text member of the body, so the lobby has to parse it as JSON a second time.
        var gameInfos = FlatJson.WriteTexts(
            ("model", GetModel()),
            ("os_version", GetOsVersion()),
            ("packageName", RunPlatformHelper.PackageName),
            ("gameVersion", GlobalConstants.ClientVersion),
            ("language", GetLanguage()),
            ("deviceId", deviceId)
        );
        var body = FlatJson.WriteTexts(
            ("userId", userId),
            ("token", token),
            ("cpId", cpId),
            ("appId", appId),
            ("channelId", channelId),
            ("channelAction", channelAction),
            ("extInfo", extInfo),
            ("gameInfos", gameInfos)
        );
        // Taken before the address is checked, because LoginFailed needs a number for a login that
        // is turned down here too.
        var login = ++sentLogins;
        var address = GlobalConstants.GetGameLobbyCheckLoginUrl();
        // The body carries the player's token, so it goes only to an absolute address that
        // KeepsSecrets accepts. Otherwise the login fails at once, without counting as open.
        if (!Uri.TryCreate(address, UriKind.Absolute, out var lobby) || !WebRequest.KeepsSecrets(lobby))
        {
            LogHub.Warning($"No login is sent to {address}: the way there isn't safe.");
            LoginFailed(login);
            return;
        }
        // Raised before Send, so that even an immediate answer finds its own request counted.
        openLogins++;
        var request = new WebRequest(address, "POST")
        {
            Body = Encoding.UTF8.GetBytes(body),
            Limit = GlobalConstants.GetHttpTimeOut(),
            ConnectLimit = GlobalConstants.GetHttpConnectionTimeOut(),
            OnAnswer = answer => GameLobbyCheckCallBack(answer, login),
        };
        request.Headers["Content-Type"] = "application/json; charset=UTF-8";
        request.Send();
    }

    void GameLobbyCheckCallBack(WebRequest request, int login)
    {
        // Lowered before any branch, because LoginFailed takes a count above zero as another login
        // still running.
        openLogins--;
        LogHub.Info(string.Create(CultureInfo.InvariantCulture, $"time collect=====sendtolobby======={Clock.RealTime:0.000}"));
        var funnel = DataCollectionManager.Instance;
        funnel.LoadDataCollection(13, "");
        if (request.State != WebState.Finished)
        {
            LogHub.Info("sdk-----------GameLobbyCheckCallBack----timeout");
            funnel.LoadDataCollection(15, request.State.ToString());
            if (request.State is WebState.TimedOut or WebState.ConnectionTimedOut)
                AccountModel.OnLoginTimeOut();
            LoginFailed(login);
            return;
        }
        LogHub.Info($"sdk-----------GameLobbyCheckCallBack-StatusCode--{request.StatusCode}");
        if (request.StatusCode != 200)
        {
            funnel.LoadDataCollection(15, string.Create(CultureInfo.InvariantCulture, $"response.StatusCode={request.StatusCode}"));
            // The body of an error answer is passed on, since it may hold the "trouble" that
            // LoginFailed shows.
            LoginFailed(login, LoginMessage.ReadObject(request.Text));
            return;
        }
        funnel.LoadDataCollection(14, "");
        var answer = LoginMessage.ReadObject(request.Text);
        // A missing or non-numeric "ok" reads as null, which also differs from 1 and so counts as
        // a refusal.
        if (answer is { } refused && Number(refused, "ok") != 1)
        {
            funnel.LoadDataCollection(15, request.Text);
            LogHub.Error($"sdk--------------GameLobbyCheckCallBack-fail--{Number(refused, "ok")}");
        }
        // A success settles every login sent so far, not just its own: if 1 succeeds while 2 is
        // under way, coveredLogins becomes 2 and a later failure of 2 stays silent.
        if (answer is not { } root || !TakeLobbyAnswer(root))
            LoginFailed(login);
        else
            coveredLogins = sentLogins;
    }

    /// <summary>
    /// After a switch of the account two logins run: the player hears of a failure only if the other doesn't get through.
    /// </summary>
    /// <param name="answer">May name what keeps the servers from saving, which the player can mend.</param>
    void LoginFailed(int login, JsonElement? answer = null)
    {
        // If logins 1 and 2 both fail, the first finds openLogins at 1 and returns; the second
        // finds 0 and, with coveredLogins still below 2, tells the player.
        if (openLogins > 0 || login <= coveredLogins)
            return;
        if (answer is { } told && Text(told, "trouble") is { } trouble)
            CommonUtil.ShowSignInError(Login, "trouble_title", TextOf(trouble, Text(told, "folder")));
        else
            CommonUtil.ReSdkLogin();
    }

    /// <summary>
    /// Stores the servers' addresses and the lobby's token; false, with nothing stored, for a refusal or an incomplete answer.
    /// </summary>
    static bool TakeLobbyAnswer(JsonElement answer)
    {
        // Everything required is read before the first value is stored, so a refused answer can't
        // leave a mix of old and new servers.
        if (
            Number(answer, "ok") != 1
            || Number(answer, "respCode") != 200
            || Text(answer, "token") is not { } token
            || Text(answer, "uid") is not { } uid
            || Address(answer, "serverHost", "serverPort") is not { } game
            || Address(answer, "chatServerHost", "chatServerPort") is not { } chat
        )
            return false;
        NetManager.Instance.ClearDnsData();
        NewChatNetManager.Instance.ClearDnsData();
        PlayerModel.Instance.SetLobbyToken(token);
        PlayerModel.Instance.SetUid(uid);
        (GlobalConstants.Ip, GlobalConstants.Port) = game;
        (GlobalConstants.ChatIp, GlobalConstants.ChatPort) = chat;
        // Backups are optional: without a usable first entry the earlier backup stays and is
        // handed on below.
        if (FirstBackup(answer, "backupHosts") is { } gameBackup)
            (GlobalConstants.backupIp, GlobalConstants.backupPort) = gameBackup;
        if (FirstBackup(answer, "chatBackupHosts") is { } chatBackup)
            (GlobalConstants.backupChatIp, GlobalConstants.backupChatPort) = chatBackup;
        LogHub.Info($"GlobalConstants.Ip=========={GlobalConstants.Ip}, GlobalConstants.ChatIp=========={GlobalConstants.ChatIp}");
        NetConnectManager.Instance.SetSdkLoginData(
            GlobalConstants.Ip,
            GlobalConstants.Port,
            GlobalConstants.backupIp,
            GlobalConstants.backupPort
        );
        // Sent last, so that listeners find the tokens and addresses in place.
        NotificationManager.Instance.Notify(ApplicationCMD.LOGIN_SUCESS);
        return true;
    }

    /// <summary>
    /// Looks at the first entry only. TryGetProperty throws on anything but an object, which the
    /// caller's check of "ok" has already ruled out.
    /// </summary>
    static (string Host, int Port)? FirstBackup(JsonElement answer, string list) =>
        answer.TryGetProperty(list, out var hosts) && hosts.ValueKind == JsonValueKind.Array && hosts.GetArrayLength() > 0
            ? Address(hosts[0], "outHost", "port")
            : null;

    /// <summary>
    /// Host and port count only together; if either is missing, the result is null.
    /// </summary>
    static (string Host, int Port)? Address(JsonElement element, string host, string port) =>
        Text(element, host) is { } name && Number(element, port) is { } number ? (name, number) : null;

    /// <summary>
    /// Numbers come back as their raw text, and a JSON null as an empty text, so null means only
    /// that the member or the object is missing.
    /// </summary>
    static string? Text(JsonElement element, string key) =>
        element.ValueKind == JsonValueKind.Object && element.TryGetProperty(key, out var value) ? value.ToString() : null;

    /// <summary>
    /// Goes through Text, so 200 and "200" both give 200, while 200.0, spaces or an overflowing
    /// number give null.
    /// </summary>
    static int? Number(JsonElement element, string key) =>
        int.TryParse(Text(element, key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : null;
}
