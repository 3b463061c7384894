/// <summary>What an invitation earns either side, and how a friend's code is refused.</summary>
public static class InviteReward
{
    public const int ForInviting = 1;
    public const int ForBeingInvited = 2;

    /// <summary>The row of the table for who was invited.</summary>
    public const int InvitedRow = 100;
    public const int WrongCode = 638;
    public const int AlreadyInvited = 639;
    public const int LastWrongCode = 640;
    public const int LevelTooHigh = 1052;
}
