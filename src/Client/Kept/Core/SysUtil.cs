using System.Diagnostics;
using System.Numerics;
using System.Text;

/// <summary>Small helpers around the system: checks, units, digests and loose comparisons.</summary>
public static class SysUtil
{
    const float Tolerance = 0.00001f;

    public static bool isDebug = true;

    /// <summary>Logs when the value is false, and goes on.</summary>
    public static void Assert(bool val, string msg)
    {
        if (!isDebug || val)
            return;
        LogHub.Info("assert failed:\n" + msg);
        DebugBreak();
    }

    /// <summary>Stops in a debugger that is attached.</summary>
    public static void DebugBreak()
    {
        if (isDebug && Debugger.IsAttached)
            Debugger.Break();
    }

    public static string CreateGUID() => Guid.NewGuid().ToString("N");

    public static int MilliSecToFps(long time) => 1000 / (int)time;

    public static long FpsToMilliSec(int fps) => 1000 / fps;

    public static long TickToMilliSec(long tick) => tick / TimeSpan.TicksPerMillisecond;

    public static long MilliSecToTick(long time) => time * TimeSpan.TicksPerMillisecond;

    public static float MilliSecToSec(long ms) => ms / 1000f;

    public static long SecToMilliSec(float s) => (long)(s * 1000);

    public static string GetAddr(string ip, int port) => $"{ip}:{port}";

    /// <summary>The digest of the text's ASCII bytes in lower-case digits.</summary>
    public static string GetMD5Str(string str) =>
        Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(Encoding.ASCII.GetBytes(str)));

    public static string GetMD5Str(Stream stream) => Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(stream));

    public static Key TransKeyToKeyCode(int key) => (Key)key;

    public static int TransKeyCodeToKey(Key code) => (int)code;

    /// <summary>The text trimmed and in lower case, with underscores for blanks, tabs and hyphens.</summary>
    public static string GetPureStr(string txt) => txt.ToLowerInvariant().Trim().Replace('\t', '_').Replace(' ', '_').Replace('-', '_');

    public static bool StrPureEqual(string txt1, string txt2) => GetPureStr(txt1) == GetPureStr(txt2);

    public static bool DetectEnterKeyInStr(string? str) => str != null && str.EndsWith('\n');

    /// <summary>The text without line ends at its end.</summary>
    public static string? RmEnterKeyInStr(string? str) => str?.TrimEnd('\n', '\r');

    public static bool IsEqual(float f1, float f2) => Math.Abs(f1 - f2) < Tolerance;

    /// <summary>Whether two points are above each other.</summary>
    public static bool IsEqualXZ(Vector3 v1, Vector3 v2) => IsEqual(v1.X, v2.X) && IsEqual(v1.Z, v2.Z);

    public static bool IsEqual(Vector3 v1, Vector3 v2) => IsEqualXZ(v1, v2) && IsEqual(v1.Y, v2.Y);

    /// <summary>An empty object that outlives the scene.</summary>
    public static SceneObject CreateEmptySceneObj(string name) => new(name) { KeepAcrossScenes = true };

    /// <summary>Where a ray meets a plane; false and zero when it doesn't.</summary>
    public static bool RaycastPlane(Vector3 from, Vector3 dir, Plane plane, out Vector3 pos) =>
        RaycastPlane(new Ray(from, Vector3.Normalize(dir)), plane, out pos);

    /// <summary>Where a ray meets a plane; false and zero when it doesn't.</summary>
    public static bool RaycastPlane(Ray ray, Plane plane, out Vector3 pos)
    {
        pos = Vector3.Zero;
        var approach = Vector3.Dot(plane.Normal, ray.Direction);
        var distance = -Plane.DotCoordinate(plane, ray.Origin) / approach;
        if (Math.Abs(approach) < Tolerance || !(distance > 0))
            return false;
        pos = ray.Origin + ray.Direction * distance;
        return true;
    }

    /// <summary>The level direction from one point to another; zero when they are above each other.</summary>
    public static Vector3 MakeOrientation(Vector3 target, Vector3 from)
    {
        var way = (target - from) with { Y = 0 };
        return way.Length() <= Tolerance ? Vector3.Zero : Vector3.Normalize(way);
    }
}
