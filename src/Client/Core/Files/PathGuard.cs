/// <summary>Keeps names that came from outside from reaching files outside the game's own folder.</summary>
public static class PathGuard
{
    /// <summary>
    /// Whether the path lies below the game's data folder. If not, an error is logged and the caller must leave the path alone.
    /// </summary>
    public static bool Allows(string path)
    {
        var root =
            System.IO.Path.TrimEndingDirectorySeparator(System.IO.Path.GetFullPath(Folders.Data)) + System.IO.Path.DirectorySeparatorChar;
        if (System.IO.Path.GetFullPath(path).StartsWith(root, StringComparison.Ordinal))
            return true;
        LogHub.Error($"'{path}' lies outside the game's data folder.");
        return false;
    }
}
