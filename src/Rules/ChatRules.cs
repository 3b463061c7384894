public static class ChatRules
{
    /// <summary>The answer to whoever has no such room.</summary>
    public const uint NotOpen = 1;
}
