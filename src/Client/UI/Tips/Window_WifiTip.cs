/// <summary>The sign of a bad connection. The first tutorial needs none, so the sign hides while it runs.</summary>
public class Window_WifiTip : Component
{
    const int FramesPerLook = 30;

    SceneObject? iconObj;

    protected override void OnCreate() => iconObj = Transform.Find("Icon")?.SceneObject;

    protected override void OnEnable() => Look();

    protected override void OnUpdate()
    {
        if (Clock.FrameCount % FramesPerLook == 0)
            Look();
    }

    void Look()
    {
        if (iconObj != null)
            iconObj.SetActive(!GuideManager.Instance.IsForceGuide);
    }
}
