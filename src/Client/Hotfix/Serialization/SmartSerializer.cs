namespace Orvex;

/// <summary>Serialises values whose own type may be any subtype of the declared one.</summary>
public sealed class SmartSerializer(Type baseType, ITypeSerialize baseTypeSerialize) : ITypeSerialize
{
    public byte typeFlag => TypeFlags.smartType;

    public void WriteTo(object? value, IStream stream)
    {
        if (value == null)
        {
            stream.WriteString("");
            return;
        }
        var type = Help.GetInstanceType(value);
        stream.WriteString(type.FullName);
        SerializeOf(type).WriteTo(value, stream);
    }

    /// <summary>A stored none leaves the value as it is.</summary>
    public void MergeFrom(ref object? value, IStream stream)
    {
        var name = stream.ReadString();
        if (name == "")
            return;
        if (value == null || Help.GetInstanceType(value).FullName != name)
            value = Help.Create(BinarySerializable.GetStoredType(name));
        SerializeOf(Help.GetInstanceType(value!)).MergeFrom(ref value, stream);
    }

    public bool IsEquals(object x, object y) => x.GetType() == y.GetType() && SerializeOf(Help.GetInstanceType(x)).IsEquals(x, y);

    ITypeSerialize SerializeOf(Type type) => type == baseType ? baseTypeSerialize : BinarySerializable.GetByType(type);
}
