/// <summary>What pays for forgetting talents.</summary>
public static class TalentReset
{
    public const int WithItem = 1;
    public const int WithGems = 2;
}
