using System.Globalization;

namespace Kettlehelm.Servers.Game;

/// <summary>
/// Which events are on. Each comes again and again: one that begins at "4/28" and ends at "11" runs from the day 4 to the
/// beginning of the day 11 of every 28 days, counted from 0 on a Monday.
/// </summary>
static class EventSchedule
{
    /// <summary>The events that the quest map shows: running, announced, or lately over.</summary>
    public static List<EventRound> Shown(long now) => [.. ConfActiveRefresh.array.Select(row => Shown(row, now)).OfType<EventRound>()];

    public static EventRound? Shown(int id, long now) => ConfActiveRefresh.Get(id) is { } row ? Shown(row, now) : null;

    public static EventRound? Running(int id, long now) => Shown(id, now) is { } round && round.IsRunning(now) ? round : null;

    static EventRound? Shown(ConfActiveRefresh row, long now)
    {
        var slash = row.startTime.IndexOf('/');
        var first = new EventRound(row, Time.FirstMonday + Days(row.startTime.AsSpan(..slash)), Time.FirstMonday + Days(row.endTime));
        var passed = Season.At(now, Days(row.startTime.AsSpan((slash + 1)..)), first.ShownFrom).Start - first.ShownFrom;
        return now < first.ShownUntil + passed ? new EventRound(row, first.Start + passed, first.End + passed) : null;
    }

    static long Days(ReadOnlySpan<char> count) => int.Parse(count, CultureInfo.InvariantCulture) * Time.Day;
}
