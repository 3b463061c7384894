/// <summary>Knows every object pool, so that all can be emptied at once.</summary>
public class ObjPoolGCHolder : Singleton<ObjPoolGCHolder>
{
    readonly HashSet<IPoolGCInterface> m_pools = [];

    public void RegPool(IPoolGCInterface pool) => m_pools.Add(pool);

    public void GC()
    {
        foreach (var pool in m_pools)
            pool.gc();
    }
}
