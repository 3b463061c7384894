/// <summary>The names by which the table of resources and the player's model know what a player owns.</summary>
public static class TokenType
{
    public const string Gem = "Gem";
    public const string Food = "Food";

    /// <summary>Iron.</summary>
    public const string Mineral = "Mineral";
    public const string Recruit = "Recruit";
    public const string Ore = "Ore";
    public const string Exp = "Exp";
    public const string Exp_Vip = "Exp_Vip";
    public const string PveEnergy = "PveEnergy";
    public const string RaidEnergy = "RaidEnergy";
    public const string BossEnergy = "BossEnergy";

    /// <summary>The tower's energy.</summary>
    public const string BT = "BabylonTower";
}
