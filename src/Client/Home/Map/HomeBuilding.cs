using Orvex.UI;

/// <summary>A building on its plot: its picture with level and marks, and the balloon that asks for collecting.</summary>
public class HomeBuilding : HomeScreenElement
{
    const int BalloonFrames = 10;
    const int TimeFrames = 15;

    Image buildingImage = null!;
    HomeBuildingCheck check = null!;
    BuildingBalloonMgr balloonMgr = null!;
    BuildingTimeMgr timeMgr = null!;
    Action<HomeBuilding>? clickCallback;
    Action<HomeBuilding>? longPressCallback;
    Tween? flicker;

    /// <summary>Null once it is disposed.</summary>
    public HomeBuildingData? buildingData { get; private set; }

    public HomeGrid? homeGrid { get; private set; }

    /// <summary>A view that still needs its data; null when its template is missing.</summary>
    public static HomeBuilding? Create() =>
        AssetManager
            .Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(ResourcePath.GetUITemplatePath("Home/HomeBuilding"), ".prefab")
            ?.Copy()
            .AddComponent<HomeBuilding>();

    /// <summary>Puts the building on its plot, or moves it there.</summary>
    public void SetData(HomeGrid grid, HomeBuildingData data, Action<HomeBuilding> onClick, Action<HomeBuilding> onLongPress)
    {
        homeGrid = grid;
        buildingData = data;
        clickCallback = onClick;
        longPressCallback = onLongPress;
        balloonMgr.buildingData = timeMgr.buildingData = data;
        Transform.SetParent(grid.Transform, keepWorld: false);
        Transform.AnchoredPosition = Vector2.Zero;
        SceneObject.Name = $"{data.buildingId}";
        if (data.icon.Length > 0 && buildingImage.Sprite?.Name != data.icon)
            SetPicture(buildingImage, data.icon);
        grid.SetActive(false);
        check.ShowInfo(data);
    }

    /// <summary>Shows that the building could be chosen.</summary>
    public void SetFlicker(bool isOn)
    {
        flicker?.Stop();
        flicker = null;
        buildingImage.Color = Color.White;
        if (isOn)
            flicker = Tween
                .To(() => buildingImage.Color, colour => buildingImage.Color = colour, Color.Parse("#FFFFFF8C"), 0.5f, buildingImage)
                .SetLoops(-1, backAndForth: true);
    }

    /// <summary>What was collected floats away over the building.</summary>
    public void HarvestRes(int amount) => balloonMgr.SetHarvestAnimation(amount);

    public void Dispose()
    {
        buildingData = null;
        balloonMgr.Dispose();
        timeMgr.Dispose();
        Destroy(SceneObject);
    }

    /// <summary>Shows a picture that stands on its place, on the middle of a plot for instance.</summary>
    internal static void SetPicture(Image image, string name)
    {
        image.Sprite = AssetManager.Instance.LoadSpriteItem(IconType.BuildingIcon, name);
        if (image.Sprite == null)
        {
            LogHub.Error($"icon is null，iconName=={name}");
            return;
        }
        image.Transform.Pivot = image.Sprite.Pivot;
        image.Transform.AnchoredPosition = Vector2.Zero;
        image.SetNativeSize();
    }

    protected override void OnCreate()
    {
        buildingImage = Transform.Bind<Image>("Icon");
        balloonMgr = new BuildingBalloonMgr(Transform);
        timeMgr = new BuildingTimeMgr(Transform);
        check = new HomeBuildingCheck(Transform, buildingImage);
        operateObj = buildingImage.SceneObject;
        SetClickEvent(_ => clickCallback?.Invoke(this));
        OnLongPress = _ => longPressCallback?.Invoke(this);
        base.OnCreate();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (buildingData == null)
            return;
        if (Clock.FrameCount % BalloonFrames == 0 && buildingData.IsResBuilding)
            balloonMgr.CheckHarvest();
        if (Clock.FrameCount % TimeFrames == 0 && !timeMgr.CheckBuilding())
            timeMgr.CheckFunction(buildingData.buildingId);
        check.CheckMarkShow(buildingData);
    }
}
