/// <summary>Heroes of one kind are equal, whatever their levels.</summary>
public class HeroComparer : IEqualityComparer<HeroData>
{
    public bool Equals(HeroData? x, HeroData? y) => x?.ConfHero.sn == y?.ConfHero.sn && x?.ConfHero.relation == y?.ConfHero.relation;

    public int GetHashCode(HeroData? obj) => obj?.ConfHero.sn ?? 0;
}
