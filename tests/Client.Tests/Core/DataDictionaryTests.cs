/// <summary>
/// Records the events of a `DataDictionary` as texts in `events`, so that one list shows which were
/// raised and in what order. The constructor subscribes to them before a test touches the store.
/// The store must be loaded before it is used, and `Load` and the changing methods answer with a
/// `DataOperateResult`. Exceptions from subscribers go to the static `EventHelper.OnException`,
/// which is why `Dispose` clears it.
/// </summary>
public class DataDictionaryTests : IDisposable
{
    readonly DataDictionary<int, string> store = new();
    readonly List<string> events = [];

    public DataDictionaryTests()
    {
        store.OnLoad += items => events.Add("load " + string.Join(",", items));
        store.OnAdd += value => events.Add("add " + value);
        store.OnUpdateByKey += (key, value) => events.Add($"update {key} {value}");
        store.OnUpdate += value => events.Add("update " + value);
        store.OnRemove += value => events.Add("remove " + value);
        store.OnClear += () => events.Add("clear");
        store.OnNumberChange += count => events.Add("count " + count);
    }

    public void Dispose() => EventHelper.OnException = null;

    [Fact]
    public void Every_change_is_answered_and_announced_in_order()
    {
        // Key 1 comes twice, so the load event carries three values while the count is 2.
        Assert.Equal(DataOperateResult.Success, store.Load([1, 2, 1], ["a", "b", "c"]));
        Assert.Equal(DataOperateResult.HasItem, store.Add(1, "x"));
        Assert.Equal(DataOperateResult.Success, store.Add(3, "d"));
        Assert.Equal(DataOperateResult.Success, store.UpdateData(1, "A"));
        Assert.Equal(DataOperateResult.NoFind, store.UpdateData(9, "x"));
        // Setting an unknown key through the indexer adds nothing and raises nothing. Refused
        // calls are silent too, and an update raises no count event because the count stays the
        // same.
        store[9] = "x";
        Assert.Equal(DataOperateResult.Success, store.Remove(2));
        Assert.Equal(DataOperateResult.NoFind, store.Remove(2));

        Assert.Equal(["load a,b,c", "count 2", "add d", "count 3", "update 1 A", "update A", "remove b", "count 2"], events);
        Assert.Equal([1, 3], store.GetAllKeys());
        // Values have an order of their own: the updated "A" stands behind "d", although its key
        // is first. `GetDataByIndex` follows this order and not that of the keys.
        Assert.Equal(["d", "A"], store.GetAllValues());
        Assert.Equal("A", store.GetDataByIndex(1));
        Assert.Null(store[9]);
    }

    [Fact]
    public void A_failed_load_leaves_the_store_as_it_was()
    {
        store.Load(new Dictionary<int, string> { [1] = "a" });

        // Two keys for three values are refused before the old content is touched, as is a null
        // dictionary.
        Assert.Equal(DataOperateResult.Error, store.Load([1, 2], ["a", "b", "c"]));
        Assert.Equal(DataOperateResult.Error, store.Load(null));

        Assert.True(store.IsInit);
        Assert.Equal(["a"], store.GetAllValues());
    }

    [Fact]
    public void An_unloaded_store_refuses_to_answer()
    {
        // `Clear` works before any load and raises its events, but does not count as loading, so
        // the calls after it still throw.
        Assert.Equal(DataOperateResult.Success, store.Clear());

        Assert.Equal(["clear", "count 0"], events);
        Assert.Equal("this dictionary has not init.", Assert.Throws<Exception>(() => store.ContainsKey(1)).Message);
        Assert.Throws<Exception>(() => store.Add(1, "a"));
    }

    [Fact]
    public void A_failing_subscriber_does_not_stop_the_next_event()
    {
        Exception? reported = null;
        EventHelper.OnException = e => reported = e;
        store.Load([], []);
        // Runs after the subscriber from the constructor. Its exception is reported, the add still
        // succeeds, and the count event follows.
        store.OnAdd += _ => throw new InvalidOperationException();

        Assert.Equal(DataOperateResult.Success, store.Add(1, "a"));

        Assert.Equal("count 1", events[^1]);
        Assert.IsType<InvalidOperationException>(reported);
    }
}
