using System.Reflection;

namespace Orvex;

/// <summary>What has been found out about one type. Every answer is looked up once, a missing member too.</summary>
public sealed class CacheType(Type type)
{
    public static readonly BindingFlags Flags = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    readonly Dictionary<(Type Kind, string Name), MemberInfo?> members = [];
    readonly Dictionary<Type, ConstructorInfo?> constructors = [];
    List<FieldInfo>? serializes;

    public Type Type { get; } = type;

    /// <summary>The constructor without parameters, or none.</summary>
    public ConstructorInfo? GetCtor() => Constructor(typeof(void), () => Type.GetConstructor(InstanceMembers, []));

    /// <summary>The constructor with one parameter that takes the given type or, failing that, its nearest ancestor.</summary>
    public ConstructorInfo? GetCtor(Type parameter) =>
        Constructor(parameter, () =>
            Ancestry(parameter)
                .Select(ancestor => Type.GetConstructor(InstanceMembers, [ancestor]))
                .FirstOrDefault(found => found?.GetParameters()[0].ParameterType.IsAssignableFrom(parameter) == true)
        );

    /// <summary>The method of that name, of the type or its nearest ancestor; the first one when there are several.</summary>
    public MethodInfo? GetMethod(string name) => Member(name, type => GetMethodInfo(type, name));

    /// <summary>The first method of that name which the type itself declares.</summary>
    public static MethodInfo? GetMethodInfo(Type type, string name) =>
        type.GetMethods(Flags | BindingFlags.DeclaredOnly).FirstOrDefault(method => method.Name == name);

    public PropertyInfo? GetProperty(string name) =>
        Member(name, type => type.GetProperties(Flags | BindingFlags.DeclaredOnly).FirstOrDefault(property => property.Name == name));

    public FieldInfo? GetField(string name) => Member(name, type => type.GetField(name, Flags | BindingFlags.DeclaredOnly));

    /// <summary>The fields that are stored, those of the base types first.</summary>
    public List<FieldInfo> GetSerializeField() => serializes ??= SerializableFields.Of(Type);

    const BindingFlags InstanceMembers = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    ConstructorInfo? Constructor(Type parameter, Func<ConstructorInfo?> find)
    {
        if (!constructors.TryGetValue(parameter, out var constructor))
            constructors[parameter] = constructor = find();
        return constructor;
    }

    T? Member<T>(string name, Func<Type, T?> find)
        where T : MemberInfo
    {
        if (!members.TryGetValue((typeof(T), name), out var member))
            members[(typeof(T), name)] = member = Ancestry(Type).Select(find).FirstOrDefault(found => found != null);
        return (T?)member;
    }

    static IEnumerable<Type> Ancestry(Type type)
    {
        for (var ancestor = type; ancestor != null; ancestor = ancestor.BaseType)
            yield return ancestor;
    }
}
