/*
 * Keeps downloaded files on disk with a JSON list of them, and their prepared objects in memory.
 * ReadyAssets hands each address to a ReadyAssetContent, which looks here for a usable file,
 * fetches if needed, and then enters the result through addCacheFileInfo and fillAsset. Two lists
 * share the address as key: one holds the records that are saved, the other the items that carry
 * the objects. The list on disk is written with a delay, so that several new files cost one write.
 */
using System.Text.Json;

namespace Orvex.Assets;

/// <summary>
/// Keeps files from the web, above all pictures. A file is fetched again only when the server announces another length than the kept one
/// has.
/// </summary>
public class DownloadCacheFileManager
{
    const string rootDirName = "DownloadFileFromServer/";
    const string cacheFileListFilePath = rootDirName + "CacheFileList.txt";
    const float waitSaveTime = 5;

    static DownloadCacheFileManager? instance;

    readonly DicList<string, CacheFileInfo> cacheFileInfoDictionary = new();
    readonly DicList<string, CacheFileItem> cacheFileItemDictionary = new();
    /// <summary>
    /// The pending save of the list, or null when none is waiting.
    /// </summary>
    CoolTimeInfo? cti;

    DownloadCacheFileManager()
    {
        foreach (var info in ReadList())
            Enter(info);
    }

    public static DownloadCacheFileManager Instance => instance ??= new();

    /// <summary>Prepares the objects of several addresses and calls back once, when all are there or have failed.</summary>
    public void ReadyAssets(string[] httpPaths, CacheAssetType[] cacheAssetType, Action? onReadyAssetsFinished)
    {
        // Counts down over all addresses. Starting from the full length keeps addresses that
        // report at once from finishing early: with three, it goes 2, 1, 0, and only 0 calls back.
        // The two arrays are read by the same index, so the types must be at least as many.
        var left = httpPaths.Length;
        // Without addresses nothing would ever count down, so the callback is made here.
        if (left == 0)
            EventHelper.Instance.Do(onReadyAssetsFinished);
        for (var i = 0; i < httpPaths.Length; i++)
            new ReadyAssetContent().ReadyAssets(httpPaths[i], cacheAssetType[i], _ =>
            {
                if (--left == 0)
                    EventHelper.Instance.Do(onReadyAssetsFinished);
            });
    }

    /// <summary>The prepared object; null when there is none.</summary>
    public T? GetCacheAsset<T>(string httpPath)
        where T : EngineObject => (T?)getCacheFileItem(httpPath)?.TargetObj;

    /// <summary>
    /// True also for an address whose preparation ended without an object, since fillAsset marks
    /// the item even for null. Such an address isn't requested again until the objects are cleared
    /// or the item is replaced.
    /// </summary>
    public bool IsCacheAssetInMemory(string httpPath) => getCacheFileItem(httpPath) is { IsFillAsset: true };

    /// <summary>Forgets the objects; the files stay.</summary>
    public void ClearCacheAssets()
    {
        foreach (var item in cacheFileItemDictionary.ToArray())
        {
            item.TargetObj = null;
            item.IsFillAsset = false;
        }
    }

    /// <summary>Forgets everything and deletes the files.</summary>
    public void ClearCacheFile()
    {
        cacheFileInfoDictionary.Clear();
        cacheFileItemDictionary.Clear();
        AppPersistentDataPathFileHelper.DeleteDir(rootDirName, true);
    }

    internal CacheFileItem? getCacheFileItem(string httpPath) =>
        cacheFileItemDictionary.ContainsKey(httpPath) ? cacheFileItemDictionary[httpPath] : null;

    /// <summary>The kept file, if it is there with the length it was stored with.</summary>
    internal static byte[]? ReadFile(CacheFileInfo info) =>
        IsUsable(info.FilePath)
        && AppPersistentDataPathFileHelper.GetLocalFile(rootDirName + info.FilePath) is { } bytes
        && bytes.Length == info.Size
            ? bytes
            : null;

    internal static void WriteFile(CacheFileInfo info, byte[] bytes)
    {
        // The caller in ReadyAssetContent catches this and marks the record as damaged.
        if (!IsUsable(info.FilePath))
            throw new IOException($"'{info.FilePath}' is no name for a file.");
        AppPersistentDataPathFileHelper.CreateLocalFile(rootDirName + info.FilePath, bytes);
    }

    internal void addCacheFileInfo(CacheFileInfo info)
    {
        Enter(info);
        // Files added while a save is waiting join it, because the event is only created when cti
        // is null.
        cti ??= CoolTimeManager.Instance.AddCoolTimeEvent(waitSaveTime, handleOnSaveCacheFileInfoList);
    }

    internal void fillAsset(string httpPath, EngineObject? asset)
    {
        // Does nothing for an unknown address, so addCacheFileInfo has to come first.
        if (getCacheFileItem(httpPath) is { } item)
        {
            item.TargetObj = asset;
            item.IsFillAsset = true;
        }
    }

    static bool IsUsable(string name) => ContentNames.StaysIn(AppPersistentDataPathFileHelper.FullPath(rootDirName), name);

    /// <summary>An unreadable list counts as none.</summary>
    static List<CacheFileInfo> ReadList()
    {
        try
        {
            // A missing file and a JSON null both give an empty list.
            return AppPersistentDataPathFileHelper.GetLocalFile(cacheFileListFilePath) is { } bytes
                ? JsonSerializer.Deserialize<List<CacheFileInfo>>(bytes) ?? []
                : [];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    void Enter(CacheFileInfo info)
    {
        // Both lists are set together to keep their keys the same. The new item starts without the
        // object that a previous one held.
        Set(cacheFileInfoDictionary, info.DownloadHttp, info);
        Set(cacheFileItemDictionary, info.DownloadHttp, new(info));
    }

    static void Set<T>(DicList<string, T> list, string key, T value)
    {
        if (list.ContainsKey(key))
            list[key] = value;
        else
            list.Add(key, value);
    }

    void handleOnSaveCacheFileInfoList()
    {
        // Cleared before writing, so that a file added later schedules a save of its own.
        cti = null;
        SafeFile.WriteAllBytes(
            AppPersistentDataPathFileHelper.FullPath(cacheFileListFilePath),
            JsonSerializer.SerializeToUtf8Bytes(cacheFileInfoDictionary.ToArray())
        );
    }
}
