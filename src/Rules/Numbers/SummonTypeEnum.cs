/// <summary>The kinds of pools, which their table calls mutex. From the fifth on each has a window of its own.</summary>
public enum SummonTypeEnum
{
    Common = 1,
    Soldier = 2,
    Hero = 3,
    ElementHero = 4,
    Atlan_Northland = 5,
    Artifact = 6,
    Tavern_S2 = 7,
    Lemuria_S3 = 8,
    BabylonTower = 9,
}
