namespace Orvex;

/// <summary>
/// A record: a length and that many bytes. Made over a stream it wraps what is written until it is disposed; the static
/// operations read records.
/// </summary>
public readonly struct RLStream : IDisposable
{
    readonly IStream stream;
    readonly int write_pos;

    public RLStream(IStream stream)
    {
        this.stream = stream;
        write_pos = stream.WritePos;
        // Most records are short enough for a length of one byte.
        stream.WriteByte(0);
    }

    public void Dispose()
    {
        var end = stream.WritePos;
        var length = end - write_pos - 1;
        var extra = WRStream.ComputeRawVarInt32Size(length) - 1;
        if (extra > 0)
        {
            stream.WritePos = write_pos + 1;
            stream.MoveWritePos(extra, length);
        }
        stream.WritePos = write_pos;
        stream.WriteVarInt32(length);
        stream.WritePos = end + extra;
    }

    /// <summary>The length of the record that follows.</summary>
    /// <exception cref="InvalidDataException">The record would reach beyond the one around it.</exception>
    public static int ReadLength(IStream stream) => Plausible(stream, stream.ReadVarInt32());

    /// <summary>A count of things that take at least one byte each.</summary>
    /// <exception cref="InvalidDataException">There are not enough bytes left for them.</exception>
    public static int ReadCount(IStream stream) => Plausible(stream, stream.ReadVarInt32());

    /// <summary>Skips a record.</summary>
    public static void Next(IStream stream)
    {
        // Reading the length moves the position too.
        var length = ReadLength(stream);
        stream.ReadPos += length;
    }

    /// <summary>Reads a value from the next record. A failure is logged and leaves the value; reading goes on behind the record.</summary>
    public static void MergeFrom(ITypeSerialize serialize, IStream stream, ref object? value)
    {
        var read = value;
        Read(stream, () => serialize.MergeFrom(ref read, stream));
        value = read;
    }

    /// <summary>Reads the next record with an operation that can't leave it.</summary>
    internal static void Read(IStream stream, Action read)
    {
        var length = ReadLength(stream);
        var end = stream.ReadPos + length;
        var limit = stream.WritePos;
        stream.WritePos = end;
        try
        {
            read();
        }
        catch (Exception e)
        {
            L.LogException(e);
        }
        finally
        {
            stream.WritePos = limit;
            stream.ReadPos = end;
        }
    }

    static int Plausible(IStream stream, int count) =>
        count >= 0 && count <= stream.ReadSize
            ? count
            : throw new InvalidDataException($"A record claims {count} of {stream.ReadSize} bytes.");
}
