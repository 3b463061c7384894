/// <summary>Why a battle against a titan doesn't begin.</summary>
public static class TitanRefusal
{
    public const int NoTitan = 1;
    public const int AnotherTitan = 2;
    public const int NoEnergy = 3;
    public const int NotAMember = 4;
    public const int NotReady = 5;
}
