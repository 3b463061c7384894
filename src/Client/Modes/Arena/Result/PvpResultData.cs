/// <summary>What the result window of a duel shows.</summary>
public sealed record PvpResultData
{
    public int targetId { get; init; }

    public bool isWin { get; init; }

    public DDropInfo? dDropInfo { get; init; }

    public int battleType { get; init; }

    public PvpBattleType pvpBattleType { get; init; }

    public long pvpBattleParam { get; init; }

    public int medalChange { get; init; }

    public bool IsShowEffect { get; init; }

    /// <summary>The player has fled, and the server's answer is still to come.</summary>
    public bool isLoading { get; init; }

    public static PvpResultData Of(SCBattleResult reply) =>
        new()
        {
            targetId = (int)reply.targetId,
            isWin = reply.win,
            dDropInfo = reply.dropInfo,
            battleType = reply.battleType,
            pvpBattleType = (PvpBattleType)reply.pvpBattleType,
            pvpBattleParam = reply.pvpBattleParam,
            medalChange = reply.medalChange,
            IsShowEffect = true,
        };
}
