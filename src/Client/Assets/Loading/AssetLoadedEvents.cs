/// <summary>What a load announces when it had to wait for a download.</summary>
public enum AssetLoadedEvents
{
    none = 0,
    e_HDHeroInfo = 1,
    count = 2,
}
