/// <summary>Joins lists.</summary>
public static class ArrayUtils
{
    /// <summary>A new list of the first list, the bonus unless it is null, and the second list.</summary>
    public static List<T> ListPlus<T>(List<T> l1, List<T> l2, T? bonus)
    {
        var list = new List<T>(l1);
        if (bonus != null)
            list.Add(bonus);
        list.AddRange(l2);
        return list;
    }
}
