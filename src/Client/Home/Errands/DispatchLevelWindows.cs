/// <summary>A level of the errands beside the next one, each with the marks of the errands that it brings.</summary>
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
        // The next level goes first, because whether it exists decides where the left one stands
        // and whether the arrow shows.
        var hasNext = Show(Bind<Transform>("RightLevel"), level + 1);
        var left = Bind<Transform>("LeftLevel");
        Show(left, level);
        left.AnchoredPosition = left.AnchoredPosition with { X = hasNext ? LeftOfTwo : 0 };
        Bind<SceneObject>("Arrow").SetActive(hasNext);
        return hasNext;
    }

    /// <summary>
    /// Hides the display and returns false when the config has no row for the level.
    /// </summary>
    static bool Show(Transform display, int level)
    {
        var row = ConfTaskRefresh.array.Find(row => row.dispatchLevel == level);
        display.SceneObject.SetActive(row != null);
        if (row == null)
            return false;
        display.Bind<Text>("Level").SetI18N("UI_Window_HeroAscension_02", level);
        // The display's own children set the number of marks: child 0 takes the first entry of
        // lowerLevel, and a child beyond the end of that list gets 0.
        foreach (var (index, marks) in display.Bind<Transform>("Stars").Children.Index())
            marks.GetComponent<StarRow>()!.Show(row.lowerLevel.ElementAtOrDefault(index));
        return true;
    }
}

public class Window_HeroDispatchLevelUP : DispatchLevelWindow
{
    /// <summary>
    /// DispatchModel stores the new level before it opens this window, so one less is the level
    /// just left: after a rise from 3 to 4, 3 stands on the left and 4 on the right.
    /// </summary>
    protected override void initUI() => ShowLevels(Model.Level - 1);
}

public class Window_HeroDispatchTaskLevel : DispatchLevelWindow
{
    protected override void initUI()
    {
        var needed = ConfTaskRefresh.Get(Model.Level)?.exp ?? 0;
        Bind<Text>("Rect_Top/Title").SetI18N("UI_Window_HeroAscension_02", Model.Level);
        // On the last level there is nothing left to gain, so the whole experience bar is hidden.
        Bind<SceneObject>("Experience").SetActive(ShowLevels(Model.Level));
        Bind<Text>("Experience/Bar/Text").Content = $"{Model.Exp}/{needed}";
        // With 30 of 120 the bar is filled to 0.25. The lower bound of 1 keeps a missing row,
        // where needed is 0, from dividing by zero.
        Bind<Image>("Experience/Bar/Fill").FillAmount = Model.Exp / (float)Math.Max(1, needed);
    }
}
