/// <summary>A load from what is built into the program.</summary>
public class AsyncLoadFromResourcesResult : AsyncResourcesLoadResult
{
    public AssetRequest? m_request;

    public override void reset()
    {
        base.reset();
        m_request = null;
    }
}
