/// <summary>The levels of an event in one difficulty, over the zoomed map. It stays open below the team editor.</summary>
public class Window_QuestInfoScript : BoundWindow
{
    /// <summary>Until then the map is still on its way.</summary>
    const float ShowDelay = 0.43f;

    /// <summary>So many rows stand far apart.</summary>
    const int m_MinCount = 3;

    /// <summary>So many fit without scrolling.</summary>
    const int m_MaxCount = 6;
    /// <summary>
    /// The row heights are picked by RowHeight: 240 for one to three rows, 200 for more.
    /// </summary>
    const float m_MinHeight = 200;
    const float m_MaxHeight = 240;
    const float RowWidth = 880;
    /// <summary>
    /// The height in which UpdateData centres a short list. Six rows of 200 take 1200 of it, so a
    /// seventh would no longer fit.
    /// </summary>
    const float ShortListRoom = 1240;

    /// <summary>So much lower the shortest lists begin, below a picture of the next enemies.</summary>
    const float StageRoom = 215;

    const float FirstOfLongList = 340;
    const float LastOfLongList = 380;
    const int PassedRowsInSight = 4;

    /// <param name="Difficulty">Chooses the list; 0 for an event that has only one.</param>
    /// <param name="IsEffect">The list waits for the zoom.</param>
    public readonly record struct Param(QuestInfo QuestInfo, int Difficulty, bool IsEffect);

    Text Text_Time = null!;
    ListView ListView_Level = null!;
    SceneObject enemies = null!;
    Transform room = null!;
    /// <summary>
    /// The top edge as bound, before any shift. UpdateData measures from it each time, so that
    /// opening the window repeatedly does not add up the shifts.
    /// </summary>
    float roomTop;
    GameButton GameButton_Desc = null!;
    /// <summary>
    /// Replaced only in initUI, together with m_LevelIndex. The row heights, the stage and the
    /// scroll position all derive from these two.
    /// </summary>
    List<QuestLevelInfo> m_QuestLevelInfos = [];
    int m_LevelIndex;

    Param m_Param => DataAs<Param>();

    /// <summary>
    /// Goes through Latest at each read, so the clock and the taps work with the current data of
    /// the quest and not with what the window was opened with.
    /// </summary>
    QuestInfo m_QuestInfo => m_Param.QuestInfo.Latest;

    bool IsLong => m_QuestLevelInfos.Count > m_MaxCount;

    /// <summary>
    /// The index may lie past the end, in which case the last level stands in: index 3 of three
    /// levels gives the level at 2. An empty list would give -1, so callers check HasStage first.
    /// </summary>
    QuestLevelInfo NextLevel => m_QuestLevelInfos[Math.Min(m_LevelIndex, m_QuestLevelInfos.Count - 1)];

    /// <summary>
    /// The lower bound matters as much as the upper: an empty list has no next level whose enemies
    /// could be shown.
    /// </summary>
    bool HasStage => m_QuestLevelInfos.Count is > 0 and <= m_MinCount;

    float RowHeight => HasStage ? m_MaxHeight : m_MinHeight;

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_QuestInfo, param);

    public override void OnBack() => OnBackMapClick();

    protected override void bindingData()
    {
        Text_Time = Bind<Text>("Rect_Top/Text_Time/Text");
        ListView_Level = Bind<ListView>("Rect_Levels/Scroll View");
        // Begins with no rows; OnCompleteTimer sets the real count once the list may show.
        ListView_Level.Begin(0, OnIndexByLevelItem, new() { RecycleDistance = 800, NewDistance = 700 });
        enemies = Bind<SceneObject>("Enemies");
        room = Bind<Transform>("Rect_Levels");
        roomTop = room.OffsetMax.Y;
        GameButton_Desc = BindButton("Rect_Top/Image_Desc/info_btn", OnDescClick);
        BindButton("GameButton_BackMap", OnBackMapClick);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.GuideTarget(GuideId.Guide_1130001, GameButton_Desc);
        WhileOpen.Add(ApplicationCMD.QUEST_LIST, ListView_Level.Refresh);
        WhileOpen.Add(ApplicationCMD.QUEST_ADD, ListView_Level.Refresh);
        WhileOpen.CountDown(SetEndTime);
        if (m_QuestInfo.Level == EventRarity.Champion)
            GuideManager.Instance.SetAccwiz(GuideId.Guide_1130001);
    }

    protected override void OnLaterOpen() => DriftScreenBottomHelper.Fit(ViewRoot!);

    protected override void initUI()
    {
        var levels = m_QuestInfo.GetQuestLevelInfoDict(out m_LevelIndex, m_Param.Difficulty);
        // A difficulty without levels gives an empty list, which leaves the window open with no
        // rows and no stage.
        m_QuestLevelInfos = levels.GetValueOrDefault(m_Param.Difficulty) ?? [];
        Bind<Text>("Rect_Top/Text_Name").Content = m_QuestInfo.Name;
        Bind<Image>("Rect_Top/Image_Name").Color = m_QuestInfo.TitleBackColor;
        Bind<SceneObject>("Rect_Top/Image_Desc").SetActive(m_QuestInfo.Level == EventRarity.Champion);
        // Needs the list fetched above, since its count decides the layout. SetEffect fills the
        // rows afterwards, into a list that already has its size.
        UpdateData();
        SetEffect();
    }

    /// <summary>A short list stands still in the middle; a long one takes all the room.</summary>
    void UpdateData()
    {
        var height = m_QuestLevelInfos.Count * RowHeight;
        var list = ListView_Level.Transform;
        list.AnchorMin = list.AnchorMin with { Y = IsLong ? 0 : 1 };
        // Five rows of 200 make 1000, so the list moves down by (1240 - 1000) / 2 = 120. Three
        // rows of 240 make 720 and move down by 260. A long list takes zeros here and in the lines
        // around it, and scrolls.
        list.SizeDelta = list.SizeDelta with { Y = IsLong ? 0 : height };
        list.AnchoredPosition = list.AnchoredPosition with { Y = IsLong ? 0 : -(ShortListRoom - height) / 2 };
        room.OffsetMax = room.OffsetMax with { Y = roomTop - (HasStage ? StageRoom : 0) };
        ListView_Level.Vertical = IsLong;
    }

    void SetEffect()
    {
        // Routines, rows and enemies are cleared before either way of filling, so a window opened
        // again does not show the previous event's rows during the delay.
        StopAllRoutine();
        ListView_Level.SetCount(0);
        enemies.SetActive(false);
        if (m_Param.IsEffect)
            SetTimeout(OnCompleteTimer, ShowDelay);
        else
            OnCompleteTimer();
    }

    void OnCompleteTimer()
    {
        ListView_Level.SetCount(m_QuestLevelInfos.Count);
        // Follows SetCount, because there must be rows to scroll to. With the next level at index
        // 7 the view begins at 3, leaving four passed rows above it; an index below 4 begins at
        // the top.
        ListView_Level.ShowFrom(Math.Max(0, m_LevelIndex - PassedRowsInSight));
        enemies.SetActive(HasStage);
        if (HasStage)
            Bind<TeamStage>("Enemies/View/Stage").Show(Encounter.Of(NextLevel.ConfActiveInfo));
    }

    /// <summary>
    /// SecondsLeft may fall below zero while the window stays open; the text then rests at zero.
    /// </summary>
    void SetEndTime() => Text_Time.Content = Countdown.Text(Math.Max(0, m_QuestInfo.SecondsLeft));

    ListItem OnIndexByLevelItem(ListView list, int index)
    {
        var item = list.Take("Item");
        var row = item.GetComponent<QuestActiveLevelItemScript>()!;
        var level = m_QuestLevelInfos[index];
        var isLast = index == m_QuestLevelInfos.Count - 1;
        // Only a scrolling list makes its first row taller, and SetSizeDelta lowers that row's
        // content to leave the room free.
        var isFirstOfMany = IsLong && index == 0;
        // In a list of eight, index 0 is 340 high, index 7 is 380 and the rest are 200. First and
        // last cannot be the same row, as a long list has at least seven.
        var height =
            isFirstOfMany ? FirstOfLongList
            : IsLong && isLast ? LastOfLongList
            : RowHeight;
        // The callback holds this row's own level, and SetData replaces it together with the data,
        // so a reused row does not answer for the level it showed before.
        row.SetData(m_QuestInfo, level, isLast, () => OnLevelClick(level));
        row.SetSizeDelta(new(RowWidth, height), isLowered: isFirstOfMany);
        // Lists of up to three rows have taller rows, and two dots bridge the wider gap.
        row.SetPoint(m_QuestLevelInfos.Count <= m_MinCount ? 2 : 1);
        return item;
    }

    void OnLevelClick(QuestLevelInfo level)
    {
        var quest = m_QuestInfo;
        var row = level.ConfActiveInfo;
        // The order counts: an event that is over is reported before anything else and sends the
        // player back to the map, then the level's condition is checked, and only then does the
        // kind of event choose an editor.
        if (quest.SecondsLeft < 1)
            QuestMapModel.TellEventOver(OnBackMapClick);
        else if (!level.isTalentClassQuestLevelCondition(quest))
            Dialogs.Toast("quest_classquest_unlock", row.needLevel);
        else if (quest.Level == EventRarity.Champion)
            OpenEditor(WindowType.Window_EditTeamByChampion, OwnTeam(row.sn));
        else if (quest.Level == EventRarity.ClassTrial)
            OpenEditor(WindowType.Window_EditTeamByTalentItem, OwnTeam(row.battleData));
        else
        {
            var kind = quest.IsNewbieQuest ? OpenEditTeamType.FromNewbieQuest : OpenEditTeamType.FromQuestInfo;
            var team = EditTeamNewModel.Instance.LastPveAttackTeamId;
            OpenEditor(WindowType.Window_EditTeam, new Window_EditTeam.Param(kind, row.sn, team, Data: quest));
        }

        // Champion events pass the row's sn as the battle level, class trials its battleData. The
        // fight is sent only when the editor runs the callback, and SendFight takes the level from
        // the row in both cases.
        ModeTeamEditor.Param OwnTeam(int battleLevel) => QuestMapModel.EditorParam(row, battleLevel, () => SendFight(quest, row));
    }

    /// <summary>
    /// Hands over this window's own parameter with the effect off, because the map is already
    /// zoomed: opened with it, the list fills at once and skips the 0.43 seconds.
    /// </summary>
    void OpenEditor(int editor, object param) => WindowMemoryManager.ShowWindow(Id, m_Param with { IsEffect = false }, editor, param);

    static void SendFight(QuestInfo quest, ConfActiveInfo level)
    {
        // The model learns which quest is being fought before the request goes out.
        QuestMapModel.Instance.SetCurQuestInfo(quest);
        var request = new CSStageLevelActivityBattle
        {
            teamId = level.teamId,
            activitySN = quest.Id,
            difficultType = quest.DifficultType,
            levelSN = level.sn,
        };
        BattleServerModel.AskForBattle(request);
    }

    void OnDescClick()
    {
        TipManager.ShowCommonTip(
            TextOf("quest_mission_summon_func_title"),
            TextOf("quest_mission_summon_func_desc"),
            GameButton_Desc.Beside(new(0, -1.1f))
        );
        // The same button serves the guide begun in OnOpen for champion events. Outside the guide
        // a tap shows only the tip.
        if (GuideManager.Instance.IsAccwiz)
            GuideManager.Instance.Next();
    }

    /// <summary>
    /// The back key, the map button and the notice of an ended event all come through here. The
    /// notification tells the map to leave the level view, so closing the window by another way
    /// would skip that.
    /// </summary>
    void OnBackMapClick()
    {
        closeUI();
        TipManager.HideErrorTip();
        NotificationManager.Instance.Notify(ApplicationCMD.JumpQuestInfoToQuestMap);
    }
}
