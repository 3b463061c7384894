/// <summary>
/// Inactive copies of one template, ready to be shown. Each copy lies in a wrapper object, and the wrappers are what the pool hands out.
/// </summary>
public class Pool
{
    /// <summary>
    /// Wrappers that are in. It is used as a stack: Unspawn adds at the end and Spawn takes from
    /// the end.
    /// </summary>
    readonly List<SceneObject> available = [];
    /// <summary>
    /// Wrappers made by Wrap and not yet destroyed, in or out, so a wrapper that is in stands in
    /// both lists.
    /// </summary>
    readonly List<SceneObject> allObject = [];

    public readonly int ID = -1;
    public readonly string m_poolName;
    SceneObject? parent;
    SceneObject? template;
    /// <summary>
    /// Grows with each Wrap and is not lowered when a wrapper is destroyed, so MatchPopulation
    /// measures against copies made, not copies alive.
    /// </summary>
    int totalObjCount;
    int m_refCount;

    public Pool(SceneObject? template, int count, int id, string name, Transform? specialParent)
    {
        if (specialParent != null)
            parent = specialParent.SceneObject;
        ID = id;
        this.template = template;
        m_poolName = name;
        PrePopulate(count);
    }

    /// <summary>The wrappers that are out.</summary>
    public int RefCount
    {
        get => m_refCount;
        set => m_refCount = value;
    }

    public void clearReferenceCount() => m_refCount = 0;

    public SceneObject? GetTemplate() => template;

    public int GetTotalCount() => totalObjCount;

    public List<SceneObject> GetFullList() => allObject;

    /// <summary>Makes copies ahead.</summary>
    public void PrePopulate(int count)
    {
        if (template == null)
            return;
        // A negative count makes nothing: MatchPopulation(5) after 8 copies passes -3, and the
        // loop doesn't run.
        for (var i = 0; i < count; i++)
        {
            var wrapper = Wrap(template.Copy());
            // Goes by the size of this batch, not of the pool: a call for 2 adds no EffectObject,
            // a call for 3 adds one to each new wrapper.
            if (count >= 3)
                wrapper.AddComponent<EffectObject>();
            if (parent != null)
                wrapper.Transform.SetParent(parent.Transform);
            available.Add(wrapper);
            wrapper.SetActive(false);
        }
    }

    /// <summary>Makes copies ahead until that many have been made in all.</summary>
    public void MatchPopulation(int count) => PrePopulate(count - totalObjCount);

    /// <summary>A wrapper at that place. One that was used before is still inactive.</summary>
    public SceneObject? Spawn(Vector3 position, Quaternion rotation)
    {
        SceneObject? wrapper = null;
        // An entry that equals null is dropped and the next one tried; only when the list runs out
        // is a new copy made.
        while (wrapper == null && available.Count > 0)
        {
            wrapper = available[^1];
            available.RemoveAt(available.Count - 1);
        }
        if (wrapper != null)
        {
            wrapper.Transform.Position = position;
            wrapper.Transform.Rotation = rotation;
        }
        else if (template == null)
        {
            LogHub.Error($"这个pool 没有资源: {m_poolName}");
            return null;
        }
        else
        {
            var copy = template.Copy();
            copy.SetActive(true);
            wrapper = Wrap(copy);
            wrapper.Transform.Position = position;
            wrapper.Transform.Rotation = rotation;
            if (parent != null)
                wrapper.Transform.SetParent(parent.Transform, keepWorld: false);
        }
        // A delayed return remembers this number and does nothing if it has changed by the time
        // the wait is over.
        wrapper.GetComponent<ObjectID>()!.HandedOut++;
        m_refCount++;
        return wrapper;
    }

    public void Unspawn(SceneObject? wrapper)
    {
        if (wrapper == null)
            return;
        wrapper.SetActive(false);
        // A second return of the same wrapper stops here. Otherwise it would be listed twice,
        // could go to two callers at once, and would be counted down twice.
        if (available.Contains(wrapper))
            return;
        available.Add(wrapper);
        m_refCount--;
    }

    /// <summary>A wrapper is being destroyed. A pool of which nothing is out any more goes with it.</summary>
    public void UnSpawnByDestroy(SceneObject wrapper)
    {
        // Remove gives false for a wrapper that was out, and only such a one was counted.
        if (!available.Remove(wrapper))
            m_refCount--;
        allObject.Remove(wrapper);
        // With one wrapper out and two in, destroying the one that is out brings the count to 0,
        // and the two others are destroyed with the pool.
        if (m_refCount < 1 || allObject.Count == 0)
            PoolManager.SingleTon.ClearOnePool(m_poolName);
    }

    /// <summary>Takes back whatever was put elsewhere in the scene.</summary>
    public void ReparentAll()
    {
        // Home is the manager's own transform, not the parent given to the constructor.
        var home = PoolManager.SingleTon.Transform;
        foreach (var wrapper in allObject.Where(o => o != null && o.Transform.Parent != home).ToArray())
        {
            Unspawn(wrapper);
            wrapper.Transform.SetParent(home);
            wrapper.Transform.LocalScale = Vector3.One;
        }
    }

    public void UnspawnAll()
    {
        // Walks a copy, because destroying a wrapper can lead through ObjectID to
        // UnSpawnByDestroy, which removes from these lists.
        foreach (var wrapper in allObject.Concat(available).ToArray())
            EngineObject.Destroy(wrapper);
        allObject.Clear();
        available.Clear();
        m_refCount = 0;
        parent = null;
        // Without a template the pool makes nothing more: PrePopulate returns at once, and Spawn
        // logs an error and gives null.
        template = null;
    }

    public void Release() => UnspawnAll();

    public void Release2()
    {
        // Kept aside because UnspawnAll clears the field; unlike Release, this destroys the
        // template too.
        var old = template;
        UnspawnAll();
        EngineObject.Destroy(old);
    }

    public void HideInHierarchy(Transform t)
    {
        foreach (var wrapper in allObject)
            wrapper.Transform.SetParent(t);
    }

    /// <summary>
    /// Needs a template, which both callers check first. The ID lets the manager find the pool on a
    /// return, the name when the wrapper is destroyed. Whether the wrapper goes into the available
    /// list is up to the caller.
    /// </summary>
    SceneObject Wrap(SceneObject copy)
    {
        var wrapper = new SceneObject(template!.Name);
        copy.Transform.SetParent(wrapper.Transform);
        var id = wrapper.AddComponent<ObjectID>();
        id.ID = ID;
        id.PoolName = m_poolName;
        allObject.Add(wrapper);
        totalObjCount++;
        return wrapper;
    }
}
