using Orvex.Assets;

/// <summary>A load from a bundle. Several may follow one request of the bundle loader.</summary>
public class ASyncLoadFromABResult : AsyncResourcesLoadResult
{
    public string? m_assetName;
    public string? m_abRelativeFile;
    public AsyncLoadAssetResult? m_result;
    public AssetBundleLoader? m_abLoader;

    public override void reset()
    {
        m_abLoader?.recycleLoadRet(m_result);
        m_assetName = null;
        m_abRelativeFile = null;
        m_result = null;
        m_abLoader = null;
        base.reset();
    }
}
