/// <summary>
/// A dictionary that also keeps its values in a list. A value replaced by key moves to the list's end;
/// keys and pairs enumerate in the dictionary's own order.
/// </summary>
public class DicList<TKey, TValue>
    where TKey : notnull
{
    readonly Dictionary<TKey, TValue> dic = [];
    readonly List<TValue> list = [];

    /// <summary>The value of a key that must be present.</summary>
    public TValue this[TKey key]
    {
        get => dic[key];
        set
        {
            list.Remove(dic[key]);
            list.Add(value);
            dic[key] = value;
        }
    }

    public int Count => dic.Count;

    public Dictionary<TKey, TValue>.KeyCollection Keys => dic.Keys;

    public Dictionary<TKey, TValue>.ValueCollection Values => dic.Values;

    public Dictionary<TKey, TValue>.Enumerator GetEnumerator() => dic.GetEnumerator();

    /// <summary>The value at a position of the list.</summary>
    public TValue GetAt(int index) => list[index];

    /// <summary>Replaces the value at a position of the list, and under every key that holds an equal value.</summary>
    public void SetAt(int index, TValue value)
    {
        var old = list[index];
        list[index] = value;
        foreach (var key in dic.Where(pair => Equals(pair.Value, old)).Select(pair => pair.Key).ToArray())
            dic[key] = value;
    }

    /// <summary>Adds an entry; a key that is present keeps its value.</summary>
    public void Add(TKey key, TValue value)
    {
        if (dic.TryAdd(key, value))
            list.Add(value);
    }

    public void Remove(TKey key)
    {
        if (dic.Remove(key, out var value))
            list.Remove(value);
    }

    public void Clear()
    {
        dic.Clear();
        list.Clear();
    }

    public bool ContainsKey(TKey key) => dic.ContainsKey(key);

    public bool ContainsValue(TValue value) => dic.ContainsValue(value);

    public bool TryGetValue(TKey key, [System.Diagnostics.CodeAnalysis.MaybeNullWhen(false)] out TValue value) =>
        dic.TryGetValue(key, out value);

    /// <summary>The values in list order, in a new array.</summary>
    public TValue[] GetValues() => list.ToArray();

    public TValue[] ToArray() => list.ToArray();

    /// <summary>Sorts the list; keys and pairs keep their order.</summary>
    public void Sort(Comparison<TValue> comparison) => list.Sort(comparison);
}
