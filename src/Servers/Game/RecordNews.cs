/*
 * Splits a record into its encoded fields and compares them with the split from last time.
 * Remember sets that baseline silently, while Take reports against it and moves it on. Until
 * either has run the baseline is empty, so Take then reports each field that the encoding holds.
 */
using System.Buffers;
using ProtoBuf;
using ProtoBuf.Meta;

namespace Kettlehelm.Servers.Game;

/// <summary>Finds which fields of a single record have changed, so that only those travel.</summary>
sealed class RecordNews<T>
    where T : msg_base, new()
{
    Dictionary<int, byte[]> known = [];

    public void Remember(T record) => known = Split(record);

    /// <summary>A record with nothing but the changed fields, or null when there are none.</summary>
    public T? Take(T record)
    {
        var now = Split(record);
        var changed = now.Where(field => !known.TryGetValue(field.Key, out var old) || !old.AsSpan().SequenceEqual(field.Value)).ToList();
        known = now;
        if (changed.Count == 0)
            return null;
        var news = new T();
        // Each piece still carries its tag, so merging them one by one into the same object fills
        // in just those fields.
        foreach (var (_, bytes) in changed)
            RuntimeTypeModel.Default.Deserialize(typeof(T), (ReadOnlySpan<byte>)bytes, news);
        return news;
    }

    static Dictionary<int, byte[]> Split(T record)
    {
        var output = new ArrayBufferWriter<byte>();
        MessageCodec.Encode(record, output);
        var body = output.WrittenMemory;
        var fields = new Dictionary<int, byte[]>();
        using var reader = ProtoReader.State.Create(body, RuntimeTypeModel.Default);
        while (true)
        {
            var start = (int)reader.GetPosition();
            var tag = reader.ReadFieldHeader();
            if (tag == 0)
                return fields;
            reader.SkipField();
            var field = body[start..(int)reader.GetPosition()].ToArray();
            // A tag may come once per list element; joined, they count as one value, so a list
            // travels whole when one element changes.
            fields[tag] = fields.TryGetValue(tag, out var earlier) ? [.. earlier, .. field] : field;
        }
    }
}
