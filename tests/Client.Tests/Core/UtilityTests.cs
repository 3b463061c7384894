/// <summary>
/// Checks encryption, XML and the merging of list elements. The first two report failures as null
/// or false along with an error, so their tests count the errors at the end and must cause no
/// others on the way.
/// </summary>
public class UtilityTests : ClientTest
{
    [Fact]
    public void Enciphered_bytes_come_back_only_with_their_key()
    {
        using var one = new CrypterAES("key", "start");
        using var other = new CrypterAES("key", "start");
        // Two instances made from the same key and start read each other's output. The sizes cover
        // no data, less than one cipher block and many blocks.
        foreach (var data in new byte[][] { [], [1, 2, 3], new byte[1000] })
            Assert.Equal(data, other.Decrypt(one.Encrypt(data)!));

        var target = new MemoryStream();
        Assert.True(one.Encrypt(new MemoryStream([4, 5, 6]), target));
        var plain = new MemoryStream();
        Assert.True(other.Decrypt(new MemoryStream(target.ToArray()), plain));
        Assert.Equal([4, 5, 6], plain.ToArray());

        // The stranger differs in cipher and key. Its failure is one error, and using a disposed
        // instance is the other.
        using var stranger = new CrypterDES("other", "start");
        Assert.Null(stranger.Decrypt(one.Encrypt([1])!));
        one.Dispose();
        Assert.Null(one.Encrypt([1]));
        Assert.Equal(2, TakeErrors().Count);
    }

    [Fact]
    public void XML_cannot_name_files_of_this_machine()
    {
        Assert.True(XmlUtil.Deserialize<Note>(XmlUtil.Serializer(new Note { Text = "hello" })!, out var note));
        Assert.Equal("hello", note.Text);

        // The entity points to a local file. Reading must fail instead of putting the file's
        // content into Text.
        const string hostile = "<!DOCTYPE Note [<!ENTITY f SYSTEM \"file:///etc/hostname\">]><Note><Text>&f;</Text></Note>";
        Assert.False(XmlUtil.Deserialize<Note>(hostile, out _));
        Assert.False(XmlUtil.Deserialize<Note>("no xml", out _));
        Assert.Equal(2, TakeErrors().Count);
    }

    [Fact]
    public void Equal_elements_merge_into_the_first()
    {
        var list = new List<int[]> { new[] { 1, 10 }, new[] { 2, 20 }, new[] { 1, 30 }, new[] { 1, 40 } };
        // The groups are {10, 30, 40} and {20}. The first of each group takes the sum, and the
        // others leave the list.
        Utility.MergeList(list, (a, b) => a[0] == b[0], (ref int[] kept, int[] other) => kept[1] += other[1]);
        Assert.Equal([80, 20], list.Select(item => item[1]));
    }

    public class Note
    {
        public string Text = "";
    }
}
