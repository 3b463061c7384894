/// <summary>The choices that are fixed when the package is built. Read them through <see cref="GameConfigManager"/>.</summary>
public class GameConfig
{
    /// <summary>Sent with the login: 1 without a publisher, 7 once the publisher's login has succeeded.</summary>
    public static int PlatformType = 1;
    public static string GameLobbyUrl = "http://127.0.0.1:9002/";

    [FieldInfoDesc("服务器地址类型")]
    public ServerPathType ServerPathValue = ServerPathType.Trunk;

    [FieldInfoDesc("默认加载方式")]
    public LoadAssetMode DefaultLoadMode = LoadAssetMode.Editor;

    /// <summary>The language in which the game starts.</summary>
    [FieldInfoDesc("文本语言版本")]
    public LanguageType LanguageType = LanguageType.English;

    [FieldInfoDesc("关闭热补丁")]
    public bool CloseHotfix;

    /// <summary>Without the publisher's login, the update check still runs.</summary>
    [FieldInfoDesc("是否检测更新")]
    public bool IsCheckUpdate;

    /// <summary>The developer's start: no publisher, and the login window asks for an account name.</summary>
    [FieldInfoDesc("关闭SDK登录")]
    public bool HideSDKLogin;

    /// <summary>Takes the online addresses instead of the ones of the development servers.</summary>
    [FieldInfoDesc("线上地址登录")]
    public bool OnLineUrlLogin;

    /// <summary>Shows the developer's displays.</summary>
    [FieldInfoDesc("测试模式")]
    public bool TestPattern;

    public bool CrashReportDebugMode;

    /// <summary>The short ids of the players whose game writes its log, with commas between them.</summary>
    public string DebugPlayers = "";

    /// <summary>Tells the server of the battle while it runs.</summary>
    [FieldInfoDesc("战斗消息时时同步")]
    public bool IsFightingMsg;

    [FieldInfoDesc("战斗消息同步日志输出")]
    public bool IsFightingMsgLog;

    [FieldInfoDesc("增量资源下载地址", true)]
    public string? remoteDownLoadServerAddr;

    /// <summary>The team editor opens the battle simulator instead of starting a fight.</summary>
    [FieldInfoDesc("战斗PVE测试")]
    public bool FightPveTest;

    /// <summary>What the developers' login offers.</summary>
    public ServerPreset[] ServerPresets = [];

    public string? CurrentServerPath;
    public string? CurrentServerDownloadPath;
}
