/*
 * Routes the calls the game makes on its guide manager, and a few on the offline, data and support
 * classes beside it, to the classes that run the tutorial. Init starts the watch for the features'
 * guides and may resume the forced lesson; from then on Update plays the running step each frame.
 * Windows register their targets in objDic and callBackDic under an id, and Guide runs the
 * callback stored under a step's number when that step finishes. Most methods only forward; the
 * decisions made here are how to refuse a player, how to clear a guide and what counts as a
 * target.
 */
namespace Hot_Project;

/// <summary>Fills the slots of the game's guide manager: what the game tells and asks the tutorial arrives here.</summary>
[ReplaceType(typeof(GuideManager))]
static class GuideManagerPatch
{
    [ReplaceFunction]
    static void HandleClientSet(GuideManager self, string? clientSetJson) => GuideProgress.Read(clientSetJson);

    [ReplaceFunction]
    static void Init(GuideManager self)
    {
        FeatureGuides.Watch();
        // The forced lesson needs both an unfinished player and the switch turned on; otherwise
        // only the features' guides are watched.
        if (!PlayerModel.Instance.finishOfflineGuide && ApplicationModel.Instance.OfflineGuideSwitch)
            FirstLesson.Resume();
    }

    [ReplaceFunction]
    static void Update(GuideManager self)
    {
        // A step that fell due begins here, one frame after the last one ended; otherwise the
        // current step is played.
        Guide.Update();
        FeatureGuides.Update();
    }

    [ReplaceFunction]
    static void Next(GuideManager self) => Guide.Next();

    [ReplaceFunction]
    static void Skip(GuideManager self) => Guide.Skip();

    [ReplaceFunction]
    static void Insist(GuideManager self)
    {
        // Insisting during a dialog counts as going on, so it is not refused.
        if (Guide.Current is DialogStep)
        {
            Guide.Next();
            return;
        }
        // The way back may be just what the guide asks for.
        if (
            self.GetGuideTf()?.GetComponent<GameButton>() is { } button
            && button.Name.StartsWith("GameButton_Close", StringComparison.Ordinal)
        )
        {
            button.ExecuteClickEvent();
            return;
        }
        // Three cases: a later guide names its own task first, a forced fight still going on has
        // no way out, and everything else in the forced lesson has no way back.
        GuideOverlay.Mask.Refuse(
            !self.IsForceGuide ? TextOf("guide_first_this")
            // A fight that has ended isn't fought again.
            : ScreenManager.IsOpen(ScreenType.BATTLE_SCREEN) && !BattleManager.Instance.IsBattleEnd ? TextOf("guide_no_way_out")
            : TextOf("guide_no_way_back")
        );
    }

    /// <summary>
    /// Once a lesson battle is over the id given here is not used: the win or defeat decides where
    /// the guide goes.
    /// </summary>
    [ReplaceFunction]
    static void SetGuideId(GuideManager self, int guideId) => Guide.ContinueAt(guideId);

    /// <summary>
    /// A reconnect forgets the guide and the registered targets, the forced lesson jumps to its
    /// completion step, and a later guide ends and is noted as done.
    /// </summary>
    [ReplaceFunction]
    static void Clear(GuideManager self, bool isReconnect)
    {
        if (isReconnect)
            GuideLife.Leave();
        else if (self.IsForceGuide)
            FirstLesson.SkipToTheEnd();
        else
            Guide.End();
    }

    [ReplaceFunction]
    static void RemoveGuide(GuideManager self, bool isReconnect)
    {
        if (self.IsGuide)
            self.Clear(isReconnect);
    }

    // Targets

    [ReplaceFunction]
    static void Add(GuideManager self, int id, Transform obj, Action? callBack)
    {
        // The newest registration wins, and one without a callback removes the older callback,
        // which would otherwise still run when the step finishes.
        self.objDic[id] = obj;
        if (callBack == null)
            self.callBackDic.Remove(id);
        else
            self.callBackDic[id] = callBack;
    }

    [ReplaceFunction]
    static void Remove(GuideManager self, int id)
    {
        self.objDic.Remove(id);
        self.callBackDic.Remove(id);
    }

    [ReplaceFunction]
    static bool Contains(GuideManager self, int id) => self.objDic.GetValueOrDefault(id) != null;

    /// <summary>
    /// Null between steps and during a step that points at nothing, such as a dialog.
    /// </summary>
    [ReplaceFunction]
    static Transform? GetGuideTf(GuideManager self) => (Guide.Current as PointerStep)?.Target;

    /// <summary>While a guide runs, its steps decide.</summary>
    [ReplaceFunction]
    static void TransparentCover(GuideManager self, bool active)
    {
        if (self.IsGuide)
            return;
        if (active)
            GuideOverlay.Cover();
        else
            GuideOverlay.Mask.HideTransparentCover();
    }

    /// <summary>
    /// Reads the field itself, so that asking doesn't create the mask; no mask means no cover.
    /// </summary>
    [ReplaceFunction]
    static bool IsTransparentCover(GuideManager self) => self.GuideMask?.TransparentCoverGo.ActiveSelf == true;

    // The board

    [ReplaceFunction]
    static bool IsMatchOperate(GuideManager self) => self._guideBattleData != null;

    [ReplaceFunction]
    static bool IsCanMove(GuideManager self, int x, int y) =>
        self._guideBattleData is not { } move || move.start != new Vector2(x, y) && move.end != new Vector2(x, y);

    [ReplaceFunction]
    static bool IsNextMatchOperate(GuideManager self) => Guide.Current is TurnStep;

    // The features' own guides

    [ReplaceFunction]
    static bool SetAccwiz(GuideManager self, int accwizId, Action? accwizeCallback) =>
        FeatureGuides.Offer(accwizId, accwizeCallback, isForced: false);

    [ReplaceFunction]
    static void ForceAccwize(GuideManager self, int accwizId, Action? accwizeCallback) =>
        FeatureGuides.Offer(accwizId, accwizeCallback, isForced: true);

    /// <summary>
    /// Also true for a guide that got stuck since the progress was last read, so it isn't offered
    /// again at once.
    /// </summary>
    [ReplaceFunction]
    static bool IsCompleteAccwiz(GuideManager self, int accwizId) => GuideProgress.IsDone(accwizId);

    // The first lesson

    [ReplaceFunction]
    static void SetZombieState(int areaId, bool active) => HomeGridMonsterModel.Instance.SetAreaZombie(areaId, active);

    [ReplaceFunction]
    static void SendGuideEvent(GuideManager self, int guideId, bool before) => SDKManager.Instance?.SendEvent(guideId);

    /// <summary>A skip has the row of its dialog with the sign turned round.</summary>
    [ReplaceFunction]
    static void SkipSendEvent(GuideManager self, int id) => SDKManager.Instance?.SendEvent(-id);

    /// <summary>
    /// Overwrites the stored checkpoint without comparing; the caller must make sure that the step
    /// lies further on.
    /// </summary>
    [ReplaceFunction]
    static void SendGuideInfoToServer(GuideManager self, int guideId) => GuideProgress.NoteCheckpoint(guideId);

    /// <summary>
    /// The new id is one above the highest in use, so 7 gives 8. Max throws on an empty list, so
    /// the home must already hold a building.
    /// </summary>
    [ReplaceFunction(typeof(GuideOfflineManager))]
    static void CreateBuilding(int confID, int gridID) =>
        GuideDataManager.CreateBuilding(confID, gridID, HomeModel.Instance.GetBuildings().Max(static building => building.buildingId) + 1);

    /// <summary>Who comes is the newest hero in the row of the step that follows.</summary>
    [ReplaceFunction(typeof(GuideOfflineManager))]
    static SCSummonHero GetSCSummonHero(int guideId) =>
        GuideDataManager.GetSCSummonHero(ConfGuidePlayerData.Get(ConfGuideClient.Get(guideId)!.nextId)!.getHero[^1]);

    /// <summary>
    /// An answer that comes while no completion step runs is dropped.
    /// </summary>
    [ReplaceFunction(typeof(GuideDataManager))]
    static void OnSCCompleteGuide(GuideDataManager self, object obj) => (Guide.Current as CompletionStep)?.Answer = (SCComleteNewGuide)obj;

    // The hint for a player who idles

    [ReplaceFunction(typeof(GuideSupport))]
    static bool CanStartSupportGuide(GuideSupport self, GuideSupportType supportType) => FeatureGuides.WantsIdleHint;

    /// <summary>A map or a battle has no window either, and not the button.</summary>
    [ReplaceFunction(typeof(GuideSupport))]
    static bool CanRealShowSupportGuide(GuideSupport self, GuideSupportType supportType) =>
        FeatureGuides.WantsIdleHint && FeatureGuides.IsIdleAtHome;
}
