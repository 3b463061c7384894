/*
 * Works the artifact, talents and troop of a hero's record into his battle values, and lets other
 * code read the bonuses back. BecomeHero applies the three in that order to maxHp, atk and def,
 * which the caller must already have set to their base values, and sums ReviceAdd, CritAdd and
 * PowerAdd on the way. These sums are added to and not reset here, so a second call on the same
 * fighter would count them twice. The getters for artifact values read the record at each call and
 * fall back to 0, null, false or an empty text without one.
 */
using static TalentModel;

// What artifact, talents and troop add to a player's hero.
public abstract partial class BattleHuman
{
    const int FULL_PERCENT = BattleUtils.FULL_PERCENT;

    public int CritAdd;
    public int ReviceAdd;
    public int PowerAdd;

    /// <summary>The troop's chance to pierce a defence buff.</summary>
    public int Ranger_Damage;

    public Dictionary<StatType, int>? TalentsAddDictionary;

    public int GetCritAdd() => CritAdd;

    public int GetReviceAdd() => ReviceAdd;

    public int GetPowerAdd() => PowerAdd;

    public int GetRanger_DamageAdd() => Ranger_Damage;

    public EquipmentSData? GetEquipmentSData() => heroData?.equipmentSData;

    public ConfBuffUp? GetTroopBuffData() => heroData?.GetTroopBuffUp();

    public bool IsAddEquipmentSkillLevel() => GetEquipmentSData()?.SpecialSkillAddLevel > 0;

    // A minion strikes with its owner's artifact, but has none of its skills.
    public int GetElementDamage(int targetRelation) => Bearer.GetEquipmentSData()?.ElementalDamage[targetRelation - 1] ?? 0;

    public int GetEquipmentSkillDamageValue() => Bearer.GetEquipmentSData()?.SkillDamageValue ?? 0;

    public int GetEquipmentAttackDamageValue() => Bearer.GetEquipmentSData()?.AttackDamageValue ?? 0;

    public int GetEquipmentCritDamageValue() => GetEquipmentSData()?.CritDamageValue ?? 0;

    public int GetEquipmentSkillPerId() => GetEquipmentSData()?.SkillPer ?? 0;

    public int GetEquipmentSkillResistId() => GetEquipmentSData()?.SkillResisit ?? 0;

    public int GetEquipmentSkillTalentId() => GetEquipmentSData()?.SkillTalent ?? 0;

    public ConfImpact? GetEquipmentSkillTalentImpact() => GetEquipmentSData()?.SkillConfImpact;

    public string GetEquipmentSkillTalentEffect() => GetEquipmentSData()?.SkillTalentEffect ?? "";

    /// <summary>Takes over a hero's row and record. Each bonus multiplies what the one before has left.</summary>
    protected void BecomeHero(ConfHero row, BattleSHero record)
    {
        // Set before the steps below, because GetTroopBuffData finds the troop through heroData.
        heroData = record;
        confSn = row.sn;
        confStar = row.star;
        commonSkillId = row.atkSkill;
        RealSkillId = row.specialSkill;
        JoinRealm(row.realm);
        // With FULL_PERCENT at 100, an atk of 1000 and 100 from the artifact make 1100; a talent
        // AtkRate of 1000 raises that to 1210 and an AtkNum of 50 to 1260; a troop buff1 of 20
        // ends at 1512.
        AddEquipmentData(record);
        TalentsAddDictionary = TalentModel.Instance.GetTalentAddition(record.TalentsList, out TalentsSkillId, out TalentsSkillLv);
        AddTalentsBonus(TalentsAddDictionary);
        AddTroopBuff();
        InitResistBuff(row.resist);
        SetManaStack(row.manaStack);
    }

    void AddEquipmentData(BattleSHero data)
    {
        if (data.equipmentSData is not { } artifact)
            return;
        atk += artifact.GetAtkEquipment();
        def += artifact.GetDefEquipment();
        maxHp += artifact.GetHpEquipment();
        // These three are divided by 10 before they join the sums, and the remainder is dropped:
        // 25 adds 2.
        ReviceAdd += artifact.TreatmentValue / 10;
        CritAdd += artifact.CritValue / 10;
        PowerAdd += artifact.MagicRecoverValue / 10;
        SkillLevel += artifact.SpecialSkillAddLevel;
    }

    void AddTalentsBonus(Dictionary<StatType, int> talents)
    {
        ReviceAdd += Percent(StatType.ReviceAddRate);
        PowerAdd += Percent(StatType.PowerAddRate);
        CritAdd += Percent(StatType.CritAddRate);
        // The flat number is added after the percentage, so the talents' own rate doesn't scale
        // it, but the troop's later one does.
        maxHp = maxHp * (FULL_PERCENT + Percent(StatType.HpRate)) / 100 + talents.GetValueOrDefault(StatType.HpNum);
        atk = atk * (FULL_PERCENT + Percent(StatType.AtkRate)) / 100 + talents.GetValueOrDefault(StatType.AtkNum);
        def = def * (FULL_PERCENT + Percent(StatType.DefRate)) / 100 + talents.GetValueOrDefault(StatType.DefNum);

        // A rate of 1550 gives 15, as the remainder is dropped; a talent that he lacks gives 0.
        int Percent(StatType rate) => talents.GetValueOrDefault(rate) / 100;
    }

    void AddTroopBuff()
    {
        if (GetTroopBuffData() is not { } troop)
            return;
        atk = atk * (FULL_PERCENT + troop.buff1) / 100;
        def = def * (FULL_PERCENT + troop.buff2) / 100;
        maxHp = maxHp * (FULL_PERCENT + troop.buff3) / 100;
        // Added undivided, so the troop's values are already in the unit of the sums, unlike those
        // of artifact and talents.
        ReviceAdd += troop.buff4;
        CritAdd += troop.buff5;
        PowerAdd += troop.buff6;
        Ranger_Damage += troop.buff7;
    }
}
