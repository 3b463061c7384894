/// <summary>The events that the server has announced, the levels of all events, and where the player is on the quest map.</summary>
public partial class QuestMapModel : Singleton<QuestMapModel>, IPlayerData
{
    /// <summary>The place of the mine war's gate among those of the events.</summary>
    public const int MineWarGate = 10;

    readonly Dictionary<int, QuestInfo> m_QuestInfoDict = [];
    readonly Dictionary<int, QuestLevelInfo> m_QuestLevelInfoDict = [];
    readonly Dictionary<int, List<QuestLevelInfo>> m_QuestLevelInfoDictToList = [];

    public QuestMapModel() => InitConfig();

    /// <summary>How many events have come since the player looked at the map.</summary>
    public int questRedDot { get; set; }

    // Of each kind the event that came last; null without one.

    public QuestInfo? CurMonthRaceQuestInfo { get; private set; }

    public QuestInfo? CurBabylonTowerInfo { get; private set; }

    public QuestInfo? CurSpecialQuestInfo { get; private set; }

    public QuestMapState CurQuestMapState { get; private set; }

    /// <summary>Where the map lies when it opens next.</summary>
    public Vector2 CurQuestPoint { get; set; }

    public int NewbieQuestId => ConfConstants.Int("NEWQUEST_QUEST_ID");

    /// <summary>The point that has the gate of the mine war in the middle.</summary>
    public Vector2 MineWarQuestPoint => ConfActiveCoordinate.Get(MineWarGate) is { } gate ? new(-gate.posX, -gate.posY) : CurQuestPoint;

    /// <summary>There is an event.</summary>
    public bool IsOpen => m_QuestInfoDict.Count > 0;

    public bool IsNewbieQuestOpen => GetQuestInfo(NewbieQuestId) is { SecondsLeft: > 0 };

    public bool AnyNewbieQuestCanFight =>
        GetQuestInfo(NewbieQuestId) is { SecondsLeft: > 0 } quest
        && GetQuestLevelInfos(quest.SubType).Exists(level => level.GetLevelState(quest) == QuestLevelState.Unlock);

    /// <summary>The event whose level is about to be fought, or was fought last.</summary>
    public QuestInfo? CurQuestInfo { get; private set; }

    /// <summary>0 without one.</summary>
    public int CurQuestId => CurQuestInfo?.Id ?? 0;

    public void SetCurQuestInfo(QuestInfo? quest) => CurQuestInfo = quest;

    public void SetCurQuestMapState(QuestMapState questMapState) => CurQuestMapState = questMapState;

    /// <summary>Lets the map open with the gate of the mine war in its middle.</summary>
    public void SetMineWarQuestPoint() => CurQuestPoint = MineWarQuestPoint;

    public QuestInfo? GetQuestInfo(int id) => m_QuestInfoDict.GetValueOrDefault(id);

    public List<QuestInfo> GetQuestInfos() => [.. m_QuestInfoDict.Values];

    public QuestLevelInfo? GetQuestLevelInfo(int id) => m_QuestLevelInfoDict.GetValueOrDefault(id);

    /// <summary>A set of levels in the order of the table.</summary>
    public List<QuestLevelInfo> GetQuestLevelInfos(int type) => m_QuestLevelInfoDictToList.GetValueOrDefault(type) ?? [];

    /// <summary>Notes that the player has won a level of an event.</summary>
    public void SetQuestInfo(int id, int questLevelId)
    {
        if (GetQuestInfo(id) is not { } quest)
            return;
        quest.SetPassLevelId(questLevelId);
        NotificationManager.Instance.Notify(ApplicationCMD.QUEST_UPDATE, quest);
    }

    void IPlayerData.ClearData()
    {
        m_QuestInfoDict.Clear();
        CurQuestInfo = CurMonthRaceQuestInfo = CurBabylonTowerInfo = CurSpecialQuestInfo = null;
        questRedDot = 0;
    }

    void InitConfig()
    {
        m_QuestLevelInfoDict.Clear();
        m_QuestLevelInfoDictToList.Clear();
        ConfActiveInfo.array.ForEach(row => SetQuestLevelInfo(new(row)));
    }

    void SetQuestLevelInfo(QuestLevelInfo questLevelInfo)
    {
        m_QuestLevelInfoDict[questLevelInfo.Id] = questLevelInfo;
        m_QuestLevelInfoDictToList.TryAdd(questLevelInfo.Type, []);
        m_QuestLevelInfoDictToList[questLevelInfo.Type].Add(questLevelInfo);
    }
}
