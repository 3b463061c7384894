using System.Buffers;
using System.Buffers.Binary;
using msg;

namespace Orvex.Net;

/// <summary>
/// A message on its way between client and server: its length, its id and a sequence number, 32 bits each with the
/// highest byte first, then the body.
/// </summary>
public readonly record struct Frame(int Id, int Sequence, ReadOnlyMemory<byte> Body)
{
    public const int HeaderSize = 12;

    /// <summary>How many bytes may follow the length word.</summary>
    public const int MaxContent = 262_144;

    /// <summary>The size of the length word, the only part that a cipher leaves alone.</summary>
    public const int LengthSize = 4;

    [ThreadStatic]
    static ArrayBufferWriter<byte>? encoder;

    /// <summary>
    /// Takes what follows the length word of the first frame off the buffer, or answers false when the frame is not yet
    /// complete. Throws an <see cref="InvalidDataException"/> on a length that no frame has.
    /// </summary>
    public static bool TrySplit(ref ReadOnlySequence<byte> buffer, out ReadOnlyMemory<byte> content)
    {
        content = default;
        if (buffer.Length < LengthSize)
            return false;
        Span<byte> word = stackalloc byte[LengthSize];
        buffer.Slice(0, LengthSize).CopyTo(word);
        var length = BinaryPrimitives.ReadInt32BigEndian(word);
        if (length is < HeaderSize or > LengthSize + MaxContent)
            throw new InvalidDataException($"a frame cannot be {length} bytes long");
        if (buffer.Length < length)
            return false;
        var sequence = buffer.Slice(LengthSize, length - LengthSize);
        content = sequence.IsSingleSegment ? sequence.First : sequence.ToArray();
        buffer = buffer.Slice(length);
        return true;
    }

    /// <summary>Reads what <see cref="TrySplit"/> gave. The body is a part of the given memory.</summary>
    public static Frame Parse(ReadOnlyMemory<byte> content) =>
        new(
            BinaryPrimitives.ReadInt32BigEndian(content.Span),
            BinaryPrimitives.ReadInt32BigEndian(content.Span[4..]),
            content[(HeaderSize - LengthSize)..]
        );

    /// <summary>The bytes of a whole frame. Throws when the message is too long for one.</summary>
    public static byte[] Encode(msg_base message, int sequence)
    {
        var output = encoder ??= new ArrayBufferWriter<byte>(1024);
        output.ResetWrittenCount();
        output.GetSpan(HeaderSize);
        output.Advance(HeaderSize);
        MessageCodec.Encode(message, output);
        if (output.WrittenCount > LengthSize + MaxContent)
            throw new InvalidDataException($"{message.GetType().Name} is too long: {output.WrittenCount} bytes");
        var frame = output.WrittenSpan.ToArray();
        BinaryPrimitives.WriteInt32BigEndian(frame, frame.Length);
        BinaryPrimitives.WriteInt32BigEndian(frame.AsSpan(4), message._msgid());
        Number(frame, sequence);
        return frame;
    }

    /// <summary>Writes the sequence number into an encoded frame.</summary>
    public static void Number(Span<byte> frame, int sequence) => BinaryPrimitives.WriteInt32BigEndian(frame[8..], sequence);
}
