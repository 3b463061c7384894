using static TalentModel;

/// <summary>A hero of a defence, with the wounds of earlier attacks.</summary>
public sealed record WarHeroInfo(HeroData HeroData, int CurHp, int MaxHp)
{
    public float HpShare => MaxHp > 0 ? Math.Clamp((float)CurHp / MaxHp, 0, 1) : 0;

    public static WarHeroInfo Of(DWarGridHero record)
    {
        var entry = record.hero;
        var hero = new HeroData();
        hero.InitData(entry.hero, entry.troopSn, entry.troopLevel, entry.equipmentSn, entry.equipmentLevel, entry.equipmentRank);
        return new(hero, record.hp, FullHp(hero, entry));
    }

    /// <summary>Whole numbers, in the order in which the battle works them out.</summary>
    static int FullHp(HeroData hero, DMatchHero entry)
    {
        var hp = BattleUtils.getBaseHp(hero.ConfHero, entry.hero.rank, entry.hero.level) + (hero.carryArtifact?.Hp ?? 0);
        var talents = TalentModel.Instance.GetTalentAddition(entry.hero.talents, out _, out _);
        hp = hp * (100 + talents.GetValueOrDefault(StatType.HpRate) / 100) / 100 + talents.GetValueOrDefault(StatType.HpNum);
        var troop = ConfTroops.Get(entry.troopSn) is { } row ? ConfBuffUp.Get(row.buffUpID * 100 + entry.troopLevel) : null;
        return (100 + (troop?.buff3 ?? 0)) * hp / 100;
    }
}
