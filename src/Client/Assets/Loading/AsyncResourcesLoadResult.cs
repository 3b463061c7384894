/// <summary>The load of one asset.</summary>
public abstract class AsyncResourcesLoadResult : AsyncLoadResult
{
    protected EngineObject? m_asset;
    protected Type? m_assetType;

    /// <summary>The loaded asset. A template begins to count its copies when it is set.</summary>
    public EngineObject? asset
    {
        get => m_asset;
        set
        {
            m_asset = value;
            SyncAsset.MakeSyncAsset(value, m_relativeFile);
        }
    }

    public Type? assetType
    {
        get => m_assetType;
        set => m_assetType = value;
    }

    public override void reset()
    {
        base.reset();
        m_asset = null;
        m_assetType = null;
    }
}
