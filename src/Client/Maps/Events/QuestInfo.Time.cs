// The phases of the race and the tower. All spans are in seconds.
public partial class QuestInfo
{
    /// <summary>How long the race stays on show after its end.</summary>
    public int EndWaitTime => ConfConstants.Int("MONTH_QUEST_END_SHOW_TIME");

    /// <summary>How long after its end the prizes come.</summary>
    public int RewardDelayTime => ConfConstants.Int("MONTH_QUEST_REWARD_DELAY_TIME");

    /// <summary>How long before its end the ranking begins to renew itself.</summary>
    public int RequestTime => ConfConstants.Int("MONTH_QUEST_INITIATIVE_REQUEST_TIME");

    public int RequestIntervalTime => ConfConstants.Int("MONTH_QUEST_INITIATIVE_REQUEST_INTERVAL");

    public int BTEndWaitTime => ConfConstants.Int("TOWER_QUEST_END_SHOW_TIME");

    public int BTRewardDelayTime => ConfConstants.Int("TOWER_QUEST_REWARD_DELAY_TIME");

    public int BTRequestTime => ConfConstants.Int("TOWER_QUEST_INITIATIVE_REQUEST_TIME");

    public int BTRequestIntervalTime => ConfConstants.Int("TOWER_QUEST_INITIATIVE_REQUEST_INTERVAL");

    public MonthRaceState CurMonthRaceState => MainType == QuestMainType.MonthRace ? Phase : MonthRaceState.None;

    public BabylonTowerState CurBTState => MainType == QuestMainType.BabylonTower ? (BabylonTowerState)Phase : BabylonTowerState.None;

    /// <summary>For what shows any kind of event: the tower goes by its own spans, all others by those of the race.</summary>
    public MonthRaceState Phase =>
        MainType == QuestMainType.BabylonTower ? PhaseBy(BTRewardDelayTime, BTEndWaitTime) : PhaseBy(RewardDelayTime, EndWaitTime);

    /// <summary>The hour at which it begins. It tells the rounds of an event apart, which share its id.</summary>
    public int Round => (int)(StartTime / 3_600_000);

    /// <summary>Below 0 after the end.</summary>
    public long SecondsLeft => Countdown.SecondsUntil(EndTime);

    MonthRaceState PhaseBy(int rewardDelay, int endShow) =>
        -SecondsLeft > endShow ? MonthRaceState.End
        : Countdown.SecondsUntil(StartTime) > 0 ? MonthRaceState.Ready
        : SecondsLeft > 0 ? MonthRaceState.Open
        : -SecondsLeft < rewardDelay ? MonthRaceState.WaitAward
        : MonthRaceState.EndWait;
}
