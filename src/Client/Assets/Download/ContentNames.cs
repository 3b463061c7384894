/// <summary>Judges file names that came from a server.</summary>
static class ContentNames
{
    /// <summary>
    /// Whether a relative name, put behind the folder, stays in it. If not, that is logged and the file must be left alone.
    /// </summary>
    public static bool StaysIn(string folder, string name)
    {
        var root = System.IO.Path.TrimEndingDirectorySeparator(System.IO.Path.GetFullPath(folder)) + System.IO.Path.DirectorySeparatorChar;
        if (
            name.Length > 0
            && !name.Contains('\0')
            && !System.IO.Path.IsPathRooted(name)
            && System.IO.Path.GetFullPath(System.IO.Path.Combine(folder, name)).StartsWith(root, StringComparison.Ordinal)
        )
            return true;
        LogHub.Warning($"'{name}' from the content server is no name of a file and was skipped.");
        return false;
    }
}
