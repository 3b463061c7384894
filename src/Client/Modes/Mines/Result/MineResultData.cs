/// <summary>What the result window of a fight for a mine shows.</summary>
public sealed record MineResultData
{
    public int targetId { get; init; }

    public bool isWin { get; init; }

    /// <summary>
    /// Null when the reply carries no loot; the result window then shows its empty text.
    /// </summary>
    public DDropInfo? dDropInfo { get; init; }

    public int battleType { get; init; }

    public MineBattleType mineBattleType { get; init; }

    public long mineBattleParam { get; init; }

    public int medalChange { get; init; }

    /// <summary>
    /// True unless set otherwise, and Of does not set it, so after a battle the loot comes in one
    /// by one.
    /// </summary>
    public bool IsShowEffect { get; init; } = true;

    public bool canWatchVideo { get; init; }

    /// <summary>
    /// The battle type is cast without a check, so a number outside the enum is kept as it is.
    /// </summary>
    public static MineResultData Of(SCBattleResult reply) =>
        new()
        {
            targetId = (int)reply.targetId,
            isWin = reply.win,
            dDropInfo = reply.dropInfo,
            battleType = reply.battleType,
            mineBattleType = (MineBattleType)reply.pvpBattleType,
            mineBattleParam = reply.pvpBattleParam,
            medalChange = reply.medalChange,
            canWatchVideo = reply.canWatchVideo,
        };
}
