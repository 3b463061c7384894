/// <summary>The first tutorial is played without the server.</summary>
public partial class GuideDataManager : Singleton<GuideDataManager>
{
    /// <summary>While this holds, a feature sends no request and builds the answer itself.</summary>
    public static bool IsUseLocalData => GuideManager.Instance.IsForceGuide;
}
