/*
 * Writes the full type name of the referenced object and then its data, through the serialiser
 * that BinarySerializable has for that type. Reading takes the name first, settles which object
 * receives the data, and merges into it. An empty reference is stored as no bytes at all.
 */
namespace Orvex;

/// <summary>Serialises the object behind a <see cref="RefType"/> together with the name of its type.</summary>
public sealed class AnyRefTypeSerialize : ITypeSerialize
{
    public static readonly AnyRefTypeSerialize instance = new();

    public byte typeFlag => TypeFlags.anyRefType;

    public void WriteTo(object? value, IStream stream)
    {
        if (value is not RefType { Instance: { } target })
            return;
        var type = Help.GetInstanceType(target);
        stream.WriteString(type.FullName);
        BinarySerializable.GetByType(type).WriteTo(target, stream);
    }

    /// <summary>An existing object keeps its type, also when the stored one had another.</summary>
    public void MergeFrom(ref object? value, IStream stream)
    {
        // ReadSize must cover this value alone, or an empty reference would be taken for the data
        // that follows.
        if (stream.ReadSize == 0)
        {
            value = null;
            return;
        }
        var name = stream.ReadString();
        var handle = (RefType?)value;
        if (handle is not { Instance: { } existing })
            handle = new RefType(BinarySerializable.GetStoredType(name));
        else if (Help.GetInstanceType(existing).FullName != name)
            handle.SetInstance(Help.CreateInstaince(Help.GetInstanceType(existing)));

        var target = handle.Instance;
        BinarySerializable.GetByInstance(target!).MergeFrom(ref target, stream);
        // The merge may have replaced the object, so the handle must take it back.
        handle.SetInstance(target);
        value = handle;
    }

    public bool IsEquals(object x, object y) => BinarySerializable.IsEquip(((RefType)x).Instance, ((RefType)y).Instance);
}
