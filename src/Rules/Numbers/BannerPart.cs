/// <summary>What a row of the table of alliance flags is.</summary>
public static class BannerPart
{
    public const int Cloth = 1;
    public const int Sign = 2;
}
