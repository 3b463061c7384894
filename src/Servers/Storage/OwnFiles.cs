namespace Kettlehelm.Servers.Storage;

/// <summary>Keeps the servers' data from the other users of the machine. On Windows a user's own folders do that by themselves.</summary>
static class OwnFiles
{
    const UnixFileMode ReadAndWrite = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>A folder that is there already may serve others too, and stays as it is.</summary>
    public static void MakeFolder(string path)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(path);
        else
            Directory.CreateDirectory(path, ReadAndWrite | UnixFileMode.UserExecute);
    }

    public static void Close(string file)
    {
        if (!OperatingSystem.IsWindows() && File.Exists(file))
            File.SetUnixFileMode(file, ReadAndWrite);
    }
}
