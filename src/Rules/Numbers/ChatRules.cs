public static class ChatRules
{
    /// <summary>The answer to whoever has no such room.</summary>
    public const uint NotOpen = 1;

    /// <summary>The room type of every alliance's own channel.</summary>
    public const uint AllianceRoom = 1000;

    /// <summary>A line's content type: a player's words, or an event of the alliance as JSON.</summary>
    public const uint PlayerLine = 0;
    public const uint EventLine = 2;

    /// <summary>Changes of the block list.</summary>
    public const int Block = 0;
    public const int Unblock = 1;
}
