using System.Text;
using System.Text.Json;

/// <summary>The names of downloaded assets by type.</summary>
public class AssetLoadTypeData
{
    public List<AssetLoadTypeItem> AssetLoadTypeItemList { get; set; } = [];
}

public class AssetLoadTypeItem
{
    public AssetType AssetType { get; set; }

    public List<string> StringNames { get; set; } = [];
}

public class AssetItem
{
    public string? FileName;
    public EngineObject? Obj;
}

/// <summary>Keeps a file with the names of downloaded assets.</summary>
public class AssetLoadTypeManager
{
    const string assetLoadTypeDataName = "AssetLoadTypeData.txt";
    const string TableFolder = "exceldata";

    static AssetLoadTypeManager? instance;

    AssetLoadTypeData? assetLoadTypeData;

    public static AssetLoadTypeManager Instance => instance ??= new();

    AssetLoadTypeData Data => assetLoadTypeData ??= jsonFileToObject<AssetLoadTypeData>(assetLoadTypeDataName) ?? new();

    public void Init() => assetLoadTypeData = jsonFileToObject<AssetLoadTypeData>(assetLoadTypeDataName) ?? new();

    public List<AssetLoadTypeItem> GetAssetLoadTypeDataList() => Data.AssetLoadTypeItemList;

    /// <summary>Notes the asset of a path such as "android/exceldata/Hero.bytes": its second part tells the type.</summary>
    public void AddAssetLoadTypeItem(string path)
    {
        var parts = path.Split('/');
        if (parts.Length < 3)
        {
            LogHub.Error($"下载的资源路径错误===={path}");
            return;
        }
        var type = parts[1] == TableFolder ? AssetType.ExcelDataBytesFile : Enum.Parse<AssetType>(parts[1], ignoreCase: true);
        if (GetAssetLoadTypeItemNames(type) is not { } names)
            Data.AssetLoadTypeItemList.Add(new() { AssetType = type, StringNames = [parts[^1]] });
        else if (!GetIsBeAssetLoadTypeItemName(type, parts[^1]))
            names.Add(parts[^1]);
        SaveAssetLoadTypeData();
    }

    public List<string>? GetAssetLoadTypeItemNames(AssetType type) =>
        Data.AssetLoadTypeItemList.Find(i => i.AssetType == type)?.StringNames;

    public bool GetIsBeAssetLoadTypeItemName(AssetType type, string name) =>
        GetAssetLoadTypeItemNames(type)?.Contains(name, StringComparer.OrdinalIgnoreCase) ?? false;

    public void SaveAssetLoadTypeData() => objectToJsonFile(assetLoadTypeDataName, Data);

    public void objectToJsonFile(string path, object data) =>
        AppPersistentDataPathFileHelper.CreateLocalFile(path, JsonSerializer.SerializeToUtf8Bytes(data, data.GetType()));

    public T? jsonFileToObject<T>(string path)
        where T : class =>
        AppPersistentDataPathFileHelper.GetLocalFile(path) is { } bytes
            ? JsonSerializer.Deserialize<T>(Encoding.UTF8.GetString(bytes))
            : null;

    /// <summary>Fetches a document and hands over what it describes.</summary>
    public void downObjectForJson<T>(string address, Action<T?>? onFinished, Action<string>? onError)
        where T : class =>
        global::Download.Instance.DownFile(
            address,
            (WebRequest r) => EventHelper.Instance.Do(onFinished, JsonSerializer.Deserialize<T>(r.Text)),
            onError
        );
}
