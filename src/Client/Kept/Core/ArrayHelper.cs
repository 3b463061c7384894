/// <summary>Reverses arrays in place.</summary>
public static class ArrayHelper
{
    public static void ArrayReverse<T>(T[]? array)
    {
        if (array != null)
            Array.Reverse(array);
    }

    public static void ArrayReverse<T>(T[] array, int index, int length)
    {
        // A null array fails here, unlike in the overload for whole arrays, which skips it.
        var count = array.Length;
        if (index < 0 || length < 0)
            throw new Exception("参数错误");
        // The sum is taken as long because index 1 with length int.MaxValue would wrap to a
        // negative int and pass.
        if ((long)index + length > count)
            throw new Exception("超过数组长度");
        Array.Reverse(array, index, length);
    }
}
