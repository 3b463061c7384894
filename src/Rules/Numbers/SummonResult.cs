/// <summary>What a pull has brought. Rewards number the same things by their <see cref="BonusType"/>.</summary>
public static class SummonResult
{
    public const int Hero = 0;
    public const int Troop = 1;
    public const int Artifact = 2;
}
