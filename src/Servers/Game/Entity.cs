namespace Kettlehelm.Servers.Game;

/// <summary>
/// Something that owns saved state: a player or an alliance. The state comes in parts, each a small class of its own.
/// Whatever a request changes in a part it has asked for is saved with that request; if the request fails, it is as if
/// it had never been.
/// </summary>
class Entity(long id, World world)
{
    readonly Dictionary<Type, Part> parts = [];

    public long Id => id;

    public World World => world;

    public T Get<T>()
        where T : class, new()
    {
        if (!parts.TryGetValue(typeof(T), out var part))
        {
            var key = SavedAsAttribute.KeyOf<T>();
            parts[typeof(T)] = part = Part.Open(typeof(T), key, world.Load(id, key));
        }
        if (!part.Touched)
        {
            part.Touched = true;
            world.Touch(this);
        }
        return (T)part.State;
    }

    /// <summary>Looks at the parts that the request has asked for, and answers whether it has changed any.</summary>
    public virtual bool FindChanges()
    {
        var isChanged = false;
        foreach (var part in parts.Values)
            isChanged |= part.Touched && part.FindChange();
        return isChanged;
    }

    /// <summary>Writes the parts that the request has changed, and answers what the owner's client must be told of them.</summary>
    public virtual List<msg_base> Save()
    {
        var news = new List<msg_base>();
        foreach (var part in parts.Values)
        {
            if (part.Change is not { } bytes)
                continue;
            world.Store(id, part.Key, bytes);
            if ((part.State as IMirrored)?.TakeNews() is { } message)
                news.Add(message);
        }
        return news;
    }

    public void Settle()
    {
        foreach (var part in parts.Values)
            part.Settle();
    }

    /// <summary>Forgets what a failed request has done.</summary>
    public void Revert()
    {
        foreach (var type in parts.Where(pair => pair.Value.Touched).Select(pair => pair.Key).ToList())
            parts.Remove(type);
    }
}
