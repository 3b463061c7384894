/// <summary>Keeps used objects by key and hands them out again, the oldest first. It never makes objects itself.</summary>
public class DicObjPool<TKey> : IPoolGCInterface
    where TKey : notnull
{
    public readonly Dictionary<TKey, LinkedList<IPoolObj<TKey>>> m_data = [];
    readonly int _maxCnt;

    /// <param name="maxCnt">The most objects kept per key.</param>
    public DicObjPool(int maxCnt)
    {
        _maxCnt = maxCnt;
        ObjPoolGCHolder.Instance.RegPool(this);
    }

    public void recycle(IPoolObj<TKey> obj)
    {
        obj.reset();
        if (!m_data.TryGetValue(obj.key, out var list))
            m_data[obj.key] = list = [];
        if (list.Count < _maxCnt)
            list.AddLast(obj);
    }

    /// <summary>An object recycled under the key, or null.</summary>
    public IPoolObj<TKey>? alloc(TKey key)
    {
        if (!m_data.TryGetValue(key, out var list) || list.First == null)
            return null;
        var obj = list.First.Value;
        list.RemoveFirst();
        return obj;
    }

    public virtual void gc()
    {
        foreach (var list in m_data.Values)
            list.Clear();
    }
}
