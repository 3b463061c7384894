namespace Orvex.UI;

/// <summary>What a navigator needs to drive a window.</summary>
public interface IWindow : IView
{
    void Load(string? resourceId, string? templateName, Action<IWindow>? onComplete, Action<float, string>? onProgress, bool isAsync);
    void Prepare(Action<bool> onComplete, object? data);
    void Show(Transform parent, object? data, AlignType align, Action<IWindow>? onOpen, Action<IWindow>? onClose);
    void PreInit(Transform parent, object? data, AlignType align, Action<IWindow>? onOpen, Action<IWindow>? onClose);
    IEffect? Effect { get; set; }
    Action<Action<bool>, object?>? PrepareAction { get; set; }
    bool HasLoadingState { get; set; }
    bool IsOpen { get; }
    void OnBack();
    void OnTapBeside();
    bool IsAutoClose { get; }
}

/// <summary>
/// Base of every window. In the order of its life: <see cref="UIView.OnInit"/>, <see cref="UIView.OnData"/>, <see cref="OnOpen"/>,
/// <see cref="OnLaterOpen"/>, <see cref="OnPrepare"/>, <see cref="OnBack"/> at the back key, <see cref="OnClose"/>.
/// </summary>
public class UIWindow : UIView, IWindow
{
    Action<IWindow>? onOpenCallBack;
    Action<IWindow>? onCloseCallBack;

    public string? ResourceId { get; set; }

    public virtual bool IsOpen { get; set; }

    /// <summary>The navigator shows its loading view while the template loads.</summary>
    public virtual bool HasLoadingState { get; set; }

    public virtual IEffect? Effect { get; set; }

    /// <summary>May refuse the opening by answering false; without one the window is always ready.</summary>
    public virtual Action<Action<bool>, object?>? PrepareAction { get; set; }

    /// <summary>Whether the back key closes the window.</summary>
    public virtual bool IsAutoClose => true;

    public bool GetIsFullScreen => IsFullScreen;

    public bool LetsPopUpsFollow => MakesWayForPopUps;

    /// <summary>What the window follows until it closes; add to it in <see cref="OnOpen"/>.</summary>
    protected Subscriptions WhileOpen { get; } = new();

    /// <summary>A full-screen window hides the map below it.</summary>
    protected virtual bool IsFullScreen => false;

    /// <summary>Whether the next pop-up that waits may come when the window has closed.</summary>
    protected virtual bool MakesWayForPopUps => false;

    static bool IsScreenCovered =>
        WindowManager.Navigator is { } windows
        && windows.ActiveWindows.Exists(id => windows.GetWindowData(id)?.Content is UIWindow { IsOpen: true, IsFullScreen: true });

    public virtual void Load(
        string? resourceId,
        string? templateName,
        Action<IWindow>? onComplete,
        Action<float, string>? onProgress,
        bool isAsync
    )
    {
        ResourceId = resourceId;
        Load(templateName, _ => onComplete?.Invoke(this), null, isAsync);
    }

    public virtual void Show(Transform parent, object? data, AlignType align, Action<IWindow>? onOpen, Action<IWindow>? onClose)
    {
        ObjectDictionary.PushWindow(Id);
        onOpenCallBack = onOpen;
        onCloseCallBack = onClose;
        Data = data;
        Show(parent);
    }

    public override void Show(Transform parent)
    {
        if (IsOpen)
        {
            Open();
            return;
        }
        base.Show(parent);
        if (ViewRoot == null)
            return;
        IsOpen = true;
        if (Effect == null)
            Open();
        else
            Effect.Show(ViewRoot, Open, []);
    }

    /// <summary>Puts the root in place and leaves it switched off.</summary>
    public virtual void PreInit(Transform parent, object? data, AlignType align, Action<IWindow>? onOpen, Action<IWindow>? onClose)
    {
        onOpenCallBack = onOpen;
        onCloseCallBack = onClose;
        base.Show(parent);
        IsActive = false;
    }

    public virtual void Prepare(Action<bool> onComplete, object? data)
    {
        if (PrepareAction == null)
        {
            Finish(true);
            return;
        }
        // It has loaded, but isn't to be seen yet.
        IsActive = false;
        PrepareAction(Finish, data);

        void Finish(bool isReady)
        {
            onComplete(isReady);
            EventHelper.Instance.Do(OnPrepare);
        }
    }

    public override void Hide(bool dispose)
    {
        if (!IsOpen)
        {
            Close();
            return;
        }
        IsOpen = false;
        if (Effect == null || ViewRoot == null)
            Leave();
        else
            Effect.Hide(ViewRoot, Leave, []);

        void Leave()
        {
            IsActive = false;
            if (dispose)
                Dispose();
            Close();
        }
    }

    public override void Dispose()
    {
        WhileOpen.Dispose();
        base.Dispose();
    }

    /// <summary>The back key was pressed on this window; it closes afterwards if <see cref="IsAutoClose"/> says so.</summary>
    public virtual void OnBack() { }

    /// <summary>A tap on the dimmed ground closes the window, and leads where the back key does.</summary>
    public virtual void OnTapBeside() => OnBack();

    protected virtual void OnOpen()
    {
        NotificationManager.Instance.Notify(ApplicationCMD.OnWindowOpen, Id);
        if (IsFullScreen)
            NotificationManager.Instance.Notify(ApplicationCMD.SET_SCREEN_ACTIVE, false);
    }

    protected virtual void OnLaterOpen() { }

    protected virtual void OnClose()
    {
        if (IsFullScreen && !IsScreenCovered)
            NotificationManager.Instance.Notify(ApplicationCMD.SET_SCREEN_ACTIVE, true);
        ObjectDictionary.DestroyWindowIcons(Id);
    }

    protected virtual void OnPrepare() { }

    public void SetTextColor(Text? text, string color)
    {
        if (text != null)
            text.Color = CommonUtil.GetColorFromHtml(color);
    }

    public void SetTextOutlineColor(Text? text, string color)
    {
        if (text != null)
            text.OutlineColor = CommonUtil.GetColorFromHtml(color);
    }

    public void SetTextUnderlayColor(Text? text, string color) { }

    void Open()
    {
        // A window that is open already opens again.
        WhileOpen.Dispose();

        EventHelper.Instance.Do(OnOpen);
        onOpenCallBack?.Invoke(this);
        EventHelper.Instance.Do(OnLaterOpen);
    }

    void Close()
    {
        WhileOpen.Dispose();

        EventHelper.Instance.Do(OnClose);
        onCloseCallBack?.Invoke(this);
    }
}
