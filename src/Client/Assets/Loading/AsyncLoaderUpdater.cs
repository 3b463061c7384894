/// <summary>
/// Lets a limited number of loads run at once, the most urgent first. Its owner does the loading in the handlers.
/// </summary>
public class AsyncLoaderUpdater
{
    readonly List<AsyncLoadResult> _waitToLoad = [];
    readonly Dictionary<string, AsyncLoadResult> _queryProcessingMap = [];
    readonly LinkedList<AsyncLoadResult> _loadingList = [];

    /// <summary>Starts a load; false when it can't start.</summary>
    public Func<AsyncLoadResult, bool> doLoad = static _ => false;

    /// <summary>Looks at a running load; true when it has ended and its state says how.</summary>
    public Func<AsyncLoadResult, bool> updateLoadRet = static _ => true;
    public Action<AsyncLoadResult>? addToCache;
    public Action<AsyncLoadResult>? onLoadFailed;

    public int maxLoadingCnt { get; set; } = 30;

    /// <summary>
    /// Queues a load behind those of its priority. One file must not be queued twice: join <see cref="GetLoadingLoadInfo"/>.
    /// </summary>
    public void insertWait(AsyncLoadResult result)
    {
        var place = _waitToLoad.FindIndex(r => r.m_loadPriority < result.m_loadPriority);
        result.m_state = LoadState.e_waiting;
        _waitToLoad.Insert(place < 0 ? _waitToLoad.Count : place, result);
        _queryProcessingMap.Add(result.m_relativeFile!, result);
    }

    /// <summary>The waiting or running load of a file, or null.</summary>
    public AsyncLoadResult? GetLoadingLoadInfo(string relativeFile) => _queryProcessingMap.GetValueOrDefault(relativeFile);

    public void OnUpdate()
    {
        handleWait();
        traversalLoaders();
    }

    void handleWait()
    {
        while (_waitToLoad.Count > 0 && maxLoadingCnt - _loadingList.Count >= 1)
        {
            var result = _waitToLoad[0];
            _waitToLoad.RemoveAt(0);
            if (doLoad(result))
            {
                result.m_state = LoadState.e_loading;
                _loadingList.AddLast(result);
                continue;
            }
            var file = result.m_relativeFile!;
            result.m_state = LoadState.e_invalid;
            _queryProcessingMap.Remove(file);
            onLoadFailed?.Invoke(result);
            LogHub.Error($"load asset failed ! path : {file}");
        }
    }

    void traversalLoaders()
    {
        for (var node = _loadingList.First; node is not null; )
        {
            var result = node.Value;
            var next = node.Next;
            var file = result.m_relativeFile!;
            if (updateLoadRet(result))
            {
                _loadingList.Remove(node);
                _queryProcessingMap.Remove(file);
                if (result.m_state == LoadState.e_invalid)
                    onLoadFailed?.Invoke(result);
                else if (result.m_state == LoadState.e_loaded)
                    addToCache?.Invoke(result);
            }
            node = next;
        }
    }
}
