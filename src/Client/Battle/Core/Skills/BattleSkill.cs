/// <summary>
/// One cast, in two passes. <c>doEffect</c> makes all draws and changes the fighters at once; what it queues meanwhile is shown by
/// <see cref="playEffect"/>. A timer that <c>doEffect</c> sets completes the cast, whether it was shown or not.
/// </summary>
public abstract class BattleSkill
{
    /// <summary>Milliseconds that a cast lasts longer for an enemy's death.</summary>
    protected const int DeathPause = 1000;

    protected ConfSkill confSkill = null!;
    protected int level;
    protected Action? completeCallBack;

    /// <summary>The opponents whom it may meet.</summary>
    protected readonly List<BattleHuman> targets = [];

    protected readonly List<BattleHuman> friends = [];
    protected readonly List<BattleHuman> deadFriends = [];
    protected readonly List<Action> effects = [];

    /// <summary>Shows the realm skills that this cast has set off.</summary>
    protected readonly List<Action> effects_realm = [];

    /// <summary>The first impact on the opponents that has a bullet.</summary>
    protected ConfImpact? bulletImpact;

    /// <summary>Milliseconds that its slowest impact takes to be shown.</summary>
    protected int maxDelayTime;

    protected bool haveDeadEnemy;

    /// <summary>Impacts without a bullet of their own, which are shown when the first bullet arrives.</summary>
    readonly List<Action> effectsNoBullet = [];

    bool hasBulletQueued;
    bool hasCoveredSide;

    protected virtual BattleHuman? Caster => null;

    protected virtual BattleItemSlot? Item => null;

    public virtual void playEffect()
    {
        for (var i = 0; i < effects.Count; i++)
            effects[i]();
        if (!hasBulletQueued)
            ShowImpactsWithoutBullet();
    }

    /// <summary>Tells the caller, once.</summary>
    public void skillComplete()
    {
        var callBack = completeCallBack;
        completeCallBack = null;
        EventHelper.Instance.Do(callBack);
    }

    /// <summary>A blow has hurt a fighter; the action is run when it is seen to land, and may show his death.</summary>
    protected virtual Action AwaitHit(BattleHuman t) => () => t.HurtMovie();

    protected void Forget()
    {
        targets.Clear();
        friends.Clear();
        deadFriends.Clear();
        effects.Clear();
        effectsNoBullet.Clear();
        effects_realm.Clear();
        bulletImpact = null;
        maxDelayTime = 0;
        haveDeadEnemy = hasBulletQueued = hasCoveredSide = false;
    }

    protected void GatherFriends(bool areEnemies)
    {
        foreach (var fighter in Sides.All(areEnemies))
            (fighter.hp > 0 ? friends : deadFriends).Add(fighter);
    }

    protected List<BattleHuman> SelectFriends(ConfImpact row, int kind, BattleHuman? chooser)
    {
        var revives = row.type == ImpactType.REVIVE;
        return BattleUtils.selectFriends(revives ? deadFriends : friends, chooser, kind, revives);
    }

    /// <summary>Queues what an impact shows on an opponent: behind its own bullet, behind the cast's, or by itself.</summary>
    protected void QueueOnEnemy(ImpactUse use, Action? show)
    {
        var step = use.ShowPierce + AfterDelay(use, show);
        if (use.Row.bulletID.Length > 0)
        {
            hasBulletQueued = true;
            step += ShowImpactsWithoutBullet;
            Queue(use, () => CurrentBattle.Scheduler.SetTimeOut(use.BulletDelay / 1000f, () => bulletFly(use.Target, step)));
        }
        else if (step != null && bulletImpact != null)
        {
            effectsNoBullet.Add(step);
        }
        else
        {
            Queue(use, step);
        }
    }

    /// <summary>The targets of an impact follow each other by its gap.</summary>
    protected void Queue(ImpactUse use, Action? step)
    {
        if (step != null)
            effects.Add(use.Row.bulletGap > 0 ? () => CurrentBattle.Scheduler.After(use.Row.bulletGap / 1000f * use.Position, step) : step);
    }

    /// <summary>Lets a step wait for the delay of its impact, and makes the cast last long enough for it.</summary>
    protected Action? AfterDelay(ImpactUse use, Action? show)
    {
        maxDelayTime = Math.Max(maxDelayTime, use.Row.delayEffect + use.Row.delayTime + use.Row.delayEffect2);
        var delay = use.Delay + use.Row.delayEffect;
        return show == null || delay < 1 ? show : () => CurrentBattle.Scheduler.SetTimeOut(delay / 1000f, show);
    }

    /// <summary>Null for one whom his own blow has felled in the same cast.</summary>
    protected Action? Heal(BattleHuman t, ConfImpact row)
    {
        if (t.hp <= 0)
            return null;
        var showTheft = t.recover(BattleUtils.getCureMax(t, row, level), out var healed);
        return () =>
        {
            showTheft?.Invoke();
            SkillEffects.Hit(row, t, flashes: true);
            t.Show.skillRecover(healed, row.delayTime);
        };
    }

    protected Action Revive(BattleHuman t, ConfImpact row, float hp)
    {
        t.revive((long)MathF.Floor(hp));
        friends.Add(t);
        return () =>
        {
            t.reviveMovie();
            SkillEffects.Hit(row, t);
        };
    }

    /// <summary>
    /// Divides a damage among those of the target's side who share; the target's own part is left in <paramref name="damage"/>.
    /// </summary>
    protected Action? Share(BattleHuman t, List<BattleHuman> side, ref int damage)
    {
        var sharers = BattleUtils.getHumanHaveShareBuff(side);
        if (sharers.Count == 0)
            return null;
        Action? show = null;
        damage = (int)MathF.Floor(damage / (float)sharers.Count);
        foreach (var sharer in sharers.Where(sharer => sharer != t))
        {
            sharer.hurt(damage, out var realDamage, out var shownDamage);
            damage = shownDamage;
            var landed = AwaitHit(sharer);
            show += () =>
            {
                sharer.Show.showDamageUI(realDamage, shownDamage);
                landed();
                sharer.PlayImpact107Action();
            };
        }
        return show;
    }

    protected static Action? GhostWord(BattleHuman t) => t.IsGhostState() ? () => t.Show.Word(BattleConstants.IS_TEXT_GHOST) : null;

    /// <summary>Those who were saved from death, or have become ghosts, are shown so.</summary>
    protected static void ShowGhosts()
    {
        // Not only the targets: one kind of impact takes the main target off that list.
        foreach (var fighter in Sides.All(enemies: false).Concat(Sides.All(enemies: true)))
        {
            if (!fighter.hasPlayedDead)
                fighter.PlayGhost();
        }
    }

    /// <summary>Tells who has drawn the cast upon himself and who was spared.</summary>
    protected void ShowTaunts()
    {
        foreach (var target in targets)
            target.PlayImpact108Action();
    }

    protected void ShowRealmSkills()
    {
        foreach (var show in effects_realm)
            EventHelper.Instance.Do(show);
    }

    void ShowImpactsWithoutBullet()
    {
        var steps = effectsNoBullet.ToArray();
        effectsNoBullet.Clear();
        foreach (var step in steps)
            step();
    }

    /// <summary>The first wave brings the impact; later ones only add their hit effects.</summary>
    void bulletFly(BattleHuman t, Action arriveCallBack)
    {
        if (bulletImpact is not { waveNum: > 0 } row)
        {
            arriveCallBack();
        }
        else if (row.waveNum == 1)
        {
            var wave = new BattleSkillBulletWave(Caster, Item, t, row, 0);
            if (wave.CoversSide && hasCoveredSide)
                arriveCallBack();
            else
                wave.doFly(arriveCallBack);
            hasCoveredSide = true;
        }
        else
        {
            for (var i = 0; i < row.waveNum; i++)
                SendWave(t, row, i, arriveCallBack);
        }
    }

    void SendWave(BattleHuman t, ConfImpact row, int index, Action arriveCallBack)
    {
        var caster = Caster;
        var wave = new BattleSkillBulletWave(caster, Item, t, row, index);
        var arrived = index == 0 ? arriveCallBack : () => SkillEffects.Play(row.hitEffect.ElementAtOrDefault(index), t, caster);
        CurrentBattle.Scheduler.SetTimeOut(row.waveTime.ElementAtOrDefault(index) / 1000f, () => wave.doFly(arrived));
    }
}
