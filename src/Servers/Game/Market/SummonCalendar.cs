using System.Globalization;

namespace Kettlehelm.Servers.Game;

/// <summary>Which pools are open, and who is the hero of the month. All of it follows from the clock, and changes at midnight.</summary>
static class SummonCalendar
{
    public static List<ConfSummonGroups> OpenPools(long now) => ConfSummonGroups.array.FindAll(pool => now < RoundOf(pool, now).End);

    /// <summary>The latest round to have begun. "2/7" and "4": from day 2 of every 7 until day 4 begins. Without times it never ends.</summary>
    public static Season RoundOf(ConfSummonGroups pool, long now)
    {
        if (pool.startTime.Split('/') is not [var first, var cycle])
            return new(0, 0, long.MaxValue);
        var round = Season.At(now, Days(cycle), Time.FirstMonday + Days(first));
        return round with { End = round.Start + Days(pool.endTime) - Days(first) };
    }

    public static ConfMonthHero? MonthHero(long now) =>
        ConfMonthHero.array.Find(month => Date(month.startTime) <= now && now < Date(month.endTime));

    /// <summary>The hero of the year leaves the title card to the others on some days of the week, counted from Monday as 0.</summary>
    public static bool IsYearHeroAway(long now) =>
        ConfConstants.Ints("YEAR_HERO_DAYS_OFF").Contains((int)((now - Time.FirstMonday) % Time.Week / Time.Day));

    static long Days(string number) => int.Parse(number, CultureInfo.InvariantCulture) * Time.Day;

    static long Date(string text) =>
        DateTimeOffset.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal).ToUnixTimeMilliseconds();
}
