/// <summary>The two rewards of a pass's level, as bits of what has been taken.</summary>
public static class PassReward
{
    public const int Free = 1;
    public const int Paid = 2;
}
