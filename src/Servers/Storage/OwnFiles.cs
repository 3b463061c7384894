namespace Kettlehelm.Servers.Storage;

/// <summary>Keeps the servers' data from the other users of the machine. On Windows a user's own folders do that by themselves.</summary>
static class OwnFiles
{
    const UnixFileMode ReadAndWrite = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>A folder that is there already may serve others too, and stays as it is.</summary>
    public static void MakeFolder(string path)
    {
        try
        {
            if (OperatingSystem.IsWindows())
                Directory.CreateDirectory(path);
            else
                Directory.CreateDirectory(path, ReadAndWrite | UnixFileMode.UserExecute);
        }
        catch (IOException e) when (Trouble.KeyOf(e) == null)
        {
            throw new TroubleException(Trouble.NoRights, $"A file lies there, or a link to a disk that is away: {e.Message}");
        }
    }

    public static void Close(string file)
    {
        if (OperatingSystem.IsWindows() || !File.Exists(file))
            return;
        try
        {
            File.SetUnixFileMode(file, ReadAndWrite);
        }
        catch (UnauthorizedAccessException)
        {
            // USB sticks and cards keep no rights. If it belongs to another user, writing it will fail.
        }
    }
}
