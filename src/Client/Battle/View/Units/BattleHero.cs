/*
 * Shows one hero of the player's team as a card that can be tapped and held. init binds the card
 * to its BattleHeroData and comes first, since nearly everything else reads the Fighter that it
 * sets. The battle then calls in to move the bars, float numbers and animate Card, whose moves
 * begin with Settle so that two don't fight over it. Changes of power and buffs end in
 * ShowReadiness, which turns the full-power look on or off. Touches come through the base class to
 * onClick and on to BattleManager; a tap that came too early is kept and tried again in OnUpdate.
 */
using BattleServerTeamData;

/// <summary>A hero's card below the board. A tap casts his skill or gives him the waiting item; holding it shows his tip.</summary>
public class BattleHero : BattleUnitView, IHeroUnit
{
    const float SlotWidth = 210;
    const float ReadyLift = 6;
    const float JumpHeight = 60;
    const float GhostAlpha = 0.3f;
    const float StackSeconds = 0.25f;
    const float StackStep = 46;
    const int FullPowerSound = 25;
    const int FirstHitEvent = 4;

    static readonly Color hurtRed = Color.Parse("#B01010");
    /// <summary>
    /// Shared by all cards, so the first number on whichever hero sends the event for the team;
    /// init clears it for the next battle.
    /// </summary>
    static bool _sendHurtEvent;

    /// <summary>All that jumps, flips and sinks; the view itself keeps its slot.</summary>
    public Transform Card = null!;
    public Canvas CardCanvas = null!;
    public Canvas BarCanvas = null!;

    /// <summary>What turns grey when he falls.</summary>
    public SceneObject Picture = null!;
    public Image bg1 = null!;
    public Image heroImage = null!;
    public Image bgKuang = null!;
    public SceneObject LowHealth = null!;
    public SceneObject[] ReadyLights = [];
    public Transform GlowPoint = null!;
    public SceneObject PowerHint = null!;

    /// <summary>Shows that he can be tapped.</summary>
    public SceneObject Hand = null!;
    public HpUI hpUI = null!;

    ColourFill flash = null!;
    /// <summary>
    /// Its IsShown also serves as the memory of whether he was full at the last check:
    /// ShowReadiness compares with it and Rest takes the card's height from it.
    /// </summary>
    UnitMark fullPowerCard = null!;
    double textShowTime;
    int posIndex;

    readonly EarlyTap earlyTap = new();

    public BattleHeroData? hero { get; private set; }

    /// <summary>
    /// The active check stands first because the card of an empty slot may have no Fighter to ask.
    /// </summary>
    public bool IsCharged => SceneObject.ActiveSelf && Fighter.IsReadyToCast && !IsGone;

    protected override FighterBar Bar => hpUI;

    protected override float WordsBegin => 22;

    /// <summary>The lesson waits for a tap on him, and however long a press takes, it is one.</summary>
    static bool IsAwaited => GuideManager.Instance.Id is ScreenBattle.CastGuide or ScreenBattle.ItemTargetGuide;

    /// <summary>
    /// Where the card belongs between moves: 6 higher while the full-power mark is shown, otherwise
    /// at 0.
    /// </summary>
    Vector2 Rest => new(0, fullPowerCard.IsShown ? ReadyLift : 0);

    /// <summary>
    /// The flash and the mark are made and Attach is called before hero.setUI, so that the hero
    /// finds a usable view as soon as he knows it.
    /// </summary>
    public void init(BattleHeroData hero)
    {
        this.hero = hero;
        _sendHurtEvent = false;
        SceneObject.SetActive(true);
        flash = new(heroImage);
        fullPowerCard = new(() => MatchEffectManager.showHeroenergyfullburst(GlowPoint));
        bg1.SetSprite(IconType.HeroFrame, $"Ui_common_avatarBg_0{hero.relation}");
        heroImage.SetSprite(IconType.HeroIcon, hero.confHero.icon);
        bgKuang.Sprite = CommonUtil.GetBattleHeroFrame(hero.relation);
        Transform.AnchoredPosition = SlotOf(hero);
        Attach(hero);
        hero.setUI(this);
        if (hero.confHero.sn == GuideId.Guide_Hero0)
            GuideManager.Instance.Add(ScreenBattle.CastGuide, Transform);
    }

    public void setEmpty() => SceneObject.SetActive(false);

    public bool IsFullHp() => Fighter.hp >= Fighter.getMaxHp();

    public void SetUseItemGuideTarget() => GuideManager.Instance.Add(ScreenBattle.ItemTargetGuide, Transform);

    /// <summary>
    /// Moves the slot and not Card, so Settle can't cut the walk short.
    /// </summary>
    public void RefreshOtherPos() => Transform.MoveTo(SlotOf(hero!), 0.3f).SetEase(Ease.InOutQuad);

    /// <summary>
    /// Shows the family's icon in place of the realm's, which Attach put into the same image. It
    /// needs an entry in FamilyConfDic for the number that CheckHeroFamilyNum returns; without one
    /// the image stays as it was.
    /// </summary>
    public void RefreshFamilyIcon()
    {
        var family = hero!.confHero.family;
        if (BattleModel.FamilyConfDic.ContainsKey(CurrentBattle.Model.CheckHeroFamilyNum(family)) && ConfFamily.Get(family) is { } row)
            FamilyIconImage.ShowSprite(IconType.Talent, row.icon);
    }

    public override Vector3 getSkillStartPoint() => Transform.ToWorld(new(0, 60, 0));

    public override Vector3 getSkillEndPoint() => Transform.ToWorld(new(0, 20, 0));

    public override Vector3 getSkillBottomPoint() => Transform.ToWorld(new(0, -50, 0));

    public override void ChangeLayer(bool isChange) => CardCanvas.OverrideSorting = isChange;

    public void ChangeHpLayer(bool isChange) => BarCanvas.OverrideSorting = isChange;

    public override void RefreshHp(int cutCurHp)
    {
        base.RefreshHp(cutCurHp);
        // Asked after the base call, since IsLow has to judge the new health.
        LowHealth.SetActive(hpUI.IsLow);
    }

    /// <summary>
    /// Counts up from what the bar shows, not from what the fighter has, and stops at his real
    /// power. With 40 on the bar, 60 in the fighter and 30 added, the bar goes to 60, not 70.
    /// </summary>
    public void AddPower(int power) => setPower(Math.Min((int)hpUI.Power + power, Fighter.power));

    /// <summary>
    /// Fills the bar to the maximum whatever Fighter.power says; a hero without health is left
    /// alone.
    /// </summary>
    public override void fullPower()
    {
        if (Fighter.hp > 0)
            setPower(Fighter.maxPower);
    }

    public void ResetPowerAnim() => hpUI.ResetPowerAnim();

    /// <summary>
    /// Words in any skin but the miss skin may stand twice at once; a miss that is still to be read
    /// is dropped unless the caller asks for a repeat.
    /// </summary>
    public override void showHurtText(string damageText, string damageSkin, bool repeat) =>
        FloatWord(damageText, damageSkin, repeat || damageSkin != DamageUI.missSkin);

    public override void showDamageUI(int damage, string buffImage, bool isBuff)
    {
        // Buff damage with an icon has a fixed place, and as NextPlace isn't called for it, it
        // doesn't push the stack of ordinary numbers upwards.
        Float($"{damage}", DamageUI.strengthSkin, isBuff && buffImage != "" ? new(20, 170) : NextPlace(), buffImage);
        if (_sendHurtEvent || ScreenBattle.GetBattleType != BattleType.STAGE_LEVEL)
            return;
        _sendHurtEvent = true;
        var level = ScreenBattle.GetLevelId;
        // A level without info compares as false, so it is sent as 0, the same as one that isn't
        // newly unlocked.
        var isNew = WorldMapModel.Instance.GetLevelInfo(level)?.LevelState == LevelState.Unlock;
        NotificationManager.Instance.Notify(ApplicationCMD.TriggerEvent, FirstHitEvent, level, isNew ? 1 : 0);
    }

    public override void skillRecover(int amount, string buffImage, string lableType) =>
        Float($"{amount}", lableType, buffImage == "" ? NextPlace() : new(20, 120), buffImage);

    /// <summary>
    /// Knocks the card down by 14 and lets it spring back to Rest, a little beyond at first. The
    /// time is in milliseconds, as for ShowWhiteColor.
    /// </summary>
    public override void hurtEffect(float hitTime)
    {
        Flash(hurtRed, hitTime, fade: 0.32f);
        Settle();
        Tween.Sequence(Card).Append(Card.MoveTo(new(0, -14), 0.05f)).Append(Card.MoveTo(Rest, 0.2f).SetEase(Ease.OutBack));
    }

    public override void ShowWhiteColor(float hitTime) => Flash(Color.White, hitTime, fade: 0.16f);

    public void skillAttackMovie(ConfSkill skill)
    {
        CastReminder.NoteCast();
        if (ConfEffect.Get(skill.gatherEffectCard) is { } charge)
            MatchEffectManager.showSKillEffect(this, charge, null);
        else
            MatchEffectManager.HeroSkillJuqiEff(getSkillEndPoint(), Fighter.relation);
        // The skill's times are in milliseconds: a bulletTime of 500 turns him white after half a
        // second. A cardJump of 0 means that he doesn't jump.
        Tween.After(skill.bulletTime / 1000f, () => ShowWhiteColor(0), this);
        if (skill.cardJump > 0)
            Tween.After(skill.cardJump / 1000f, Jump, this);
    }

    public override void DodgeDamage()
    {
        Settle();
        // The width follows |1 - 2t|: 1 at the start, 0 after 0.1 seconds and 1 again at the end,
        // which looks like a card turned over.
        _ = new Tween(0.2f, t => Card.LocalScale = new(Math.Abs(1 - 2 * t), 1, 1), Card).SetEase(Ease.Linear);
    }

    public override void playDead()
    {
        MatchEffectManager.HeroDeadSkill(getSkillEndPoint());
        // Ends a running flash and takes back the transparency of a ghost, so that neither remains
        // on the grey card.
        flash.Stop();
        heroImage.Color = Color.White;
        hpUI.setDead();
        // IsGone is true for a fallen hero, so this puts out the lights and the full-power mark
        // even if his bar was full.
        ShowReadiness();
        LowHealth.SetActive(false);
        ShaderManager.SetEffect(Picture, ShaderType.Gray);
    }

    public override void SkillGhost() => heroImage.Color = Color.White.WithAlpha(GhostAlpha);

    public override void GhostToNormal()
    {
        heroImage.Color = Color.White;
        base.GhostToNormal();
    }

    public override void revive()
    {
        // The grey goes first; GhostToNormal then makes him opaque and fills the bars from the
        // fighter, which also sets the low-health sign and the glow anew.
        ReviveColor();
        GhostToNormal();
    }

    public override void DestroyResource()
    {
        base.DestroyResource();
        fullPowerCard.Hide();
        earlyTap.Forget();
    }

    /// <summary>He glows while his bar is full, and offers himself while nothing silences him.</summary>
    protected override void ShowReadiness()
    {
        base.ShowReadiness();
        // Goes by the bar and not by the fighter's power, so the glow comes when the player sees
        // the bar full.
        var isFull = hpUI.IsFullPower && !IsGone;
        // Set on every call, before the early return, because silence can come and go while the
        // bar stays full.
        foreach (var light in ReadyLights)
            light.SetActive(isFull && !Fighter.silence);
        // What follows belongs to the change alone. Without this, each refresh of buffs or power
        // would play the sound again and break off the card's move.
        if (isFull == fullPowerCard.IsShown)
            return;
        fullPowerCard.Show(isFull);
        if (isFull)
            SoundManager.Instance.PlaySound(FullPowerSound);
        else
            Hand.SetActive(false);
        // The mark has been switched by now, so Rest already gives the new height, to which the
        // card glides once its old move is finished.
        Settle();
        Card.MoveTo(Rest, 0.15f);
    }

    /// <summary>
    /// Explains first and checks CanOperate second, because a board that is busy is one of the
    /// things TellWhyNot deals with. The lesson moves on only after the tap has reached
    /// BattleManager.
    /// </summary>
    protected override void onClick()
    {
        if (AutoButton.Refuses())
            return;
        // While an item waits for its target the tap is meant for the item, so his readiness to
        // cast doesn't matter.
        if (CurrentBattle.Model.itemChoose == null && !IsGone)
            TellWhyNot();
        if (!SysModel.Instance.CanOperate)
            return;
        BattleManager.Instance.TapHero(hero!);
        if (IsAwaited)
            GuideManager.Instance.Next();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var battle = BattleManager.Instance;
        // Tries the cast each frame while the tap still counts. It is forgotten once the cast
        // succeeds, or once the board is free and he still can't cast; while the board is busy it
        // waits on.
        if (earlyTap.StillCounts() && (battle.heroSkillAttack(hero!) || battle.canOperate() && !battle.isCanSkill(hero!)))
            earlyTap.Forget();
    }

    protected override bool ShowTip()
    {
        // Without a tip the press remains a tap, however long it lasts, and the lesson gets the
        // tap it waits for.
        if (IsAwaited)
            return false;
        NotificationManager.Instance.Notify(ApplicationCMD.BATTLE_HERO_TIP, Fighter);
        return true;
    }

    protected override void ShowPressed(bool isPressed) => Transform.SetScale(isPressed ? 1.05f : 1);

    /// <summary>
    /// Place 3 is the middle of the row: place 1 lies at -420, place 5 at 420. Without start data
    /// the hero's own position is his place.
    /// </summary>
    static Vector2 SlotOf(BattleHeroData hero) =>
        new(((BattleServerModel.Instance.Start?.PlaceOf(hero.position) ?? hero.position) - 3) * SlotWidth, 0);

    /// <summary>
    /// Gives one reason, the first that applies: he isn't ready, the board is busy, or no enemy can
    /// be reached.
    /// </summary>
    void TellWhyNot()
    {
        if (!Fighter.IsReadyToCast)
        {
            Refuse();
            if (Fighter.silence)
                Fighter.Show.Word(BattleConstants.BATTLE_TEXT_SILENCED);
        }
        else if (!SysModel.Instance.CanOperate)
        {
            // He could cast but for the busy board, so the tap is kept for OnUpdate and not
            // refused.
            earlyTap.Remember();
            hpUI.PowerTrack.Transform.Pop(1.25f);
        }
        else if (!CurrentBattle.Model.HasReachableEnemy())
            Fighter.Show.Word(BattleConstants.IS_TEXT_GHOST);
    }

    /// <summary>He shakes his head, and his power bar says why.</summary>
    void Refuse()
    {
        Settle();
        // Two full swings that die away: at t = 0.125 he is about 6 to the right, at the end
        // exactly at 0. Only X is set, so a raised card stays raised.
        _ = new Tween(0.3f, t => Card.SetAnchorPositionX(MathF.Sin(t * MathF.Tau * 2) * 7 * (1 - t)), Card).SetEase(Ease.Linear);
        hpUI.PowerTrack.Transform.Pop(1.25f);
        // Off and on again, so that the hint starts afresh even if it is still showing.
        PowerHint.SetActive(false);
        PowerHint.SetActive(true);
    }

    void ReviveColor()
    {
        ShaderManager.SetEffect(Picture, ShaderType.None);
        hpUI.ReviveColor();
    }

    void Flash(Color colour, float hitTime, float fade)
    {
        // A blow that lands after his bar is dead must not colour the grey card. The hold comes in
        // milliseconds and is passed on in seconds, 120 as 0.12.
        if (!hpUI.IsDead)
            flash.Flash(colour, rise: 0.1f, hold: hitTime / 1000, fade, strength: 0.8f);
    }

    void Jump()
    {
        Settle();
        // Up by 60 and a tenth larger in 0.1 seconds, then the same way back in 0.14. At share 0
        // Lift gives exactly Rest and scale 1.
        Tween.Sequence(Card).Append(new Tween(0.1f, Lift)).Append(new Tween(0.14f, t => Lift(1 - t)).SetEase(Ease.InQuad));

        void Lift(float share)
        {
            Card.AnchoredPosition = Rest + new Vector2(0, JumpHeight * share);
            Card.SetScale(1 + 0.1f * share);
        }
    }

    /// <summary>
    /// Runs the current move to its end instead of leaving it where it is. A flip stopped halfway
    /// would leave the card with no width, a jump would leave it in the air and too large.
    /// </summary>
    void Settle() => Tween.StopOf(Card, complete: true);

    /// <summary>Numbers that follow each other quickly stack upwards.</summary>
    Vector2 NextPlace()
    {
        // Measured from the last number, not from the first of the stack. A third number in quick
        // succession stands 92 above the first; after a pause of 0.25 seconds the next begins at
        // the bottom again.
        posIndex = Clock.UnscaledTime - textShowTime < StackSeconds ? posIndex + 1 : 0;
        textShowTime = Clock.UnscaledTime;
        return new(0, NumbersBegin + posIndex * StackStep);
    }
}
