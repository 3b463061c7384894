/// <summary>One hero: an owned one, another player's with what it carries, or one made from a table key for show.</summary>
public class HeroData
{
    /// <summary>The record that the hero was made from.</summary>
    public DHero Dhero = null!;

    /// <summary>Set only for heroes of other players and of teams.</summary>
    public TroopData? carryTroop;

    /// <summary>Set only for heroes of other players and of teams.</summary>
    public ArtifactData? carryArtifact;

    /// <summary>The server's id; 0 for a hero that is only shown.</summary>
    public int ID { get; set; }

    public bool IsLock { get; set; }

    public string Name => TextOf(ConfHero.name);

    /// <summary>The level within the rank.</summary>
    public int HeroLevel { get; set; }

    /// <summary>The level with those of the ranks before.</summary>
    public int LastHeroLevel { get; set; }

    /// <summary>The hero's power.</summary>
    public int FightNum { get; set; }

    public int Attack { get; set; }

    public int Defence { get; set; }

    public int Hp { get; set; }

    public HeroStats Stats => new(Attack, Defence, Hp);

    /// <summary>Set only for enemies of the alliance war.</summary>
    public int CurHp { get; set; }

    public int TeamCost { get; set; }

    public ConfHero ConfHero { get; set; } = null!;

    public ConfHeroUpLevel? ConfHeroUpLevel { get; set; }

    public ConfClass? ConfClass { get; set; }

    public ConfTalentClassRelation? ConfTalentClassRelation { get; set; }

    public bool IsNew { get; set; }

    public int passiveSkillId { get; set; }

    public int passiveSkillLevel { get; set; }

    /// <summary>A hero of the same family stands in the same team.</summary>
    public bool IsHaveFamily { get; set; }

    /// <summary>A sparring partner: only good for others to learn from.</summary>
    public bool IsExpCard => ConfHero.IsExpCard;

    public bool HasTalents => !IsExpCard && Dhero.rank >= TalentModel.HeroOpenTalentRankLevel;

    /// <summary>The highest level of the hero's rank.</summary>
    public int LevelCap => HeroRules.LevelCap(ConfHero, Dhero.rank);

    /// <summary>What his level takes in all; 0 at the highest of his rank.</summary>
    public int ExpToNextLevel => HeroLevel < LevelCap ? ConfHeroUpLevel?.upgradeExp ?? 0 : 0;

    public bool HasLastRank => Dhero.rank >= ConfHero.maxTitle;

    public bool CanSkillGrow => ConfHero.specialSkill != 0 && Dhero.skillLevel < ConfHero.skillMaxLv;

    /// <summary>The lowest normal team that holds the hero; who is in none sorts last.</summary>
    public static int TeamSort(HeroData hero) => EditTeamNewModel.SortKey(EditTeamNewModel.Instance.GetHeroInTeamList(hero.ID, true));

    /// <summary>Makes an owned hero.</summary>
    public void InitData(DHero hero)
    {
        SetRows(hero, hero.level);
        ID = hero.id;
        IsNew = hero.isNew;
        IsLock = hero.locked;
        SetLevel();
        SetPropertyValue();
        SetPassiveSkill();
        TeamCost = GetTeamCost(hero.rank);
        FightNum = GetPower(hero.rank, hero.skillLevel);
    }

    /// <summary>
    /// Makes a hero with the troop and the artifact that it carries. Without a troop it carries its relation's basic one.
    /// </summary>
    public void InitData(DHero hero, int troopSn, int troopLevel, int artifactSn, int artifactLevel, int artifactRank)
    {
        InitData(hero);
        IsNew = false;
        carryTroop = new TroopData();
        if (troopSn != 0)
            carryTroop.InitTroopDataBySnAndLevel(troopSn, troopLevel);
        else
            carryTroop.InitDataByListID(ConfHero.relation, 1);
        carryArtifact = new ArtifactData();
        carryArtifact.SetArtifactDataBySn(artifactSn, artifactLevel, artifactRank);
    }

    /// <summary>Makes an enemy of the alliance war.</summary>
    public void InitAllianceWarData(DHero hero, int troopSn, int troopLevel, int curHp, int artifactSn, int artifactLevel, int artifactRank)
    {
        InitData(hero, troopSn, troopLevel, artifactSn, artifactLevel, artifactRank);
        CurHp = curHp;
    }

    /// <summary>Makes a hero for show, without talents.</summary>
    public void InitDataBySn(int sn, int level, int rank)
    {
        SetRows(
            new DHero
            {
                confId = sn,
                rank = rank,
                skillLevel = 1,
            },
            level
        );
        IsLock = false;
        HeroLevel = level;
        LastHeroLevel = HeroRules.TotalLevel(ConfHero, rank, level);
        FightNum = GetPower(rank, level == 1 ? 1 : ConfHero.skillMaxLv);
        Attack = BattleUtils.getBaseAtk(ConfHero, rank, level);
        Defence = BattleUtils.getBaseDef(ConfHero, rank, level);
        Hp = BattleUtils.getBaseHp(ConfHero, rank, level);
        TeamCost = GetTeamCost(rank);
    }

    public void SetLevel()
    {
        HeroLevel = Dhero.level;
        LastHeroLevel = HeroRules.TotalLevel(ConfHero, Dhero.rank, HeroLevel);
    }

    /// <summary>Computes attack, defence and hit points with the learned talents.</summary>
    public void SetPropertyValue() => (Attack, Defence, Hp) = StatsAt(Dhero.rank, HeroLevel);

    /// <summary>What the hero would have there, with the talents he has now.</summary>
    public HeroStats StatsAt(int rank, int level)
    {
        var attack = BattleUtils.getBaseAtk(ConfHero, rank, level);
        var defence = BattleUtils.getBaseDef(ConfHero, rank, level);
        var hp = BattleUtils.getBaseHp(ConfHero, rank, level);
        InitTalentPro(Dhero.talents, ref attack, ref defence, ref hp);
        return new(attack, defence, hp);
    }

    /// <summary>Raises the values by what the talents add.</summary>
    public void InitTalentPro(List<int> talents, ref int attack, ref int defence, ref int hp)
    {
        if (!TalentModel.Instance.TalentSwitch)
            return;
        var sums = TalentModel.Instance.GetTalentAddition(talents, out _, out _);
        attack = Raise(attack, TalentModel.StatType.AtkRate, TalentModel.StatType.AtkNum);
        defence = Raise(defence, TalentModel.StatType.DefRate, TalentModel.StatType.DefNum);
        hp = Raise(hp, TalentModel.StatType.HpRate, TalentModel.StatType.HpNum);

        int Raise(int value, TalentModel.StatType rate, TalentModel.StatType number) =>
            TalentRules.Raise(value, sums.GetValueOrDefault(rate), sums.GetValueOrDefault(number));
    }

    /// <summary>Takes the passive skill of the talents, else the one of the hero's class.</summary>
    public void SetPassiveSkill()
    {
        TalentModel.Instance.GetTalentAddition(Dhero.talents, out var id, out var level);
        if (id > 0)
            passiveSkillId = id;
        passiveSkillLevel = Math.Max(passiveSkillLevel, level);
        if (passiveSkillId < 1 && ConfClass != null)
            passiveSkillId = ConfClass.passiveSkillId;
    }

    /// <summary>What the hero takes of a team's limit at a rank.</summary>
    public int GetTeamCost(int rank) => HeroRules.TeamCost(ConfHero, rank);

    /// <summary>What it takes to leave a rank.</summary>
    public ConfHeroUpgrade? AscensionRow(int rank) => HeroRules.AscensionRow(ConfHero, rank);

    /// <summary>A level of the hero's rank.</summary>
    public ConfHeroUpLevel? LevelRow(int level) => HeroRules.LevelRow(ConfHero, Dhero.rank, level);

    /// <summary>The hero's power at a rank and a skill level.</summary>
    public int GetPower(int rank, int skillLevel)
    {
        var model = TalentModel.Instance;
        var talents = model.TalentSwitch ? model.GetTalentAddPower(Dhero.talents) : 0;
        return HeroRules.Power(ConfHero, rank, LastHeroLevel, skillLevel, talents);
    }

    /// <summary>Computes values and power anew, after the server switched talents on or off.</summary>
    public void RefreshHeroData()
    {
        SetPropertyValue();
        FightNum = GetPower(Dhero.rank, Dhero.skillLevel);
    }

    public void ClearNewState() => IsNew = false;

    void SetRows(DHero hero, int level)
    {
        Dhero = hero;
        ConfHero = ConfHero.Get(hero.confId) ?? throw new KeyNotFoundException($"There is no hero {hero.confId}.");
        ConfHeroUpLevel = LevelRow(level);
        ConfClass = ConfClass.Get(ConfHero.heroClass);
        ConfTalentClassRelation = HeroRules.TalentRow(ConfHero);
    }
}
