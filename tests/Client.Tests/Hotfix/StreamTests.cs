/*
 * Pins down how WRStream encodes single values, where its reading ends, and how RLStream puts a
 * length before a block. A test writes to a stream and reads from the same one, since the two
 * positions are separate. ReadSize tells how much written data is still unread, so 0 at the end
 * shows that reader and writer agree on the size.
 */
using Orvex;

public sealed class StreamTests
{
    /// <summary>
    /// Variable-length numbers carry seven bits per byte, lowest first, with the top bit set while
    /// more follow: 300 is 2 * 128 + 44, hence AC 02. A negative 32-bit number is widened to 64
    /// bits and takes ten bytes. A null text is written like an empty one and reads back as empty.
    /// </summary>
    public static TheoryData<Action<IStream>, string, Func<IStream, object>, object> Encodings =>
        new()
        {
            { stream => stream.WriteVarInt32(300), "AC 02", stream => stream.ReadVarInt32(), 300 },
            { stream => stream.WriteVarInt32(-1), "FF FF FF FF FF FF FF FF FF 01", stream => stream.ReadVarInt32(), -1 },
            { stream => stream.WriteVarInt64(-2), "FE FF FF FF FF FF FF FF FF 01", stream => stream.ReadVarInt64(), -2L },
            { stream => stream.WriteVarUInt32(uint.MaxValue), "FF FF FF FF 0F", stream => stream.ReadVarUInt32(), uint.MaxValue },
            { stream => stream.WriteString(null), "00", stream => stream.ReadString(), "" },
            { stream => stream.WriteString("\u00e9"), "02 C3 A9", stream => stream.ReadString(), "\u00e9" },
            { stream => stream.WriteFloat(1), "00 00 80 3F", stream => stream.ReadFloat(), 1f },
            { stream => stream.WriteDouble(1), "00 00 00 00 00 00 F0 3F", stream => stream.ReadDouble(), 1d },
            { stream => stream.WriteInt32(1), "01 00 00 00", stream => stream.ReadInt32(), 1 },
            { stream => stream.WriteShort(-2), "FE FF", stream => stream.ReadShort(), (short)-2 },
            { stream => stream.WriteChar('A'), "41 00", stream => stream.ReadChar(), 'A' },
        };

    [Theory]
    [MemberData(nameof(Encodings), DisableDiscoveryEnumeration = true)]
    public void Values_have_their_bytes_and_read_back(Action<IStream> write, string bytes, Func<IStream, object> read, object value)
    {
        // Starting at size 0, the stream has to grow to take the value.
        var stream = new WRStream(0);
        write(stream);
        Assert.Equal(bytes, Hex(stream));
        Assert.Equal(value, read(stream));
        Assert.Equal(0, stream.ReadSize);
    }

    /// <summary>
    /// 127 is the last length that fits in one byte. 20000 splits into 32, 28 and 1 in groups of
    /// seven bits, which gives A0 9C 01.
    /// </summary>
    [Theory]
    [InlineData(0, "00")]
    [InlineData(127, "7F")]
    [InlineData(128, "80 01")]
    [InlineData(20000, "A0 9C 01")]
    public void A_record_begins_with_the_shortest_length(int length, string prefix)
    {
        var stream = new WRStream(8);
        stream.WriteByte(9);
        // The length is settled only when the block is closed, so the closing brace must come
        // before the 8 is written. The 9 and the 8 show that the neighbours of the record stay
        // intact.
        using (new RLStream(stream))
        {
            for (var i = 0; i < length; i++)
                stream.WriteByte((byte)i);
        }
        stream.WriteByte(8);

        Assert.StartsWith("09 " + prefix, Hex(stream));
        Assert.Equal(9, stream.ReadByte());
        Assert.Equal(length, stream.ReadVarInt32());
        Assert.Equal(Enumerable.Range(0, length).Select(i => (byte)i), stream.ReadRawBytes(length));
        Assert.Equal(8, stream.ReadByte());
    }

    [Fact]
    public void Nothing_is_read_beyond_the_limit()
    {
        var stream = new WRStream(new byte[10]);
        // The array has ten bytes, but WritePos is still 0, and that is the limit, not the array's
        // length.
        Assert.Throws<IndexOutOfRangeException>(() => stream.ReadByte());
        stream.WritePos = 3;
        Assert.Throws<IndexOutOfRangeException>(() => stream.ReadInt32());
    }

    [Fact]
    public void A_number_that_never_ends_is_refused()
    {
        // A 64-bit number needs ten bytes at most. The eleven here all announce another one, so
        // the reader must give up by itself before it runs out of data.
        var stream = new WRStream([.. Enumerable.Repeat((byte)0x80, 11)]) { WritePos = 11 };
        Assert.Throws<InvalidDataException>(() => stream.ReadVarInt32());
    }

    /// <summary>
    /// Taking the bytes does not use them up: tests read the stream afterwards.
    /// </summary>
    internal static string Hex(IStream stream) => BitConverter.ToString(stream.GetBytes()).Replace('-', ' ');
}
