using System.Buffers;
using ProtoBuf.Meta;

namespace Kettlehelm.Servers.Game;

/// <summary>One part of an entity's state, beside the bytes in which it was last saved.</summary>
sealed class Part
{
    byte[]? saved;
    byte[]? pending;

    Part(object state, byte[]? saved)
    {
        State = state;
        this.saved = saved;
        (state as IMirrored)?.Remember();
    }

    public object State { get; }

    /// <summary>The running request has asked for it.</summary>
    public bool Touched { get; set; }

    public static Part Open(Type type, byte[]? saved) =>
        new(saved == null ? Activator.CreateInstance(type)! : RuntimeTypeModel.Default.Deserialize(type, (ReadOnlySpan<byte>)saved), saved);

    public bool IsChanged(out byte[] bytes)
    {
        var output = new ArrayBufferWriter<byte>(saved?.Length + 64 ?? 256);
        RuntimeTypeModel.Default.Serialize(output, State);
        if (saved != null && output.WrittenSpan.SequenceEqual(saved))
        {
            bytes = saved;
            return false;
        }
        pending = bytes = output.WrittenSpan.ToArray();
        return true;
    }

    public void Settle()
    {
        saved = pending ?? saved;
        pending = null;
        Touched = false;
    }
}
