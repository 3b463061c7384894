namespace Orvex.UI;

// The dimming blocker. One serves all navigators; it lies directly below the topmost modal window.
public partial class WindowNavigator
{
    /// <summary>A window that closes may ask for the next one in a frame or two.</summary>
    const int FramesToNextWindow = 3;

    static Image? modalBlocker;

    readonly float modalAlpha = modalAlpha;
    int modalId;

    /// <summary>The window that lay above the blocker when a press on it began.</summary>
    int pressedModalId;

    IEnumerable<WindowData> ModalWindows =>
        ActiveWindows.Select(GetWindowData).OfType<WindowData>().Where(static data => data is { HasModal: true, LevelGroup: 1 });

    protected virtual void OnWindowOpen(IWindow window) => CheckWindowModal();

    protected virtual void OnWindowClose(IWindow window) => CheckWindowModal();

    void CheckWindowModal()
    {
        // Screens are never modal, but one that opens or closes must not take the blocker from under a window.
        var windows = WindowManager.Navigator ?? this;
        if (!PlaceModalBlocker() && !windows.PlaceModalBlocker())
            EngineUtil.SetFrameOut(FramesToNextWindow, windows.LiftModalBlocker);
    }

    /// <summary>Not while the next modal window is on its way: what lies behind would flash up between the two.</summary>
    void LiftModalBlocker()
    {
        if (modalBlocker == null || PlaceModalBlocker())
            return;
        if (ModalWindows.Any())
            EngineUtil.SetFrameOut(1, LiftModalBlocker);
        else
            modalBlocker.SceneObject.SetActive(false);
    }

    bool PlaceModalBlocker()
    {
        foreach (var data in ModalWindows.Reverse())
        {
            if (!data.IsOpen || (data.Content as IWindow)?.ViewRoot is not { } root || root == null)
                continue;
            if (modalBlocker == null)
            {
                modalBlocker = SceneObjectUtil.AddModalBlocker(container, static () => WindowManager.Navigator?.OnModalClick(), modalAlpha);
                modalBlocker.SceneObject.AddComponent<CanvasRaycaster>();
                UIEventListener.Get(modalBlocker.SceneObject).onDown = static _ => WindowManager.Navigator?.OnModalDown();
            }
            // For the pointer it opens with each window: the second half of a double click must not close what the first has opened.
            if (modalId != data.Id)
                modalBlocker.SceneObject.SetActive(false);
            modalId = data.Id;
            // Below a full-screen window it only takes the taps. It would show for a moment whenever that window comes or goes.
            modalBlocker.Color = modalBlocker.Color.WithAlpha(data.Content is UIWindow { GetIsFullScreen: true } ? 0 : modalAlpha);
            modalBlocker.SceneObject.SetActive(true);
            modalBlocker.Transform.SetParent(root.Transform.Parent, keepWorld: false);
            var blocker = modalBlocker.Transform;
            var index = root.Transform.SiblingIndex;
            blocker.SiblingIndex = blocker.SiblingIndex < index ? index - 1 : index;
            return true;
        }
        return false;
    }

    void OnModalDown() => pressedModalId = modalId;

    void OnModalClick()
    {
        if (modalId == pressedModalId && GetWindowData(modalId)?.ModalAutoHide == true)
            Leave(modalId, static window => window.OnTapBeside());
    }

    /// <summary>
    /// Lifts the blocker above its layer; a window that needs this calls it when it opens and <see cref="RemoveCanvas"/> when it closes.
    /// </summary>
    public static void AddCanvas(int sortingOrder)
    {
        if (modalBlocker == null)
            return;
        var canvas = EngineUtil.TouchComponent<Canvas>(modalBlocker.SceneObject);
        EngineUtil.SetFrameOut(1, () =>
        {
            if (canvas != null)
            {
                canvas.OverrideSorting = true;
                canvas.SortingOrder = sortingOrder;
            }
        });
    }

    public static void RemoveCanvas()
    {
        if (modalBlocker == null)
            return;
        EngineUtil.RemoveComponent<Canvas>(modalBlocker.SceneObject);
    }
}
