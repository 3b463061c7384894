/*
 * Forwards calls about window ids to one shared WindowNavigator, which is built on the window
 * layer at first use unless Navigator was assigned before. The registration overloads differ in
 * what they hand over as content: the page ids of a group, or the class to make. Showing, hiding
 * and queries then work by id alone. UIWindow and the modal blocker read Navigator directly, so
 * they reach the same instance without creating one.
 */
namespace Orvex.UI;

/// <summary>The way to open, close and ask for windows by id.</summary>
public static class WindowManager
{
    /// <summary>
    /// Null until something is assigned or a member that goes through Installed is called. UIWindow
    /// and the blocker's handlers allow for null, so keep it nullable rather than creating the
    /// navigator here.
    /// </summary>
    public static WindowNavigator? Navigator { get; set; }

    public static int CurrentWindow
    {
        get => Installed.CurrentWindow;
        set => Installed.CurrentWindow = value;
    }

    public static int PreviousWindow => Installed.PreviousWindow;

    /// <summary>
    /// Creation needs the window layer's container. The 0.7 becomes the navigator's modalAlpha, the
    /// opacity of the blocker below a modal window; below a full-screen one the blocker gets 0.
    /// </summary>
    static WindowNavigator Installed => Navigator ??= new(LayerManager.GetLayerContainer(LayerType.WindowLayer)!, 0.7f, null);

    /// <summary>Registers a group window with the ids of its pages.</summary>
    public static void RegistWindow(
        int windowId,
        int[] windowList,
        string resourceId,
        string resourcePath,
        bool hasModal,
        bool modalAutoHide,
        AlignType align,
        bool manualCloseOnly,
        int windowLevel
    ) =>
        Installed.RegistWindow(
            windowId,
            windowList,
            resourceId,
            resourcePath,
            hasModal,
            modalAutoHide,
            align,
            manualCloseOnly,
            windowLevel,
            false,
            ""
        );

    /// <summary>
    /// Only this overload lets the caller set isHot and hotClassName; the others pass false and an
    /// empty name. modalAutoHide matters only together with hasModal: the blocker is placed for
    /// modal windows alone, and a tap on it reaches OnTapBeside only if modalAutoHide is true.
    /// </summary>
    public static void RegistWindow<T>(
        int windowId,
        string resourceId,
        string resourcePath,
        bool hasModal,
        bool modalAutoHide,
        AlignType align,
        bool manualCloseOnly,
        int windowLevel,
        bool isHot,
        string hotClassName
    )
        where T : IWindow =>
        Installed.RegistWindow(
            windowId,
            typeof(T),
            resourceId,
            resourcePath,
            hasModal,
            modalAutoHide,
            align,
            manualCloseOnly,
            windowLevel,
            isHot,
            hotClassName
        );

    /// <summary>The same for a window class that is known by its type; without a template there is nothing to load.</summary>
    public static void RegistWindow(
        int windowId,
        Type window,
        string? resourcePath,
        bool hasModal,
        bool modalAutoHide,
        AlignType align,
        bool manualCloseOnly,
        int windowLevel
    ) =>
        Installed.RegistWindow(
            windowId,
            window,
            resourcePath,
            resourcePath,
            hasModal,
            modalAutoHide,
            align,
            manualCloseOnly,
            windowLevel,
            false,
            ""
        );

    public static void UnRegistWindow(int windowId) => Installed.UnRegistWindow(windowId);

    public static bool HasWindow(int windowId) => Installed.HasWindow(windowId);

    /// <summary>False also before the game has its windows.</summary>
    public static bool IsOpen(int windowId) => Navigator?.IsOpen(windowId) == true;

    /// <summary>
    /// Unlike IsOpen, this creates the navigator when there is none, so it can't be asked before
    /// the window layer exists.
    /// </summary>
    public static bool IsActive(int windowId) => Installed.IsActive(windowId);

    public static IWindow? GetWindow(int windowId) => Installed.GetWindow(windowId);

    /// <summary>
    /// Content in the result can be a Type, an int array or the window itself, so test its type
    /// before use, as UIWindow does when it looks for a covering window.
    /// </summary>
    public static WindowData? GetWindowData(int windowId) => Installed.GetWindowData(windowId);

    public static void PreInitWindow(int windowId, int level) => Installed.PreInitWindow(windowId, level);

    public static void ToggleWindow(int windowId) => Installed.ToggleWindow(windowId);

    public static void SetWindowOpenList(IEnumerable<int> ids, bool clear) => Installed.SetWindowOpenList(ids, clear);

    public static void SetWindowOpen(int windowId, bool open) => Installed.SetWindowOpen(windowId, open);

    /// <summary>
    /// Data ends up in the window's Data property before OnOpen runs. No hook runs here, unlike in
    /// ScreenManager.ShowScreen.
    /// </summary>
    public static void ShowWindow(
        int windowId,
        object? data = null,
        Transform? parent = null,
        int windowLevel = -1,
        AlignType align = AlignType.None
    ) => Installed.ShowWindow(windowId, data, parent, windowLevel, align);

    /// <summary>
    /// Leaves the choice of disposing to the navigator, whereas ScreenManager.HideScreen passes
    /// AutoDiposeOnHide itself.
    /// </summary>
    public static void HideWindow(int windowId) => Installed.HideWindow(windowId);

    /// <summary>
    /// When an open UIWindow is hidden with dispose set, it is disposed after the hide effect
    /// completes but before OnClose and the close callback, so those can't rely on its view still
    /// being there.
    /// </summary>
    public static void HideWindow(int windowId, bool dispose) => Installed.HideWindow(windowId, dispose);

    public static void HideAllWindow() => Installed.HideAllWindow();

    public static void HideAllWindow(bool destroy, bool containInActive) => Installed.HideAllWindow(destroy, containInActive);

    public static bool HidePopWindow() => Installed.HidePopWindow();
}
