using System.Globalization;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>
/// What the game reports of itself, a line an event: the time, the kind of report and its values. It never leaves this machine.
/// </summary>
sealed class EventLog
{
    const long MostBytes = 4 << 20;

    StreamWriter? file;

    static string FilePath => Path.Combine(Folders.Data, "events.log");

    public void Add(string kind, object[] values)
    {
        try
        {
            file ??= Open();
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

    /// <summary>Goes on with the old file until that has grown too large.</summary>
    static StreamWriter Open()
    {
        Directory.CreateDirectory(Folders.Data);
        var isFull = File.Exists(FilePath) && new FileInfo(FilePath).Length > MostBytes;
        return new StreamWriter(OwnFile.Open(FilePath, isFull ? FileMode.Create : FileMode.Append)) { AutoFlush = true };
    }
}
