/// <summary>The builder that everybody has, and the one that comes with a VIP card.</summary>
public static class BuilderId
{
    public const int Free = 1;
    public const int Hired = 2;
}
