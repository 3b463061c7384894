namespace BattleServerTeamData;

/// <summary>A hero as he enters a battle, on either side, with his troop and his artifact.</summary>
public class BattleSHero
{
    public ConfHero ConfHeroData = null!;
    public ConfTroops? ConfTroopData;
    public DBattleHero Dhero = null!;
    public List<int> TalentsList = [];
    public EquipmentSData? equipmentSData;

    public static BattleSHero Of(DBattleHero record)
    {
        var hero = new BattleSHero();
        hero.Init(record);
        return hero;
    }

    /// <summary>One of the player's heroes with the troop of his slot, if there is one, and without an artifact.</summary>
    public static BattleSHero Of(DHero hero, int troopSn, int troopLevel) => Of(RecordOf(hero, troopSn, troopLevel));

    /// <summary>Another player's hero, with what he carries.</summary>
    public static BattleSHero Of(DMatchHero opponent)
    {
        var record = RecordOf(opponent.hero, opponent.troopSn, opponent.troopLevel);
        record.position = opponent.position;
        record.equipmentSn = opponent.equipmentSn;
        record.equipmentLevel = opponent.equipmentLevel;
        record.equipmentRank = opponent.equipmentRank;
        return Of(record);
    }

    /// <summary>A record without a troop gets the basic one of the hero's element.</summary>
    public void Init(DBattleHero record)
    {
        ConfHeroData = ConfHero.Get(record.sn) ?? throw new KeyNotFoundException($"There is no hero {record.sn}.");
        if (record.soldierSn == 0)
        {
            record.soldierSn = ConfHeroData.relation;
            record.soldierLevel = 1;
        }
        ConfTroopData = ConfTroops.Get(record.soldierSn);
        Dhero = record;
        TalentsList = record.talentsList;
        if (record.equipmentSn < 1)
            return;
        equipmentSData = new EquipmentSData();
        equipmentSData.Init(record.equipmentSn, record.equipmentLevel, record.equipmentRank);
    }

    public bool IsHaveEquipment() => equipmentSData != null;

    public ConfBuffUp? GetTroopBuffUp() => ConfTroopData == null ? null : ConfBuffUp.Get(ConfTroopData.buffUpID * 100 + Dhero.soldierLevel);

    public int getRank() => Dhero.rank;

    public int getLevel() => Dhero.level;

    static DBattleHero RecordOf(DHero hero, int troopSn, int troopLevel) =>
        new()
        {
            id = hero.id,
            sn = hero.confId,
            skillLevel = hero.skillLevel,
            rank = hero.rank,
            level = hero.level,
            soldierSn = troopSn,
            soldierLevel = troopLevel,
            talentsList = [.. hero.talents],
        };
}
