using static ImpactType;
using static SelectTargetType;

// Whom the impacts of a set meet, and whether they hit: all impacts on the opponents first, then those on the caster's side.
public partial class HeroBattleSkill
{
    // The first impact that meets a fighter decides for the whole cast whether he is hit and whether he dodges.
    readonly Dictionary<BattleHuman, bool> HitList = [];
    readonly Dictionary<BattleHuman, bool> DodgeList = [];

    /// <summary>Each of five blows is decided by itself.</summary>
    readonly Dictionary<int, bool> HitIndexList = [];

    // Those over whom the word has been shown
    readonly HashSet<BattleHuman> HitAddMissList = [];
    readonly HashSet<BattleHuman> DodgeActionList = [];

    /// <summary>The first target of the last impact.</summary>
    BattleHuman? _selectedTarget;

    /// <summary>The targets of the kinds that pick once for the whole cast.</summary>
    List<BattleHuman>? OldSelectTargetList;

    bool isTaunted;

    // What impacts count on that others of the set change
    bool IsHaveImpact88;
    int ClearBuffNum;
    int KillHumanNum;
    int KillMinionNum;
    int OldMinionNum;

    void RunImpacts(ImpactSet set)
    {
        if (set.EnemyKinds.Length > 0)
            TakeStock(set);
        foreach (var (row, kind) in set.OnEnemies)
        {
            var chosen = SelectEnemies(row, kind);
            for (var i = 0; i < chosen.Count; i++)
                Strike(new ImpactUse(row, chosen[i], kind, i, chosen.Count));
        }
        foreach (var (row, kind) in set.OnFriends)
        {
            var chosen = SelectFriends(row, kind, mine.Bearer);
            for (var i = 0; i < chosen.Count; i++)
                skillEffectFriend(new ImpactUse(row, chosen[i], kind, i, chosen.Count));
        }
    }

    void TakeStock(ImpactSet set)
    {
        bulletImpact = BattleUtils.GetBulletImpact(set.EnemyImpacts);
        if (mine.IsCanRecoverHp())
            damageReceiveImpact = BattleUtils.GetXixueImpact(set.FriendImpacts);
        IsHaveImpact88 = BattleUtils.GetImpact88(set.EnemyImpacts);
        if (BattleUtils.GetImpact168(set.EnemyImpacts))
            ClearBuffNum = friends.Sum(static friend => friend.GetDeBuffCount());
        else if (IsHaveImpact88)
            ClearBuffNum = friends.Sum(static friend => friend.GetBuffAndDebuffCount());
        InitBattleImpact133(set.FriendImpacts);
    }

    /// <summary>Counts the opponents, if a friend is to gain power for those who fall.</summary>
    void InitBattleImpact133(int[] impactFriend)
    {
        if (!BattleUtils.GetImpact133(impactFriend))
            return;
        KillHumanNum = targets.Count;
        KillMinionNum = OldMinionNum;
    }

    List<BattleHuman> SelectEnemies(ConfImpact row, int kind)
    {
        var chosen = kind switch
        {
            RANDOM_OWN_SIDE => BattleUtils.selectTargets(friends, _selectedTarget = null, kind, row),
            RANDOM_HIT_ADDBUFF or RANDOM_HIT_HAVE_MINION or RANDOM_SELECT_FIVE => OldSelectTargetList ??= Aim(row, kind),
            _ => Aim(row, kind),
        };
        if (chosen.Count > 0)
            _selectedTarget = chosen[0];
        var taunt = Impact_108.Instance;
        isTaunted = isTaunted || !commonAttack && taunt.IsHaveTaunt2(taunt.GetHaveTauntTarget(_selectedTarget, mine.IsEnemy));
        // A taunt draws on itself what is meant for its side, not what the casters do to their own.
        if (isTaunted && kind != RANDOM_OWN_SIDE)
            KeepTaunting(chosen);
        return chosen;
    }

    static void KeepTaunting(List<BattleHuman> chosen)
    {
        var taunt = Impact_108.Instance;
        foreach (var fighter in chosen)
        {
            if (taunt.IsHaveTaunt(fighter))
                taunt.SetTauntAction(fighter);
            else
                taunt.SetProtectAction(fighter);
        }
        chosen.RemoveAll(fighter => !taunt.IsHaveTaunt(fighter));
    }

    /// <summary>A taunt draws a special skill upon itself.</summary>
    List<BattleHuman> Aim(ConfImpact row, int kind)
    {
        if (!commonAttack)
        {
            _selectedTarget = Impact_108.Instance.GetSelectTarget(_selectedTarget, mine.IsEnemy);
            isTaunted = Impact_108.Instance.IsHaveTaunt(_selectedTarget);
        }
        return BattleUtils.selectTargets(targets, _selectedTarget, kind, row);
    }

    void Strike(ImpactUse use)
    {
        var t = use.Target;
        var isOneOfFive = use.Kind == RANDOM_SELECT_FIVE;
        if (!HitList.ContainsKey(t) || isOneOfFive && !HitIndexList.ContainsKey(use.Position))
            HitList[t] = HitIndexList[use.Position] = Hits(HitValue(use)) && (use.Row.type != ADD_ATK_DEAD_ENEMY || Hits(use.Row.data2));
        if (!DodgeList.TryGetValue(t, out var isDodge))
        {
            isDodge = !commonAttack && BattleUtils.IsDodged(t, mine, confSkill.sn) || BattleUtils.IsDodged_New(t, mine, confSkill.sn);
            DodgeList[t] = isDodge;
        }
        var isHit = isOneOfFive ? HitIndexList[use.Position] : HitList[t];
        QueueOnEnemy(use, isHit ? skillEffectEnemy(use, isDodge) : () => ShowMiss(use));
        haveDeadEnemy |= t is BattleEnemy { hp: <= 0 };
    }

    int HitValue(ImpactUse use) =>
        use.Row.type == COMMONATTACK_MISS ? use.Row.data1
        : commonAttack ? BattleUtils.getHit(mine, use.Target)
        : BattleUtils.getSpecialSkillHit(mine, use.Target);

    bool Hits(int hitValue) =>
        BattleUtils.isHit(
            hitValue,
            BattleRandomType.IS_HIT_SKILL_EFFECT_ENEMY,
            [mine.confSn, mine.position, confSkill.sn, 0, 0, 0, false, hitValue]
        );

    void ShowMiss(ImpactUse use)
    {
        var isTalent = use.Row.talentRate.Length > 0;
        if (!isTalent)
            SkillEffects.Hit(use.Row, use.Target, mine);
        if (use.Row.DealsDamage && !commonAttack)
            use.Target.Show.skillHurt(use.Row, -1, -1, SayMiss);
        else if (use.Row.DealsDamage || !isTalent)
            SayMiss();

        void SayMiss()
        {
            if (HitAddMissList.Add(use.Target))
                use.Target.Show.Word(BattleConstants.NOT_HIT_TEXT, repeat: true);
        }
    }

    void ForgetTargets()
    {
        HitList.Clear();
        HitIndexList.Clear();
        DodgeList.Clear();
        HitAddMissList.Clear();
        DodgeActionList.Clear();
        OldSelectTargetList = null;
        isTaunted = false;
    }
}
