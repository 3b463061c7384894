using Orvex.Assets;

/// <summary>Names of assets of one type that a screen needs. Taken from a common store and given back with <see cref="Reset"/>.</summary>
public class NeedLoadAssetsItem
{
    static readonly List<NeedLoadAssetsItem> _caches = [];

    readonly List<string> _pathList = [];

    public AssetType AssetType;

    /// <summary>The names. The list belongs to whoever set it, and is emptied by <see cref="Reset"/>.</summary>
    public List<string>? FileNames = [];

    public bool IsUsed { get; private set; }

    public static NeedLoadAssetsItem GetOne()
    {
        if (_caches.Find(static i => !i.IsUsed) is not { } item)
            _caches.Add(item = new());
        item.IsUsed = true;
        return item;
    }

    public void Reset()
    {
        IsUsed = false;
        _pathList.Clear();
        FileNames?.Clear();
    }

    /// <summary>The paths with their extension. Valid until the next call.</summary>
    public List<string> GetRelativePath() => Paths(n => AssetPathManager.GetAssetRelativePath(AssetType, n));

    /// <summary>The paths without their extension, in their own letters. Valid until the next call.</summary>
    public List<string> GetRelativePathWithoutExt() => Paths(n => AssetPathManager.Instance.GetRelativeFileWithoutExt(AssetType, n));

    List<string> Paths(Func<string, string> path)
    {
        _pathList.Clear();
        _pathList.AddRange((FileNames ?? []).Select(path));
        return _pathList;
    }
}
