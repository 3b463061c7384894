using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The gift bags that a player has been told of, while they are on sale.</summary>
[ProtoContract]
[SavedAs("GiftBagShelf")]
sealed class GiftBagState
{
    [ProtoMember(1)]
    public List<GiftBagOffer> Offers { get; } = [];

    public GiftBagOffer? Find(int bag) => Offers.Find(offer => offer.Bag == bag);
}

[ProtoContract]
sealed class GiftBagOffer
{
    [ProtoMember(1)]
    public int Bag { get; set; }

    [ProtoMember(2)]
    public long End { get; set; }

    [ProtoMember(3)]
    public int Bought { get; set; }

    /// <summary>
    /// The time is rounded up to seconds: a client that saw the end too early would ask again and again until it has come.
    /// </summary>
    public DShopGiftBag Describe(long now) =>
        new()
        {
            sn = Bag,
            buyNum = Bought,
            leftTime = (End - now + Time.Second - 1) / Time.Second * Time.Second,
        };
}
