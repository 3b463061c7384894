/// <summary>A level of the errands beside the next one.</summary>
public abstract class DispatchLevelWindow : DialogWindow
{
    const float LeftOfTwo = -254;

    protected static DispatchModel Model => DispatchModel.Instance;

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", closeUI);
        BindButton("btnOk", closeUI);
    }

    /// <summary>False when there is no level above it.</summary>
    protected bool ShowLevels(int level)
    {
        var hasNext = Show(Bind<Transform>("RightLevel"), level + 1);
        var left = Bind<Transform>("LeftLevel");
        Show(left, level);
        left.AnchoredPosition = left.AnchoredPosition with { X = hasNext ? LeftOfTwo : 0 };
        Bind<SceneObject>("Arrow").SetActive(hasNext);
        return hasNext;
    }

    static bool Show(Transform display, int level)
    {
        var row = ConfTaskRefresh.array.Find(row => row.dispatchLevel == level);
        display.SceneObject.SetActive(row != null);
        if (row != null)
            new LevelDisplay(display).SetData(row);
        return row != null;
    }
}
