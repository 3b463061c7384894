/// <summary>A battle as far as it has been played: enough to play it again, and to tell whether that gave the same.</summary>
/// <param name="StartTick">From which the times of its inputs count.</param>
/// <param name="Interruption">When the player gave up or a clock ran out.</param>
public sealed record PlayedBattle(
    BattleStart Start,
    DBattleResult Record,
    IReadOnlyList<DBattleResultLog> Log,
    int StartTick,
    int LastTick,
    (int Tick, bool IsFled)? Interruption
)
{
    /// <summary>The current battle, up to this tick.</summary>
    public static PlayedBattle SoFar()
    {
        var (battle, server) = (BattleManager.Instance, BattleServerModel.Instance);
        return new(
            server.Start!,
            ProtoBuf.Serializer.DeepClone(server.dBattleResult!),
            [.. server.battleResultLogList],
            server.BattleStartTick,
            battle.Scheduler.Tick,
            battle.Interruption
        );
    }

    /// <summary>Where the other one first departs from this one; null when they are the same battle.</summary>
    public string? DifferenceTo(PlayedBattle other)
    {
        for (var i = 0; i < Math.Max(Log.Count, other.Log.Count); i++)
        {
            var (mine, theirs) = (Log.ElementAtOrDefault(i), other.Log.ElementAtOrDefault(i));
            if (mine == null || mine.logType != theirs?.logType || !mine.@params.SequenceEqual(theirs.@params))
                return $"Entry {i} of the detail log is {Describe(theirs)} instead of {Describe(mine)}.";
        }
        return Outcome() == other.Outcome() ? null : $"The outcome is {other.Outcome()} instead of {Outcome()}.";
    }

    static string Describe(DBattleResultLog? entry) => entry == null ? "missing" : $"{entry.logType} [{string.Join(", ", entry.@params)}]";

    string Outcome()
    {
        var left = Record.waves.SelectMany(static wave => wave.monsters).Select(static monster => monster.endHp);
        return $"win {Record.isWin}, combo {Record.highestCombo}, hit points [{string.Join(", ", left)}]";
    }
}
