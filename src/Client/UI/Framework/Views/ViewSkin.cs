/// <summary>
/// Sits on a template's root and names the children that the view's code needs, so that nobody searches the tree.
/// Hands frame and fixed-step ticks on while somebody listens.
/// </summary>
public class ViewSkin : Component
{
    /// <summary>A named child.</summary>
    public class Data
    {
        public string Key = "";
        public SceneObject? Value;
        public string type = "";
    }

    /// <summary>
    /// Plain storage for whoever sets it; no method of this class reads it.
    /// </summary>
    public object? bindData;
    public string genFilePath = "";
    /// <summary>
    /// Read once, by CkhInit. Entries added after that aren't found, because lookups go to the
    /// dictionary built from this list.
    /// </summary>
    public List<Data>? needChgList;

    /// <summary>
    /// Filled by CkhInit from needChgList. A key may be present with a null child, which
    /// GetGameObject reports differently from an unknown key.
    /// </summary>
    readonly Dictionary<string, SceneObject?> needChg = [];
    bool isInit;
    bool m_hasAddListener;
    bool m_hasAddFixedListener;
    Action? m_onUpdate;
    Action? m_onFixedUpdate;
    /// <summary>
    /// Counts add calls minus remove calls, not the handlers in the delegate, so every += needs
    /// exactly one matching -=.
    /// </summary>
    int m_updateCounter;
    int m_fixedCounter;

    public event Action<string>? OnReceiveEngineMessageEvent;
    public event Action? OnDestoryEvent;

    public event Action? OnUpdateEvent
    {
        add
        {
            m_onUpdate += value;
            m_updateCounter++;
            Listen();
        }
        remove
        {
            m_onUpdate -= value;
            m_updateCounter--;
            Listen();
        }
    }

    public event Action? OnFixedUpdateEvent
    {
        add
        {
            m_onFixedUpdate += value;
            m_fixedCounter++;
            Listen();
        }
        remove
        {
            m_onFixedUpdate -= value;
            m_fixedCounter--;
            Listen();
        }
    }

    /// <summary>
    /// Runs from OnCreate and from each lookup, whichever comes first, so a lookup works even
    /// before OnCreate. The flag makes later calls return at once.
    /// </summary>
    public void CkhInit()
    {
        if (isInit)
            return;
        isInit = true;
        foreach (var data in needChgList ?? [])
            if (!needChg.TryAdd(data.Key, data.Value))
                LogHub.Warning($"'{Name}' names two children '{data.Key}'; the first one counts.");
    }

    /// <summary>The child of that name, or null without a word.</summary>
    public SceneObject? FindChild(string key)
    {
        CkhInit();
        return needChg.TryGetValue(key, out var child) && child != null ? child : null;
    }

    public T? FindChildComponent<T>(string objName)
        where T : class => FindChild(objName)?.GetComponent<T>();

    public Component? FindChildComponent(string objName, Type type) => FindChild(objName)?.GetComponent(type);

    /// <summary>The child of that name; a miss is logged.</summary>
    public SceneObject? GetGameObject(string key)
    {
        CkhInit();
        if (!needChg.TryGetValue(key, out var child))
            LogHub.Info(string.Format("{0}不存在,请检查需要改变的对象中有没有{0}", key));
        else if (child == null)
            LogHub.Info(string.Format("{0}对应的对象为空,请检查{0}需要改变的对象是否挂载", key));
        else
            return child;
        return null;
    }

    /// <summary>
    /// Logs when the child is missing or empty; a child that merely lacks the component isn't
    /// reported here.
    /// </summary>
    public Component? GetComponent(string key, Type type) => GetGameObject(key)?.GetComponent(type);

    public T? GetComponentInViewSkin<T>(string key)
        where T : class => GetGameObject(key)?.GetComponent<T>();

    /// <summary>
    /// A miss sets the slot to null, so it overwrites whatever the caller's field held before.
    /// </summary>
    public void InitNeedChg(string key, out SceneObject? slot) => slot = GetGameObject(key);

    public void InitNeedChg<T>(string key, out T? slot)
        where T : class => slot = GetComponentInViewSkin<T>(key);

    /// <summary>
    /// To use a new list, call this first, then assign needChgList, then look something up. A
    /// lookup in between would mark the empty map as initialised.
    /// </summary>
    public void ClearData()
    {
        needChg.Clear();
        needChgList = null;
        isInit = false;
    }

    public void MessageReceiver(string msg) => OnReceiveEngineMessageEvent?.Invoke(msg);

    protected override void OnCreate() => CkhInit();

    protected override void OnDestroy()
    {
        // Zero counts make Listen unhook from the timer even if handlers are still registered. A
        // handler removed later takes the count to -1, which Listen treats like zero.
        m_updateCounter = 0;
        m_fixedCounter = 0;
        Listen();
        OnDestoryEvent?.Invoke();
        OnDestoryEvent = null;
    }

    void Listen()
    {
        // The comparison with zero binds first, so this asks whether the hook state differs from
        // the wanted one. Going from 0 to 1 handlers hooks the timer, 1 to 2 changes nothing, and
        // 1 to 0 unhooks it.
        if (m_hasAddListener != m_updateCounter > 0)
        {
            m_hasAddListener = !m_hasAddListener;
            if (m_hasAddListener)
                RunTimer.Instance.OnUpdate += ForwardUpdate;
            else
                RunTimer.Instance.OnUpdate -= ForwardUpdate;
        }
        if (m_hasAddFixedListener != m_fixedCounter > 0)
        {
            m_hasAddFixedListener = !m_hasAddFixedListener;
            if (m_hasAddFixedListener)
                RunTimer.Instance.OnFixedUpdate += ForwardFixedUpdate;
            else
                RunTimer.Instance.OnFixedUpdate -= ForwardFixedUpdate;
        }
    }

    /// <summary>
    /// Enabled is checked on each tick, so a disabled skin stays hooked to the timer and resumes
    /// without registering again.
    /// </summary>
    void ForwardUpdate()
    {
        if (Enabled)
            m_onUpdate?.Invoke();
    }

    void ForwardFixedUpdate()
    {
        if (Enabled)
            m_onFixedUpdate?.Invoke();
    }
}
