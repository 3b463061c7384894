/// <summary>A day of the first week, on each of which a gift waits.</summary>
public static class SignInDay
{
    /// <summary>It is the next, but perhaps not before midnight.</summary>
    public const int Open = 1;
    public const int Later = 2;
    public const int Claimed = 3;
}
