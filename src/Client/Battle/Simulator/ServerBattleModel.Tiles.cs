// The heroes' strikes. They look like the real ones, but have their own order of draws and know neither talents nor dodging.
public partial class ServerBattleModel
{
    /// <summary>Passes no defence.</summary>
    const int NoPierce = -1;

    int curComboNum;

    /// <summary>Applies one clear at once. The fallen go as many ticks later as its combo is long.</summary>
    /// <param name="isEnd">It is the move's last one.</param>
    public void commonActtack(List<MatchFightData> tiles, bool isEnd, int comboNum)
    {
        curComboNum = comboNum;
        tiles.Sort(BattleModel.SortFun);
        // All targets first: an enemy whom one tile kills is still struck by the others of the clear.
        var targets = tiles.ConvertAll(tile => enemyMap.getAliveEnemys(tile.Column));
        for (var i = 0; i < tiles.Count; i++)
            gridMoveHandle(tiles[i], targets[i]);

        CheckHunmanKill();
        driver.Scheduler.AfterTicks(comboNum, () => afterCommonAttack(isEnd));
    }

    static void HurtLiving(List<ServerBattleHeroData> group, int damage)
    {
        foreach (var hero in group.FindAll(static hero => hero.IsStanding))
        {
            hero.hurt(damage, out _, out _);
            hero.HurtMovie();
        }
    }

    void gridMoveHandle(MatchFightData tile, List<BattleEnemy>? targets)
    {
        var group = heros.FindAll(hero => hero.relation == tile.type);
        foreach (var target in targets ?? [])
            gridAttackTarget((ServerBattleEnemy)target, tile, group);

        foreach (var hero in group)
        {
            if (hero.IsStanding && hero.power != hero.maxPower)
                hero.addPower(BattleUtils.getAddPower(hero, targets == null ? 200 : 100));
        }
    }

    void gridAttackTarget(ServerBattleEnemy enemy, MatchFightData tile, List<ServerBattleHeroData> group)
    {
        var weakFactor = enemy.AddHitWeakPoint(tile.Column);
        var living = group.FindAll(static hero => hero.IsStanding);
        if (group.Count == 0)
            enemy.commonHurt(1);
        else if (living.Count == 0 || Hits(living, enemy))
            Strike(enemy, tile.type, group, living.Count, weakFactor);

        if (weakFactor == 1 && enemy.hp >= 1)
            enemy.addPower(BattleUtils.getAddPower(enemy, BattleConstants.DEFAULT_POWER_ADD_VALUE));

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
        var reason = BattleRandomType.GRID_ATTACK;
        var damage = BattleUtils.countCommonHurt(
            group[0],
            enemy,
            attack,
            defence,
            fact,
            group.Count,
            elementDefence,
            curComboNum,
            1,
            0,
            0,
            reason
        );
        damage = Share(enemy, Defend(enemy, colour, group, living, damage * weakFactor));
        if (damage < 1)
            return;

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

    void afterCommonAttack(bool isEnd)
    {
        foreach (var enemy in enemies)
        {
            enemy.ShowDeathIfDue();
            enemy.WeakPointAction();
            if (isEnd)
                enemy.WeakPointAttackEnd();
        }

        if (isEnd)
            driver.EndHeroesRound();
    }
}
