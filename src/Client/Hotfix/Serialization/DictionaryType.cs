using System.Collections;

namespace Orvex;

/// <summary>Serialises dictionaries. Reading keeps the entries that the data does not name.</summary>
public sealed class DictionaryType : ITypeSerialize
{
    readonly Type type;
    readonly Type keyType;
    readonly Type valueType;
    readonly ITypeSerialize keyTypeSerialize;
    readonly ITypeSerialize valueTypeSerialize;

    public DictionaryType(Type type)
    {
        this.type = type;
        (keyType, valueType) = Help.GetDictionaryKVType(type);
        keyTypeSerialize = BinarySerializable.GetByType(keyType);
        valueTypeSerialize = BinarySerializable.GetByType(valueType);
    }

    public byte typeFlag => TypeFlags.dicType;

    public void WriteTo(object? value, IStream stream)
    {
        stream.WriteByte(value == null ? (byte)0 : (byte)1);
        if (value == null)
            return;
        var dictionary = (IDictionary)value;
        stream.WriteVarInt32(dictionary.Count);
        foreach (DictionaryEntry entry in dictionary)
        {
            using (new RLStream(stream))
                keyTypeSerialize.WriteTo(entry.Key, stream);
            using (new RLStream(stream))
                valueTypeSerialize.WriteTo(entry.Value, stream);
        }
    }

    public void MergeFrom(ref object? value, IStream stream)
    {
        if (stream.ReadByte() == 0)
        {
            value = null;
            return;
        }
        var count = RLStream.ReadCount(stream);
        value ??= Activator.CreateInstance(type, count);
        var dictionary = (IDictionary)value!;
        for (var i = 0; i < count; i++)
        {
            var key = Help.Create(keyType);
            var element = Help.Create(valueType);
            RLStream.MergeFrom(keyTypeSerialize, stream, ref key);
            RLStream.MergeFrom(valueTypeSerialize, stream, ref element);
            dictionary[key!] = element;
        }
    }

    public bool IsEquals(object x, object y)
    {
        var one = (IDictionary)x;
        var other = (IDictionary)y;
        return one.Count == other.Count
            && one.Keys.Cast<object>().All(key => other.Contains(key) && BinarySerializable.IsEquip(one[key], other[key]));
    }
}
