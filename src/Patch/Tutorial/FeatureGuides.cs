namespace Hot_Project;

/// <summary>The guides after the first tutorial. Features offer theirs; those that wait for a moment are looked for here.</summary>
static class FeatureGuides
{
    const int EventsOpen = GuideId.FunctionOpenGuideStartId + 1;
    const int AllianceOpen = GuideId.FunctionOpenGuideStartId + 2;
    const int FirstTaskChapter = 1;

    /// <summary>Who leads through the guides, and is their example.</summary>
    public const int Pim = 1101;

    /// <summary>Pim learns from him.</summary>
    public const int Partner = 4901;

    public const int Learning = 1011001;
    public const int Ascending = 1012001;

    // What the game tells of a level.
    const int LevelShown = 2;
    const int VictoryShown = 3;

    /// <summary>Pop-ups go first, and nobody likes to be led from one lesson into the next.</summary>
    const float SecondsOfRest = 2;

    static readonly Subscriptions events = new();
    static bool isWatching;
    static bool wasAmongHeroes;
    static bool wasIdle;
    static float idleSeconds;

    public static bool IsIdleAtHome =>
        !Manager.IsGuide
        && ScreenManager.IsOpen(ScreenType.HOME_SCREEN)
        && WindowManager.CurrentWindow < 0
        && BlackTransitionsManager.Instance.State == TransitionsState.None;

    public static bool WantsIdleHint =>
        AreOn && ApplicationModel.Instance.ChapterMissionSwitch && ChapterMissionModel.Instance.ChapterInfo?.chapterId == FirstTaskChapter;

    /// <summary>The player looks at their heroes, and neither chooses one nor is about to be shown another.</summary>
    static bool IsAmongHeroes =>
        WindowManager.CurrentWindow == WindowType.WINDOW_HEROLIST
        && !Manager.IsTransparentCover()
        && WindowManager.GetWindowData(WindowType.WINDOW_HEROLIST)?.Data
            is null
                or Window_HeroListScript.Param { clickHeroType: OnClickHeroType.ShowInfo };

    static bool AreOn => isWatching && ApplicationModel.Instance.GetSwitch(SwitchConstants.trigger_guide_close) == "0";

    static GuideManager Manager => GuideManager.Instance;

    public static void Watch()
    {
        Unwatch();
        isWatching = true;
        GuideId.Guide_Hero2 = Pim;
        GuideId.Guide_HeroList = [Partner];
        events.Add(ApplicationCMD.TriggerEvent, OnLevelEvent);
        events.Add(ApplicationCMD.SCREEN_DOWN_EVENT, NoteTouch);
        ArmIdleHint();
    }

    public static void Unwatch()
    {
        events.Dispose();
        isWatching = wasAmongHeroes = wasIdle = false;
    }

    /// <param name="whenOver">Runs at once when the guide doesn't start.</param>
    /// <param name="isForced">Also when the player has seen it.</param>
    public static bool Offer(int guide, Action? whenOver, bool isForced)
    {
        var starts =
            AreOn
            && !Manager.IsGuide
            && guide > GuideId.LastForceEndId
            && ConfGuideClient.Get(guide) != null
            && (isForced || !GuideProgress.IsDone(guide))
            && GuideConditions.AllowStep(guide);
        if (starts)
            Guide.Start(guide, whenOver);
        else
            EventHelper.Instance.Do(whenOver);
        return starts;
    }

    public static void AfterGuide()
    {
        idleSeconds = 0;
        // The troops' second lesson belongs to a window that the first one opens.
        if (WindowManager.IsOpen(WindowType.Window_EditTeam))
            ((Window_EditTeam)WindowManager.GetWindow(WindowType.Window_EditTeam)!).CheckReplaceArmyAccwize();
        MessageQueueManager.Instance.CheckMessageQueue(-1);
        ArmIdleHint();
    }

    public static void Update()
    {
        if (!AreOn || Manager.IsGuide)
            return;
        if (ScreenManager.IsOpen(ScreenType.BATTLE_SCREEN))
            LookInBattle();
        else if (WindowManager.CurrentWindow == WindowType.Window_ChapterInfo)
            LookInChapter();

        var isAmongHeroes = IsAmongHeroes;
        if (isAmongHeroes && !wasAmongHeroes)
            _ = Manager.SetAccwiz(Learning) || Manager.SetAccwiz(Ascending);
        wasAmongHeroes = isAmongHeroes;

        var isIdle = IsIdleAtHome;
        if (isIdle && !wasIdle)
            CallToHeroes();
        if (isIdle && !wasIdle || PointerInput.ScrollDelta.Y != 0)
            ArmIdleHint();
        wasIdle = isIdle;
        idleSeconds = isIdle ? idleSeconds + Clock.UnscaledDelta : 0;
        if (idleSeconds < SecondsOfRest)
            return;
        idleSeconds = 0;
        CallToHeroes();
        LookAtHome();
    }

    /// <summary>A badge leads to a hero's lesson that has become possible, or that was left in the middle.</summary>
    static void CallToHeroes()
    {
        if ((IsDue(Learning) || IsDue(Ascending)) && RedDotManager.Instance.GetPoint(RedDotType.Hero) == 0)
            RedDotManager.Instance.SetPoint(RedDotType.Hero, 1);

        static bool IsDue(int lesson) => !GuideProgress.IsDone(lesson) && GuideConditions.AllowStep(lesson);
    }

    static void ArmIdleHint()
    {
        if (!WantsIdleHint || Manager.IsGuide)
            return;
        var hasReward = RedDotManager.Instance.GetPoint(RedDotType.Task) > 0;
        GuideOverlay.Support.StartSupport(hasReward ? GuideSupportType.Quests : GuideSupportType.Slot);
    }

    /// <summary>Who moves the map isn't idle.</summary>
    static void NoteTouch()
    {
        idleSeconds = 0;
        ArmIdleHint();
    }

    static void OnLevelEvent(object? value)
    {
        if (value is not object[] told || told is not [int what and (LevelShown or VictoryShown), int level, ..])
            return;
        var moment = what == LevelShown ? GuideTriggerType.BeforeFight : GuideTriggerType.FightResult;
        if (GuideTriggerManager.IsHasGuide(moment, out var guide, levelId: level))
            Manager.SetAccwiz(guide);
    }

    /// <summary>A battle that plays by itself would go on behind the words.</summary>
    static void LookInBattle()
    {
        if (
            Match3Manager.isAutoBattle
            || WindowManager.CurrentWindow >= 0
            || ScreenBattle.GetBattleType != BattleType.STAGE_LEVEL
            || !LessonBattle.IsPlayersTurn
        )
            return;
        var (level, field) = (ScreenBattle.GetLevelId, BattleManager.Instance.battleInfo!);
        if (
            GuideTriggerManager.IsHasGuide(GuideTriggerType.BattleWave, out var guide, level, wave: field.waveAmount)
            && Manager.SetAccwiz(guide)
        )
            return;
        if (GuideTriggerManager.IsHasGuide(GuideTriggerType.BattleAliveHero, out guide, level, aliveHeroNum: field.getAliveHeros().Count))
            Manager.SetAccwiz(guide);
    }

    static void LookInChapter()
    {
        var shown = WindowManager.GetWindowData(WindowType.Window_ChapterInfo)?.Data as Window_ChapterInfoScript.Param?;
        if (GuideTriggerManager.IsHasGuide(GuideTriggerType.EnterNewChapter, out var guide, chapterId: shown?.ChapterInfo.Id ?? 0))
            Manager.SetAccwiz(guide);
    }

    /// <summary>A moment that was missed comes again here.</summary>
    static void LookAtHome()
    {
        var home = HomeModel.Instance;
        _ =
            HasOpened("quests") && Manager.SetAccwiz(EventsOpen)
            || HasOpened("alliance") && !AllianceModel.Instance.HasLeague && Manager.SetAccwiz(AllianceOpen)
            || Enumerable.Range(1, home.StrongholdLevel).Any(OfferForStronghold)
            || home.HasConvrtBuilding() is { } forge && home.IsShowConvert(forge) && home.CheckConvertAccwiz()
            || MineBattleModel.Instance.CheckMineWar1Accwiz()
            || MineBattleModel.Instance.CheckMineWar2Accwiz()
            || InviteModel.Instance.IsInviteAccwiz();

        static bool HasOpened(string feature) => PlayerModel.Instance.Level >= ConfGameFunction.Get(feature)!.needLevel;

        static bool OfferForStronghold(int level) =>
            GuideTriggerManager.IsHasGuide(GuideTriggerType.ReachCityLevel, out var guide, cityLevel: level) && Manager.SetAccwiz(guide);
    }
}
