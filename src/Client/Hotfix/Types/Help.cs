using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Orvex;

/// <summary>
/// Finds types and members by name and makes objects of them, for the game's own types and those of the patch alike.
/// What is missing gives none; nothing here throws for a name.
/// </summary>
public static class Help
{
    static readonly Dictionary<string, Type> ValueKinds = new()
    {
        ["int"] = typeof(int),
        ["uint"] = typeof(uint),
        ["sbyte"] = typeof(sbyte),
        ["byte"] = typeof(byte),
        ["short"] = typeof(short),
        ["ushort"] = typeof(ushort),
        ["long"] = typeof(long),
        ["ulong"] = typeof(ulong),
        ["string"] = typeof(string),
        ["float"] = typeof(float),
        ["double"] = typeof(double),
        ["bool"] = typeof(bool),
        ["char"] = typeof(char),
    };

    static readonly HashSet<Type> BaseTypes = [.. ValueKinds.Values];
    static readonly Dictionary<string, Type> AllTypesByFullName = [];
    static readonly Dictionary<Type, CacheType> Caches = [];

    /// <summary>Learns the types anew. A patch type hides a game type of the same name.</summary>
    public static void Init()
    {
        ReleaseAll();
        foreach (var type in hotMgr.appdomain?.LoadedTypes.Values ?? [])
            Add(type);
        foreach (var type in GameAssemblies().SelectMany(assembly => assembly.GetTypes()))
        {
            if (type.FullName![0] != '<')
                AllTypesByFullName.TryAdd(type.FullName, type);
        }
        foreach (var (alias, type) in ValueKinds)
            AllTypesByFullName[alias] = AllTypesByFullName[type.FullName!] = type;

        static void Add(Type type)
        {
            AllTypesByFullName[type.FullName!] = type;
            // Stored data and older patches join nested names with a slash.
            if (type.IsNested)
                AllTypesByFullName[type.FullName!.Replace('+', '/')] = type;
        }
    }

    public static void ReleaseAll()
    {
        AllTypesByFullName.Clear();
        Caches.Clear();
    }

    /// <summary>The type of that name, or none with a log line.</summary>
    public static Type? GetTypeByFullName(string fullName)
    {
        if (TryGetTypeByFullName(fullName, out var type))
            return type;
        L.LogErrorFormat("type:{0} not find!", fullName);
        return null;
    }

    /// <inheritdoc cref="GetTypeByFullName"/>
    public static Type? GetType(string fullName) => GetTypeByFullName(fullName);

    public static bool TryGetTypeByFullName(string fullName, [NotNullWhen(true)] out Type? type)
    {
        if (AllTypesByFullName.TryGetValue(fullName, out type))
            return true;
        // Names of generic instances and of the platform's own types are in no list.
        type = hotMgr.appdomain?.Find(fullName)
            ?? Type.GetType(fullName)
            ?? GameAssemblies().Select(assembly => assembly.GetType(fullName)).FirstOrDefault(found => found != null);
        if (type != null)
            AllTypesByFullName.Add(fullName, type);
        return type != null;
    }

    /// <summary>Adds a type that a patch made; its name must be new.</summary>
    public static void RegType(Type type) => AllTypesByFullName.Add(type.FullName!, type);

    /// <summary>Visits every known name; a type with two names is visited twice.</summary>
    public static void ForEach(Action<Type> action)
    {
        foreach (var type in AllTypesByFullName.Values.ToList())
            action(type);
    }

    /// <summary>The known types that objects can be made of and that carry the attribute.</summary>
    public static List<Type> GetCustomAttributesType(Type attribute) =>
        [.. AllTypesByFullName.Values.Where(type => !type.IsAbstract && HasCustomAttributes(type, attribute))];

    public static bool HasCustomAttributes(Type? type, Type attribute) => type != null && type.IsDefined(attribute, true);

    /// <summary>The known types that objects can be made of and that have an ancestor of exactly this name.</summary>
    public static List<Type> GetBaseType(string fullName) =>
        [.. AllTypesByFullName.Values.Where(type => !type.IsAbstract && HasAncestor(type, fullName))];

    /// <summary>For patches: whether the type, or that of its innermost elements, is one of theirs.</summary>
    public static bool IsILType(Type type) =>
        IsPatchType(type) || type.IsArray && IsILType(type.GetElementType()!) || isListType(type) && IsILType(GetElementByList(type));

    /// <summary>Whether the type came with the patch.</summary>
    public static bool IsPatchType(Type type) => hotMgr.appdomain?.Owns(type) == true;

    public static Type GetInstanceType(object instance) => instance.GetType();

    public static bool IsBaseType(Type type) => BaseTypes.Contains(type);

    /// <summary>Whether the base type is a proper ancestor.</summary>
    public static bool isType(Type type, Type baseType) => type.IsSubclassOf(baseType);

    public static bool isListType(Type type) => type.IsGenericType && typeof(IList).IsAssignableFrom(type);

    public static bool isDictionaryType(Type type) => type.IsGenericType && typeof(IDictionary).IsAssignableFrom(type);

    public static bool IsArrayOrList(Type type) => typeof(IList).IsAssignableFrom(type);

    public static Type GetElementByList(Type type) => type.GetGenericArguments()[0];

    public static (Type Key, Type Value) GetDictionaryKVType(Type type) => (type.GetGenericArguments()[0], type.GetGenericArguments()[1]);

    /// <summary>The stored fields of a type, those of its base types first.</summary>
    public static List<FieldInfo> GetSerializeField(Type type) => GetOrCreate(type).GetSerializeField();

    public static bool IsSerializableType(Type type) => SerializableFields.IsSerializable(type);

    public static CacheType GetOrCreate(Type type)
    {
        if (!Caches.TryGetValue(type, out var cache))
            Caches.Add(type, cache = new CacheType(type));
        return cache;
    }

    public static ConstructorInfo? GetConstructor(Type type, Type parameter) => GetOrCreate(type).GetCtor(parameter);

    public static FieldInfo? GetField(Type? type, string name) => type == null ? null : GetOrCreate(type).GetField(name);

    public static PropertyInfo? GetProperty(Type? type, string name) => type == null ? null : GetOrCreate(type).GetProperty(name);

    public static MethodInfo? GetMethod(Type? type, string name) => type == null ? null : GetOrCreate(type).GetMethod(name);

    /// <summary>A default value or an object of the type; none for an interface or an abstract class.</summary>
    public static object? Create(Type type)
    {
        if (type.IsAbstract)
            return null;
        if (type.IsArray)
            return Array.CreateInstance(type.GetElementType()!, 0);
        if (type == typeof(string))
            return "";
        if (type.IsValueType)
            return Activator.CreateInstance(type);
        if (GetOrCreate(type).GetCtor() is { } constructor)
            return constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, null, null);
        L.LogErrorFormat("type:{0} not GetConstructor", type.Name);
        return null;
    }

    /// <summary>An object made by the constructor that takes the parent or, failing that, by the one without parameters.</summary>
    public static object? CreateInstaince(Type type, object? parent = null)
    {
        var withParent = parent == null ? null : GetOrCreate(type).GetCtor(parent.GetType());
        var constructor = withParent ?? GetOrCreate(type).GetCtor();
        if (constructor == null)
        {
            L.LogErrorFormat("{0}: not find Constructor!", type.Name);
            return null;
        }
        try
        {
            return constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, withParent == null ? null : [parent], null);
        }
        catch (Exception e)
        {
            L.LogErrorFormat("type:{0}", type.FullName);
            L.LogException(e);
            throw;
        }
    }

    static bool HasAncestor(Type type, string fullName)
    {
        for (var ancestor = type.BaseType; ancestor != null; ancestor = ancestor.BaseType)
        {
            if (ancestor.FullName == fullName)
                return true;
        }
        return false;
    }

    /// <summary>Not the platform's and not a patch's.</summary>
    public static bool IsGameType(Type type) => GameAssemblies().Contains(type.Assembly);

    static IEnumerable<Assembly> GameAssemblies() => [typeof(Help).Assembly, typeof(msg.msg_base).Assembly, typeof(EngineObject).Assembly];
}
