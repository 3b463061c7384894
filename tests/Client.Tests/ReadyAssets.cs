/*
 * Answers both kinds of load from the one dictionary given to the constructor, by the relative
 * path alone; extension, type and priority play no part. An asynchronous load is already finished,
 * as loaded or invalid, when it returns, so OnUpdate has nothing to do.
 */
using Orvex.Engine;

/// <summary>A loader that has its assets ready by their path, and fails for all others.</summary>
public sealed class ReadyAssets(Dictionary<string, EngineObject> assets) : ResourcesLoaderBase
{
    /// <summary>
    /// A null path is looked up as an empty one, because a dictionary throws on a null key. An
    /// unknown path gives null.
    /// </summary>
    public override EngineObject? LoadResources(string? relativeFile, string ext, Type type, AssetLoadedEvents evt) =>
        assets.GetValueOrDefault(relativeFile ?? "");

    public override AsyncResourcesLoadResult AsyncLoadResources(
        string? relativeFile,
        string ext,
        Type type,
        LoadPriority priority,
        AssetLoadedEvents evt
    )
    {
        var asset = assets.GetValueOrDefault(relativeFile ?? "");
        return new Result
        {
            m_relativeFile = relativeFile,
            asset = asset,
            m_state = asset == null ? LoadState.e_invalid : LoadState.e_loaded,
        };
    }

    public override void Init(string innerPath, string outerPath, int maxLoadingCnt) { }

    public override void UnloadResources(EngineObject? asset) { }

    public override void UnloadBundleByName(string name) { }

    public override void OnUpdate() { }

    public override void RecycleLoader(AsyncResourcesLoadResult result) { }

    public override void Release() { }

    sealed class Result : AsyncResourcesLoadResult;
}
