// The waves: counting them, placing their enemies, and what happens once they stand.
public partial class BattleModel
{
    public readonly BattleMap enemyMap = new();

    /// <summary>The current wave, from 1.</summary>
    public int waveAmount;

    /// <summary>How the current wave stands.</summary>
    public ConfArray CurConfArray = null!;

    /// <summary>The boxes that the waves to come will carry.</summary>
    public int dropAmount;

    public int dropMaterialAmount;

    public int waveAmountTotal { get; private set; }

    DBattleRoundInfo Wave => start.Waves[waveAmount - 1];

    public void nextWave()
    {
        var record = BattleServerModel.Instance;
        record.UpdateBattleWaveEnd(waveAmount);
        if (waveAmount > 0)
            record.BattleDataSwapString();
        record.SetWaveStartTime();
        waveAmount++;
        BattleTrace.Info($"刷新怪物，开始新波次{waveAmount}");
        var isBoss = levelData == null || waveAmount == waveAmountTotal && levelData.enemyListEnd.Length > 0;
        View?.ShowWave(waveAmount, waveAmountTotal, isBoss);
    }

    /// <summary>Puts the current wave on the stage.</summary>
    public virtual void refreshEnemy()
    {
        BeginPlacing();
        foreach (var monster in Wave.monsters.Take(BattleStart.EnemySlots))
        {
            var row = ConfMonster.Get(monster.sn)!;
            var place = FormationPlace.Of(CurConfArray, enemies.Count + 1)!.Value;
            var enemy = new BattleEnemy(row.model, row.relation, row.hp, row.atk, row.defence, row.manaPool, -1);
            enemy.init(place.Columns, place.Row, monster.roundRemain, CurConfArray.atkPool, row);
            enemy.boss = row.boss != 0;
            Place(enemy, enemies.Count + 1, row.size, place);
        }
        var wavesLeft = waveAmountTotal - waveAmount + 1;
        WaveDrops.GiveOut(ref dropAmount, wavesLeft, enemies, static enemy => enemy.boxAmount++);
        WaveDrops.GiveOut(ref dropMaterialAmount, wavesLeft, enemies, static enemy => enemy.MaterialAmount++);
        EndPlacing();
        if (start.Rules.StartsEachWave)
            UseS2StartSkill();
    }

    /// <summary>The enemies have entered: their start skills are cast and the player may act.</summary>
    public void enemyRefreshFinish()
    {
        BattleTrace.Info("刷怪结束, 可以才是操作~~~！！！");
        if (waveAmount == 1)
            BattleStartSkill_Hero();
        BattleStartSkill_Enemy();
        waitingResult = true;
        NotificationManager.Instance.Notify(ApplicationCMD.NPC_REFRESH_FINISH, waveAmount);
        BattleTrace.Info("通知玩家可以操作");
        UpdateEnemyWeakPoint();
        driver.OpenFirstTurn();
    }

    public void UpdateEnemyWeakPoint()
    {
        foreach (var enemy in enemies)
            enemy.UpdateWeakPoint();
    }

    /// <summary>The player begins a move: a titan's count of hits on his weak point starts anew.</summary>
    public void ResetBossWeak()
    {
        if (!start.Rules.IsTitanHunt)
            return;
        foreach (var enemy in enemies.FindAll(IsStanding))
            enemy.WeakPointAttackEnd();
    }

    public bool IsPosBoss(int pos) => CurConfArray.posBoss.Contains(pos);

    public void ClearEnemyMap() => enemyMap.clearMap();

    public void AddEnemyToMap(BattleEnemy enemy) => enemyMap.addEnemy(enemy);

    public void RefreshEnemyPos(BattleEnemy enemy) => View?.RefreshEnemyPos(enemy);

    /// <summary>The enemies have changed places and now come in this order.</summary>
    public void SetNewEnemies(List<BattleEnemy> order)
    {
        enemies = order;
        initNear();
    }

    /// <summary>Puts the other player's heroes on the stage.</summary>
    /// <param name="keepWounds">They have the hit points that earlier attacks have left them.</param>
    protected void PlaceOpponents(bool keepWounds)
    {
        BeginPlacing();
        foreach (var opponent in start.PlacedOpponents)
        {
            var hero = BattleSHero.Of(opponent);
            var row = hero.ConfHeroData;
            var place = FormationPlace.Of(CurConfArray, opponent.position)!.Value;
            var enemy = new BattleEnemy(
                row.model,
                row.relation,
                BattleUtils.getBaseHp(row, hero.getRank(), hero.getLevel()),
                BattleUtils.getBaseAtk(row, hero.getRank(), hero.getLevel()),
                BattleUtils.getBaseDef(row, hero.getRank(), hero.getLevel()),
                row.manaPool,
                keepWounds ? Math.Max(opponent.hp, 0) : -1
            );
            enemy.init(place.Columns, place.Row, place.FirstAttack, CurConfArray.atkPool, row, hero);
            enemy.SetCurHp(Math.Min(enemy.getHp(), enemy.getMaxHp()));
            enemy.Show.RefreshHp();
            Place(enemy, opponent.position, row.size, place);
        }
        EndPlacing();
    }

    void BeginPlacing()
    {
        clearEnemy();
        enemyMap.clearMap();
        CurConfArray = ConfArray.Get(Wave.arraySn)!;
    }

    void Place(BattleEnemy enemy, int position, int size, FormationPlace place)
    {
        enemy.GetPosition = position;
        enemy.npcScale = size / 100f;
        enemy.npcCircleScale = place.RingScale;
        enemies.Add(enemy);
        enemyMap.addEnemy(enemy);
    }

    void EndPlacing()
    {
        initNear();
        if (!start.IsTutorial)
        {
            UpdateEnemyFamily();
            UpdateEnemyRealm();
        }
        View?.ShowEnemies(enemies, CurConfArray);
        foreach (var fallen in enemies.FindAll(static enemy => !HasHp(enemy)))
            fallen.KillQuickly();
        Scheduler.After(BattleTimes.EnemyEntry, enemyRefreshFinish);
        CastFamilySkills(FamilyTeamEnemyDic);
    }

    void initNear()
    {
        foreach (var enemy in enemies)
            enemy.initNear(enemies, CurConfArray);
    }

    void BattleStartSkill_Hero() => CastStartSkills(GetAllHerosData_Unnull());

    void BattleStartSkill_Enemy() => CastStartSkills(enemies);

    /// <summary>A resistance that gives power is cast when its bearer enters, once for each of his resist buffs.</summary>
    void CastStartSkills(IReadOnlyList<BattleHuman> side)
    {
        foreach (var fighter in side.Where(static fighter => fighter.IsbuffsResistAddPower > 0).ToList())
        {
            for (var i = 0; i < fighter.GetResistBuffs().Count; i++)
                Cast(fighter, fighter.IsbuffsResistAddPower)?.playEffect();
        }
    }
}
