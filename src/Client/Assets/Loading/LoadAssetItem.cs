/// <summary>What an asynchronous load hands to its callback.</summary>
public class LoadAssetItem
{
    EngineObject? _obj;

    /// <summary>The name that was asked for.</summary>
    public string? FileName;
    public string? RelativeFileName;
    public AssetType AssetType;

    /// <summary>The asset; null when the load failed.</summary>
    public EngineObject? Obj
    {
        get => _obj;
        set
        {
            _obj = value;
            SyncAsset.MakeSyncAsset(value, RelativeFileName);
        }
    }

    /// <summary>A sprite of the loaded icon set, or null.</summary>
    public Sprite? GetOneSprite(string icontype, string spriteName)
    {
        if (Obj == null)
            return null;
        if (ObjectDictionary.GetFromCache(icontype, spriteName) is { } sprite)
            return sprite;
        return (Obj as SceneObject)?.GetComponent<ObjectDictionary>()?.Enter(icontype, Obj)[spriteName] as Sprite;
    }
}
