/// <summary>Comparisons with a tolerance and operations on lists.</summary>
public static class Utility
{
    /// <summary>Adds an element to the one that is kept.</summary>
    public delegate void MergeDelegate<T>(ref T kept, T other);

    public static bool IsEqualZero(float value) => value is > -1e-7f and < 1e-7f;

    public static bool IsEqualZero(double value) => value is > -1e-15 and < 1e-15;

    public static bool IsEqual(float v1, float v2) => IsEqualZero(v1 - v2);

    public static bool IsEqual(double v1, double v2) => IsEqualZero(v1 - v2);

    public static bool IsEqual<T>(IList<T> list1, IList<T> list2)
        where T : IComparable<T> => list1.Count == list2.Count && !list1.Where((item, i) => item.CompareTo(list2[i]) != 0).Any();

    public static void Swap<T>(ref T v1, ref T v2) => (v1, v2) = (v2, v1);

    /// <summary>Copies into the other array, which is replaced when its length doesn't fit.</summary>
    public static void CopyArray<T>(T[]? from, ref T[]? to)
    {
        if (from == null)
        {
            to = null;
            return;
        }
        if (to == null || to.Length != from.Length)
            to = new T[from.Length];
        from.CopyTo(to, 0);
    }

    /// <summary>Shuffles with one draw an element, from the last to the first.</summary>
    public static void RandomOrder<T>(IList<T> list, System.Random random)
    {
        for (var i = list.Count - 1; i >= 0; i--)
        {
            var j = random.Next(0, i + 1);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    /// <summary>Merges equal elements into the first of them. Elements must be objects: the kept one is changed, not replaced.</summary>
    public static void MergeList<T>(IList<T> list, Func<T, T, bool> equal, MergeDelegate<T> merge)
    {
        for (var i = 0; i < list.Count; i++)
        {
            var kept = list[i];
            for (var j = list.Count - 1; j > i; j--)
            {
                if (!equal(kept, list[j]))
                    continue;
                merge(ref kept, list[j]);
                list.RemoveAt(j);
            }
        }
    }

    public static long GenLongGUID() => BitConverter.ToInt64(Guid.NewGuid().ToByteArray());

    public static int GetCharCount(string str, char ch) => str.Count(c => c == ch);
}
