/// <summary>A plot of the home map. While nothing stands on it, its waste land shows and takes the clicks.</summary>
public class HomeGrid : HomeScreenElement
{
    const float BeckonSeconds = 10;
    const float NowAlpha = 0.8f;
    const float LaterAlpha = 0.35f;

    static readonly Dictionary<int, int> guideTargets = new()
    {
        [1004] = GuideId.Guide_270003,
        [1006] = GuideId.Guide_100003,
        [1007] = GuideId.Guide_100012,
        [1008] = GuideId.Guide_100031,
        [1012] = GuideId.Guide_400003,
    };

    public Image wasteland = null!;

    /// <summary>A model of what comes next on a plot of this kind, pale while the stronghold is too small for it.</summary>
    public Image model = null!;

    /// <summary>Says that it can be built now.</summary>
    public SceneObject plus = null!;
    public SceneObject arrow = null!;

    Action<HomeGrid>? clickCallback;
    Action? _guideClickCallBack;

    public eBuildingGrid gridType { get; private set; }

    public int gridId { get; private set; }

    protected override bool IsCheckClickPerson => true;

    public void SetData(int id, Action<HomeGrid> onClick)
    {
        gridId = id;
        clickCallback = onClick;
        gridType = (eBuildingGrid)(ConfBuildingDefaultSpace.Get(id)?.spaceType ?? 0);
        SetActive(true);
        ShowState();
        if (guideTargets.TryGetValue(id, out var target))
            GuideManager.Instance.Add(target, wasteland.Transform);
    }

    /// <summary>A plot that zombies hold is a ruin.</summary>
    public void ShowState()
    {
        var isHeld = HomeGridMonsterModel.Instance.IsZombieGrid(gridId);
        var isOpen = HomeGridLockModel.Instance.IsUnlockGrid(gridId);
        HomeBuilding.SetPicture(wasteland, isHeld && isOpen ? "building_ruin" : "building_plot");
        var next = isOpen && !isHeld ? HomeModel.Instance.NextOn(gridType) : null;
        var isNow =
            next != null
            && HomeModel.Instance.StrongholdLevelForNext((eBuildingType)next.buildingClass) <= HomeModel.Instance.StrongholdLevel;
        plus.SetActive(isNow);
        model.SceneObject.SetActive(next != null);
        if (next == null)
            return;
        HomeBuilding.SetPicture(model, next.buildingIcon);
        model.Color = Color.White.WithAlpha(isNow ? NowAlpha : LaterAlpha);
    }

    /// <summary>Shows or hides the waste land.</summary>
    public void SetActive(bool isActive) => wasteland.SceneObject.SetActive(isActive);

    /// <summary>Tells which of many plots is meant, until it is clicked.</summary>
    public void Beckon()
    {
        arrow.SetActive(true);
        Tween.StopOf(arrow);
        Tween.After(BeckonSeconds, () => arrow.SetActive(false), arrow);
    }

    public SceneObject GetWastelandObj() => wasteland.SceneObject;

    /// <summary>For the guide: runs after the next click, once.</summary>
    public void AddClickCallBack(Action callBack) => _guideClickCallBack = callBack;

    public void RemoveClickCallBack() => _guideClickCallBack = null;

    public void Dispose()
    {
        if (guideTargets.TryGetValue(gridId, out var target))
            GuideManager.Instance.Remove(target);
    }

    protected override void OnCreate()
    {
        operateObj = wasteland.SceneObject;
        SetClickEvent(_ => ClickGrid());
        base.OnCreate();
    }

    void ClickGrid()
    {
        arrow.SetActive(false);
        clickCallback?.Invoke(this);
        var once = _guideClickCallBack;
        RemoveClickCallBack();
        once?.Invoke();
    }
}
