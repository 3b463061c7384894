using System.Reflection;

namespace Orvex;

/// <summary>Stores objects as bytes and reads them back; knows the serialiser of every type.</summary>
public static class BinarySerializable
{
    const int FirstSize = 512;

    static readonly Dictionary<Type, ITypeSerialize> AllTypes = [];
    static readonly Dictionary<FieldInfo, ITypeSerialize> RefTypes = [];
    static readonly EngineObjectSerialize engineObjectSerialize = new();

    static BinarySerializable() => Init();

    /// <summary>Forgets what was learnt about types, those of a released patch among them.</summary>
    public static void Release()
    {
        RefTypes.Clear();
        AllTypes.Clear();
        Init();
    }

    public static void Reg<T>(byte flag, Action<IStream, T> writeTo, Func<IStream, T> mergeFrom) =>
        AllTypes.Add(typeof(T), new Serialize<T>(flag, writeTo, mergeFrom));

    public static ITypeSerialize GetByType(Type type)
    {
        if (!AllTypes.TryGetValue(type, out var serialize))
            AllTypes[type] = serialize = Make(type);
        return serialize;
    }

    public static ITypeSerialize GetByFieldInfo(FieldInfo field)
    {
        if (field.FieldType != typeof(RefType))
            return GetByType(field.FieldType);
        if (field.GetCustomAttribute<ILSerializable>() is not { } refersTo)
            return AnyRefTypeSerialize.instance;
        if (!RefTypes.TryGetValue(field, out var serialize))
            RefTypes[field] = serialize = new RefTypeSerialize(Help.GetTypeByFullName(refersTo.typeName)!);
        return serialize;
    }

    public static ITypeSerialize GetByInstance(object instance) => GetByType(Help.GetInstanceType(instance));

    /// <summary>A new stream with the object's data.</summary>
    public static IStream WriteTo(object instance) => WriteTo(instance, new WRStream(FirstSize));

    public static IStream WriteTo(object instance, IStream stream) => WriteTo(Help.GetInstanceType(instance), instance, stream);

    public static IStream WriteTo(Type type, object? instance, IStream stream)
    {
        GetByType(type).WriteTo(instance, stream);
        return stream;
    }

    /// <summary>Merges stored data into the object and gives it back; it may be a new one, or none. Failures are logged.</summary>
    public static object? MergeFrom(Type type, object? instance, IStream? stream)
    {
        if (stream == null || stream.ReadSize == 0)
            return instance;
        try
        {
            GetByType(type).MergeFrom(ref instance, stream);
        }
        catch (Exception e)
        {
            LogHub.Exception(e);
        }
        return instance;
    }

    /// <summary>Merges stored data into an object that stays the same.</summary>
    public static void MergeFrom(object instance, IStream? stream) => MergeFrom(Help.GetInstanceType(instance), instance, stream);

    /// <summary>Whether two values hold the same data. None is equal to everything.</summary>
    public static bool IsEquip(object? x, object? y) =>
        x == null || y == null || (x.GetType() == y.GetType() && GetByInstance(x).IsEquals(x, y));

    /// <summary>
    /// The type that stored data names. Data may come from a download, so it can only name types that are made to be
    /// stored: those of the patch and the game's serialisable ones.
    /// </summary>
    /// <returns>None with a log line when the name is unknown or not allowed.</returns>
    internal static Type? FindStoredType(string name)
    {
        var type = Help.GetTypeByFullName(name);
        if (type == null || Help.IsPatchType(type) || (Help.IsGameType(type) && type.IsDefined(typeof(SerializableAttribute), false)))
            return type;
        L.LogErrorFormat("type:{0} is not made to be stored", name);
        return null;
    }

    /// <inheritdoc cref="FindStoredType"/>
    /// <exception cref="InvalidDataException">The name is unknown or not allowed.</exception>
    internal static Type GetStoredType(string name) =>
        FindStoredType(name) ?? throw new InvalidDataException($"Stored data names the type {name}.");

    static void Init()
    {
        Reg(TypeFlags.intType, (stream, value) => stream.WriteVarInt32(value), stream => stream.ReadVarInt32());
        Reg(TypeFlags.uintType, (stream, value) => stream.WriteVarUInt32(value), stream => stream.ReadVarUInt32());
        Reg(TypeFlags.sbyteType, (stream, value) => stream.WriteSByte(value), stream => stream.ReadSByte());
        Reg(TypeFlags.byteType, (stream, value) => stream.WriteByte(value), stream => stream.ReadByte());
        Reg(TypeFlags.charType, (stream, value) => stream.WriteChar(value), stream => stream.ReadChar());
        Reg(TypeFlags.longType, (stream, value) => stream.WriteVarInt64(value), stream => stream.ReadVarInt64());
        Reg(TypeFlags.ulongType, (stream, value) => stream.WriteVarUInt64(value), stream => stream.ReadVarUInt64());
        Reg(TypeFlags.shortType, (stream, value) => stream.WriteShort(value), stream => stream.ReadShort());
        Reg(TypeFlags.ushortType, (stream, value) => stream.WriteUShort(value), stream => stream.ReadUShort());
        Reg(TypeFlags.floatType, (stream, value) => stream.WriteFloat(value), stream => stream.ReadFloat());
        Reg(TypeFlags.doubleType, (stream, value) => stream.WriteDouble(value), stream => stream.ReadDouble());
        Reg(TypeFlags.DateTimeType, (stream, value) => stream.WriteLong(value.Ticks), stream => new DateTime(stream.ReadLong()));
        Reg<string>(TypeFlags.stringType, (stream, value) => stream.WriteString(value), stream => stream.ReadString());
        Reg(TypeFlags.boolType, (stream, value) => stream.WriteByte(value ? (byte)1 : (byte)0), stream => stream.ReadByte() != 0);
    }

    static ITypeSerialize Make(Type type)
    {
        if (type.IsSubclassOf(typeof(EngineObject)))
            return engineObjectSerialize;
        if (type.IsEnum)
            return new EnumTypeSerialize(type);
        if (type.IsArray)
            return new ArrayAnyType(type);
        if (Help.isListType(type))
            return new ListAnyType(type);
        if (Help.isDictionaryType(type))
            return new DictionaryType(type);
        if (type.IsDefined(typeof(SmartAttribute), false))
            return new SmartSerializer(type, new AnyTypeSerialize(type, Help.GetSerializeField(type)));
        if (type.IsDefined(typeof(NativeAgent), false))
            return new NativeAgentSerialize(type);
        return new AnyTypeSerialize(type, Help.GetSerializeField(type));
    }
}
