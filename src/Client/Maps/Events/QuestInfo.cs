/// <summary>An event of the quest map, and how far the player has come in it.</summary>
public partial class QuestInfo
{
    readonly List<int> m_IsPassLevelIds = [];
    List<int> m_ActiveEventHeroRecord = [];

    public int Id { get; private set; }

    public QuestMainType MainType { get; private set; }

    /// <summary>Its set of levels: their `activeType`, and the key of its look.</summary>
    public int SubType { get; private set; }

    /// <summary>An <see cref="EventRarity"/>.</summary>
    public int Level { get; private set; }

    public int DifficultType { get; private set; }

    public int MonthShowSn { get; private set; }

    public int CoordinateId { get; private set; }

    public int NormalLevelId { get; private set; }

    public int HardLevelId { get; private set; }

    public int LegendaryActiveId { get; private set; }

    /// <summary>Unix milliseconds on the server's clock, as is the end.</summary>
    public long StartTime { get; private set; }

    public long EndTime { get; private set; }

    /// <summary>The floor of the tower on which the player stood when the server told of the event.</summary>
    public int curBTFloor { get; private set; }

    public bool IsNew { get; set; }

    public bool IsNewbieQuest => SubType == EventRules.BeginnerLevels;

    /// <summary>Whether it is a row of levels, in one difficulty or two, and no contest.</summary>
    public bool HasLevelList => EventRules.HasLevelList(MainType);

    /// <summary>Its present record, as a new list from the server replaces them all. This one, when the event is gone.</summary>
    public QuestInfo Latest => QuestMapModel.Instance.GetQuestInfo(Id) ?? this;

    public void SetQuestInfo(DActivityBarrierInfo barrierInfo)
    {
        var plan = barrierInfo.activeRefresh;
        Id = plan.activitySN;
        MainType = (QuestMainType)plan.activeMainType;
        SubType = plan.activeType;
        Level = plan.rarityLevel;
        DifficultType = plan.difficultType;
        MonthShowSn = plan.monthShowSn;
        CoordinateId = plan.coordinateID;
        NormalLevelId = plan.normalActiveId;
        HardLevelId = plan.hardActiveId;
        LegendaryActiveId = plan.legendaryActiveId;
        StartTime = plan.startTime;
        EndTime = plan.endTime;
        IsNew = barrierInfo.isNew;
        m_IsPassLevelIds.Clear();
        barrierInfo.stageSns.ForEach(SetPassLevelId);
        SetRace(barrierInfo);
        SetQuestEventHeroRecord(barrierInfo.heroRecord);
        curBTFloor = barrierInfo.currBabelFloor;
        DownloadStories();
    }

    /// <summary>
    /// The beginner quests are no event of the server's schedule: they count as a season with an id and a place from the constants.
    /// </summary>
    public void SetNewbieQuestData(SCBeginnerQuestInit message)
    {
        Id = QuestMapModel.Instance.NewbieQuestId;
        MainType = QuestMainType.Season;
        SubType = EventRules.BeginnerLevels;
        EndTime = message.finishTime;
        CoordinateId = ConfConstants.Int("NEWQUEST_POSITION");
        QuestMapModel.Instance.SetNewbieQuestLevelInfo(message.infos);
        foreach (var level in message.infos.Where(static level => level.pass))
            SetPassLevelId(level.sn);
        DownloadStories();
    }

    public void SetPassLevelId(int levelId)
    {
        if (!IsPassLevel(levelId))
            m_IsPassLevelIds.Add(levelId);
    }

    public bool IsPassLevel(int id) => m_IsPassLevelIds.Contains(id);

    /// <summary>Whether the last level of that difficulty is passed.</summary>
    public bool IsCompleted(int difficult) =>
        m_IsPassLevelIds.Exists(id =>
            QuestMapModel.Instance.GetQuestLevelInfo(id) is { IsLast: true } level && level.Difficult == difficult
        );

    /// <param name="record">The heroes who have fought in it.</param>
    public void SetQuestEventHeroRecord(List<int> record)
    {
        m_ActiveEventHeroRecord = record;
        if (Level == EventRarity.Champion)
            EditTeamNewModel.Instance.SetQuestChampionEventTeamUsedHero(record);
    }

    public List<int> GetQuestEventHeroRecord() => m_ActiveEventHeroRecord;

    /// <summary>Its levels by difficulty.</summary>
    /// <param name="index">The stage of the last level of that difficulty that is passed; 0 without one.</param>
    public Dictionary<int, List<QuestLevelInfo>> GetQuestLevelInfoDict(out int index, int difficult)
    {
        var levels = QuestMapModel.Instance.GetQuestLevelInfos(SubType);
        index = levels.FindLast(level => level.Difficult == difficult && IsPassLevel(level.Id))?.Index ?? 0;
        return levels.GroupBy(static level => level.Difficult).ToDictionary(static group => group.Key, static group => group.ToList());
    }

    /// <summary>The tower's floors, from the ground up.</summary>
    public List<QuestLevelInfo> GetBTQuestLevelInfoList() => QuestMapModel.Instance.GetQuestLevelInfos(SubType);
}
