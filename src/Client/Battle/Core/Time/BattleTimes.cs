/// <summary>The seconds that the rounds wait for what the views show. They wait as long without views.</summary>
public static class BattleTimes
{
    /// <summary>The heroes walk on to the next wave.</summary>
    public const float Road = 1.6f;

    /// <summary>A wave's enemies fade in.</summary>
    public const float EnemyEntry = 0.3f;

    /// <summary>The dark layer leaves the board before the player may move.</summary>
    public const float TurnOpening = 0.1f;

    /// <summary>A card stands on its tile before it flies.</summary>
    public const float CardRest = 0.12f;

    /// <summary>A point of power flies from a landed card to its hero.</summary>
    public const float PowerPoint = 0.6f;

    /// <summary>A boss shudders and bursts before he falls as others do.</summary>
    public const float BossBurst = 1.1f;

    /// <summary>From an enemy's fall until his loot lies there; by then he is gone.</summary>
    public const float Fall = 0.9f;

    /// <summary>The loot lies for a moment and flies to its counters.</summary>
    public const float LootFlight = 1.5f;

    /// <summary>The last hero has fallen; the defeat follows.</summary>
    public const float BeforeDefeat = 0.8f;

    /// <summary>The heroes have risen again; their turn follows.</summary>
    public const float AfterRevive = 0.5f;

    /// <summary>The sign of victory or defeat. Only a view makes the battle wait for it, and the player may skip it.</summary>
    public const float Ending = 2.4f;
}
