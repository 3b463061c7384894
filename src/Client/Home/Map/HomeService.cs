/// <summary>The telephone box that leads to the help page. A bubble shows over it while an answer waits there.</summary>
public class HomeService : IHomePart
{
    const string Floating = "effect_UI_ballon_1";

    readonly SceneObject serviceBuilding;
    readonly GameButton ChatUnReadObj;

    public HomeService(Transform place)
    {
        serviceBuilding = place.Bind<SceneObject>("ServiceBuilding");
        place.Bind<HomeScreenElement>("ServiceBuilding").SetClickEvent(static _ => ShowHelp());
        ChatUnReadObj = place.BindButton("ServiceBuilding/Chat", ShowHelp);
    }

    public void OnOpen(Subscriptions whileOpen)
    {
        // Decided at opening only: a guide that starts or ends later doesn't change it until the
        // screen opens again.
        serviceBuilding.SetActive(!GuideManager.Instance.IsGuide);
        SDKManager.Instance?.GetServeceUnReadMsg();
    }

    public void OnClose() { }

    public void GetServiceUnReadMsg(object? value)
    {
        // Anything but an int, null included, counts as zero and hides the bubble.
        var count = value as int? ?? 0;
        ChatUnReadObj.SceneObject.SetActive(count >= 1);
        // The clip starts only if it isn't playing yet, so a repeated count doesn't throw the
        // bubble back to its first frame.
        if (count >= 1 && ChatUnReadObj.GetComponent<ClipPlayer>() is { IsPlaying: false } animator)
            animator.Play(Floating);
        PlayerModel.Instance.serviceUnReadMsgCount = count;
    }

    static void ShowHelp() => SDKManager.Instance?.ShowSingleFaq();
}
