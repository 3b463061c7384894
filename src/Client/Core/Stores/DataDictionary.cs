/// <summary>
/// A model's records by key, with an event for every change. It must be loaded before it is used:
/// until then most operations throw, see <see cref="IsInit"/>.
/// </summary>
public class DataDictionary<TKey, TValue>
    where TKey : notnull
{
    protected readonly DicList<TKey, TValue> dataDictionary = new();
    protected Action<TValue>? onUpdate;
    protected Action<TKey, TValue>? onUpdateByKey;
    bool isInit;

    public event Action<TValue[]>? OnLoad;
    public event Action<TValue>? OnAdd;
    public event Action<TValue>? OnRemove;
    public event Action? OnClear;

    /// <summary>Raised last, with the number of entries, by every load, add, remove and clear.</summary>
    public event Action<int>? OnNumberChange;

    public event Action<TValue>? OnUpdate
    {
        add => onUpdate += value;
        remove => onUpdate -= value;
    }

    /// <summary>Raised before <see cref="OnUpdate"/>.</summary>
    public event Action<TKey, TValue>? OnUpdateByKey
    {
        add => onUpdateByKey += value;
        remove => onUpdateByKey -= value;
    }

    public int Length => dataDictionary.Count;

    /// <summary>Whether the store was loaded and not cleared since.</summary>
    public bool IsInit => isInit;

    /// <summary>Replaces the contents. Of a repeated key the first value stays.</summary>
    public virtual DataOperateResult Load(TKey[]? keys, TValue[]? items)
    {
        if (keys == null || items == null || keys.Length != items.Length)
            return DataOperateResult.Error;
        dataDictionary.Clear();
        for (var i = 0; i < keys.Length; i++)
            dataDictionary.Add(keys[i], items[i]);

        isInit = true;
        return Loaded(items);
    }

    /// <summary>Replaces the contents.</summary>
    public virtual DataOperateResult Load(IDictionary<TKey, TValue>? dic)
    {
        if (dic == null)
            return DataOperateResult.Error;
        dataDictionary.Clear();
        foreach (var (key, value) in dic)
            dataDictionary.Add(key, value);

        isInit = true;
        return Loaded(GetAllValues());
    }

    /// <summary>Adds a record; a key that is present keeps its value.</summary>
    public virtual DataOperateResult Add(TKey key, TValue value)
    {
        if (ContainsKey(key))
            return DataOperateResult.HasItem;
        dataDictionary.Add(key, value);
        EventHelper.Instance.Do(OnAdd, value);
        EventHelper.Instance.Do(OnNumberChange, Length);
        return DataOperateResult.Success;
    }

    public virtual DataOperateResult Remove(TKey key)
    {
        if (!ContainsKey(key))
            return DataOperateResult.NoFind;
        var value = dataDictionary[key];
        dataDictionary.Remove(key);
        EventHelper.Instance.Do(OnRemove, value);
        EventHelper.Instance.Do(OnNumberChange, Length);
        return DataOperateResult.Success;
    }

    /// <summary>Empties the store, which must then be loaded again.</summary>
    public virtual DataOperateResult Clear()
    {
        dataDictionary.Clear();
        isInit = false;
        EventHelper.Instance.Do(OnClear);
        EventHelper.Instance.Do(OnNumberChange, 0);
        return DataOperateResult.Success;
    }

    /// <summary>Replaces the record of a key that is present.</summary>
    public virtual DataOperateResult UpdateData(TKey key, TValue value)
    {
        if (!ContainsKey(key))
            return DataOperateResult.NoFind;
        dataDictionary[key] = value;
        EventHelper.Instance.Do(onUpdateByKey, key, value);
        EventHelper.Instance.Do(onUpdate, value);
        return DataOperateResult.Success;
    }

    public virtual bool ContainsKey(TKey key)
    {
        CheckInit();
        return dataDictionary.ContainsKey(key);
    }

    /// <summary>The record of a key, or nothing.</summary>
    public virtual TValue? GetDataByKey(TKey key) => ContainsKey(key) ? dataDictionary[key] : default;

    /// <summary>Reads as <see cref="GetDataByKey"/>, writes as <see cref="UpdateData"/>: an absent key stays absent.</summary>
    public virtual TValue? this[TKey key]
    {
        get => GetDataByKey(key);
        set => UpdateData(key, value!);
    }

    public virtual TValue GetDataByIndex(int index) => dataDictionary.GetAt(index);

    public virtual TKey[] GetAllKeys()
    {
        CheckInit();
        return dataDictionary.Keys.ToArray();
    }

    /// <summary>The records in a new array; one that was replaced stands last.</summary>
    public virtual TValue[] GetAllValues()
    {
        CheckInit();
        return dataDictionary.GetValues();
    }

    public Dictionary<TKey, TValue>.Enumerator GetEnumerator() => dataDictionary.GetEnumerator();

    DataOperateResult Loaded(TValue[] items)
    {
        EventHelper.Instance.Do(OnLoad, items);
        EventHelper.Instance.Do(OnNumberChange, Length);
        return DataOperateResult.Success;
    }

    void CheckInit()
    {
        if (!isInit)
            throw new Exception("this dictionary has not init.");
    }
}
