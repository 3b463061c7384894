namespace Orvex;

/// <summary>Serialises the object behind a <see cref="RefType"/> whose field names its type.</summary>
public sealed class RefTypeSerialize(Type type) : ITypeSerialize
{
    readonly ITypeSerialize typeSerialize = BinarySerializable.GetByType(type);

    public byte typeFlag => TypeFlags.classType;

    public void WriteTo(object? value, IStream stream)
    {
        if (value is RefType { Instance: { } instance })
            typeSerialize.WriteTo(instance, stream);
    }

    public void MergeFrom(ref object? value, IStream stream)
    {
        var handle = (RefType?)value ?? new RefType(type);
        var instance = handle.Instance;
        typeSerialize.MergeFrom(ref instance, stream);
        handle.SetInstance(instance);
        value = handle;
    }

    public bool IsEquals(object x, object y) => BinarySerializable.IsEquip(((RefType)x).Instance, ((RefType)y).Instance);
}
