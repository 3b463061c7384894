/// <summary>What happens to a member's defence right now.</summary>
public enum WarStatus
{
    Free,
    InBattle,

    /// <summary>An attacker chooses his team against it.</summary>
    Locked,
    Down,
}
