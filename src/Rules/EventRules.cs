public static class EventRules
{
    /// <summary>The set of levels that a player's first days open.</summary>
    public const int BeginnerLevels = 100;

    /// <summary>Whether an event is a list of levels to be won one after the other, each once a round.</summary>
    public static bool HasLevelList(QuestMainType kind) => kind is QuestMainType.ActiveLevel or QuestMainType.Season;

    /// <summary>The player's level that opens all others.</summary>
    public static int NeededLevel => ConfGameFunction.Get("quests")?.needLevel ?? 0;
}
