namespace Kettlehelm.Servers.Game;

/// <summary>Gift packs: offers that come to a player for a while, and of which he can buy only a few.</summary>
sealed class Gifts : Seller
{
    /// <summary>Packs of this type have their place on the shop's shelf, also when they are sold out.</summary>
    const int ShelfType = 104;

    public Gifts() => On<CSObtainFirstPayGift>(TakeFirstPayGift);

    public override void Enter(Player player)
    {
        Tick(player);
        player.Send(new SCGiftInit { giftInfos = player.Get<GiftBook>().Records });
        player.Send(new SCGiftWillOpenInit { giftInfos = Announcements(player) });
        // The first-pay gift pops up at this message. Whoever hasn't paid is left alone on the offer's first day.
        var hasPaid = player.Get<Orders>().HasPaid;
        if (
            FirstPayOffer(player) is var (row, gift)
            && (hasPaid || player.World.Now >= gift.dispearTime - new GiftTerms(row).Duration + Time.Day)
        )
            player.Send(new SCFirstPayGiftUpdate { firstPay = hasPaid });
    }

    public override void Tick(Player player)
    {
        var book = player.Get<GiftBook>();
        book.Records.RemoveAll(gift => gift.dispearTime <= player.World.Now);
        foreach (var row in ConfSell.array.FindAll(row => book.Find(row.sn) == null))
        {
            if (new GiftTerms(row).Begin(player, book.LastEnds.GetValueOrDefault(row.sn)) is { } end)
                book.Offer(row.sn, end);
        }
    }

    public override bool Sells(ConfRechargePackage package) =>
        ConfSell.Get(package.sn) is { } row && new GiftTerms(row).Trigger is not (GiftTrigger.None or GiftTrigger.FirstPayment);

    public override Stock StockOf(Player player, ConfRechargePackage package)
    {
        Tick(player);
        if (player.Get<GiftBook>().Find(package.sn) is not { } gift)
            return Stock.NotOnOffer;
        return gift.buyedAmount < ConfSell.Get(package.sn)!.limitNum ? Stock.Available : Stock.SoldOut;
    }

    public override DDropInfo HandOver(Player player, ConfRechargePackage package)
    {
        var row = ConfSell.Get(package.sn)!;
        var book = player.Get<GiftBook>();
        if (book.Find(row.sn) is { } gift && ++gift.buyedAmount >= row.limitNum && row.type != ShelfType)
            book.Records.Remove(gift);
        return Rewards.Roll(row.dropId);
    }

    static List<DGiftWillOpenInfo> Announcements(Player player)
    {
        var announcements = new List<DGiftWillOpenInfo>();
        foreach (var row in ConfSell.array.ToArray())
        {
            if (new GiftTerms(row).NextOpening(player) is { } start)
                announcements.Add(new DGiftWillOpenInfo { sn = row.sn, openTime = start });
        }
        return announcements;
    }

    static (ConfSell Row, DGiftInfo Gift)? FirstPayOffer(Player player)
    {
        foreach (var gift in player.Get<GiftBook>().Records)
        {
            if (ConfSell.Get(gift.sn) is { } row && new GiftTerms(row).Trigger == GiftTrigger.FirstPayment)
                return (row, gift);
        }
        return null;
    }

    void TakeFirstPayGift(Player player, CSObtainFirstPayGift request)
    {
        Tick(player);
        var orders = player.Get<Orders>();
        if (!orders.HasPaid || FirstPayOffer(player) is not var (row, gift) || row.sn != request.sn)
        {
            player.Send(new SCObtainFirstPayGift { sn = request.sn, result = false });
            return;
        }
        orders.HasFirstPayGift = true;
        player.Get<GiftBook>().Records.Remove(gift);
        player.Send(
            new SCObtainFirstPayGift
            {
                sn = row.sn,
                result = true,
                dropInfo = Rewards.RollAndGrant(player, row.dropId, RewardSource.Other),
            }
        );
    }
}
