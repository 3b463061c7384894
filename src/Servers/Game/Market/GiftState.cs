using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The gift packs that a player is offered now, and until when each was last on offer.</summary>
[ProtoContract]
[SavedAs("GiftBook")]
sealed class GiftState : RecordBag<DGiftInfo>
{
    [ProtoMember(1)]
    public override List<DGiftInfo> Records { get; } = [];

    /// <summary>By pack. An offer that is bought up early keeps its end.</summary>
    [ProtoMember(2)]
    public Dictionary<int, long> LastEnds { get; } = [];

    /// <summary>By pack, the openings that the client has been told of.</summary>
    [ProtoMember(3)]
    public Dictionary<int, long> Announced { get; set; } = [];

    /// <summary>When the first-pay gift last popped up for somebody who hasn't paid.</summary>
    [ProtoMember(4)]
    public long FirstPayShown { get; set; }

    public void Offer(ConfSell pack, long end)
    {
        Records.Add(
            new DGiftInfo
            {
                sn = pack.sn,
                buyedAmount = 0,
                dispearTime = end,
                dropInfo = Rewards.Roll(pack.dropId),
            }
        );
        LastEnds[pack.sn] = end;
    }

    protected override int KeyOf(DGiftInfo gift) => gift.sn;

    protected override msg_base News(List<DGiftInfo> added, List<DGiftInfo> changed, List<int> removed) =>
        new SCGiftUpdate
        {
            adds = added,
            mods = changed,
            dels = removed,
        };
}
