/// <summary>The mailbox, with a page each for the mails, the game's links and the invitations.</summary>
public class Window_EmailScript : BoundWindow
{
    public const int InvitationsPage = 3;

    const int MostRows = 9;
    const float TipBelow = 0.8f;

    public struct Param
    {
        /// <summary><see cref="InvitationsPage"/> begins there; anything else with the mails.</summary>
        public int type;
    }

    LoopList<EmailItemScript, EmailData> mailList = null!;
    Toggle inviteTab = null!;
    InvitePage invitations = null!;

    protected override bool IsFullScreen => true;

    /// <summary>A code that was entered here has a pop-up waiting.</summary>
    protected override bool MakesWayForPopUps => true;

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", closeUI);
        mailList = new(
            Bind<ScrollViewLoop>("Rect_Messages/ScrollViewLoop_EmailList"),
            MostRows,
            static parent => UITemplate.Add<EmailItemScript>(GameUINames.EmailItem, parent),
            static (row, mail) => row.SetData(mail)
        );
        // Must be made before its SetActive is handed to the tab below, since a delegate takes the
        // instance that the field holds at that moment.
        invitations = new(this);
        FindChildComponent<Toggle>("Toggle_Messages")!.OnValueChanged.Add(FindChild("Rect_Messages")!.SetActive);
        FindChildComponent<Toggle>("Toggle_Social")!.OnValueChanged.Add(FindChild("Rect_Social")!.SetActive);
        inviteTab = FindChildComponent<Toggle>("Toggle_Invite")!;
        inviteTab.OnValueChanged.Add(invitations.SetActive);
        inviteTab.GetComponent<GameButton>()!.onUnEnableClick.Add(ExplainClosedInvitations);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        EmailModel.Instance.UpDateData += ShowMails;
        // The model is shared and outlives the window. Without this, it would go on calling
        // ShowMails on a window that has closed.
        WhileOpen.AtEnd(() => EmailModel.Instance.UpDateData -= ShowMails);
        // The event only tells of later changes, so the mails that are already there need this
        // first call.
        ShowMails();
        foreach (var page in ConfGameSocial.array)
            UITemplate.Add<SocialItemScript>(GameUINames.SocialItem, Bind<Transform>("Rect_Social")).SetData(page);

        WhileOpen.GuideTarget(GuideId.Guide_1070003, inviteTab.GetComponent<GameButton>()!);
        // Only the value "1" closes the invitations; any other leaves them open. A closed tab
        // still answers a tap, with the tip from ExplainClosedInvitations.
        var mayInvite = ApplicationModel.Instance.GetSwitch(SwitchConstants.INVITE_FUNCTION_CLOSE) != "1";
        inviteTab.Interactable = mayInvite;
        inviteTab.GetComponent<GameButton>()!.SetButtonEnable(mayInvite);
        // A request for the invitations is ignored while they are closed. Data that is null or no
        // Param doesn't match either, and the tabs stay as they are.
        if (mayInvite && Data is Param { type: InvitationsPage })
            inviteTab.IsOn = true;
    }

    protected override void OnClose()
    {
        base.OnClose();
        Dispose();
    }

    /// <summary>
    /// The field is null until bindingData has run, hence the check.
    /// </summary>
    protected override void OnDispose() => invitations?.Dispose();

    /// <summary>New mails come above those that the player looks at and leave them where they are.</summary>
    void ShowMails()
    {
        var mails = EmailModel.Instance.NewestFirst();
        // Counts the mails above the one that was on top, and has to do so before Show hands the
        // list its new entries. If 40 was on top and the mails are now 42, 41 and 40, the result
        // is 2 and the list passes two rows. An empty list has no place to keep and gives 0.
        var news = mailList.Entries.Count == 0 ? 0 : mails.FindIndex(mail => mail.MailId == mailList.Entries[0].MailId);
        mailList.Show(mails, keepPlace: true);
        mailList.PassRows(news);
        Bind<SceneObject>("Rect_Messages/Text_NoData").SetActive(mailList.Entries.Count == 0);
    }

    void ExplainClosedInvitations()
    {
        TipManager.ShowCommonTip(TextOf("Mail.invites"), TextOf("chapter_unlock_coming"), inviteTab.Beside(new(0, -TipBelow)));
    }
}
