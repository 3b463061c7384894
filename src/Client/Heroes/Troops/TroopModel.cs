/// <summary>The player's troops by their id. The server's messages fill it.</summary>
public class TroopModel : DataDictionary<int, TroopData>, IPlayerData
{
    public static readonly TroopModel Instance = new();

    /// <summary>The owned troop, or the basic troop of the relation when there is none with that id.</summary>
    public TroopData GetHeroCarryTroopData(int troopId, int relation)
    {
        if (GetDataByKey(troopId) is { } troop)
            return troop;
        var basic = new TroopData();
        basic.InitDataByListID(relation, 1);
        return basic;
    }

    /// <summary>The best troop for a hero of the relation that the team doesn't use yet; else the relation's basic troop.</summary>
    public int GetTeamTroopID(Dictionary<int, int> teamTroops, int relation, int troopLimitStar) =>
        GetSameRelationTroops(relation)
            .Where(troop => troop.ConfTroops.star <= troopLimitStar && !teamTroops.ContainsValue(troop.ID))
            .OrderByDescending(troop => troop.Star)
            .ThenByDescending(troop => troop.Level)
            .ThenBy(troop => troop.ConfTroops.sn)
            .FirstOrDefault()
            ?.ID
        ?? relation;

    public List<TroopData> GetSameRelationTroops(int relation) =>
        GetAllValues().Where(troop => troop.ConfTroops.relation == relation).ToList();

    public bool HasTroopData(int sn) => GetAllValues().Any(troop => troop.ConfTroops.sn == sn);

    public void ClearNewState()
    {
        // A lost line empties the store before the window that shows it closes.
        if (!IsInit)
            return;
        foreach (var troop in GetAllValues())
            troop.ClearNewState();
    }

    void IPlayerData.ClearData() => Clear();
}
