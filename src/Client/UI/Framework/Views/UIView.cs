using System.Collections;

namespace Orvex.UI;

/// <summary>
/// Base of everything that is made from a template. A subclass fills <see cref="OnInit"/> (the root exists), <see cref="OnData"/>
/// (data arrived) and <see cref="OnDispose"/>. Data and parent may be given before the root is loaded. A subclass that fails in one of
/// these is reported and the view goes on, so that the player can at least close it.
/// </summary>
public class UIView : IView
{
    readonly AsyncViewWaiter _resWaiter;
    SceneObject? mViewRoot;
    object? mData;
    Transform? mParent;
    bool isLoading;
    Vector3 mLocalPostion;
    Vector3 mLocalScale = Vector3.One;
    Action<IView>? _onComplete;
    Canvas? _viewCanvasCache;
    ViewSkin? _viewSkin;

    public UIView() => _resWaiter = new(this);

    /// <summary>Path of the template last loaded.</summary>
    public string? ResourceUrl { get; private set; }

    public virtual int Id { get; set; }

    public virtual bool IsInitialized { get; private set; }

    public virtual bool IsLoaded => mViewRoot != null;

    public bool IsDisposed { get; set; }

    /// <summary>Get: whether the root's own canvas is on; a view without one reads false. Set: switches the root.</summary>
    public bool IsActive
    {
        get => mViewRoot != null && _viewCanvasCache != null && _viewCanvasCache.IsLive;
        set
        {
            if (mViewRoot == null || mViewRoot.ActiveSelf == value)
                return;
            mViewRoot.SetActive(value);
            if (value)
                ObjectDictionary.PushWindow(Id);
        }
    }

    public virtual object? Data
    {
        get => mData;
        set
        {
            mData = value;
            if (IsInitialized)
                EventHelper.Instance.Do(OnData);
        }
    }

    public virtual Vector3 LocalPostion
    {
        get => mViewRoot == null ? mLocalPostion : mViewRoot.Transform.LocalPosition;
        set
        {
            mLocalPostion = value;
            if (mViewRoot != null)
                mViewRoot.Transform.LocalPosition = value;
        }
    }

    public virtual Vector3 LocalScale
    {
        get => mViewRoot == null ? mLocalScale : mViewRoot.Transform.LocalScale;
        set
        {
            mLocalScale = value;
            if (mViewRoot != null)
                mViewRoot.Transform.LocalScale = value;
        }
    }

    public Transform? Parent => mViewRoot == null ? null : mViewRoot.Transform.Parent;

    /// <summary>Setting a root installs it: it is fitted to the layout's width, initialised and, with a known parent, shown.</summary>
    public virtual SceneObject? ViewRoot
    {
        get => mViewRoot;
        set
        {
            mViewRoot = value;
            if (value != null)
                Install(value);
        }
    }

    /// <summary>
    /// Makes the root from a template. Does nothing when there is one; while one is loading, only the completion is replaced.
    /// </summary>
    public virtual void Load(string? templateName, Action<IView>? onComplete, Action<float, string>? onProgress, bool isAsync)
    {
        if (templateName == null || mViewRoot != null)
            return;
        _onComplete = onComplete;
        if (isLoading)
            return;
        IsDisposed = false;
        ResourceUrl = ResourcePath.GetUITemplatePath(templateName);
        isLoading = true;
        if (isAsync)
            _resWaiter.WaitforResource(
                AssetManager.Instance.LoadAsyncResourcesLoadResultWithPathAndExt<SceneObject>(ResourceUrl, ".prefab", LoadPriority.eNormal)
            );
        else
            OnLoaded(AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(ResourceUrl, ".prefab"), ResourceUrl);
    }

    /// <summary>Puts the root under the parent, on top of its siblings. Without a root the parent is remembered.</summary>
    public virtual void Show(Transform parent)
    {
        mParent = parent;
        if (mViewRoot == null)
            return;
        if (mViewRoot.Transform.Parent == null)
        {
            mViewRoot.Transform.SetParent(parent, keepWorld: false);
            mViewRoot.Transform.LocalPosition = mLocalPostion;
            mViewRoot.Transform.LocalScale = mLocalScale;
        }
        mViewRoot.Transform.SetAsLastSibling();
        IsActive = true;
    }

    public virtual void Hide(bool dispose)
    {
        IsActive = false;
        if (dispose)
            Dispose();
    }

    public virtual void Hide() => Hide(WindowNavigator.AutoDiposeOnHide);

    public virtual void Dispose()
    {
        EventHelper.Instance.Do(OnDispose);
        _onComplete = null;
        _resWaiter.CancelAllWaitResources();
        isLoading = false;
        var (root, skin) = (mViewRoot, _viewSkin);
        (mViewRoot, _viewSkin) = (null, null);
        if (root is not null)
            mParent = null;
        EngineObject.DestroyNow(root);
        skin?.ClearData();
        _viewCanvasCache = null;
        IsDisposed = true;
    }

    /// <summary>The root exists; look up children and wire clicks here.</summary>
    protected virtual void OnInit() { }

    protected virtual void OnData() { }

    protected virtual void OnDispose() { }

    /// <summary>The record that the view was opened with; an empty one when it got none. Data of another type is an error.</summary>
    protected T? DataAs<T>()
    {
        if (mData is not (null or T))
            LogHub.Error($"{GetType().Name} takes {typeof(T).FullName}, not {mData.GetType().FullName}.");
        return mData is T given ? given : default;
    }

    /// <inheritdoc cref="Children.Bind"/>
    public T Bind<T>(string path)
        where T : class => mViewRoot!.Transform.Bind<T>(path);

    public GameButton BindButton(string path, Action onClick) => mViewRoot!.Transform.BindButton(path, onClick);

    /// <summary>A child by its key in the template's skin, else by its name below the root or the given object.</summary>
    public SceneObject? FindChild(string childName, SceneObject? parent = null) =>
        (_viewSkin == null ? null : _viewSkin.FindChild(childName))
        ?? (Below(parent) is { } from ? SceneObjectUtil.FindChild(from, childName) : null);

    public T? FindChildComponent<T>(string childName, SceneObject? parent = null)
        where T : class =>
        (_viewSkin == null ? null : _viewSkin.FindChildComponent<T>(childName))
        ?? (Below(parent) is { } from ? SceneObjectUtil.FindChildComponent<T>(from, childName) : null);

    public T? FindChildComponentByPath<T>(string path)
        where T : class => mViewRoot == null ? null : SceneObjectUtil.FindChildComponentByPath<T>(mViewRoot, path);

    public T? FindComponent<T>()
        where T : class => mViewRoot == null ? null : mViewRoot.GetComponent<T>();

    public void SetChildIndex(SceneObject child, int index) => child.Transform.SiblingIndex = index;

    public int GetChildIndex(SceneObject child) => child.Transform.SiblingIndex;

    /// <summary>
    /// Adds a click callback to a button; any other object keeps only the last one. Wire in <see cref="OnInit"/>, not at each opening.
    /// </summary>
    public void AddMouseClick(SceneObject child, Action callback)
    {
        if (child.GetComponent<Button>() is { } button)
            button.OnClick.Add(callback);
        else
            UIEventListener.Get(child).onClick = _ => callback();
    }

    public void RemoveMouseClick(SceneObject child)
    {
        if (child.GetComponent<Button>() is { } button)
            button.OnClick.Clear();
        else
            UIEventListener.Get(child).onClick = null;
    }

    public Routine? StartRoutine(IEnumerator routine) => RoutineHost?.StartRoutine(routine);

    public Routine? SetTimeout(Action callback, float seconds)
    {
        return StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return EngineUtil.GetOneWaitForSeconds(seconds);
            callback();
        }
    }

    public void StopAllRoutine() => RoutineHost?.StopAllRoutines();

    void OnLoaded(SceneObject? asset, string path)
    {
        isLoading = false;
        if (IsDisposed)
        {
            Log.Info($"has Disposed before loaed,the path:{path}");
            return;
        }
        if (asset != null)
        {
            // The tutorial finds a view by the name of its template, whatever style the root is made of.
            var root = asset.Copy();
            root.Name = $"{Path.GetFileName(ResourceUrl)}(Clone)";
            ViewRoot = root;
        }
        else
            LogHub.Error($"UIView load error: {path}");
        _onComplete?.Invoke(this);
    }

    void Install(SceneObject root)
    {
        var width = root.Transform.Size.X;
        if (width != 0)
        {
            var fit = LayerManager.Instance.UIAspectRatioInfo.StandardResolution.X / width;
            mLocalScale = new(fit, fit, 1);
        }
        _viewSkin = root.GetComponent<ViewSkin>();
        if (this is IWindow && root.GetComponent<CanvasRaycaster>() == null)
            root.AddComponent<CanvasRaycaster>();
        _viewCanvasCache = root.GetComponent<Canvas>();
        IsActive = true;
        EventHelper.Instance.Do(OnInit);
        IsInitialized = true;
        if (mParent != null)
            Show(mParent);
        if (mData != null)
            EventHelper.Instance.Do(OnData);
    }

    SceneObject? Below(SceneObject? parent) => parent == null ? mViewRoot : parent;

    DelegateRoutine? RoutineHost => mViewRoot == null ? null : EngineUtil.TouchComponent<DelegateRoutine>(mViewRoot);

    /// <summary>Waits for the template of its view.</summary>
    sealed class AsyncViewWaiter(UIView view) : IAsyncObject
    {
        protected override void updateForItem(AsyncLoadResult result) => Finish((AsyncResourcesLoadResult)result);

        protected override void updateForBadResource(AsyncLoadResult result) => Finish((AsyncResourcesLoadResult)result);

        void Finish(AsyncResourcesLoadResult result)
        {
            var asset = result.asset as SceneObject;
            var path = result.m_relativeFile ?? "";
            ResourcesManager.instance.RecycleLoader(result);
            view.OnLoaded(asset, path);
        }
    }
}
