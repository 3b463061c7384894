/// <summary>
/// What the views of heroes and enemies share: bar, buffs, minions, marks and floating words, and the finger that taps or holds them.
/// </summary>
public abstract class BattleUnitView : Follower, IBattleUnit, SkillPoint
{
    /// <summary>
    /// Seconds of unscaled time, so the battle's speed doesn't change how long one has to hold.
    /// </summary>
    const float LongPress = 0.35f;
    const int MostMinions = 3;

    /// <summary>Numbers and words stay within it, however long they are.</summary>
    const float HalfScreen = 530;
    const float WordHeight = 32;

    public SceneObject TouchArea = null!;
    public Transform buffGroup = null!;
    public BuffImage BuffTemplate = null!;
    public Transform MinionGroup = null!;
    public Image FamilyIconImage = null!;
    public Image Image_ColorBlindness = null!;
    public Transform TauntPoint = null!;
    public Transform ChoicePoint = null!;
    public SceneObject itemChooseGroup = null!;

    /// <summary>The words that stand before him, from the lowest row up; null where one has faded.</summary>
    readonly List<string?> hurtTextContent = [];

    UnitMark TauntMovie = null!;
    UnitMark selectItemMovie = null!;
    /// <summary>
    /// Null while no finger counts. The comparison in OnUpdate is then false, so no tip can appear.
    /// </summary>
    double? downTime;
    /// <summary>
    /// Set once this press has brought up the tip; lifting the finger then no longer counts as a
    /// tap.
    /// </summary>
    bool isShowTip;

    /// <summary>
    /// Null until Attach has run, and nearly every method here reads it.
    /// </summary>
    protected BattleHuman Fighter { get; private set; } = null!;

    protected abstract FighterBar Bar { get; }

    /// <summary>The height of the lowest word.</summary>
    protected abstract float WordsBegin { get; }

    /// <summary>Numbers rise above the words, so that both can be read. There is always room for one.</summary>
    protected float NumbersBegin
    {
        get
        {
            // Counts up to the highest row in use, gaps below it included. With WordsBegin at 22,
            // numbers start at 70 for no word or one, and at 134 when the third row is taken.
            var rows = hurtTextContent.FindLastIndex(static word => word != null) + 1;
            return WordsBegin + (Math.Max(rows, 1) + 0.5f) * WordHeight;
        }
    }

    protected bool IsGone => Fighter.dead || Fighter.hp <= 0;

    public abstract Vector3 getSkillStartPoint();

    public abstract Vector3 getSkillEndPoint();

    public abstract Vector3 getSkillBottomPoint();

    public abstract void ChangeLayer(bool isChange);

    public abstract void showDamageUI(int damage, string buffImage, bool isBuff);

    public abstract void skillRecover(int amount, string buffImage, string lableType);

    public abstract void showHurtText(string damageText, string damageSkin, bool repeat);

    public abstract void hurtEffect(float hitTime);

    public abstract void ShowWhiteColor(float hitTime);

    public abstract void fullPower();

    public abstract void DodgeDamage();

    public abstract void playDead();

    public abstract void SkillGhost();

    public abstract void revive();

    public virtual void DeadGhost()
    {
        SkillGhost();
        Bar.setDead();
    }

    public virtual void GhostToNormal()
    {
        // The bar is revived before RefreshHp and setPower write to it; the buffs come last and
        // check his readiness once more.
        Bar.revive(Fighter.Show.Hp, Fighter.power);
        RefreshHp(0);
        setPower(Fighter.power);
        refreshBuffUI();
    }

    public virtual void RefreshHp(int cutCurHp)
    {
        // The maximum is set before the health that is measured against it.
        Bar.UpdateMaxHpValue(Fighter.getMaxHp());
        // The share of his real maximum that he has at present: 800 of 1000 gives 0.8. A raised
        // maximum counts as 1, and the inner Math.Max keeps a real maximum of 0 from dividing by
        // zero.
        Bar.Set2BHpRate(Math.Min((float)Fighter.getMaxHp() / Math.Max(Fighter.GetRealMaxHp(), 1), 1));
        // Takes the health meant for display, not Fighter.hp.
        Bar.setNewHp(Fighter.Show.Hp, Fighter.Show.Shield);
    }

    public void RefreshMana()
    {
        Bar.RefreshPowerMana(Fighter.maxPower);
        setPower(Fighter.power);
    }

    /// <summary>
    /// Changes the bar and not the fighter, so a caller may show a value that differs from
    /// Fighter.power. The second and third power are read from the fighter.
    /// </summary>
    public void setPower(int power)
    {
        Bar.setPower(power, Fighter.power2, Fighter.power3);
        ShowReadiness();
    }

    public void clearPower() => setPower(0);

    /// <summary>
    /// Clears nothing by itself: the full look is judged anew and stays if it is still due.
    /// </summary>
    public void clearPowerFullEffect() => ShowReadiness();

    public void ShowSilenceUI(bool isSilence) => Bar.PowerSilence(isSilence);

    public void refreshBuffUI()
    {
        var count = 0;
        foreach (var buff in Fighter.ShownBuffs)
        {
            // Icons are used again in order and copied from the template only when there are too
            // few. With five icons and three buffs, the last two are switched off after the loop.
            var icon = count < buffGroup.ChildCount ? buffGroup.GetChild(count).SceneObject : BuffTemplate.SceneObject.Copy(buffGroup);
            icon.GetComponent<BuffImage>()!.Show(buff, isNew: buff.getConf().sn == Fighter.AddbuffId);
            count++;
        }
        EngineUtil.ActiveChildren(buffGroup, false, count);
        // A buff can silence him or free him again, so his readiness is checked with every change.
        ShowReadiness();
    }

    /// <summary>
    /// A fighter who is gone gets no taunt mark, even when asked for.
    /// </summary>
    public void AddTauntMovie() => TauntMovie.Show(!IsGone);

    public void RemoveTauntMovie() => TauntMovie.Hide();

    public void itemChoose() => ShowChoice(true);

    public void clearItemChoose() => ShowChoice(false);

    public IMinionUnit AddMinion(BattleMinionData minion)
    {
        var view = BattlePreLoadRes.getFreeMinionItem();
        view.Transform.SetParent(MinionGroup, keepWorld: false);
        view.Transform.SetScale(1);
        // The newest stands first, so CheckMinionGroup, which keeps the first three, sends the
        // oldest away.
        view.Transform.SetAsFirstSibling();
        view.Init(minion);
        return view;
    }

    public void CheckMinionGroup()
    {
        // ToList takes the surplus before the loop begins, so that DeadAnimEnd may change the
        // group's children meanwhile.
        foreach (var surplus in MinionGroup.Children.Skip(MostMinions).ToList())
            surplus.GetComponent<MinionObj>()!.DeadAnimEnd();
    }

    public virtual void DestroyResource()
    {
        RemoveTauntMovie();
        clearItemChoose();
        LetGo();
    }

    /// <summary>
    /// Has to run before anything else is asked of the view. Fighter is set first because the bar,
    /// the element mark and the realm icon are filled from it.
    /// </summary>
    protected void Attach(BattleHuman fighter)
    {
        Fighter = fighter;
        TauntMovie = new(() => MatchEffectManager.TauntTargetEffect(TauntPoint));
        selectItemMovie = new(() => MatchEffectManager.selectTargetEffect_UseItem(ChoicePoint));
        Bar.init(fighter.hp, fighter.getMaxHp(), fighter.power, fighter.maxPower, fighter.ManaStack);
        var touches = UIEventListener.Get(TouchArea);
        // Assigned, not added, so attaching another fighter doesn't make one touch count twice.
        touches.onDown = OnDownMonster;
        touches.onUpEvent = OnUpMonster;
        InitColorBlindness();
        RefreshRealmIcon();
    }

    /// <summary>What his power and his buffs decide together: whether he can cast.</summary>
    protected virtual void ShowReadiness() => ShowSilenceUI(Fighter.IsSiliceUI);

    protected abstract void onClick();

    /// <summary>Answers whether the tip may show now.</summary>
    protected abstract bool ShowTip();

    protected virtual void ShowPressed(bool isPressed) { }

    /// <summary>Floats a text at a place given from the view's own middle.</summary>
    protected DamageUI Float(string text, string skin, Vector2 place, string icon = "", Action? faded = null)
    {
        var layer = MatchEffectManager.screenBattle!.hurtTextGroup;
        // The text hangs in a layer of the whole screen and not on the view, so its place is
        // converted, and it stays there if the view moves on.
        var at = layer.ToLocal(Transform.ToWorld(new(place, 0)));
        var number = BattlePreLoadRes.getFreeDamageUIItem();
        number.Transform.SetParent(layer, keepWorld: false);
        number.Transform.SetScale(1);
        number.show(text, skin, faded, icon);
        // The width is known only after show has set the text. A number 100 wide may have its
        // middle up to 480 from the centre, so that it ends at 530.
        var room = HalfScreen - number.HalfWidth;
        number.Transform.LocalPosition = new(Math.Clamp(at.X, -room, room), at.Y, 0);
        return number;
    }

    /// <summary>Shows a word that need not show twice at once.</summary>
    /// <param name="place">If it isn't to stand with the others.</param>
    protected void FloatWord(string word, string skin, bool repeat, Vector2? place = null)
    {
        if (!repeat && hurtTextContent.Contains(word))
            return;
        // Takes the lowest row that has become free and adds one only when all are in use.
        var row = hurtTextContent.IndexOf(null);
        if (row < 0)
        {
            row = hurtTextContent.Count;
            hurtTextContent.Add(null);
        }
        hurtTextContent[row] = word;
        // The row is given back when the word has faded. Rows are emptied but not removed, so the
        // index remembered here stays right whatever order the words fade in. A word with a place
        // of its own takes up a row too.
        Float(word, skin, place ?? new(0, WordsBegin + row * WordHeight), faded: () => hurtTextContent[row] = null);
    }

    protected override void OnUpdate()
    {
        // If ShowTip declines, the flag stays false: it is asked again in the next frame, and the
        // press can still end as a tap.
        if (!isShowTip && Clock.UnscaledTime - downTime >= LongPress)
            isShowTip = ShowTip();
    }

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.SETTING_COLORBLINDNESS_CHANGE, InitColorBlindness);
        // A view that is hidden under the finger may not hear it lifted, so the press and its tip
        // end here.
        whileShown.AtEnd(LetGo);
    }

    void ShowChoice(bool isOffered)
    {
        itemChooseGroup.SetActive(isOffered);
        selectItemMovie.Show(isOffered);
    }

    void InitColorBlindness()
    {
        // Runs on attaching and again whenever the setting changes during the battle.
        var isWanted = PlayerModel.Instance.ShowsElementMarks;
        Image_ColorBlindness.SceneObject.SetActive(isWanted);
        if (isWanted)
            Image_ColorBlindness.SetSprite(IconType.BattleUIMatch, $"{Fighter.relation}_4_sm");
    }

    void RefreshRealmIcon() => FamilyIconImage.ShowSprite(IconType.Talent, ConfRealm.Get(Fighter.RealMId)?.icon);

    void OnDownMonster(SceneObject _)
    {
        downTime = Clock.UnscaledTime;
        ShowPressed(true);
    }

    void OnUpMonster(SceneObject _, PointerEvent touch)
    {
        // However long it took: who has seen no tip meant a tap.
        var isTap = touch.MayClick && downTime != null && !isShowTip;
        // Comes after isTap has been worked out, because it clears the two fields that decide it,
        // and before onClick, so that the card is no longer drawn as pressed when the tap takes
        // effect.
        LetGo();
        if (isTap)
            onClick();
    }

    /// <summary>The finger counts no longer, whether it has been lifted or not; his tip goes with it.</summary>
    protected void LetGo()
    {
        // Sent only for a tip of his own, so that letting go of one fighter doesn't close
        // another's. LetGo may therefore be called at any time, also without a finger down.
        if (isShowTip)
            NotificationManager.Instance.Notify(ApplicationCMD.BATTLE_HERO_TIP, null);
        isShowTip = false;
        downTime = null;
        ShowPressed(false);
    }
}
