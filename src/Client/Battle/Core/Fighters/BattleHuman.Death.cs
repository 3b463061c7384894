// A fighter dies twice: by the rules as soon as he has no hit points, and on the screen when the last blow lands.
public abstract partial class BattleHuman
{
    /// <summary>His death has been shown.</summary>
    public bool dead;

    /// <summary>He has died by the rules, and cast what he casts then.</summary>
    public bool dead_logic;

    public bool hasPlayedDead;

    /// <summary>The tick in which he was seen to fall.</summary>
    public int FallTick { get; private set; }

    /// <summary>Shows him as a ghost; set from the moment when he is saved from death or gets the ghost buff.</summary>
    public Action? TalentCallBack75;

    /// <summary>Shown as saved from death.</summary>
    public bool IsGhost;

    /// <summary>Shown as a ghost by a buff.</summary>
    public bool IsGhost_Skill;

    bool IsGhost_Skill_logic;
    HeroBattleSkill? ActiveSkillAction;
    HeroBattleSkill? DeadBuffSkillAction;
    Action? ActiveSkillAction2;
    bool viewHasDied;

    /// <summary>Blows of skills that have hurt him and are still to be shown.</summary>
    int _skillHitNum;

    int _ghost;
    bool _isRoundTalent_75;

    /// <summary>He has died, and his realm's last skill is due.</summary>
    public bool IsTriggerActiveSkill3 { get; set; }

    /// <summary>Saved from death, and safe from all damage until the other side's turn ends.</summary>
    public bool IsReviveGhost => TalentCallBack75 != null && !IsGhost_Skill_logic;

    public bool isDead() => dead;

    public bool IsGhostState() => TalentCallBack75 != null;

    /// <summary>He holds the ghost buff: skills don't reach him.</summary>
    public bool GetIsGhost_Skill_logic() => IsGhost_Skill_logic;

    /// <summary>How often the talent with a limited number of lives has saved him.</summary>
    public int GetGhost() => _ghost;

    public void SetGhost(int times) => _ghost = times;

    public bool GetTalent75RoundUse() => _isRoundTalent_75;

    public void SetTalent75RoundUse(bool hasTried) => _isRoundTalent_75 = hasTried;

    /// <summary>The death by the rules; nothing while he has hit points. Until it is shown, every call logs it again.</summary>
    public void KillNoMovie()
    {
        if (hp > 0)
            return;
        hp = 0;
        if (!dead_logic)
        {
            dead_logic = true;
            CastLastSkills();
        }
        if (dead)
            return;
        BattleTrace.Info($"目标死亡;monster:{IsEnemy}, position:{position}, sn:{confSn}, hp:{hp}, power:{power}");
        StripBuffs();
        Log(BattleLogType.Dead);
    }

    /// <summary>Shows his last skills and his death, unless he has been revived meanwhile.</summary>
    public virtual void kill()
    {
        PlayLastSkills();
        if (hp > 0)
            return;
        BattleTrace.Info("杀死npc，表现执行");
        dead = hasPlayedDead = true;
        Show.RefreshHp();
        refreshBuffUI();
        if (IsTriggerActiveSkill3)
        {
            GetUI()?.DeadGhost();
        }
        else if (!viewHasDied)
        {
            viewHasDied = true;
            FallTick = CurrentBattle.Scheduler.Tick;
            GetUI()?.playDead();
        }
    }

    public void ShowDeathIfDue()
    {
        if (hp > 0 || hasPlayedDead)
            return;
        hasPlayedDead = true;
        kill();
    }

    /// <summary>Shows what a damage has led to: lost minions, his death or his rescue.</summary>
    /// <param name="hpZeroAction">Runs last, if he has no hit points.</param>
    /// <param name="hpZeroOneAction">Runs before his death is shown.</param>
    public void HurtMovie(Action? hpZeroAction = null, Action? hpZeroOneAction = null)
    {
        PlayDeadMinion();
        if (hp <= 0)
        {
            if (!hasPlayedDead)
                EventHelper.Instance.Do(hpZeroOneAction);
            ShowDeathIfDue();
            EventHelper.Instance.Do(hpZeroAction);
        }
        PlayGhost();
        PlayImpact107Action();
    }

    /// <summary>Shows a damage that his own blow has brought upon him.</summary>
    public void ShowStruckBack(int realDamage, int shownDamage)
    {
        Show.showDamageUI(realDamage, shownDamage, FighterShow.CounterIcon);
        PlayDeadMinion();
        ShowDeathIfDue();
        PlayImpact107Action();
    }

    /// <summary>One more blow of a skill is on its way to him.</summary>
    public void UpdateDeadSkillId() => _skillHitNum++;

    /// <summary>One of those blows has landed; true if it was the last, and he has no hit points.</summary>
    public bool CanPlayDeadMovie() => --_skillHitNum <= 0 && hp <= 0;

    /// <summary>A skill's blow has landed. He falls with the last one, or with the one that empties his bar.</summary>
    public void SkillHitLanded()
    {
        if (CanPlayDeadMovie() || Show.Hp <= 0)
            ShowDeathIfDue();
        PlayDeadMinion();
    }

    /// <summary>Keeps his power and his buffs.</summary>
    public void revive(long newHp)
    {
        hp = Math.Min(newHp, getMaxHp());
        dead = dead_logic = false;
        silence = IsAttcked = IsNormalAttcked = false;
        IsTriggerActiveSkill2 = IsTriggerActiveSkill2Clear = IsTriggerActiveSkill3 = false;
        LastHurtDamage = RoundHitReflectNum = 0;
        CurAttackList.Clear();
        ForgetMinions();
    }

    public void reviveMovie()
    {
        // Still due if he was revived before his death could be shown.
        PlayLastSkills();
        hasPlayedDead = viewHasDied = false;
        Show.RefreshHp();
        GetUI()?.revive();
        // He may have been struck down again while his revival was on its way.
        ShowDeathIfDue();
    }

    public void DeadGhost()
    {
        IsGhost = true;
        Show.RefreshHp();
        GetUI()?.DeadGhost();
    }

    public void SkillGhost()
    {
        IsGhost_Skill = true;
        GetUI()?.SkillGhost();
    }

    public void GhostToNormal()
    {
        GetUI()?.GhostToNormal();
        Show.RefreshHp();
    }

    public void SetGhost_Skill()
    {
        TalentCallBack75 = SkillGhost;
        IsGhost_Skill_logic = true;
    }

    /// <summary>Shows a ghost state that has begun and isn't shown yet.</summary>
    public void PlayGhost()
    {
        if (!IsGhost && !IsGhost_Skill)
            EventHelper.Instance.Do(TalentCallBack75);
    }

    public void PlayGhostToNormal()
    {
        if (!IsGhost)
            return;
        IsGhost = false;
        TalentCallBack75 = null;
        GhostToNormal();
        GetUI()?.showHurtText(hp.ToString(), DamageUI.recoverSkin, false);
    }

    public void PlayGhostToNormal_skill()
    {
        IsGhost_Skill_logic = false;
        // Also if the buff goes before it was shown: what stayed here would make him invulnerable for good.
        if (IsGhost_Skill || !IsGhost)
            TalentCallBack75 = null;
        if (!IsGhost_Skill)
            return;
        IsGhost_Skill = false;
        GhostToNormal();
    }

    /// <summary>The skill that a buff makes him cast when he dies; 0 for none.</summary>
    public int GetDeadSkillImpact() => FirstBuff(ImpactType.DEAD_USE_SKILL)?.conf.data1 ?? 0;

    /// <summary>Shows what <see cref="KillNoMovie"/> has cast.</summary>
    public void PlayLastSkills()
    {
        var realmSkill = ActiveSkillAction;
        var buffSkill = DeadBuffSkillAction;
        ActiveSkillAction = DeadBuffSkillAction = null;
        realmSkill?.playEffect();
        buffSkill?.playEffect();
        EventHelper.Instance.Do(ActiveSkillAction2);
    }

    void CastLastSkills()
    {
        if (_activeSkillType == RealmKind.AsGhost)
            IsTriggerActiveSkill3 = true;
        else if (_activeSkillType == RealmKind.WhenLow)
            ActiveSkillAction2 = CurrentBattle.Driver.CheckRealMSkill2_ClearBuff(this);
        else if (_activeSkillType == RealmKind.AtDeath)
            ActiveSkillAction = CurrentBattle.Model.ActiveSkillAttack(this, null);
        if (GetDeadSkillImpact() is > 0 and var skillId)
            DeadBuffSkillAction = CurrentBattle.Driver.battleInfo?.DeadBuffSkillAttack(this, null, skillId);
    }
}
