/// <summary>Keeps objects in one queue for each key from 0 on.</summary>
public class ObjArrayPool : IPoolGCInterface
{
    readonly Queue<IPoolObj<int>>[] m_data;
    readonly int _maxCnt;

    public ObjArrayPool(int keySize, int maxCnt)
    {
        _maxCnt = maxCnt;
        m_data = [.. Enumerable.Range(0, keySize).Select(static _ => new Queue<IPoolObj<int>>())];
        ObjPoolGCHolder.Instance.RegPool(this);
    }

    /// <summary>The object kept longest under the key, or null.</summary>
    public IPoolObj<int>? alloc(int key) => Has(key) && m_data[key].TryDequeue(out var obj) ? obj : null;

    public void recycle(IPoolObj<int> obj)
    {
        obj.reset();
        if (Has(obj.key) && m_data[obj.key].Count < _maxCnt)
            m_data[obj.key].Enqueue(obj);
    }

    public void gc()
    {
        foreach (var queue in m_data)
            queue.Clear();
    }

    bool Has(int key) => key >= 0 && key < m_data.Length;
}
