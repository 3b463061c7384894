/*
 * Pins down the bytes that BinarySerializable writes and how it reads data that only partly fits.
 * The tests write a value, compare the stream in hex, and read it back with MergeFrom, either into
 * a new object or into an existing one. Fields and elements carry their length, so a reader can
 * step over what it cannot use. Pair and OtherPair play two versions of one class.
 */
using Orvex;
using Orvex.Engine;

public sealed class SerializationTests : ClientTest
{
    [Fact]
    public void An_object_is_a_list_of_named_fields()
    {
        var stream = BinarySerializable.WriteTo(new Pair { a = 5, b = "hi" });
        // After the leading 01 each field has a type code, its name and a record: 01, then 01 61
        // for "a", then one byte holding 5. Next come 0D, 01 62 for "b", and three bytes with the
        // text's own length 02 and "hi".
        Assert.Equal("01 01 01 61 01 05 0D 01 62 03 02 68 69", StreamTests.Hex(stream));

        // Another version of the class: one field is gone, one is new, one has another type.
        var other = (OtherPair)BinarySerializable.MergeFrom(typeof(OtherPair), null, stream)!;
        // Only b agrees in name and type. The stored a is an integer, so the float keeps 1.5, and
        // c is not in the data, so it keeps 7.
        Assert.Equal((1.5f, "hi", 7), (other.a, other.b, other.c));
    }

    /// <summary>
    /// 00 stands for null and 02 for an object without fields. The list of 1 and 300 has 01, the
    /// element type 01 and the count 02, then a length before each element: 01 01 and 02 AC 02. A
    /// dictionary writes key and value as a record each, here 02 01 61 and 01 01.
    /// </summary>
    public static TheoryData<object?, Type, string> Stored =>
        new()
        {
            { null, typeof(Pair), "00" },
            { new Empty(), typeof(Empty), "02" },
            {
                new List<int> { 1, 300 },
                typeof(List<int>),
                "01 01 02 01 01 02 AC 02"
            },
            { new[] { true }, typeof(bool[]), "01 0E 01 01 01" },
            { new List<int>(), typeof(List<int>), "01 01 00" },
            {
                new List<List<Empty>> { new() { new() } },
                typeof(List<List<Empty>>),
                "01 64 01 05 01 00 01 01 02"
            },
            {
                new Dictionary<string, int> { ["a"] = 1 },
                typeof(Dictionary<string, int>),
                "01 01 02 01 61 01 01"
            },
            { DayOfWeek.Wednesday, typeof(DayOfWeek), "03" },
            { new DateTime(256), typeof(DateTime), "00 01 00 00 00 00 00 00" },
        };

    [Theory]
    [MemberData(nameof(Stored), DisableDiscoveryEnumeration = true)]
    public void Values_have_their_bytes_and_read_back(object? value, Type type, string bytes)
    {
        var stream = BinarySerializable.WriteTo(type, value, new WRStream(16));
        Assert.Equal(bytes, StreamTests.Hex(stream));

        var read = BinarySerializable.MergeFrom(type, null, stream);
        Assert.Equal(value == null, read == null);
        Assert.True(BinarySerializable.IsEquip(value, read));
    }

    [Fact]
    public void Reading_keeps_what_fits_and_merges_into_it()
    {
        var two = new List<Pair>
        {
            new() { a = 1 },
            new() { a = 2 },
        };
        IStream Data(object value) => BinarySerializable.WriteTo(value);

        var existing = new List<Pair>
        {
            new() { c = 8 },
            new(),
        };
        Assert.Same(existing, BinarySerializable.MergeFrom(typeof(List<Pair>), existing, Data(two)));
        // Elements are merged in place: a comes from the stream, while the 8 in c survives.
        Assert.Equal((1, 8), (existing[0].a, existing[0].c));

        var names = new Dictionary<string, int> { ["b"] = 2 };
        // Keys that the stream lacks stay, so "b" remains beside the new "a".
        BinarySerializable.MergeFrom(names, Data(new Dictionary<string, int> { ["a"] = 1 }));
        Assert.Equal(2, names.Count);

        var floats = new List<float> { 4 };
        var integers = Data(new List<int> { 100, 2, 300 });
        // Integers do not fit a list of floats, so the list stays as it was. The data is still
        // consumed to its end, which keeps the stream in step for whatever follows.
        BinarySerializable.MergeFrom(floats, integers);
        Assert.Equal([4f], floats);
        Assert.Equal(0, integers.ReadSize);
    }

    [Fact]
    public void A_damaged_record_spoils_only_itself()
    {
        // The list says that its first text is longer than its record.
        byte[] bytes = [1, 13, 2, 2, 9, 65, 2, 1, 66];
        // The first record has two bytes, 9 and 65, so its text claims nine bytes where one is
        // left. The second, 1 and 66, is a sound "B". WritePos has to be set because a stream over
        // an array starts with nothing to read.
        var texts =
            (List<string>)BinarySerializable.MergeFrom(typeof(List<string>), null, new WRStream(bytes) { WritePos = bytes.Length })!;

        // The spoiled element keeps its place as null, so the later ones do not shift.
        Assert.Equal(new string?[] { null, "B" }, texts);
        Assert.Single(TakeErrors());
    }

    /// <summary>
    /// The first case claims 2147483647 elements. The second has one element whose length decodes
    /// to -1.
    /// </summary>
    [Theory]
    [InlineData(new byte[] { 1, 1, 0xff, 0xff, 0xff, 0xff, 0x07 })]
    [InlineData(new byte[] { 1, 1, 1, 0xff, 0xff, 0xff, 0xff, 0xff, 0xff, 0xff, 0xff, 0xff, 0x01 })]
    public void Impossible_counts_and_lengths_are_refused(byte[] bytes)
    {
        BinarySerializable.MergeFrom(typeof(List<int>), null, new WRStream(bytes) { WritePos = bytes.Length });
        Assert.Contains("claims", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void References_are_numbers_into_the_list_of_objects()
    {
        SceneObject a = new("a");
        SceneObject b = new("b");
        SceneObject c = new("c");
        var stream = new ComponentStream(0, []);
        foreach (var target in new[] { a, a, null, b })
            stream.WriteEngineObject(target);

        // The stored number is the index in the list plus one, because 0 means null. A repeated
        // object uses its earlier number again.
        Assert.Equal("01 01 00 02", StreamTests.Hex(stream));
        // Add returns the index itself: b is already there at 1, and c is appended at 2.
        Assert.Equal((1, 2), (stream.Add(b), stream.Add(c)));
        Assert.Equal([a, a, null, b], Enumerable.Range(0, 4).Select(_ => stream.ReadEngineObject()));
    }

    [Serializable]
    sealed class Pair
    {
        public int a;
        public string b = "";
        /// <summary>
        /// Does not appear in the bytes of a pair, so a test can see that merging leaves it alone.
        /// </summary>
        internal int c;
    }

    [Serializable]
    sealed class OtherPair
    {
        public float a = 1.5f;
        public string b = "";
        public int c = 7;
    }

    [Serializable]
    sealed class Empty;
}
