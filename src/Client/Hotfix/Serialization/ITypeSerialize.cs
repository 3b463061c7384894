namespace Orvex;

/// <summary>Writes and reads the values of one type.</summary>
public interface ITypeSerialize
{
    /// <summary>One of <see cref="TypeFlags"/>.</summary>
    byte typeFlag { get; }

    void WriteTo(object? value, IStream stream);

    /// <summary>Merges the stored value into the given one, which may be changed, replaced, created or set to none.</summary>
    void MergeFrom(ref object? value, IStream stream);

    /// <summary>Whether two values hold the same data; neither is none.</summary>
    bool IsEquals(object x, object y);
}
