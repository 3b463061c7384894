/// <summary>How a package is paid for.</summary>
public static class SellType
{
    public const int Money = 1;
    public const int Gems = 2;
    public const int Free = 3;
}
