/// <summary>A cast by a fighter: a special skill, a common attack, or the skill of a talent, a realm or a minion.</summary>
public partial class HeroBattleSkill : BattleSkill
{
    // Milliseconds that a common attack lasts longer than its impacts
    const int AfterCommonAttack = 200;
    const int AfterMinionAttack = 50;

    /// <summary>Milliseconds that a cast lasts beyond the last jump of an impact.</summary>
    const int AfterJumps = 1000;

    /// <summary>Seconds for which a completed cast is kept, because its last bullets may still fly.</summary>
    const float KeptAfterCompletion = 3;

    static readonly Stack<HeroBattleSkill> _caches = [];

    readonly bool isPooled;
    BattleModel battleModel = null!;
    BattleHuman mine = null!;
    bool commonAttack;
    int CallBackTime;

    /// <summary>Milliseconds that the cast lasts longer for impacts that jump from target to target.</summary>
    int SkillExtroAddTime;

    HeroBattleSkill(bool isPooled) => this.isPooled = isPooled;

    protected override BattleHuman Caster => mine;

    /// <summary>For a cast that is shown soon; it serves another one a few seconds after its completion.</summary>
    public static HeroBattleSkill GetOne() => _caches.TryPop(out var free) ? free : new(isPooled: true);

    /// <summary>For a cast that is kept until a death is shown.</summary>
    public static HeroBattleSkill GetNew() => new(isPooled: false);

    /// <summary>Forgets everything that skills and impacts have kept from the last battle.</summary>
    public static void ClearPool()
    {
        _caches.Clear();
        Impact_97.Instance.OnClear();
        Impact_167.Instance.OnClear();
    }

    /// <param name="callBackTime">Milliseconds by which it completes early.</param>
    public HeroBattleSkill InitData(
        BattleModel battleModel,
        ConfSkill confSkill,
        BattleHuman mine,
        int level,
        Action? completeCallBack,
        bool commonAttack = false,
        int callBackTime = 0
    )
    {
        this.battleModel = battleModel;
        this.confSkill = confSkill;
        this.mine = mine;
        this.level = level;
        this.completeCallBack = completeCallBack;
        this.commonAttack = commonAttack;
        CallBackTime = callBackTime;
        return this;
    }

    /// <summary>Resolves the whole cast. Without an opponent it does nothing, and has completed when this returns.</summary>
    public HeroBattleSkill doEffect(BattleHuman? selectedTarget)
    {
        _selectedTarget = selectedTarget;
        GatherFriends(mine.IsEnemy);
        targets.AddRange(Sides.All(!mine.IsEnemy).Where(static opponent => opponent.hp > 0 && !opponent.GetIsGhost_Skill_logic()));
        if (targets.Count == 0 && !(mine is BattleMinionData minion && minion.IsCanUseSkillEveryRound(confSkill.sn)))
        {
            skillComplete();
            return this;
        }
        LogCast();
        Announce();
        mine.AddAttkBuffNum();
        // Always a hit, but the draw counts.
        Hits(BattleConstants.BASE_HIT);
        OldMinionNum = Impact_92.GetTargetMinionNum(targets);
        var set = ChooseSet();
        if (set > 0)
            RunImpacts(ImpactSet.Of(confSkill, set));
        mine.AddUseSkillTime(confSkill);
        CurrentBattle.Driver.CheckHunmanKill();
        haveDeadEnemy |= mine is BattleEnemy { hp: <= 0 };
        if (confSkill.sn == mine.GetSkillId() || confSkill.sn == mine.commonSkillId)
            CurrentBattle.Driver.CheckRealmSkill(effects_realm);
        if (confSkill.sn == mine.RealMId)
            effects.Add(() => PlayTotemAnim(set));
        else
            PlayTotemAnim(set);
        PlaySkillAnim();
        return this;
    }

    protected override Action AwaitHit(BattleHuman t)
    {
        t.UpdateDeadSkillId();
        return t.SkillHitLanded;
    }

    /// <summary>1 to 3, or 0 for none. Only his own special skill has more than one.</summary>
    int ChooseSet()
    {
        if (confSkill.sn != mine.RealSkillId)
            return 1;
        return confSkill.skillType switch
        {
            SkillType.Plain or SkillType.Growing => Math.Min(mine.GetUseSkillTime(), 3),
            SkillType.ByChance => RandomBattle.GetRandomValue(3, BattleRandomType.SKILL_RANDOM_IMPACT) + 1,
            SkillType.ByBars => mine.GetPowerLevel(),
            _ => 0,
        };
    }

    void LogCast()
    {
        var log = BattleServerModel.Instance;
        if (mine.GetGodFather() is { } owner)
            log.SetBattleResultLog(
                BattleLogType.NewMinionSkillLog,
                mine.confSn,
                owner.confSn,
                owner.position,
                mine.Side,
                confSkill.sn,
                level
            );
        else
            log.SetBattleResultLog(BattleLogType.NewSkillLog, mine.confSn, mine.position, mine.Side, confSkill.sn, level);
    }

    /// <summary>Only a special skill that somebody waits for is called by its name.</summary>
    void Announce()
    {
        if (commonAttack || mine.IsMinion || completeCallBack == null || confSkill.sn != mine.GetSkillId())
            return;
        if (confSkill.sn == mine.TalentsSkillId || confSkill.sn == mine.GetEquipmentSkillTalentId())
            return;
        if (mine is BattleEnemy enemy)
            enemy.ShowSkillName(confSkill.name);
        else if (CurrentBattle.View != null)
            NotificationManager.Instance.Notify(ApplicationCMD.SHOW_BATTLE_SKILL_NAME, confSkill.name);
    }

    void PlayTotemAnim(int set)
    {
        if (CurrentBattle.View is not { } view)
            return;
        // Only a set that was drawn has screen effects of its own.
        int[][] bySet = [confSkill.screenEffect, confSkill.screenEffect2, confSkill.screenEffect3];
        var effectIds = bySet[confSkill.skillType == SkillType.ByChance ? set - 1 : 0];
        for (var i = 0; i < effectIds.Length; i++)
        {
            if (ConfEffect.Get(effectIds[i]) is not { } effect)
                continue;
            var totem = new SkillTotem(
                effect,
                confSkill.screenEffectPos.ElementAtOrDefault(i),
                confSkill.screenTimeLast,
                mine,
                _selectedTarget
            );
            CurrentBattle.Scheduler.SetTimeOut(confSkill.screenTime.ElementAtOrDefault(i) / 1000f, () => view.ShowTotemEffect(totem));
        }
    }

    void PlaySkillAnim()
    {
        var duration = maxDelayTime + confSkill.bulletTime + SkillExtroAddTime - CallBackTime;
        if (haveDeadEnemy && battleModel.IsRoundOver())
            duration += DeathPause;
        if (commonAttack)
            duration += mine.IsMinion ? AfterMinionAttack : AfterCommonAttack;
        var scheduler = CurrentBattle.Scheduler;
        scheduler.After(duration / 1000f, Complete);
        scheduler.After((duration - (haveDeadEnemy ? DeathPause : 0)) / 1000f, PlayTauntAnim);
        if (isPooled)
            scheduler.After(duration / 1000f + KeptAfterCompletion, Reset);
    }

    void Complete()
    {
        ShowGhosts();
        skillComplete();
    }

    void PlayTauntAnim()
    {
        ShowTaunts();
        ShowRealmSkills();
    }

    void Reset()
    {
        Forget();
        ForgetTargets();
        damageList.Clear();
        reboundHurtRateList.Clear();
        damageReceiveImpact = null;
        SkillExtroAddTime = ClearBuffNum = KillHumanNum = KillMinionNum = 0;
        IsHaveImpact88 = false;
        _caches.Push(this);
    }
}
