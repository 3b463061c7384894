/// <summary>
/// Numbers four keys for sorting heroes; an unset value means Power.
/// </summary>
public enum HeroListSortType
{
    Power = 0,
    Element = 1,
    Name = 2,
    Class = 3,
}
