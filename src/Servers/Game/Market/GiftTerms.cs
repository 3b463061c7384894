using System.Globalization;

namespace Kettlehelm.Servers.Game;

/// <summary>What brings a gift pack on offer. The numbers stand in the table Sell as the kind of limit.</summary>
enum GiftTrigger
{
    /// <summary>Another domain offers it.</summary>
    None = 0,

    /// <summary>Once, as soon as the player has the level.</summary>
    Level = 1,

    /// <summary>At the times that the table SellTime gives.</summary>
    Timetable = 2,
    LittleFood = 3,
    LittleIron = 4,

    /// <summary>Until the player has paid for something and taken the pack as thanks.</summary>
    FirstPayment = 5,
}

/// <summary>When a row of the table Sell is offered, and for how long.</summary>
readonly struct GiftTerms(ConfSell row)
{
    /// <summary>The type of pack that brings the buyer's alliance something too, and so is for members only.</summary>
    public const int AlliancePack = (int)GiftType.AllianceGift;

    /// <summary>How long a pack that comes again stays away.</summary>
    const long Rest = Time.Week;

    public GiftTrigger Trigger => (GiftTrigger)row.limitType;

    public long Duration => Number(row.value3) * Time.Hour;

    /// <summary>The end of an offer that begins now; null when none does.</summary>
    /// <param name="lastEnd">The end of the player's last offer of this pack; 0 without one.</param>
    public long? Begin(Player player, long lastEnd)
    {
        var now = player.World.Now;
        if (Trigger == GiftTrigger.None || !IsFor(player))
            return null;
        if (Trigger == GiftTrigger.Timetable)
            return Openings(now).Where(opening => opening.Start <= now && opening.End > lastEnd).Max(opening => (long?)opening.End);
        var hasRested = now >= lastEnd + Rest;
        var begins = Trigger switch
        {
            GiftTrigger.Level => lastEnd == 0,
            GiftTrigger.LittleFood => hasRested && player.Human.food < Number(row.value1),
            GiftTrigger.LittleIron => hasRested && player.Human.iron < Number(row.value1),
            GiftTrigger.FirstPayment => player.Get<OrderState>() is { HasFirstPayGift: false } orders && (hasRested || orders.HasPaid),
            _ => false,
        };
        return begins ? now + Duration : null;
    }

    /// <summary>When the timetable opens it next; null while it is open, and when it has no timetable.</summary>
    public long? NextOpening(Player player)
    {
        var now = player.World.Now;
        return
            Trigger == GiftTrigger.Timetable
            && IsFor(player)
            && Openings(now).Min(opening => (long?)opening.Start) is { } start
            && start > now
            ? start
            : null;
    }

    public bool IsFor(Player player) => player.Human.level >= Number(row.value2) && (row.type != AlliancePack || HasMates(player));

    /// <summary>There is somebody in the player's alliance to share with.</summary>
    public static bool HasMates(Player player) => Alliances.Of(player) is { Record.Members.Count: > 1 };

    /// <summary>Of each line of its timetable, the opening that runs or else the next one.</summary>
    IEnumerable<(long Start, long End)> Openings(long now)
    {
        var pack = row.sn;
        foreach (var line in ConfSellTime.array.FindAll(line => line.sellSn == pack))
        {
            var from = Number(line.startTime) * Time.Hour;
            var to = Number(line.endTime) * Time.Hour;
            var round = Season.At(now, line.timeTypeId * Time.Day, Time.FirstMonday + from);
            var start = now < round.Start + to - from ? round.Start : round.End;
            yield return (start, start + to - from);
        }
    }

    static int Number(string cell) => cell == "" ? 0 : int.Parse(cell, CultureInfo.InvariantCulture);
}
