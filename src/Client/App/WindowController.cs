/// <summary>Registers every window once, at the start.</summary>
public class WindowController : AppController
{
    protected override void InitController()
    {
        foreach (var entry in WindowList.All)
            Regist(entry);
    }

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

    static void Regist(WindowEntry entry)
    {
        var isReady = typeof(WindowController).Assembly.GetType(entry.Class) is { } type && type.IsAssignableTo(typeof(UIWindow));
        WindowManager.RegistWindow(
            entry.Id,
            isReady ? typeof(WindowController).Assembly.GetType(entry.Class)! : typeof(WindowToCome),
            isReady ? entry.Template : null,
            entry.Options.HasFlag(WindowOptions.Modal),
            entry.Options.HasFlag(WindowOptions.AutoHide),
            entry.Align,
            entry.Options.HasFlag(WindowOptions.ManualClose),
            entry.Level
        );
    }
}

/// <summary>Stands in for a window of a feature that isn't open yet: it tells the player so and stays closed.</summary>
public class WindowToCome : UIWindow
{
    public WindowToCome() =>
        PrepareAction = static (answer, _) =>
        {
            Dialogs.Toast("function_delay_open");
            answer(false);
        };

    /// <summary>Whether opening that window would only bring the toast, which nothing may do unasked.</summary>
    public static bool StandsInFor(int windowId) =>
        WindowManager.Navigator?.GetWindowData(windowId)?.Content is { } content
        && (content as Type ?? content.GetType()) == typeof(WindowToCome);
}
