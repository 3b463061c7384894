/*
 * Finds out what to tell the client by comparing encoded bytes, so code that changes a record
 * needs no dirty flag. The map known holds each record as the client was last told of it, by key.
 * TakeNews encodes the records afresh, sorts the differences into added, changed and removed, and
 * makes the new bytes the next baseline. Remember sets that baseline without a message.
 */
using System.Buffers;

namespace Kettlehelm.Servers.Game;

/// <summary>The records of one kind that a player owns. The client hears of every change by itself.</summary>
abstract class RecordBag<T> : IMirrored
    where T : msg_base
{
    Dictionary<int, byte[]> known = [];

    public abstract List<T> Records { get; }

    public T? Find(int key) => Records.Find(record => KeyOf(record) == key);

    public void Remember() => known = Encode();

    /// <summary>Changes every record without telling the client. Records with other news are still told.</summary>
    public void ChangeUntold(Action<T> change)
    {
        var before = Encode();
        Records.ForEach(change);
        foreach (var (key, after) in Encode())
        {
            // A record moves its baseline along just when it had no news before the change. One
            // with unsent news keeps its old bytes, so TakeNews still finds it.
            if (known.TryGetValue(key, out var told) && told.AsSpan().SequenceEqual(before[key]))
                known[key] = after;
        }
    }

    public msg_base? TakeNews()
    {
        var now = Encode();
        var added = Records.FindAll(record => !known.ContainsKey(KeyOf(record)));
        var changed = Records.FindAll(record =>
            known.TryGetValue(KeyOf(record), out var old) && !old.AsSpan().SequenceEqual(now[KeyOf(record)])
        );
        var removed = known.Keys.Where(key => !now.ContainsKey(key)).ToList();
        known = now;
        return added.Count + changed.Count + removed.Count == 0 ? null : News(added, changed, removed);
    }

    protected abstract int KeyOf(T record);

    protected abstract msg_base News(List<T> added, List<T> changed, List<int> removed);

    Dictionary<int, byte[]> Encode()
    {
        var output = new ArrayBufferWriter<byte>();
        var all = new Dictionary<int, byte[]>(Records.Count);
        foreach (var record in Records)
        {
            output.ResetWrittenCount();
            MessageCodec.Encode(record, output);
            // The buffer is reused for the next record, hence the copy. Add throws on a repeated
            // key, so keys must be unique within a bag.
            all.Add(KeyOf(record), output.WrittenSpan.ToArray());
        }
        return all;
    }
}
