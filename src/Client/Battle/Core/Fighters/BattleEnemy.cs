/// <summary>A monster, or another player's hero. He attacks when his countdown has run out.</summary>
public partial class BattleEnemy : BattleHuman
{
    public const float LungeSeconds = 0.2f;

    // For values that a wave doesn't name
    const int DefaultHp = 800;
    const int DefaultAtk = 50;
    const int DefaultDef = 10;

    /// <summary>The name of his figure.</summary>
    public string npcImage;

    public float npcScale = 1;
    public float npcCircleScale = 1;

    /// <summary>Null for a hero.</summary>
    public ConfMonster? confMonster;

    /// <summary>Null for a monster.</summary>
    public ConfHero? confHero;

    /// <summary>The columns of the stage that he covers.</summary>
    public List<int> positionX = [];

    public int positionY;

    /// <summary>The countdown: he attacks in the round in which it is 1.</summary>
    public int round;

    /// <summary>The countdown with which he has entered.</summary>
    public int OldRound;

    /// <summary>Where the countdown begins again.</summary>
    public int recycleRound;

    /// <summary>He has cast his special skill, which holds the countdown for this round.</summary>
    public bool skillRound;

    public bool boss;
    public int boxAmount;
    public int MaterialAmount;

    readonly List<BattleEnemy> nearTargets = [];
    IEnemyUnit? enemyItem;

    /// <summary>Values below 0 are not named. One of the two <c>init</c> must follow.</summary>
    public BattleEnemy(string npcImage, int relation, int hp, int atk, int def, int power, int curHp)
    {
        IsEnemy = true;
        this.npcImage = npcImage;
        this.relation = relation;
        this.atk = atk < 0 ? DefaultAtk : atk;
        this.def = def < 0 ? DefaultDef : def;
        maxPower = Math.Max(power, 0);
        maxHp = hp < 0 ? DefaultHp : hp;
        this.hp = hp >= 0 && curHp >= 0 ? curHp : maxHp;
        if (CurrentBattle.Rules is { IsTitanHunt: true })
            this.hp = CurrentBattle.Driver.TitanStartHp;
    }

    /// <summary>From the fall of a boss until he is gone and his loot has arrived. Nobody waits for other enemies.</summary>
    public float FallSeconds =>
        !boss ? 0 : BattleTimes.BossBurst + BattleTimes.Fall + (boxAmount + MaterialAmount > 0 ? BattleTimes.LootFlight : 0);

    public int Sn => confSn;

    /// <summary>The icon of the element that he blocks or counters; empty for none.</summary>
    public string ElementMark => buffsHide.Count > 0 ? buffsHide[0].getIcon() : "";

    public void init(IEnumerable<int> positionX, int positionY, int round, int recycleRound, ConfMonster cf2)
    {
        confMonster = cf2;
        confSn = cf2.sn;
        confStar = cf2.star;
        commonSkillId = cf2.atkSkill;
        RealSkillId = cf2.specialSkill;
        maxHp = cf2.hp;
        IsHaveWeakPoint = cf2.weekPiont > 0;
        SkillLevel = cf2.skillLv;
        InitGifts(cf2);
        Enter(positionX, positionY, round, recycleRound);
    }

    public void init(IEnumerable<int> positionX, int positionY, int round, int recycleRound, ConfHero cf2, BattleSHero hd)
    {
        confHero = cf2;
        SkillLevel = hd.Dhero.skillLevel;
        BecomeHero(cf2, hd);
        // A war's defenders keep the wounds of earlier attacks.
        if (CurrentBattle.Rules is not { KeepsWounds: true })
            hp = maxHp;
        Enter(positionX, positionY, round, recycleRound);
    }

    public void setUI(IEnemyUnit view) => enemyItem = view;

    public override IEnemyUnit? GetUI() => enemyItem;

    /// <summary>The formation names the positions next to his.</summary>
    public void initNear(IReadOnlyList<BattleEnemy> es, ConfArray array)
    {
        nearTargets.Clear();
        int[][] byPosition = [array.near1, array.near2, array.near3, array.near4, array.near5];
        foreach (var near in byPosition.ElementAtOrDefault(position - 1) ?? [])
        {
            if (es.FirstOrDefault(enemy => enemy.position == near) is { } neighbour)
                nearTargets.Add(neighbour);
        }
    }

    public override List<BattleHuman> getNearTarget(bool onlyDead) => Neighbours(nearTargets, onlyDead);

    /// <summary>2 for one who has the big bar.</summary>
    public int Boss() => confMonster?.boss ?? 1;

    /// <summary>The height at which blows meet him.</summary>
    public int HitPoint() => confMonster?.hitPoint ?? 100;

    public bool isOnRound() => round == 1;

    /// <summary>His skill comes at the end of this turn, whatever his countdown shows.</summary>
    public bool IsSkillReady => this.IsFullPowerMax() && !silence;

    /// <summary>He acts at the end of this turn. With three bars he may save up instead: then he doesn't strike either.</summary>
    public bool IsAboutToAct =>
        IsSkillReady || isOnRound() && (ManaStack == 1 || !IsReadyToCast || BattleModel.HasBarsEnough(this, isPatient: false));

    public void reduceRound()
    {
        if (skillRound)
            skillRound = false;
        else if (--round == 0)
            round = recycleRound;
    }

    /// <summary>Never below 1: from there the countdown wouldn't begin again.</summary>
    public override void AddAttackRound(int num) => round = Math.Max(round + num, 1);

    public override void refreshRound() => enemyItem?.refreshRound();

    public override void ResetMaxPowerConf() => maxPower = confMonster?.manaPool ?? confHero?.manaPool ?? maxPower;

    public override void reducePowerMovie()
    {
        if (!IsStanding || !this.IsFullPowerMax())
            base.reducePowerMovie();
    }

    /// <summary>The damage of a card from the board.</summary>
    public void commonHurt(int damage, out int playDamage, out int playAnimDamage)
    {
        IsNormalAttcked = true;
        hurt(damage, out playDamage, out playAnimDamage);
    }

    /// <summary>Shows a card's blow with a word, if its key isn't empty.</summary>
    public Action commonHurtMovie(int realDamage, int damage, string textKey, string damageSkin) =>
        () => ShowCardHit(realDamage, damage, textKey, damageSkin, atWeakPoint: false);

    /// <summary>The same at his weak point.</summary>
    public Action commonHurtMoviePos(int realDamage, int damage, string textKey, string damageSkin) =>
        () => ShowCardHit(realDamage, damage, textKey, damageSkin, atWeakPoint: true);

    public override void kill()
    {
        base.kill();
        if (dead)
            CurrentBattle.Driver.battleInfo?.DropTarget(this);
    }

    /// <summary>For one who enters the battle without hit points. He has cast his last skills in an earlier battle.</summary>
    public void KillQuickly()
    {
        dead = dead_logic = hasPlayedDead = true;
        enemyItem?.PlayDeadQuickly();
    }

    /// <summary>He lunges at the heroes, and then strikes.</summary>
    public void attackAction(Action strike)
    {
        enemyItem?.attackAction();
        CurrentBattle.Scheduler.After(LungeSeconds, strike);
    }

    public void attackEndAction() => enemyItem?.attackEndAction();

    public void select() => enemyItem?.select();

    public void cancelSelect() => enemyItem?.cancelSelect();

    public void ShowSkillName(string textKey) => enemyItem?.ShowSkillName(textKey);

    public override void DisposeSelf()
    {
        base.DisposeSelf();
        enemyItem = null;
    }

    public override void AddPowerM(int amount)
    {
        if (this.IsFullPowerMax())
            enemyItem?.fullPower();
        else if (maxPower != 0)
            enemyItem?.setPower(power);
    }

    /// <summary>A monster's talent, realm, defence and bars.</summary>
    protected virtual void InitGifts(ConfMonster row)
    {
        TalentsSkillId = row.talentSkill;
        TalentsSkillLv = row.talentLv;
        JoinRealm(row.realm);
        InitDefence(row.defSkill);
        SetManaStack(row.manaStack);
    }

    void Enter(IEnumerable<int> columns, int row, int firstRound, int laterRounds)
    {
        positionX = [.. columns];
        positionY = row;
        round = OldRound = firstRound;
        recycleRound = laterRounds;
        Show.RefreshHp();
    }

    /// <summary>A monster's defence either blocks or counters one element, or it is a list of resistances.</summary>
    void InitDefence(int skillId)
    {
        var first = ConfImpact.Get(ConfSkill.Get(skillId)?.impactFriend.FirstOrDefault() ?? 0);
        if (first?.type is >= ImpactType.PROTECT_RED and <= ImpactType.PROTECT_COUNTER_GOLD)
            buffsHide.Add(new BattleBuff(first, 1, null, null, 0));
        else
            InitResistBuff(skillId);
    }

    void ShowCardHit(int realDamage, int damage, string textKey, string skin, bool atWeakPoint)
    {
        if (damage > 0)
        {
            PlayDeadMinion();
            Show.reduceHp(realDamage);
        }
        enemyItem?.commonHurt(damage, textKey == "" ? "" : TextOf(textKey), skin == "" ? DamageUI.commonSkin : skin, atWeakPoint);
        PlayImpact107Action();
    }
}
