namespace Kettlehelm.Servers.Game;

/// <summary>Gift packs: offers that come to a player for a while, and of which they can buy only a few.</summary>
sealed class Gifts : Seller
{
    /// <summary>The types whose packs keep their places when they are sold out: the shop's shelf, the five steps, and the chains.</summary>
    static readonly GiftType[] StayToTheEnd =
    [
        GiftType.FeatureGift,
        GiftType.NewYearsGift,
        GiftType.S2ChallengeGift,
        GiftType.ChallengeGift,
        GiftType.S3ChallengeGift,
        GiftType.TavernChallengeGift,
        GiftType.BabylonTowerGift,
    ];

    /// <summary>The types whose packs share a window and go together, when the last of them is sold out.</summary>
    static readonly GiftType[] GoTogether =
    [
        GiftType.CollectionGift,
        GiftType.SpringFestivalGift,
        GiftType.OneYearGift,
        GiftType.BlackFridayGift,
        GiftType.DuplexGift,
        GiftType.OptionalGift,
    ];

    public Gifts() => On<CSObtainFirstPayGift>(TakeFirstPayGift);

    public override void Enter(Player player)
    {
        Restock(player);
        player.Send(new SCGiftInit { giftInfos = player.Get<GiftState>().Records });
        Announce(player, Openings(player));
        PopUpFirstPayGift(player);
    }

    public override void Tick(Player player)
    {
        Restock(player);
        var openings = Openings(player);
        if (!openings.ToHashSet().SetEquals(player.Get<GiftState>().Announced))
            Announce(player, openings);
    }

    public override bool Sells(ConfRechargePackage package) =>
        ConfSell.Get(package.sn) is { } row && new GiftTerms(row).Trigger is not (GiftTrigger.None or GiftTrigger.FirstPayment);

    public override Stock StockOf(Player player, ConfRechargePackage package)
    {
        Restock(player);
        if (player.Get<GiftState>().Find(package.sn) is not { } gift)
            return Stock.NotOnOffer;
        return IsSoldOut(gift) ? Stock.SoldOut : Stock.Available;
    }

    public override DDropInfo HandOver(Player player, ConfRechargePackage package)
    {
        var row = ConfSell.Get(package.sn)!;
        var book = player.Get<GiftState>();
        if (book.Find(row.sn) is { } gift)
        {
            gift.buyedAmount++;
            var together = GoTogether.Contains((GiftType)row.type)
                ? book.Records.FindAll(other => ConfSell.Get(other.sn)?.type == row.type)
                : [gift];
            if (!StayToTheEnd.Contains((GiftType)row.type) && together.TrueForAll(IsSoldOut))
                book.Records.RemoveAll(together.Contains);
        }
        if (row.type == GiftTerms.AlliancePack)
            ShareWithAlliance(player, row);
        return Rewards.Roll(row.dropId);
    }

    static bool IsSoldOut(DGiftInfo gift) => gift.buyedAmount >= ConfSell.Get(gift.sn)!.limitNum;

    /// <summary>Takes back what has run out or is for members of an alliance that the player has left, and offers what is due.</summary>
    static void Restock(Player player)
    {
        var book = player.Get<GiftState>();
        book.Records.RemoveAll(gift => gift.dispearTime <= player.World.Now);
        if (!GiftTerms.HasMates(player))
            book.Records.RemoveAll(gift => ConfSell.Get(gift.sn)?.type == GiftTerms.AlliancePack);
        foreach (var row in ConfSell.array.FindAll(row => book.Find(row.sn) == null))
        {
            if (new GiftTerms(row).Begin(player, book.LastEnds.GetValueOrDefault(row.sn)) is { } end)
                book.Offer(row, end);
        }
    }

    /// <summary>By pack, when the timetable opens it next.</summary>
    static Dictionary<int, long> Openings(Player player)
    {
        var openings = new Dictionary<int, long>();
        foreach (var row in ConfSell.array.ToArray())
        {
            if (new GiftTerms(row).NextOpening(player) is { } start)
                openings[row.sn] = start;
        }
        return openings;
    }

    static void Announce(Player player, Dictionary<int, long> openings)
    {
        player.Get<GiftState>().Announced = openings;
        player.Send(
            new SCGiftWillOpenInit
            {
                giftInfos = [.. openings.Select(pack => new DGiftWillOpenInfo { sn = pack.Key, openTime = pack.Value })],
            }
        );
    }

    /// <summary>Everybody else in the buyer's alliance gets the letter that the pack's row names: an item, or else gems.</summary>
    static void ShareWithAlliance(Player buyer, ConfSell pack)
    {
        if (Alliances.Of(buyer) is not { } alliance || ConfMail.Get(pack.value1) is not { dropNumber: [var amount, ..] } letter)
            return;
        var gift = letter.dropID is [var item, ..] ? Rewards.Of(BonusType.Item, item, amount) : new DDropInfo { diamond = amount };
        foreach (var member in alliance.Record.Members.Where(member => member.humanId != buyer.Id))
            MailState.Deliver(buyer.World.Player(member.humanId), letter.mailTextTitle, letter.mailTextDesc, gift).content.sender = buyer
                .Human
                .name;
    }

    static (ConfSell Row, DGiftInfo Gift)? FirstPayOffer(Player player)
    {
        foreach (var gift in player.Get<GiftState>().Records)
        {
            if (ConfSell.Get(gift.sn) is { } row && new GiftTerms(row).Trigger == GiftTrigger.FirstPayment)
                return (row, gift);
        }
        return null;
    }

    /// <summary>Whoever hasn't paid is left alone on the offer's first day, and sees it once on each of the others.</summary>
    static void PopUpFirstPayGift(Player player)
    {
        if (FirstPayOffer(player) is not var (row, gift))
            return;
        var (now, book, hasPaid) = (player.World.Now, player.Get<GiftState>(), player.Get<OrderState>().HasPaid);
        if (!hasPaid)
        {
            var begin = gift.dispearTime - new GiftTerms(row).Duration;
            if (now < Math.Max(begin + Time.Day, Time.NextMidnight(book.FirstPayShown)))
                return;
            book.FirstPayShown = now;
        }
        player.Send(new SCFirstPayGiftUpdate { firstPay = hasPaid });
    }

    void TakeFirstPayGift(Player player, CSObtainFirstPayGift request)
    {
        Restock(player);
        var orders = player.Get<OrderState>();
        if (!orders.HasPaid || FirstPayOffer(player) is not var (row, gift) || row.sn != request.sn)
        {
            player.Send(new SCObtainFirstPayGift { sn = request.sn, result = false });
            return;
        }
        orders.HasFirstPayGift = true;
        player.Get<GiftState>().Records.Remove(gift);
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
