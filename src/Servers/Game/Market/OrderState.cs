using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>Purchases for money: what was ordered, and whether anything has been paid yet.</summary>
[ProtoContract]
[SavedAs("Orders")]
sealed class OrderState
{
    const int MostKept = 50;

    /// <summary>Nobody has so many payments under way; a client that asks for more is refused.</summary>
    const int MostOpen = 500;

    [ProtoMember(4)]
    public bool HasPaid { get; set; }

    [ProtoMember(5)]
    public bool HasFirstPayGift { get; set; }

    /// <summary>
    /// The last orders. Delivered ones stay for a while: whoever confirms a payment may have missed the answer and ask again.
    /// </summary>
    [ProtoMember(6)]
    public List<Order> Placed { get; } = [];

    /// <summary>Null when too many wait for their payment. An order that may still be paid for is kept for a day.</summary>
    public Order? Place(string id, int package, long now)
    {
        if (Placed.Count >= MostKept && (Placed.Find(old => old.IsDelivered) ?? Placed.Find(old => old.Time < now - Time.Day)) is { } over)
            Placed.Remove(over);
        if (Placed.Count >= MostOpen)
            return null;
        var order = new Order
        {
            Id = id,
            Package = package,
            Time = now,
        };
        Placed.Add(order);
        return order;
    }
}

[ProtoContract]
sealed class Order
{
    [ProtoMember(1)]
    public string Id { get; set; } = "";

    [ProtoMember(2)]
    public int Package { get; set; }

    [ProtoMember(3)]
    public bool IsDelivered { get; set; }

    /// <summary>When it was placed.</summary>
    [ProtoMember(4)]
    public long Time { get; set; }
}
