namespace Kettlehelm.Servers.Game;

/// <summary>The gift packs on offer.</summary>
sealed class Gifts : Domain
{
    const int FirstPayGift = 5;

    public Gifts() => On<CSObtainFirstPayGift>(TakeFirstPayGift);

    public override void Enter(Player player) => player.Send(new SCGiftInit { giftInfos = Offered(player) });

    static List<DGiftInfo> Offered(Player player) => player.Get<Orders>().HasFirstPayGift
        ? []
        : ConfSell.array.FindAll(offer => offer.type == FirstPayGift).Take(1).Select(offer => new DGiftInfo
        {
            sn = offer.sn,
            buyedAmount = 0,
            dispearTime = player.World.Now + 365 * Time.Day,
        }).ToList();

    static void TakeFirstPayGift(Player player, CSObtainFirstPayGift request)
    {
        var orders = player.Get<Orders>();
        var isAllowed = orders is { HasPaid: true, HasFirstPayGift: false } && ConfSell.Get(request.sn)?.type == FirstPayGift;
        if (isAllowed)
            orders.HasFirstPayGift = true;
        player.Send(new SCObtainFirstPayGift
        {
            sn = request.sn,
            result = isAllowed,
            dropInfo = isAllowed ? Rewards.RollAndGrant(player, ConfSell.Get(request.sn)!.dropId, RewardSource.Other) : null,
        });
        if (isAllowed)
            player.Send(new SCGiftUpdate { dels = { request.sn } });
    }
}
