namespace Orvex;

/// <summary>Finds the patch: a downloaded one if there is one to trust, else the one that came with the game.</summary>
public sealed class PlatformResLoad : IResLoad
{
    const string Materials = "/assets/gameassets/materials/";

    readonly string packagedRoot = CPathManager.Instance.innerResourcesPath + Materials;

    /// <summary>The folder of downloaded patches.</summary>
    public string RootPath { get; } = CPathManager.Instance.outerResourcesPath + Materials;

    /// <summary>The checked patch assembly, or none when there is no patch to trust.</summary>
    public Stream? GetStream(string name)
    {
        if (TrialPatch.IsAllowed && File.Exists(TrialPatch.FilePath) && Read(TrialPatch.FilePath) is { } trial)
            return Use(trial, TrialPatch.FilePath);
        var downloadedPath = RootPath + name;
        var packagedPath = packagedRoot + name;
        PatchFile? packaged = null;
        if (File.Exists(downloadedPath))
        {
            packaged = File.Exists(packagedPath) ? Read(packagedPath) : null;
            var downloaded = Read(downloadedPath);
            if (downloaded != null && downloaded.Number >= (packaged?.Number ?? 0))
                return Use(downloaded, downloadedPath);
            if (downloaded != null)
                L.LogWarningFormat(
                    "[ResLoad] {0} is refused: it is patch {1}, the game came with {2}",
                    downloadedPath,
                    downloaded.Number,
                    packaged!.Number
                );
        }
        packaged ??= Read(packagedPath);
        return packaged == null ? null : Use(packaged, packagedPath);
    }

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
