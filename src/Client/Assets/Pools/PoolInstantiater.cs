/// <summary>
/// Shows effects and figures by name, out of pools that are made on first use. "-1" and the empty name stand for nothing.
/// </summary>
public class PoolInstantiater : Singleton<PoolInstantiater>
{
    const string NotFound = "<color=red>Resource Not Find !!  </color>";

    public static SceneObject? Spawn(bool pooled, string name, SceneObject? template, Vector3 position, Quaternion rotation, int count)
    {
        if (pooled)
            return PoolManager.SingleTon.Spawn(name, template, position, rotation, count);
        if (template == null)
            return null;
        var copy = template.Copy();
        copy.Transform.Position = position;
        copy.Transform.Rotation = rotation;
        return copy;
    }

    public static void New(SceneObject template, int count) => PoolManager.SingleTon.AddPool(template.Name, template, count, null);

    /// <summary>Gives an object back at once. With `force` its pool goes too if nothing else of it is out.</summary>
    public static void UnSpawn(bool pooled, SceneObject? obj, string poolName, bool force)
    {
        if (pooled)
            PoolManager.SingleTon.UnSpawnObject(obj, force);
        else if (obj != null)
            obj.SetActive(false);
    }

    public static void UnSpawn(bool pooled, SceneObject? obj, float delay, bool force) => PoolManager.SingleTon.UnSpawn(delay, obj, force);

    /// <summary>A jointed figure.</summary>
    public static SceneObject? GetPoolSkeletonObject(string? name, Vector3 position, bool visible, int sortingOffset, int count)
    {
        if (string.IsNullOrEmpty(name) || name == "-1")
            return null;
        var template = PoolManager.SingleTon.IsHasPool(name) ? null : SkeletonTemplate(name, out _);
        if (Spawn(true, name, template, position, Quaternion.Identity, count) is not { } obj)
            return null;
        obj.SetActive(visible);
        EngineUtil.TouchComponent<SkeletonActor>(obj).setParticleSystemSortingLayerByActor(sortingOffset);
        return obj;
    }

    /// <summary>
    /// An effect. With `applyVisible` it is shown or hidden now and gives itself back when it is over; else that is left to the caller.
    /// A template that had to be loaded is added to the list.
    /// </summary>
    public static SceneObject? GetPoolObject(
        string? name,
        Vector3 position,
        bool isUI,
        bool visible,
        int count,
        bool applyVisible,
        int sortingOffset,
        List<EngineObject>? loaded = null
    )
    {
        if (string.IsNullOrEmpty(name) || name == "-1")
            return null;
        SceneObject? template = null;
        if (!PoolManager.SingleTon.IsHasPool(name))
        {
            template = EffectTemplate(name, isUI, out _);
            loaded?.Add(template);
        }
        if (Spawn(true, name, template, position, Quaternion.Identity, count) is not { } obj)
            return null;
        if (applyVisible)
        {
            EngineUtil.TouchComponent<EffectObject>(obj).setParticleSystemSortingLayerByActor(sortingOffset);
            obj.SetActive(visible);
        }
        else
            EngineUtil.RemoveComponent<EffectObject>(obj);
        return obj;
    }

    /// <summary>Makes copies of an effect ahead.</summary>
    public static void AddPoolEff(string name, int count, bool isUI) => AddPool(name, count, () =>
        {
            var template = EffectTemplate(name, isUI, out var found);
            return (template, found);
        });

    public static void AddPoolSkeletonObj(string name, int count) => AddPool(name, count, () =>
        {
            var template = SkeletonTemplate(name, out var found);
            return (template, found);
        });

    static void AddPool(string name, int count, Func<(SceneObject Template, bool Found)> load)
    {
        var pools = PoolManager.SingleTon;
        SceneObject? template = null;
        if (!pools.IsHasPool(name))
        {
            (template, var found) = load();
            if (!found)
                LogHub.Info(NotFound + name);
        }
        pools.AddPool(name, template, count, pools.Transform);
    }

    static SceneObject EffectTemplate(string name, bool isUI, out bool found)
    {
        var path = isUI ? ResourcePath.GetEffectForUIPath(name) : ResourcePath.GetEffectForBattlePath(name);
        var template = AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(path, ".prefab");
        found = template != null;
        if (!found)
        {
            template = SceneObject.NewTemplate(name);
            template.AddComponent<EffectObject>();
        }
        // Its light reaches over what lies beside, which must still take its taps.
        foreach (var picture in template!.GetComponentsBelow<Graphic>(includeInactive: true))
            picture.RaycastTarget = false;
        return template;
    }

    static SceneObject SkeletonTemplate(string name, out bool found)
    {
        var template = AssetManager.Instance.LoadOneAssetItem<SceneObject>(name, AssetType.Skeleton);
        found = template != null;
        return found ? template! : SceneObject.NewTemplate(name);
    }
}
