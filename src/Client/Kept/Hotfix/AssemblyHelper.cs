using System.Reflection;

/// <summary>Short ways to types, fields and attributes by name. A missing member gives none.</summary>
public static class AssemblyHelper
{
    /// <summary>The game's types that derive directly from the given one.</summary>
    public static Type[] GetTypesByBaseClassType(Type baseType) =>
        [.. typeof(AssemblyHelper).Assembly.GetTypes().Where(type => type.BaseType == baseType)];

    public static object? ReflectField(Type type, object? instance, string name) => type.GetField(name)?.GetValue(instance);

    public static T? ReflectField<T>(object instance, string name) => (T?)ReflectField(instance.GetType(), instance, name);

    public static object? ReflectProperty(Type type, object? instance, string name) => type.GetProperty(name)?.GetValue(instance);

    public static T? ReflectProperty<T>(object instance, string name) => (T?)ReflectProperty(instance.GetType(), instance, name);

    public static object CreateInstanceByFullName(Type type, params object?[] arguments) => Activator.CreateInstance(type, arguments)!;

    public static T CreateInstanceByFullName<T>(string fullName, params object?[] arguments) =>
        (T)CreateInstanceByFullName(HotUtil.GetType(fullName) ?? throw new ArgumentException($"There is no type {fullName}."), arguments);

    /// <summary>The first attribute of the type on the field itself.</summary>
    public static Attribute? GetAttribute(FieldInfo field, Type attribute) => GetAttributes(field, attribute).FirstOrDefault();

    public static T? GetAttribute<T>(FieldInfo field)
        where T : Attribute => (T?)GetAttribute(field, typeof(T));

    public static Attribute[] GetAttributes(FieldInfo field, Type attribute) =>
        Attribute.GetCustomAttributes(field, attribute, inherit: false);

    public static T[] GetAttributes<T>(FieldInfo field)
        where T : Attribute => [.. GetAttributes(field, typeof(T)).Cast<T>()];

    /// <summary>The values of the public fields, those of the class itself among them.</summary>
    public static object?[] GetClassFieldValues(Type type, object? instance) =>
        [.. type.GetFields().Select(field => field.GetValue(instance))];

    /// <summary>The same list in which everything but texts is none.</summary>
    public static string?[] ToArray(object?[] values) => [.. values.Select(value => value as string)];
}
