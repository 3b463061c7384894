using System.Diagnostics;

namespace Orvex.Engine;

/// <summary>The kinds of log lines, from the harmless to the worst.</summary>
public enum LogKind
{
    Info,
    Warning,
    Error,
    Assert,
    Exception,
}

/// <param name="Stack">Where the line was written; empty for plain information.</param>
public readonly record struct LogLine(LogKind Kind, string Text, string Stack);

/// <summary>
/// Every log line of the engine and the game passes here. A subscriber that logs while it handles a line is not called again for that line.
/// </summary>
public static class LogHub
{
    [ThreadStatic]
    static bool delivering;

    /// <summary>Lines written on the main thread.</summary>
    public static event Action<LogLine>? OnLine;

    /// <summary>Lines of all threads, raised on the thread that wrote them.</summary>
    public static event Action<LogLine>? OnLineFromAnyThread;

    public static void Info(string text) => Write(LogKind.Info, text, "");

    public static void Warning(string text) => Write(LogKind.Warning, text, "");

    public static void Error(string text) => Write(LogKind.Error, text, new StackTrace(1, true).ToString());

    public static void Exception(Exception e) => Write(LogKind.Exception, $"{e.GetType().Name}: {e.Message}", e.ToString());

    /// <summary>Drops all subscribers, as the end of the program would. For tests.</summary>
    internal static void Forget()
    {
        OnLine = null;
        OnLineFromAnyThread = null;
    }

    public static void Write(LogKind kind, string text, string stack)
    {
        if (delivering)
            return;
        delivering = true;
        try
        {
            var line = new LogLine(kind, text, stack);
            OnLineFromAnyThread?.Invoke(line);
            if (EngineLoop.OnMainThread)
                OnLine?.Invoke(line);
        }
        finally
        {
            delivering = false;
        }
    }
}

/// <summary>Runs game code for the engine: an exception becomes a log line and the frame goes on.</summary>
static class Guard
{
    public static void Run(Action action)
    {
        try
        {
            action();
        }
        catch (Exception e)
        {
            LogHub.Exception(e);
        }
    }

    public static void Run<T>(Action<T> action, T argument)
    {
        try
        {
            action(argument);
        }
        catch (Exception e)
        {
            LogHub.Exception(e);
        }
    }
}
