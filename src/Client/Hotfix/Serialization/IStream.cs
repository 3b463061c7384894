namespace Orvex;

/// <summary>Bytes that are written at one end and read from the other. Every operation moves its own position.</summary>
public interface IStream
{
    int WritePos { get; set; }
    int ReadPos { get; set; }
    int WriteRemain { get; }
    int ReadSize { get; }

    void WriteVarInt32(int value);
    int ReadVarInt32();
    void WriteVarUInt32(uint value);
    uint ReadVarUInt32();
    void WriteVarInt64(long value);
    long ReadVarInt64();
    void WriteVarUInt64(ulong value);
    ulong ReadVarUInt64();
    void WriteInt32(int value);
    int ReadInt32();
    void WriteUInt32(uint value);
    uint ReadUInt32();
    void WriteSByte(sbyte value);
    sbyte ReadSByte();
    void WriteByte(byte value);
    byte ReadByte();
    void WriteChar(char value);
    char ReadChar();
    void WriteLong(long value);
    long ReadLong();
    void WriteULong(ulong value);
    ulong ReadULong();
    void WriteShort(short value);
    short ReadShort();
    void WriteUShort(ushort value);
    ushort ReadUShort();
    void WriteFloat(float value);
    float ReadFloat();
    void WriteDouble(double value);
    double ReadDouble();

    /// <summary>A missing text is written like an empty one.</summary>
    void WriteString(string? value);
    string ReadString();

    void WriteEngineObject(EngineObject? value);
    EngineObject? ReadEngineObject();

    /// <summary>A copy of what can be read.</summary>
    byte[] GetBytes();

    /// <summary>Shifts the bytes that begin at the write position forward, to make room before them.</summary>
    void MoveWritePos(int offset, int count);
}
