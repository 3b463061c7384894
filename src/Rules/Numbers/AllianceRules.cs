public static class AllianceRules
{
    public const int MostMembers = 30;

    /// <summary>In a war, a member has half of them from its begin and the others from its middle.</summary>
    public const int MostAttacks = 6;

    /// <summary>So many harpoons count in one battle against a titan.</summary>
    public const int MostHarpoons = 5;
}
