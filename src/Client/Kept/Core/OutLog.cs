using System.Diagnostics;
using System.Globalization;
using System.Text;

/// <summary>
/// Writes every log line of the engine to "outLog.txt" in the data folder, and on demand the serious ones on the screen.
/// The first such component works, further ones stay idle.
/// </summary>
public class OutLog : Component
{
    public const int SHOW_LINE_NUM = 30;

    static readonly List<string> mLines = [];
    static readonly List<string> mWriteTxt = [];
    static OutLog? mInstance;

    /// <summary>Lines below this level are left out.</summary>
    public LogLevel m_logLevel = LogLevel.Log;
    public bool m_enableHandleLog = true;

    /// <summary>Begin a new file at every start.</summary>
    public bool m_cleanWhenStartup = true;

    /// <summary>Put the time before each line.</summary>
    public bool m_attachTime = true;

    /// <summary>Write where a harmless line came from, too.</summary>
    public bool m_logStackTrace;
    public bool m_logStackTraceOnScreen;

    /// <summary>Write each line at once, not once a frame.</summary>
    public bool m_logImmediately;
    public bool m_logOnScreen;

    /// <summary>Show the button that empties the screen.</summary>
    public bool m_enableDebugBtn;

    StreamWriter? m_writer;
    Text? screen;

    public static void Log(string text)
    {
        var instance = mInstance;
        if (instance == null)
            return;
        if (instance.m_attachTime)
            text = DeviceClock.Now.ToString("yyyy-MM-dd HH:mm:ss.fff ", CultureInfo.InvariantCulture) + text;
        lock (mWriteTxt)
            mWriteTxt.Add(text);
    }

    public static void Log(params object?[] objs) => Log(GetString(objs));

    /// <summary>Puts lines on the screen. The oldest make room, but an entry stays whole.</summary>
    public static void Show(string text)
    {
        if (mInstance == null)
            return;
        var lines = text.Split('\n');
        lock (mLines)
        {
            var needed = lines.Length + (mLines.Count > 0 ? 1 : 0);
            mLines.RemoveRange(0, Math.Clamp(mLines.Count + needed - SHOW_LINE_NUM, 0, mLines.Count));
            if (mLines.Count > 0 && mLines[^1] != "")
                mLines.Add("");
            mLines.AddRange(lines);
        }
    }

    public static void Show(params object?[] objs) => Show(GetString(objs));

    public static void LogAndShow(params object?[] objs)
    {
        Log(objs);
        Show(objs);
    }

    /// <summary>Writes and shows the message and the calls that led to it.</summary>
    public static void LogWithStackTrace(string msg)
    {
        var text = new StringBuilder(msg);
        foreach (var frame in new StackTrace(1, true).GetFrames())
        {
            var file = System.IO.Path.GetFileName(frame.GetFileName());
            text.Append(CultureInfo.InvariantCulture, $"\n    {frame.GetMethod()?.Name}() (at {file}:{frame.GetFileLineNumber()})");
        }
        Log(text.ToString());
        Show(text.ToString());
    }

    public static void ClearScreen()
    {
        lock (mLines)
            mLines.Clear();
    }

    public static LogLevel LogType2Level(LogKind kind) =>
        kind switch
        {
            LogKind.Error => LogLevel.Error,
            LogKind.Assert => LogLevel.Assert,
            LogKind.Exception => LogLevel.Exception,
            LogKind.Warning => LogLevel.Warning,
            _ => LogLevel.Log,
        };

    /// <summary>What the screen shows, in lines.</summary>
    internal static string ScreenText()
    {
        lock (mLines)
            return string.Join('\n', mLines);
    }

    protected override void OnStart()
    {
        if (mInstance != null)
        {
            LogHub.Warning("OutLog instance duplicated on " + Name);
            return;
        }
        Guard(() =>
        {
            var path = Folders.Data + "/outLog.txt";
            if (m_cleanWhenStartup)
                File.Delete(path);
            m_writer = new StreamWriter(path, true, new UTF8Encoding(true));
        });
        mInstance = this;
        LogHub.OnLineFromAnyThread += HandleLog;
        LogHub.Info("log file inited.");
        if (!m_logOnScreen && !m_enableDebugBtn)
            return;
        var panel = new DebugPanel(SceneObject);
        screen = panel.AddLabel(new Rect(0, 30, Screen.Width, Screen.Height), "", new Color(1, 0, 0), 20);
        if (m_enableDebugBtn)
            panel.AddButton(new Rect(0, 0, 50, 30), "Clear", ClearScreen);
    }

    protected override void OnUpdate()
    {
        if (mInstance != this)
            return;
        WriteLog();
        if (screen != null)
            screen.Content = m_logOnScreen ? ScreenText() : "";
    }

    protected override void OnDestroy()
    {
        if (mInstance != this)
            return;
        LogHub.OnLineFromAnyThread -= HandleLog;
        lock (mWriteTxt)
        {
            m_writer?.Dispose();
            m_writer = null;
        }
        mInstance = null;
    }

    static string GetString(object?[] objs) => string.Join(',', objs.Select(obj => Convert.ToString(obj, CultureInfo.InvariantCulture)));

    void HandleLog(LogLine line)
    {
        var level = LogType2Level(line.Kind);
        if (!m_enableHandleLog || level < m_logLevel)
            return;
        var serious = level >= LogLevel.Exception;
        Log(line.Text);
        if (serious || m_logStackTrace)
            Log(line.Stack);
        if (m_logImmediately)
            WriteLog();
        if (!serious || !m_logOnScreen)
            return;
        Show(line.Text);
        if (m_logStackTraceOnScreen)
            Show(line.Stack);
    }

    void WriteLog()
    {
        lock (mWriteTxt)
        {
            if (mWriteTxt.Count == 0)
                return;
            Guard(() =>
            {
                foreach (var line in mWriteTxt)
                    m_writer?.WriteLine(line);
                m_writer?.Flush();
            });
            mWriteTxt.Clear();
        }
    }

    // A full disk ends the file; it must not fail again with every line that tells of it.
    void Guard(Action write)
    {
        try
        {
            write();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            m_writer = null;
            LogHub.Warning("The log file can't be written: " + e.Message);
        }
    }
}
