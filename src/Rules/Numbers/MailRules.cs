public static class MailRules
{
    /// <summary>The kind of letter that announces a new version and links to it.</summary>
    public const int UpdateNotice = 4;

    /// <summary>The servers have done what the player wanted of a letter.</summary>
    public const int Done = 1;
}
