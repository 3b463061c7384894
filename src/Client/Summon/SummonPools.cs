/// <summary>What a pool's row says about it. Its priority is its place in the list, and also tells some pools apart.</summary>
public static class SummonPools
{
    public const int FreePriority = 100;
    public const int TroopPriority = 200;
    public const int NewTroopPriority = 210;
    public const int HeroPriority = 300;
    public const int FeaturedPriority = 400;
    public const int MonthPriority = 600;

    public static SummonTypeEnum Kind(this ConfSummonGroups pool) => (SummonTypeEnum)pool.mutex;

    public static bool IsFeatured(this ConfSummonGroups pool) => pool.Kind() == SummonTypeEnum.Hero && pool.priority == FeaturedPriority;

    /// <summary>1 to 5 for the gates of one element, else 0.</summary>
    public static int Element(this ConfSummonGroups pool) => pool.sn is > 40000 and <= 40000 + Elements.Count ? pool.sn - 40000 : 0;

    /// <summary>What it is good for, or from when on.</summary>
    public static string TipText(this ConfSummonGroups pool) =>
        pool.Kind() == SummonTypeEnum.Artifact && !ArtifactModel.Instance.IsOpen
            ? TextOf("summon_artifact_later", ArtifactModel.LevelNeeded)
            : TextOf(pool.tip);

    /// <summary>How often the player can pull with the tokens that they hold.</summary>
    public static int TokenPulls(this ConfSummonGroups pool) =>
        pool.tokenCnt > 0 ? ItemModel.Instance.GetItemNumber(pool.tokenSn) / pool.tokenCnt : 0;
}
