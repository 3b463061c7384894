/// <summary>Whether a player likes the game.</summary>
public static class RateAnswer
{
    /// <summary>Not asked yet.</summary>
    public const int None = 0;
    public const int Yes = 1;
    public const int No = 2;
    public const int Declined = 3;
}
