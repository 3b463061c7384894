/// <summary>What a bonus in a drop is, as the server numbers it.</summary>
public static class BonusType
{
    public const int Resource = 1;
    public const int Item = 2;
    public const int Hero = 3;
    public const int Troop = 4;
    public const int Avatar = 5;
    public const int Artifact = 6;
}
