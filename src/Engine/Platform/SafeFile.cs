namespace Orvex.Engine;

/// <summary>Writes files so that a crash leaves the old content or the new, never half of it.</summary>
public static class SafeFile
{
    const int LockTries = 200;
    const int MillisecondsBetweenTries = 10;
    const int ReadOnlyDisk = 30;
    const int ReadOnlyDiskOnWindows = unchecked((int)0x80070013);

    /// <summary>
    /// Keeps other games on this machine from changing the file until the result is disposed of. Read the file anew under it.
    /// Throws an <see cref="IOException"/> when another one doesn't let go.
    /// </summary>
    public static IDisposable Lock(string path)
    {
        for (var tries = 0; tries < LockTries; tries++)
        {
            if (TryLock(path) is { } held)
                return held;
            Thread.Sleep(MillisecondsBetweenTries);
        }
        throw new IOException($"{path} stays locked");
    }

    /// <summary>Null when somebody else has the lock. The system lets go of it when its holder ends, however that comes.</summary>
    public static IDisposable? TryLock(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var lockFile = path + ".lock";
        try
        {
            return new FileStream(lockFile, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException e) when (File.Exists(lockFile) && e.HResult is not (ReadOnlyDisk or ReadOnlyDiskOnWindows))
        {
            return null;
        }
    }

    public static void WriteAllText(string path, string text) => WriteAllBytes(path, System.Text.Encoding.UTF8.GetBytes(text));

    public static void WriteAllBytes(string path, ReadOnlySpan<byte> bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        // Two games that start together write the same files.
        var temporary = $"{path}.{Environment.ProcessId}.new";
        using (var file = new FileStream(temporary, FileMode.Create, FileAccess.Write))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        Replace(path, temporary);
    }

    /// <summary>
    /// Puts a finished file in a file's place. Windows refuses that while a virus scanner or a backup reads one of them, so it is tried for
    /// a while.
    /// </summary>
    public static void Replace(string path, string finished)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                File.Move(finished, path, overwrite: true);
                return;
            }
            catch (Exception e) when (OperatingSystem.IsWindows() && tries < LockTries && e is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(MillisecondsBetweenTries);
            }
        }
    }
}
