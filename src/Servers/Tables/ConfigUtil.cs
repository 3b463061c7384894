/*
 * Finds the table classes by reflection and gives out their files' contents. LoadAll stores the
 * folder and starts each class that has an Add_Item method; LoadRes resolves names against that
 * folder, so LoadAll must come first.
 */
using System.Diagnostics;
using System.IO.Compression;
using System.Reflection;

/// <summary>Gives the table classes their files out of the game's package.</summary>
public static class ConfigUtil
{
    static readonly Lock Loading = new();
    static string folder = "";

    public static TableLog Log { get; } = new(LogInfo, LogWarning, LogError);

    /// <summary>Reads every table, once in a process.</summary>
    public static void LoadAll(string tableFolder)
    {
        lock (Loading)
        {
            // A folder that is set also marks the tables as loaded, so a second call returns at
            // once, even with another path.
            if (folder.Length > 0)
                return;
            folder = tableFolder;
            foreach (
                var type in Assembly.GetExecutingAssembly().GetTypes().Where(type => type.GetMethod(nameof(ConfItem.Add_Item)) != null)
            )
                TableClasses.Init(type.Name["Conf".Length..]);
        }
    }

    public static void LoadRes(string name, Action<string, byte[]?, long> onLoadFile)
    {
        var path = Path.Combine(folder, name);
        if (!File.Exists(path))
        {
            // A missing file raises no exception: the callback gets null and 404.
            onLoadFile(name, null, 404);
            return;
        }
        using var inflated = new MemoryStream();
        // The inner block closes the file before the callback runs.
        using (var file = new DeflateStream(File.OpenRead(path), CompressionMode.Decompress))
            file.CopyTo(inflated);
        onLoadFile(name, inflated.ToArray(), 200);
    }

    public static void RemoveAsset(string name) { }

    public static void LogInfo(string text) => Trace.TraceInformation(text);

    public static void LogWarning(string text) => Trace.TraceWarning(text);

    public static void LogError(string text) => Trace.TraceError(text);
}
