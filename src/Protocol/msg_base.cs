using ProtoBuf;

namespace msg;

/// <summary>What every message and record is. Fields that a class does not know are kept and written after its own.</summary>
public class msg_base : IExtensible
{
    IExtension? extensionObject;

    public virtual IExtension? GetExtensionObject(bool createIfMissing) =>
        createIfMissing ? Extensible.GetExtensionObject(ref extensionObject, true) : extensionObject;

    /// <summary>The id that the message carries in its frame header; 0 for a record.</summary>
    public virtual int _msgid() => 0;

    IExtension IExtensible.GetExtensionObject(bool createIfMissing) => GetExtensionObject(createIfMissing)!;
}
