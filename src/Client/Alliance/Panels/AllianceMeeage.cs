/// <summary>The alliance's notice on a banner that can be folded away. Its style is "alliance-notice".</summary>
public class AllianceMeeage : Follower
{
    public AllianceBanner banner = null!;
    public Text Text_Desc = null!;
    public GameButton GameButton_Open = null!;
    public GameButton GameButton_Content = null!;
    public GameButton GameButton_Close = null!;

    protected override void OnCreate()
    {
        // The three buttons get their handlers once. Fold changes the stored mark and redraws,
        // while a tap on the content opens the notice window and leaves the mark alone.
        GameButton_Open.onEnableClick.Add(() => Fold(false));
        GameButton_Close.onEnableClick.Add(() => Fold(true));
        GameButton_Content.onEnableClick.Add(static () => WindowManager.ShowWindow(WindowType.Window_AllianceNotice));
    }

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.ALLIANCE_REFRESH, Refresh);
        whileShown.Add(ApplicationCMD.CHAT_ROOM_ALLIANCE_ADD_MESSAGE, Refresh);
        Refresh();
    }

    /// <summary>
    /// The mark is kept in AllianceNoticeMarks and not in this object, so Refresh reads it back
    /// from there and has to run after it is written.
    /// </summary>
    void Fold(bool isFolded)
    {
        AllianceNoticeMarks.IsFolded = isFolded;
        Refresh();
    }

    void Refresh()
    {
        var alliance = AllianceModel.Instance.MyAllianceInfo;
        // With a notice exactly one of the two is active: the content when unfolded, the opening
        // button when folded. Without a notice both go dark and the texts below are left as they
        // were.
        GameButton_Content.SceneObject.SetActive(alliance.IsNewNotice && !AllianceNoticeMarks.IsFolded);
        GameButton_Open.SceneObject.SetActive(alliance.IsNewNotice && AllianceNoticeMarks.IsFolded);
        if (!alliance.IsNewNotice)
            return;
        banner.Show(alliance);
        // A tap shows all of it.
        Text_Desc.ShowTyped(PlayerText.Message(alliance.LeagueNotice));
    }
}
