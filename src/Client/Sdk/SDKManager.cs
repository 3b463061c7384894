/// <summary>
/// The one way to the publisher's services around the game: sign-in, payment, support, notices, sharing. Calls go out by name
/// and are inert while the configuration hides the sign-in; answers come back as calls of this component's operations.
/// </summary>
public partial class SDKManager : Component
{
    static SDKManager? instance;

    IActivity? m_androidObj;

    /// <summary>The component of the scene's object "SDKManager"; null in a scene without it.</summary>
    public static SDKManager? Instance
    {
        get
        {
            if (instance == null)
                instance = SceneObject.Find("SDKManager")?.GetComponent<SDKManager>();
            return instance;
        }
    }

    /// <summary>Whether the screen has a cut-out that the interface must avoid.</summary>
    public static bool IsDriftScreen => CutOut.Exists;

    /// <summary>Top and bottom margins of such a screen.</summary>
    public static string SafeArea => $"{CutOut.Margins.Top}&{CutOut.Margins.Bottom}";

    protected override void OnCreate()
    {
        instance = this;
        LanguageManager.Instance.FirstLanguage = CommonUtil.GetLanguageFromSDK;
    }

    protected override void OnStart() => InitCrashReportSDK();

    /// <summary>Calls a service; the first call finds the activity.</summary>
    string CallAndroid(string method, params object[] arguments)
    {
        if (GameConfigManager.Instance.HideSDKLogin)
            return "";
        m_androidObj ??= Activity.Current;
        return m_androidObj?.Call(method, arguments) ?? "";
    }

    /// <summary>Calls a service only when an earlier call has found the activity.</summary>
    void CallKnownAndroid(string method, params object[] arguments)
    {
        if (!GameConfigManager.Instance.HideSDKLogin)
            m_androidObj?.Call(method, arguments);
    }
}
