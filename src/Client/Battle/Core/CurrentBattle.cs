/// <summary>One battle runs at a time. This is where its fighters and skills find it.</summary>
public static class CurrentBattle
{
    /// <summary>Set by whoever starts a battle; it stays until the next one starts.</summary>
    public static IBattle Driver { get; set; } = BattleManager.Instance;

    public static BattleScheduler Scheduler => Driver.Scheduler;

    public static IBattleView? View => Driver.View;

    /// <summary>Null before the first battle.</summary>
    public static BattleRules? Rules => BattleRules.Of(Driver.currentBattleType);

    /// <summary>The field of a battle that is played by the game's own rules.</summary>
    public static BattleModel Model => Driver.battleInfo!;
}
