/// <summary>A click on the sign opens the level that frees its area.</summary>
public class HomeZombieSignComponent : HomeScreenElement
{
    int mAreaId;

    /// <summary>
    /// The click handler reads the number only when a click comes, so the sign can be created first
    /// and told its area afterwards.
    /// </summary>
    public void SetData(int areaId) => mAreaId = areaId;

    protected override void OnCreate()
    {
        SetClickEvent(ClickObject);
        base.OnCreate();
    }

    void ClickObject(SceneObject _)
    {
        if (GuideManager.Instance.IsForceGuide)
            return;
        LogHub.Info($"HomeZombie====areaId==={mAreaId}");
        // An area without a configuration row opens nothing.
        if (ConfBuildingZombies.Get(mAreaId) is { } area)
            WindowManager.ShowWindow(WindowType.Window_LevelInfo, new Window_LevelInfoScript.Param { LevelId = area.levelId });
    }
}
