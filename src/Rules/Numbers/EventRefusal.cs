/// <summary>Why a level of an event doesn't begin.</summary>
public static class EventRefusal
{
    /// <summary>The game says so.</summary>
    public const int Over = 1;

    /// <summary>The game goes back to the events' map.</summary>
    public const int NotAllowed = 2;
    public const int Closed = 4;

    /// <summary>The player is told nothing.</summary>
    public const int Ignored = 10;
}
