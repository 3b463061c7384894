using System.Buffers;
using ProtoBuf.Meta;

namespace Kettlehelm.Servers.Game;

/// <summary>One part of an entity's state, beside the bytes in which it was last saved.</summary>
sealed class Part
{
    [ThreadStatic]
    static ArrayBufferWriter<byte>? encoder;

    byte[]? saved;

    Part(string key, object state, byte[]? saved)
    {
        Key = key;
        State = state;
        this.saved = saved;
        (state as IMirrored)?.Remember();
    }

    /// <summary>Under which it is saved.</summary>
    public string Key { get; }

    public object State { get; }

    /// <summary>The running request has asked for it.</summary>
    public bool Touched { get; set; }

    /// <summary>The bytes that are to be saved; null when the request has changed nothing.</summary>
    public byte[]? Change { get; private set; }

    public static Part Open(Type type, string key, byte[]? saved) =>
        new(
            key,
            saved == null ? Activator.CreateInstance(type)! : RuntimeTypeModel.Default.Deserialize(type, (ReadOnlySpan<byte>)saved),
            saved
        );

    /// <summary>Compares the state with what is saved, and answers whether there is something to save.</summary>
    public bool FindChange()
    {
        var output = encoder ??= new ArrayBufferWriter<byte>();
        output.ResetWrittenCount();
        RuntimeTypeModel.Default.Serialize(output, State);
        Change = saved != null && output.WrittenSpan.SequenceEqual(saved) ? null : output.WrittenSpan.ToArray();
        return Change != null;
    }

    public void Settle()
    {
        saved = Change ?? saved;
        Change = null;
        Touched = false;
    }
}
