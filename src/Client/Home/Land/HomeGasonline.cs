/// <summary>The filling station. It sells nothing.</summary>
public class HomeGasonline : HomeScreenElement
{
    protected override void OnCreate()
    {
        SetClickEvent(ClickObject);
        base.OnCreate();
    }

    static void ClickObject(SceneObject _) => LogHub.Info("HomeGasonline=======");
}
