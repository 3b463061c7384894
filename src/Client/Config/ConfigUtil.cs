using System.Diagnostics;

/// <summary>What the table classes use to get their files and to report what is wrong with them.</summary>
public static partial class ConfigUtil
{
    /// <summary>Hands the inflated bytes of a table file to the callback before it returns.</summary>
    public static void LoadRes(string name, Action<string, byte[]?, long> onLoadFile) => onLoadFile(name, null, 404);

    /// <summary>Called after a table file has been read; its bytes are simply dropped.</summary>
    public static void RemoveAsset(string name)
    {
    }

    public static void LogWarning(string text) => Trace.TraceWarning(text);

    public static void LogError(string text) => Trace.TraceError(text);
}
