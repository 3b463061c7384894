/// <summary>
/// Replaces methods of Md5Util and BezierCurve2 with static ones, which take the instance as a
/// first argument where there is one. Md5SumFile and KeepStart hand on to a static Hotfix field and
/// change only what goes in or comes out. Three classes replace the same Evaluate under different
/// Platform attributes, and each returns its own platform's number, so the result tells which one
/// is in force.
/// </summary>
[ReplaceType(typeof(Md5Util))]
public static class Md5Patch
{
    public static Hotfix __Hotfix_Md5SumFile = null!;

    [ReplaceFunction]
    public static string Md5SumFile(string fileName) => "patched " + __Hotfix_Md5SumFile.Invoke(null, fileName);
}

[ReplaceType("BezierCurve2")]
public static class CurvePatch
{
    /// <summary>
    /// KeepStart has another name than the method it replaces, so its attribute must spell this
    /// field's name exactly.
    /// </summary>
    static Hotfix __Hotfix_SetPoints_1 = null!;

    // The longer one of two overloads.
    [ReplaceFunction("__Hotfix_SetPoints_1")]
    public static void KeepStart(BezierCurve2 self, Vector3 start, Vector3 end) => __Hotfix_SetPoints_1.Invoke(self, start, start);

    [ReplaceFunction]
    public static int NoSuchMethod() => 0;
}

[AutoInitAndRelease]
public static class FailingHooks
{
    /// <summary>
    /// Throws at each call, so a caller that goes through hotApp's list in order must outlive this
    /// to reach Hooks.
    /// </summary>
    public static void Init() => throw new InvalidOperationException("hook");
}

[AutoInitAndRelease]
public static class Hooks
{
    /// <summary>
    /// Logs True only if Md5SumFile is already replaced by now, since the replacement puts
    /// "patched" before its result.
    /// </summary>
    public static void Init() => LogHub.Info("hook Init, patched: " + Md5Util.Md5SumFile("").StartsWith("patched"));

    public static void Release() => LogHub.Info("hook Release");
}

[Platform("Linux"), ReplaceType(typeof(BezierCurve2))]
public static class LinuxPatch
{
    [ReplaceFunction]
    public static Vector3 Evaluate(BezierCurve2 self, float t) => new((int)PlatformKind.Linux);
}

[Platform("Windows"), ReplaceType(typeof(BezierCurve2))]
public static class WindowsPatch
{
    [ReplaceFunction]
    public static Vector3 Evaluate(BezierCurve2 self, float t) => new((int)PlatformKind.Windows);
}

[Platform("Mac"), ReplaceType(typeof(BezierCurve2))]
public static class MacPatch
{
    [ReplaceFunction]
    public static Vector3 Evaluate(BezierCurve2 self, float t) => new((int)PlatformKind.Mac);
}
