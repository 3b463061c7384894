// The enemies' round: one attacker at a time, each started by the end of the one before; then their minions and confused heroes.
public partial class BattleModel
{
    /// <summary>The round's last attack lets the player's turn come this much sooner.</summary>
    const int LastAttackHurryMilliseconds = 500;

    /// <summary>A skill that fills its own caster's power would go on for ever.</summary>
    const int MostConfusedCasts = 3;

    /// <summary>Those who have yet to act in this round.</summary>
    readonly List<BattleEnemy> curAtkEnemys = [];

    /// <summary>Those who act with their special skill.</summary>
    readonly List<BattleEnemy> CurAtkEnemys_Skill = [];

    readonly List<BattleHeroData> confusedCasts = [];

    public void enemyAttack()
    {
        getAttackEnemies();
        BattleTrace.Info($"有出手的怪,开始攻击  curAtkEnemys.Count：{curAtkEnemys.Count}");
        if (curAtkEnemys.Count > 0 || IsCanAllianceSkill)
            NotificationManager.Instance.Notify(ApplicationCMD.PLAYER_CLOSE_TURN);
        if (curAtkEnemys.Count == 0 && IsCanAllianceSkill)
            AllinceSkillAttack(enemyAttackNext);
        else
            enemyAttackNext();
    }

    /// <summary>Whether a fighter with three bars casts now: he waits for more of them while he is healthy, and by chance.</summary>
    public static bool HasBarsEnough(BattleHuman fighter, bool isPatient) =>
        fighter.GetStackLevel() >= (fighter.GetCurPerHp() > 0.5f ? 2 : 1) + (isPatient ? 1 : 0);

    static bool DecidesToCast(BattleEnemy enemy) =>
        enemy.ManaStack switch
        {
            1 => true,
            3 => HasBarsEnough(enemy, BattleUtils.isSucces(50, BattleRandomType.RANDOM_USE_MANASKILL, enemy.GetConfSn)),
            _ => false,
        };

    /// <summary>The charged first, among them the confused, then by position.</summary>
    static int SortAttackList(BattleEnemy a, BattleEnemy b) =>
        (!a.IsReadyToCast, !a.IsConfusionSkill(), a.GetPosition).CompareTo((!b.IsReadyToCast, !b.IsConfusionSkill(), b.GetPosition));

    void getAttackEnemies()
    {
        curAtkEnemys.Clear();
        CurAtkEnemys_Skill.Clear();
        foreach (var enemy in getAliveEnemies())
        {
            if (!enemy.IsReadyToCast)
            {
                if (enemy.isOnRound())
                    curAtkEnemys.Add(enemy);
            }
            else if (DecidesToCast(enemy))
            {
                curAtkEnemys.Add(enemy);
                CurAtkEnemys_Skill.Add(enemy);
            }
        }
        curAtkEnemys.Sort(SortAttackList);
    }

    void enemyAttackNext()
    {
        if (driver.battleFinish)
            return;
        if (curAtkEnemys.Count > 0 && !IsHaveAliveHero())
        {
            BattleTrace.Info("英雄死没了。。开始 afterEnemyAttack");
            driver.enemyRoundEnd();
            return;
        }
        // A stunned boss keeps those behind him from acting too.
        if (curAtkEnemys is not [{ IsWeaked: false } attacker, ..])
        {
            BattleTrace.Info(curAtkEnemys.Count == 0 ? "所有怪物出手完毕。。开始 EnemyMinionAttack" : "眩晕状态。。开始 EnemyMinionAttack");
            EnemyMinionAttack();
            return;
        }
        var hasTarget = IsAliveHerosHumanForSelectTarget();
        var casts = hasTarget && CurAtkEnemys_Skill.Contains(attacker) && ConfSkill.Get(attacker.RealSkillId) != null;
        if (!casts && IsCanAllianceSkill)
        {
            AllinceSkillAttack(enemyAttackNext);
            return;
        }
        curAtkEnemys.RemoveAt(0);
        if (casts)
            CastSpecial(attacker);
        else if (hasTarget)
            StrikeCommon(attacker);
        else
            enemyAttackNext();
    }

    void CastSpecial(BattleEnemy enemy)
    {
        var skillId = enemy.GetSkillId();
        enemy.clearPower();
        enemy.skillRound = true;
        var skill = Cast(enemy, skillId, enemy.getSkillLevel(), () =>
        {
            TraceDone("怪物技能释放完毕。。。 ");
            refreshAttackEnemies(enemy.GetPosition);
            enemyAttackNext();
        });
        if (skill == null)
            return;
        var row = ConfSkill.Get(skillId)!;
        View?.ShowCharge(enemy, row);
        Scheduler.SetTimeOut(row.bulletTime * 0.001f, () => Lunge(enemy, skill));
    }

    void StrikeCommon(BattleEnemy enemy)
    {
        var hurry = curAtkEnemys.Count == 0 ? LastAttackHurryMilliseconds : 0;
        if (Cast(enemy, enemy.commonSkillId, 1, Next, isCommon: true, hurry) is { } skill)
            Lunge(enemy, skill);

        void Next()
        {
            TraceDone("怪物普通攻击完毕。。。 ");
            enemyAttackNext();
        }
    }

    static void Lunge(BattleEnemy enemy, HeroBattleSkill skill) =>
        enemy.attackAction(() =>
        {
            skill.playEffect();
            enemy.attackEndAction();
        });

    /// <summary>After a skill: the dead drop out, and those behind the caster whom it has charged join with a common attack.</summary>
    void refreshAttackEnemies(int casterPosition)
    {
        curAtkEnemys.RemoveAll(static enemy => !HasHp(enemy));
        var charged = getFullPowerEnemies();
        if (charged.Count == 0)
            return;
        curAtkEnemys.AddRange(charged.FindAll(enemy => enemy.GetPosition > casterPosition && !curAtkEnemys.Contains(enemy)));
        curAtkEnemys.Sort(SortAttackList);
    }

    List<BattleEnemy> getFullPowerEnemies() => enemies.FindAll(static enemy => IsStanding(enemy) && enemy.IsReadyToCast);

    void HeroConfusionAttack()
    {
        confusedCasts.Clear();
        HeroAttackNext();
    }

    void HeroAttackNext()
    {
        if (driver.battleFinish)
            return;
        var hero = GetFullPowerHero_Confusion().Find(MayCastConfused);
        if (hero == null || IsRoundOver() || !IsAliveHerosHumanForSelectTarget())
        {
            BattleTrace.Info("所有混乱影响出手完毕。。开始 afterEnemyAttack");
            driver.enemyRoundEnd();
            return;
        }
        confusedCasts.Add(hero);
        hero.clearPower();
        var skill = Cast(hero, hero.GetSkillId(), hero.getSkillLevel(), () =>
        {
            TraceDone("英雄混乱技能释放完毕。。。 ");
            HeroAttackNext();
        });
        if (skill != null)
            hero.skillAttackMovie(skill.playEffect);
    }

    List<BattleHeroData> GetFullPowerHero_Confusion() =>
        HeroesWho<BattleHeroData>(static hero => HasHp(hero) && hero.IsReadyToCast && hero.IsConfusionSkill());

    bool MayCastConfused(BattleHeroData hero) =>
        ConfSkill.Get(hero.RealSkillId) != null && confusedCasts.Count(caster => caster == hero) < MostConfusedCasts;
}
