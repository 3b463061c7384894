/// <summary>
/// A fighter: a hero, an enemy or a minion. The rules change him at once; what they return as an action, and what is called a movie,
/// only shows the change, and is played when its card or bullet arrives.
/// </summary>
public abstract partial class BattleHuman
{
    public int confSn;
    public int confStar;
    public int position;
    public int relation;
    public int atk;
    public int def;
    public bool IsEnemy;
    public bool IsMinion;

    /// <summary>The record of a player's hero, on either side; null for monsters and minions.</summary>
    public BattleSHero? heroData;

    public int commonSkillId;
    public int SkillLevel;
    public int TalentsSkillId;
    public int TalentsSkillLv;

    public int RealMId;

    /// <summary>Those whom he has damaged in his side's turn, in the order of the first hits.</summary>
    public readonly List<BattleHuman> CurAttackList = [];

    /// <summary>The combo in which a wound was put on this enemy; -1 for none.</summary>
    public int Talent_70_comboNum = -1;

    int _activeSkillType;
    int _skillUseTime = 1;
    Action? _stealManaAction;
    Action? _impact_107_Action;
    Action? _impact_108_action;

    protected BattleHuman() => Show = new FighterShow(this);

    public FighterShow Show { get; }

    public int GetConfSn => confSn;

    public int GetConfStar => confStar;

    public int GetPosition
    {
        get => position;
        set => position = value;
    }

    /// <summary>His own special skill, whatever confuses him.</summary>
    public int RealSkillId { get; set; }

    /// <summary>His realm's skill.</summary>
    public int ActiveSkillId { get; set; }

    /// <summary>How the detail log names his side.</summary>
    public int Side => IsEnemy ? 1 : 2;

    /// <summary>He himself, or a minion's owner: who takes his damage and whose buffs count for him.</summary>
    public BattleHuman Bearer => GetGodFather() ?? this;

    /// <summary>Neither shown dead nor at 0 hit points.</summary>
    public bool IsStanding => !dead && hp != 0;

    /// <summary>Null while nobody watches, and for minions.</summary>
    public abstract IBattleUnit? GetUI();

    /// <summary>His dead neighbours, or his living ones.</summary>
    public abstract List<BattleHuman> getNearTarget(bool onlyDead);

    public virtual BattleHuman? GetGodFather() => null;

    public int getRelation() => relation;

    /// <summary>Without buffs; <see cref="BattleUtils.getAtk"/> counts them.</summary>
    public virtual int getAtk() => atk;

    public int getDef() => def;

    public virtual int getSkillLevel() => SkillLevel + (GetBuffWithType(ImpactType.CHANGE_SKILL_LEVEL)?.Num ?? 0);

    /// <summary>The special skill that he would cast now.</summary>
    public int GetSkillId() => FirstBuff(ImpactType.CONFUSION_BUFF)?.conf.data1 ?? RealSkillId;

    public bool IsConfusionSkill() => FirstBuff(ImpactType.CONFUSION_BUFF) != null;

    /// <summary>Which cast of a growing skill comes next, counted from 1.</summary>
    public int GetUseSkillTime() => _skillUseTime;

    public void AddUseSkillTime(ConfSkill confSkill)
    {
        if (confSkill.sn == RealSkillId && confSkill.skillType == SkillType.Growing)
            _skillUseTime++;
    }

    public void AddAttackList(BattleHuman h)
    {
        if (!CurAttackList.Contains(h))
            CurAttackList.Add(h);
    }

    /// <summary>Delays his next attack; only enemies have a countdown.</summary>
    public virtual void AddAttackRound(int num) { }

    public virtual void refreshRound() { }

    public bool Talent70Sucess() => Talent_70_comboNum == CurrentBattle.Driver.ComboNum;

    public void ClearTalent70State() => Talent_70_comboNum = -1;

    public void SetStealManaAction(Action show) => _stealManaAction = show;

    public void PlayStealManaAction() => PlayOnce(ref _stealManaAction);

    public void SetImpact107Action(Action show) => _impact_107_Action = show;

    public void PlayImpact107Action() => PlayOnce(ref _impact_107_Action);

    public void SetImpact108Action(Action show) => _impact_108_action = show;

    public void PlayImpact108Action() => PlayOnce(ref _impact_108_action);

    public void DodgeDamage() => GetUI()?.DodgeDamage();

    public void itemChoose() => GetUI()?.itemChoose();

    public void clearItemChoose() => GetUI()?.clearItemChoose();

    /// <summary>Shows everything that a cast without a presentation has done to him.</summary>
    public void CatchUp()
    {
        if (hasPlayedDead && hp > 0)
            reviveMovie();
        Show.RefreshHp();
        for (var i = MinionList.Count - 1; i >= 0; i--)
            MinionList[i].AddMinionMovie();
        PlayDeadMinion();
        ShowDeathIfDue();
        if (dead)
            return;
        addPowerMovie(0);
        ShowMarksOfBuffs();
        refreshRound();
    }

    /// <summary>He leaves the battle and lets go of his view.</summary>
    public virtual void DisposeSelf() => GetUI()?.DestroyResource();

    public override string ToString() => $"{GetType().Name} {confSn} at {position}";

    protected static List<BattleHuman> Neighbours(IEnumerable<BattleHuman> all, bool onlyDead) =>
        [.. all.Where(neighbour => neighbour.IsStanding != onlyDead)];

    protected void JoinRealm(int realm)
    {
        RealMId = realm;
        if (ConfRealm.Get(realm) is not { } row)
            return;
        _activeSkillType = row.active;
        ActiveSkillId = row.activeSkill;
    }

    static void PlayOnce(ref Action? pending)
    {
        var show = pending;
        pending = null;
        show?.Invoke();
    }

    /// <summary>An entry of the detail log that begins with him. Minions count as heroes here, whoever owns them.</summary>
    void Log(int type, params int[] values) =>
        BattleServerModel.Instance.SetBattleResultLog(type, [IsMinion ? 2 : Side, confSn, position, .. values]);
}
