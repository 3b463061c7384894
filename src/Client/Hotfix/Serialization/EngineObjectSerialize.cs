namespace Orvex;

/// <summary>Serialises references to engine objects. Only a <see cref="ComponentStream"/> carries them.</summary>
public sealed class EngineObjectSerialize : ITypeSerialize
{
    public byte typeFlag => TypeFlags.engineObjectType;

    public void WriteTo(object? value, IStream stream) => stream.WriteEngineObject(value as EngineObject);

    public void MergeFrom(ref object? value, IStream stream) => value = stream.ReadEngineObject();

    public bool IsEquals(object x, object y) => (EngineObject)x == (EngineObject)y;

    /// <summary>The object if it is alive and of the type, else none.</summary>
    public static EngineObject? To(EngineObject? source, Type type) => source != null && type.IsInstanceOfType(source) ? source : null;
}
