using System.Collections;

namespace Orvex;

/// <summary>What arrays and lists have in common: a count, and a record for each element.</summary>
public abstract class IListAnyType(Type elementType) : ITypeSerialize
{
    readonly ITypeSerialize elementTypeSerialize = BinarySerializable.GetByType(elementType);

    public byte typeFlag => TypeFlags.arrayType;

    /// <summary>A new array or list with that many default elements.</summary>
    public abstract IList Create(int length);

    public void WriteTo(object? value, IStream stream)
    {
        stream.WriteByte(value == null ? (byte)0 : (byte)1);
        if (value == null)
            return;
        var list = (IList)value;
        stream.WriteByte(elementTypeSerialize.typeFlag);
        stream.WriteVarInt32(list.Count);
        foreach (var element in list)
        {
            using (new RLStream(stream))
                elementTypeSerialize.WriteTo(element, stream);
        }
    }

    /// <summary>Keeps an existing list of the right length and merges its elements; skips elements of another kind.</summary>
    public void MergeFrom(ref object? value, IStream stream)
    {
        if (stream.ReadByte() == 0)
        {
            value = null;
            return;
        }
        var flag = stream.ReadByte();
        var count = RLStream.ReadCount(stream);
        if (flag != elementTypeSerialize.typeFlag)
        {
            for (var i = 0; i < count; i++)
                RLStream.Next(stream);
            return;
        }
        if (value is not IList list || list.Count != count)
            value = list = Create(count);
        for (var i = 0; i < count; i++)
        {
            var element = list[i];
            RLStream.MergeFrom(elementTypeSerialize, stream, ref element);
            list[i] = element;
        }
    }

    public bool IsEquals(object x, object y)
    {
        var one = (IList)x;
        var other = (IList)y;
        return one.Count == other.Count
            && one.Cast<object?>().Zip(other.Cast<object?>()).All(pair => BinarySerializable.IsEquip(pair.First, pair.Second));
    }
}

/// <summary>Serialises arrays.</summary>
public sealed class ArrayAnyType(Type arrayType) : IListAnyType(arrayType.GetElementType()!)
{
    public override IList Create(int length) => Array.CreateInstance(arrayType.GetElementType()!, length);
}

/// <summary>Serialises generic lists.</summary>
public sealed class ListAnyType(Type listType) : IListAnyType(Help.GetElementByList(listType))
{
    readonly object? elementDefaultValue = Default(Help.GetElementByList(listType));

    public override IList Create(int length)
    {
        var list = (IList)Activator.CreateInstance(listType, length)!;
        for (var i = 0; i < length; i++)
            list.Add(elementDefaultValue);
        return list;
    }

    static object? Default(Type type) => type.IsValueType ? Activator.CreateInstance(type) : null;
}
