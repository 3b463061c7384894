/*
 * Sells a weekly calendar of offers, where the round's number picks which calendar of the table is
 * on. Doors works out the player's days from the table whenever it is asked, and the stock check,
 * the opening message and the grids all build on it. What was bought is kept in CalendarState,
 * which StateOf empties when the week has changed. Enter notes whether there was anything to show,
 * and Tick tries again until there is.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>
/// A week of offers, each to be had on its own days only. The calendars of the table Sell take turns: an offer's type and group are
/// its calendar and its priority its first day, and it stands until the next one begins.
/// </summary>
sealed class CalendarGifts : Seller
{
    /// <summary>
    /// A round's key is this number plus the week's number. The battle pass counts from 200,000 and
    /// the custom packages from 400,000, so the ranges must not grow into each other.
    /// </summary>
    static readonly Activity Rounds = new(FirstKey: 300_000, Time.Week);

    /// <summary>By the type of its offers, what kind of calendar it is to the client.</summary>
    static readonly Dictionary<int, int> ActivityTypes = new()
    {
        [(int)GiftType.ChristmasGift] = (int)ActivityType.ChristmasGift,
        [(int)GiftType.CalendarGift] = (int)ActivityType.CommonCalendarGift,
        [(int)GiftType.AnniversaryGift] = (int)ActivityType.AnniversaryGift,
    };

    public override void Enter(Player player)
    {
        var round = Rounds.At(player.World.Now);
        var doors = Doors(player);
        // Set on both outcomes: false makes Tick call Enter again, true stops it from sending the
        // calendar at each tick.
        StateOf(player).IsTold = doors.Count > 0;
        // One calendar's offers share their type, so the first offer speaks for the whole week.
        // The lookup finds it because Doors takes just the types in that table.
        if (doors is [var first, ..])
            player.Send(
                new SCCalendarGiftInit
                {
                    sn = Rounds.KeyAt(player.World.Now),
                    startTime = round.Start,
                    endTime = round.End,
                    activityType = ActivityTypes[first.Offers[0].type],
                    grids = Grids(player),
                }
            );
    }

    /// <summary>The player may have reached the calendar's level.</summary>
    public override void Tick(Player player)
    {
        if (!StateOf(player).IsTold)
            Enter(player);
    }

    public override void NewDay(Player player)
    {
        // The old round is closed before Enter announces the new one under its own key.
        Rounds.CloseIfOver(player);
        Enter(player);
    }

    public override bool Sells(ConfRechargePackage package) => ActivityTypes.ContainsKey(ConfSell.Get(package.sn)?.type ?? 0);

    public override Stock StockOf(Player player, ConfRechargePackage package)
    {
        var offer = ConfSell.Get(package.sn)!;
        var now = player.World.Now;
        // A door is open from its start up to, but not including, its end, so two neighbouring
        // doors are never open at once. A sold-out offer outside its days is NotOnOffer.
        return !Doors(player).Exists(door => door.Start <= now && now < door.End && door.Offers.Contains(offer)) ? Stock.NotOnOffer
            : StateOf(player).CountOf(offer) >= offer.limitNum ? Stock.SoldOut
            : Stock.Available;
    }

    public override DDropInfo HandOver(Player player, ConfRechargePackage package)
    {
        // Noted before the grids are built, so that the update already shows the purchase.
        StateOf(player).Bought.Add(package.sn);
        player.Send(new SCCalendarGiftUpdate { grids = Grids(player) });
        return Rewards.Roll(ConfSell.Get(package.sn)!.dropId);
    }

    static CalendarState StateOf(Player player)
    {
        var book = player.Get<CalendarState>();
        var round = Rounds.At(player.World.Now).Number;
        // Purchases count for one week. The list is emptied on the first access in another round,
        // whichever method asks, so the limits start again without a call at midnight.
        if (book.Round != round)
            book.Bought.Clear();
        book.Round = round;
        return book;
    }

    /// <summary>Those of this week; none for a player below the level of its offers.</summary>
    static List<Door> Doors(Player player)
    {
        var round = Rounds.At(player.World.Now);
        // Calendars stand in the order in which they first appear in the table, and that order
        // decides whose turn it is. With three of them, round 7 takes the one at index 1. Adding
        // or moving rows can change the current week's calendar.
        var calendars = ConfSell
            .array.Where(offer => ActivityTypes.ContainsKey(offer.type))
            .GroupBy(offer => (offer.type, offer.group))
            .ToList();
        // Guards the remainder below against a division by zero.
        if (calendars.Count == 0)
            return [];
        // The player's terms are applied after the calendar is picked, so they cannot shift the
        // turn. A day whose offers are all ruled out gets no door, and the one before it lasts
        // longer.
        var days = calendars[round.Number % calendars.Count]
            .Where(offer => new GiftTerms(offer).IsFor(player))
            .GroupBy(offer => offer.priority)
            .OrderBy(day => day.Key)
            .ToList();
        // Days 1, 3 and 6 give doors for days 1 to 2, 3 to 5 and 6 to 7, as the last one runs to
        // the end of the round. Without day 3, the first would stand until day 6 begins.
        return
        [
            .. days.Select(
                (day, i) => new Door(day.Key, StartOf(day.Key), i + 1 < days.Count ? StartOf(days[i + 1].Key) : round.End, [.. day])
            ),
        ];

        // Days count from 1, so day 1 begins with the round itself.
        long StartOf(int day) => round.Start + (day - 1) * Time.Day;
    }

    static List<DDailyGrid> Grids(Player player)
    {
        var book = StateOf(player);
        var now = player.World.Now;
        return Doors(player)
            .ConvertAll(door =>
            {
                // The first offer in table order is the day's gift, and it alone decides whether
                // the day counts as taken. Buying an extra leaves the status as it is.
                var offer = door.Offers[0];
                var isTaken = book.CountOf(offer) > 0;
                // The grid numbers are the days that the door covers: one from day 3 until day 6
                // begins gives 3, 4 and 5.
                return new DDailyGrid
                {
                    num = door.Day,
                    gridNum = [.. Enumerable.Range(door.Day, (int)((door.End - door.Start) / Time.Day))],
                    status =
                        now < door.Start ? (int)DayState.Coming
                        : now < door.End ? (isTaken ? (int)DayState.TakenToday : (int)DayState.Today)
                        : (isTaken ? (int)DayState.Taken : (int)DayState.Missed),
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
                                dispearTime = door.End,
                                dropInfo = Rewards.Roll(extra.dropId),
                            }),
                    ],
                };
            });
    }

    /// <param name="Offers">The day's gift first, then what is sold beside it.</param>
    sealed record Door(int Day, long Start, long End, List<ConfSell> Offers);
}
