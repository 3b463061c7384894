/// <summary>A small fighter that takes its owner's damage and may strike or cast on its own. It has no power.</summary>
public class BattleMinionData : BattleHuman
{
    public const float BlowSeconds = 0.08f;

    /// <summary>The value of <see cref="ConfMinion.inherit"/> for a minion that takes after its owner, not its summoner.</summary>
    const int AfterOwner = 2;

    public readonly ConfMinion Config;

    /// <summary>Who summoned it.</summary>
    public readonly BattleHuman Father;

    /// <summary>Whom it protects.</summary>
    public readonly BattleHuman Godfather;

    /// <summary>The one that had to make room for it.</summary>
    readonly BattleMinionData? RemovedLastMinion;

    int remainRound;

    /// <summary>The owner still has to <see cref="BattleHuman.AddMinion"/> it.</summary>
    public BattleMinionData(ConfMinion config, BattleHuman father, BattleHuman godfather)
    {
        RemovedLastMinion = godfather.RemoveLastMinion();
        Config = config;
        Father = father;
        Godfather = godfather;
        IsMinion = true;
        IsEnemy = father.IsEnemy;
        confSn = config.sn;
        init();
        BattleTrace.Info($"增加傀儡; monser:{IsEnemy}, hp:{hp}, pos:{godfather.position}, confId:{godfather.confSn}");
        LogAs(BattleLogType.AddMinion);
        ResetRound();
    }

    /// <summary>Null before it has appeared and after it has gone.</summary>
    public IMinionUnit? UI { get; private set; }

    public override IBattleUnit? GetUI() => null;

    public override BattleHuman GetGodFather() => Godfather;

    public override List<BattleHuman> getNearTarget(bool onlyDead) => [];

    public override int getSkillLevel() => Father.getSkillLevel();

    public override int getAtk() => GetSpecialSkillAtk_Rate() is > 0 and var rate ? (int)(atk * (rate + 100) * 0.01f) : atk;

    /// <summary>The impacts that work for as long as it stands.</summary>
    public IEnumerable<ConfImpact> PassiveImpacts() => ConfImpact.All(ConfSkill.Get(Config.specialSkill)?.impactFriend ?? []);

    /// <summary>The percent of attack that the owner's other minions lend it.</summary>
    public int GetSpecialSkillAtk_Rate() =>
        Godfather
            .MinionList.Where(other => other != this)
            .SelectMany(static other => other.PassiveImpacts())
            .Where(static impact => impact.type == ImpactType.ADD_MINION_ATK)
            .Sum(static impact => impact.Rate(1));

    public void ResetRound() => remainRound = Config.turnNum;

    public void reduceRound()
    {
        if (Config.turnNum > 0)
            remainRound--;
    }

    public bool isExpired() => remainRound < 1;

    /// <summary>The rounds until it casts.</summary>
    public int GetRound() => Math.Min(Config.turnNum, remainRound);

    public bool IsCanUseSkill() => hp > 0 && RealSkillId >= 1 && isExpired();

    /// <summary>Its countdown skill needs no opponent.</summary>
    public bool IsCanUseSkillEveryRound(int skillId) =>
        skillId == Config.turnSkill && Config.turnNum >= 1 && ConfSkill.Get(skillId) is { impactEnemy: [] };

    public override void kill()
    {
        BattleTrace.Info("杀死傀儡，表现执行");
        BattleTrace.Info(
            $"傀儡死亡; monser:{IsEnemy}, hp:{hp}, maxHp:{maxHp}, godFatherPos:{Godfather.position}, godFatherSn:{Godfather.confSn}"
        );
        dead = true;
    }

    public void LogAs(int logType) =>
        BattleServerModel.Instance.SetBattleResultLog(logType, confSn, (int)hp, Side, Godfather.confSn, Godfather.position);

    public void AttackAction(Action blowLanded)
    {
        UI?.AttackAction();
        CurrentBattle.Scheduler.After(BlowSeconds, blowLanded);
    }

    /// <summary>It appears, in the place of the one that made room for it.</summary>
    public void AddMinionMovie()
    {
        PlayLastMinionRemove();
        if (!hasPlayedDead)
            UI ??= Godfather.GetUI()?.AddMinion(this);
    }

    public void PlayLastMinionRemove() => RemovedLastMinion?.PlayDeadMovieQuickly();

    public void PlayDeadMovie() => Leave()?.SetDead();

    public void PlayDeadMovieQuickly() => Leave()?.DeadAnimEnd();

    IMinionUnit? Leave()
    {
        var view = UI;
        UI = null;
        hasPlayedDead = true;
        return view;
    }

    void init()
    {
        var source = Config.inherit == AfterOwner ? Godfather : Father;
        hp = maxHp = (int)(source.getMaxHp() * Config.hp * 0.01f);
        atk = (int)(source.getAtk() * Config.atk * 0.01f);
        BattleTrace.Info($"realFather: {source.confSn}, {source.getMaxHp()}, {Config.hp}, {hp}");
        CritAdd = Godfather.CritAdd;
        relation = Godfather.relation;
        commonSkillId = Config.skillID;
        RealSkillId = Config.turnSkill > 0 ? Config.turnSkill : Config.per1Turn;
    }
}
