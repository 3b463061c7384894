namespace Orvex;

/// <summary>Stores the data of patch objects that belong to components, and reads it back.</summary>
public static class ComponentSerialize
{
    /// <summary>The bytes and the engine objects that they refer to.</summary>
    public static ComponentStream WriteTo(object instance)
    {
        var stream = new ComponentStream(512, []);
        BinarySerializable.WriteTo(instance, stream);
        return stream;
    }

    /// <summary>Merges the data into the object. Failures are logged.</summary>
    public static void MergeFrom(object instance, byte[]? bytes, List<EngineObject?> objs)
    {
        if (bytes != null)
            BinarySerializable.MergeFrom(instance, new ComponentStream(bytes, objs) { WritePos = bytes.Length });
    }
}
