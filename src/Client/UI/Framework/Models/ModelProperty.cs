using System.Globalization;
using System.Reflection;

namespace Orvex.UI;

/// <summary>A public field or property of an object, found by name. One that doesn't exist reads as nothing and ignores writes.</summary>
public class ModelProperty
{
    readonly object? mSource;
    readonly FieldInfo? mField;
    readonly PropertyInfo? mProperty;
    readonly Type? type;

    public ModelProperty(object? source, string? name)
    {
        mSource = source;
        if (source == null || string.IsNullOrEmpty(name))
            return;
        mField = source.GetType().GetField(name);
        mProperty = mField == null ? source.GetType().GetProperty(name) : null;
        type = mField?.FieldType ?? mProperty?.PropertyType;
    }

    public object? Get() =>
        mField != null ? mField.GetValue(mSource)
        : mProperty is { CanRead: true } ? mProperty.GetValue(mSource)
        : null;

    /// <summary>Writes the value, converted where the member is a truth value or a text; true when something was written.</summary>
    public bool Set(object? value)
    {
        if (value != null && type == typeof(bool))
            value = Convert.ToBoolean(value, CultureInfo.InvariantCulture);
        else if (value != null && type == typeof(string))
            value = Convert.ToString(value, CultureInfo.InvariantCulture);
        // A value type can't be emptied.
        if (value == null && type is { IsValueType: true } && Nullable.GetUnderlyingType(type) == null)
            return false;
        if (mField != null)
            mField.SetValue(mSource, value);
        else if (mProperty is { CanWrite: true })
            mProperty.SetValue(mSource, value);
        else
            return false;
        return value != null;
    }
}
