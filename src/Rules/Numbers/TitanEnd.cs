/// <summary>Why a hunt counts as won.</summary>
public static class TitanEnd
{
    public const int Slain = 1;
    public const int AlsoSlain = 2;
}
