/// <summary>Lets small icons fly from where something comes from to the counter that receives it.</summary>
public class ResourceHarvestManager : Singleton<ResourceHarvestManager>
{
    readonly Dictionary<eHarvestTarget, Transform> resTargetTfDic = [];
    readonly List<SceneObject> resEffList = [];

    /// <summary>The icons of that kind fly to this object from now on; to none if it is null.</summary>
    public void SetResourceTarget(eHarvestTarget type, SceneObject? target)
    {
        if (target == null)
            resTargetTfDic.Remove(type);
        else
            resTargetTfDic[type] = target.Transform;
    }

    public void SetWatchtowerTarget(SceneObject food, SceneObject iron)
    {
        SetResourceTarget(eHarvestTarget.WatchtowerFood, food);
        SetResourceTarget(eHarvestTarget.WatchtowerIron, iron);
    }

    public Transform? GetTarget(eHarvestTarget type) => resTargetTfDic.GetValueOrDefault(type);

    /// <summary>Flies `showCount` icons that carry the amount between them.</summary>
    /// <param name="totalCallback">Run when the last one has landed.</param>
    public void Play(eHarvestTarget targetType, int allAmount, Transform startTf, Vector3 offset, int showCount, Action? totalCallback)
    {
        var share = showCount < 1 ? 0 : allAmount / showCount;
        for (var index = 1; index <= showCount; index++)
        {
            var isLast = index == showCount;
            if (ResourceHarvestItem.Get() is not { } icon)
                return;
            resEffList.Add(icon.SceneObject);
            icon.SetData(
                targetType,
                isLast ? allAmount - (showCount - 1) * share : share,
                startTf,
                offset,
                index,
                showCount,
                isLast ? totalCallback : null
            );
        }
    }

    /// <summary>Flies icons of any sprite between two places of the world.</summary>
    /// <param name="callback">Runs when each of them has landed.</param>
    /// <param name="totalCallback">Runs when the last one has.</param>
    public void Play(Vector3 start, Vector3 end, IconType iconType, string iconName, int showCount, Action? callback, Action? totalCallback)
    {
        for (var index = 1; index <= showCount; index++)
        {
            if (ResourceHarvestItem.Get() is not { } icon)
            {
                // Without a home screen nothing can fly, but whoever waits for the landing must go on.
                EventHelper.Instance.Do(totalCallback);
                return;
            }
            resEffList.Add(icon.SceneObject);
            icon.SetData(start, end, iconType, iconName, index, callback, index == showCount ? totalCallback : null);
        }
    }

    /// <summary>Takes an icon out of its flight.</summary>
    public void RemoveEffect(SceneObject icon)
    {
        resEffList.Remove(icon);
        ResourceHarvestItem.Pool(icon);
    }

    /// <summary>Ends all flights; nothing lands.</summary>
    public new void Clear()
    {
        foreach (var icon in resEffList.ToList())
            RemoveEffect(icon);
    }
}
