using Orvex.Engine;

namespace Kettlehelm;

/// <summary>Errors go to the console, and to a file for those who started the game without one.</summary>
static class ErrorLog
{
    static readonly Lock turn = new();

    public static void Write(LogLine line)
    {
        if (line.Kind < LogKind.Error)
            return;
        Tell($"{line.Text}\n{line.Stack}");
        try
        {
            // Opened for each line: a second game on this machine writes into the same file.
            lock (turn)
            {
                using var file = OwnFile.OpenLog("errors.log");
                file.WriteLine($"{DateTime.UtcNow:yyyy-MM-dd HH:mm:ss} {line.Text}\n{line.Stack}");
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Tell($"This isn't in the log: {e.Message}");
        }
    }

    /// <summary>The console may be a file on a full disk, which must not end the game.</summary>
    static void Tell(string text)
    {
        try
        {
            Console.Error.WriteLine(text);
        }
        catch (IOException) { }
    }
}
