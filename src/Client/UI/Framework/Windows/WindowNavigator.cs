namespace Orvex.UI;

/// <summary>
/// Opens, stacks, replaces and closes windows by id. The active list holds the ids in the order of their opening, the last one is the
/// current window.
/// </summary>
public partial class WindowNavigator(Transform container, float modalAlpha, ILoading? loadingView)
{
    bool mLoadingState;
    float mScaleFactor = 1;

    protected readonly Dictionary<int, WindowData> WindowMap = [];

    /// <summary>Whether hiding a window without saying so also disposes it.</summary>
    public static bool AutoDiposeOnHide;

    public ILoading? LoadingView { get; set; } = loadingView;

    public List<int> ActiveWindows { get; set; } = [];

    /// <summary>Closed windows that were open once.</summary>
    public List<int> InActiveWindows { get; set; } = [];

    /// <summary>The window hidden last; -1 at the start.</summary>
    public int PreviousWindow { get; private set; } = -1;

    /// <summary>The top window, -1 when there is none. Setting an id opens it, setting -1 hides all.</summary>
    public virtual int CurrentWindow
    {
        get => ActiveWindows.Count > 0 ? ActiveWindows[^1] : -1;
        set
        {
            if (value == -1)
                HideAllWindow();
            else if (GetWindowData(value) is { } data)
                Open(data);
        }
    }

    public bool LoadingState
    {
        get => mLoadingState;
        set
        {
            mLoadingState = value;
            if (LoadingView == null)
                return;
            if (value)
                LoadingView.Show(container);
            else
                LoadingView.Hide(false);
        }
    }

    public float ScaleFactor
    {
        get => mScaleFactor;
        set
        {
            mScaleFactor = value;
            container.LocalScale = new(value, value, 1);
        }
    }

    // Registry

    /// <summary>The first registration of an id stands, unless a patch brings a new one.</summary>
    public void RegistWindow(
        int id,
        object? content,
        string? resourceId,
        string? resourcePath,
        bool hasModal,
        bool modalAutoHide,
        AlignType align,
        bool manualCloseOnly,
        int level,
        bool isHot,
        string? hotClassName
    )
    {
        if (HasWindow(id) && !isHot)
            return;
        UnRegistWindow(id);
        var data = new WindowData();
        data.Inject(id, content, align, hasModal, modalAutoHide, manualCloseOnly, resourceId, resourcePath, level, isHot, hotClassName);
        WindowMap[id] = data;
    }

    /// <summary>Closes the window for good, also one that is still loading: nobody could reach it any more.</summary>
    public void UnRegistWindow(int id)
    {
        HideWindow(id, false);
        InActiveWindows.Remove(id);
        if (WindowMap.Remove(id, out var data) && data.Content is IWindow window)
            window.Dispose();
    }

    public WindowData? GetWindowData(int id) => WindowMap.GetValueOrDefault(id);

    public bool HasWindow(int id) => WindowMap.ContainsKey(id);

    public bool IsOpen(int id) => GetWindowData(id)?.IsOpen == true;

    public bool IsActive(int id) => GetWindowData(id)?.IsActive == true;

    public bool IsLoading(int id) => GetWindowData(id)?.IsLoading == true;

    /// <summary>The window object, made on first use.</summary>
    public IWindow? GetWindow(int id)
    {
        if (GetWindowData(id) is not { } data)
            return null;
        var window = data.Content switch
        {
            int[] => CreateWindowGroup(id),
            Type when data.isHot => hotMgr.appdomain?.Instantiate<UIWindow>(data.hotClassName!),
            Type type => (IWindow?)Activator.CreateInstance(type),
            _ => data.Content as IWindow,
        };
        if (window == null)
            return null;
        if (window is IWindowGroup group)
            group.DataProvider = data.OpenList;
        window.Id = id;
        data.Content = window;
        return window;
    }

    /// <summary>The window that shows a group's pages; the base knows none.</summary>
    protected virtual IWindow? CreateWindowGroup(int id) => null;

    // Opening

    /// <param name="parent">Where this opening shows the window; null for the navigator's container.</param>
    /// <param name="level">-1 keeps the registered level.</param>
    /// <param name="align"><see cref="AlignType.None"/> keeps the registered one.</param>
    public virtual void ShowWindow(int id, object? data, Transform? parent, int level, AlignType align)
    {
        if (GetWindowData(id) is not { } window)
        {
            LogHub.Error($"Window {id} is not registered and can't be shown.");
            return;
        }
        if (level != -1)
            window.Level = level;
        else if (window.Level >= 100)
            window.Level = 1;
        window.Data = data;
        if (align != AlignType.None)
            window.Align = align;
        window.Parent = parent;
        CurrentWindow = id;
    }

    public void ToggleWindow(int id)
    {
        if (!HasWindow(id))
            return;
        if (IsOpen(id))
            HideWindow(id);
        else
            ShowWindow(id, null, null, -1, AlignType.None);
    }

    /// <summary>Loads and prepares a window in the background; its next opening needs no load.</summary>
    public void PreInitWindow(int id, int level)
    {
        if (GetWindowData(id) is not { } data)
        {
            LogHub.Error($"Window {id} is not registered and can't be prepared.");
            return;
        }
        // An opening under way does all of it anyway.
        if (data.IsActive || GetWindow(id) is not { } window)
            return;
        data.Level = level;
        data.Data = null;
        window.Load(
            data.ResourceId,
            data.ResourcePath,
            _ =>
            {
                if (!window.IsLoaded)
                    return;
                data.State = WindowData.Preparing;
                window.Prepare(isReady => PreInit(data, window, isReady), null);
            },
            null,
            true
        );
    }

    void PreInit(WindowData data, IWindow window, bool isReady)
    {
        // Somebody asked for the window while it was being prepared.
        if (ActiveWindows.Contains(data.Id))
        {
            Prepared(data, window, isReady);
            return;
        }
        data.State = WindowData.Closed;
        if (!isReady)
            return;
        LoadingState = false;
        window.PreInit(TakeParent(data), data.Data, data.Align, null, null);
    }

    void Open(WindowData data)
    {
        data = ResolveGroup(data);
        if (GetWindow(data.Id) is not { } window)
        {
            LogHub.Error($"Window {data.Id} has nothing to show.");
            return;
        }
        if (data.IsOpen)
        {
            window.Data = data.Data;
            data.Parent = null;
            return;
        }
        var isUnderWay = data.IsActive;
        if (!ActiveWindows.Contains(data.Id))
            ActiveWindows.Add(data.Id);
        InActiveWindows.Remove(data.Id);
        if (isUnderWay)
            return;
        data.State = WindowData.Loading;
        if (data.ResourcePath == null || window.IsLoaded)
        {
            Loaded(data, window);
            return;
        }
        if (window.HasLoadingState)
            LoadingState = true;
        window.Load(
            data.ResourceId,
            data.ResourcePath,
            _ => Loaded(data, window),
            (progress, message) => LoadingView?.onLoading(progress, message),
            true
        );
    }

    /// <summary>A member of a group is shown by the group's window, unless it has a parent of its own.</summary>
    WindowData ResolveGroup(WindowData data)
    {
        var group = WindowMap[GetRealWindowId(data.Id)];
        if (group.FullList == null)
            return data;
        if (group == data)
        {
            group.Data = null;
            return group;
        }
        data.LevelGroup = group.Id;
        group.Data = new WindowGroupData { SelectedId = data.Id, Data = data.Data };
        return data.Parent == null ? group : data;
    }

    void Loaded(WindowData data, IWindow window)
    {
        if (data.ResourcePath != null && !window.IsLoaded)
        {
            LogHub.Error($"Window {data.Id} can't be shown: its template '{data.ResourcePath}' didn't load.");
            LoadingState = false;
            Drop(data);
            return;
        }
        if (!ActiveWindows.Contains(data.Id))
        {
            // Hidden while it was loading: it opens and closes once, so that its hooks come in pairs.
            Present(data, window);
            return;
        }
        data.State = WindowData.Preparing;
        window.Prepare(isReady => Prepared(data, window, isReady), null);
    }

    void Prepared(WindowData data, IWindow window, bool isReady)
    {
        if (!isReady || !ActiveWindows.Contains(data.Id))
        {
            Drop(data);
            return;
        }
        LoadingState = false;
        HideCurrentOpen(data);
        Present(data, window);
    }

    void Present(WindowData data, IWindow window)
    {
        window.Show(TakeParent(data), data.Data, data.Align, Opened, Closed);
        // Closed again by its own opening, or while it was loading.
        if (data.IsOpen && !ActiveWindows.Contains(data.Id))
            window.Hide(false);
    }

    /// <summary>The place that was asked for counts once, and only while it exists.</summary>
    Transform TakeParent(WindowData data)
    {
        var parent = data.Parent != null ? data.Parent : container;
        data.Parent = null;
        return parent;
    }

    void Opened(IWindow window)
    {
        if (GetWindowData(window.Id) is { } data)
            data.State = WindowData.Open;
        OnWindowOpen(window);
        if (window.ViewRoot is { } root && root != null)
            root.Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>Hides the open windows that an opening one replaces: those of its group that are not on a lower level.</summary>
    public void HideCurrentOpen(WindowData opening)
    {
        foreach (var id in ActiveWindows.ToArray().Reverse())
            if (
                GetWindowData(id) is { IsOpen: true, ManualCloseOnly: false } data
                && data.LevelGroup == opening.LevelGroup
                && data.Level >= opening.Level
            )
                HideWindow(id);
    }

    // Closing

    public void HideWindow(int id) => HideWindow(id, AutoDiposeOnHide);

    public void HideWindow(int id, bool dispose)
    {
        if (GetWindowData(id) is not { } data)
            return;
        if (data.IsOpen)
        {
            PreviousWindow = id;
            GetWindow(id)!.Hide(dispose);
        }
        else if (data.IsActive)
        {
            data.State = WindowData.Loading;
            ActiveWindows.Remove(id);
        }
        if (dispose)
            InActiveWindows.Remove(id);
    }

    public void DisposeWindow(int id)
    {
        if (GetWindowData(id) is not { } data)
            return;
        HideWindow(id, true);
        if (data.Content is IWindow window && !data.IsActive)
            window.Dispose();
    }

    /// <summary>Lets nothing old stay: open windows are filled anew, and hidden ones are made anew when they are asked for.</summary>
    public void Renew()
    {
        foreach (var data in WindowMap.Values.ToList().Where(static data => data.Content is IWindow { IsLoaded: true }))
        {
            var window = (IWindow)data.Content!;
            if (data.IsOpen)
            {
                window.Data = window.Data;
            }
            else if (!data.IsActive)
            {
                DisposeWindow(data.Id);
                data.Content = data.FullList ?? (object)window.GetType();
            }
        }
    }

    void Closed(IWindow window)
    {
        if (GetWindowData(window.Id) is { } data)
        {
            data.State = WindowData.Closed;
            data.Data = null;
        }
        ActiveWindows.Remove(window.Id);
        InActiveWindows.Remove(window.Id);
        InActiveWindows.Add(window.Id);
        OnWindowClose(window);
    }

    /// <summary>The back key on one window: its own answer first, then it closes if it allows that.</summary>
    public void BackWindow(int id) => Leave(id, static window => window.OnBack());

    void Leave(int id, Action<IWindow> answer)
    {
        if (!IsOpen(id) || GetWindow(id) is not { } window)
            return;
        EventHelper.Instance.Do(answer, window);
        if (window.IsAutoClose)
            HideWindow(id);
    }

    /// <summary>The back key on the top window; true when there was one, whether or not it closed.</summary>
    public bool HidePopWindow()
    {
        if (ActiveWindows.Count == 0)
            return false;
        var id = ActiveWindows[^1];
        BackWindow(id);
        if (GetRealWindowId(id) is var group && group != id)
            BackWindow(group);
        return true;
    }

    public void HideAllWindow() => HideAllWindow(AutoDiposeOnHide, false);

    public void HideAllWindow(bool dispose, bool containInActive)
    {
        foreach (var id in ActiveWindows.ToArray())
        {
            HideWindow(id, dispose);
            if (GetRealWindowId(id) is var group && group != id)
                HideWindow(group);
            ActiveWindows.Remove(id);
        }
        if (containInActive)
            InActiveWindows.Clear();
    }

    /// <summary>Closes all because the player leaves. What still loads is given up: the data that it would show is gone.</summary>
    public void Vacate()
    {
        HideAllWindow();
        // A closing window may have opened the next one.
        HideAllWindow();
        foreach (var data in WindowMap.Values.Where(static data => data.IsLoading))
        {
            data.State = WindowData.Closed;
            (data.Content as IWindow)?.Dispose();
        }
        LoadingState = false;
    }

    void Drop(WindowData data)
    {
        data.State = WindowData.Closed;
        ActiveWindows.Remove(data.Id);
    }

    // Groups

    /// <summary>The group that shows this window as a page, or the id itself.</summary>
    public int GetRealWindowId(int id) => WindowMap.Values.FirstOrDefault(d => d.FullList?.Contains(id) == true)?.Id ?? id;

    public void SetWindowOpenList(IEnumerable<int> ids, bool clear)
    {
        if (clear)
            foreach (var data in WindowMap.Values)
                data.OpenList?.Clear();
        foreach (var id in ids)
            SetWindowOpen(id, true);
    }

    /// <summary>Offers a page in its group, at its place among the others, or takes it away.</summary>
    public void SetWindowOpen(int id, bool open)
    {
        if (WindowMap.Values.FirstOrDefault(d => d.FullList?.Contains(id) == true) is not { FullList: { } all, OpenList: { } offered })
            return;
        if (!open)
            offered.Remove(id);
        else if (!offered.Contains(id))
            offered.Insert(id, all.TakeWhile(member => member != id).Count(offered.Contains));
    }
}
