/// <summary>A mark on the quest map. A drag that begins on it moves the map.</summary>
public abstract class QuestMapItemScript : HomeScreenElement
{
    public CanvasGroup Group = null!;
    public Text Text_Name = null!;
    public Text Text_Time = null!;

    readonly Subscriptions whileShown = new();

    /// <summary>Null for the gate of the mine war.</summary>
    public QuestInfo? m_QuestInfo { get; private set; }

    public void SetData(QuestInfo questInfo)
    {
        m_QuestInfo = questInfo;
        Transform.AnchoredPosition = questInfo.Pos;
        Show();
        UpdateView();
    }

    public virtual void SetClick(Action callback) =>
        SetClickEvent(_ =>
        {
            SoundManager.Instance.PlaySound(SoundType.MUSIC_Click);
            callback();
        });

    /// <summary>It takes taps only on its way to being fully there.</summary>
    public virtual void CrossFadeAlpha(float value, bool play, float duration)
    {
        Tween.StopOf(Group);
        if (play)
            Tween.To(() => Group.Alpha, alpha => Group.Alpha = alpha, value, duration, Group).SetUnscaled();
        else
            Group.Alpha = value;
        Group.BlocksHits = value == 1;
    }

    public void Show() => SceneObject.SetActive(true);

    public void Hide() => SceneObject.SetActive(false);

    protected static string Coloured(string name, bool isGrey = false) => $"<color=#{(isGrey ? "F1F1F1" : "FFF1A5")}>{name}</color>";

    protected abstract void UpdateView();

    /// <summary>Runs again and again while the whole map shows.</summary>
    protected abstract void FollowClock();

    protected override void OnEnable() => whileShown.Every(Countdown.Step, () =>
        {
            if (QuestMapModel.Instance.CurQuestMapState == QuestMapState.QuestMap)
                FollowClock();
        });

    protected override void OnDisable() => whileShown.Dispose();
}
