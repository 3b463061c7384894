using System.Globalization;

/// <summary>Set operations on enumerations whose members are bits of an unsigned 32-bit number.</summary>
public static class EnumFlagsHelper
{
    /// <summary>Whether all bits of the value are set; so nothing is always contained.</summary>
    public static bool HasFlag<T>(T enumValue, T value)
        where T : struct, Enum => (Bits(enumValue) & Bits(value)) == Bits(value);

    public static T AddFlag<T>(T enumValue, T value)
        where T : struct, Enum => Member<T>(Bits(enumValue) | Bits(value));

    public static T RemoveFlag<T>(T enumValue, T value)
        where T : struct, Enum => Member<T>(Bits(enumValue) & ~Bits(value));

    /// <summary>One element for every set bit, the lowest first.</summary>
    public static T[] GetFlags<T>(T enumValue)
        where T : struct, Enum =>
        Enumerable.Range(0, 32).Select(i => Bits(enumValue) & 1u << i).Where(bit => bit != 0).Select(Member<T>).ToArray();

    static uint Bits<T>(T value)
        where T : struct, Enum => Convert.ToUInt32(value, CultureInfo.InvariantCulture);

    static T Member<T>(uint bits)
        where T : struct, Enum => (T)Enum.ToObject(typeof(T), bits);
}
