namespace Orvex;

/// <summary>Finds the newest patch to trust: the one that came with the game, or a downloaded one.</summary>
public sealed class PlatformResLoad : IResLoad
{
    const string Materials = "/assets/gameassets/materials/";

    readonly string packagedRoot = CPathManager.Instance.innerResourcesPath + Materials;

    /// <summary>The folder of downloaded patches.</summary>
    public string RootPath { get; } = CPathManager.Instance.outerResourcesPath + Materials;

    /// <summary>A copy of the newest patch ever downloaded. The content server may be made to offer an older one again.</summary>
    public static string KeptPath => FileHelper.GetPersistentDataPath($"NewestPatch-{PatchTrust.ClientVersion}");

    /// <summary>The checked patch assembly, or none when there is no patch to trust.</summary>
    public Stream? GetStream(string name)
    {
        if (TrialPatch.IsAllowed && File.Exists(TrialPatch.FilePath) && Read(TrialPatch.FilePath) is { } trial)
            return Use(trial, TrialPatch.FilePath);
        var downloadedPath = RootPath + name;
        var downloaded = ReadIfThere(downloadedPath);
        var kept = ReadIfThere(KeptPath);
        var packagedPath = packagedRoot + name;
        var packaged = downloaded == null ? Read(packagedPath) : ReadIfThere(packagedPath);
        if (downloaded != null && downloaded.Number >= Math.Max(kept?.Number ?? 0, packaged?.Number ?? 0))
        {
            if (downloaded.Number != kept?.Number)
                Keep(downloadedPath);
            return Use(downloaded, downloadedPath);
        }
        if (downloaded != null)
            L.LogWarningFormat("[ResLoad] {0} is refused: patch {1} is older than another one", downloadedPath, downloaded.Number);
        if (kept != null && kept.Number > (packaged?.Number ?? 0))
            return Use(kept, KeptPath);
        return packaged == null ? null : Use(packaged, packagedPath);
    }

    static void Keep(string path)
    {
        try
        {
            SafeFile.WriteAllBytes(KeptPath, File.ReadAllBytes(path));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogHub.Exception(e);
        }
    }

    static PatchFile? ReadIfThere(string path) => File.Exists(path) ? Read(path) : null;

    static MemoryStream Use(PatchFile patch, string path)
    {
        LogHub.Info("[ResLoad] filePath:" + path);
        return new MemoryStream(patch.Assembly, writable: false);
    }

    // The file is read once: the bytes that were checked are the bytes that are loaded.
    static PatchFile? Read(string path)
    {
        try
        {
            return PatchTrust.Check(BundleFile.Read(path));
        }
        catch (InvalidDataException e)
        {
            L.LogErrorFormat("[ResLoad] {0} is refused: {1}", path, e.Message);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogHub.Exception(e);
        }
        return null;
    }
}
