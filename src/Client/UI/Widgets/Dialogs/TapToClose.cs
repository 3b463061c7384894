/// <summary>A panel that goes at the next tap, wherever that lands, and at the back key.</summary>
public class TapToClose : Component, IPointerClick
{
    static readonly List<TapToClose> shown = [];

    /// <summary>Takes along what belongs to the panel and lies elsewhere.</summary>
    public Action? Closed { get; set; }

    /// <summary>False if none shows.</summary>
    public static bool CloseNewest()
    {
        if (shown is not [.., var newest])
            return false;
        newest.SceneObject.SetActive(false);
        return true;
    }

    public void OnPointerClick(PointerEvent e) => SceneObject.SetActive(false);

    /// <summary>A view of its own for the pointer: the second half of a double click doesn't close what the first has opened.</summary>
    protected override void OnCreate()
    {
        EngineUtil.TouchComponent<CanvasRaycaster>(SceneObject);
        EngineUtil.TouchComponent<WayBack>(SceneObject);
    }

    protected override void OnEnable() => shown.Add(this);

    protected override void OnDisable()
    {
        shown.Remove(this);
        Closed?.Invoke();
    }
}
