/// <summary>The mailbox's page of invitations. A new player enters a friend's code there, a grown one hands out their own.</summary>
public sealed class InvitePage : IDisposable
{
    /// <summary>
    /// The invitetype of the rows in ConfInviteReward that ShowMilestones lists.
    /// </summary>
    const int Milestone = 1;
    const int CodeSent = 430009;
    const int PageShown = 430012;
    const int InviteTapped = 430013;
    const string RewardRow = "Window_Email/InviteRewardItem";

    static readonly Vector2 TipOffset = new(-0.4f, -2);

    /// <summary>
    /// Keeps the page listening, hidden or not, until Dispose is called.
    /// </summary>
    readonly Subscriptions events = new();
    readonly SceneObject page;
    readonly SceneObject inviter;
    readonly SceneObject receiver;
    readonly SceneObject inviteButton;
    readonly SceneObject codeEntry;
    readonly Text subtitle;
    readonly Text inviteLevel;
    readonly Text inviteNum;
    readonly Text status;
    readonly Text description;
    readonly Text rewardTitle;
    readonly Text outlook;
    readonly Transform milestones;
    readonly InviteRewardItem reward;
    readonly InputField input;
    readonly ChatSendScript send;

    public InvitePage(UIView window)
    {
        page = window.FindChild("Rect_Invite")!;
        subtitle = window.Bind<Text>("Rect_Invite/top/sub_title");
        var tip = window.Bind<GameButton>("Rect_Invite/top/GameButton_tip");
        tip.onEnableClick.Add(() => Explain(tip.Beside(TipOffset)));

        inviter = window.Bind<SceneObject>("Rect_Invite/Inviter");
        inviteLevel = window.FindChildComponent<Text>("invite_level")!;
        inviteNum = window.FindChildComponent<Text>("invite_num")!;
        milestones = window.Bind<ScrollRect>("Rect_Invite/Inviter/ScrollView").Content!;
        inviteButton = window.Bind<SceneObject>("Rect_Invite/bottom/GameButton_Invite");
        inviteButton.GetComponent<GameButton>()!.onEnableClick.Add(Invite);

        receiver = window.FindChild("Reward_Content")!;
        status = window.FindChildComponent<Text>("valid_invite")!;
        description = window.FindChildComponent<Text>("desc")!;
        rewardTitle = window.FindChildComponent<Text>("reward_title")!;
        outlook = window.FindChildComponent<Text>("reward_other")!;
        // Built once and refilled by ShowOwnInvitation, unlike the milestone rows, which are made
        // anew on each refresh.
        reward = UITemplate.Add<InviteRewardItem>(RewardRow, window.FindChild("reward")!.Transform);
        codeEntry = window.Bind<SceneObject>("Rect_Invite/bottom/Code");
        input = window.FindChildComponent<InputField>("inputField")!;
        send = window.FindChildComponent<ChatSendScript>("gameButton_Send")!;
        send.GetComponent<GameButton>()!.onEnableClick.Add(SendCode);
        // Submitting from the keyboard goes the same way as the button, so the check in SendCode
        // holds for both.
        input.OnSubmit.Add(_ => SendCode());

        // Success redraws the whole page from the model; a refusal changes only the two texts and
        // frees the send button.
        events.Add(ApplicationCMD.INVITE_INFO_SUCCESS, Refresh);
        events.Add(ApplicationCMD.INVITE_INFO_FAILED, OnCodeRefused);
    }

    /// <summary>From this level on a player can enter no code, and collects their gift if they have entered one.</summary>
    public static int InvitedLimit => ConfConstants.Int("BE_INVITED_LEVEL_LIMIT", 5);

    /// <summary>
    /// Together with InvitedLimit this makes three bands. With limits of 5 and 10, levels below 5
    /// can enter a code, levels 5 to 9 can neither enter one nor invite, and from 10 on the player
    /// invites.
    /// </summary>
    static int OpenLevel => ConfConstants.Int("INVITE_OPEN_LEVEL", 10);

    /// <summary>The level at which a friend counts for whoever has brought them.</summary>
    static int CountingLevel => ConfConstants.Int("INVITE_REWARD_LEVEL_REQUEST");

    public void SetActive(bool isShown)
    {
        page.SetActive(isShown);
        if (!isShown)
            return;
        Refresh();
        // Showing this page is taken as a step of a running guide, so the guide moves on. Hiding
        // has returned before this point and neither advances it nor is recorded.
        if (GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
        DataCollectionManager.Instance.LoadInviteCollection(PageShown, "", "", "");
    }

    public void Dispose() => events.Dispose();

    void Refresh()
    {
        var level = PlayerModel.Instance.Level;
        var isInviter = level >= OpenLevel;
        var isNew = level < InvitedLimit;
        // An introducer of 0 means that no friend has brought the player.
        var isInvited = InviteModel.Instance.introducer > 0;
        inviter.SetActive(isInviter);
        inviteButton.SetActive(isInviter);
        receiver.SetActive(!isInviter);
        // Needs a low level and no introducer yet: with the limit at 5, a player of level 4
        // without one sees the entry, and it goes once Refresh finds an introducer.
        codeEntry.SetActive(!isInviter && isNew && !isInvited);
        if (isInviter)
            ShowMilestones();
        else
            ShowOwnInvitation(isNew, isInvited);
    }

    void ShowMilestones()
    {
        subtitle.SetI18N("Mail.invites.subdescription");
        inviteLevel.SetI18N("Mail.Sub.total_successful_invites.disclaimer", CountingLevel);
        inviteNum.SetI18N("Mail.Sub.total_successful_invites", InviteModel.Instance.inviteNum);
        // Refresh runs on every showing and after every success, so without this the rows would
        // double.
        EngineUtil.ClearChildrenImmediate(milestones);
        // Index counts after the filter, so the first milestone gets 0 wherever it stands in the
        // table.
        foreach (var (index, row) in ConfInviteReward.array.Where(static row => row.invitetype == Milestone).Index())
            UITemplate.Add<InviteRewardItem>(RewardRow, milestones).SetItemData(row, index, true);
    }

    void ShowOwnInvitation(bool isNew, bool isInvited)
    {
        var friend = PlayerText.Plain(InviteModel.Instance.introducerName);
        subtitle.SetI18N("Mail.invites.receiver.subtitle");
        // Four cases, tested in this order: no introducer and still low enough for a code, no
        // introducer and too late for one, introducer with the gift not yet collected, gift
        // collected. The reward index stays below 1 until collection and matters only with an
        // introducer.
        if (!isInvited && isNew)
            Tell("Mail.inviteRSatus.noinvite", "Mail.inviteRSatusDisp.noinvite", CountingLevel);
        else if (!isInvited)
            Tell("Mail.inviteRSatus.leveltoohigh", "Mail.inviteRSatusDisp.leveltoohigh");
        else if (InviteModel.Instance.introducerRewardIndex < 1)
            Tell("Mail.inviteRSatus.validinvite", "Mail.inviteRSatusDisp.validationsuccess", friend, InvitedLimit, friend, CountingLevel);
        else
            Tell("Mail.inviteRSatus.rewardsclaimed", "Mail.inviteRSatusDisp.rewardsclaimed", InvitedLimit, friend, CountingLevel);

        rewardTitle.SetI18N("Mail.invites.RExp_to_collect_rewards", InvitedLimit);
        rewardTitle.SceneObject.SetActive(isInvited);
        reward.SceneObject.SetActive(isInvited);
        // Filled even while hidden, so the row is ready whenever an introducer makes it visible.
        reward.SetItemData(ConfInviteReward.Get(InviteReward.InvitedRow), 0, false);
        outlook.SetI18N("Mail.invites.RExp_to_unlock_invites.tip", OpenLevel);
        // Shows from InvitedLimit on, when no code can be entered any more, and names the level at
        // which inviting opens.
        outlook.SceneObject.SetActive(!isNew);
    }

    /// <summary>
    /// Sets both texts together, so that a status never stands beside the description of another.
    /// The values go into the description only, in the order its translation expects.
    /// </summary>
    void Tell(string statusKey, string descriptionKey, params object[] values)
    {
        status.SetI18N(statusKey);
        description.SetI18N(descriptionKey, values);
    }

    static void Explain(Vector2 place)
    {
        TipManager.ShowSummonTip(
            TextOf("Invite_title"),
            TextOf("Mail.invites.info_tips", CountingLevel, InvitedLimit),
            "",
            "",
            "",
            "",
            place
        );
    }

    static void Invite()
    {
        DataCollectionManager.Instance.LoadInviteCollection(InviteTapped, "", "", "");
        SDKManager.Instance!.GetInviteCode();
    }

    void SendCode()
    {
        // Ignores a tap or submit while the wait from an earlier code is still running.
        if (!send.IsReady)
            return;
        var code = input.Text.Trim();
        DataCollectionManager.Instance.LoadInviteCollection(CodeSent, code, $"{PlayerModel.Instance.Level}", "");
        // Stored before the check, so the model holds the code that was last sent, even if it is
        // then refused.
        PlayerModel.Instance.SetInviteCode(code);
        // Started before the check, so that a refusal, however soon it comes, finds the wait
        // running and can stop it.
        send.StartInvoke();
        SDKManager.Instance!.CheckInviteInfo(code);
    }

    void OnCodeRefused(object? reason)
    {
        LogHub.Warning($"The invitation code was refused: {reason}");
        // Ends the wait at once, so the player can correct the code without delay.
        send.StopInvoke();
        // The reason is an untyped object: both ends of the range count as a wrong code, while
        // null, another type or an unknown number falls through to the last text, which says that
        // the code wasn't checked. These texts stand until the next Refresh.
        if (reason is >= InviteReward.WrongCode and <= InviteReward.LastWrongCode)
            Tell("Mail.inviteRSatus.wronginvite", "Mail.inviteRSatusDisp.wronginvite");
        else if (reason is InviteReward.LevelTooHigh)
            Tell("Mail.inviteRSatus.leveltoohigh", "Mail.inviteRSatusDisp.leveltoohigh");
        else
            Tell("Mail.inviteRSatus.unchecked", "Mail.inviteRSatusDisp.unchecked");
    }
}
