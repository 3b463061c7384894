namespace Kettlehelm.Servers.Game;

/// <summary>The special time with which every week of the mine war ends. The rows of the table take turns.</summary>
sealed record MineActivity(ConfMineActiveShow Row, long Start, long End)
{
    /// <summary>The row that only dresses the entrance.</summary>
    const int Entrance = 1;

    public bool IsTruce => Row.sn == MineRules.Truce;

    /// <summary>By how much the mines give more while one runs: 0.5 is half as much again.</summary>
    public static double Bonus => ConfConstants.Int("MINEWAR_ACTIVITY_BONUS") / 100.0;

    public static MineActivity? RunningAt(long now) => OfWeek(now) is { } activity && now >= activity.Start ? activity : null;

    /// <summary>What players are told; null until a day before it begins.</summary>
    public static DMineActivity? Describe(long now) =>
        OfWeek(now) switch
        {
            { } activity when now >= activity.Start => new()
            {
                activeId = activity.Row.sn,
                status = MineStage.Runs,
                triggerTime = activity.End,
            },
            { } activity when now >= activity.Start - Time.Day => new()
            {
                activeId = activity.Row.sn,
                status = MineStage.Announced,
                triggerTime = activity.Start,
            },
            _ => null,
        };

    /// <summary>For how much of a stretch of hours one was running.</summary>
    public static long TimeRun(long from, long to) =>
        OfWeek(from) is { } activity ? Math.Max(0, Math.Min(to, activity.End) - Math.Max(from, activity.Start)) : 0;

    static MineActivity? OfWeek(long now)
    {
        var rows = ConfMineActiveShow.array.FindAll(row => row.sn != Entrance);
        if (rows.Count == 0)
            return null;
        var week = Season.At(now, Time.Week);
        var row = rows[week.Number % rows.Count];
        var seconds = row.sn == MineRules.Truce ? ConfConstants.Int("MINEWAR_TRUCE_TIME") : ConfConstants.Int("MINEWAR_ACTIVITY_TIME");
        return new(row, week.End - seconds * Time.Second, week.End);
    }
}
