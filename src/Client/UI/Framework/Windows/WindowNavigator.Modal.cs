namespace Orvex.UI;

// The dimming blocker. One serves all navigators; it lies directly below the topmost modal window.
public partial class WindowNavigator
{
    static Image? modalBlocker;

    readonly float modalAlpha = modalAlpha;
    int modalId;

    protected virtual void OnWindowOpen(IWindow window) => CheckWindowModal();

    protected virtual void OnWindowClose(IWindow window) => CheckWindowModal();

    void CheckWindowModal()
    {
        if (modalBlocker != null)
            modalBlocker.SceneObject.SetActive(false);
        // Screens are never modal, but one that opens or closes must not take the blocker from under a window.
        if (!PlaceModalBlocker() && WindowManager.Navigator is { } windows && windows != this)
            windows.PlaceModalBlocker();
    }

    bool PlaceModalBlocker()
    {
        for (var i = ActiveWindows.Count - 1; i >= 0; i--)
        {
            if (GetWindowData(ActiveWindows[i]) is not { HasModal: true, LevelGroup: 1 } data)
                continue;
            modalId = data.Id;
            if ((data.Content as IWindow)?.ViewRoot is not { } root || root == null)
                continue;
            if (modalBlocker == null)
                modalBlocker = SceneObjectUtil.AddModalBlocker(container, static () => WindowManager.Navigator?.OnModalClick(), modalAlpha);
            modalBlocker.SceneObject.SetActive(true);
            modalBlocker.Transform.SetParent(root.Transform.Parent, keepWorld: false);
            var blocker = modalBlocker.Transform;
            var index = root.Transform.SiblingIndex;
            blocker.SiblingIndex = blocker.SiblingIndex < index ? index - 1 : index;
            return true;
        }
        return false;
    }

    void OnModalClick()
    {
        if (GetWindowData(modalId)?.ModalAutoHide == true)
            HideWindow(modalId);
    }

    /// <summary>
    /// Lifts the blocker above its layer; a window that needs this calls it when it opens and <see cref="RemoveCanvas"/> when it closes.
    /// </summary>
    public static void AddCanvas(int sortingOrder)
    {
        if (modalBlocker == null)
            return;
        var canvas = EngineUtil.TouchComponent<Canvas>(modalBlocker.SceneObject);
        EngineUtil.TouchComponent<CanvasRaycaster>(modalBlocker.SceneObject);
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
        EngineUtil.RemoveComponent<CanvasRaycaster>(modalBlocker.SceneObject);
        EngineUtil.RemoveComponent<Canvas>(modalBlocker.SceneObject);
    }
}
