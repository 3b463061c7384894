/// <summary>
/// Chooses what flies in a hero's or troop's celebration: the costs for HeroAscended, otherwise the
/// cards used up.
/// </summary>
public enum OpenHeroAnimationType
{
    HeroLevelUp = 0,
    HeroAscended = 1,
}
