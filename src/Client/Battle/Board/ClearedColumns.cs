public static class ClearedColumns
{
    /// <summary>The entry of a column, made when it is first asked for.</summary>
    public static T Of<T>(this Dictionary<int, T> columns, int column)
        where T : new() => columns.TryGetValue(column, out var known) ? known : columns[column] = new();
}
