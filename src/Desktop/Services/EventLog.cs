using System.Globalization;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>
/// What the game reports of itself, a line an event: the time, the kind of report and its values. It never leaves this machine.
/// </summary>
sealed class EventLog
{
    StreamWriter? file;

    public void Add(string kind, object[] values)
    {
        try
        {
            file ??= OwnFile.OpenLog("events.log");
            var time = DateTime.UtcNow.ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture);
            file.WriteLine(
                string.Join(
                    '\t',
                    values
                        .Select(static v => Convert.ToString(v, CultureInfo.InvariantCulture)!.ReplaceLineEndings(" ").Replace('\t', ' '))
                        .Prepend(kind)
                        .Prepend(time)
                )
            );
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogHub.Warning($"An event wasn't written down: {e.Message}");
        }
    }
}
