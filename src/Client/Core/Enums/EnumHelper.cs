/*
 * Wraps Enum and reflection calls, with generic overloads for a type known at compile time and
 * others that take a Type at run time. Attributes take two steps: GetEnumFieldInfo goes from a
 * value through its name to its field, and the attribute methods read that field. The first step
 * can give null, so check its result before the second.
 */
using System.Reflection;

/// <summary>Names, values and attributes of enumeration members, in ascending order of value.</summary>
public static class EnumHelper
{
    public static string? GetName(Type type, object value) => Enum.GetName(type, value);

    public static string? GetName<T>(T enumValue)
        where T : struct, Enum => Enum.GetName(enumValue);

    public static string[] GetNames<T>()
        where T : struct, Enum => Enum.GetNames<T>();

    public static T[] GetEnumValues<T>()
        where T : struct, Enum => Enum.GetValues<T>();

    /// <summary>
    /// T has to fit the type handed in, or the cast throws.
    /// </summary>
    public static T[] GetEnumValues<T>(Type type) => (T[])Enum.GetValues(type);

    /// <summary>The member of that very name.</summary>
    public static T GetEnumValues<T>(string key)
        where T : struct, Enum => Enum.Parse<T>(key);

    /// <summary>The member of that name in any case.</summary>
    public static T Parse<T>(Type type, string value) => (T)Enum.Parse(type, value, true);

    /// <summary>
    /// Compares values, so aliases of the same number go too. Leaving out HeroListSortType.Element
    /// gives Power, Name and Class.
    /// </summary>
    public static T[] GetEnumValuesNoContainsValue<T>(T tValue)
        where T : struct, Enum => Enum.GetValues<T>().Where(value => !value.Equals(tValue)).ToArray();

    public static string[] GetEnumNamesNoContainsValue<T>(T tValue)
        where T : struct, Enum => GetEnumValuesNoContainsValue(tValue).Select(value => value.ToString()).ToArray();

    /// <summary>
    /// Null when no member has this value. The field is sought on the value's own type, so hand in
    /// the enum member itself.
    /// </summary>
    public static FieldInfo? GetEnumFieldInfo(Type enumType, object value) =>
        GetName(enumType, value) is { } name ? value.GetType().GetField(name) : null;

    public static FieldInfo? GetEnumFieldInfo<T>(T value)
        where T : struct, Enum => GetEnumFieldInfo(typeof(T), value);

    /// <summary>The first attribute of the type on the member itself, or null.</summary>
    public static Attribute? GetAttribute(FieldInfo fi, Type attributeType) => GetAttributes(fi, attributeType).FirstOrDefault();

    /// <inheritdoc cref="GetAttribute"/>
    public static T? GetAttribute<T>(FieldInfo fi)
        where T : Attribute => GetAttributes<T>(fi).FirstOrDefault();

    public static Attribute[] GetAttributes(FieldInfo fi, Type attributeType) => Attribute.GetCustomAttributes(fi, attributeType, false);

    /// <summary>
    /// The cast holds because the array is created with the attribute type as its element type,
    /// even when it is empty.
    /// </summary>
    public static T[] GetAttributes<T>(FieldInfo fi)
        where T : Attribute => (T[])GetAttributes(fi, typeof(T));
}
