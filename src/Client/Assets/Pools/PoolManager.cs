using System.Collections;

/// <summary>Holds the pools by name and by id.</summary>
public class PoolManager : Component
{
    static PoolManager? instance;

    readonly Dictionary<string, Pool> poolDictionary = [];
    readonly Dictionary<int, Pool> poolDictionary1 = [];
    int currentId;

    /// <summary>The one manager; made on first use.</summary>
    public static PoolManager SingleTon => Existing ?? new SceneObject("_PoolManager").AddComponent<PoolManager>();

    /// <summary>The manager, or null where there is none.</summary>
    internal static PoolManager? Existing => instance == null ? null : instance;

    public bool IsHasPool(string name) => poolDictionary.ContainsKey(name);

    /// <summary>Makes a pool with that many copies, or adds them to the one that has the name.</summary>
    public Pool AddPool(string name, SceneObject? template, int count, Transform? parent)
    {
        if (poolDictionary.TryGetValue(name, out var pool))
        {
            pool.PrePopulate(count);
            return pool;
        }
        pool = new Pool(template, count, currentId++, name, parent);
        poolDictionary.Add(name, pool);
        poolDictionary1.Add(pool.ID, pool);
        return pool;
    }

    /// <summary>A copy from the pool of that name, which is made if need be.</summary>
    public SceneObject? Spawn(string name, SceneObject? template, Vector3 position, Quaternion rotation, int count)
    {
        if (!poolDictionary.TryGetValue(name, out var pool))
            pool = AddPool(name, template, count, Transform);
        return pool.Spawn(position, rotation);
    }

    /// <summary>Takes an object back after game seconds, unless it has been handed out again by then.</summary>
    public void UnSpawn(float delay, SceneObject? obj, bool force) => StartRoutine(_UnSpawn(delay, obj, force));

    public void UnSpawnObject(SceneObject? obj, bool force)
    {
        if (obj == null || obj.GetComponent<ObjectID>() is not { } id || !poolDictionary1.TryGetValue(id.ID, out var pool))
            return;
        pool.Unspawn(obj);
        if (!force)
            return;
        if (pool.RefCount < 1)
            ClearOnePool(pool.m_poolName);
        else
            LogHub.Error($"不能删除pool:{pool.m_poolName}  RefCount: {pool.RefCount}");
    }

    public void PullBackToPoolManagerParentTransform(string name) => poolDictionary[name].ReparentAll();

    public void ClearOnePool(string name)
    {
        if (!poolDictionary.Remove(name, out var pool))
            return;
        poolDictionary1.Remove(pool.ID);
        pool.UnspawnAll();
    }

    public void ClearResExceptNames(List<string> names)
    {
        foreach (var pool in poolDictionary.Values.ToArray())
        {
            pool.ReparentAll();
            if (!names.Contains(pool.m_poolName))
                ClearOnePool(pool.m_poolName);
        }
    }

    public void ClearRes()
    {
        foreach (var name in poolDictionary.Keys.ToArray())
            ClearOnePool(name);
    }

    internal Pool? FindPool(string name) => poolDictionary.GetValueOrDefault(name);

    /// <summary>The pool that copies that template, or null.</summary>
    internal Pool? FindPoolOf(EngineObject template) =>
        poolDictionary1.Values.FirstOrDefault(p => ReferenceEquals(p.GetTemplate(), template));

    protected override void OnCreate()
    {
        if (instance == null)
            instance = this;
    }

    IEnumerator _UnSpawn(float delay, SceneObject? obj, bool force)
    {
        if (obj == null || obj.GetComponent<ObjectID>() is not { } id)
            yield break;
        var meant = id.HandedOut;
        yield return EngineUtil.GetOneWaitForSeconds(delay);
        if (id.HandedOut == meant)
            UnSpawnObject(obj, force);
    }
}
