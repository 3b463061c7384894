/// <summary>What the result windows of the race and the tower show.</summary>
public sealed record ScoreResultData(QuestInfo QuestInfo, int LevelId, DDropInfo? DropInfo)
{
    public int enemyDefeated { get; init; }

    public int timeBonus { get; init; }

    public int matchBonus { get; init; }

    public int healthBonus { get; init; }

    /// <summary>What the revivals have cost.</summary>
    public int ContinuePenalty { get; init; }

    public bool IsWin { get; init; }

    /// <summary>
    /// Of leaves this at true, so a fresh battle result plays its effects; a creator that wants a
    /// still view must set it to false.
    /// </summary>
    public bool IsEffect { get; init; } = true;

    /// <summary>
    /// The penalty comes as a positive number and is subtracted: 300 + 50 + 20 + 30 - 100 gives
    /// 300. Nothing holds the sum at 0, so a large penalty can make it negative.
    /// </summary>
    public static int ScoreOf(SCBattleResult reply) =>
        reply.enemyDefeated + reply.timeBonus + reply.matchBonus + reply.healthBonus - reply.ContinuePenalty;

    public static ScoreResultData Of(SCBattleResult reply, QuestInfo quest) =>
        new(quest, (int)reply.targetId, reply.dropInfo)
        {
            IsWin = reply.win,
            enemyDefeated = reply.enemyDefeated,
            timeBonus = reply.timeBonus,
            matchBonus = reply.matchBonus,
            healthBonus = reply.healthBonus,
            ContinuePenalty = reply.ContinuePenalty,
        };
}
