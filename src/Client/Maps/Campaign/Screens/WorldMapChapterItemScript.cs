/// <summary>A chapter on a map: its entrance, or a lock with its name and the time until it opens.</summary>
public class WorldMapChapterItemScript : Component
{
    public CanvasGroup Group = null!;
    public SceneObject Rect_Entrance = null!;
    public ChapterItemButtonScript ChapterItemButton = null!;
    public SceneObject Rect_Lock = null!;
    public Text Text_LockName = null!;
    public SceneObject Rect_LockTime = null!;
    public Text Text_LockTime = null!;
    public PolygonButton PolygonButton = null!;

    /// <summary>
    /// Replaced by each SetData; OnPolygonClick runs it only while the chapter can be entered.
    /// </summary>
    Action? m_Callback;

    /// <summary>
    /// Null until the first SetData; until then Refresh does nothing and a tap is refused.
    /// </summary>
    public ChapterInfo? ChapterInfo { get; private set; }

    public virtual void SetData(ChapterInfo chapter, Action callback)
    {
        ChapterInfo = chapter;
        m_Callback = callback;
        PolygonButton.onClick = OnPolygonClick;
        // Pos is the offset at which the map, at scale 1, shows this chapter in the middle, so the
        // item lies at the opposite point: Pos (300, -200) puts it at (-300, 200).
        Transform.AnchoredPosition = -chapter.Pos;
        Text_LockName.Content = chapter.NumberedName;
        ChapterItemButton.SetData(chapter);
        Refresh();
    }

    /// <summary>A chapter's date may come while the player looks at it.</summary>
    public void Refresh()
    {
        if (ChapterInfo is not { } chapter)
            return;
        ShowEntrance(chapter.CanEnter);
        Rect_Lock.SetActive(!chapter.CanEnter);
        ChapterItemButton.SetChapterState(chapter.ChapterState);
        var isTimeSecret = chapter is { MapId: (int)Season.S3, ConfChapterList.hideTime: 1 };
        Rect_LockTime.SetActive(chapter.ChapterState == ChapterState.NotOpen && !isTimeSecret);
        // TellWhyNot repeats this text, so it has to be written whenever the time shows.
        if (Rect_LockTime.ActiveSelf)
            Text_LockTime.Content = $"{TextOf("chapter_unlock_coming")} {TimeHelper.ToTimeText7(chapter.OpenTime)}";
    }

    /// <summary>It takes taps only on its way to being fully there.</summary>
    public void CrossFadeAlpha(float value, bool play, float duration)
    {
        // A fade still running would go on writing Alpha over the value set below.
        Tween.StopOf(Group);
        if (play)
            Tween.To(() => Group.Alpha, alpha => Group.Alpha = alpha, value, duration, Group).SetUnscaled();
        else
            Group.Alpha = value;
        // Looks at the target, not at the present alpha: fading to 0 stops taps at once, and
        // fading to 1 allows them from the start of the fade.
        PolygonButton.SetActive(value == 1);
    }

    protected virtual void ShowEntrance(bool isOpen) => Rect_Entrance.SetActive(isOpen);

    void OnPolygonClick(SceneObject _)
    {
        if (ChapterInfo is not { CanEnter: true })
        {
            TellWhyNot();
            return;
        }
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Click);
        m_Callback?.Invoke();
    }

    void TellWhyNot()
    {
        // The first reason that holds is told: a shown date, then an opener not yet passed, then
        // the general text. A chapter whose time is hidden thus never gives its date away.
        if (Rect_LockTime.ActiveSelf)
            TipManager.ShowErrorTip(Text_LockTime.Content);
        else if (ChapterInfo?.Opener is { ChapterState: not ChapterState.Pass } opener)
            Dialogs.Toast("season_closed", opener.Name);
        else
            Dialogs.Toast("chapter_opens_later");
    }
}
