/// <summary>What a workshop's costs are shown for.</summary>
public enum CraftConsumeType
{
    None,
    Research,
    Craft,
}
