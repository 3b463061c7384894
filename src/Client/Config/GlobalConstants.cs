using System.Globalization;

/// <summary>Addresses, versions and flags that the whole game shares. The start, the login and the update change them.</summary>
public class GlobalConstants
{
    public const string UICameraName = "UICamera";
    public const string ZoneId = "1";
    public const string ZoneName = "1";

    // Advert units belong to the publisher; a build without adverts has none.
    public const string FB_PLACEMENT_ID = "000000000000000_000000000000000";
    public const string MOPUB_PLACEMENT_ID = "00000000000000000000000000000000";

#if DEBUG
    public static bool IsRelease => false;
#else
    public static bool IsRelease => true;
#endif

    public static string ServerId = "1";

    public static string Ip = "127.0.0.1";
    public static int Port = 8780;
    public static string backupIp = Ip;
    public static int backupPort = 8780;
    public static string ChatIp = "127.0.0.1";
    public static int ChatPort = 8781;
    public static string backupChatIp = ChatIp;
    public static int backupChatPort = 8781;

    /// <summary>Seconds; read them through the two getters, which know the client settings.</summary>
    public static float HttpConnectTimeOut;
    public static float HttpTimeOut = 10;

    public static string GameLobbyCheckLogin = "http://127.0.0.1:9002/api?type=login";
    public static string NoticeUrl = "http://127.0.0.1:8099/notice/notice_{0}.json";
    public static string GameLobbyCheckLoginOnline = "https://lobby.kettlehelm.example/api?type=login";
    public static string NoticeUrlOnline = "https://content.kettlehelm.example/heros/notice/notice_{0}.json";
    public static string GameUpdateUrlOnline = "https://content.kettlehelm.example/heros/client/ZombieClientSetting.xml";
    public static string GameUpdateUrl = "http://127.0.0.1:8099/ClientSetting.xml";

    /// <summary>For when the tables name no survey; {0} is the player.</summary>
    public static string SurveyUrl = "https://kettlehelm.example/survey?player={0}";

    public static string AssetTestUrl = "http://127.0.0.1:8099/zombie/";
    public static string AssetOnlineUrl = "https://content.kettlehelm.example/heros/client/upd/";

    /// <summary>The purchase order in progress.</summary>
    public static string GloablPurchaseGUid = "0";

    // Keys of the settings store.
    public static string HasGetRewardVideo = "HasGetRewardVideo";
    public static string CurrentRewardVideoType = "CurrentRewardVideoType";
    public static string CurrentMineVideoTeam = "CurrentMineVideoTeam";
    public static string HttpMethod = "HttpMethod";
    public static string SHOW_FIRST_PAY = "SHOW_FIRST_PAY";
    public static string SHOW_FIRST_PAY_GET_REWARD = "SHOW_FIRST_PAY_GET_REWARD";

    public static string GameStoreUrl = "";

    /// <summary>Pre-game loading has finished.</summary>
    public static bool isGameFinish;

    /// <summary>The first battle is being loaded ahead, before there is a player.</summary>
    public static bool isBeforLoadGuideBattle;

    public static string ClientVersion = "";
    public static int AssetVersion = 1;
    public static int ExcelDataVersion = 1;
    public static int FileListVersion = 1;

    public static InitializeState initializeState;

    /// <summary>The update brought new patch code, or new tables: the login window loads them again.</summary>
    public static bool isCodeReload;
    public static bool isExcelReload;

    /// <summary>The kind of friend invitation that was shown last.</summary>
    public static int inviteType = InviteReward.ForInviting;

    /// <summary>How decimal numbers are written in tables and settings: digits and one full stop, nothing else.</summary>
    public static readonly NumberStyles styleF = NumberStyles.AllowDecimalPoint;
    public static readonly CultureInfo cultureF = CultureInfo.CreateSpecificCulture("zh-CN");

    public static Vector3 MainGemPos = new(1.7f, 4.7f, 0);
    public static bool IS_RELOGIN_SERVER;

    /// <summary>The camera of the map that is open; null over none.</summary>
    public static ScreenMoveCtl? ScreenMoveCtl;

    static Camera? uiCamera;

    /// <summary>The camera of the interface, or null when the scene has none.</summary>
    public static Camera? UICamera
    {
        get
        {
            if (uiCamera == null)
                uiCamera = EngineUtil.GetCamera(UICameraName, "");
            return uiCamera;
        }
    }

    public static string GetGameLobbyCheckLoginUrl() => IsOnline ? GameLobbyCheckLoginOnline : GameLobbyCheckLogin;

    public static string GetNoticeUrl() => IsOnline ? NoticeUrlOnline : NoticeUrl;

    public static string GetAssetUrl() => IsOnline ? AssetOnlineUrl : AssetTestUrl;

    /// <summary>The address of the version document, with the time so that no cache answers.</summary>
    public static string GetUpdateUrl()
    {
        var url = IsOnline ? ConfClientSetting.Get("CLIENT_SETTING_ANDROID")?.value ?? GameUpdateUrlOnline : GameUpdateUrl;
        LogHub.Info("sdk----------GameUpdateUrl----" + url);
        return url + "?time=" + TimeHelper.GetCurrentUTC();
    }

    /// <summary>Seconds that a request may take.</summary>
    public static float GetHttpTimeOut() => HttpTimeOut = Setting("HTTP_TIMEOUT", HttpTimeOut);

    /// <summary>Seconds that connecting may take.</summary>
    public static float GetHttpConnectionTimeOut() => HttpConnectTimeOut = Setting("HTTP_CONNECTION_TIMEOUT", HttpConnectTimeOut);

    static bool IsOnline => GameConfigManager.Instance.OnLineUrlLogin;

    static float Setting(string key, float absent) =>
        ConfClientSetting.Get(key) is { } setting ? float.Parse(setting.value, styleF, cultureF) : absent;
}
