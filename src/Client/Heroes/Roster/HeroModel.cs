/// <summary>The player's heroes by their id. The server's messages fill it.</summary>
public class HeroModel : DataDictionary<int, HeroData>, IPlayerData
{
    public static readonly HeroModel Instance = new();

    // The choice of cards for an evolution. Only a patch makes one; the heroes' cards obey it.

    public Dictionary<int, int> _dicHeroIDs = [];
    public HeroData? m_RemainOldHeroData;

    public bool IsMainCardEnough { get; set; }

    public bool IsAllDataFull { get; set; }

    public bool IsAssistantCardEnough { get; set; }

    public bool IsItemUseEnough { get; set; }

    public bool IsSelectHero(int id) => _dicHeroIDs.ContainsKey(id);

    public bool IsSameNameCard(HeroData hero) => hero.ConfHero.sn == m_RemainOldHeroData?.ConfHero.sn;

    public bool IsAssistantCard(HeroData hero) =>
        m_RemainOldHeroData?.ConfHero is { } evolving && hero.ConfHero.relation == evolving.relation && hero.ConfHero.star == evolving.star;

    /// <summary>For the patch that brings evolution.</summary>
    public void SCHeroGrowUp(SCHeroGrowUp message) { }

    /// <summary>The light behind a hero of that element.</summary>
    public string GetEffectName(int relation) => $"hero_effect_bg_light_{Elements.ColourOf(relation)}";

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
        // A lost line empties the store before the window that shows it closes.
        if (!IsInit)
            return;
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

    void IPlayerData.ClearData()
    {
        Clear();
        _dicHeroIDs.Clear();
        m_RemainOldHeroData = null;
    }
}
