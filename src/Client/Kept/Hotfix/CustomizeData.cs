namespace Orvex;

/// <summary>What an <see cref="ILComponent"/> keeps of its patch object.</summary>
[Stored]
public sealed class CustomizeData
{
    /// <summary>The full name of the patch class; empty for no object.</summary>
    public string typeName = "";

    /// <summary>The engine objects that the data refers to.</summary>
    public List<EngineObject?> objs = [];

    /// <summary>The object's data.</summary>
    public byte[] bytes = [];

    RefType? refType_;

    public RefType? GetRefType(ILComponent host)
    {
        if (refType_ == null && typeName != "")
            OnAfterDeserialize(host);
        return refType_;
    }

    internal void ForgetObject() => refType_ = null;

    /// <summary>Merges the stored data into the patch object, which is made anew only when its class changed.</summary>
    public void OnAfterDeserialize(ILComponent host)
    {
        if (typeName == "")
        {
            refType_ = null;
            return;
        }
        if (refType_?.Instance == null || refType_.FullName != typeName)
            refType_ = new RefType(typeName, BinarySerializable.FindStoredType(typeName));
        if (refType_.Instance is { } instance)
            ComponentSerialize.MergeFrom(instance, bytes, objs);
        refType_.TrySetProperty("nativeObj", host);
    }
}
