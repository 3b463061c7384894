/// <summary>
/// Feeds hand-made bytes to ReadStream and checks both the values and how far it has moved. Fields
/// have no separators, so a read that takes a byte too many or too few spoils all that follow.
/// </summary>
public class ReadStreamTests : ClientTest
{
    [Fact]
    public void Turns_the_line_break_mark_into_one_only_when_asked()
    {
        var file = new TableBytes();
        // The marks are a backslash and a letter, two characters each. Only the one for a line
        // break is ever turned, the tab mark stays.
        file.Write("a\\nb\\tc", "a\\nb", "");
        var stream = new ReadStream(file.ToArray());

        Assert.Equal("a\nb\\tc", stream.ReadString(true));
        Assert.Equal("a\\nb", stream.ReadString(false));
        Assert.Equal("", stream.ReadString(true));
        Assert.Equal(stream.Size, stream.pos);
    }

    [Fact]
    public void Reads_lists_with_their_count()
    {
        var file = new TableBytes();
        file.Write((short)3);
        file.Write(5);
        file.Write(-6);
        file.Write(7);
        file.Write((short)0);
        // Proves that the empty list took up its count and nothing more.
        file.Write(9);
        var stream = new ReadStream(file.ToArray());

        Assert.Equal([5, -6, 7], stream.ReadInts());
        Assert.Empty(stream.ReadStrings());
        Assert.Equal(9, stream.ReadInt());
    }

    [Fact]
    public void Never_reads_past_the_end()
    {
        var stream = new ReadStream([1, 0, 0]);
        Assert.Throws<EndOfStreamException>(() => stream.ReadInt());
        // A failed read leaves the position where it was.
        Assert.Equal(0, stream.pos);

        // A count that no file could hold must not be believed.
        Assert.Throws<EndOfStreamException>(() => new ReadStream([255, 127, 0]).ReadInts());
        // As a short these bytes are -1, and a negative length is reported as bad data, not as the
        // end of the file.
        Assert.Throws<InvalidDataException>(() => new ReadStream([255, 255]).ReadString(true));
    }
}
