/// <summary>Lends out items of one kind and takes them back. What doesn't fit is handed to <see cref="OnNeedDestoryItems"/>.</summary>
public class CacheItem<T>(string name, int maxCacheCount)
{
    public Action<string>? OnError;
    public Action<T[]>? OnNeedDestoryItems;

    readonly Queue<T> inPool = [];
    readonly HashSet<T> outPool = [];

    public string Name { get; set; } = name;

    public int MaxCount { get; set; } = maxCacheCount;

    /// <summary>The items that belong to the cache, here or lent out.</summary>
    public int CacheCount { get; set; }

    public int InPoolCount => inPool.Count;

    public int OutPoolCount => outPool.Count;

    /// <summary>Takes items while the count isn't above the maximum, so one more than that.</summary>
    public void AddCache(T[] items)
    {
        for (var i = 0; i < items.Length; i++)
        {
            if (CacheCount > MaxCount)
            {
                EventHelper.Instance.Do(OnNeedDestoryItems, items[i..]);
                return;
            }
            if (!inPool.Contains(items[i]))
                inPool.Enqueue(items[i]);
            CacheCount++;
        }
    }

    /// <summary>Gives up to that many items away, idle ones first.</summary>
    public void RemoveCache(int count)
    {
        var removed = new List<T>();
        while (removed.Count < count && inPool.TryDequeue(out var idle))
            removed.Add(idle);
        removed.AddRange(outPool.Take(count - removed.Count));
        outPool.ExceptWith(removed);
        CacheCount -= removed.Count;
        EventHelper.Instance.Do(OnNeedDestoryItems, removed.ToArray());
    }

    public T? OutCache()
    {
        if (!inPool.TryDequeue(out var item))
            return default;
        outPool.Add(item);
        return item;
    }

    public void InCache(T item)
    {
        if (outPool.Remove(item))
            inPool.Enqueue(item);
        else
            EventHelper.Instance.Do(OnError, $"对象池:{Name} 放回了不是池内对象");
    }

    public T[] GetOutPoolObjects() => [.. outPool];
}
