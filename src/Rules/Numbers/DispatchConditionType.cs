public enum DispatchConditionType
{
    Relation = 1,
    Class,
    Star,
    Rank,

    /// <summary>It has a look, but no errand can ask for it.</summary>
    EvolutionLevel,
}
