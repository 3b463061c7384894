using System.Reflection;

namespace Orvex;

/// <summary>
/// A handle on a type, and usually on an object of it, whose members are used by name. No operation throws: the plain
/// ones log a missing member and every failure, the Try ones only the failures.
/// </summary>
public sealed class RefType
{
    readonly string fullType;
    readonly Type? type;
    object? instance;

    /// <summary>Finds the type by name and makes an object of it.</summary>
    public RefType(string fullType)
        : this(fullType, Help.GetTypeByFullName(fullType)) { }

    internal RefType(string fullType, Type? type)
    {
        this.fullType = fullType;
        this.type = type;
        if (type != null)
            instance = Help.CreateInstaince(type);
    }

    /// <summary>Makes an object of the type, handing it the parent if it takes one.</summary>
    public RefType(Type type, object? parent = null)
        : this(true, type) => instance = Help.CreateInstaince(type, parent);

    /// <summary>For static members only: no object is made.</summary>
    public RefType(bool _, Type type)
    {
        this.type = type;
        fullType = type.FullName!;
    }

    public RefType(object instance)
        : this(true, Help.GetInstanceType(instance)) => this.instance = instance;

    public object? Instance => instance;
    public Type? Type => type;
    public string FullName => fullType;

    public void SetInstance(object? instance) => this.instance = instance;

    public object? GetField(string name) => Use(Help.GetField(type, name), "field", name, "GetField", field => field.GetValue(instance));

    public object? TryGetField(string name) => Use(Help.GetField(type, name), null, name, "TryGetField", field => field.GetValue(instance));

    public void SetField(string name, object? value) =>
        Use(Help.GetField(type, name), "field", name, "SetField", field => Set(field, value));

    public void TrySetField(string name, object? value) =>
        Use(Help.GetField(type, name), null, name, "TrySetField", field => Set(field, value));

    public object? GetProperty(string name) =>
        Use(Help.GetProperty(type, name), "Property", name, "GetProperty", property => property.GetValue(instance));

    public object? TryGetProperty(string name) =>
        Use(Help.GetProperty(type, name), null, name, "TryGetProperty", property => property.GetValue(instance));

    public void SetProperty(string name, object? value) =>
        Use(Help.GetProperty(type, name), "Property", name, "SetProperty", property => Set(property, value));

    public void TrySetProperty(string name, object? value)
    {
        var property = Help.GetProperty(type, name);
        var types = $" type:{value?.GetType().FullName ?? "null"} propertyType:{property?.PropertyType.FullName}";
        Use(property, null, name, "TrySetProperty", found => Set(found, value), types);
    }

    public void InvokeMethod(string name, params object?[] arguments) => InvokeMethodReturn(name, arguments);

    public object? InvokeMethodReturn(string name, params object?[] arguments) =>
        Use(Help.GetMethod(type, name), "field", name, "InvokeMethodReturn", method => Call(method, arguments));

    public void TryInvokeMethod(string name, params object?[] arguments) => TryInvokeMethodReturn(name, arguments);

    public object? TryInvokeMethodReturn(string name, params object?[] arguments) =>
        Use(Help.GetMethod(type, name), null, name, "TryInvokeMethodReturn", method => Call(method, arguments));

    object? Call(MethodInfo method, object?[] arguments) =>
        method.Invoke(instance, BindingFlags.DoNotWrapExceptions, null, arguments, null);

    object? Set(FieldInfo field, object? value)
    {
        field.SetValue(instance, value);
        return null;
    }

    object? Set(PropertyInfo property, object? value)
    {
        property.SetValue(instance, value, BindingFlags.DoNotWrapExceptions, null, null, null);
        return null;
    }

    object? Use<T>(T? member, string? reportAs, string name, string operation, Func<T, object?> use, string details = "")
        where T : MemberInfo
    {
        if (member == null)
        {
            if (reportAs != null)
                L.LogError($"type:{fullType} {reportAs}:{name} not find!");
            return null;
        }
        try
        {
            return use(member);
        }
        catch (Exception e)
        {
            L.LogError($"{operation} type:{type!.Name} name:{name}{details}");
            L.LogException(e);
            return null;
        }
    }
}
