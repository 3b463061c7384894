public enum HeroUseType
{
    NONE = 0,

    /// <summary>He is no material for the evolution at hand.</summary>
    HERO_EVOLUTION_UNUSE = 1,
}
