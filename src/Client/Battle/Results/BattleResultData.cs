/// <summary>What the result window of a level or a sweep shows.</summary>
public sealed record BattleResultData
{
    /// <summary>The event; 0 in the campaign.</summary>
    public int Id { get; init; }

    /// <summary>The level.</summary>
    public int MissonID { get; init; }

    public bool IsWin { get; init; }

    public DDropInfo? DDropInfo { get; init; }

    /// <summary>False when the window comes back and has shown it all before.</summary>
    public bool IsShowEffect { get; init; } = true;

    public int BattleType { get; init; } = global::BattleType.STAGE_LEVEL;

    public bool IsCampaign => BattleType == global::BattleType.STAGE_LEVEL;

    public bool watchVideoReward { get; init; }

    public bool IsFirst { get; init; }

    public static BattleResultData Of(SCBattleResult reply) =>
        new()
        {
            MissonID = (int)reply.targetId,
            IsWin = reply.win,
            DDropInfo = reply.dropInfo,
            BattleType = reply.battleType,
            watchVideoReward = reply.watchVideoReward,
        };
}
