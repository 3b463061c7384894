/// <summary>What a workshop counts down.</summary>
public static class WorkshopTimer
{
    public const int Research = 1;
    public const int Production = 2;
}
