using System.Buffers.Binary;
using System.Numerics;
using System.Text;

/// <summary>Reads a table file from front to back: little-endian numbers, texts and lists with a 16-bit count.</summary>
public sealed class ReadStream
{
    const string NewLineMark = "\\n";

    public int pos;
    public readonly byte[] buffer;

    /// <summary>Reads from the caller's array, which is neither copied nor changed.</summary>
    public ReadStream(byte[] buffer)
    {
        this.buffer = buffer;
    }

    public TableLog? Log { get; init; }

    public int Size => buffer == null ? 0 : buffer.Length;

    /// <summary>Throws when fewer than <paramref name="count"/> bytes are left.</summary>
    public void CheckOutOfBound(int count)
    {
        if (count <= Size - pos)
            return;
        Log?.Info("assert failed:\nstream read out of bound");
        throw new EndOfStreamException("stream read out of bound");
    }

    public void ReadBytes(byte[] target) => ReadBytes(target, 0, target.Length);

    public void ReadBytes(byte[] target, int start, int length)
    {
        CheckOutOfBound(length);
        Array.Copy(buffer, pos, target, start, length);
        pos += length;
    }

    public byte ReadByte() => buffer[Take(1)];

    public bool ReadBool() => buffer[Take(1)] != 0;

    public short ReadShort() => BinaryPrimitives.ReadInt16LittleEndian(buffer.AsSpan(Take(2)));

    public int ReadInt() => BinaryPrimitives.ReadInt32LittleEndian(buffer.AsSpan(Take(4)));

    public long ReadLong() => BinaryPrimitives.ReadInt64LittleEndian(buffer.AsSpan(Take(8)));

    public float ReadFloat() => BinaryPrimitives.ReadSingleLittleEndian(buffer.AsSpan(Take(4)));

    public double ReadDouble() => BinaryPrimitives.ReadDoubleLittleEndian(buffer.AsSpan(Take(8)));

    /// <summary>Reads a text; with <paramref name="translate"/> a backslash followed by n becomes a line break.</summary>
    public string ReadString(bool translate)
    {
        var length = ReadCount();
        if (length == 0)
            return "";
        var text = Encoding.UTF8.GetString(buffer, Take(length), length);
        return translate && text.Contains('\\') ? text.Replace(NewLineMark, "\n") : text;
    }

    public int[] ReadInts() => ReadList(4, ReadInt);

    public float[] ReadFloats() => ReadList(4, ReadFloat);

    public string[] ReadStrings() => ReadList(2, () => ReadString(true));

    public Vector3 ReadVector3() => new(ReadFloat(), ReadFloat(), ReadFloat());

    public Quaternion ReadQuat() => new(ReadFloat(), ReadFloat(), ReadFloat(), ReadFloat());

    /// <summary>Reads the nine numbers of a rotation, row by row.</summary>
    public Matrix4x4 ReadMatrix3x3() =>
        new(
            ReadFloat(),
            ReadFloat(),
            ReadFloat(),
            0,
            ReadFloat(),
            ReadFloat(),
            ReadFloat(),
            0,
            ReadFloat(),
            ReadFloat(),
            ReadFloat(),
            0,
            0,
            0,
            0,
            1
        );

    /// <summary>Claims the next bytes and answers where they start.</summary>
    int Take(int count)
    {
        CheckOutOfBound(count);
        var start = pos;
        pos += count;
        return start;
    }

    int ReadCount()
    {
        int count = ReadShort();
        return count >= 0 ? count : throw new InvalidDataException("negative count " + count);
    }

    T[] ReadList<T>(int smallestElement, Func<T> readElement)
    {
        var count = ReadCount();
        if (count == 0)
            return [];
        CheckOutOfBound(count * smallestElement);
        var list = new T[count];
        for (var i = 0; i < count; i++)
            list[i] = readElement();
        return list;
    }
}
