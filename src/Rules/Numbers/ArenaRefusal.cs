/// <summary>Why there is no duel.</summary>
public static class ArenaRefusal
{
    public const int NobodyFound = 1;

    /// <summary>Somebody else raids the opponent, or a shield is up.</summary>
    public const int OpponentGone = 2;
}
