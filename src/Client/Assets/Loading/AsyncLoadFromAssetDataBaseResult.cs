/// <summary>A load from the source folder.</summary>
public class AsyncLoadFromAssetDataBaseResult : AsyncResourcesLoadResult
{
    public string? m_assetName;

    public override void reset()
    {
        base.reset();
        m_assetName = null;
    }
}
