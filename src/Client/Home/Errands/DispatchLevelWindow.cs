/// <summary>A level of the errands beside the next one.</summary>
public abstract class DispatchLevelWindow : DialogWindow
{
    /// <summary>
    /// The X of the left level while two are shown; a level without a next one sits at 0.
    /// </summary>
    const float LeftOfTwo = -220;

    protected static DispatchModel Model => DispatchModel.Instance;

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", closeUI);
        BindButton("btnOk", closeUI);
    }

    /// <summary>False when there is no level above it.</summary>
    protected bool ShowLevels(int level)
    {
        var present = RowOf(level);
        var next = RowOf(level + 1);
        var hasNext = next != null;
        var left = Bind<Transform>("LeftLevel");
        // The present row also serves as the one to compare with: the left level is set against
        // itself, the right one against the level before it.
        Show(left, present, present);
        Show(Bind<Transform>("RightLevel"), next, present);
        left.AnchoredPosition = left.AnchoredPosition with { X = hasNext ? LeftOfTwo : 0 };
        Bind<SceneObject>("Arrow").SetActive(hasNext);
        return hasNext;
    }

    /// <summary>
    /// Searches by dispatchLevel and gives null when no row has it, which is how ShowLevels notices
    /// the last level.
    /// </summary>
    static ConfTaskRefresh? RowOf(int level) => ConfTaskRefresh.array.Find(row => row.dispatchLevel == level);

    static void Show(Transform display, ConfTaskRefresh? row, ConfTaskRefresh? before)
    {
        display.SceneObject.SetActive(row != null);
        if (row != null)
            new LevelDisplay(display).SetData(row, before);
    }
}
