/// <summary>The stopwatch of a race or a tower's floor, where time counts for the score.</summary>
public class RacePanel : Follower
{
    public Text Text_MonthRaceWave = null!;
    public Text Text_MonthRaceTime = null!;
    public GameButton GameButton_MonthRace = null!;
    public GaugeTip SkillTip = null!;

    double m_BattleStartTime;

    static BattleManager Battle => BattleManager.Instance;

    public void Open()
    {
        // The stopwatch starts when the panel opens. Unscaled time keeps it independent of changes
        // to the game's speed, and Tick must use the same clock.
        m_BattleStartTime = Clock.UnscaledTime;
        GameButton_MonthRace.onEnableClick.Add(() => SkillTip.Show(TextOf("battle_race_tip")));
        SceneObject.SetActive(true);
    }

    public void UpdateMonthRaceRound(int wave) => Text_MonthRaceWave.SetI18N("event_quest_battle_wave_txt", wave);

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.EachFrame(Tick);
        whileShown.Add(ApplicationCMD.BG_ROAD_START_RUN, () => UpdateMonthRaceRound(Battle.battleInfo!.waveAmount));
    }

    void Tick()
    {
        // Once the battle has ended, both the display and the model keep the last time measured.
        if (Battle.IsBattleEnd)
            return;
        // Whole milliseconds since Open, with fractions cut: 1.2345 seconds become 1234. The same
        // number goes to the model and to the display, so the two agree.
        var milliseconds = (int)((Clock.UnscaledTime - m_BattleStartTime) * 1000);
        BattleServerModel.Instance.SetTotalUseTime(milliseconds);
        Text_MonthRaceTime.Content = TimeHelper.ToTimeText8(milliseconds);
    }
}
