using System.Numerics;
using System.Reflection;

namespace Orvex;

/// <summary>Decides which fields of a class are stored with its data.</summary>
static class SerializableFields
{
    static readonly HashSet<Type> Vectors = [typeof(Vector2), typeof(Vector3), typeof(Vector4)];

    public static List<FieldInfo> Of(Type type)
    {
        var chain = new Stack<Type>();
        for (var part = type; part != null && part != typeof(object); part = part.BaseType)
        {
            chain.Push(part);
            // Of the game's own classes below a patch class the nearest one ends the chain, as stored data expects.
            if (!Help.IsPatchType(part))
                break;
        }
        return [.. chain.Where(part => !part.IsArray && !Help.IsArrayOrList(part)).SelectMany(Declared)];
    }

    static IEnumerable<FieldInfo> Declared(Type type)
    {
        const BindingFlags instance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        // A patch class lists its own fields, since its base classes list theirs; a game class ends the chain and lists all.
        return type.GetFields(Help.IsPatchType(type) ? instance | BindingFlags.DeclaredOnly : instance).Where(IsStored);
    }

    static bool IsStored(FieldInfo field)
    {
        if (!field.IsPublic && !field.IsDefined(typeof(StoredAttribute), false))
            return false;
        if (field.FieldType.IsSubclassOf(typeof(Delegate)))
            return false;
        if (field.FieldType != typeof(RefType))
            return IsSerializable(field.FieldType);
        var typeName = field.GetCustomAttribute<ILSerializable>()?.typeName;
        if (typeName == null || Help.TryGetTypeByFullName(typeName, out _))
            return true;
        L.LogErrorFormat("class:{0} field:{1} {2}不存在此类型!", field.DeclaringType!.Name, field.Name, typeName);
        return false;
    }

    public static bool IsSerializable(Type type)
    {
        if (Help.IsBaseType(type) || type.IsEnum || type.IsSubclassOf(typeof(EngineObject)) || Vectors.Contains(type))
            return true;
        if (type.IsArray)
            return IsSerializable(type.GetElementType()!);
        if (Help.isListType(type))
            return IsSerializable(Help.GetElementByList(type));
        if (Help.isDictionaryType(type))
            return type.GetGenericArguments().Take(2).All(IsSerializable);
        if (!type.IsDefined(typeof(SerializableAttribute), false))
            return false;
        return !type.IsAbstract || type.IsDefined(typeof(SmartAttribute), false);
    }
}
