/// <summary>A level of the race or a floor of the tower. One that was lost shows its score and the call to play in turn.</summary>
public abstract class ContestLevelRow : Follower
{
    const float TurnSeconds = 2;

    protected static readonly Vector2 TipAbove = new(0.2f, 0.6f);

    public GameButton GameButton_Item = null!;
    public SceneObject Rect_Working = null!;
    public SceneObject Rect_Pass = null!;
    public SceneObject Rect_Lock = null!;
    public Image Image_Label = null!;
    public GameButton GameButton_Label = null!;
    public SceneObject Rect_Score = null!;
    public Text Text_Score = null!;
    public SceneObject Rect_PlayNow = null!;
    public Text Text_Index = null!;

    Action? m_ItemClick;
    int m_TopScore;
    /// <summary>
    /// Which of the two faces an unlocked row shows now: the call to play when true, the score when
    /// false. OnMonthRace flips it.
    /// </summary>
    bool m_IsPlayNow;

    public QuestLevelInfo m_QuestLevelInfo { get; private set; } = null!;

    protected QuestLevelState m_QuestLevelState { get; private set; }

    protected override void OnCreate()
    {
        GameButton_Item.onEnableClick.Add(OnItemClick);
        GameButton_Label.Explains("elemental_barrier_title_txt", "elemental_barrier_desc_txt", new(0.2f, -0.8f));
    }

    /// <summary>
    /// The turning is tied to the row being shown, so a hidden row doesn't flip.
    /// </summary>
    protected override void Follow(Subscriptions whileShown) => whileShown.Every(TurnSeconds, OnMonthRace);

    protected void Show(QuestLevelInfo level, QuestLevelState state, int score, Action? callback)
    {
        m_QuestLevelInfo = level;
        m_QuestLevelState = state;
        m_TopScore = score;
        // A level without a score starts on the call to play and stays there, as OnMonthRace skips
        // it. One with a score, say 500, starts on the score and changes sides at intervals of
        // TurnSeconds.
        m_IsPlayNow = score < 1;
        m_ItemClick = callback;
        Text_Index.Content = $"{level.Index}";
        Text_Score.Content = ScoreText.Of(score);
        Image_Label.Sprite = level.LabelSprite;
        Image_Label.SceneObject.SetActive(Image_Label.Sprite != null);
        // Must come after the fields are set, because SetState reads the state and the face from
        // them.
        SetState();
    }

    void SetState()
    {
        var isPlayNow = m_QuestLevelState == QuestLevelState.Unlock && m_IsPlayNow;
        Rect_Working.SetActive(m_QuestLevelState == QuestLevelState.Unlock);
        Rect_Pass.SetActive(m_QuestLevelState == QuestLevelState.Pass);
        Rect_Lock.SetActive(m_QuestLevelState == QuestLevelState.Lock);
        // An unlocked row shows either the score or the call to play, never both. A passed row
        // keeps its score in view, and a locked one shows neither.
        Rect_Score.SetActive(m_QuestLevelState != QuestLevelState.Lock && !isPlayNow);
        Rect_PlayNow.SetActive(isPlayNow);
    }

    void OnMonthRace()
    {
        if (m_QuestLevelState != QuestLevelState.Unlock || m_TopScore < 1)
            return;
        m_IsPlayNow = !m_IsPlayNow;
        SetState();
    }

    void OnItemClick()
    {
        // The tap is checked against the state at that moment, so a locked level swallows it and
        // the callback isn't run.
        if (m_QuestLevelState != QuestLevelState.Lock)
            m_ItemClick?.Invoke();
    }
}
