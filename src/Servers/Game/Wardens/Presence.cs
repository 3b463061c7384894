namespace Kettlehelm.Servers.Game;

/// <summary>Who is in the game, and when the others were. A warden comes by now and then, for a visit of fixed length.</summary>
static class Presence
{
    const long Visit = 40 * Time.Minute;
    const double ChanceOfVisit = 0.25;

    /// <summary>Long enough for an alliance to recall them.</summary>
    const long LongAbsence = 20 * Time.Day;

    public static bool IsOnline(World world, long id) =>
        Population.Has(id) ? IsActive(id) && Visits(id, VisitAt(id, world.Now)) : world.Online(id) != null;

    /// <summary>Whether it is a warden who still plays.</summary>
    public static bool IsActive(long id) => Population.Has(id) && id != WardenAlliances.AbsentLeader;

    public static long LastSeen(World world, long id)
    {
        if (IsOnline(world, id))
            return world.Now;
        if (!Population.Has(id))
            return world.Player(id).Human.lastLogoutDate;
        if (!IsActive(id))
            return Time.NextMidnight(world.Now - LongAbsence);
        var visit = VisitAt(id, world.Now);
        while (!Visits(id, visit))
            visit = VisitAt(id, visit.Start - 1);
        return visit.End;
    }

    static Season VisitAt(long id, long time) => Season.At(time, Visit, first: (long)(Visit * Fate.Of("comes at", id)));

    static bool Visits(long id, Season visit) => Fate.Of("visits", id, visit.Number) < ChanceOfVisit;
}
