/*
 * Keeps what is saved about purchases, with a tally for each package bought: Note raises it and
 * CountOf reads it.
 */
using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>Purchases for money: what was ordered, and what was bought how often.</summary>
[ProtoContract]
internal sealed class Orders
{
    [ProtoMember(1)]
    public string Open { get; set; } = "";

    [ProtoMember(2)]
    public int Package { get; set; }

    [ProtoMember(3)]
    public List<Tally> Bought { get; } = [];

    [ProtoMember(4)]
    public bool HasPaid { get; set; }

    [ProtoMember(5)]
    public bool HasFirstPayGift { get; set; }

    public int CountOf(int package) => Bought.Find(count => count.Key == package)?.Count ?? 0;

    public void Note(int package)
    {
        // A package has no tally until its first sale, which is why CountOf takes a missing one as
        // 0.
        var count = Bought.Find(candidate => candidate.Key == package);
        if (count == null)
            Bought.Add(count = new Tally { Key = package });
        count.Count++;
    }
}
