/*
 * Writes a kind byte and then, for each field, a type flag, the name and the value in an RLStream
 * block. MergeFrom reads these entries until the stream is used up and passes each to ReadField,
 * which finds the field by name. BinarySerializable supplies the serialiser of each field, so
 * nested objects come back through here.
 */
using System.Reflection;

namespace Orvex;

/// <summary>
/// Serialises an object as a list of named fields. Data of an older or newer class reads well: fields that are gone or
/// have another kind are skipped, and those that the data lacks keep their values.
/// </summary>
public sealed class AnyTypeSerialize(Type type, List<FieldInfo> fieldInfos) : ITypeSerialize
{
    const byte None = 0;
    const byte WithFields = 1;
    const byte WithoutFields = 2;

    readonly Dictionary<string, FieldInfo> NamesByFields = fieldInfos.DistinctBy(field => field.Name).ToDictionary(field => field.Name);

    public byte typeFlag => TypeFlags.classType;

    public FieldInfo? FindFieldInfo(string name) => NamesByFields.GetValueOrDefault(name);

    public void WriteTo(object? value, IStream stream)
    {
        stream.WriteByte(
            value == null ? None
            : fieldInfos.Count == 0 ? WithoutFields
            : WithFields
        );
        if (value == null)
            return;
        foreach (var field in fieldInfos)
        {
            var serialize = BinarySerializable.GetByFieldInfo(field);
            stream.WriteByte(serialize.typeFlag);
            stream.WriteString(field.Name);
            using (new RLStream(stream))
                serialize.WriteTo(field.GetValue(value), stream);
        }
    }

    public void MergeFrom(ref object? value, IStream stream)
    {
        var kind = stream.ReadByte();
        if (kind == None)
        {
            value = null;
            return;
        }
        value ??= Help.Create(type);
        // An object without fields has its own kind because the loop below reads an entry before
        // it looks at ReadSize.
        if (kind == WithoutFields)
            return;
        var target = value!;
        do
        {
            var flag = stream.ReadByte();
            var name = stream.ReadString();
            // ReadField may return without reading anything, so getting past the unread value
            // rests on the block that RLStream delimits.
            RLStream.Read(stream, () => ReadField(target, flag, name, stream));
        } while (stream.ReadSize != 0);
    }

    /// <summary>
    /// A null field equals anything: with a = 1 in both, b = null in one and b = 5 in the other,
    /// the objects count as equal.
    /// </summary>
    public bool IsEquals(object x, object y) =>
        fieldInfos.TrueForAll(field => BinarySerializable.IsEquip(field.GetValue(x), field.GetValue(y)));

    void ReadField(object target, byte flag, string name, IStream stream)
    {
        if (FindFieldInfo(name) is not { } field)
            return;
        var serialize = BinarySerializable.GetByFieldInfo(field);
        if (serialize.typeFlag != flag)
            return;
        // Starting from the current value lets a nested object be merged rather than built anew.
        var value = field.GetValue(target);
        serialize.MergeFrom(ref value, stream);
        // One serialiser serves all EngineObject subclasses and isn't told the field's type, so
        // its result is fitted to that type before SetValue.
        if (flag == TypeFlags.engineObjectType)
            value = EngineObjectSerialize.To(value as EngineObject, field.FieldType);
        field.SetValue(target, value);
    }
}
