namespace Orvex.Engine;

/// <summary>A bundle that is being opened.</summary>
public sealed class BundleRequest : IPending
{
    readonly BackgroundWork<BundleFile> reading;
    readonly Func<BundleFile, AssetBundle> open;
    AssetBundle? bundle;

    internal BundleRequest(BackgroundWork<BundleFile> reading, Func<BundleFile, AssetBundle> open)
    {
        this.reading = reading;
        this.open = open;
    }

    public bool IsDone => reading.IsDone;

    /// <summary>The open bundle; null while it isn't there and when the file was missing or damaged.</summary>
    public AssetBundle? Bundle => IsDone ? WaitForBundle() : bundle;

    /// <summary>The same without waiting for a later frame; the caller stands still until the file has been read.</summary>
    public AssetBundle? WaitForBundle()
    {
        reading.Wait();
        return bundle is null && reading.Error is null ? bundle = open(reading.Result) : bundle;
    }
}

/// <summary>An asset that is being loaded.</summary>
public sealed class AssetRequest : IPending
{
    readonly BackgroundWork<Func<EngineObject?>> preparing;
    readonly Func<Func<EngineObject?>, EngineObject?> finish;
    EngineObject? asset;
    bool finished;

    internal AssetRequest(BackgroundWork<Func<EngineObject?>> preparing, Func<Func<EngineObject?>, EngineObject?> finish)
    {
        this.preparing = preparing;
        this.finish = finish;
    }

    public bool IsDone => preparing.IsDone;

    /// <summary>The asset; null while it isn't there and when there is none. A mistake in the file is thrown here once.</summary>
    public EngineObject? Asset
    {
        get
        {
            if (finished || !IsDone)
                return asset;
            finished = true;
            return asset = finish(preparing.Result);
        }
    }
}
