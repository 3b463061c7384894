using System.Globalization;

namespace Orvex;

/// <summary>Serialises an enumeration by its numbers, also those without a name.</summary>
public sealed class EnumTypeSerialize(Type enumType) : ITypeSerialize
{
    public byte typeFlag => TypeFlags.enumType;

    public void WriteTo(object? value, IStream stream) => stream.WriteVarInt32(Number(value!));

    public void MergeFrom(ref object? value, IStream stream) => value = Enum.ToObject(enumType, stream.ReadVarInt32());

    public bool IsEquals(object x, object y) => Number(x) == Number(y);

    static int Number(object value) => Convert.ToInt32(value, CultureInfo.InvariantCulture);
}
