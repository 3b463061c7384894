namespace Orvex;

/// <summary>
/// Puts an object of the patch onto a scene object: holds its data in scenes and templates, makes it, and calls its
/// methods of the same names when something happens to the host. The object gets its host in the property "nativeObj".
/// </summary>
public sealed class ILComponent : Component
{
    public CustomizeData customizeData = new();

    /// <summary>The handle on the patch object, which is made on first use; none without a class name.</summary>
    public RefType? refType => customizeData.GetRefType(this);

    /// <summary>A copy makes a patch object of its own.</summary>
    protected override void OnRestored() => customizeData.ForgetObject();

    protected override void OnCreate() => refType?.TryInvokeMethod(nameof(OnCreate));

    protected override void OnStart() => refType?.TryInvokeMethod(nameof(OnStart));

    protected override void OnEnable() => refType?.TryInvokeMethod(nameof(OnEnable));

    protected override void OnDisable() => refType?.TryInvokeMethod(nameof(OnDisable));

    protected override void OnDestroy() => refType?.TryInvokeMethod(nameof(OnDestroy));

    protected override void OnQuit() => refType?.TryInvokeMethod(nameof(OnQuit));
}
