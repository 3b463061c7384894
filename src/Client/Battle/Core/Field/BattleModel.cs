/// <summary>
/// The field of one battle: its heroes and items, the enemies of the current wave, and what they do to each other.
/// This file sets it up and finds fighters; the other parts of the class lie beside it and in Rounds.
/// </summary>
public partial class BattleModel(BattleManager driver, BattleStart start)
{
    /// <summary>The slots from left to right; null where nobody stands.</summary>
    public readonly List<BattleHeroData?> heros = [.. new BattleHeroData?[BattleStart.HeroSlots]];

    /// <summary>The current wave, dead or alive.</summary>
    public List<BattleEnemy> enemies = [];

    public readonly List<BattleItemSlot> items = [];

    public int ReviveNum;

    protected readonly BattleStart start = start;

    /// <summary>Null in a duel and a titan hunt.</summary>
    public ConfLevelData? levelData { get; private set; }

    /// <summary>The board makes special tiles only while this is 0.</summary>
    public int SuperElement { get; private set; }

    /// <summary>A <see cref="BattleType"/>.</summary>
    public int battleType => start.Type;

    public int levelId => start.LevelId;

    public int teamId => start.TeamId;

    IBattleView? View => driver.View;

    BattleScheduler Scheduler => driver.Scheduler;

    /// <summary>Sets up a level, with its waves and what they drop.</summary>
    public void init(CommonLevelInfo? levelInfo)
    {
        levelData = levelInfo?.LevelData;
        SuperElement = levelInfo?.SuperElement ?? 0;
        waveAmountTotal = levelData?.battleNum ?? 1;
        dropAmount = start.Boxes;
        dropMaterialAmount = start.Materials;
    }

    /// <summary>Sets up a battle of one wave that has no level: a duel or a titan hunt.</summary>
    public void initPvp() => waveAmountTotal = 1;

    public void initHero()
    {
        foreach (var (slot, hero) in BattleTeamModel.Instance.HeroList(teamId).Index())
            heros[slot] = new BattleHeroData(hero, hero.ConfHeroData, hero.Dhero.position);
        LinkHeroes();
        if (!start.HasLentTeam)
        {
            UpdateHeroFamily();
            UpdateHeroRealm();
        }
        View?.ShowHeroes(heros);
        CastFamilySkills(FamilyTeamHeroDic);
    }

    public void initItem()
    {
        var carried = BattleTeamModel.Instance.ItemList();
        for (var i = 0; i < BattleStart.ItemSlots; i++)
        {
            items.Add(new BattleItemSlot(i + 1));
            if (i < carried.Count && ConfItem.Get(carried[i].sn) is { } item)
                items[i].setItem(item, carried[i].count);
        }
        View?.ShowItems(items);
    }

    /// <summary>The heroes take the slots in this order, from the left.</summary>
    public void SetNewHeros(List<BattleHeroData> order)
    {
        for (var slot = 0; slot < heros.Count; slot++)
            heros[slot] = order.ElementAtOrDefault(slot);
        LinkHeroes();
    }

    public void ReviveAllHero()
    {
        ReviveNum++;
        View?.GoOn();
        foreach (var hero in GetAllHerosData_Unnull())
        {
            View?.ShowReviveHeroEffect(hero);
            hero.revive(hero.getMaxHp());
            hero.reviveMovie();
        }
    }

    /// <summary>Everybody without hit points dies by the rules; the deaths are shown later.</summary>
    public void CheckHunmanKill()
    {
        for (var i = 0; i < heros.Count; i++)
        {
            if (heros[i] is { } hero && hero.getHp() <= 0)
                hero.KillNoMovie();
        }
        for (var i = 0; i < enemies.Count; i++)
        {
            if (enemies[i].getHp() <= 0)
                enemies[i].KillNoMovie();
        }
    }

    public void clearEnemy()
    {
        foreach (var enemy in enemies)
            enemy.DisposeSelf();
        enemies = [];
    }

    public void clearHeros()
    {
        foreach (var hero in heros)
            hero?.DisposeSelf();
        heros.Clear();
    }

    // A fighter without hit points is not yet "dead" until his death has been shown, and each question has its own mix of the two.

    public List<BattleHeroData?> GetAllHerosData() => heros;

    public List<BattleHeroData> GetAllHerosData_Unnull() => HeroesWho<BattleHeroData>(static _ => true);

    public List<BattleHeroData> getAliveHeros() => HeroesWho<BattleHeroData>(IsStanding);

    public List<BattleHeroData> getDeadHeros() => HeroesWho<BattleHeroData>(static hero => !IsStanding(hero));

    public List<BattleHuman> getAliveHerosHuman() => HeroesWho<BattleHuman>(HasHp);

    public List<BattleHuman> getAliveHerosHumanForSelectTarget() => HeroesWho<BattleHuman>(CanBeAimedAt);

    public List<BattleEnemy> getAllEnemies() => enemies;

    public List<BattleEnemy> getAliveEnemies() => enemies.FindAll(HasHp);

    public List<BattleHuman> getAliveEnemiesHuman() => EnemiesWho(HasHp);

    public List<BattleHuman> getAliveEnemiesHumanForSelectTarget() => EnemiesWho(CanBeAimedAt);

    /// <summary>No enemy has hit points left, or there is none.</summary>
    public bool IsRoundOver() => !enemies.Exists(HasHp);

    public bool IsHaveAliveEnemies() => enemies.Exists(IsStanding);

    public bool IsHaveAliveHero() => heros.Exists(static hero => hero != null && HasHp(hero));

    public bool IsAliveHerosHumanForSelectTarget() => heros.Exists(static hero => hero != null && CanBeAimedAt(hero));

    /// <summary>Some living enemy can be the target of a skill.</summary>
    public bool HasReachableEnemy() => enemies.Exists(CanBeAimedAt);

    static bool HasHp(BattleHuman fighter) => fighter.getHp() > 0;

    static bool IsStanding(BattleHuman fighter) => !fighter.isDead() && HasHp(fighter);

    static bool CanBeAimedAt(BattleHuman fighter) => HasHp(fighter) && !fighter.GetIsGhost_Skill_logic();

    /// <summary>The heroes, then the enemies, who have hit points now.</summary>
    List<BattleHuman> Living() => [.. getAliveHerosHuman(), .. getAliveEnemiesHuman()];

    List<T> HeroesWho<T>(Predicate<BattleHuman> test)
        where T : BattleHuman
    {
        var found = new List<T>(heros.Count);
        foreach (BattleHuman? hero in heros)
        {
            if (hero != null && test(hero))
                found.Add((T)hero);
        }
        return found;
    }

    List<BattleHuman> EnemiesWho(Predicate<BattleHuman> test)
    {
        var found = new List<BattleHuman>(enemies.Count);
        foreach (var enemy in enemies)
        {
            if (test(enemy))
                found.Add(enemy);
        }
        return found;
    }

    void LinkHeroes()
    {
        for (var slot = 0; slot < heros.Count; slot++)
            heros[slot]?.initNear(slot, heros);
    }
}
