/// <summary>Registers every window once, at the start.</summary>
public class WindowController : AppController
{
    /// <summary>
    /// Walks the whole table in the order of its rows. A new window needs a row in WindowList.All
    /// and no change here.
    /// </summary>
    protected override void InitController()
    {
        foreach (var entry in WindowList.All)
            Regist(entry);
    }

    /// <summary>
    /// Registers a window whose class is known at compile time, so the compiler checks that it is a
    /// UIWindow. Unlike Regist it doesn't look whether the id is taken. Mind the order of the
    /// arguments: the level comes first here but goes to WindowManager after the three flags.
    /// </summary>
    public void RegistWindow<T>(
        int windowId,
        string resourceId,
        int windowLevel,
        bool hasModal,
        bool modalAntoHide,
        AlignType align,
        bool manualCloseOnly
    )
        where T : UIWindow =>
        WindowManager.RegistWindow<T>(
            windowId,
            resourceId,
            resourceId,
            hasModal,
            modalAntoHide,
            align,
            manualCloseOnly,
            windowLevel,
            false,
            ""
        );

    /// <summary>
    /// Unpacks the options into the separate flags that WindowManager takes. PopUp turns into true
    /// for modal and for auto-hide, and false for manual close.
    /// </summary>
    static void Regist(WindowEntry entry)
    {
        // A taken id is only reported, and the registration below still runs. The class named is
        // that of the later row, because the earlier one already holds the id.
        if (WindowManager.HasWindow(entry.Id))
            LogHub.Error($"Window id {entry.Id} is taken: {entry.Class.Name} needs another in WindowType");
        // The three flags are plain bools passed by position, so swapping two of them would still
        // compile.
        WindowManager.RegistWindow(
            entry.Id,
            entry.Class,
            entry.Template,
            entry.Options.HasFlag(WindowOptions.Modal),
            entry.Options.HasFlag(WindowOptions.AutoHide),
            entry.Align,
            entry.Options.HasFlag(WindowOptions.ManualClose),
            entry.Level
        );
    }
}
