/// <summary>Tells the player who has invited them, or that they may invite others now.</summary>
public class Window_Friend : DialogWindow
{
    public const int Invited = 1;
    public const int MayInvite = 2;

    public struct Param
    {
        /// <summary><see cref="Invited"/> or <see cref="MayInvite"/>.</summary>
        public int type;
    }

    protected override bool MakesWayForPopUps => true;

    protected override void bindingData() => BindButton("GameButton_Ok", OnClickOk);

    protected override void initUI()
    {
        TipManager.HideDialog();
        // Runs before the type is looked at, so the queued message goes in either case.
        MessageQueueManager.Instance.RemoveMessage(MessageQueueType.Invited);
        var title = Bind<Text>("title");
        var content = Bind<Text>("content");
        var caption = Bind<Text>("GameButton_Ok/price");
        // Only MayInvite is tested for. Invited, any other number and Data that is no Param all
        // end up with the text about the invitation below.
        if (Data is Param { type: MayInvite })
        {
            title.SetI18N("Invite_title");
            content.SetI18N("Invite_unlocked_tips");
            caption.SetI18N("Invite_Ok_button");
            return;
        }
        title.SetI18N("Mail.invited.dialog.title");
        // The name is another player's writing: Plain puts it on one line, keeps a "<" in it from
        // starting a tag and turns null into an empty text.
        content.SetI18N("Mail.invited.dialog.message", PlayerText.Plain(InviteModel.Instance.introducerName), InvitePage.InvitedLimit);
        caption.SetI18N("Mail.invited.dialog.confirm.button");
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.GuideTarget(GuideId.Guide_1070001, Bind<GameButton>("GameButton_Ok"));
    }

    protected override void OnClose()
    {
        base.OnClose();
        Dispose();
    }

    void OnClickOk()
    {
        closeUI();
        // The button is also the target of Guide_1070001, so while a guide runs the tap has to
        // move it on, or it would stay at this step.
        if (GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
    }
}
