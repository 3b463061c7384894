/// <summary>What happens to a member's defence right now.</summary>
public enum WarStatus
{
    Free,
    InBattle,

    /// <summary>An attacker chooses a team against it.</summary>
    Locked,
    Down,
}
