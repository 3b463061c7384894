/// <summary>Why another player's team is fought. Every request of the arena names it.</summary>
public enum PvpBattleType
{
    Raids = 1,

    /// <summary>An outpost of the campaign.</summary>
    PvpStage,

    /// <summary>A revenge.</summary>
    BattleLog,
}
