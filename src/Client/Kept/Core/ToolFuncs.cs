using System.Collections;

/// <summary>Parameter bags and loops over sequences.</summary>
public static class ToolFuncs
{
    /// <summary>A table of the given pairs: key, value, key, value and so on.</summary>
    public static Hashtable HashMap(params object?[] args)
    {
        var map = new Hashtable();
        for (var i = 0; i < args.Length; i += 2)
            map.Add(args[i]!, args[i + 1]);
        return map;
    }

    public static void ForEach<T>(IEnumerable<T> list, Action<T> action)
    {
        foreach (var item in list)
            action(item);
    }

    public static void ForEach<T>(IEnumerable list, Action<T> action)
    {
        foreach (T item in list)
            action(item);
    }

    public static T FoldL<T>(IEnumerable<T> list, Func<T, T, T> accmulator, T startValue) => list.Aggregate(startValue, accmulator);
}
