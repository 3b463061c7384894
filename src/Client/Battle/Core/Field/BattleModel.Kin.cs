// Families, whose members strengthen each other, and realms, whose members cast a skill when they are hurt or die.
public partial class BattleModel
{
    /// <summary>The level of a family's skill by the number of its members.</summary>
    public static readonly Dictionary<int, int> FamilyConfDic = new()
    {
        [2] = 1,
        [3] = 2,
        [4] = 3,
        [5] = 4,
    };

    /// <summary>The level of a realm's skill by the number of its different members.</summary>
    public static readonly Dictionary<int, int> RealmConfDic = new()
    {
        [1] = 1,
        [2] = 2,
        [3] = 3,
        [4] = 3,
        [5] = 3,
    };

    // Ordered: the families cast as their first members stand.
    readonly OrderedDictionary<int, List<BattleHuman>> FamilyTeamHeroDic = [];
    readonly OrderedDictionary<int, List<BattleHuman>> FamilyTeamEnemyDic = [];
    readonly HashSet<(int Realm, int Sn)> RealmTeamHeroDic = [];
    readonly HashSet<(int Realm, int Sn)> RealmTeamEnemyDic = [];

    /// <summary>Below this percentage of his hit points a fighter casts the skill of a realm of kind 2.</summary>
    public int RealMSkillHpRate { get; } = ConfConstants.Int("REALM_LOW_HEALTH_TRIGGER");

    public int CheckHeroFamilyNum(int family) => FamilyTeamHeroDic.GetValueOrDefault(family)?.Count ?? 0;

    public int CheckEnemyFamilyNum(int family) => FamilyTeamEnemyDic.GetValueOrDefault(family)?.Count ?? 0;

    public int CheckHeroRealmNum(int realm) => RealmTeamHeroDic.Count(member => member.Realm == realm);

    public int CheckEnemyRealmNum(int realm) => RealmTeamEnemyDic.Count(member => member.Realm == realm);

    /// <summary>Casts the fighter's realm skill; whoever gets it shows it.</summary>
    public HeroBattleSkill? ActiveSkillAttack(BattleHuman fighter, Action? callBack)
    {
        var members = fighter.IsEnemy ? CheckEnemyRealmNum(fighter.RealMId) : CheckHeroRealmNum(fighter.RealMId);
        // The tutorial's battles count no members.
        var level = RealmConfDic[Math.Clamp(members, 1, RealmConfDic.Count)];
        return CastKept(fighter, fighter.ActiveSkillId, level, "英雄根据active触发技能完毕。。。 ", callBack);
    }

    public bool IsInRealMHpBuff(BattleHuman fighter) => IsLow(fighter, fighter.getHp());

    public bool IsCanUseRealMHpSkill(BattleHuman fighter, int oldHp) => IsInRealMHpBuff(fighter) && !IsLow(fighter, oldHp);

    public bool IsCanClearRealMHpBuff(BattleHuman fighter, int oldHp) => !IsInRealMHpBuff(fighter) && IsLow(fighter, oldHp);

    /// <summary>Casts the realm skill of a fighter who has fallen below the rate, if it is due.</summary>
    public HeroBattleSkill? UseSkill_HurtHp(BattleHuman fighter)
    {
        if (!HasHp(fighter) || fighter.ActiveSkillId < 1 || !fighter.IsTriggerActiveSkill2)
            return null;
        fighter.IsTriggerActiveSkill2 = false;
        return ActiveSkillAttack(fighter, null);
    }

    /// <summary>Casts what is due for fighters below the rate: one skill a realm, heroes first.</summary>
    public List<HeroBattleSkill> CheckRealMSkill2()
    {
        var cast = new OrderedDictionary<int, HeroBattleSkill>();
        foreach (var fighter in Living())
        {
            if (!cast.ContainsKey(fighter.RealMId) && UseSkill_HurtHp(fighter) is { } skill)
                cast[fighter.RealMId] = skill;
        }
        return [.. cast.Values];
    }

    /// <summary>Takes back the realm buffs of fighters who have recovered; the action shows it. Null when there were none.</summary>
    public Action? CheckRealMSkill2_ClearBuff()
    {
        var cleared = new HashSet<int>();
        foreach (var fighter in Living())
        {
            if (!cleared.Contains(fighter.RealMId) && ClearRealmBuff_ReveiveHp(fighter))
                cleared.Add(fighter.RealMId);
        }
        return cleared.Count > 0 ? RefreshBuffUI : null;
    }

    public bool ClearRealmBuff_Dead(BattleHuman fighter) => !HasHp(fighter) && fighter.ActiveSkillId >= 1 && ClearRealmBuff(fighter);

    /// <summary>Casts the last skills of the fallen of realms of kind 3; the action shows each, and then its caster's death.</summary>
    public Action RoundRealmDeadSkill()
    {
        var shows = new List<Action>();
        foreach (var fighter in (BattleHuman[])[.. enemies, .. GetAllHerosData_Unnull()])
        {
            if (HasHp(fighter) || !fighter.IsTriggerActiveSkill3)
                continue;
            fighter.IsTriggerActiveSkill3 = false;
            var skill = ActiveSkillAttack(fighter, null);
            shows.Add(() =>
            {
                skill?.playEffect();
                // His own skill may have raised him.
                if (!HasHp(fighter))
                    fighter.kill();
            });
        }
        return () => shows.ForEach(EventHelper.Instance.Do);
    }

    /// <summary>Somebody on the field belongs to a realm; without one nothing of a realm can be due.</summary>
    public bool HasRealms() => heros.Exists(static hero => hero?.RealMId > 0) || enemies.Exists(static enemy => enemy.RealMId > 0);

    public void RefreshBuffUI() => Living().ForEach(static fighter => fighter.refreshBuffUI());

    bool IsLow(BattleHuman fighter, long hp) => (float)hp / fighter.getMaxHp() * 100 < RealMSkillHpRate;

    public bool ClearRealmBuff_ReveiveHp(BattleHuman fighter)
    {
        if (!HasHp(fighter) || fighter.ActiveSkillId < 1 || !fighter.IsTriggerActiveSkill2Clear)
            return false;
        fighter.IsTriggerActiveSkill2Clear = false;
        return ClearRealmBuff(fighter);
    }

    /// <summary>The buffs stay while anybody else of his side is below the rate.</summary>
    bool CheckRealmClearBuff(BattleHuman fighter) =>
        !Sides.Living(fighter.IsEnemy).Exists(other => other != fighter && IsInRealMHpBuff(other));

    bool ClearRealmBuff(BattleHuman fighter)
    {
        if (!CheckRealmClearBuff(fighter))
            return false;
        foreach (var holder in Living())
            holder.ClearBuffWithSkillId(fighter.ActiveSkillId);
        return true;
    }

    void UpdateHeroFamily() => CountFamilies(GetAllHerosData_Unnull(), static hero => hero.confHero.family, FamilyTeamHeroDic);

    void UpdateEnemyFamily() =>
        CountFamilies(enemies, static enemy => enemy.confHero?.family ?? enemy.confMonster!.family, FamilyTeamEnemyDic);

    void UpdateHeroRealm() => CountRealms(GetAllHerosData_Unnull(), RealmTeamHeroDic);

    void UpdateEnemyRealm() => CountRealms(enemies, RealmTeamEnemyDic);

    void CountFamilies<T>(List<T> side, Func<T, int> familyOf, OrderedDictionary<int, List<BattleHuman>> families)
        where T : BattleHuman
    {
        families.Clear();
        foreach (var fighter in side)
        {
            if (start.HasFamily && familyOf(fighter) is > 0 and var family && !families.TryAdd(family, [fighter]))
                families[family].Add(fighter);
        }
    }

    static void CountRealms(IEnumerable<BattleHuman> side, HashSet<(int, int)> realms)
    {
        realms.Clear();
        realms.UnionWith(side.Where(static fighter => fighter.RealMId > 0).Select(static fighter => (fighter.RealMId, fighter.GetConfSn)));
    }

    void CastFamilySkills(OrderedDictionary<int, List<BattleHuman>> families)
    {
        foreach (var (family, members) in families)
        foreach (var member in members)
            UseFamilySkill(family, member, members.Count);
    }

    /// <summary>Each member of a family of two or more gets its skill.</summary>
    void UseFamilySkill(int family, BattleHuman member, int members)
    {
        if (!FamilyConfDic.TryGetValue(members, out var level) || ConfFamily.Get(family) is not { } row)
            return;
        (member as BattleHeroData)?.RefreshFamilyIcon();
        CastUnseen(row.passiveSkillId1, member.IsEnemy, level, member);
    }
}
