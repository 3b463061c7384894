/// <summary>The reveal: the bus arrives, then light gathers and bursts for each card. A tap hurries the stage that it meets.</summary>
public class Window_SummonShow : BoundWindow
{
    /// <summary>
    /// Runs from Bus to Gathering, Burst and Card, then back to Gathering for each further prize,
    /// and to End after the last. The stage decides what a tap does.
    /// </summary>
    enum Stage
    {
        Bus,
        Gathering,
        Burst,
        Card,
        End,
    }

    const string BusSpinName = "schoolBus";
    const string BusMove = "animation";
    const float FirstDrawSoundDelay = 0.75f;
    const float BetweenCards = 0.2f;
    const float GatherTime = 1;
    const float BurstTime = 0.23f;

    RevealCard card = null!;
    SummonCardEffect gather = null!;
    SummonCardEffect burst = null!;
    SummonCardEffect light = null!;
    Transform busPlace = null!;
    List<SummonPrize> prizes = [];
    Stage stage;
    /// <summary>
    /// ShowOneResult moves it on as the card appears, so during Card it already points at the next
    /// prize.
    /// </summary>
    int curShowIndex;

    /// <summary>Counts the steps that were planned. Only the latest still runs.</summary>
    int plan;

    public override bool IsAutoClose => false;

    protected override bool IsFullScreen => true;

    protected virtual string EffectEnding => "";

    protected virtual float EffectPosition_Y => 82;

    static SoundManager Sound => SoundManager.Instance;

    /// <summary>
    /// Valid while gathering and bursting. After the last card the index is past the end, and this
    /// would throw.
    /// </summary>
    SummonPrize Prize => prizes[curShowIndex];

    /// <summary>
    /// The back key counts as a tap as well.
    /// </summary>
    public override void OnBack()
    {
        base.OnBack();
        OnClickNext();
    }

    protected override void bindingData()
    {
        card = Bind<RevealCard>("Card");
        gather = Bind<SummonCardEffect>("EffectPos/Gather");
        burst = Bind<SummonCardEffect>("EffectPos/Burst");
        light = Bind<SummonCardEffect>("Light");
        busPlace = Bind<SceneObject>("BusObj").Transform;
        Bind<SceneObject>("EffectPos").Transform.AnchoredPosition = new(0, EffectPosition_Y);
        BindButton("ClickBtn", OnClickNext);
        BindButton("ClickBtn/GameButton_Close", ShowEndFun);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Music(Soundtrack.Silence);
    }

    protected override void initUI()
    {
        var kind = SummonModel.Instance.CurSummonType;
        prizes = SummonModel.Instance.Prizes;
        curShowIndex = 0;
        stage = Stage.Bus;
        Bind<SceneObject>("AtlanImage").SetActive(kind == SummonTypeEnum.Atlan_Northland);
        Bind<SceneObject>("LemuriaImage").SetActive(kind == SummonTypeEnum.Lemuria_S3);
        Bind<SceneObject>("ClickBtn").SetActive(true);
        Bind<SceneObject>("ClickBtn/GameButton_Close").SetActive(prizes.Count > 1);
        // Must come before the sound is planned, since it cancels whatever is pending.
        ClearStage();
        Sound.PlaySound(SoundType.MUSIC_Summon_Background_Loop);
        // Being planned, the sound is dropped if another step is planned within 0.75 seconds, as
        // happens when there is no bus to wait for.
        WhileOpen.After(FirstDrawSoundDelay, Planned(static () => Sound.PlaySound(SoundType.MUSIC_Summon_First_Draw)));
        SetBusSpin();
    }

    protected override void OnLaterOpen()
    {
        if (SDKManager.IsDriftScreen)
            EngineUtil.TouchComponent<DriftScreenRevertHelper>(ViewRoot!).UpdateDrift();
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Cancels the pending step too, so a picture that arrives after closing starts nothing.
        ClearStage();
        EngineUtil.ClearChildrenImmediate(busPlace);
        Sound.StopSound(SoundType.MUSIC_Summon_Background_Loop);
    }

    void SetBusSpin()
    {
        EngineUtil.ClearChildrenImmediate(busPlace);
        var bus = RevealCard.Stand(BusSpinName, busPlace);
        // A missing bus, or one that can't play its clip, mustn't hold up the cards.
        if (bus == null || !bus.Play(BusMove, looping: false))
        {
            After(0, StartCard);
            return;
        }
        // This isn't a planned step, so it checks the stage itself: the close button may have
        // ended the show while the bus was moving.
        bus.Completed += _ =>
        {
            if (stage == Stage.Bus)
                StartCard();
        };
    }

    /// <summary>Waits for the card's picture where that is still to be fetched. A tap doesn't.</summary>
    void StartCard()
    {
        ClearStage();
        // Reached after the last card, and at once when there are no prizes.
        if (curShowIndex >= prizes.Count)
        {
            ShowEndFun();
            return;
        }
        // Set before any fetching, so that a tap during the wait can go straight to the burst.
        stage = Stage.Gathering;
        if (Prize.Hero is { } hero && IsAway(hero.card, AssetType.Skeleton))
            Fetch<SceneObject>(hero.card, AssetType.Skeleton);
        else if (Prize.Troop is { } troop && IsAway(troop.card, AssetType.SummonAddPic))
            Fetch<Texture>(troop.card, AssetType.SummonAddPic);
        else if (Prize.Artifact is { } artifact && IsAway(artifact.icon, AssetType.ArtifactSkeleton))
            Fetch<Texture>(artifact.icon, AssetType.ArtifactSkeleton);
        else
            After(curShowIndex == 0 ? 0 : BetweenCards, Gather);
    }

    static bool IsAway(string name, AssetType type) => RemoteResourcesManager.Instance.NeedDownLoad(name, type);

    void Fetch<T>(string name, AssetType type)
        where T : EngineObject
    {
        // Planned before the loading begins. If a tap or the close button has moved the show on by
        // the time the picture comes, the step no longer runs.
        var next = Planned(Gather);
        AssetManager.Instance.LoadOneAssetItemAsync<T>(name, type, _ => next());
    }

    void Gather()
    {
        gather.Show(EffectNamed("gather1"));
        After(GatherTime, Burst);
    }

    /// <summary>
    /// Comes from the timer or from a tap. After a tap, the step planned at the end replaces the
    /// one still waiting, so the burst doesn't come twice.
    /// </summary>
    void Burst()
    {
        stage = Stage.Burst;
        gather.Show(null);
        burst.Show(EffectNamed("end"));
        light.Show(EffectNamed("end_light"));
        // Grows with the stars: 3 give 0.95, and 5 give 1.25.
        light.Transform.LocalScale = new(0.5f + 0.15f * Prize.Star);
        Sound.StopSound(SoundType.MUSIC_Summon_First_Draw);
        // The special warm-up is for heroes and artifacts of five stars or more. A troop gets the
        // other sound whatever its stars.
        Sound.PlaySound(
            Prize is { Troop: null, Star: >= 5 } ? SoundType.MUSIC_Hero_Special_Warmup : SoundType.MUSIC_Summon_Additional_Draws
        );
        After(BurstTime, ShowOneResult);
    }

    void ShowOneResult()
    {
        stage = Stage.Card;
        // The index moves on before the card's end can call StartCard, which then finds the next
        // prize or the end.
        card.Show(prizes[curShowIndex++], Planned(StartCard));
    }

    /// <summary>
    /// Taps during the bus, the burst and the end do nothing.
    /// </summary>
    void OnClickNext()
    {
        if (stage == Stage.Gathering)
            Burst();
        else if (stage == Stage.Card)
            card.Hurry();
    }

    void ShowEndFun()
    {
        // The close button and the last card can both lead here, and the list must open once.
        if (stage == Stage.End)
            return;
        stage = Stage.End;
        ClearStage();
        Bind<SceneObject>("ClickBtn").SetActive(false);
        WindowManager.ShowWindow(WindowType.Window_SummonShowList);
    }

    /// <summary>
    /// Raising the plan makes every step handed out so far stale. Showing null empties the three
    /// effects, and Hide makes the card forget its ended action.
    /// </summary>
    void ClearStage()
    {
        plan++;
        card.Hide();
        gather.Show(null);
        burst.Show(null);
        light.Show(null);
    }

    string EffectNamed(string part) => $"effect_ui_summon_{part}_{Elements.ColourOf(Prize.Relation)}{EffectEnding}";

    void After(float seconds, Action step) => WhileOpen.After(seconds, Planned(step));

    /// <summary>
    /// Each call outdates the steps before it. With plan at 4, a step gets 5; if a tap then plans
    /// 6, the first finds 5 against 6 and does nothing when its time comes. Two steps therefore
    /// can't wait side by side.
    /// </summary>
    Action Planned(Action step)
    {
        var mine = ++plan;
        return () =>
        {
            if (mine == plan)
                step();
        };
    }
}
