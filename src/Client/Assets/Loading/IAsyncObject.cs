/// <summary>Base of everything that waits for loads. The wait queue tells it, once a frame, which of them have ended.</summary>
public abstract class IAsyncObject
{
    readonly List<AsyncLoadResult> m_waitResources = [];

    /// <summary>The queue it stands in; null once it has left it.</summary>
    public AsyncObjectQueue? m_queue;
    protected bool m_isReady;

    /// <summary>Nothing is awaited any more: all has ended or was cancelled.</summary>
    public virtual bool isReady => m_isReady;

    public bool isProcessing => m_waitResources.Count == 0;

    /// <summary>Waits for a load, in the resource manager's queue if none is given.</summary>
    public virtual void WaitforResource(AsyncLoadResult result, AsyncObjectQueue? queue = null)
    {
        var place = m_waitResources.FindIndex(r => r.m_loadPriority > result.m_loadPriority);
        m_waitResources.Insert(place < 0 ? m_waitResources.Count : place, result);
        m_queue = queue ?? ResourcesManager.instance.theQueue;
        m_queue.AddAyncObject(this);
        m_isReady = false;
    }

    /// <summary>Reports the loads that have ended, the most urgent first; true when none is left.</summary>
    public virtual bool UpdateforWait()
    {
        for (var i = m_waitResources.Count - 1; i >= 0; i--)
        {
            if (i >= m_waitResources.Count || !m_waitResources[i].isDone)
                continue;
            var result = m_waitResources[i];
            m_waitResources.RemoveAt(i);
            if (result.m_state == LoadState.e_loaded)
                updateForItem(result);
            else
                updateForBadResource(result);
        }
        if (m_waitResources.Count > 0)
            return false;
        m_isReady = true;
        return true;
    }

    /// <summary>Forgets one load; nothing is reported for it.</summary>
    public virtual void CancelWaitResources(AsyncLoadResult result)
    {
        m_waitResources.Remove(result);
        if (m_waitResources.Count == 0)
            m_isReady = true;
    }

    public virtual void CancelAllWaitResources()
    {
        m_waitResources.Clear();
        m_isReady = true;
    }

    /// <summary>A load has ended well.</summary>
    protected abstract void updateForItem(AsyncLoadResult result);

    /// <summary>A load has failed.</summary>
    protected abstract void updateForBadResource(AsyncLoadResult result);
}
