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
        Console.Error.WriteLine($"{line.Text}\n{line.Stack}");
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
            Console.Error.WriteLine($"This isn't in the log: {e.Message}");
        }
    }
}
