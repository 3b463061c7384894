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

    void Fold(bool isFolded)
    {
        AllianceNoticeMarks.IsFolded = isFolded;
        Refresh();
    }

    void Refresh()
    {
        var alliance = AllianceModel.Instance.MyAllianceInfo;
        GameButton_Content.SceneObject.SetActive(alliance.IsNewNotice && !AllianceNoticeMarks.IsFolded);
        GameButton_Open.SceneObject.SetActive(alliance.IsNewNotice && AllianceNoticeMarks.IsFolded);
        if (!alliance.IsNewNotice)
            return;
        banner.Show(alliance);
        ShowWords(alliance.LeagueNotice);
    }

    /// <summary>As many as fit; a tap shows them all.</summary>
    void ShowWords(string notice)
    {
        var words = notice.Split(' ');
        Text_Desc.Content = PlayerText.Message(notice);
        for (var count = words.Length - 1; count > 0 && Text_Desc.PreferredSize.Y > Text_Desc.Transform.Size.Y; count--)
            Text_Desc.Content = PlayerText.Message(string.Join(' ', words[..count])) + " …";
    }
}
