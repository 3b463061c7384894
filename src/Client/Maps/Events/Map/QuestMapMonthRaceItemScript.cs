/// <summary>The wide mark of a race, the tower or a season. It is grey before the event begins and after it has ended.</summary>
public class QuestMapMonthRaceItemScript : QuestMapItemScript
{
    public Image Image_Bg = null!;
    public Image Image_Bg_Ready = null!;
    public Text Text_Level = null!;
    public Text Text_ReadyName = null!;
    public Text Text_EventEnd = null!;
    public SceneObject Rect_New = null!;
    public SceneObject Rect_Completed = null!;
    public SceneObject Rect_Effect = null!;
    public SceneObject Rect_Time = null!;
    public SceneObject Rect_Ready = null!;
    public SceneObject Rect_Open = null!;

    /// <summary>
    /// The phase last drawn. The clock compares against it so that the many switches below run on a
    /// change and not at each tick.
    /// </summary>
    MonthRaceState m_MonthRaceState;

    QuestInfo Quest => m_QuestInfo!;

    public override void SetClick(Action callback) =>
        base.SetClick(() =>
        {
            // Read at the moment of the tap, so the mark begins to answer once the phase changes.
            // The base class plays its click sound before this check, even when nothing opens.
            if (m_MonthRaceState != MonthRaceState.Ready)
                callback();
        });

    protected override void UpdateView()
    {
        Text_ReadyName.Content = TextOf("quest_mission_challenge_txt_002");
        SetQuality();
        // Forgets the last phase so that new data are drawn even if the quest is in the same phase
        // as before; otherwise the early return in SetMonthRaceState would keep the old name and
        // picture.
        m_MonthRaceState = MonthRaceState.None;
        FollowClock();
    }

    protected override void FollowClock()
    {
        // The phase comes first, because SetEndTime uses it to choose between start and end.
        SetMonthRaceState();
        SetEndTime();
    }

    void SetQuality() => Text_Level.SetI18N("quest_mission_challenge_txt_001");

    void SetMonthRaceState()
    {
        if (m_MonthRaceState == Quest.Phase)
            return;
        m_MonthRaceState = Quest.Phase;
        // Hides the mark without drawing the rest. The phase is already stored, so further calls
        // return early until UpdateView resets it.
        if (m_MonthRaceState == MonthRaceState.End)
        {
            Hide();
            return;
        }
        var isReady = m_MonthRaceState == MonthRaceState.Ready;
        var isOpen = m_MonthRaceState == MonthRaceState.Open;
        // What is left once Ready, Open and End are ruled out, such as WaitAward: the mark stays,
        // grey and without a clock.
        var isOver = !isReady && !isOpen;
        Rect_New.SetActive(isOpen && Quest.IsNew);
        Rect_Effect.SetActive(isOpen);
        Rect_Ready.SetActive(isReady);
        Rect_Open.SetActive(!isReady);
        Rect_Time.SetActive(!isOver);
        Text_Level.SceneObject.SetActive(isOpen);
        Rect_Completed.SetActive(isOver);
        // One sprite serves two images. The coloured one gets it while the event is open, the
        // other one in the remaining phases, and the image not in use is given null.
        CommonUtil.ShowOrHide(Image_Bg, isOpen ? Quest.MonthIconBgSprite : null);
        CommonUtil.ShowOrHide(Image_Bg_Ready, isOpen ? null : Quest.MonthIconBgSprite);
        // Ready and Open are separate objects and only one is on, so the grey goes to the one that
        // shows.
        ShaderManager.SetEffect(isReady ? Rect_Ready : Rect_Open, isOpen ? ShaderType.None : ShaderType.ImageGray);
        Text_Name.Content = Coloured(Quest.Name, isGrey: isOver);
        Text_EventEnd.SetI18N(m_MonthRaceState == MonthRaceState.WaitAward ? "event_quest_processing_txt" : "event_quest_end_txt_001");
    }

    void SetEndTime()
    {
        // Before the event it counts to the start, afterwards to the end. A moment already past
        // gives a negative number, shown as zero.
        var seconds = Countdown.SecondsUntil(m_MonthRaceState == MonthRaceState.Ready ? Quest.StartTime : Quest.EndTime);
        Text_Time.Content = Countdown.Text(Math.Max(0, seconds));
    }
}
