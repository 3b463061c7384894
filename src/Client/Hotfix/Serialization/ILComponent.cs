namespace Orvex;

/// <summary>
/// Puts an object of the patch onto a scene object: holds its data in scenes and templates, makes it, and calls its
/// methods of the same names when something happens to the host. The object gets its host in the property "nativeObj".
/// </summary>
public sealed class ILComponent : Component
{
    /// <summary>The full name of the patch class; empty for no object.</summary>
    public string typeName = "";

    /// <summary>The engine objects that the data refers to.</summary>
    public List<EngineObject?> objs = [];

    /// <summary>The object's data.</summary>
    public byte[] bytes = [];

    RefType? handle;

    /// <summary>The handle on the patch object, which is made on first use; none without a class name.</summary>
    public RefType? refType
    {
        get
        {
            if (handle == null && typeName != "")
                OnAfterDeserialize();
            return handle;
        }
    }

    /// <summary>Merges the stored data into the patch object, which is made anew only when its class changed.</summary>
    public void OnAfterDeserialize()
    {
        if (typeName == "")
        {
            handle = null;
            return;
        }
        if (handle?.Instance == null || handle.FullName != typeName)
            handle = new RefType(typeName, BinarySerializable.FindStoredType(typeName));
        if (handle.Instance is { } instance)
            ComponentSerialize.MergeFrom(instance, bytes, objs);
        handle.TrySetProperty("nativeObj", this);
    }

    protected override void OnCreate() => refType?.TryInvokeMethod(nameof(OnCreate));

    protected override void OnStart() => refType?.TryInvokeMethod(nameof(OnStart));

    protected override void OnEnable() => refType?.TryInvokeMethod(nameof(OnEnable));

    protected override void OnDisable() => refType?.TryInvokeMethod(nameof(OnDisable));

    protected override void OnDestroy() => refType?.TryInvokeMethod(nameof(OnDestroy));

    protected override void OnQuit() => refType?.TryInvokeMethod(nameof(OnQuit));
}
