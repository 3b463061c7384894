using static BattleConstants;
using static ImpactType;

// The buffs that a fighter holds, and how one is added.
public abstract partial class BattleHuman
{
    /// <summary>The oldest first. It changes while it is walked, so walk it by index.</summary>
    public readonly List<BattleBuff> buffs = [];

    /// <summary>A monster's defence against one element. It never ages.</summary>
    public readonly List<BattleBuff> buffsHide = [];

    /// <summary>His inborn resistances. They never end.</summary>
    public readonly List<BattleBuff> buffsResist = [];

    /// <summary>The good buffs that can be cleared.</summary>
    public readonly List<BattleBuff> BuffsType1List = [];

    /// <summary>By the key of their rows.</summary>
    public readonly Dictionary<int, BattleBuff> BuffsDic = [];

    /// <summary>His resist skill if it gives him power when the battle begins, else 0.</summary>
    public int IsbuffsResistAddPower;

    /// <summary>His resist skill if it summons every few rounds, else 0.</summary>
    public int IsbuffsResistRoundSkill;

    /// <summary>The row of the buff that came last.</summary>
    public int AddbuffId;

    /// <summary>The last buff of each type. When any buff of a type goes, so does the entry.</summary>
    readonly Dictionary<int, BattleBuff> BattleBuffsDic = [];

    // The buffs that count his attacks, the hits on him and the rounds
    readonly List<BattleBuff> _attacktedBattleBuffs = [];
    readonly List<BattleBuff> _roundAddRateBuffs = [];
    BattleBuff? _attackBattleBuff;

    // A buff that is replaced stays in its slot; only a removal of its type empties it.
    BattleBuff? StealBuff;
    BattleBuff? RecoverNoEffectBuff;
    BattleBuff? BanBuffDebuff;
    BattleBuff? BanBuff;
    BattleBuff? BanSummonMinion;
    BattleBuff? UnClearBuffEffect;

    /// <summary>How many buffs keep the mark of silence on his power bar.</summary>
    int SiliceUiNum => buffs.Count(HasSilenceMark);

    public bool silence { get; set; }

    /// <summary>His power bar is grey: a buff silences him, holds his power back or burns it.</summary>
    public bool IsSiliceUI => SiliceUiNum > 0;

    /// <summary>The buffs that have an icon above him. The dead show only what forbids their revival.</summary>
    public IEnumerable<BattleBuff> ShownBuffs =>
        buffs.Where(buff =>
            buff.conf is { buffIcon: not "", hide: not 1, buffType: not BUFF_TYPE_FAMILY } && (!dead || buff.conf.type == REVIVE_NO_EFFECT)
        );

    public List<BattleBuff> getBuffs() => buffs;

    public List<BattleBuff> getBuffsHide() => buffsHide;

    public List<BattleBuff> GetResistBuffs() => buffsResist;

    public List<BattleBuff> GetBuffsType1List() => BuffsType1List;

    public BattleBuff? GetStealBuff() => StealBuff;

    /// <summary>The buff of the type that came last.</summary>
    public BattleBuff? GetBuffWithType(int type) => BattleBuffsDic.TryGetValue(type, out var buff) ? buff : null;

    /// <summary>The oldest buff of the type.</summary>
    public BattleBuff? FirstBuff(int type)
    {
        foreach (var buff in buffs)
        {
            if (buff.conf.type == type)
                return buff;
        }
        return null;
    }

    /// <summary>The sum of the rates of his buffs of a type, without those that the pass type pierces.</summary>
    public int RateOfBuffs(int type, int passType = 0)
    {
        var sum = 0;
        foreach (var buff in buffs)
        {
            if (buff.conf.type == type && !buff.conf.IsPiercedBy(passType))
                sum += buff.Rate;
        }
        return sum;
    }

    public int GetGoodBuffCount() => buffs.Count(static buff => buff.conf.buffType2 == BUFF_TYPE_BUFF);

    public int GetDeBuffCount() => buffs.Count(static buff => buff.conf.buffType2 == BUFF_TYPE_DEBUFF);

    public int GetBuffAndDebuffCount() => GetGoodBuffCount() + GetDeBuffCount();

    public bool HaveGoodBuff() => GetGoodBuffCount() > 0;

    public bool HaveDeBuff() => GetDeBuffCount() > 0;

    public bool IsReflectDebuf() => FirstBuff(REFLECT_DEBUFF) != null;

    public bool IsCanRecoverHp() => RecoverNoEffectBuff == null;

    public bool IsCanSummonMinion() => BanSummonMinion == null;

    /// <summary>He may give buffs and debuffs.</summary>
    public bool IsCanSkillBuffDebuff() => BanBuffDebuff == null;

    /// <summary>He may be given good buffs.</summary>
    public bool IsCanSkillBuff() => BanBuff == null;

    public bool IsCanClearBuff() => UnClearBuffEffect == null;

    /// <summary>Replaces the buff of the same group. Ranks, bans and resistances are the caller's question.</summary>
    public void addBuff(BattleBuff b)
    {
        LogBuff(BattleLogType.AddBuff, "添加buff", b);
        StopCounting();
        AddbuffId = 0;
        if (b.conf.buffGroup != 0)
            MakeRoomFor(b);
        if (b.conf.type == MANA_FAST && maxPower < 1)
            return;
        b.TargetHuman = this;
        AddbuffId = b.conf.sn;
        CheckAttckBuff(b);
        buffs.Add(b);
        BuffsDic[b.conf.sn] = b;
        BattleBuffsDic[b.conf.type] = b;
        if (b.conf.buffType == BUFF_TYPE_BUFF && !BuffsType1List.Contains(b))
            BuffsType1List.Add(b);
        BeginEffect(b);
    }

    public void InitResistBuff(int skillId)
    {
        buffsResist.Clear();
        IsbuffsResistAddPower = IsbuffsResistRoundSkill = 0;
        foreach (var impact in ConfImpact.All(ConfSkill.Get(skillId)?.impactFriend ?? []))
        {
            var buff = new BattleBuff(impact, 1, this, this, 0);
            buffsResist.Add(buff);
            if (impact.type is POWER or LAST_POWER)
            {
                IsbuffsResistAddPower = skillId;
            }
            else if (impact.type == SUMMON_MINION_RESIST)
            {
                IsbuffsResistRoundSkill = skillId;
                buff.InitBuffSkillData(skillId, impact.data1);
            }
        }
    }

    /// <summary>Shows a new buff, and what it keeps him from.</summary>
    public void AddBuffEffect(BattleBuff buff)
    {
        BattleTrace.Info($"add BuffSilenceCount: {buff.conf.type}, cur silenceNum: {SiliceUiNum}");
        refreshBuffUI();
    }

    /// <summary>One more buff may hold him back. Which do is always asked of the buffs themselves, so none is counted twice.</summary>
    public void AddSiliceBuffUINum() => ShowSilenceUI(IsSiliceUI);

    /// <summary>One buff less may hold him back.</summary>
    public void RemoveSiliceBuffUINum() => ShowSilenceUI(IsSiliceUI);

    public void ShowSilenceUI(bool isSilence) => GetUI()?.ShowSilenceUI(isSilence);

    public void AddAttkBuffNum() => _attackBattleBuff?.AddAttackNum();

    public void refreshBuffUI() => GetUI()?.refreshBuffUI();

    /// <summary>Shows his mark if he taunts.</summary>
    public void ShowTauntAnim()
    {
        if (GetBuffWithType(TAUNT_BUFF) != null)
            GetUI()?.AddTauntMovie();
    }

    /// <summary>Removes the mark unless he still taunts.</summary>
    public void CancelTauntAnim()
    {
        if (GetBuffWithType(TAUNT_BUFF) == null)
            GetUI()?.RemoveTauntMovie();
    }

    /// <summary>For buffs that have come without being shown one by one.</summary>
    public void ShowMarksOfBuffs()
    {
        ShowTauntAnim();
        refreshBuffUI();
    }

    void MakeRoomFor(BattleBuff b)
    {
        for (var i = 0; i < buffs.Count; i++)
        {
            var old = buffs[i];
            if (old.conf.buffGroup == b.conf.buffGroup)
            {
                if (old.conf.sn == b.conf.sn)
                    b.Inherit(old);
                buffs.RemoveAt(i--);
                BuffsDic.Remove(old.conf.sn);
                BuffsType1List.Remove(old);
                LogBuff(BattleLogType.RemoveBuff, "重复添加，移除buff", old);
            }
            CheckAttckBuff(old);
        }
    }

    void BeginEffect(BattleBuff b)
    {
        FillSlot(b.conf.type, b);
        switch (b.conf.type)
        {
            case MANA_FAST:
                // Stolen, it may meet a shorter bar, or a fuller one.
                ResetMaxPowerConf();
                maxPower = Math.Min(maxPower, b.conf.data1);
                power = Math.Min(power, maxPower);
                GetUI()?.RefreshMana();
                break;
            case ImpactType.TALENTS_Wound_70 when IsEnemy:
                Talent_70_comboNum = CurrentBattle.Driver.ComboNum;
                break;
            case SILENCE_BUFF:
                silence = true;
                break;
            case STEAL_MANA:
                StealBuff = b;
                break;
            case TAUNT_BUFF:
                CurrentBattle.Driver.battleInfo?.clearTarget_Taunt(this);
                break;
            case GHOST_BUFF:
                SetGhost_Skill();
                break;
        }
    }

    void FillSlot(int type, BattleBuff? buff)
    {
        switch (type)
        {
            case RECOVER_NO_EFFECT:
                RecoverNoEffectBuff = buff;
                break;
            case BAN_BUFF_DEBUFF:
                BanBuffDebuff = buff;
                break;
            case UNCLEAR_BUFF_EFFECT:
                UnClearBuffEffect = buff;
                break;
            case BAN_ADD_BUFF:
                BanBuff = buff;
                break;
            case BAN_SUMMON_MINION:
                BanSummonMinion = buff;
                break;
        }
    }

    bool HasSilenceMark(BattleBuff buff) =>
        buff.conf.type is LIMIT_POWER or SILENCE_BUFF || buff.conf.type == DAMAGE_POWER_FULL && isFullPower();

    /// <summary>Lets a buff count what its row names.</summary>
    void CheckAttckBuff(BattleBuff buff)
    {
        if (buff.conf.buffAdd == BuffCounting.Attacks)
            _attackBattleBuff = buff;
        else if (buff.conf.buffAdd == BuffCounting.Hits && !_attacktedBattleBuffs.Contains(buff))
            _attacktedBattleBuffs.Add(buff);
        else if (buff.conf.buffAdd == BuffCounting.Rounds && !_roundAddRateBuffs.Contains(buff))
            _roundAddRateBuffs.Add(buff);
    }

    void StopCounting()
    {
        _attackBattleBuff = null;
        _attacktedBattleBuffs.Clear();
        _roundAddRateBuffs.Clear();
    }

    void StopCounting(BattleBuff buff)
    {
        if (_attackBattleBuff == buff)
            _attackBattleBuff = null;
        _attacktedBattleBuffs.Remove(buff);
        _roundAddRateBuffs.Remove(buff);
    }

    void AddHurtBuffNum()
    {
        foreach (var buff in _attacktedBattleBuffs)
            buff.AddAttackedNum();
    }

    void LogBuff(int logType, string reason, BattleBuff b)
    {
        Log(logType, b.conf.sn, b.level, b.GetStartAtk(), b.GetAttackedNum());
        BattleTrace.Info(
            $"{reason}; buff:{b.conf.sn}, level:{b.level}, startAtk:{b.GetStartAtk()}, attackNum:{b.GetAttackNum()}, "
                + $"attackedNum:{b.GetAttackedNum()}, target:{this}"
        );
    }
}
