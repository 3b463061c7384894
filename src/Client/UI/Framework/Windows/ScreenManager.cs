/*
 * Forwards calls about screen ids to one shared WindowNavigator, which is built on the screen
 * layer at first use unless Navigator was assigned before. Both registration overloads enter a
 * screen as non-modal with level 1, and the show, hide and query calls then address it by id.
 * ShowScreen and HideScreen first run their hook, while the other calls go straight to the
 * navigator.
 */
namespace Orvex.UI;

/// <summary>The way to show and hide the full-screen screens by id.</summary>
public static class ScreenManager
{
    /// <summary>Runs before a screen is shown; a patch may set it.</summary>
    public static Action<int>? BeforeShowScreenAction;
    /// <summary>
    /// Runs only through HideScreen; HideAllScreen, HidePopScreen, ToggleScreen and DisposeWindow
    /// don't invoke it here.
    /// </summary>
    public static Action<int>? BeforeHideScreenAction;

    public static WindowNavigator? Navigator { get; set; }

    public static int CurrentScreen
    {
        get => Installed.CurrentWindow;
        set => Installed.CurrentWindow = value;
    }

    public static int PreviousScreen => Installed.PreviousWindow;

    /// <summary>
    /// Even a query such as HasWindow creates the navigator, so the screen layer's container must
    /// exist by the first call. Assigning Navigator later sends all following calls to the new one.
    /// </summary>
    static WindowNavigator Installed => Navigator ??= new(LayerManager.GetLayerContainer(LayerType.ScreenLayer)!, 0.7f, null);

    public static void RegistScreen<T>(
        int screenId,
        string resourceId,
        string resourcePath,
        AlignType align,
        bool isHot,
        string hotClassName
    )
        where T : IWindow =>
        Installed.RegistWindow(screenId, typeof(T), resourceId, resourcePath, false, false, align, false, 1, isHot, hotClassName);

    /// <summary>The same for a screen class that is known by its type; without a template there is nothing to load.</summary>
    public static void RegistScreen(int screenId, Type screen, string? resourcePath, AlignType align) =>
        Installed.RegistWindow(screenId, screen, resourcePath, resourcePath, false, false, align, false, 1, false, "");

    public static void UnRegistScreen(int screenId) => Installed.UnRegistWindow(screenId);

    public static bool HasWindow(int screenId) => Installed.HasWindow(screenId);

    public static WindowData? GetWindowData(int screenId) => Installed.GetWindowData(screenId);

    /// <summary>
    /// Null also when the window exists but its class doesn't derive from UIScreen.
    /// </summary>
    public static UIScreen? GetScreen(int screenId) => Installed.GetWindow(screenId) as UIScreen;

    public static bool IsOpen(int screenId) => Installed.IsOpen(screenId);

    public static bool IsActive(int screenId) => Installed.IsActive(screenId);

    public static void PreInitWindow(int screenId, int level) => Installed.PreInitWindow(screenId, level);

    public static void ToggleScreen(int screenId) => Installed.ToggleWindow(screenId);

    public static bool HidePopScreen() => Installed.HidePopWindow();

    public static void DisposeWindow(int screenId) => Installed.DisposeWindow(screenId);

    public static void ShowScreen(int screenId, object? data = null)
    {
        // The hook runs synchronously before the navigator is told, so it still sees the state
        // from before the opening.
        BeforeShowScreenAction?.Invoke(screenId);
        Installed.ShowWindow(screenId, data, null, -1, AlignType.None);
    }

    /// <summary>
    /// Goes through the other overload so that the hook runs once for either call.
    /// </summary>
    public static void HideScreen(int screenId) => HideScreen(screenId, WindowNavigator.AutoDiposeOnHide);

    public static void HideScreen(int screenId, bool dispose)
    {
        BeforeHideScreenAction?.Invoke(screenId);
        Installed.HideWindow(screenId, dispose);
    }

    public static void HideAllScreen() => Installed.HideAllWindow();

    public static void HideAllScreen(bool destroy, bool containInActive) => Installed.HideAllWindow(destroy, containInActive);

    public static string GetS2MapResourcePath() => TemplatePathOf(ScreenType.SELECT_GATE_S2);

    public static string GetS3MapResourcePath() => TemplatePathOf(ScreenType.SELECT_GATE_S3);

    /// <summary>
    /// Needs a registered screen with a resource id, since both are dereferenced unchecked; a
    /// screen registered by type without a path has none. The invariant lowering keeps the path the
    /// same on every device: under Turkish culture rules, a plain ToLower would turn "I" into a
    /// dotless letter.
    /// </summary>
    static string TemplatePathOf(int screenId) => ResourcePath.GetUITemplatePath(GetWindowData(screenId)!.ResourceId!).ToLowerInvariant();
}
