/// <summary>
/// An enemy on the stage, seen from his feet. Bar, countdown and marks are drawn above all figures but stay his children, so they go
/// wherever he goes. A tap makes him the target or gives him the waiting item; holding him shows his tip.
/// </summary>
public partial class EnemyItem : BattleUnitView, IEnemyUnit
{
    const int BigBoss = 2;
    const int HeroHitPoint = 60;
    const float FigureScale = 1.22f;
    const float HeroScale = 1.05f;
    const float BossBarWidth = 230;
    const float StrikeGap = 0.1f;
    const float BubbleSeconds = 1;
    const int NumberRows = 4;

    /// <summary>How far aside a feeble blow's number floats: it hides little, and alone beside him it would look lost.</summary>
    const float CloseTo = 0.4f;

    static readonly Vector2 cell = new(100, 34);
    static readonly int[] columns = [1, -1, 0];

    public EnemyBody Body = null!;
    public CanvasGroup Whole = null!;

    /// <summary>Bars, buffs and icons.</summary>
    public CanvasGroup Signs = null!;

    /// <summary>The ring with all that lies on it.</summary>
    public Transform Ground = null!;
    public Transform AuraPoint = null!;
    public Transform TargetPoint = null!;

    /// <summary>What hangs on the bar's edges.</summary>
    public Transform BarFrame = null!;
    public HpUI hpLabel = null!;
    public HpBossUI hpBossLabel = null!;
    public Image ElementBadge = null!;
    public Image ElementCounterBuff = null!;
    public Transform Head = null!;
    public EnemyCountdown roundGroup = null!;
    public Text SkillNameText = null!;
    public Text StunText = null!;
    public Transform WeakPoint = null!;

    UnitMark bossEff = null!;
    UnitMark selectMovie = null!;
    double oldTime = double.MinValue;
    int areaSep;
    int areaSepY;

    public BattleEnemy enemyData { get; private set; } = null!;

    protected override FighterBar Bar => IsBig ? hpBossLabel : hpLabel;

    /// <summary>At his feet, and above what says there that he is stunned.</summary>
    protected override float WordsBegin => StunText.Content == "" ? 14 : 58;

    bool IsBig => enemyData.Boss() == BigBoss;

    float Scale => enemyData.npcScale * (enemyData.confMonster == null ? HeroScale : FigureScale);

    /// <summary>The height at which blows strike him.</summary>
    float HitHeight => Math.Min((enemyData.confMonster?.hitPoint ?? HeroHitPoint) * Scale, Body.Size.Y * 0.6f);

    /// <param name="room">The width that he may take, and the height that is free above his feet.</param>
    public void Init(BattleEnemy enemy, Vector2 room)
    {
        enemyData = enemy;
        Body.InitBody(enemy.npcImage, enemy.relation, Scale, room);
        Body.Face(isLeft: Transform.AnchoredPosition.X > 0 && enemy.confMonster != null);
        Ground.SetScale(enemy.npcCircleScale);
        Head.AnchoredPosition = new(0, Body.Size.Y);
        TauntPoint.AnchoredPosition = new(0, HitHeight);
        TouchArea.Transform.SizeDelta = Vector2.Max(Body.Size, new(150, 130)) + new Vector2(0, 50);
        InitBar();
        bossEff = new(() => MatchEffectManager.SpawnOn(AuraPoint, $"effect_battle_bossaura_{enemy.relation}"));
        selectMovie = new(() => MatchEffectManager.selectTargetEffect(TargetPoint));
        bossEff.Show(enemy.boss);
        Attach(enemy);
        enemy.setUI(this);
        refreshRound();
        Whole.Alpha = 0;
        _ = new Tween(BattleTimes.EnemyEntry, t => Whole.Alpha = t, Whole);
    }

    public override Vector3 getSkillStartPoint() => getSkillEndPoint();

    public override Vector3 getSkillEndPoint() => Transform.ToWorld(new(0, HitHeight, 0));

    public override Vector3 getSkillBottomPoint() => Transform.Position;

    public override void ChangeLayer(bool isChange) => Body.BodyCanvas.SortingOrder = isChange ? BattleLayer.Raised : BattleLayer.Figures;

    /// <summary>His health may decide whether he saves up his power.</summary>
    public override void RefreshHp(int cutCurHp)
    {
        base.RefreshHp(cutCurHp);
        refreshRound();
    }

    public void refreshRound()
    {
        if (isDying || enemyData.Show.Hp <= 0 && IsGone)
            roundGroup.Hide();
        else
            roundGroup.Show(enemyData.round, enemyData.IsSkillReady, enemyData.IsAboutToAct);
    }

    public override void fullPower() => setPower(enemyData.maxPower);

    public void select() => selectMovie.Show(!IsGone);

    public void cancelSelect() => selectMovie.Hide();

    public void ShowSkillName(string textKey)
    {
        var bubble = SkillNameText.Transform.Parent!;
        SkillNameText.SetI18N(textKey);
        bubble.SceneObject.SetActive(true);
        bubble.Pop(0.6f);
        Tween.StopOf(SkillNameText);
        Tween.After(BubbleSeconds, () => bubble.SceneObject.SetActive(false), SkillNameText);
    }

    public void ShowCharge(ConfSkill skill)
    {
        Body.Play("skill");
        if (ConfEffect.Get(skill.gatherEffect) is { } charge)
            MatchEffectManager.showSKillEffect(this, charge, null);
        else
            MatchEffectManager.BossSkillJuqiEff(getSkillEndPoint(), enemyData.relation);
    }

    public void attackAction() => Body.Lunge();

    public void attackEndAction() => Body.StepBack();

    public override void DodgeDamage() => Body.Dodge();

    /// <summary>He changes places. His weak point stays above its column.</summary>
    public void MoveTo(Vector2 place) =>
        Transform.MoveTo(place, 0.3f).SetEase(Ease.InOutQuad).OnUpdate(() => PlaceWeakPoint(enemyData.CurWeakPointX));

    public void UpdateWeakPoint(int column)
    {
        WeakPoint.SceneObject.SetActive(true);
        PlaceWeakPoint(column);
        WeakPoint.Pop(1.8f);
    }

    public void WeakAnim(bool isWeak)
    {
        Body.Freeze(isWeak);
        SetBossCenterText(isWeak ? TextOf(BattleConstants.BATTLE_TEXT_STUNNED) : "");
    }

    public void commonHurt(int damage, string damageText, string damageSkin, bool atWeakPoint)
    {
        if (Clock.Time - oldTime >= StrikeGap)
        {
            oldTime = Clock.Time;
            MatchEffectManager.showBingzhongzhuangji(getSkillEndPoint());
        }
        Body.Flinch(0);
        if (damage > 0)
            Float($"{damage}", damageSkin, NextNumberPlace(damageSkin == DamageUI.weakSkin ? CloseTo : 1));
        if (damageText != "")
            FloatWord(damageText, damageSkin, repeat: false, atWeakPoint ? WeakPoint.AnchoredPosition : null);
    }

    public override void hurtEffect(float hitTime) => Body.Flinch(hitTime / 1000);

    public override void ShowWhiteColor(float hitTime) => Body.Flash(hitTime / 1000);

    public override void showHurtText(string damageText, string damageSkin, bool repeat) => FloatWord(damageText, damageSkin, repeat);

    public override void showDamageUI(int damage, string buffImage, bool isBuff) =>
        Float($"{damage}", DamageUI.commonSkin, NextNumberPlace(), buffImage);

    public override void skillRecover(int amount, string buffImage, string lableType) =>
        Float($"{amount}", lableType, buffImage == "" ? NextNumberPlace() : new(20, HitHeight + 40), buffImage);

    /// <summary>Takes the view off the stage; what it has from the pools goes back.</summary>
    public void Remove()
    {
        Body.Release();
        MatchEffectManager.ReleaseAllBelow(Transform);
        SceneObject.SetActive(false);
        Destroy(SceneObject);
    }

    protected override void ShowReadiness()
    {
        base.ShowReadiness();
        refreshRound();
    }

    protected override void onClick() => BattleManager.Instance.TapEnemy(enemyData);

    protected override bool ShowTip()
    {
        var tip = enemyData.confMonster == null ? ApplicationCMD.BATTLE_HERO_TIP : ApplicationCMD.BATTLE_MONSTER_TIP;
        NotificationManager.Instance.Notify(tip, enemyData);
        return true;
    }

    /// <summary>The small bar has no room for it, so it stands at his feet.</summary>
    void SetBossCenterText(string text)
    {
        if (Bar is HpBossUI wide)
            wide.SetCenterText(text);
        else
            StunText.Content = text;
    }

    void PlaceWeakPoint(int column) => WeakPoint.AnchoredPosition = EnemyStage.WeakPointOf(column) - Transform.AnchoredPosition;

    void InitBar()
    {
        hpLabel.SceneObject.SetActive(!IsBig);
        hpBossLabel.SceneObject.SetActive(IsBig);
        if (IsBig)
            BarFrame.SizeDelta = hpBossLabel.Transform.SizeDelta;
        else if (enemyData.boss)
            BarFrame.SizeDelta = BarFrame.SizeDelta with { X = BossBarWidth };
        BarFrame.SetAnchorPositionY(BarFrame.AnchoredPosition.Y * Math.Max(enemyData.npcCircleScale, 1));
        ElementBadge.SetSprite(IconType.BattleUIMatch, $"{enemyData.relation}_4");
        ElementCounterBuff.ShowSprite(IconType.Buff, enemyData.ElementMark);
    }

    /// <summary>
    /// Numbers take turns at his sides and before him, so that those of one cascade don't cover each other. A big boss has his face there.
    /// </summary>
    Vector2 NextNumberPlace(float distance = 1)
    {
        var column = columns[areaSep] == 0 && IsBig ? areaSepY % 2 * 2 - 1 : columns[areaSep];
        var side = column + (MathUtil.Chance.NextSingle() - 0.5f) / 4;
        var row = column == 0 ? areaSepY / 2f - 2 : areaSepY - 1;
        areaSep = (areaSep + 1) % columns.Length;
        areaSepY = (areaSepY + 1 + MathUtil.Chance.Next(2)) % NumberRows;
        return new(side * distance * Math.Max(Body.Size.X / 2, cell.X), Math.Max(HitHeight + row * cell.Y, NumbersBegin));
    }
}
