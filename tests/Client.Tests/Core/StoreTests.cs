/// <summary>
/// Checks the containers and pools: a dictionary that also keeps its values as a list, a pool of
/// lists, a pool of objects by key, and the reversal of part of an array. Each test builds its own
/// container and looks at order and identity, since callers depend on which object comes back and
/// not just on its content.
/// </summary>
public class StoreTests
{
    [Fact]
    public void A_value_replaced_by_key_moves_to_the_end_of_the_list()
    {
        var dic = new DicList<string, string>();
        dic.Add("a", "x");
        dic.Add("b", "y");
        dic.Add("c", "z");
        // Adding a key that is already there changes nothing, so "a" keeps "x".
        dic.Add("a", "ignored");

        // Replacing by key takes the old value out and appends the new one, while the keys stay in
        // place. From here on, a position in Keys no longer matches the same position in the
        // values.
        dic["b"] = "w";
        Assert.Equal(["x", "z", "w"], dic.GetValues());
        Assert.Equal(["a", "b", "c"], dic.Keys);

        // SetAt goes by position in the value list and keeps the place, and the key finds the new
        // value too.
        dic.SetAt(0, "v");
        Assert.Equal(["v", "z", "w"], dic.GetValues());
        Assert.Equal("v", dic["a"]);
        Assert.Throws<KeyNotFoundException>(() => dic["d"] = "x");

        // The comparison is turned round, so the values fall from z to v; the keys are not sorted
        // with them.
        dic.Sort((one, other) => string.CompareOrdinal(other, one));
        Assert.Equal(["z", "w", "v"], dic.GetValues());
        Assert.Equal(["a", "b", "c"], dic.Keys);

        // A key added after a removal takes the removed one's place.
        dic.Remove("a");
        dic.Add("d", "q");
        Assert.Equal(["d", "b", "c"], dic.Keys);
        Assert.Equal(["z", "w", "q"], dic.GetValues());
    }

    [Fact]
    public void A_full_pool_drops_what_it_is_handed_back()
    {
        var pool = new ListPool<int> { maxCount = 2 };
        List<int>[] lists =
        [
            [1],
            [2],
            [3],
        ];
        foreach (var list in lists)
            pool.recycle(list);

        Assert.All(lists, Assert.Empty);
        // The list handed back last comes out first. The third one was emptied as well, but there
        // was no room to keep it.
        Assert.Same(lists[1], pool.alloc());
        Assert.Same(lists[0], pool.alloc());
        Assert.NotSame(lists[2], pool.alloc());
    }

    [Fact]
    public void A_keyed_pool_hands_out_the_oldest_object_of_the_key()
    {
        // With room for two, the third "a" is reset but not kept. This pool gives out the oldest
        // first, unlike the list pool.
        var pool = new DicObjPool<string>(2);
        var items = new[] { new Item("a"), new Item("a"), new Item("a"), new Item("b") };
        foreach (var item in items)
            pool.recycle(item);

        Assert.All(items, item => Assert.True(item.WasReset));
        Assert.Same(items[0], pool.alloc("a"));
        Assert.Same(items[1], pool.alloc("a"));
        Assert.Null(pool.alloc("a"));
        Assert.Null(pool.alloc("never"));

        // The holder reaches the pool without being given it here and empties it, so "b" is gone.
        ObjPoolGCHolder.Instance.GC();
        Assert.Null(pool.alloc("b"));
    }

    [Fact]
    public void Arrays_are_reversed_within_their_bounds()
    {
        int[] array = [1, 2, 3, 4, 5];
        // The arguments are a start and a length: 1 and 3 turn round the indices 1 to 3.
        ArrayHelper.ArrayReverse(array, 1, 3);
        Assert.Equal([1, 4, 3, 2, 5], array);

        Assert.Equal("超过数组长度", Assert.Throws<Exception>(() => ArrayHelper.ArrayReverse(array, 3, 3)).Message);
        // 1 + int.MaxValue overflows to a negative number, so a plain sum compared with the length
        // would let this pass.
        Assert.Equal("超过数组长度", Assert.Throws<Exception>(() => ArrayHelper.ArrayReverse(array, 1, int.MaxValue)).Message);
        Assert.Equal("参数错误", Assert.Throws<Exception>(() => ArrayHelper.ArrayReverse(array, -1, 3)).Message);
    }

    sealed class Item(string name) : IPoolObj<string>
    {
        public bool WasReset { get; private set; }

        public string key => name;

        public void reset() => WasReset = true;
    }
}
