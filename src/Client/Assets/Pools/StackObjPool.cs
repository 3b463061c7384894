/// <summary>Keeps a number of objects for reuse; the one given back last comes out first.</summary>
public class StackObjPool : IPoolGCInterface
{
    readonly Stack<INoKeyPoolObj> m_data = [];
    readonly int maxCount;

    public StackObjPool(int size)
    {
        maxCount = size;
        ObjPoolGCHolder.Instance.RegPool(this);
    }

    /// <summary>A kept object, or null.</summary>
    public INoKeyPoolObj? alloc() => m_data.TryPop(out var obj) ? obj : null;

    /// <summary>Clears the object, also when the pool is full and lets it go.</summary>
    public void recycle(INoKeyPoolObj obj)
    {
        obj.reset();
        if (m_data.Count < maxCount)
            m_data.Push(obj);
    }

    public void gc() => m_data.Clear();
}
