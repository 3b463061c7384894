/// <summary>The player's heroes by their id. The server's messages fill it.</summary>
public class HeroModel : DataDictionary<int, HeroData>
{
    public static readonly HeroModel Instance = new();

    /// <summary>There is no room for another hero.</summary>
    public bool HeroBagIsEnough() => Length >= PlayerModel.Instance.MaxHeroBagNum;

    /// <summary>Computes all heroes anew, after the server switched talents on or off. A login's switches come before its heroes.</summary>
    public void RefreshHeroData()
    {
        if (!IsInit)
            return;
        foreach (var hero in GetAllValues())
            hero.RefreshHeroData();
    }

    public void ClearNewState()
    {
        foreach (var hero in GetAllValues())
            hero.ClearNewState();
    }

    /// <summary>Adds a hero without the server, for the first tutorial.</summary>
    public void AddLocalityData(DHero hero)
    {
        var data = new HeroData();
        data.InitData(hero);
        Add(data.ID, data);
    }

    public void RemoveLocalityData(int id) => Remove(id);

    /// <summary>The first hero with a table key, or null.</summary>
    public HeroData? GetGuideHero(int sn) => GetAllValues().FirstOrDefault(hero => hero.ConfHero.sn == sn);
}
