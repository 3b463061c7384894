/// <summary>
/// Numbers a letter's state; an int left at its default 0 means unread.
/// </summary>
public static class MailStatus
{
    public const int Unread = 0;
    public const int Read = 1;
    public const int Deleted = 2;
}
