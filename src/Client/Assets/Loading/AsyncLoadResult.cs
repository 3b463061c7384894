/// <summary>A load on its way. Pooled: whoever got one gives it back and forgets it.</summary>
public abstract class AsyncLoadResult : INoKeyPoolObj
{
    /// <summary>What is loaded; the key under which others find the load.</summary>
    public string? m_relativeFile;
    public LoadState m_state = LoadState.e_invalid;
    public LoadPriority m_loadPriority;
    public int nCustomData = -1;

    /// <summary>How many wait for it.</summary>
    public int m_refCount;

    /// <summary>It was given back while it was still loading.</summary>
    public bool m_recycleFlag;

    public bool isDone => m_state is LoadState.e_invalid or LoadState.e_loaded;

    public virtual void reset()
    {
        m_relativeFile = null;
        m_state = LoadState.e_invalid;
        nCustomData = -1;
        m_refCount = 0;
        m_recycleFlag = false;
    }
}
