/// <summary>How the keys of the tarot are earned.</summary>
public static class TarotKeys
{
    public const int ForAdverts = 1;
    public const int ForGems = 2;
}
