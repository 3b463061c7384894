/// <summary>Keeps emptied containers for reuse, so that code that needs one every frame doesn't allocate it.</summary>
public abstract class ContainerPool<TContainer, TItem>
    where TContainer : class, ICollection<TItem>, new()
{
    readonly Stack<TContainer> m_data = new();

    /// <summary>The most containers kept.</summary>
    public int maxCount = 100;

    public TContainer alloc() => m_data.TryPop(out var container) ? container : new TContainer();

    /// <summary>Empties the container and takes it back. The caller must not use it, nor hand it back, again.</summary>
    public void recycle(TContainer container)
    {
        container.Clear();
        if (m_data.Count < maxCount)
            m_data.Push(container);
    }

    /// <summary>Drops the kept containers.</summary>
    public void gc() => m_data.Clear();
}
