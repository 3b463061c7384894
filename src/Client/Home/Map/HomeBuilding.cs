/// <summary>A building on its plot: its picture with level and marks, the bar of its job, and the balloon that asks for a click.</summary>
public class HomeBuilding : HomeScreenElement
{
    const float brightRate = 1.4f;
    const float blentRate = 0.5f;
    const float flickerSpeed = 1.5f;
    const float BalloonSeconds = 1 / 6f;
    const float TimeSeconds = 0.25f;

    /// <summary>One for all buildings, so that one number lets them pulse together.</summary>
    static readonly Material BrightMat = new(Shader.Named("UI/BlendImageEffect"));

    public Image buildingImage = null!;

    readonly Subscriptions whileShown = new();
    HomeBuildingCheck BuildingCheck = null!;
    BuildingBalloonMgr balloonMgr = null!;
    BuildingTimeMgr timeMgr = null!;
    bool isFlicker;

    /// <summary>Null once it is disposed.</summary>
    public HomeBuildingData? buildingData { get; private set; }

    public HomeGrid? homeGrid { get; private set; }

    public BuildingEffectMgr buildingEffectMgr { get; private set; } = null!;

    protected override bool IsCheckClickPerson => true;

    int? GuideTarget =>
        buildingData?.buildingType switch
        {
            eBuildingType.Stronghold => GuideId.Guide_220003,
            eBuildingType.College => GuideId.Guide_1060002,
            _ => null,
        };

    /// <summary>A view without data, set up here because it doesn't come to life under a window that fills the screen.</summary>
    public static HomeBuilding Create(HomeGrid grid)
    {
        var view = UITemplate.Add<HomeBuilding>("Home/HomeBuilding", grid.Transform);
        view.balloonMgr = new(view.Transform);
        view.timeMgr = new(view.Transform);
        view.buildingEffectMgr = new(view.Transform, view.buildingImage.Transform);
        view.BuildingCheck = new(view.Transform, view.buildingImage);
        return view;
    }

    /// <summary>Shows a picture that stands on its place, on the middle of a plot for instance.</summary>
    public static void SetPicture(Image image, string name)
    {
        image.SetSprite(IconType.BuildingIcon, name);
        if (image.Sprite == null)
        {
            LogHub.Error($"icon is null，iconName=={name}");
            return;
        }
        image.Transform.Pivot = image.Sprite.Pivot;
        image.Transform.AnchoredPosition = Vector2.Zero;
        image.SetNativeSize();
    }

    /// <summary>Writes name and level on a plate.</summary>
    public static void ShowName(Transform plate, HomeBuildingData building)
    {
        plate.Bind<Text>("BuildingName").Content = building.name;
        // The badge is too small for a dot.
        plate.Bind<Text>("LevelBg/BuildingName").Content = $"{TextOf("lv_text").TrimEnd('.')}{building.level}";
    }

    /// <summary>Puts the building on its plot, or moves it there.</summary>
    public void SetData(HomeGrid grid, HomeBuildingData data, Action<HomeBuilding> onClick, Action<HomeBuilding> onLongPress)
    {
        homeGrid = grid;
        buildingData = data;
        SetClickEvent(_ => onClick(this));
        OnLongPress = _ => onLongPress(this);
        balloonMgr.buildingData = timeMgr.buildingData = data;
        Transform.SetParent(grid.Transform, keepWorld: false);
        Transform.AnchoredPosition = Vector2.Zero;
        SceneObject.Name = $"{data.buildingId}";
        ShowInfo(data);
        if (GuideTarget is { } target)
            GuideManager.Instance.Add(target, buildingImage.Transform);
    }

    public void SetBright(bool isBright)
    {
        isFlicker = false;
        buildingImage.Material = isBright ? BrightMat : null;
        SetBlendRate(brightRate);
    }

    /// <summary>It pulses until <see cref="SetBright"/> is called.</summary>
    public void SetFlicker()
    {
        isFlicker = true;
        buildingImage.Material = BrightMat;
    }

    /// <summary>What was collected floats away over the building.</summary>
    public void HarvestRes(int amount) => balloonMgr.SetHarvestAnimation(amount);

    /// <summary>Dust and stars, and its name rises from them.</summary>
    public void ShowReady()
    {
        buildingEffectMgr.SetBuildDoneEffect();
        ShowName(Transform.Bind<Transform>("Ready/Plate"), buildingData!);
        var ready = Transform.Bind<ClipPlayer>("Ready");
        ready.SceneObject.SetActive(true);
        ready.Play("rise");
    }

    public void HideScreen() => buildingEffectMgr.RemoveBuildingEffect();

    public void Dispose()
    {
        if (GuideTarget is { } target)
            GuideManager.Instance.Remove(target);
        buildingData = null;
        balloonMgr.Dispose();
        timeMgr.Dispose();
        buildingEffectMgr.Dispose();
        SceneObject.SetActive(false);
        Destroy(SceneObject);
    }

    protected override void OnCreate()
    {
        operateObj = buildingImage.SceneObject;
        base.OnCreate();
        TakeTouchesOf(Transform.Bind<SceneObject>("Mark/Idle"));
    }

    protected override void OnEnable()
    {
        whileShown.Every(BalloonSeconds, () => balloonMgr.CheckBuilding());
        whileShown.Every(TimeSeconds, CheckJob);
        whileShown.Add(ApplicationCMD.SETTING_LANGUAGE_CHANGE, () => BuildingCheck.LanguageChange());
        if (buildingData != null)
            ShowInfo(buildingData);
    }

    protected override void OnDisable() => whileShown.Dispose();

    protected override void OnLateUpdate()
    {
        if (buildingData != null)
            BuildingCheck.CheckMarkShow(buildingData);
        if (isFlicker)
            SetBlendRate((MathF.Exp(MathF.Sin((float)Clock.Time * flickerSpeed * MathF.PI)) - 1 / MathF.E) * 0.4f * blentRate + 1);
    }

    static void SetBlendRate(float rate) => BrightMat.SetFloat("_BlendRate", rate);

    void ShowInfo(HomeBuildingData data)
    {
        if (data.icon.Length > 0 && buildingImage.Sprite?.Name != data.icon)
            SetPicture(buildingImage, data.icon);
        homeGrid!.SetActive(false);
        BuildingCheck.ShowInfo(data);
        CheckJob();
        balloonMgr.CheckBuilding();
    }

    void CheckJob()
    {
        var isAtWork = timeMgr.CheckBuilding();
        buildingEffectMgr.CheckBuilding(isAtWork);
        if (!isAtWork)
            timeMgr.CheckFunction(buildingData!.buildingId);
        BuildingCheck.SetMarkShow(buildingData!);
    }
}
