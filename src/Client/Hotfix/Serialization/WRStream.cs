using System.Buffers.Binary;
using System.Text;

namespace Orvex;

/// <summary>A growing byte buffer. Numbers are little-endian; the readable bytes end at the write position.</summary>
public class WRStream : IStream
{
    const string OutOfBounds = "CodedInputStream encountered an embedded string or message which claimed to have negative size.";
    const string Malformed = "CodedInputStream encountered a malformed varint.";

    static readonly UTF8Encoding Utf8Encoding = new(encoderShouldEmitUTF8Identifier: false);

    byte[] mBuffer;

    public WRStream(int size) => mBuffer = new byte[size];

    /// <summary>Uses the array itself. To read it, set <see cref="WritePos"/> to its length.</summary>
    public WRStream(byte[] buffer) => mBuffer = buffer;

    public int ReadPos { get; set; }

    public int WritePos { get; set; }

    public int size => mBuffer.Length;

    public int ReadSize => WritePos - ReadPos;

    public int WriteRemain => mBuffer.Length - WritePos;

    /// <summary>Goes on with another array, from its beginning.</summary>
    public void Reset(byte[] buffer)
    {
        mBuffer = buffer;
        ReadPos = WritePos = 0;
    }

    public void ensureCapacity(int length)
    {
        if (WriteRemain >= length)
            return;
        var newSize = Math.Max(2 * size, size + length);
        try
        {
            Array.Resize(ref mBuffer, newSize);
        }
        catch (OutOfMemoryException)
        {
            L.LogErrorFormat("size:{0} newSize:{1}", size, newSize);
            throw;
        }
    }

    /// <summary>How many bytes the number takes when it is written without a sign.</summary>
    public static int ComputeRawVarInt32Size(int value) =>
        (uint)value switch
        {
            < 1 << 7 => 1,
            < 1 << 14 => 2,
            < 1 << 21 => 3,
            < 1 << 28 => 4,
            _ => 5,
        };

    /// <summary>Fails when fewer bytes can be read.</summary>
    public void CheckReadSize(int size)
    {
        if (ReadSize < size)
            throw new IndexOutOfRangeException(OutOfBounds);
    }

    public void WriteVarInt32(int value)
    {
        // A negative number takes ten bytes, as if it were a 64-bit one.
        if (value >= 0)
            WriteVarUInt32((uint)value);
        else
            WriteVarInt64(value);
    }

    public void WriteVarUInt32(uint value) => WriteVarUInt64(value);

    public void WriteVarInt64(long value) => WriteVarUInt64((ulong)value);

    public void WriteVarUInt64(ulong value)
    {
        for (; value > 0x7f; value >>= 7)
            WriteByte((byte)(value | 0x80));
        WriteByte((byte)value);
    }

    public int ReadVarInt32() => (int)ReadVarUInt64();

    public uint ReadVarUInt32() => (uint)ReadVarUInt64();

    public long ReadVarInt64() => (long)ReadVarUInt64();

    public ulong ReadVarUInt64()
    {
        ulong value = 0;
        for (var shift = 0; shift < 70; shift += 7)
        {
            var part = ReadByte();
            value |= (ulong)(part & 0x7f) << shift;
            if (part < 0x80)
                return value;
        }
        throw new InvalidDataException(Malformed);
    }

    public void WriteSByte(sbyte value) => WriteByte((byte)value);

    public void WriteByte(byte value) => ToWrite(1)[0] = value;

    public void WriteChar(char value) => WriteUShort(value);

    public void WriteShort(short value) => BinaryPrimitives.WriteInt16LittleEndian(ToWrite(2), value);

    public void WriteUShort(ushort value) => BinaryPrimitives.WriteUInt16LittleEndian(ToWrite(2), value);

    public void WriteInt32(int value) => BinaryPrimitives.WriteInt32LittleEndian(ToWrite(4), value);

    public void WriteUInt32(uint value) => BinaryPrimitives.WriteUInt32LittleEndian(ToWrite(4), value);

    public void WriteLong(long value) => BinaryPrimitives.WriteInt64LittleEndian(ToWrite(8), value);

    public void WriteULong(ulong value) => BinaryPrimitives.WriteUInt64LittleEndian(ToWrite(8), value);

    public void WriteFloat(float value) => BinaryPrimitives.WriteSingleLittleEndian(ToWrite(4), value);

    public void WriteDouble(double value) => BinaryPrimitives.WriteDoubleLittleEndian(ToWrite(8), value);

    public void WriteString(string? value)
    {
        var length = value == null ? 0 : Utf8Encoding.GetByteCount(value);
        WriteVarInt32(length);
        if (length > 0)
            Utf8Encoding.GetBytes(value, ToWrite(length));
    }

    public void WriteRawBytes(byte[] bytes, int offset, int length) => bytes.AsSpan(offset, length).CopyTo(ToWrite(length));

    public virtual void WriteEngineObject(EngineObject? value) => throw new NotSupportedException(nameof(WriteEngineObject));

    public sbyte ReadSByte() => (sbyte)ReadByte();

    public byte ReadByte() => ToRead(1)[0];

    public char ReadChar() => (char)ReadUShort();

    public short ReadShort() => BinaryPrimitives.ReadInt16LittleEndian(ToRead(2));

    public ushort ReadUShort() => BinaryPrimitives.ReadUInt16LittleEndian(ToRead(2));

    public int ReadInt32() => BinaryPrimitives.ReadInt32LittleEndian(ToRead(4));

    public uint ReadUInt32() => BinaryPrimitives.ReadUInt32LittleEndian(ToRead(4));

    public long ReadLong() => BinaryPrimitives.ReadInt64LittleEndian(ToRead(8));

    public ulong ReadULong() => BinaryPrimitives.ReadUInt64LittleEndian(ToRead(8));

    public float ReadFloat() => BinaryPrimitives.ReadSingleLittleEndian(ToRead(4));

    public double ReadDouble() => BinaryPrimitives.ReadDoubleLittleEndian(ToRead(8));

    public string ReadString() => Utf8Encoding.GetString(ToRead(ReadVarInt32()));

    public byte[] ReadRawBytes(int size) =>
        size < 0 ? throw new InvalidDataException("InvalidProtocolBufferException.NegativeSize") : ToRead(size).ToArray();

    public virtual EngineObject? ReadEngineObject() => throw new NotSupportedException(nameof(ReadEngineObject));

    public virtual byte[] GetBytes() => mBuffer.AsSpan(ReadPos, ReadSize).ToArray();

    public virtual void MoveWritePos(int offset, int count)
    {
        ensureCapacity(offset + count);
        Buffer.BlockCopy(mBuffer, WritePos, mBuffer, WritePos + offset, count);
    }

    Span<byte> ToWrite(int length)
    {
        ensureCapacity(length);
        WritePos += length;
        return mBuffer.AsSpan(WritePos - length, length);
    }

    ReadOnlySpan<byte> ToRead(int length)
    {
        if (length < 0)
            throw new IndexOutOfRangeException(OutOfBounds);
        CheckReadSize(length);
        ReadPos += length;
        return mBuffer.AsSpan(ReadPos - length, length);
    }
}
