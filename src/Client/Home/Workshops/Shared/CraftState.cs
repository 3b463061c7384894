/// <summary>Where a formula stands in one workshop.</summary>
public enum CraftState
{
    None,

    /// <summary>The building's level is too low.</summary>
    Lock,
    Research,
    Researching,

    /// <summary>Another building researches it.</summary>
    ResearchWaiting,
    ResearchDone,
    Craft,
    Crafting,
    CraftDone,
}
