/// <summary>Shows what an invitation has earned, for either side.</summary>
public class Window_FriendReward : DialogWindow
{
    public struct Param
    {
        public DDropInfo? DDropInfo;
    }

    public override bool IsAutoClose => false;

    protected override bool MakesWayForPopUps => true;

    /// <summary>
    /// Going back does the same as the button, so the dialog that follows the rewards isn't
    /// skipped.
    /// </summary>
    public override void OnBack() => OnClickOk();

    protected override void bindingData() => BindButton("GameButton_Ok", OnClickOk);

    protected override void initUI()
    {
        Bind<Text>("title").Content =
            GlobalConstants.inviteType == InviteReward.ForInviting
                ? TextOf("Mail.invites.Sreward.title")
                : TextOf("Mail.invites.Rreward.title");
        TipManager.HideDialog();
        // Ends a routine left from an earlier call, so that two of them don't fill Rect_Rewards at
        // once.
        StopAllRoutine();
        // Without a drop there is nothing to show. The window then closes by closeUI, not
        // OnClickOk, and no dialog follows.
        if (Data is Param { DDropInfo: { } drop })
            StartRoutine(Bind<BoxRewardScript>("Rect_Rewards").RefreshAllContent(drop));
        else
            closeUI();
    }

    void OnClickOk()
    {
        closeUI();
        TipManager.Dialog(
            "player_level_up_title_001",
            "Mail.invited.VIPreward",
            "Mail.invited.dialog.confirm.button",
            TipManager.HideDialog,
            true
        );
    }
}
