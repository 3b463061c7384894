/*
 * Logs when it is made, started and released, and names the classes to patch in, the two hook
 * classes last.
 */
namespace hot;

public sealed class hotApp
{
    public hotApp() => LogHub.Info("hotApp made");

    public List<string> GetTypeNeedFixed() =>
        ["Md5Patch", "NoSuchClass", "CurvePatch", "LinuxPatch", "WindowsPatch", "MacPatch", "FailingHooks", "Hooks"];

    public void Init() => LogHub.Info("hotApp Init");

    public void ReleaseAll() => LogHub.Info("hotApp ReleaseAll");

    /// <summary>
    /// "ab" three times gives "ababab"; zero times gives an empty string, and a negative count
    /// throws.
    /// </summary>
    public static string Greet(string name, int times) => string.Concat(Enumerable.Repeat(name, times));

    // Private and internal members of the game are open to a patch.
    public static bool IsLoaded() => hotMgr.appdomain!.Owns(typeof(hotApp)) && hotMgr.msgParserMethod == null;
}
