/// <summary>Takes the tutorial's trace lines, which a shipped game doesn't keep.</summary>
public class GuideModuleManager : Singleton<GuideModuleManager>
{
    public static void LocalLog(string logStr, string colorStr = "") { }
}
