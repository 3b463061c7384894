/// <summary>Loads lists of assets, one type after another. Files that are still on the content server are counted apart.</summary>
public class ProgressItem_LoadAssetsAsync : ProgressItemBase
{
    /// <summary>
    /// Static, as are the list and the callback below: constructing another task resets them for a
    /// task that is still running.
    /// </summary>
    static int downloadedCount;
    static readonly List<string> needDownloadFileNameList = [];

    /// <summary>Gets the files downloaded and those to download in all.</summary>
    static Action<int, int>? OnDownloadProgress;

    readonly NeedLoadAssetsItem[] needLoadItems = [];
    readonly int sumCount;
    int needLoadItemIndex;
    int loadCount;
    int sumNeedLoadItemCount;
    int loadNeedLoadItemCount;

    /// <param name="items">Emptied; the items themselves stay their owner's to reset.</param>
    public ProgressItem_LoadAssetsAsync(NeedLoadAssetsItem[]? items, Action<int, int>? downloadProgress)
    {
        // With no groups, LoadNext goes straight to full progress, so the task finishes as soon as
        // it starts.
        if (items is null)
            return;
        // One item for each asset type, with doubles removed: [a, b] and [b, c] of one type become
        // [a, b, c] and count as 3. These items belong to the task, which resets them in dispose.
        needLoadItems =
        [
            .. items
                .GroupBy(static i => i.AssetType)
                .Select(static group =>
                {
                    var own = NeedLoadAssetsItem.GetOne();
                    own.AssetType = group.Key;
                    own.FileNames = [.. group.SelectMany(static i => i.FileNames ?? []).Distinct()];
                    return own;
                }),
        ];
        sumCount = needLoadItems.Sum(static i => i.FileNames!.Count);
        OnDownloadProgress = downloadProgress;
        downloadedCount = 0;
        needDownloadFileNameList.Clear();
        var paths = items.SelectMany(static i => i.GetRelativePath()).Distinct();
        needDownloadFileNameList.AddRange(paths.Where(RemoteResourcesManager.Instance.NeedDownLoad));
        EventHelper.Instance.Do(OnDownloadProgress, 0, needDownloadFileNameList.Count);
        Array.Clear(items);
    }

    /// <summary>Names whose load gave nothing.</summary>
    public List<string> failedFileNames { get; } = [];

    protected override void start()
    {
        failedFileNames.Clear();
        needLoadItemIndex = 0;
        LoadNext();
    }

    /// <summary>
    /// Nothing to do per frame; HandleLoaded drives the task forward.
    /// </summary>
    protected override void work() { }

    protected internal override void stop() { }

    protected override void dispose()
    {
        foreach (var item in needLoadItems)
            item.Reset();
        needDownloadFileNameList.Clear();
        OnDownloadProgress = null;
    }

    void LoadNext()
    {
        // Ends the chain once the task is stopped or finished, also when the last file has just
        // brought the progress to 1 and GoOn still follows.
        if (Status != ProgressItemStatus.Run)
            return;
        if (needLoadItemIndex >= needLoadItems.Length)
        {
            setProgress(ProgressMaxValue);
            return;
        }
        var item = needLoadItems[needLoadItemIndex];
        // Both counters are set before loading begins, so that an answer arriving during the call
        // is counted against this group.
        loadNeedLoadItemCount = 0;
        sumNeedLoadItemCount = item.FileNames!.Count;
        // An empty group would bring no answer to continue from, so it is passed over here.
        if (sumNeedLoadItemCount == 0)
            GoOn();
        else
            item.FileNames = AssetManager.Instance.LoadAssetItemsAsync(item.FileNames, item.AssetType, HandleLoaded);
    }

    void GoOn()
    {
        needLoadItemIndex++;
        LoadNext();
    }

    void HandleLoaded(LoadAssetItem? item)
    {
        if (item is not null && needDownloadFileNameList.Contains(AssetPathManager.GetAssetRelativePath(item.AssetType, item.FileName!)))
        {
            downloadedCount = Math.Min(downloadedCount + 1, needDownloadFileNameList.Count);
            EventHelper.Instance.Do(OnDownloadProgress, downloadedCount, needDownloadFileNameList.Count);
        }
        // A failed load counts as well; otherwise its group would never be complete and the queue
        // of types would stand still.
        loadCount++;
        loadNeedLoadItemCount++;
        if (item is null || item.Obj == null)
            failedFileNames.Add(item?.FileName ?? "null");
        // Counts over all types: with groups of 3 and 1 files, the first group ends at 0.75 and
        // the fourth file gives 1, which finishes the task.
        setProgress(sumCount == 0 ? ProgressMaxValue : (float)loadCount / sumCount);
        if (loadNeedLoadItemCount == sumNeedLoadItemCount)
            GoOn();
    }
}
