/// <summary>
/// Files by their path below the data folder, or by their full path. What goes wrong reaches the caller;
/// a path that leads out of the data folder is neither written nor deleted.
/// </summary>
public static class AppPersistentDataPathFileHelper
{
    public static string BasePath => $"{Folders.Data}/";

    public static string FullPath(string path) => BasePath + path;

    public static bool ExistsDir(string path) => Directory.Exists(FullPath(path));

    public static void CreateDir(string path)
    {
        if (PathGuard.Allows(FullPath(path)))
            Directory.CreateDirectory(FullPath(path));
    }

    public static void DeleteDir(string path, bool recursive)
    {
        if (ExistsDir(path) && PathGuard.Allows(FullPath(path)))
            Directory.Delete(FullPath(path), recursive);
    }

    public static bool ExistsFile(string fileName) => ExistsFileByFullPath(FullPath(fileName));

    public static bool ExistsFileByFullPath(string fileName) => File.Exists(fileName);

    /// <summary>The bundle in a file, or null without a file.</summary>
    public static AssetBundle? GetLocalAssetBundle(string fileName) => GetLocalAssetBundleByFullPath(FullPath(fileName));

    /// <inheritdoc cref="GetLocalAssetBundle"/>
    public static AssetBundle? GetLocalAssetBundleByFullPath(string fileName) =>
        ExistsFileByFullPath(fileName) ? AssetBundle.Open(fileName) : null;

    /// <summary>The file's content, or null.</summary>
    public static byte[]? GetLocalFile(string fileName) => ExistsFile(fileName) ? File.ReadAllBytes(FullPath(fileName)) : null;

    /// <summary>An empty file with its folder, open for reading and writing. The caller closes it.</summary>
    public static FileStream CreateLocalFile(string namePath)
    {
        var path = FullPath(namePath);
        if (!PathGuard.Allows(path))
            throw new UnauthorizedAccessException("The file lies outside the game's data folder.");
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(path)!);
        return File.Create(path);
    }

    public static void CreateLocalFile(string fileName, byte[]? bytes)
    {
        using var file = CreateLocalFile(fileName);
        file.Write(bytes ?? []);
    }

    public static void DeleteFile(string fileName) => DeleteFileByFullPath(FullPath(fileName));

    public static void DeleteFileByFullPath(string fileName)
    {
        if (File.Exists(fileName) && PathGuard.Allows(fileName))
            File.Delete(fileName);
    }

    public static long GetLocalFileSize(string path) => GetLocalFileSizeByFullPath(FullPath(path));

    public static long GetLocalFileSizeByFullPath(string fullPath) => new FileInfo(fullPath).Length;

    /// <summary>The file, open for reading and writing, or null. The caller closes it.</summary>
    public static FileStream? GetLocalFileStream(string fileName) =>
        ExistsFile(fileName) ? File.Open(FullPath(fileName), FileMode.Open, FileAccess.ReadWrite) : null;
}
