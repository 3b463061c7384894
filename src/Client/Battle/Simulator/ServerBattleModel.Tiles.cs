// The heroes' strikes. They look like the real ones, but have their own order of draws and know neither talents nor dodging.
public partial class ServerBattleModel
{
    /// <summary>Passes no defence.</summary>
    const int NoPierce = -1;

    int curComboNum;

    /// <summary>No further clear of the move will strike.</summary>
    public bool IsComboEnd { get; private set; } = true;

    /// <summary>Applies one clear at once. The fallen go as many ticks later as its combo is long.</summary>
    /// <param name="isEnd">It is the move's last one.</param>
    public void commonActtack(List<ServerMatchFightData> tiles, bool isEnd, int comboNum)
    {
        curComboNum = comboNum;
        IsComboEnd = isEnd;
        tiles.Sort(BattleModel.SortFun);
        // All targets first: an enemy whom one tile kills is still struck by the others of the clear.
        var targets = tiles.ConvertAll(tile => enemyMap.getAliveEnemys(tile.Column));
        for (var i = 0; i < tiles.Count; i++)
            gridMoveHandle(tiles[i], targets[i]);
        driver.CheckHunmanKill();
        var clear = new ServerCommonAttackContext();
        clear.Init(_ => afterCommonAttack(clear), this, enemies, isEnd, endRoundNum);
        clear.addAmount(1);
        driver.Scheduler.AfterTicks(comboNum, clear.doCallBack);
    }

    static void HurtLiving(List<ServerBattleHeroData> group, int damage)
    {
        foreach (var hero in group.FindAll(static hero => hero.IsStanding))
        {
            hero.hurt(damage, out _, out _);
            hero.HurtMovie();
        }
    }

    void gridMoveHandle(ServerMatchFightData tile, List<ServerBattleEnemy>? targets)
    {
        var group = getHerosByRelation(tile.type);
        foreach (var target in targets ?? [])
            gridAttackTarget(target, tile, group);
        generatePowerPoint(tile.type, hasTarget: targets != null);
    }

    /// <summary>The heroes of an element, dead or alive.</summary>
    List<ServerBattleHeroData> getHerosByRelation(int element) => heros.FindAll(hero => hero.relation == element);

    List<ServerBattleHeroData> getAddPointHero(int element) =>
        heros.FindAll(hero => hero.relation == element && hero.IsStanding && hero.power != hero.maxPower);

    void generatePowerPoint(int element, bool hasTarget)
    {
        foreach (var hero in getAddPointHero(element))
            hero.addPower(BattleUtils.getAddPower(hero, BattleModel.PowerOfTile(hasTarget)));
    }

    void gridAttackTarget(ServerBattleEnemy enemy, ServerMatchFightData tile, List<ServerBattleHeroData> group)
    {
        var weakFactor = enemy.AddHitWeakPoint(tile.Column);
        var living = group.FindAll(static hero => hero.IsStanding);
        if (group.Count == 0)
            enemy.commonHurt(1);
        else if (living.Count == 0 || Hits(living, enemy))
            Strike(enemy, tile.type, group, living.Count, weakFactor);
        if (weakFactor == 1 && enemy.hp >= 1)
            enemy.GainPower();

        static bool Hits(List<ServerBattleHeroData> living, BattleEnemy enemy) =>
            BattleUtils.isHit(living.Sum(hero => BattleUtils.getHit(hero, enemy)), living.Count, BattleRandomType.IS_HIT_GRID);
    }

    void Strike(ServerBattleEnemy enemy, int colour, List<ServerBattleHeroData> group, int living, int weakFactor)
    {
        var attack = group.Sum(static hero => BattleUtils.getAtk(hero, false, true, null));
        var defence = BattleUtils.getDef(enemy, false, NoPierce);
        var fact = 1 + ConfRelation.Get(colour)!.relationData[enemy.relation - 1];
        if (BattleUtils.IsCrit(group, BattleRandomType.IS_HIT_GRID))
            fact++;
        var elementDefence = BattleUtils.GetElementDef(enemy, colour, NoPierce);

        var damage = BattleUtils.countCommonHurt(
            group[0],
            enemy,
            attack,
            defence,
            fact,
            group.Count,
            elementDefence,
            curComboNum,
            driver.GetPvpExtraDamage(),
            0,
            0,
            BattleRandomType.GRID_ATTACK
        );
        damage = Share(enemy, Defend(enemy, colour, group, living, damage * weakFactor));
        if (damage < 1)
            return;
        BattleTrace.Info($"消除块颜色：{colour}消除块造成伤害：{damage}");
        enemy.commonHurt(damage);
        foreach (var hero in group)
        {
            if (BattleUtils.GetGridHitAttackReceive(hero, enemy, fact, elementDefence, curComboNum, 1, NoPierce) is >= 1 and var stolen)
                hero.recover(stolen * weakFactor, out _);
        }
    }

    /// <summary>Protection, counter and rebound; answers the damage that is left for the enemy.</summary>
    static int Defend(ServerBattleEnemy enemy, int colour, List<ServerBattleHeroData> group, int living, int damage)
    {
        if (BattleUtils.IsElementProtectBuff(enemy, colour, NoPierce))
            damage = 0;
        if (BattleUtils.GetElementCounterNum(enemy, colour, NoPierce) is >= 0 and var counter)
        {
            HurtLiving(group, (int)(Math.Min(damage, enemy.hp) * counter / 100f));
            return 0;
        }
        if (BattleUtils.getReboundHurt(enemy, NoPierce) is > 0 and var rebound && living > 0)
            HurtLiving(group, (int)(rebound * Math.Min(damage, enemy.hp) / living));
        return damage;
    }

    /// <summary>Enemies who share their damage take their parts; answers the struck one's.</summary>
    int Share(ServerBattleEnemy enemy, int damage)
    {
        if (!BattleUtils.hasShareBuff(enemy, NoPierce) || BattleUtils.getHumanHaveShareBuff(enemies) is not { Count: > 0 } sharers)
            return damage;
        damage /= sharers.Count;
        foreach (var sharer in sharers.FindAll(sharer => sharer != enemy))
        {
            sharer.hurt(damage, out _, out _);
            sharer.HurtMovie();
        }
        return damage;
    }

    /// <summary>The fallen go, and after the move's last clear the heroes' round ends.</summary>
    void afterCommonAttack(ServerCommonAttackContext clear)
    {
        foreach (var enemy in clear.enemys)
        {
            enemy.WeakPointAction();
            if (clear.isEnd)
                enemy.WeakPointAttackEnd();
        }
        var fallen = clear.enemys.FindAll(static enemy => enemy.hp <= 0);
        if (!clear.isEnd)
        {
            fallen.ForEach(static enemy => enemy.kill());
            return;
        }
        BattleTrace.Info($"收尾攻击，完事后进入下一回合  endRoundNum：{endRoundNum}   num: {clear.num}");
        BattleTrace.Info($"敌人死亡数量：{fallen.Count}");
        driver.humanRoundEnd();
        // The round counts for one itself, so that the enemies' turn comes also when nobody has fallen.
        var deaths = new EnemyDeadContext();
        deaths.Init(_ => driver.enemyRound(), driver, clear.num);
        deaths.addAmount(fallen.Count + 1);
        fallen.ForEach(enemy => enemy.kill(deaths));
        deaths.doCallBack();
        endRoundNum++;
    }
}
