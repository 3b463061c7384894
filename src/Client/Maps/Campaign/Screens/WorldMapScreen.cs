/// <summary>A season's map: it can be moved and zoomed as a whole, or lies still under the levels of one chapter.</summary>
public abstract class WorldMapScreen(Season season) : UIScreen
{
    const float FadeSeconds = 0.2f;
    /// <summary>
    /// Least distance between two dots of the path, in the units of ChapterInfo.Pos.
    /// </summary>
    const float DotGap = 46;

    ScreenMoveCtl m_ScreenMoveCtl = null!;
    UTweenPosition TweenPos = null!;
    /// <summary>
    /// Decides whether chapter taps, the back button and the recording of the position count.
    /// Change it through SetWorldMapState, which keeps the model's copy equal.
    /// </summary>
    WorldMapState m_WorldMapState;

    protected static WorldMapModel Model => WorldMapModel.Instance;

    protected Transform Rect_MapRoot { get; private set; } = null!;

    protected List<WorldMapChapterItemScript> WorldMapChapterItems { get; } = [];

    /// <summary>A map whose table has another number of chapters stays empty.</summary>
    protected abstract int m_MapListCount { get; }

    /// <summary>Without its picture the map would be a road through the dark, so the last screen stays until it is there.</summary>
    public override Action<Action<bool>, object?>? PrepareAction { get; set; } = (answer, _) => LoadAhead(season, () => answer(true));

    protected virtual string ChapterTemplate => "WorldMap/ChapterItem";

    /// <summary>Where the player has left the map; null until they have seen it.</summary>
    protected abstract Vector2? FocusPoint { get; set; }

    public override void OnBack()
    {
        // While a chapter's levels show, back does nothing here.
        if (m_WorldMapState == WorldMapState.WorldMap)
            JumpManager.Instance.EnterHomeScreen(isMask: true, isHideAllWindow: true);
    }

    /// <summary>Decodes the map's picture in the background, for a player who is one tap away from it.</summary>
    public static void LoadAhead(Season season, Action? loaded = null) =>
        AssetManager.Instance.LoadOneSpriteAsync(PictureOf(season), AssetType.IconObjectDictionary, _ => loaded?.Invoke());

    /// <summary>It is large, so the screen holds it only while it is open.</summary>
    static string PictureOf(Season season) =>
        season switch
        {
            Season.S1 => "map_world",
            Season.S2 => "map_coast",
            _ => "map_night",
        };

    protected override void OnInit()
    {
        base.OnInit();
        TweenPos = ViewRoot!.GetComponent<UTweenPosition>()!;
        Rect_MapRoot = Bind<Transform>("Rect_MapRoot");
        var list = Bind<Transform>("Rect_MapRoot/Rect_MapList");
        // The items are made once and hold no data yet; UpdateView pairs them with the chapters by
        // their order in this list.
        for (var number = 1; number <= m_MapListCount; number++)
        {
            var item = UITemplate.Add<WorldMapChapterItemScript>(ChapterTemplate, list);
            item.SceneObject.Name = $"ChapterItem{number}";
            WorldMapChapterItems.Add(item);
        }
        m_ScreenMoveCtl = new(Rect_MapRoot, new(1, 1.5f), new(-900, 900), new(-700, 800), 1.6f);
    }

    protected override void OnData()
    {
        base.OnData();
        // CurChapterInfoList follows CurMapId, so this has to be set before UpdateView asks for
        // the chapters.
        Model.CurMapId = (int)season;
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        var picture = PictureOf(season);
        Bind<Image>("Rect_MapRoot/Image_Map").Sprite = AssetManager.Instance.LoadSpriteItem(picture, picture);
        m_ScreenMoveCtl.OnOpen();
        GlobalConstants.ScreenMoveCtl = m_ScreenMoveCtl;
        WhileOpen.Add(ApplicationCMD.SET_SCREEN_ACTIVE, OnScreenActive);
        WhileOpen.Add(ApplicationCMD.JumpToChapter, OnEnterChapter);
        WhileOpen.Add(ApplicationCMD.JumpChapterToMap, OnChapterToMap);
        WhileOpen.Add(ApplicationCMD.ChapterLevel_RefreshBox, UpdateView);
        WhileOpen.Add(ApplicationCMD.SETTING_LANGUAGE_CHANGE, UpdateView);
        WhileOpen.Add(ApplicationCMD.ChangeSeasonTween, OnChangeSeasonTween);
        // Refresh reads each chapter's state anew, so a lock gives way to the entrance without
        // another SetData.
        WhileOpen.CountDown(() => WorldMapChapterItems.ForEach(static item => item.Refresh()));
        Rect_MapRoot.SceneObject.SetActive(true);
        UpdateView();
        UpdateWorldMapState();
        SoundManager.Instance.Soundtrack.Enter(Tune.Map);
        // OnChangeSeasonTween may have left the view moved by an earlier opening; this puts it
        // back to the start of the tween and keeps it still until a change of season plays it.
        TweenPos.Enabled = false;
        TweenPos.ResetPosition(isFrom: true);
        JumpManager.Instance.CheckMapJump();
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Lets go of the large picture; OnOpen loads it again.
        Bind<Image>("Rect_MapRoot/Image_Map").Sprite = null;
        m_ScreenMoveCtl.OnClose();
        RecordScreenPoint();
        UIFaceManager.Hide();
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        // Null if the screen is disposed of before OnInit has made it.
        m_ScreenMoveCtl?.Dispose();
        WorldMapChapterItems.Clear();
        // Another map's screen may have put its own controller here in OnOpen, and that one must
        // stay.
        if (GlobalConstants.ScreenMoveCtl == m_ScreenMoveCtl)
            GlobalConstants.ScreenMoveCtl = null;
    }

    /// <summary>
    /// The order matters. RecordScreenPoint only works while the state is still WorldMap, so it
    /// comes before SetWorldMapState; MoveMap reads the new state to decide whether the player may
    /// move the map afterwards, so it comes after. Swapped, the place where the player left the map
    /// would be lost, or the map would stay free under the levels.
    /// </summary>
    protected virtual void EnterMapChapter(ChapterInfo chapter, bool isEffect)
    {
        if (chapter.GetFristLevelInfo() is { } first)
            GuideManager.Instance.SetAccwiz(first.ConfLevelInfo.startDrama);
        RecordScreenPoint();
        SetWorldMapState(WorldMapState.ChapterLevel, isEffect);
        MoveMap(chapter.MapScale, chapter.ScalePos, isEffect);
        TellMainUI(isInChapter: true, isEffect);
        Window_ChapterInfoScript.Open(new(chapter, isEffect));
    }

    /// <summary>What lies on the map beside the chapters fades with them.</summary>
    protected virtual void SetChapterAlpha(float value, bool play, float duration)
    {
        // Only the items fade. The path is switched: it goes as soon as a fade to 0 begins and is
        // back as soon as a fade to 1 begins.
        WorldMapChapterItems.ForEach(item => item.CrossFadeAlpha(value, play, duration));
        Bind<SceneObject>("Rect_MapRoot/Panel_MapPath").SetActive(value == 1);
    }

    /// <summary>Glides to a point of the whole map.</summary>
    protected void MoveTo(Vector2 point) => MoveMap(m_ScreenMoveCtl.CurrentScale, point, play: true);

    static void TellMainUI(bool isInChapter, bool isEffect)
    {
        NotificationManager.Instance.Notify(ApplicationCMD.ShowChapterLevelInfo_MainUITween, isInChapter, isEffect);
        NotificationManager.Instance.Notify(ApplicationCMD.MainUiUpdate, isInChapter);
    }

    void UpdateView()
    {
        var chapters = Model.CurChapterInfoList;
        // Zip would quietly stop at the shorter list and leave some items without data, so on a
        // mismatch neither items nor path are touched.
        if (chapters.Count != m_MapListCount)
            return;
        foreach (var (item, chapter) in WorldMapChapterItems.Zip(chapters))
            item.SetData(chapter, () =>
            {
                // Asked at the time of the tap, not when the data was set, so a tap that arrives
                // after a chapter has been entered does not enter a second one.
                if (m_WorldMapState == WorldMapState.WorldMap)
                    EnterMapChapter(chapter, isEffect: true);
            });
        LayPath(chapters);
    }

    /// <summary>Dots lead from chapter to chapter, lit as far as the player has come.</summary>
    void LayPath(List<ChapterInfo> chapters)
    {
        var path = Bind<Transform>("Rect_MapRoot/Panel_MapPath");
        // Runs on across all pairs of chapters, so each dot has its own index in the path. When
        // the view is updated again, the same dots are moved and recoloured instead of new ones
        // being copied.
        var laid = 0;
        foreach (var (from, to) in chapters.Zip(chapters.Skip(1)))
        {
            // Rounded down, so dots are never closer than DotGap. Chapters 200 apart give 4 steps
            // and 3 dots, 50 apart; the ends stay free because step runs from 1 to steps - 1.
            // Below 92 there is at most one step and no dot.
            var steps = (int)(Vector2.Distance(from.Pos, to.Pos) / DotGap);
            for (var step = 1; step < steps; step++, laid++)
            {
                // The first child is both a dot and the pattern for the copies, so the path needs
                // at least one child from the start.
                var dot = laid < path.ChildCount ? path.Children[laid] : path.Children[0].SceneObject.Copy(path).Transform;
                // Without the cast the division would be one of integers and give 0 for each step,
                // piling the dots on the first chapter. The sign is turned as for the chapter
                // items.
                dot.AnchoredPosition = -Vector2.Lerp(from.Pos, to.Pos, step / (float)steps);
                // The dots towards a chapter depend on the chapter they lead to: they are lit once
                // it can be entered.
                ChapterPointItemScript.ShowDot(dot.GetComponent<Image>()!, isLit: to.CanEnter);
            }
        }
    }

    void UpdateWorldMapState()
    {
        // The opener's parameter chooses the view; a state other than these two leaves the map as
        // it is.
        var param = DataAs<WorldMapParam>();
        UIFaceManager.Show();
        if (param.WorldMapState == WorldMapState.ChapterLevel)
            EnterChapter(param.ChapterId, param.IsEffect);
        else if (param.WorldMapState == WorldMapState.WorldMap)
            EnterWorldMap();
    }

    void EnterWorldMap()
    {
        SetWorldMapState(WorldMapState.WorldMap, play: false);
        // SetWorldMapPoint chooses the point and SetScreenPoint brings it within the limits, so
        // the map is placed at a spot it can really hold.
        MoveMap(m_ScreenMoveCtl.CurrentScale, SetScreenPoint(SetWorldMapPoint()), play: false);
        // Whoever asked for a closed chapter has sent the main display away.
        NotificationManager.Instance.Notify(ApplicationCMD.MainUiUpdate, false);
    }

    /// <summary>
    /// The focus moves to the chapter even if it is closed, so that the whole map then opens around
    /// it, unless IsMapSwitch asks for the current chapter. An unknown id or a chapter of another
    /// season leaves the focus alone and shows the whole map.
    /// </summary>
    void EnterChapter(int chapterId, bool isEffect)
    {
        var chapter = Model.GetChapterInfo(chapterId);
        var isHere = chapter?.MapId == (int)season;
        if (isHere)
            FocusPoint = SetScreenPoint(chapter!.Pos);
        if (isHere && chapter!.CanEnter)
            EnterMapChapter(chapter, isEffect);
        else
            EnterWorldMap();
    }

    void OnEnterChapter(object? value)
    {
        // Takes exactly two values, an int and a bool in this order; anything else is ignored.
        if (value is object[] jump && jump is [int chapterId, bool isEffect])
            EnterChapter(chapterId, isEffect);
    }

    void OnChapterToMap()
    {
        SetWorldMapState(WorldMapState.WorldMap, play: true);
        // The point goes in as it is: SetScreenPoint would put the map there at once and leave
        // nothing to glide.
        MoveMap(m_ScreenMoveCtl.CurrentScale, SetWorldMapPoint(), play: true);
        TellMainUI(isInChapter: false, isEffect: true);
    }

    void OnScreenActive(object? value)
    {
        // Only an explicit false hides the map; null counts as active.
        var isActive = value is not false;
        Rect_MapRoot.SceneObject.SetActive(isActive);
        if (isActive)
            UIFaceManager.Show();
        else
            UIFaceManager.Hide();
    }

    void OnChangeSeasonTween()
    {
        TweenPos.Enabled = true;
        TweenPos.Play();
    }

    /// <summary>On the current chapter at first and after a change of season, else where the map was left.</summary>
    Vector2 SetWorldMapPoint()
    {
        // Dropping the focus lets the current chapter win below. The request is taken back either
        // way, so it serves for one call only.
        if (Model.IsMapSwitch)
            FocusPoint = null;
        Model.IsMapSwitch = false;
        return FocusPoint ?? Model.GetCurChapterInfo((int)season)?.Pos ?? Vector2.Zero;
    }

    /// <summary>Puts the map as near to a point as its limits allow, and answers where that is.</summary>
    Vector2 SetScreenPoint(Vector2 point)
    {
        // UpdatePosition corrects Point to the limits, which is why it is read back rather than
        // the argument returned.
        m_ScreenMoveCtl.Point = point;
        m_ScreenMoveCtl.UpdatePosition(isMove: false, isInnerLimit: true);
        return m_ScreenMoveCtl.Point;
    }

    void RecordScreenPoint()
    {
        // Under a chapter the map stands at that chapter's scale and point, and recording those
        // would overwrite where the player had left the whole map.
        if (m_WorldMapState == WorldMapState.WorldMap && m_ScreenMoveCtl.IsCanMove)
            FocusPoint = SetScreenPoint(Rect_MapRoot.AnchoredPosition);
    }

    /// <summary>
    /// The state is read when the call is made, so set it first: the map is free after the glide
    /// only when the whole map shows.
    /// </summary>
    void MoveMap(float scale, Vector2 point, bool play) =>
        m_ScreenMoveCtl.GlideTo(scale, point, play, isFreeThen: m_WorldMapState == WorldMapState.WorldMap);

    void SetWorldMapState(WorldMapState state, bool play)
    {
        // Items and path are there for the whole map and gone under a chapter; the model gets the
        // same state for those who ask it.
        SetChapterAlpha(state == WorldMapState.WorldMap ? 1 : 0, play, FadeSeconds);
        m_WorldMapState = state;
        Model.SetWorldMapState(state);
    }
}
