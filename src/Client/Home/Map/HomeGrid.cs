/// <summary>A plot of the home map. While nothing stands on it, its waste land shows and takes the clicks.</summary>
public class HomeGrid : HomeScreenElement
{
    const float BeatSeconds = 0.35f;
    const int Beats = 8;

    static readonly Dictionary<int, int> guideTargets = new()
    {
        [1004] = GuideId.Guide_270003,
        [1006] = GuideId.Guide_100003,
        [1007] = GuideId.Guide_100012,
        [1008] = GuideId.Guide_100031,
        [1012] = GuideId.Guide_400003,
    };

    public Image wasteland = null!;

    /// <summary>Says that something can be built here.</summary>
    public SceneObject plus = null!;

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
        plus.SetActive(isOpen && !isHeld);
    }

    /// <summary>Shows or hides the waste land.</summary>
    public void SetActive(bool isActive) => wasteland.SceneObject.SetActive(isActive);

    /// <summary>Tells which of many plots is meant.</summary>
    public void Beckon()
    {
        Tween.StopOf(this, complete: true);
        new Tween(BeatSeconds, share => plus.Transform.LocalScale = new(1 + share), this).SetLoops(Beats, backAndForth: true);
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
        clickCallback?.Invoke(this);
        var once = _guideClickCallBack;
        RemoveClickCallBack();
        once?.Invoke();
    }
}
