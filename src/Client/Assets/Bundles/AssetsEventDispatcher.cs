namespace Orvex.Assets;

/// <summary>Hears of an asset that had to be downloaded first.</summary>
public delegate void AssetLoadEvent(string? relativeFile, string? remoteFile, EngineObject? asset, bool success);

/// <summary>Tells listeners about loads that had to wait for a download.</summary>
public class AssetsEventDispatcher
{
    readonly AssetLoadEvent?[] events = new AssetLoadEvent?[(int)AssetLoadedEvents.count];

    public void addEventListener(AssetLoadedEvents evt, AssetLoadEvent listener)
    {
        if (Has(evt))
            events[(int)evt] += listener;
    }

    public void removeEventListener(AssetLoadedEvents evt, AssetLoadEvent listener)
    {
        if (!Has(evt) || events[(int)evt] is null)
            LogHub.Error($"没有这个事件定义:{evt}");
        else
            events[(int)evt] -= listener;
    }

    /// <summary>False when nobody listens.</summary>
    public bool dispatchEvent(AssetLoadedEvents evt, string? relativeFile, string? remoteFile, EngineObject? asset, bool success)
    {
        if (!Has(evt) || events[(int)evt] is not { } listeners)
            return false;
        listeners(relativeFile, remoteFile, asset, success);
        return true;
    }

    static bool Has(AssetLoadedEvents evt) => evt is >= AssetLoadedEvents.none and < AssetLoadedEvents.count;
}
