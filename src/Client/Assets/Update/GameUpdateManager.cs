using System.Text.Json;
using Orvex;

/// <summary>Knows the versions of the installed game and of its content, and keeps them current.</summary>
public static partial class GameUpdateManager
{
    const string GameVersionTxt = "VersionData.txt";

    static string desFile => FileHelper.GetPersistentDataPath(GameVersionTxt);

    /// <summary>
    /// Reads the installed versions. If the program itself was replaced, also by another build of its version, what the old one had
    /// downloaded goes.
    /// </summary>
    public static void ReadGameVersionConfig()
    {
        var text = FileHelper.ReadAllTextFromSA($"{CPathManager.Instance.innerRootDir}/{GameVersionTxt}");
        if (text.Length == 0)
            return;
        if (Parse(text) is { } shipped)
        {
            GlobalConstants.ClientVersion = shipped.GameVersion ?? "";
            Use(shipped);
        }
        if (FileHelper.Exists(desFile))
        {
            var stored = File.ReadAllText(desFile);
            if (stored.Length == 0)
                return;
            if (Parse(stored) is { } kept && kept.GameVersion == GlobalConstants.ClientVersion && kept.Build == PackagedPatch.Mark)
            {
                Use(kept);
            }
            else
            {
                CFileSytem.DeleteFile(PlatformResLoad.KeptPath);
                RemovePersistentAssets();
            }
        }
        if (!FileHelper.Exists(desFile))
            SaveGameVersionConfig();
    }

    public static void SaveGameVersionConfig() =>
        CFileSytem.WriteStringToFile(
            desFile,
            JsonSerializer.Serialize(
                new VersionData
                {
                    GameVersion = GlobalConstants.ClientVersion,
                    AssetVersion = GlobalConstants.AssetVersion,
                    ExcelDataVersion = GlobalConstants.ExcelDataVersion,
                    FileListVersion = GlobalConstants.FileListVersion,
                    Build = PackagedPatch.Mark,
                }
            )
        );

    /// <summary>Deletes the downloaded content. On-demand bundles stay: their digests tell whether they are still good.</summary>
    public static void RemovePersistentAssets()
    {
        var paths = CPathManager.Instance;
        ResourcesUpdateManager.Instance.DropStaged();
        ExcelDataUpdateManager.Instance.DropStaged();
        CFileSytem.DeleteFile($"{paths.outerRootDir}/{paths.addFileList}");
        CFileSytem.DeleteFile(paths.updateConfigFileList);
        CFileSytem.DeleteDirectory($"{paths.outerRootDir}/{paths.configSaveDir}");
        CFileSytem.DeleteFile(paths.updateInnerFileList);
        CFileSytem.DeleteFile($"{paths.outerResourcesPath}/{paths.assetbundlesManifest}");
        var assets = $"{paths.outerResourcesPath}/assets";
        if (Directory.Exists(assets))
            foreach (
                var folder in Directory.GetDirectories(assets).Where(static f => !f.Contains("gameassets_add", StringComparison.Ordinal))
            )
                CFileSytem.DeleteDirectory(folder);
        // It tells whose downloads there are, so it stays until they have gone.
        CFileSytem.DeleteFile(desFile);
        ResourcesManager.instance.ReloadManifest();
    }

    /// <summary>An unreadable file counts as none.</summary>
    static VersionData? Parse(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<VersionData>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    static void Use(VersionData data)
    {
        GlobalConstants.AssetVersion = data.AssetVersion;
        GlobalConstants.ExcelDataVersion = data.ExcelDataVersion;
        GlobalConstants.FileListVersion = data.FileListVersion;
    }
}
