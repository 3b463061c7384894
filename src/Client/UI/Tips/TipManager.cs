/// <summary>
/// Shows the small overlays: tips, toasts, dialogs and network notices. Each kind has an id; its object is made on first use and only
/// switched on and off afterwards.
/// </summary>
public partial class TipManager
{
    public static readonly TipManager Instance = new();

    // The system dialog is of the same kind as the dialog, but both may show in turn.
    const int Announcement = -TipsType.Dialog;

    readonly Dictionary<int, SceneObject> uiMap = [];

    /// <summary>The first of them shows, unless a dialog does.</summary>
    readonly Queue<SystemMessage> unread = [];
    SceneObject? TipBack;

    /// <summary>A dialog shows that only its button can end.</summary>
    public static bool IsDialogBinding => Instance.Existing<Window_Dialog>(TipsType.Dialog) is { IsBinding: true };

    /// <summary>The player has read all that the operators announce.</summary>
    public static event Action? OnAllRead;

    /// <summary>The player reads what the operators announce.</summary>
    public static bool IsAnnouncing => Instance.IsShown(Announcement);

    /// <summary>Something explains what the player has tapped, or offers a small menu.</summary>
    public static bool IsTipOpen =>
        Instance.uiMap.Values.Any(static overlay => overlay != null && overlay.ActiveSelf && overlay.GetComponent<TipView>() != null);

    /// <summary>Switches off everything but what the operators announce: tips, toasts, dialogs and notices alike.</summary>
    /// <param name="isTapped">The tap is still on its way to what lies behind the tips.</param>
    public static void HideAllTips(bool isTapped = false)
    {
        if (!isTapped && Instance.TipBack != null)
            Instance.TipBack.SetActive(false);
        foreach (var (id, overlay) in Instance.uiMap)
        {
            if (overlay == null || id == Announcement)
                continue;
            overlay.GetComponent<TipView>()?.OnClose();
            overlay.SetActive(false);
        }
        Instance.ShowUnread();
    }

    /// <param name="errorID">The text, or its key when `isKey` says so.</param>
    public static void ShowErrorTip(string? errorID, float tipHeight = 0, bool isKey = false) =>
        Instance
            .Show<Window_DriftMessageScript>(TipsType.ErrorTips, "Window_DriftMessage/Window_DriftMessage", LayerType.TipLayer)
            ?.OnOpen(errorID, tipHeight, isKey);

    /// <summary>As <see cref="ShowErrorTip"/>, but above the darkness of a guide.</summary>
    public static void ShowGuideTip(string text, float tipHeight) =>
        Instance
            .Show<Window_DriftMessageScript>(TipsType.GuideTips, "Window_DriftMessage/Window_DriftMessage", LayerType.GuideLayer)
            ?.OnOpen(text, tipHeight, isKey: false);

    public static void HideErrorTip() => Instance.Existing<Window_DriftMessageScript>(TipsType.ErrorTips)?.ClearTra();

    /// <summary>Takes away what was said before a window opened, and would drift over it.</summary>
    public static void HideOldErrorTip() => Instance.Existing<Window_DriftMessageScript>(TipsType.ErrorTips)?.ClearOld();

    public static void ShowRevertEnergyTip(string? errorID, string numtext, string img, float tipHeight, bool isKey) =>
        Instance
            .Show<Window_DriftImageMessageScript>(
                TipsType.RevertEnergyTips,
                "Window_DriftMessage/Window_DriftImageMessage",
                LayerType.TipLayer
            )
            ?.OnOpen(errorID, numtext, img, tipHeight, isKey);

    public static void HideRevertEnergyTip() => Instance.Existing<Window_DriftImageMessageScript>(TipsType.RevertEnergyTips)?.ClearTra();

    public static void ShowUseItemTip(string iconName, string numText, float tipHeight) =>
        Instance
            .Show<Window_DriftItemMessageScript>(TipsType.UseItemTips, "Window_DriftMessage/Window_DriftItemMessage", LayerType.TipLayer)
            ?.OnOpen(iconName, numText, tipHeight);

    public static void HideUseItemTip() => Instance.Existing<Window_DriftItemMessageScript>(TipsType.UseItemTips)?.ClearTra();

    /// <summary>A dialog with one button; texts may be keys. Only <see cref="HideDialog"/> closes it unless `isClose` is set.</summary>
    public static void Dialog(string title, string msg, string btn, Action? callback, bool isClose)
    {
        Instance.HideDialog(Announcement);
        Instance
            .Show<Window_Dialog>(TipsType.Dialog, "Window_Dialog/Window_Dialog", LayerType.TopLayer)
            ?.OnOpen(title, msg, btn, callback, isClose);
    }

    public static void HideDialog()
    {
        Instance.HideDialog(TipsType.Dialog);
        Instance.ShowUnread();
    }

    /// <summary>As <see cref="Dialog"/>, for what the operators announce. It waits until the player has read the one before.</summary>
    public static void SystemDialog(string title, string msg, string btn, Action? callback, bool isClose)
    {
        var message = new SystemMessage(title, msg, btn, callback, isClose);
        if (!Instance.unread.Contains(message))
            Instance.unread.Enqueue(message);
        Instance.ShowUnread();
    }

    /// <summary>The player has read it.</summary>
    public static void HideSystemDialog()
    {
        Instance.HideDialog(Announcement);
        Instance.unread.TryDequeue(out _);
        Instance.ShowUnread();
        if (Instance.unread.Count == 0)
            EventHelper.Instance.Do(OnAllRead);
    }

    /// <summary>Makes the overlay of an id, switched off; nothing when it is there already.</summary>
    public void addUIElement(int ID, string pathName, LayerType layerType)
    {
        if (uiMap.TryGetValue(ID, out var existing) && existing != null)
            return;
        if (MakeOverlay(pathName, layerType) is { } overlay)
            uiMap[ID] = overlay;
    }

    /// <summary>Puts the tip blocker behind all tips.</summary>
    public void ShowTipsPostEvent()
    {
        if (TipBack == null)
            TipBack = MakeOverlay("Tips/TipsPostEvent", LayerType.TipLayer);
        if (TipBack == null)
            return;
        TipBack.SetActive(true);
        TipBack.Transform.SetAsFirstSibling();
    }

    /// <summary>The view of an overlay, made and switched on; null, with a log line, when its template is missing.</summary>
    T? Show<T>(int id, string pathName, LayerType layer)
        where T : class
    {
        addUIElement(id, pathName, layer);
        if (!uiMap.TryGetValue(id, out var overlay))
            return null;
        overlay.SetActive(true);
        // The newest lies on top: a toast may answer a button of a tip.
        if (layer == LayerType.TipLayer)
            overlay.Transform.SetAsLastSibling();
        return overlay.GetComponent<T>();
    }

    T? Existing<T>(int id)
        where T : class => uiMap.TryGetValue(id, out var overlay) && overlay != null ? overlay.GetComponent<T>() : null;

    void ShowUnread()
    {
        if (IsShown(TipsType.Dialog) || IsShown(Announcement) || !unread.TryPeek(out var next))
            return;
        Show<Window_SystemDialog>(Announcement, GameUINames.SystemDialog, LayerType.TopLayer)
            ?.OnOpen(next.Title, next.Text, next.Button, next.Callback, next.IsClose);
    }

    bool IsShown(int id) => Existing<Window_Dialog>(id) is { SceneObject.ActiveSelf: true };

    void HideDialog(int id)
    {
        if (Existing<Window_Dialog>(id) is not { } dialog)
            return;
        dialog.OnClose();
        dialog.SceneObject.SetActive(false);
    }

    static SceneObject? MakeOverlay(string pathName, LayerType layer)
    {
        var path = ResourcePath.GetUITemplatePath(pathName);
        if (AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(path, ".prefab") is not { } template)
        {
            LogHub.Error($"The overlay '{pathName}' can't be shown: its template didn't load.");
            return null;
        }
        var overlay = template.Copy();
        overlay.SetActive(false);
        LayerManager.AddToLayer(layer, overlay, false);
        return overlay;
    }

    readonly record struct SystemMessage(string Title, string Text, string Button, Action? Callback, bool IsClose);
}
