/// <summary>A mail in the list; a tap opens it.</summary>
public class EmailItemScript : Component
{
    const int PreviewLength = 45;
    const int WarningDays = 30;
    const float CollectedAlpha = 0.4f;

    public SceneObject Rect_New = null!;
    public Image Image_Award = null!;
    public Image Image_OpenIcon = null!;
    public Image Image_CloseIcon = null!;
    public Text Text_Time = null!;
    public Text Text_Title = null!;
    public Text Text_Info = null!;
    public Text Text_SendBy = null!;

    EmailData mail = null!;

    public void SetData(EmailData shown)
    {
        mail = shown;
        var isUnread = mail.State == MailStatus.Unread;
        // Counts the attachments and not HoldsGift, so a mail whose gift has been collected keeps
        // the award icon, only paler. One of the three icons shows: award with attachments,
        // otherwise closed while unread and open afterwards.
        var hasGift = mail.Reward.Count > 0;
        Rect_New.SetActive(isUnread);
        Image_CloseIcon.SceneObject.SetActive(isUnread && !hasGift);
        Image_OpenIcon.SceneObject.SetActive(!isUnread && !hasGift);
        Image_Award.SceneObject.SetActive(hasGift);
        Image_Award.Color = Color.White.WithAlpha(mail.IsGetReward ? CollectedAlpha : 1);
        Text_Title.Content = mail.Title;
        // Line breaks become spaces before the cut, so that the preview runs on as one piece of
        // text.
        Text_Info.Content = CommonUtil.StringTruncat(mail.Content.ReplaceLineEndings(" "), PreviewLength, "...")!;
        Text_SendBy.Content = mail.SenderDesc;

        var expiry = TimeHelper.JavaLongTimeToDateTime(mail.InvalidTimer);
        // Days drops the part of a day: with 29 days and 23 hours left it is 29 and the expiry
        // shows, with exactly 30 days the text is empty.
        TimedWords.Show(Text_Time, () =>
            (expiry - PlayerInfoModel.Instance.ServerTime).Days < WarningDays
                ? TextOf("mail_main_panel_desc_002", TimeHelper.GetDateText5(expiry))
                : ""
        );
    }

    protected override void OnCreate() => GetComponent<GameButton>()!.onEnableClick.Add(Open);

    void Open()
    {
        // A collected gift still opens the award window, since Reward keeps its entries.
        if (mail.Reward.Count > 0)
            WindowManager.ShowWindow(WindowType.Window_AwardEmail, new Window_AwardEmailScript.Param { EmailData = mail });
        else
            WindowManager.ShowWindow(WindowType.Window_NormalEmail, new Window_NormalEmailScript.Param { EmailData = mail });
    }
}
