using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>Purchases for money: what was ordered, and whether anything has been paid yet.</summary>
[ProtoContract]
[SavedAs("Orders")]
sealed class OrderState
{
    const int MostKept = 50;

    [ProtoMember(4)]
    public bool HasPaid { get; set; }

    [ProtoMember(5)]
    public bool HasFirstPayGift { get; set; }

    /// <summary>
    /// The last orders. Delivered ones stay for a while: whoever confirms a payment may have missed the answer and ask again.
    /// </summary>
    [ProtoMember(6)]
    public List<Order> Placed { get; } = [];

    public Order Place(string id, int package)
    {
        var order = new Order { Id = id, Package = package };
        Placed.Add(order);
        if (Placed.Count > MostKept)
            Placed.RemoveAt(0);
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
}
