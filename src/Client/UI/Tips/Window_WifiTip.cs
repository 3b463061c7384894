/// <summary>The sign of a bad connection. The first tutorial needs none, so the sign hides while it runs.</summary>
public class Window_WifiTip : Follower
{
    SceneObject? iconObj;

    protected override void OnCreate() => iconObj = Transform.Find("Icon")?.SceneObject;

    protected override void Follow(Subscriptions whileShown) => whileShown.CountDown(Look);

    void Look()
    {
        if (iconObj != null)
            iconObj.SetActive(!Guidance.Instance.IsOffline);
    }
}
