/// <summary>The map of the events: it can be moved and zoomed as a whole, or lies still under one event or the mine war.</summary>
public partial class Screen_QuestMapScript : UIScreen
{
    /// <summary>It is large, so the screen holds it only while it is open.</summary>
    const string Picture = "map_events";
    const int MineWarHub = 1;
    /// <summary>
    /// QuestInfo.ScalePos multiplies by the same 2 to bring an event into the middle, so a change
    /// here needs the same change there, or the map glides past the event.
    /// </summary>
    const float NearScale = 2;
    const float FadeSeconds = 0.2f;

    static readonly Vector2 newbiePoint = new(-212, 72);

    /// <param name="LevelId">A level of the event; the list of its difficulty shows.</param>
    /// <param name="pageId">1 opens the mine war's hub, any other its list of mines.</param>
    public readonly record struct Param(QuestMapState QuestMapState, int QuestId, int LevelId, bool IsEffect, int pageId);

    Transform Rect_MapRoot = null!;
    Image Rect_MapImage = null!;
    SceneObject Rect_View = null!;
    ScreenMoveCtl m_ScreenMoveCtl = null!;
    /// <summary>
    /// IsOverview reads this, and through it the back button, the saving of the map's point and the
    /// freedom to move. Change it through SetQuestMapState, which passes the same state on to the
    /// model.
    /// </summary>
    QuestMapState m_QuestMapState;

    static QuestMapModel Model => QuestMapModel.Instance;

    bool IsOverview => m_QuestMapState == QuestMapState.QuestMap;

    public override void OnBack()
    {
        // Under an event or the mine war the call does nothing, as only the overview leads home.
        if (IsOverview)
            JumpManager.Instance.EnterHomeScreen(isMask: true, isHideAllWindow: true);
    }

    protected override void OnInit()
    {
        base.OnInit();
        Rect_MapRoot = Bind<Transform>("Rect_MapRoot");
        Rect_MapImage = Bind<Image>("Rect_MapRoot/Image_Map");
        Rect_View = Bind<SceneObject>("Rect_View");
        BindItems();
        m_ScreenMoveCtl = new(Rect_MapRoot, new(1, 1.5f), new(-260, 260), new(-120, 140), 2);
        m_ScreenMoveCtl.moveParam.springbackMoveMinSpeed = 6;
        m_ScreenMoveCtl.moveParam.springbackMoveSpeed = 10;
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        Model.questRedDot = 0;
        // The badge is set afresh to the mine war's count alone, because opening the map has just
        // put the count of new events to 0.
        RedDotManager.Instance.SetPoint(RedDotType.Quests, MineBattleModel.Instance.newAddLog);
        Rect_MapImage.Sprite = AssetManager.Instance.LoadSpriteItem(Picture, Picture);
        m_ScreenMoveCtl.OnOpen();
        // Shared with code outside the screen; OnDispose takes it back.
        GlobalConstants.ScreenMoveCtl = m_ScreenMoveCtl;
        AddListener();
        // The state still holds its value from the last time the screen was open. Were that
        // QuestMap, opening straight at an event would make ZoomIn record the map's position as if
        // the player had just left the overview. None prevents it.
        SetQuestMapState(QuestMapState.None);
        OnScreenActive(true);
        SetQuestItems();
        UpdateWorldMapState();
        SoundManager.Instance.Soundtrack.Enter(Tune.Map);
        MineWarItem.OnOpen();
        WhileOpen.ShowRedDot(RedDotType.QuestsMapMineWar, Bind<RedDot>("Rect_MapRoot/MineWarItem/RedDotItem"));
    }

    protected override void OnClose()
    {
        base.OnClose();
        Rect_MapImage.Sprite = null;
        m_ScreenMoveCtl.OnClose();
        ClearData();
        RecordScreenPoint();
        MineWarItem.OnClose();
        UIFaceManager.Hide();
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        m_ScreenMoveCtl?.Dispose();
        // Another instance of the screen may have put its own controller here since, and that one
        // must stay.
        if (GlobalConstants.ScreenMoveCtl == m_ScreenMoveCtl)
            GlobalConstants.ScreenMoveCtl = null;
    }

    void AddListener()
    {
        WhileOpen.Add(ApplicationCMD.SET_SCREEN_ACTIVE, OnScreenActive);
        WhileOpen.Add(ApplicationCMD.JumpQuestInfoToQuestMap, () => EnterQuestMap(isEffect: true));
        WhileOpen.Add(ApplicationCMD.JumpToQuestInfo, OnEnterQuestInfo);
        WhileOpen.Add(ApplicationCMD.JumpToMineList, OnEnterMineList);
        WhileOpen.Add(ApplicationCMD.JumpMineListToQuestMap, () => EnterQuestMapFromMineList(isEffect: true));
        WhileOpen.Add(ApplicationCMD.OpenMineListEvent, OpenMineListEvent);
        WhileOpen.Add(ApplicationCMD.QUEST_LIST, SetQuestItems);
        WhileOpen.Add(ApplicationCMD.SETTING_LANGUAGE_CHANGE, SetQuestItems);
        WhileOpen.Add(ApplicationCMD.QUEST_UPDATE, OnQuestUpdate);
        WhileOpen.Add(ApplicationCMD.QUEST_ADD, OnQuestAdd);
        WhileOpen.Add(ApplicationCMD.QUEST_DEL, OnQuestDel);
    }

    void UpdateWorldMapState()
    {
        // A state other than the two named here, None included, ends in the overview, without
        // effect.
        var param = DataAs<Param>();
        if (param.QuestMapState == QuestMapState.QuestMineBattle)
            EnterMineBattleList(param.IsEffect, param.pageId);
        else if (param.QuestMapState == QuestMapState.QuestLevel)
            EnterQuestInfo(param.QuestId, param.LevelId, param.IsEffect);
        else
            EnterQuestMap(isEffect: false);

        // The state is asked for again because EnterQuestInfo falls back to the overview when its
        // event is gone. While beginner quests exist, their fixed point overrides the remembered
        // one; root and controller get the same value so that they agree on where the map lies.
        if (IsOverview && Model.GetQuestInfos().Exists(static quest => quest.IsNewbieQuest))
            Rect_MapRoot.AnchoredPosition = m_ScreenMoveCtl.Point = newbiePoint;
    }

    void OnScreenActive(object? value)
    {
        // Only a boxed false hides the map. Null, true or a value of another type shows it, and
        // OnOpen passes true itself.
        var isActive = value is not false;
        Rect_MapRoot.SceneObject.SetActive(isActive);
        Rect_View.SetActive(isActive);
        if (isActive)
            UIFaceManager.Show();
        else
            UIFaceManager.Hide();
    }

    void OnEnterQuestInfo(object? value)
    {
        // The array must hold exactly an int, an int and a bool in this order; with another length
        // or type the jump is dropped silently.
        if (value is object[] jump && jump is [int questId, int levelId, bool isEffect])
            EnterQuestInfo(questId, levelId, isEffect);
    }

    /// <summary>
    /// The hub opens whatever the value is. Only an array of three whose last element is true plays
    /// the effect; null or another shape opens it without.
    /// </summary>
    void OnEnterMineList(object? value) => EnterMineBattleList(value is object[] jump && jump is [_, _, true], MineWarHub);

    void OpenMineListEvent()
    {
        EnterMineBattleList(isEffect: true, MineWarHub);
        // The guide moves on only after the hub has been opened.
        if (GuideManager.Instance.IsAccwiz)
            GuideManager.Instance.Next();
    }

    void EnterQuestMap(bool isEffect)
    {
        ShowOverview(isEffect);
        TellMainUI(isInEvent: false, isEffect);
    }

    /// <summary>
    /// Differs from EnterQuestMap in what the main UI hears: the mine list's own message, and no
    /// MainUiUpdate.
    /// </summary>
    void EnterQuestMapFromMineList(bool isEffect)
    {
        ShowOverview(isEffect);
        NotificationManager.Instance.Notify(ApplicationCMD.ShowMineList_HideMainUI, false, isEffect);
    }

    void EnterQuestInfo(int questId, int levelId, bool isEffect)
    {
        // The event may have ended since the jump was asked for; then the overview shows instead.
        // A level id without a row gives difficulty 0.
        if (Model.GetQuestInfo(questId) is { } quest)
            EnterQuestInfo(quest, ConfActiveInfo.Get(levelId)?.difficult ?? 0, isEffect);
        else
            EnterQuestMap(isEffect);
    }

    void EnterQuestInfo(QuestInfo questInfo, int difficulty, bool isEffect)
    {
        ZoomIn(QuestMapState.QuestLevel, questInfo.ScalePos, isEffect);
        Window_QuestInfoScript.Open(new(questInfo, difficulty, isEffect));
        TellMainUI(isInEvent: true, isEffect);
    }

    void EnterMineBattleList(bool isEffect, int pageId)
    {
        ZoomIn(QuestMapState.QuestMineBattle, Vector2.Zero, isEffect);
        if (pageId == MineWarHub)
            Window_MineWarReadyScript.Open();
        else
            Window_MineListScript.Open();
        NotificationManager.Instance.Notify(ApplicationCMD.ShowMineList_HideMainUI, true, isEffect);
    }

    static void TellMainUI(bool isInEvent, bool isEffect)
    {
        NotificationManager.Instance.Notify(ApplicationCMD.ShowQuestLevelInfo_HideMainUI, isInEvent, isEffect);
        NotificationManager.Instance.Notify(ApplicationCMD.MainUiUpdate, isInEvent);
    }

    void ShowOverview(bool play)
    {
        // Set before SetScreenPoint is called, so that the remembered point is fitted with the
        // overview's scale in place and not with the one left from an event.
        m_ScreenMoveCtl.CurrentScale = 1;
        MoveMap(QuestMapState.QuestMap, 1, SetScreenPoint(Model.CurQuestPoint), play);
    }

    void ZoomIn(QuestMapState state, Vector2 point, bool play)
    {
        // Must come before MoveMap, which changes the state: after that the map no longer counts
        // as overview and the player's place would not be saved.
        RecordScreenPoint();
        MoveMap(state, NearScale, point, play);
    }

    void MoveMap(QuestMapState state, float scale, Vector2 point, bool play)
    {
        // The state goes first, as both calls below read IsOverview. For QuestMap the controller
        // is told to be free after the glide and the chapter's alpha goes to 1; for the other
        // states it is not free and the alpha goes to 0.
        SetQuestMapState(state);
        m_ScreenMoveCtl.GlideTo(scale, point, play, isFreeThen: IsOverview);
        SetChapterAlpha(IsOverview ? 1 : 0, play);
    }

    void SetQuestMapState(QuestMapState state)
    {
        m_QuestMapState = state;
        Model.SetCurQuestMapState(state);
    }

    /// <summary>Gives the camera the nearest point that its limits allow, and answers with it. The map stays where it is.</summary>
    Vector2 SetScreenPoint(Vector2 point)
    {
        // Kept aside and put back below, so that fitting the point leaves no visible jump and a
        // glide can start from where the map is seen.
        var shown = Rect_MapRoot.AnchoredPosition;
        m_ScreenMoveCtl.Point = point;
        m_ScreenMoveCtl.UpdatePosition(isMove: false, isInnerLimit: true);
        Rect_MapRoot.AnchoredPosition = shown;
        return m_ScreenMoveCtl.Point;
    }

    void RecordScreenPoint()
    {
        // Under an event the root lies at that event's ScalePos, for example (-200, -100) for one
        // at (100, 50). Saving that would bring the player back to the wrong place, so the point
        // is taken only in the overview and while the controller allows moving.
        if (IsOverview && m_ScreenMoveCtl.IsCanMove)
            Model.CurQuestPoint = SetScreenPoint(Rect_MapRoot.AnchoredPosition);
    }
}
