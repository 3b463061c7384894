using System.Buffers;
using ProtoBuf.Meta;

namespace msg;

/// <summary>Turns message bodies into messages and back. Safe to call from any thread.</summary>
public static partial class MessageCodec
{
    // On a busy machine the first messages may wait longer for each other than the library's five seconds.
    static MessageCodec() => RuntimeTypeModel.Default.MetadataTimeoutMilliseconds = 60_000;

    /// <summary>The message of that id, or null when no class has the id. Throws when the body cannot be read.</summary>
    public static msg_base? Decode(int id, ReadOnlySpan<byte> body)
    {
        var message = Create(id);
        if (message != null && body.Length > 0)
            RuntimeTypeModel.Default.Deserialize(message.GetType(), body, message);
        return message;
    }

    public static void Encode(msg_base message, IBufferWriter<byte> output) => RuntimeTypeModel.Default.Serialize(output, message);

    /// <summary>
    /// Prepares every message, which the first use of each would otherwise do. Takes a second; leave it to a thread of its own.
    /// </summary>
    public static void WarmUp()
    {
        var output = new ArrayBufferWriter<byte>();
        foreach (var id in Ids)
            Encode(Create(id)!, output);
    }

    /// <summary>The class name of a message id, for logs.</summary>
    public static string NameOf(int id) => FindName(id) ?? id.ToString();
}
