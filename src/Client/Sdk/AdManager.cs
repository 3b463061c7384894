/// <summary>Rewarded videos. It sits on the scene object "SDKManager".</summary>
public class AdManager : Component
{
    /// <summary>A video is on the screen.</summary>
    public bool IsShowingAd { get; private set; }
}
