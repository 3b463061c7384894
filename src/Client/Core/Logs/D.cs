/*
 * Formats messages for LogHub and, once InitLogCallback has run, appends the lines that LogHub
 * raises to a file in the data folder. The methods log, warn, error and assert only hand text to
 * the hub; logCallback does the writing. Its subscription is the only state, and a write that
 * fails with an I/O or access error ends it.
 */
using System.Globalization;

/// <summary>Formatted log lines, and a log file for each day of which today's and yesterday's are kept.</summary>
public static class D
{
    /// <summary>Starts the daily files for lines of the main thread.</summary>
    public static void InitLogCallback()
    {
        var today = DeviceClock.Now;
        string[] keep = [FileName(today), FileName(today.AddDays(-1))];
        // Covers all .log files directly in the folder, whatever wrote them. A failed deletion
        // reaches the caller before the callback is subscribed.
        foreach (var file in Directory.GetFiles(Folders.Data, "*.log"))
            if (!keep.Contains(System.IO.Path.GetFileName(file)))
                File.Delete(file);
        LogHub.OnLine += logCallback;
    }

    public static void logCallback(LogLine line)
    {
        var prefix = line.Kind == LogKind.Info ? "Log" : line.Kind.ToString();
        // Read anew for each line, so a new file starts after midnight; old ones go only when
        // InitLogCallback runs.
        var now = DeviceClock.Now;
        try
        {
            File.AppendAllText(
                System.IO.Path.Combine(Folders.Data, FileName(now)),
                string.Create(
                    CultureInfo.InvariantCulture,
                    $"{now:G} [{prefix} ]{line.Text}{Environment.NewLine}{line.Stack}{Environment.NewLine}"
                ),
                System.Text.Encoding.UTF8
            );
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogHub.OnLine -= logCallback;
        }
    }

    public static void log(object format, params object?[] paramList) => LogHub.Info(Format(format, paramList));

    public static void warn(object format, params object?[] paramList) => LogHub.Warning(Format(format, paramList));

    public static void error(object format, params object?[] paramList) => LogHub.Error(Format(format, paramList));

    /// <summary>Logs an error when the condition doesn't hold.</summary>
    public static void assert(bool condition, string assertString, bool pauseOnFail)
    {
        if (condition)
            return;
        error("assert failed! " + assertString);
        if (pauseOnFail && System.Diagnostics.Debugger.IsAttached)
            System.Diagnostics.Debugger.Break();
    }

    /// <summary>
    /// Month and day have no leading zeros. InitLogCallback keeps files by exact name, so it and
    /// logCallback must both build the name here.
    /// </summary>
    static string FileName(DateTime day) => $"log_{day.Year}_{day.Month}_{day.Day}.log";

    /// <summary>
    /// Without arguments the text goes out as it is, so braces in it, as in an assert message,
    /// can't cause a FormatException.
    /// </summary>
    static string Format(object format, object?[] paramList) =>
        format is string text && paramList.Length > 0
            ? string.Format(CultureInfo.InvariantCulture, text, paramList)
            : Convert.ToString(format, CultureInfo.InvariantCulture) ?? "";
}
