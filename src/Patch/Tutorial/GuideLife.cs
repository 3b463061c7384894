namespace Hot_Project;

/// <summary>The tutorial leaves nothing behind: not for the next player, and not for the next patch.</summary>
[AutoInitAndRelease]
static class GuideLife
{
    /// <summary>The player has gone back to the login.</summary>
    public static void Leave()
    {
        FeatureGuides.Unwatch();
        Guide.Drop();
        GuideOverlay.Remove();
        GuideManager.Instance.objDic.Clear();
        GuideManager.Instance.callBackDic.Clear();
    }

    static void Release() => Leave();
}
