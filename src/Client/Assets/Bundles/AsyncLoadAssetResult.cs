namespace Orvex.Assets;

public enum LoadStage
{
    None = 0,
    LoadingAssetBundle = 1,
    LoadingAsset = 2,
}

/// <summary>Assets on their way out of one bundle, for everyone who asked for them.</summary>
public class AsyncLoadAssetResult : AsyncLoadResult
{
    static readonly StackObjPool s_assetToLoadPool = new(100);

    public string? m_realFile;
    public LoadStage m_loadStage;
    public BundleRequest? m_abReq;
    public AssetBundle? m_ab;

    /// <summary>The pictures that the assets will show, on their way.</summary>
    public readonly List<IPending> m_pictures = [];
    public readonly Dictionary<string, AssetToLoad> m_assetsToLoad = [];

    public static AssetToLoad AllocAssetToLoad() => s_assetToLoadPool.alloc() as AssetToLoad ?? new();

    /// <summary>Asks for another asset of the bundle; asking twice changes nothing.</summary>
    public AssetToLoad Want(string asset, Type type)
    {
        if (m_assetsToLoad.TryGetValue(asset, out var item))
            return item;
        item = AllocAssetToLoad();
        item.m_assetName = asset;
        item.m_assetType = type;
        return m_assetsToLoad[asset] = item;
    }

    public EngineObject? GetAsset(string asset) => m_assetsToLoad.TryGetValue(asset, out var item) ? item.m_asset : null;

    public override void reset()
    {
        base.reset();
        m_realFile = null;
        m_abReq = null;
        m_ab = null;
        m_loadStage = LoadStage.None;
        m_pictures.Clear();
        foreach (var item in m_assetsToLoad.Values)
            s_assetToLoadPool.recycle(item);
        m_assetsToLoad.Clear();
    }
}

/// <summary>One asset that is wanted from a bundle.</summary>
public class AssetToLoad : INoKeyPoolObj
{
    public string? m_assetName;
    public Type? m_assetType;
    public AssetRequest? m_assetReq;
    public EngineObject? m_asset;

    public void reset()
    {
        m_assetName = null;
        m_assetType = null;
        m_assetReq = null;
        m_asset = null;
    }
}
