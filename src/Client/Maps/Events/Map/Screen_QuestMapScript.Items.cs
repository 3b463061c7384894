// The marks of the events, and where they lead.
public partial class Screen_QuestMapScript
{
    const int NoChoice = 0;
    const int Normal = 1;
    const int Hard = 2;

    static readonly Vector2 menuBeside = new(0.2f, 0);

    /// <summary>
    /// Keyed by the quest's id. OnQuestDel hides a mark but leaves its entry, so an event that
    /// returns under the same id gets its old mark back.
    /// </summary>
    readonly Dictionary<int, QuestMapItemScript> m_QuestMapItemScriptDict = [];

    SceneObject Rect_MapList = null!;
    QuestMapActiveLevelItemScript ActiveLevelItem = null!;
    QuestMapMonthRaceItemScript MonthRaceItem = null!;
    QuestMapMineWarItemScript MineWarItem = null!;

    void BindItems()
    {
        Rect_MapList = Bind<SceneObject>("Rect_MapRoot/Rect_MapList");
        ActiveLevelItem = Bind<QuestMapActiveLevelItemScript>("Rect_MapRoot/Item1");
        MonthRaceItem = Bind<QuestMapMonthRaceItemScript>("Rect_MapRoot/Item2");
        MineWarItem = Bind<QuestMapMineWarItemScript>("Rect_MapRoot/MineWarItem");
    }

    void SetQuestItems()
    {
        SetMineWarStatus();
        MineWarItem.SetMineWarData();
        // Emptied together with the children of the list. An entry left behind would point to a
        // removed mark, and AddQuestItem would reuse that and not make a new one.
        m_QuestMapItemScriptDict.Clear();
        EngineUtil.ClearChildrenImmediate(Rect_MapList.Transform);
        Model.GetQuestInfos().ForEach(AddQuestItem);
    }

    void SetMineWarStatus() =>
        MineWarItem.SceneObject.SetActive(
            WayToEvents.AreOpen && !MineBattleModel.Instance.IsMineWarSwitch && ArtifactModel.Instance.CheckArtifactOpen()
        );

    void SetChapterAlpha(float value, bool play)
    {
        // The gate is not in the dictionary, so it is appended to fade with the others.
        foreach (var item in m_QuestMapItemScriptDict.Values.Append(MineWarItem))
            item.CrossFadeAlpha(value, play, FadeSeconds);
        // The mine war's badge stands still while an event's levels show.
        if (value == 1)
            RedDotManager.Instance.SetPoint(RedDotType.QuestsMapMineWar, MineBattleModel.Instance.newAddLog);
    }

    void OnQuestAdd(object? value)
    {
        if (value is QuestInfo quest)
            AddQuestItem(quest);
    }

    void OnQuestUpdate(object? value)
    {
        // An update for a quest without a mark is dropped; only OnQuestAdd and SetQuestItems make
        // marks.
        if (value is QuestInfo quest && m_QuestMapItemScriptDict.TryGetValue(quest.Id, out var item))
            item.SetData(quest);
    }

    void OnQuestDel(object? value)
    {
        // This message carries the bare id, unlike adding and updating, which carry the quest.
        if (value is int id && m_QuestMapItemScriptDict.TryGetValue(id, out var item))
            item.Hide();
    }

    /// <summary>The rounds of an event share its id, and so its mark.</summary>
    void AddQuestItem(QuestInfo questInfo)
    {
        // Two rounds with id 7 give one mark: the second finds the first one's mark and SetData
        // overwrites its quest. If MakeItem returns null, nothing is stored and the quest has no
        // mark.
        if ((m_QuestMapItemScriptDict.GetValueOrDefault(questInfo.Id) ?? MakeItem(questInfo)) is not { } item)
            return;
        m_QuestMapItemScriptDict[questInfo.Id] = item;
        item.SetData(questInfo);
        // SetData has just switched the mark on. While an event's levels show, it is set at once
        // to alpha 0, where it also takes no taps, and waits for the map to fade back in.
        item.CrossFadeAlpha(IsOverview ? 1 : 0, play: false, FadeSeconds);
    }

    QuestMapItemScript? MakeItem(QuestInfo quest)
    {
        // Before events are open only the beginner quests get a mark.
        if (!WayToEvents.AreOpen && !quest.IsNewbieQuest)
            return null;
        // Seasons, races and the tower copy the same wide template and differ only in where a tap
        // leads. A type without a case gets no mark.
        return quest.MainType switch
        {
            QuestMainType.ActiveLevel => Copy(ActiveLevelItem, OnActiveLevelClick),
            QuestMainType.MonthRace => Copy(MonthRaceItem, OnMonthRaceClick),
            QuestMainType.Season => Copy(MonthRaceItem, OnSeasonClick),
            QuestMainType.BabylonTower => Copy(MonthRaceItem, static item => OpenContest(item, WindowType.Window_BabylonTowerInfo)),
            _ => null,
        };

        QuestMapItemScript Copy(QuestMapItemScript template, Action<QuestMapItemScript> onClick)
        {
            var item = CanvasHelper.AddChild<QuestMapItemScript>(Rect_MapList, template.SceneObject)!;
            // The click holds the mark and not the quest, so a tap opens whatever quest the latest
            // SetData put there.
            item.SetClick(() => onClick(item));
            return item;
        }
    }

    void OnActiveLevelClick(QuestMapItemScript item)
    {
        // The overview is checked first, so a tap made while levels show does not bring up the
        // notice about a closed feature.
        if (IsOverview && IsSwitchedOn(SwitchConstants.QUEST_ACTIVITY))
            OpenLevels(item, NoChoice);
    }

    void OnSeasonClick(QuestMapItemScript item)
    {
        // A season has two lists of levels, so the tap opens a menu beside the mark. Each choice
        // closes the menu before it leads on with its difficulty.
        TipManager.ShowQuestMenuTips(item.Beside(menuBeside), () => Choose(Normal), () => Choose(Hard));

        void Choose(int difficulty)
        {
            TipManager.HideQuestMenuTips();
            OpenLevels(item, difficulty);
        }
    }

    static void OnMonthRaceClick(QuestMapItemScript item)
    {
        if (IsSwitchedOn(SwitchConstants.QUEST_MONTH_RACE))
            OpenContest(item, WindowType.Window_MonthRaceInfo);
    }

    void OpenLevels(QuestMapItemScript item, int difficulty) =>
        AfterStory(item, quest => EnterQuestInfo(quest, difficulty, isEffect: true));

    static void OpenContest(QuestMapItemScript item, int window) => AfterStory(item, quest => WindowManager.ShowWindow(window, quest));

    static void AfterStory(QuestMapItemScript item, Action<QuestInfo> open)
    {
        // Taken before the story starts, so what opens afterwards is the quest that was tapped,
        // even if the mark receives other data meanwhile.
        var quest = item.m_QuestInfo!;
        // The window opens only when the story calls back, and the marks for new events are
        // cleared after that.
        quest.PlayStartPlot(() =>
        {
            open(quest);
            ClearData();
        });
    }

    /// <summary>If the server has switched the feature off, the player is told.</summary>
    static bool IsSwitchedOn(string feature)
    {
        // The switch is reversed: the text "0" means the feature is on, and any other value counts
        // as off.
        var isOn = ApplicationModel.Instance.GetSwitch(feature) == "0";
        if (!isOn)
            Dialogs.TellClosed();
        return isOn;
    }

    /// <summary>The player has seen the map, so nothing on it is new any more.</summary>
    static void ClearData()
    {
        // Nothing is sent to the server unless the model counts as open.
        if (Model.IsOpen)
            Model.CSClearAllActivityNewStatus();
    }
}
