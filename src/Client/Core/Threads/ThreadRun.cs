/// <summary>
/// The way from any thread to the main thread, and to at most three jobs beside it.
/// The start-up makes it on the main thread; once it is gone, queuing throws.
/// </summary>
public class ThreadRun : Component
{
    public const int maxThreads = 3;

    static readonly SemaphoreSlim freeThreads = new(maxThreads);
    static ThreadRun? _current;
    static bool initialized;

    readonly List<NoDelayedQueueItem> _actions = [];
    readonly List<NoDelayedQueueItem> _currentActions = [];
    readonly List<DelayedQueueItem> _delayed = [];
    readonly List<DelayedQueueItem> _currentDelayed = [];

    public static ThreadRun? Current
    {
        get
        {
            Initialize();
            return _current;
        }
    }

    public static void Initialize()
    {
        if (initialized)
            return;
        initialized = true;
        _current = new SceneObject("ThreadRun") { KeepAcrossScenes = true }.AddComponent<ThreadRun>();
    }

    /// <summary>Calls the action in the next frame, before any delayed one.</summary>
    public static void QueueOnMainThread(Action<object?> taction, object? tparam) => QueueOnMainThread(taction, tparam, 0);

    /// <summary>Calls the action in the first frame that begins after so many game seconds.</summary>
    public static void QueueOnMainThread(Action<object?> taction, object? tparam, float time)
    {
        var current = Current;
        if (current == null)
            throw new InvalidOperationException("The main thread takes no more work.");
        if (time == 0)
        {
            lock (current._actions)
                current._actions.Add(new NoDelayedQueueItem(taction, tparam));
        }
        else
        {
            lock (current._delayed)
                current._delayed.Add(new DelayedQueueItem(Clock.Time + time, taction, tparam));
        }
    }

    /// <summary>Runs a job on another thread. While three run, the caller waits for one of them. Always returns null.</summary>
    public static Thread? RunAsync(Action a)
    {
        Initialize();
        freeThreads.Wait();
        ThreadPool.QueueUserWorkItem(_ => RunAction(a));
        return null;
    }

    protected override void OnCreate()
    {
        _current = this;
        initialized = true;
    }

    protected override void OnDisable()
    {
        if (_current == this)
            _current = null;
    }

    protected override void OnUpdate()
    {
        if (_actions.Count > 0)
        {
            lock (_actions)
            {
                _currentActions.Clear();
                _currentActions.AddRange(_actions);
                _actions.Clear();
            }
            foreach (var item in _currentActions)
                item.action(item.param);
        }
        if (_delayed.Count == 0)
            return;
        lock (_delayed)
        {
            var now = Clock.Time;
            _currentDelayed.Clear();
            _currentDelayed.AddRange(_delayed.Where(item => item.time <= now));
            _delayed.RemoveAll(item => item.time <= now);
        }
        foreach (var item in _currentDelayed)
            item.action(item.param);
    }

    static void RunAction(Action action)
    {
        try
        {
            action();
        }
        catch (Exception e)
        {
            LogHub.Error("异步执行出错：" + e);
        }
        finally
        {
            freeThreads.Release();
        }
    }
}
