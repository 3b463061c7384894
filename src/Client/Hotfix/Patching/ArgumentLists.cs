namespace Orvex;

/// <summary>The shared pool of argument lists for calls by reflection. Every list has exactly the length asked for.</summary>
static class ArgumentLists
{
    const int PooledLengths = 16;

    // Patched methods run on worker threads too; a pool for each thread needs no lock.
    [ThreadStatic]
    static Stack<object?[]>?[]? pools;

    public static object?[] Take(int length)
    {
        if (length == 0)
            return [];
        var pool = length < PooledLengths ? pools?[length] : null;
        return pool is { Count: > 0 } ? pool.Pop() : new object?[length];
    }

    public static void Give(object?[] list)
    {
        if (list.Length is 0 or >= PooledLengths)
            return;
        Array.Clear(list);
        pools ??= new Stack<object?[]>?[PooledLengths];
        (pools[list.Length] ??= new Stack<object?[]>()).Push(list);
    }
}
