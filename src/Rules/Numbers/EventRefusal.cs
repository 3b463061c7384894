/// <summary>Why a level of an event doesn't begin.</summary>
public static class EventRefusal
{
    public const int Over = 1;
    public const int NotAllowed = 2;
    public const int Closed = 4;

    /// <summary>The player is told nothing.</summary>
    public const int Ignored = 10;
}
