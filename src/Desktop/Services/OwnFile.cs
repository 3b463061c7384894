using Orvex.Engine;

namespace Kettlehelm;

/// <summary>Files that only their owner may read.</summary>
static class OwnFile
{
    const long MostBytes = 4 << 20;

    /// <summary>Goes on with the old file until that has grown too large.</summary>
    public static StreamWriter OpenLog(string name)
    {
        Directory.CreateDirectory(Folders.Data);
        var path = Path.Combine(Folders.Data, name);
        var isFull = File.Exists(path) && new FileInfo(path).Length > MostBytes;
        return new StreamWriter(Open(path, isFull ? FileMode.Create : FileMode.Append)) { AutoFlush = true };
    }

    /// <summary>Leaves the old content or the new, however the program ends.</summary>
    public static void Write(string path, byte[] content)
    {
        var temporary = path + ".new";
        using (var file = Open(temporary, FileMode.Create))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        SafeFile.Replace(path, temporary);
    }

    public static FileStream Open(string path, FileMode mode)
    {
        var options = new FileStreamOptions
        {
            Mode = mode,
            Access = FileAccess.Write,
            Share = FileShare.Read,
        };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new FileStream(path, options);
    }
}
