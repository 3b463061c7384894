namespace Orvex;

/// <summary>Serialises a plain value: a number, a text, a date.</summary>
public sealed class Serialize<T>(byte flag, Action<IStream, T> writeTo, Func<IStream, T> mergeFrom) : ITypeSerialize
{
    public byte typeFlag => flag;

    public void WriteTo(object? value, IStream stream) => writeTo(stream, (T)value!);

    public void MergeFrom(ref object? value, IStream stream) => value = mergeFrom(stream);

    public bool IsEquals(object x, object y) => EqualityComparer<T>.Default.Equals((T)x, (T)y);
}
