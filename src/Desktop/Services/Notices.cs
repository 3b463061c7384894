/*
 * Keeps timed notices, each known by its kind and id, and lets ServiceClock call them when they
 * are due. A due notice goes to a command of the system; where there is none, or it fails, the
 * window asks for attention. A daily notice schedules its next showing each time it is shown.
 */
using System.ComponentModel;
using System.Diagnostics;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>
/// Notices that the game schedules for the time when nobody looks at it. They come from the system, or the window asks for attention.
/// </summary>
/// <param name="flashWindow">Asks for attention where the system shows no notices.</param>
sealed class Notices(Action flashWindow)
{
    const string GameName = "Kettlehelm";
    const double Day = 86_400;

    /// <summary>
    /// What still waits. A daily and a single notice may share an id without replacing each other.
    /// </summary>
    readonly HashSet<(bool IsDaily, int Id)> scheduled = [];

    public void AddOnce(int id, string title, string content, int delaySeconds) =>
        Add((false, id), delaySeconds, () => Show(title, content));

    public void AddDaily(int id, int hour, int minutes, string title, string content)
    {
        // At 18:00 a notice for 19:00 waits 3600 seconds. At 20:00 the difference is -3600, and a
        // day is added: 82800.
        var untilThen = (new TimeSpan(hour, minutes, 0) - DateTime.Now.TimeOfDay).TotalSeconds;
        Add((true, id), untilThen > 0 ? untilThen : untilThen + Day, () =>
        {
            Show(title, content);
            AddDaily(id, hour, minutes, title, content);
        });
    }

    public void Cancel(bool isDaily, int id)
    {
        // The clock compares owners by Equals, so a fresh tuple with the same values finds the
        // call.
        if (scheduled.Remove((isDaily, id)))
            ServiceClock.Cancel((this, isDaily, id));
    }

    public void CancelAll(bool isDaily)
    {
        // Copied to a list because Cancel removes from the set during the loop.
        foreach (var (_, id) in scheduled.Where(entry => entry.IsDaily == isDaily).ToList())
            Cancel(isDaily, id);
    }

    void Add((bool IsDaily, int Id) entry, double seconds, Action show)
    {
        // A notice scheduled again replaces the waiting one.
        Cancel(entry.IsDaily, entry.Id);
        scheduled.Add(entry);
        ServiceClock.CallLater((this, entry.IsDaily, entry.Id), seconds, () =>
        {
            // Must precede show: a daily notice adds the same entry again there, and removing it
            // afterwards would lose track of it.
            scheduled.Remove(entry);
            show();
        });
    }

    void Show(string title, string content)
    {
        LogHub.Info($"A notice: {content}");
        _ = ShowBySystem(title.Length > 0 ? title : GameName, content);
    }

    async Task ShowBySystem(string title, string content)
    {
        // After the await this may run on another thread, so the flash is posted to the engine's
        // loop.
        if (CommandFor(title, content) is not { } command || !await Runs(command).ConfigureAwait(false))
            EngineLoop.Post(flashWindow);
    }

    /// <summary>
    /// Title and content are arguments of their own, so quotes in them need no escaping. Null where
    /// no command is known.
    /// </summary>
    static string[]? CommandFor(string title, string content)
    {
        if (OperatingSystem.IsLinux())
            return ["notify-send", "--app-name=" + GameName, "--", title, content];
        if (OperatingSystem.IsMacOS())
            return
            [
                "osascript",
                "-e",
                "on run texts",
                "-e",
                "display notification (item 2 of texts) with title (item 1 of texts)",
                "-e",
                "end run",
                title,
                content,
            ];
        return null;
    }

    static async Task<bool> Runs(string[] command)
    {
        try
        {
            using var process = Process.Start(
                new ProcessStartInfo(command[0], command[1..]) { RedirectStandardError = true, RedirectStandardOutput = true }
            );
            if (process == null)
                return false;
            await process.WaitForExitAsync().ConfigureAwait(false);
            return process.ExitCode == 0;
        }
        catch (Win32Exception)
        {
            // The program is missing or can't be started.
            return false;
        }
    }
}
