/// <summary>One troop: an owned one from the server's record, or one made from a table key and a level for show.</summary>
public class TroopData
{
    /// <summary>The server's id of an owned troop; the table key of one for show.</summary>
    public int ID { get; set; }

    public int Star { get; set; }

    public int Level { get; set; }

    public bool IsLock { get; set; }

    /// <summary>What the troop adds to its hero's power.</summary>
    public int TeamPower { get; set; }

    public int Exp { get; set; }

    public bool IsNew { get; set; }

    public ConfTroops ConfTroops { get; set; } = null!;

    public ConfTroopsUpLevel? ConfTroopsUpLevel { get; set; }

    public ConfBuffUp? ConfBuffUp { get; set; }

    public DTroop? DTroop { get; set; }

    /// <summary>One of the five that every hero has without owning them.</summary>
    public bool IsBasic => ID <= Elements.Count;

    /// <summary>The lowest normal team that holds the troop; one that is in none sorts last.</summary>
    public static int TeamSort(TroopData troop) => EditTeamNewModel.SortKey(EditTeamNewModel.Instance.GetTroopInTeamList(troop.ID, true));

    public void InitDataByDTroop(DTroop troop)
    {
        InitTroopDataBySnAndLevel(troop.confId, troop.level);
        DTroop = troop;
        ID = troop.id;
        Exp = troop.exp;
        IsLock = troop.locked;
        IsNew = troop.isNew;
        ConfTroopsUpLevel = LevelRow(Level);
        ConfBuffUp = BonusRow(Level);
    }

    public void InitTroopDataBySnAndLevel(int sn, int level)
    {
        ConfTroops = ConfTroops.Get(sn) ?? throw new KeyNotFoundException($"There is no troop {sn}.");
        ID = ConfTroops.sn;
        Level = level;
        Star = ConfTroops.star;
        TeamPower = TroopRules.Power(ConfTroops, level);
    }

    public void InitDataByListID(int listID, int level) => InitTroopDataBySnAndLevel(listID, level);

    public void ClearNewState() => IsNew = false;

    public ConfTroopsUpLevel? LevelRow(int level) => TroopRules.LevelRow(ConfTroops, level);

    public ConfBuffUp? BonusRow(int level) => TroopRules.BonusRow(ConfTroops, level);
}
