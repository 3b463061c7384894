/// <summary>A plot of the home map. While nothing stands on it, its waste land shows and takes the clicks.</summary>
public class HomeGrid : HomeScreenElement
{
    Action<HomeGrid>? clickCallback;

    public eBuildingGrid gridType { get; private set; }

    public int gridId { get; private set; }

    public SceneObject? wastelandObj { get; private set; }

    public void SetData(int id, Action<HomeGrid> onClick)
    {
        gridId = id;
        clickCallback = onClick;
        gridType = (eBuildingGrid)(ConfBuildingDefaultSpace.Get(id)?.spaceType ?? 0);
        SetActive(true);
    }

    /// <summary>Shows or hides the waste land.</summary>
    public void SetActive(bool isActive)
    {
        if (wastelandObj != null)
            wastelandObj.SetActive(isActive);
    }

    public SceneObject? GetWastelandObj() => wastelandObj;

    protected override void OnCreate()
    {
        wastelandObj = Transform.Find("Wasteland")?.SceneObject;
        operateObj = wastelandObj;
        SetClickEvent(_ => ClickGrid());
        base.OnCreate();
    }

    void ClickGrid() => clickCallback?.Invoke(this);
}
