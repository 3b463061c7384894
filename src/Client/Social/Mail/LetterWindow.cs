/// <summary>What the windows of a single mail share: they show it, mark it as read, delete it and follow its links.</summary>
public abstract class LetterWindow : DialogWindow
{
    protected abstract EmailData Mail { get; }

    protected override void bindingData()
    {
        BindButton("Image_Bg/Rect_Up/GameButton_Close", closeUI);
        BindButton("Image_Bg/GameButton_Update", () => OpenLink(Mail.UpdateUrl));
        BindButton("Image_Bg/Rect_Button/GameButton_Delete", () =>
        {
            ChangeState(MailStatus.Deleted);
            closeUI();
        });
    }

    protected override void initUI()
    {
        if (Mail.State == MailStatus.Unread)
            ChangeState(MailStatus.Read);
        TimedWords.Show(Bind<Text>("Image_Bg/Rect_Up/Text_Time"), () => TimeHelper.Ago(Mail.CreateTime));
        Bind<Text>("Image_Bg/Rect_Up/Rect_Title/Text_Title").Content = Mail.Title;
        Bind<Text>("Image_Bg/Rect_Up/Rect_Title/Text_SendBy").Content = Mail.SenderDesc;
        Bind<Text>("Image_Bg/Rect_Info/ScrollView/Content/Text_Info").Content = Mail.Content;
        Bind<Transform>("Image_Bg/Rect_Info/ScrollView/Content").AnchoredPosition = Vector2.Zero;
        // The row of buttons has room for one link only.
        SetShown("Image_Bg/GameButton_Update", Mail.UpdateUrl != "" && Mail.Url != "");
    }

    protected void SetShown(string path, bool isShown) => Bind<Transform>(path).SceneObject.SetActive(isShown);

    /// <param name="link">"{0}" in it stands for the player's account.</param>
    protected static void OpenLink(string link)
    {
        if (!string.IsNullOrWhiteSpace(link))
            Dialogs.OpenPage(link.Trim().Replace("{0}", Uri.EscapeDataString(PlayerModel.Instance.Uid ?? "")));
    }

    void ChangeState(int state) => EmailModel.Instance.CSModifyMailStateMessage(Mail.MailType, Mail.MailId, state);
}
