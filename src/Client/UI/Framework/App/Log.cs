namespace Orvex.UI;

public enum LogLevel
{
    INFO = 1,
    WARN,
    ERROR,
}

/// <summary>A line that the console caught.</summary>
public sealed record LogInfo(string logString, string stackTrace, LogKind logType);

/// <summary>
/// The console: an object "Logger" that keeps the last engine lines in memory for test mode. The framework's own calls only see to it
/// that it exists; they write nothing.
/// </summary>
public sealed class Log : Component
{
    /// <summary>More lines than this are of no use to anybody, and a long session would fill the memory.</summary>
    const int KeptLines = 2000;

    static Log? instance;

    readonly List<LogInfo> messages = [];

    public static bool ShowLog { get; set; } = true;

    public static bool GetLogDebugEnable => false;

    public static bool GetLogEditorEnable => false;

    public IReadOnlyList<LogInfo> Messages
    {
        get
        {
            lock (messages)
                return [.. messages];
        }
    }

    public static void Info(params object?[] parts) => Touch();

    public static void Warn(params object?[] parts) => Touch();

    public static void Error(params object?[] parts) => Touch();

    /// <summary>The developer's switch: a file of this name in the data folder turns test mode on.</summary>
    public static void ReadSwitch()
    {
        if (!FileHelper.Exists(FileHelper.GetPersistentDataPath("log.txt")))
            return;
        GameConfigManager.Instance.TestPattern = true;
        GameConfigManager.Instance.CrashReportDebugMode = true;
    }

    /// <summary>Moves all lines to the end of "outLog.txt" in the data folder.</summary>
    public void Save()
    {
        lock (messages)
        {
            File.AppendAllLines(Path.Combine(Folders.Data, "outLog.txt"), messages.Select(static line => line.logString));
            messages.Clear();
        }
    }

    protected override void OnCreate()
    {
        instance = this;
        LogHub.OnLineFromAnyThread += Capture;
        ReadSwitch();
    }

    protected override void OnDestroy() => LogHub.OnLineFromAnyThread -= Capture;

    static void Touch()
    {
        if (!ShowLog || instance != null || !EngineLoop.OnMainThread)
            return;
        var logger = SceneObject.Find("Logger");
        instance = logger == null ? new SceneObject("Logger") { KeepAcrossScenes = true }.AddComponent<Log>() : logger.GetComponent<Log>();
    }

    void Capture(LogLine line)
    {
        if (!ShowLog)
            return;
        lock (messages)
        {
            messages.Add(new(line.Text, line.Stack, line.Kind));
            if (messages.Count > KeptLines)
                messages.RemoveAt(0);
        }
    }
}

/// <summary>For lines that only the developers' tools show; the game drops them.</summary>
public static class EditorLog
{
    public const string LogHeadColor = "#00AA00FF";

    public static void Log(object? text, params object?[] args) { }
}
