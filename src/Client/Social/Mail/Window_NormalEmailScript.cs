/// <summary>A mail without attachments.</summary>
public class Window_NormalEmailScript : LetterWindow
{
    public struct Param
    {
        public EmailData EmailData;
    }

    protected override EmailData Mail => ((Param)Data!).EmailData;

    protected override void bindingData()
    {
        base.bindingData();
        BindButton("Image_Bg/Rect_Button/GameButton_OK", OnClickOk);
    }

    protected override void initUI()
    {
        base.initUI();
        // The cases must keep the order of those in OnClickOk, or the caption would promise
        // something else than the tap does. With both links the button stands for Url, and the
        // base class shows a button of its own for UpdateUrl.
        Bind<Text>("Image_Bg/Rect_Button/GameButton_OK/Text_OK").Content =
            Mail.Url != "" ? TextOf("mail_main_panel_btn_001")
            : Mail.UpdateUrl != "" ? TextOf("mail_main_panel_btn_003")
            : TextOf("UI_Window_HeroLevelUpResult_04");
    }

    void OnClickOk()
    {
        // Opening a link leaves the mail open; only a mail without links is closed by this button.
        if (Mail.Url != "")
            OpenLink(Mail.Url);
        else if (Mail.UpdateUrl != "")
            OpenLink(Mail.UpdateUrl);
        else
            closeUI();
    }
}
