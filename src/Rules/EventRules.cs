public static class EventRules
{
    /// <summary>The set of levels that a player's first days open.</summary>
    public const int BeginnerLevels = 100;

    /// <summary>The player's level that opens all others.</summary>
    public static int NeededLevel => ConfGameFunction.Get("quests")?.needLevel ?? 0;
}
