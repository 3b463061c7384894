/// <summary>The kinds of impacts, as the table of impacts numbers them.</summary>
public static class ImpactType
{
    public const int LAST_HURT = 2;
    public const int LAST_RECOVER = 4;
    public const int LAST_POWER = 6;
    public const int LAST_HURT_PLUS = 80;
    public const int LAST_HURT_ADD_RATE = 110;

    /// <summary>They act once a round, and tips tell the sum of all rounds; so they do for the two lists below.</summary>
    public static readonly int[] TipsAddList = [LAST_HURT, LAST_RECOVER, LAST_HURT_PLUS, LAST_HURT_ADD_RATE];

    public static readonly int[] IMPACT_EXTRA_LASTHURT = [53, 54, 55, 56, 57];

    public static readonly int[] IMPACT_EXTRA_LASTHURT_PLUS = [81, 82, 83, 84, 85];
}
