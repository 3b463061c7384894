namespace Kettlehelm.Servers.Game;

/// <summary>
/// A week of offers, each to be had on its own days only. The calendars of the table Sell take turns: an offer's group is its
/// calendar and its priority its first day, and it stands until the next one begins.
/// </summary>
sealed class CalendarGifts : Seller
{
    const int CalendarOffer = 1101;
    const int CommonCalendar = 1003;
    const int Coming = 1;
    const int Today = 2;
    const int TakenToday = 3;
    const int Missed = 4;
    const int Taken = 5;

    static readonly Activity Rounds = new(FirstKey: 300_000, Time.Week);

    public override void Enter(Player player)
    {
        var round = Rounds.At(player.World.Now);
        var grids = Grids(player);
        if (grids.Count > 0)
            player.Send(
                new SCCalendarGiftInit
                {
                    sn = Rounds.KeyAt(player.World.Now),
                    startTime = round.Start,
                    endTime = round.End,
                    activityType = CommonCalendar,
                    grids = grids,
                }
            );
    }

    public override void NewDay(Player player)
    {
        Rounds.CloseIfOver(player);
        Enter(player);
    }

    public override bool Sells(ConfRechargePackage package) => ConfSell.Get(package.sn)?.type == CalendarOffer;

    public override Stock StockOf(Player player, ConfRechargePackage package)
    {
        var offer = ConfSell.Get(package.sn)!;
        var now = player.World.Now;
        return !Doors(now).Exists(door => door.Start <= now && now < door.End && door.Offers.Contains(offer)) ? Stock.NotOnOffer
            : BookOf(player).CountOf(offer) >= offer.limitNum ? Stock.SoldOut
            : Stock.Available;
    }

    public override DDropInfo HandOver(Player player, ConfRechargePackage package)
    {
        BookOf(player).Bought.Add(package.sn);
        player.Send(new SCCalendarGiftUpdate { grids = Grids(player) });
        return Rewards.Roll(ConfSell.Get(package.sn)!.dropId);
    }

    static CalendarBook BookOf(Player player)
    {
        var book = player.Get<CalendarBook>();
        var round = Rounds.At(player.World.Now).Number;
        if (book.Round != round)
            book.Bought.Clear();
        book.Round = round;
        return book;
    }

    static List<Door> Doors(long now)
    {
        var round = Rounds.At(now);
        var calendars = ConfSell.array.Where(offer => offer.type == CalendarOffer).GroupBy(offer => offer.group).ToList();
        if (calendars.Count == 0)
            return [];
        var days = calendars[round.Number % calendars.Count].GroupBy(offer => offer.priority).OrderBy(day => day.Key).ToList();
        return
        [
            .. days.Select(
                (day, i) => new Door(day.Key, StartOf(day.Key), i + 1 < days.Count ? StartOf(days[i + 1].Key) : round.End, [.. day])
            ),
        ];

        long StartOf(int day) => round.Start + (day - 1) * Time.Day;
    }

    static List<DDailyGrid> Grids(Player player)
    {
        var book = BookOf(player);
        var now = player.World.Now;
        return Doors(now)
            .ConvertAll(door =>
            {
                var offer = door.Offers[0];
                var isTaken = book.CountOf(offer) > 0;
                return new DDailyGrid
                {
                    num = door.Day,
                    gridNum = [.. Enumerable.Range(door.Day, (int)((door.End - door.Start) / Time.Day))],
                    status =
                        now < door.Start ? Coming
                        : now < door.End ? (isTaken ? TakenToday : Today)
                        : (isTaken ? Taken : Missed),
                    sn = offer.sn,
                    buyedAmount = book.CountOf(offer),
                    dispearTime = door.End,
                    dropInfo = Rewards.Roll(offer.dropId),
                    giftList =
                    [
                        .. door
                            .Offers.Skip(1)
                            .Select(extra => new DDailyGiftInfo
                            {
                                sn = extra.sn,
                                buyedAmount = book.CountOf(extra),
                                dropInfo = Rewards.Roll(extra.dropId),
                            }),
                    ],
                };
            });
    }

    /// <param name="Offers">The day's gift first, then what is sold beside it.</param>
    sealed record Door(int Day, long Start, long End, List<ConfSell> Offers);
}
