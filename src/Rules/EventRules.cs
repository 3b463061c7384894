public static class EventRules
{
    /// <summary>The set of levels that a player's first days open.</summary>
    public const int BeginnerLevels = 100;
}
