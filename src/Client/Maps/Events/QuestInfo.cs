/// <summary>An event of the quest map, and how far the player has come in it.</summary>
public partial class QuestInfo
{
    /// <summary>The values of <see cref="Level"/> that change what an event does.</summary>
    public const int Rare = 3;
    public const int Talent = 4;
    public const int Seasonal = 5;
    public const int Champion = 6;
    public const int ClassTrial = 7;

    const int NewbieLevels = 100;

    readonly List<int> m_IsPassLevelIds = [];
    List<int> m_ActiveEventHeroRecord = [];

    public int Id { get; private set; }

    public QuestMainType MainType { get; private set; }

    /// <summary>Its set of levels: their `activeType`, and the key of its look.</summary>
    public int SubType { get; private set; }

    /// <summary>Its rarity.</summary>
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

    public bool IsNew { get; set; }

    public bool IsNewbieQuest => SubType == NewbieLevels;

    /// <summary>Whether it is a row of levels, in one difficulty or two, and no contest.</summary>
    public bool HasLevelList => MainType is QuestMainType.ActiveLevel or QuestMainType.Season;

    public MonthRaceState CurMonthRaceState =>
        MainType == QuestMainType.MonthRace ? Phase("MONTH_QUEST_REWARD_DELAY_TIME", "MONTH_QUEST_END_SHOW_TIME") : MonthRaceState.None;

    public BabylonTowerState CurBTState =>
        MainType == QuestMainType.BabylonTower
            ? (BabylonTowerState)Phase("TOWER_QUEST_REWARD_DELAY_TIME", "TOWER_QUEST_END_SHOW_TIME")
            : BabylonTowerState.None;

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
    }

    /// <summary>
    /// The beginner quests are no event of the server's schedule: they count as a season with an id and a place from the constants.
    /// </summary>
    public void SetNewbieQuestData(SCBeginnerQuestInit message)
    {
        Id = QuestMapModel.Instance.NewbieQuestId;
        MainType = QuestMainType.Season;
        SubType = NewbieLevels;
        EndTime = message.finishTime;
        CoordinateId = ConfConstants.Int("NEWQUEST_POSITION");
        QuestMapModel.Instance.SetNewbieQuestLevelInfo(message.infos);
        foreach (var level in message.infos.Where(static level => level.pass))
            SetPassLevelId(level.sn);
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
        if (Level == Champion)
            EditTeamNewModel.Instance.SetQuestChampionEventTeamUsedHero(record);
    }

    public List<int> GetQuestEventHeroRecord() => m_ActiveEventHeroRecord;

    /// <summary>
    /// The arguments name constants: how many seconds after the end the prizes come, and how many the event stays on show.
    /// </summary>
    MonthRaceState Phase(string rewardDelay, string endShow)
    {
        var now = PlayerInfoModel.Instance.CurrentTimestamp;
        var end = EndTime / 1000;
        return now > end + ConfConstants.Int(endShow) ? MonthRaceState.End
            : now < StartTime / 1000 ? MonthRaceState.Ready
            : now < end ? MonthRaceState.Open
            : now < end + ConfConstants.Int(rewardDelay) ? MonthRaceState.WaitAward
            : MonthRaceState.EndWait;
    }
}
