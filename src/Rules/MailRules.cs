public static class MailRules
{
    /// <summary>The kind of letter that announces a new version and links to it.</summary>
    public const int UpdateNotice = 4;
}
